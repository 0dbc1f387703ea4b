/*
 * Declares the rows for affairs: their classes, decrees, endings, plots, rewards and the comments
 * shown for a score. A plot names its first dialogue, and each dialogue names the next. Some
 * tables are keyed by an enum and not by an id. Two static methods turn the text of a cell into
 * records of a special form.
 */
namespace Tables;

[Table("affair_class", List = "affairClassRefCore")]
public sealed partial class AffairClassRefObj
{
    /// <summary>
    /// getRef takes a long, so a lookup needs the number of the enum value.
    /// </summary>
    [Key] public EAffairClass class_type;
    [Text] public string name = "";
    public GSpriteIndex icon_bg = new();
    public List<GSpriteIndex> head_icon_list = [];
}

[Table("affair_decree", List = "affairDecreeRefCore")]
public sealed partial class AffairDecreeRefObj
{
    [Key] public long id;
    public GTextureIndex tex_bg = new();
    [Text] public string decree_title = "";
    [Text] public List<string> decree_text_list = [];
    public List<DecreeAttrKV> yes_list = [];
    public List<DecreeAttrKV> no_list = [];

    /// <summary>One record between every ";" and full-width colon. One that is wrong stays in its place.</summary>
    public static List<DecreeAttrKV> readFromStr(ReadOnlySpan<char> text) => Cell.List(text, "：;", Cell.Value<DecreeAttrKV>);
}

[Table("affair_finish", List = "affairFinishRefCore")]
public sealed partial class AffairFinishRefObj
{
    [Key] public EAffairFinishType finish_type;
    [Text] public string finish_desc = "";
    public GSfxIndex sfx = new();
    public int affair_reward_type;
}

[Table("affair_plot", List = "affairPlotRefCore")]
public sealed partial class AffairPlotRefObj
{
    [Key] public int id;
    [Text] public List<string> plot_desc_list = [];
    [Ref("affair_plot_dlg")] public int affair_plot_dlg_id;
}

[Table("affair_plot_dlg", List = "affairPlotDlgRefCore")]
public sealed partial class AffairPlotDlgRefObj
{
    [Key] public long id;
    [Text] public string dialogue_key = "";
    /// <summary>
    /// Points into this same table and so forms a chain: look up each id in turn until getRef
    /// returns null.
    /// </summary>
    [Ref("affair_plot_dlg")] public long next_dialogue_id;
}

[Table("affair_reward", List = "affairRewardRefCore")]
public sealed partial class AffairRewardRefObj
{
    [Key] public long id;
    public long type;
    public int finish_num;
    [Ref("reward")] public long reward_id;
}

[Table("affair_barrage", List = "affairBarrageRefCore", SharesKeys = true)]
public sealed partial class AffairBarrageRefObj
{
    /// <summary>
    /// Several rows may have the same class, and getRef with a key returns the first of them. To
    /// choose by score, use the overload with a predicate and test score_range as well.
    /// </summary>
    [Key] public EAffairClass calss_type;
    public BarrageScoreRange score_range = new();
    [Text] public List<string> barrage_key_list = [];

    public static BarrageScoreRange readScoreRange(ReadOnlySpan<char> text) => Cell.Value<BarrageScoreRange>(text);
}
