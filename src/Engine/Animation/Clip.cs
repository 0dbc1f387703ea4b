namespace Engine;

/// <summary>
/// Key frames over the properties of a tree of objects, by their paths. One without tracks still has its length:
/// so the movements of skinned figures take part in everything that plays clips.
/// </summary>
public sealed class Clip : Asset
{
    float? _length;

    /// <summary>In seconds; unless set, or for 0, the time of the last key or event.</summary>
    public float Length
    {
        get => _length ??= Tracks.Select(track => track.Keys.End).Concat(Events.Select(e => e.Time)).DefaultIfEmpty().Max();
        init => _length = value > 0 ? value : null;
    }

    public WrapMode Wrap { get; init; }

    public bool Loops
    {
        get => Wrap != WrapMode.Once;
        init => Wrap = value ? WrapMode.Loop : WrapMode.Once;
    }

    public IReadOnlyList<ClipTrack> Tracks { get; init; } = [];

    public IReadOnlyList<ClipEvent> Events { get; init; } = [];
}
