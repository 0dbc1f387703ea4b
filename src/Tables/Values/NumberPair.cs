/*
 * Parses pairs of whole numbers leniently into typed records. The work is done by readIndex, which
 * splits the text, reports what is missing and hands two longs to the subclass's Set. The other
 * readers call it: readFromStr for a new object, readList for several, ParseFromString for an
 * object that exists. The column name serves the reports alone and is empty where the caller has
 * none.
 */
namespace Tables;

/// <summary>Two whole numbers, written as in "12:3".</summary>
public abstract class NumberPair<TSelf> : ICellValue where TSelf : NumberPair<TSelf>, new()
{
    /// <summary>
    /// Made abstract again so that a subclass must write itself; those below use the form that
    /// readIndex reads, as in "12:3".
    /// </summary>
    public abstract override string ToString();

    protected abstract void Set(long first, long second);

    /// <summary>Sets both. A missing second number is reported and becomes 0.</summary>
    public void readIndex(ReadOnlySpan<char> text, string columnName)
    {
        Span<Range> parts = stackalloc Range[3];
        // Empty parts are removed, so in ":5" the 5 becomes the first number, and ":" has no
        // parts: it is reported and nothing is set. The third range takes any surplus, so "12:3:9"
        // still gives 12 and 3.
        var count = text.Split(parts, ':', StringSplitOptions.RemoveEmptyEntries);
        if (count == 0)
        {
            // An empty cell is no mistake.
            if (!text.IsEmpty)
                Faults.Report($"没有配置 main id! columnName: {columnName}");
            return;
        }
        if (count == 1)
            Faults.Report($"没有配置 sub id! columnName: {columnName}");
        // With one part, parts[1] holds nothing from this text, so it must not be used: "12" gives
        // 12 and 0.
        Set(Number(text[parts[0]]), count == 1 ? 0 : Number(text[parts[1]]));

        static long Number(ReadOnlySpan<char> part) => Cell.Int64(part);
    }

    public static TSelf readFromStr(ReadOnlySpan<char> text, string columnName)
    {
        // Never gives null: a text without parts leaves the new pair at its defaults.
        var pair = new TSelf();
        pair.readIndex(text, columnName);
        return pair;
    }

    /// <summary>Reads "1:2;3:4".</summary>
    public static List<TSelf> readList(ReadOnlySpan<char> text, string columnName)
    {
        var list = new List<TSelf>();
        // Empty entries are skipped, incomplete ones stay: "1:2;;3" gives 1:2 and 3:0, with a
        // report for the second.
        foreach (var part in text.Split(';'))
            if (!text[part].IsEmpty)
                list.Add(readFromStr(text[part], columnName));
        return list;
    }

    public static List<TSelf> MakeListFromString(ReadOnlySpan<char> text) => readList(text, "");

    public void ParseFromString(ReadOnlySpan<char> text) => readIndex(text, "");
}

/// <summary>A pet that another one restrains, and how much.</summary>
public sealed class RestrainRelation : NumberPair<RestrainRelation>
{
    public long petId;
    public long rate;

    protected override void Set(long first, long second)
    {
        petId = first;
        rate = second;
    }
    public override string ToString() => $"{petId}:{rate}";
}

/// <summary>From a time to another.</summary>
public sealed class TimeDuration : NumberPair<TimeDuration>
{
    public int startTime;
    public long endTime;

    /// <summary>
    /// The start is narrowed to int to fit its field, while the end stays a long.
    /// </summary>
    protected override void Set(long first, long second) => (startTime, endTime) = ((int)first, second);
    public override string ToString() => $"{startTime}:{endTime}";
}

/// <summary>The figure that a pet has from a level on.</summary>
public sealed class PetLevelActor : NumberPair<PetLevelActor>
{
    public int lvl;
    public long actorId;

    protected override void Set(long first, long second)
    {
        lvl = (int)first;
        actorId = second;
    }
    public override string ToString() => $"{lvl}:{actorId}";
}

/// <summary>How often a quality comes.</summary>
public sealed class YardQualityWeigh : NumberPair<YardQualityWeigh>
{
    public long quality;
    public long weigh;

    protected override void Set(long first, long second)
    {
        quality = first;
        weigh = second;
    }
    public override string ToString() => $"{quality}:{weigh}";
}
