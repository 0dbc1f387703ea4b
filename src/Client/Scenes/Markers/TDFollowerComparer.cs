using System.Numerics;

namespace Client.Scenes;

/// <summary>Something of the UI that stands over a thing of the 3D world.</summary>
public interface _ITDFollower
{
    Transform? followTarget { get; }

    /// <summary>Later ones are drawn over earlier ones.</summary>
    void setSiblingIndex(int index);
}

/// <summary>Puts the far ones first, so that near ones are drawn over them; those that follow nothing come last.</summary>
public sealed class TDFollowerComparer : IComparer<_ITDFollower>
{
    /// <summary>What lies less than a step of the world apart is equally far.</summary>
    public int Compare(_ITDFollower? a, _ITDFollower? b)
    {
        var first = a?.followTarget;
        var second = b?.followTarget;
        if (!first.Exists() || !second.Exists())
            return (first.Exists() ? 0 : 1) - (second.Exists() ? 0 : 1);
        var ahead = Ahead();
        return (int)(Vector3.Dot(ahead, second.Position) - Vector3.Dot(ahead, first.Position));
    }

    static Vector3 Ahead()
    {
        if (PTBCameraController.instance.controlCamera is not { } camera)
            return Vector3.UnitZ;
        return camera.IsOrthographic ? Vector3.Normalize(camera.Transform.Up with { Y = 0 }) : camera.Transform.Forward;
    }
}
