/*
 * Reads small records from the text of table cells and writes most of them back as text. A reader
 * takes the parts through Parts, whose every call moves on to the next one, so the order of the
 * assignments is the order in the cell. Some types build their own Parts in ParseFromString, while
 * those based on CellRecord only fill their fields in Set. Past the last part numbers read as 0,
 * and each type decides whether too few parts are ignored, reported or thrown.
 */
using System.Numerics;

namespace Tables;

// Records that stand in the cells of a few tables.

/// <summary>What an item of the bag makes up for, as in "CURRENCY-2".</summary>
public sealed class BagItemDefectCommentItem : ICellValue
{
    public EItemType itemType;
    public long subId;

    public void ParseFromString(ReadOnlySpan<char> text)
    {
        // Both marks separate, so "CURRENCY-2" and "CURRENCY:2" read alike. The minus sign is used
        // up as a mark and can't reach subId. With fewer than two parts both fields stay as they
        // were.
        var parts = new Parts(text, "-:");
        if (parts.Count >= 2)
        {
            itemType = parts.Enum<EItemType>();
            subId = parts.Int64();
        }
    }

    public override string ToString() => $"{itemType}:{subId}";
}

public sealed class ArenaAttackShowSfxInfo : CellRecord<ArenaAttackShowSfxInfo>
{
    public long sfx_index_id;

    /// <summary>In milliseconds.</summary>
    public int delay;

    protected override int Needed => 2;
    /// <summary>
    /// The struct comes by reference, so that each read moves the caller's Parts on. Swapping the
    /// two lines would put the delay into the id.
    /// </summary>
    protected override void Set(ref Parts parts)
    {
        sfx_index_id = parts.Int64();
        delay = parts.Int32();
    }
    public override string ToString() => $"{sfx_index_id}:{delay}";
}

/// <summary>Something that flies from the attacker to each target.</summary>
public sealed class ArenaAttackShowRangeAttackInfo : CellRecord<ArenaAttackShowRangeAttackInfo>
{
    public long sfx_index_id;
    public long hit_sfx_index_id;
    public float fly_speed;
    public int delay;

    /// <summary>
    /// Needs an effect to fly and a speed above 0. An empty hit effect or a delay of 0 doesn't
    /// matter.
    /// </summary>
    public bool isLegal() => sfx_index_id >= 1 && fly_speed > 0;

    protected override int Needed => 4;

    protected override void Set(ref Parts parts)
    {
        sfx_index_id = parts.Int64();
        hit_sfx_index_id = parts.Int64();
        fly_speed = parts.Single();
        delay = parts.Int32();
    }

    /// <summary>
    /// The invariant culture keeps the point in a speed such as 3.5 on systems that write a comma.
    /// </summary>
    public override string ToString() =>
        string.Create(System.Globalization.CultureInfo.InvariantCulture, $"{sfx_index_id}:{hit_sfx_index_id}:{fly_speed}:{delay}");
}

/// <summary>The moments of a boss's movement at which a hit counts more; movements stand between "|".</summary>
public sealed class HuntingBossPointDuration
{
    public List<TimeDuration> timeDuration = [];

    public static List<HuntingBossPointDuration> MakeListFromString(ReadOnlySpan<char> text) =>
        Cell.List(text, "|", static part => new HuntingBossPointDuration { timeDuration = TimeDuration.readList(part, "") });
}

/// <summary>The heroes of a draw, as in "101:500;102:500"; pools stand between "|".</summary>
public sealed class HeroRollPool : ICellValue
{
    public List<HeroRollPerInfo> heroRollPerInfos = [];

    /// <summary>
    /// Two levels of cutting: "101:500|102:300;103:700" gives one pool with one hero and one with
    /// two, as each piece between bars goes to ParseFromString on a new pool.
    /// </summary>
    public static List<HeroRollPool> MakeListFromString(ReadOnlySpan<char> text) => Cell.List(text, "|", Cell.Value<HeroRollPool>);

    /// <summary>
    /// Replaces the list, so that reading a second text doesn't add to the first.
    /// </summary>
    public void ParseFromString(ReadOnlySpan<char> text) => heroRollPerInfos = HeroRollPerInfo.readList(text);
}

public sealed class HeroRollPerInfo : CellRecord<HeroRollPerInfo>
{
    public long heroId;
    public int rollPer;

    protected override int Needed => 1;
    /// <summary>
    /// Reads two parts though Needed is 1. For "101" the second read finds nothing, and rollPer
    /// becomes 0.
    /// </summary>
    protected override void Set(ref Parts parts)
    {
        heroId = parts.Int64();
        rollPer = parts.Int32();
    }
    public override string ToString() => $"{heroId}:{rollPer}";
}

/// <summary>How a consort answers to a touch or a gift.</summary>
public sealed class ConsortEffectInfoObj : CellRecord<ConsortEffectInfoObj>
{
    public EConsortPlayerEffectType type;
    public string aniName = "";
    public long musicId;
    public long chatId;

    protected override int Needed => 4;
    protected override string Fault => "read ConsortEffectInfoObj info err! : ";

    /// <summary>Keeps what it could read before a fault, so that one wrong number doesn't cost a consort all reactions.</summary>
    protected override bool TrySet(ReadOnlySpan<char> text)
    {
        // Set fills the fields one by one, so a FormatException at the third part leaves type and
        // aniName filled and both ids at 0. Other exceptions pass through.
        try
        {
            return base.TrySet(text);
        }
        catch (FormatException)
        {
            Faults.Report($"{Fault}{text}\t\t_fieldName:  unknow");
            return true;
        }
    }

