namespace Engine;

/// <summary>The order of work in a frame: updates first, each from low to high, then late updates likewise.</summary>
public static class FrameOrder
{
    public const int Input = -3000;
    public const int Gestures = -2000;
    public const int TaskPump = -1000;
    public const int Normal = 0;
    public const int Animation = 500;

    public const int MainCamera = 1000;
    public const int RenderCameras = 2000;
    public const int Markers = 3000;
    public const int Layout = 4000;
}
