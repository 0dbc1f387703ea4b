/*
 * Holds the parts that names are built from, and the words that are refused. The abstract classes
 * carry the shared columns, and the classes derived from them add only a Table attribute, so a
 * column added to a base reaches all its tables at once. As FullName is a GivenName, code that
 * needs just the suffix can treat both kinds alike.
 */
namespace Tables;

// Parts of names to choose from. Each column of a table fills its first rows without a gap.

public abstract class GivenName
{
    [Key] public long id;
    public string suffixName = "";
}

/// <summary>
/// For the languages with two parts to a name; the Russian and Turkish tables derive from GivenName
/// directly and have no prefix.
/// </summary>
public abstract class FullName : GivenName
{
    /// <summary>
    /// The two columns may end at different rows: with 5 prefixes and 3 suffixes, rows 4 and 5 have
    /// no suffix. Count each column by itself before choosing from it.
    /// </summary>
    public string prefixName = "";
}

[Table("player_name_en_us", List = "playerNameEnUsCore")]
public sealed partial class PlayerNameENUSRefObj : FullName;

[Table("player_name_zh_cn", List = "playerNameZhCnCore")]
public sealed partial class PlayerNameZHCNRefObj : FullName;

[Table("player_name_ru_ru", List = "playerNameRuRuCore")]
public sealed partial class PlayerNameRURURefObj : GivenName;

[Table("player_name_tr_tr", List = "playerNameTrTrCore")]
public sealed partial class PlayerNameTRTRRefObj : GivenName;

[Table("child_name_ru_ru_boy", List = "childNameRuRuBoyCore")]
public sealed partial class ChildNameRURUBoyRefObj : GivenName;

[Table("child_name_ru_ru_gril", List = "childNameRuRuGirlCore")]
public sealed partial class ChildNameRURUGirlRefObj : GivenName;

[Table("child_name_tr_tr_boy", List = "childNameTrTrBoyCore")]
public sealed partial class ChildNameTRTRBoyRefObj : GivenName;

[Table("child_name_tr_tr_gril", List = "childNameTrTrGirlCore")]
public sealed partial class ChildNameTRTRGirlRefObj : GivenName;

[Table("pet_name", List = "petNameRefCore")]
public sealed partial class PetNameRefObj
{
    [Key] public long id;
    [Text] public string pet_name = "";
}

/// <summary>One name in every language; nothing reads it.</summary>
[Table("player_name")]
public sealed partial class PlayerNameRefObj
{
    [Key] public long id;
    public string EN_US = "", ZH_CN = "", RU_RU = "", JA_JP = "", TR_TR = "", DE_DE = "", FR_FR = "", ES_ES = "", PT_PT = "", IT_IT = "";
}

/// <summary>Words that players can't write.</summary>
public abstract class ForbiddenWord
{
    [Key] public long id;
    public string illegal_character = "";
}

/// <summary>In any text.</summary>
[Table("detector_character", Map = "detectorCharacterMap")]
public sealed partial class DetectorCharacterRefObj : ForbiddenWord;

/// <summary>In names.</summary>
[Table("detector_player_name", Map = "detectorPlayerNameMap")]
public sealed partial class DetectorPlayerNameRefObj : ForbiddenWord;
