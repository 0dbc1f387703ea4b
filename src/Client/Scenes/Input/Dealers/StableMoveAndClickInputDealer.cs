using System.Numerics;

namespace Client.Scenes;

/// <summary>Keeps the ground under the finger, at the zoom of the first drag.</summary>
public sealed class StableMoveAndClickInputDealer(TDSceneRefObj? sceneRef, bool enableScale)
    : MoveAndClickInputDealer(sceneRef, enableScale)
{
    Vector2? _dragRate;

    protected override Vector3 _screenPosDeltaToDragDelta(Vector2 screenPosDelta)
    {
        _dragRate ??= SeenGround().Size;
        var way = screenPosDelta / PictureSize * _dragRate.Value;
        return new Vector3(way.X, 0, way.Y);
    }
}
