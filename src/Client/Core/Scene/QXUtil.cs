/*
 * Follows a line from a camera through a point of its picture to the plane at height groundY. With
 * perspective, the lines leave the camera's position and spread; without it, they start beside
 * that position and run parallel to the view. The shorter overloads only supply the axes; the ones
 * that take all axes do the work, with InPicture for the offset from the picture's centre and
 * ToGround for the last step.
 */
using System.Numerics;

namespace Client.Core;

/// <summary>
/// Where the ground is that a camera sees at a place of its picture, (0, 0) being the lower left corner and (1, 1) the upper right one.
/// </summary>
public static class QXUtil
{
    /// <summary>
    /// How far ahead the picture is imagined. Its height grows in proportion, so the direction
    /// through a point is the same for another positive distance.
    /// </summary>
    const float Distance = 100;

    public static Vector3 getGroundPosByPerspectiveCamera(Transform camera, float fieldOfView, Vector2 viewPortPos, float groundY) =>
        getGroundPosByPerspectiveCamera(camera.Position, camera.Forward, camera.Up, camera.Right, fieldOfView, viewPortPos, groundY);

    /// <summary>For a camera that isn't tilted sideways.</summary>
    public static Vector3 getGroundPosByPerspectiveCamera(
        Vector3 position, Vector3 forward, float fieldOfView, Vector2 viewPortPos, float groundY)
    {
        var (ahead, up, right) = Axes(forward);
        return getGroundPosByPerspectiveCamera(position, ahead, up, right, fieldOfView, viewPortPos, groundY);
    }

    public static Vector3 getGroundPosByPerspectiveCamera(
        Vector3 position, Vector3 forward, Vector3 up, Vector3 right, float fieldOfView, Vector2 viewPortPos, float groundY)
    {
        // The field of view is the vertical one, in degrees: 60 gives 2 * 100 * tan(30°), about
        // 115.5.
        var height = 2 * Distance * MathF.Tan(fieldOfView / 2 * MathF.PI / 180);
        var seen = position + forward * Distance + InPicture(up, right, height, viewPortPos);
        return ToGround(position, Vector3.Normalize(seen - position), groundY);
    }

    public static Vector3 getGroundPosByOrthographicCamera(Transform camera, float orthographicSize, Vector2 viewPortPos, float groundY) =>
        getGroundPosByOrthographicCamera(camera.Position, camera.Forward, camera.Up, camera.Right, orthographicSize, viewPortPos, groundY);

    public static Vector3 getGroundPosByOrthographicCamera(
        Vector3 position, Vector3 forward, float orthographicSize, Vector2 viewPortPos, float groundY)
    {
        var (ahead, up, right) = Axes(forward);
        return getGroundPosByOrthographicCamera(position, ahead, up, right, orthographicSize, viewPortPos, groundY);
    }

    /// <param name="orthographicSize">Half the height of the view.</param>
    public static Vector3 getGroundPosByOrthographicCamera(
        Vector3 position, Vector3 forward, Vector3 up, Vector3 right, float orthographicSize, Vector2 viewPortPos, float groundY) =>
        ToGround(position + InPicture(up, right, 2 * orthographicSize, viewPortPos), forward, groundY);

    // Places outside the picture count as its edge.
    static Vector3 InPicture(Vector3 up, Vector3 right, float height, Vector2 place)
    {
        var screen = World.Current.Device.ScreenSize;
        // Moves the origin to the centre, where the camera looks: (1, 0.5) becomes (0.5, 0), the
        // middle of the right edge.
        place = Vector2.Clamp(place, Vector2.Zero, Vector2.One) - new Vector2(0.5f);
        // The width comes from the shape of the device's screen: a height of 9 on 1920 by 1080 is
        // 16 wide.
        return right * (height / screen.Y * screen.X * place.X) + up * (height * place.Y);
    }

    /// <summary>
    /// Expects a line that descends from above the ground; a level one never meets it. From height
    /// 10 to ground 0 with a Y of -0.5 the factor is 20, and 10 - 0.5 * 20 = 0. The length of the
    /// direction cancels out.
    /// </summary>
    static Vector3 ToGround(Vector3 from, Vector3 direction, float groundY) =>
        from + direction * ((from.Y - groundY) / MathF.Abs(direction.Y));

    static (Vector3 Forward, Vector3 Up, Vector3 Right) Axes(Vector3 forward)
    {
        var rotation = Angles.Look(forward, Vector3.UnitY);
        return (Vector3.Normalize(forward), Vector3.Transform(Vector3.UnitY, rotation), Vector3.Transform(Vector3.UnitX, rotation));
    }
}
