using System.Numerics;

namespace Client.Scenes;

/// <summary>Where a camera sees places of the world.</summary>
public static class CameraPlaces
{
    /// <summary>
    /// Where something of the UI has to stand to be seen over a place of the world, as <see cref="Transform.Position"/> takes it.
    /// </summary>
    public static Vector3 ToCanvas(this Camera camera, Vector3 place)
    {
        var pixels = camera.WorldToScreen(place);
        return new Vector3(UIRoot.Current.ToCanvas(new Vector2(pixels.X, pixels.Y)), 0);
    }

    /// <summary>Stands something of the UI over a place of the world; where nobody sees it, if that lies behind the camera.</summary>
    public static void StandOver(this Transform marker, Vector3 place, Camera camera) =>
        marker.Position = camera.WorldToViewport(place).Z < 0 ? new Vector3(0, -100_000, 0) : camera.ToCanvas(place);

    /// <summary>Whether both ends of the box are in the picture.</summary>
    public static bool Shows(this Camera camera, in Bounds box)
    {
        return IsSeen(camera.WorldToViewport(box.Min)) && IsSeen(camera.WorldToViewport(box.Max));

        static bool IsSeen(Vector3 place) => place is { X: >= 0 and <= 1, Y: >= 0 and <= 1, Z: > 0 };
    }
}
