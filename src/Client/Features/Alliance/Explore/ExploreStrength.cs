namespace Client.Features.Alliance;

/// <summary>What an expedition can still take, in bars of 10,000.</summary>
public readonly record struct ExploreStrength(long Value)
{
    public const long Bar = 10_000;

    public long Bars => (Value + Bar - 1) / Bar;

    /// <summary>Of the topmost bar, which is full and never empty while anything is left.</summary>
    public long Fill => Value == 0 ? 0 : (Value - 1) % Bar + 1;
}
