using System.Numerics;

namespace Client.Core;

/// <summary>Places and ways that are told as a camera sees them.</summary>
public static partial class KVLoomCommon
{
    /// <summary>The bits of a direction to move in.</summary>
    public const int MOVE_FORWARD = 1, MOVE_BACK = 2, MOVE_LEFT = 4, MOVE_RIGHT = 8;

    const float Slant = 0.005f, GroundReach = 10;

    /// <summary>A place in front of the camera in the world's directions.</summary>
    /// <param name="forward">Of length 1; the camera isn't tilted sideways.</param>
    public static Vector3 getTransPosByCameraForward(Vector3 forward, Vector3 position)
    {
        var right = RightOf(forward);
        return right * position.X + Vector3.Cross(forward, right) * position.Y + forward * position.Z;
    }

    public static Vector3 getTransPosByCameraForward(Quaternion rotation, Vector3 position) =>
        Vector3.Transform(position, Quaternion.Inverse(rotation));

    /// <summary>The same on the ground: to the right and ahead.</summary>
    public static Vector3 getPanelPosByCameraForward(Vector3 forward, Vector2 position)
    {
        var right = RightOf(forward);
        return right * position.X + new Vector3(-right.Z, 0, right.X) * position.Y;
    }

    public static Vector3 getPanelPosByCameraForward(Vector3 forward, Vector3 position) =>
        getPanelPosByCameraForward(forward, position.ToXZPlane());

    /// <summary>The ground below a place; where there is none, the place itself, a little raised.</summary>
    public static Vector3 getInstanceGroundPoint(Vector3 position)
    {
        position.Y += 0.1f;
        var down = new Ray(position, -Vector3.UnitY);
        return Rays.Cast(down, out var hit, KVGlobalControl.instance.mapItemLayerMask, GroundReach) ? hit.Point : position;
    }

    /// <summary>The rotation that looks that way, always a little aslant so that no axis is met exactly.</summary>
    public static Quaternion getForwardQuaternion(Vector3 forward)
    {
        return Angles.Look(new Vector3(Off(forward.X), forward.Y, Off(forward.Z)), Vector3.UnitY);

        static float Off(float part)
        {
            if (MathF.Abs(part) >= Slant)
                return part;
            return part > 0 ? Slant : -Slant;
        }
    }

    public static Vector3 getMoveDirection(int direction, Vector3 cameraForward)
    {
        return getMoveDirection(cameraForward, new Vector2(Has(MOVE_RIGHT) - Has(MOVE_LEFT), Has(MOVE_FORWARD) - Has(MOVE_BACK)));

        int Has(int bit) => (direction & bit) != 0 ? 1 : 0;
    }

    /// <param name="direction">To the right and ahead.</param>
    public static Vector3 getMoveDirection(Vector3 cameraForward, Vector2 direction) =>
        ZRVectorExtension.Unit(getPanelPosByCameraForward(cameraForward, direction));

    public static void moveTransformToLast(Component? part) => KVCommon.moveTransformToLast(part);

    static Vector3 RightOf(Vector3 forward) => ZRVectorExtension.Unit(new Vector3(forward.Z, 0, -forward.X));
}
