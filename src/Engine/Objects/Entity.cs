using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>A thing in the world. References to it outlive it: ask <see cref="EntityExtensions.Exists"/> first.</summary>
public abstract class Entity
{
    static int s_lastId;

    public int InstanceId { get; } = Interlocked.Increment(ref s_lastId);

    public bool IsDestroyed { get; private protected set; }
}

public static class EntityExtensions
{
    /// <summary>False for null and for what has been destroyed.</summary>
    public static bool Exists([NotNullWhen(true)] this Entity? entity) => entity is { IsDestroyed: false };
}
