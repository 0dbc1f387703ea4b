using System.Numerics;

namespace Client.Scenes;

/// <summary>Leads the camera over a field by offsets, which take effect with the camera's next frame.</summary>
public sealed class BattleCameraController(Vector3 originCameraPos, Vector3 originFocusPos) : _IKVCameraExtraController
{
    Vector3 _cameraOffset, _focusOffset;

    /// <summary>How the camera stood when this was made.</summary>
    public (Vector3 Camera, Vector3 Focus) Origin => (originCameraPos, originFocusPos);
    public bool enable => true;

    public Vector3 getExtraPosition() => default;
    public Vector3 getExtraFocusPosition() => default;
    public Vector3 getExtraOriginPosition() => _cameraOffset;
    public Vector3 getExtraOriginFocusPosition() => _focusOffset;

    public void moveCamera(Vector3 deltaPos) => _cameraOffset += deltaPos;
    public void moveFocus(Vector3 deltaPos) => _focusOffset += deltaPos;
    public void moveCameraTo(Vector3 newPos, Vector3 nowPos) => moveCamera(newPos - nowPos);
    public void moveFocusTo(Vector3 newPos, Vector3 nowPos) => moveFocus(newPos - nowPos);

    public void moveCameraAndFocus(Vector3 deltaPos)
    {
        moveFocus(deltaPos);
        moveCamera(deltaPos);
    }
}
