using System.Numerics;

namespace Client.Scenes;

/// <summary>Moves a camera without replacing what places it: drags, shakes, tilts.</summary>
public interface _IKVCameraExtraController
{
    /// <summary>One that is switched off is dropped.</summary>
    bool enable { get; }

    /// <summary>As the camera sees it: to the right, up and ahead.</summary>
    Vector3 getExtraPosition();
    Vector3 getExtraFocusPosition();

    /// <summary>In the world's directions.</summary>
    Vector3 getExtraOriginPosition();
    Vector3 getExtraOriginFocusPosition();
}