    protected override void Set(ref Parts parts)
    {
        // Cell.Enum is another reader than parts.Enum, which goes to Cell.Member and takes the
        // first member for an unknown name.
        type = Cell.Enum<EConsortPlayerEffectType>(parts.Text());
        aniName = parts.Text().ToString();
        musicId = parts.Int64();
        chatId = parts.Int64();
    }

    public override string ToString() => $"{type}:{aniName}:{musicId}:{chatId}";
}

public sealed class DialogueRelationThings : CellRecord<DialogueRelationThings>
{
    public float liking;
    public long id;

    protected override int Needed => 1;
    /// <summary>
    /// The id may be left out: "2.5" gives a liking of 2.5 and an id of 0.
    /// </summary>
    protected override void Set(ref Parts parts)
    {
        liking = parts.Single();
        id = parts.Int64();
    }
    public override string ToString() => string.Create(System.Globalization.CultureInfo.InvariantCulture, $"{liking}:{id}");
}

/// <summary>A gift pack that is sold while an activity runs.</summary>
public sealed class PackActivity : CellRecord<PackActivity>
{
    public long packId;
    public long activityId;

    protected override int Needed => 1;
    protected override string Fault => "没有配置 对象名!  ";
    /// <summary>
    /// A pack without an activity, as in "7", gets an activityId of 0.
    /// </summary>
    protected override void Set(ref Parts parts)
    {
        packId = parts.Int64();
        activityId = parts.Int64();
    }
    public override string ToString() => $"{packId}:{activityId}";
}

public sealed class ActorEventRespondList : CellRecord<ActorEventRespondList>
{
    public long FirstOption;
    public long SecondOption;

    protected override int Needed => 1;
    /// <summary>
    /// A single number fills FirstOption and leaves SecondOption at 0.
    /// </summary>
    protected override void Set(ref Parts parts)
    {
        FirstOption = parts.Int64();
        SecondOption = parts.Int64();
    }
    public override string ToString() => $"{FirstOption}:{SecondOption}";
}

public sealed class BarrageScoreRange : ICellValue
{
    public int minScore;
    public int maxScore;

    public void ParseFromString(ReadOnlySpan<char> text)
    {
        // The tuple is evaluated from left to right, so "10:20" gives 10 as minScore. An empty
        // cell keeps both values without a report, while a lone number is reported and not stored.
        var parts = new Parts(text);
        if (parts.Count >= 2)
            (minScore, maxScore) = (parts.Int32(), parts.Int32());
        else if (!text.IsEmpty)
            Faults.Report($"解析分数范围错误：{text}");
    }

    public override string ToString() => $"{minScore}:{maxScore}";
}

/// <summary>What a decree does to one side of the court, as in "ARMY:-2".</summary>
public sealed class DecreeAttrKV : ICellValue
{
    public EAffairClass classType;
    public int value;

    /// <summary>
    /// The sign doesn't count: 2 and -2 are main, 1 and -3 are not.
    /// </summary>
    public bool isMain => Math.Abs(value) == 2;

    public static List<DecreeAttrKV> MakeListFromString(ReadOnlySpan<char> text) => AffairDecreeRefObj.readFromStr(text);

    /// <summary>Keeps what it could read before a fault.</summary>
    public void readIndex(ReadOnlySpan<char> text, string columnName)
    {
        var parts = new Parts(text);
        // An empty cell has no parts and is reported here too.
        if (parts.Count < 2)
        {
            Faults.Report($"没有配置 对象名! columnName: {columnName}");
            return;
        }
        // The class is stored before the number is read, so a FormatException from the number
        // keeps the new class and the old value.
        try
        {
            classType = parts.Enum<EAffairClass>();
            value = parts.Int32();
        }
        catch (FormatException)
        {
            Faults.Report($"解析字符串出错 ：{text}");
        }
    }

    public void ParseFromString(ReadOnlySpan<char> text) => readIndex(text, "");
    public override string ToString() => $"{classType}:{value}";
}

/// <summary>Where a scene's camera begins: "position|focus|field of view", or "position|focus|0|size" without perspective.</summary>
public sealed class PTBCameraSettingInfo : ICellValue
{
    public Vector3 cameraPosition;
    public Vector3 cameraFocusPosition;
    public float cameraFieldOfView;
    public bool isOrthographic;
    public float orthographicSize;
    /// <summary>
    /// The clipping distances have no place in the text, so parsing leaves them as they are.
    /// </summary>
    public float clippingNear = 0.3f;
    public float clippingFar = 1000;

    public void ParseFromString(ReadOnlySpan<char> text)
    {
        // Empty parts are left out, so an orthographic camera must write its 0: in
        // "0;5;0|0;0;0||8" the 8 would be third and become the field of view.
        var parts = new Parts(text, "|");
        if (parts.Count < 3)
            throw new FormatException($"'{text}' is no camera; write x;y;z|x;y;z|field of view");
        cameraPosition = Cell.Vector3(parts.Text());
        cameraFocusPosition = Cell.Vector3(parts.Text());
        cameraFieldOfView = parts.Single();
        // Without a fourth part this reads 0, which makes the camera a perspective one.
        // "0;5;0|0;0;0|0|8" gives an orthographic camera of size 8.
        orthographicSize = parts.Single();
        isOrthographic = orthographicSize > 0;
    }
}
