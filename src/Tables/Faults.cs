namespace Tables;

/// <summary>Where cells and texts that can't be read are reported.</summary>
public static class Faults
{
    [ThreadStatic]
    static Action<string>? t_collect;

    /// <summary>The program's log.</summary>
    public static Action<string> Log { get; set; } = Console.Error.WriteLine;

    internal static Action<string> Current => t_collect ?? Log;

    /// <summary>The cell that is being read on this thread; null for other texts.</summary>
    [field: ThreadStatic]
    public static CellPlace? Place { get; internal set; }

    public static void Report(string text) => Current(Place is { } place ? $"{place}: {text}" : text);

    /// <summary>Hands what is reported on this thread to the collector, until the result is disposed.</summary>
    public static Collecting Collect(Action<string> collector)
    {
        var outer = t_collect;
        t_collect = collector;
        return new Collecting(outer);
    }

    public readonly struct Collecting(Action<string>? outer) : IDisposable
    {
        public void Dispose() => t_collect = outer;
    }
}

/// <summary>Where a reader of tables is.</summary>
public sealed record CellPlace(string Table)
{
    /// <summary>Of the text, from 1.</summary>
    public int Line { get; set; } = 1;

    /// <summary>Empty for the whole row.</summary>
    public string Column { get; set; } = "";

    public override string ToString() => $"{Table}, line {Line}{(Column.Length > 0 ? ", " + Column : "")}";
}
