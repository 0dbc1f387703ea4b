using System.Numerics;

namespace Client.Config;

// Places in the 3D world.
partial class ZRGCommon
{
    const float GroundReach = 200;

    /// <summary>What the ray meets of the scene, else the place where it comes down to the height.</summary>
    public static Vector3 castGround(Ray ray, float height = 0) =>
        Rays.Cast(ray, out var hit, ResCommon.MASK_SCENE, GroundReach) ? hit.Point : ray.At((height - ray.Origin.Y) / ray.Direction.Y);

    /// <summary>The ground at a place of the screen, whatever stands there.</summary>
    public static Vector3 getOnlyGroundPos(Vector2 screenPos, float height = 0) =>
        PTBCameraController.instance.getGroundPos(screenPos, height);

    /// <summary>An empty object that stands where its parent does, seen by the same cameras.</summary>
    public static SceneObject AddChild(SceneObject? parent) => new("GameObject", parent) { Layer = parent?.Layer ?? 0 };
}
