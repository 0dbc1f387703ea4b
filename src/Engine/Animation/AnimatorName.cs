namespace Engine;

/// <summary>
/// Names a state or parameter of an animator by a number, so that it needn't be looked up as text every time.
/// Upper and lower case are the same, and so is the number in every run.
/// </summary>
public readonly record struct AnimatorName(int Hash)
{
    public static implicit operator AnimatorName(int hash) => new(hash);

    public static implicit operator AnimatorName(string name)
    {
        var hash = 2166136261;
        foreach (var c in name)
            hash = (hash ^ char.ToLowerInvariant(c)) * 16777619;
        return new AnimatorName((int)hash);
    }
}
