namespace Tables;

/// <summary>A record that stands in a cell as its fields between colons; records of a list between "|" or ";".</summary>
public abstract class CellRecord<TSelf> : ICellValue where TSelf : CellRecord<TSelf>, new()
{
    /// <summary>The parts that it must have.</summary>
    protected abstract int Needed { get; }

    /// <summary>What is reported before a text that can't be read.</summary>
    protected virtual string Fault => "配置错!  _str:  ";

    protected abstract void Set(ref Parts parts);

    /// <summary>Null, with a report, where parts are missing.</summary>
    public static TSelf? readFromStr(ReadOnlySpan<char> text)
    {
        var record = new TSelf();
        return record.TrySet(text) ? record : null;
    }

    public static List<TSelf> readList(ReadOnlySpan<char> text) =>
        Cell.List(text, "|;", static part => part.IsWhiteSpace() ? null : readFromStr(part));

    public static List<TSelf> MakeListFromString(ReadOnlySpan<char> text) => readList(text);

    public void ParseFromString(ReadOnlySpan<char> text) => TrySet(text);

    /// <returns>False for a text that makes no record.</returns>
    protected virtual bool TrySet(ReadOnlySpan<char> text)
    {
        var parts = new Parts(text);
        if (parts.Count < Needed)
        {
            Faults.Report(Fault + text.ToString());
            return false;
        }
        Set(ref parts);
        return true;
    }
}
