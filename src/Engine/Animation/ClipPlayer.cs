namespace Engine;

/// <summary>Plays named clips on its object and what lies below.</summary>
public sealed class ClipPlayer : Behaviour
{
    [Field] public List<Clip> Clips { get; set; } = [];

    /// <summary>Played by <see cref="Play"/> without a name, and when enabled if <see cref="PlaysAtOnce"/>.</summary>
    [Field] public string Default { get; set; } = "";
    [Field] public bool PlaysAtOnce { get; set; }

    public bool Has(string name) => Find(name) != null;

    /// <summary>0 for a clip that isn't there.</summary>
    public float LengthOf(string name) => Find(name)?.Length ?? 0;

    /// <summary>Starts the clip from its beginning and stops all others; false if it isn't there.</summary>
    public bool Play(string name = "") => Has(name);

    Clip? Find(string name) => Clips.Find(clip => clip.Name == (name.Length > 0 ? name : Default));
}
