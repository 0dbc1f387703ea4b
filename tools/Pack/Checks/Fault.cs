namespace Pack.Checks;

/// <summary>Something to be mended in an authored file.</summary>
/// <param name="IsWarning">It waits for a feature that isn't there yet, and lets the check pass.</param>
sealed record Fault(string File, int Line, string Text, bool IsWarning = false) : IComparable<Fault>
{
    public int CompareTo(Fault? other) =>
        (string.CompareOrdinal(File, other?.File), Line.CompareTo(other?.Line), string.CompareOrdinal(Text, other?.Text)) switch
        {
            (not 0 and var file, _, _) => file,
            (_, not 0 and var line, _) => line,
            var (_, _, text) => text,
        };

    public override string ToString() => $"{File}:{Line}: {(IsWarning ? "warning: " : "")}{Text}";
}
