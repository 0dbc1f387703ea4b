namespace Client.Core;

/// <summary>A list that hashes by its items; two lists are equal only if they are the same one.</summary>
public sealed class HashList<T> : List<T>
{
    public override int GetHashCode()
    {
        var hash = 19;
        foreach (var item in this)
            if (item != null)
                hash = unchecked(hash * 31 + item.GetHashCode());
        return hash;
    }

    public override bool Equals(object? other) => ReferenceEquals(this, other);
}
