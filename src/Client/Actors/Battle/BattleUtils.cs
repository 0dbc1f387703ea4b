using System.Numerics;

namespace Client.Actors;

public static class BattleUtils
{
    /// <summary>The ground above or below a place; the place itself, level, where there is none within the height.</summary>
    public static Vector3 getGroundPoint(Vector3 pos, float checkHeight, int groundLayer, out Vector3 normal)
    {
        var isFound = Rays.Cast(new Ray(pos + Vector3.UnitY * checkHeight, -Vector3.UnitY), out var hit, groundLayer, 2 * checkHeight);
        normal = isFound ? hit.Normal : Vector3.UnitY;
        return isFound ? hit.Point : pos;
    }
}

/// <summary>What actors ask about the field. The battle puts its own answers in; until then there is no water.</summary>
public sealed class BattleReaders : PTBSingleton<BattleReaders>
{
    /// <summary>By x and z.</summary>
    public Func<float, float, bool> isPosInRiver { get; set; } = static (_, _) => false;
}
