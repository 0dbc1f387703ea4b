/*
 * Holds small records of the battle tables and the parsers that fill them from a cell's text.
 * Those derived from CellRecord have their number of parts checked against Needed before Set runs,
 * so Set can take its parts straight away. PTBSimpleActorInfo and PTBResCostInfo split their lists
 * themselves and leave out bad entries, the first with a report, the second silently.
 * PTBRangeValue parses a single pair, and the remaining classes are plain data.
 */
using System.Globalization;

namespace Tables;

// Records that rows of the battle tables hold.

public sealed class PTBSimpleActorInfo(long actorID, int actorLevel, long skinId)
{
    public long actorID = actorID;
    public int actorLevel = actorLevel;
    public long skinId = skinId;

    public PTBSimpleActorInfo() : this(0, 0, 0) { }

    public static List<PTBSimpleActorInfo> MakeListFromString(ReadOnlySpan<char> text) => Read(text, Faults.Report);

    /// <summary>Reads "101:5;102:3". What is wrong is left out and reported, with the reason.</summary>
    internal static List<PTBSimpleActorInfo> Read(ReadOnlySpan<char> text, Action<string> report)
    {
        var list = new List<PTBSimpleActorInfo>();
        // Three ranges for two values, because Split puts the unsplit remainder into the last one:
        // in "101:5:9:9" the level is still "5" and "9:9" is ignored. With two ranges the level
        // would be "5:9:9".
        Span<Range> parts = stackalloc Range[3];
        foreach (var part in text.Split(';'))
        {
            var actor = text[part];
            if (actor.IsWhiteSpace())
                continue;
            // The try covers a single entry, so a FormatException drops that actor and the loop
            // goes on. Other exceptions leave the method.
            try
            {
                if (actor.Split(parts, ':') < 2)
                    throw new FormatException($"'{actor}' has no level");
                list.Add(new PTBSimpleActorInfo(Cell.Int64(actor[parts[0]]), Cell.Int32(actor[parts[1]]), 0));
            }
            catch (FormatException fault)
            {
                report(fault.Message);
            }
        }
        return list;
    }
}

public sealed class PTBMobInstanceRef
{
    public long mob_instance_id;
    public long mob_refresh_id;
    public int groupId;
    /// <summary>
    /// A new position for each object: KXMapPos can be changed, so a shared one would move them
    /// all.
    /// </summary>
    public KXMapPos pos = new();
    public List<KXMapPos> patrolPos = [];
}

public sealed class PTBCampObj
{
    public long dungeon_id;
    public int camp_id;
    public List<int> group_list = [];
    public int share_group;
    public KXMapPos end_view_pos = new();
    public float end_view_camera_orthographic_size;
}

public sealed class PTBDungeonCreeps
{
    public EPTBMapCreeps creep_type;
    public string name = "";
    public int refresh_time_sec;
    public int refresh_interval_sec;
    public string beat_reward = "";
    public string special_rule = "";
    public GSpriteIndex icon = new();
}

public sealed class PTBDungeonWeight : CellRecord<PTBDungeonWeight>
{
    public long dungeonId;
    public int weight;

    protected override int Needed => 2;
    protected override void Set(ref Parts parts)
    {
        // The order of these reads is the order in the text: "7:30" gives dungeonId 7 and weight
        // 30.
        dungeonId = parts.Int64();
        weight = parts.Int32();
    }
}

public sealed class PTBMatchingRewardWeight : CellRecord<PTBMatchingRewardWeight>
{
    public int second;
    public int weight;

    protected override int Needed => 2;
    protected override void Set(ref Parts parts)
    {
        second = parts.Int32();
        weight = parts.Int32();
    }
}

public sealed class PTBRuneAttributeInfoObj : CellRecord<PTBRuneAttributeInfoObj>
{
    public EPTBActorPanelPropertyType type;
    public int num;

    protected override int Needed => 2;
    protected override void Set(ref Parts parts)
    {
        // The type comes first in the text, so it must be read before the number.
        type = parts.Enum<EPTBActorPanelPropertyType>();
        num = parts.Int32();
    }
}

public sealed class PTBResCostInfo
{
    public long uniform_item_id;
    public int num;

    public static List<PTBResCostInfo> MakeListFromString(ReadOnlySpan<char> text) => readCostList(text);

    /// <summary>Reads "1001:5;1002:7". What is wrong is left out.</summary>
    public static List<PTBResCostInfo> readCostList(ReadOnlySpan<char> text)
    {
        var list = new List<PTBResCostInfo>();
        Span<Range> parts = stackalloc Range[3];
        foreach (var part in text.Split(';'))
        {
            var cost = text[part];
            // Both numbers must parse before an entry is made. "1001:5;x:7;1002" gives just the
            // first: "x" is no number and "1002" has no second part. An empty text gives an empty
            // list.
            if (cost.Split(parts, ':') >= 2 && long.TryParse(cost[parts[0]], CultureInfo.InvariantCulture, out var id)
                && int.TryParse(cost[parts[1]], CultureInfo.InvariantCulture, out var num))
                list.Add(new PTBResCostInfo { uniform_item_id = id, num = num });
        }
        return list;
    }
}

/// <summary>From a minimum to a maximum, as in "5:10"; both are 0 for another text.</summary>
public sealed class PTBRangeValue : ICellValue
{
    public int min { get; private set; }
    public int max { get; private set; }

    public PTBRangeValue() { }
    public PTBRangeValue(ReadOnlySpan<char> text) => ParseFromString(text);

    public void ParseFromString(ReadOnlySpan<char> text)
    {
        // Exactly one colon is needed. "5:10" is cut at index 1 into "5" and "10". Both are read
        // before either is set, and any other text leaves min and max as they are.
        if (text.Count(':') == 1)
            (min, max) = (Cell.Int32(text[..text.IndexOf(':')]), Cell.Int32(text[(text.IndexOf(':') + 1)..]));
    }
}
