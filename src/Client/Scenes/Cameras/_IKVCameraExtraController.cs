using System.Numerics;

namespace Client.Scenes;

/// <summary>Moves a camera without replacing what places it: drags, shakes, tilts.</summary>
public interface _IKVCameraExtraController
{
    /// <summary>One that is switched off is dropped.</summary>
    bool enable { get; }

    /// <summary>How far the camera is moved, as it sees it: to the right, up and ahead.</summary>
    Vector3 getExtraPosition();
    Vector3 getExtraFocusPosition();

    /// <summary>How far it is moved in the world's directions.</summary>
    Vector3 getExtraOriginPosition();
    Vector3 getExtraOriginFocusPosition();
}
