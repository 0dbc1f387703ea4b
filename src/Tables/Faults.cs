namespace Tables;

/// <summary>Where cells and texts that can't be read are reported.</summary>
public static class Faults
{
    [ThreadStatic]
    static Action<string>? t_collect;

    /// <summary>The program's log.</summary>
    public static Action<string> Log { get; set; } = Console.Error.WriteLine;

    internal static Action<string> Current => t_collect ?? Log;

    public static void Report(string text) => Current(text);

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
