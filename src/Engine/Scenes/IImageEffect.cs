namespace Engine;

/// <summary>
/// Changes a camera's finished picture. Components of the camera's object that do so take turns in their order.
/// </summary>
public interface IImageEffect
{
    /// <param name="to">Another texture of the same size; null for the place where the camera draws.</param>
    /// <param name="area">That place, in pixels.</param>
    void Apply(Texture picture, Texture? to, Rect area);
}
