/*
 * Holds a camera's placement and picture settings as plain data, so that they can be taken from
 * one camera and given to another. setDataFrom fills it, as CameraPlaceholder does from the camera
 * beside it, and setDataTo hands it to a showcase controller, which does the applying.
 */
using System.Numerics;

namespace Client.Scenes;

/// <summary>Where a camera stands in a showcase, and what it shows.</summary>
public sealed class CameraData
{
    public Vector3 localPosition, euler, localScale = Vector3.One;
    public ClearMode clearFlags;
    public Color backgroundColor;
    public int cullingMask = Camera.UsualMask;
    public bool orthographic;
    public float orthographicSize, fieldOfView, nearClipPlane, farClipPlane;

    /// <summary>Only for a camera with a picture of its own.</summary>
    public (bool HasHaze, float ShadowDistance)? look;

    /// <summary>
    /// Overwrites every field, and look is never null afterwards; it stays null only in data that
    /// was filled some other way.
    /// </summary>
    public void setDataFrom(Camera camera)
    {
        var transform = camera.Transform;
        localPosition = transform.LocalPosition;
        euler = Angles.ToEuler(transform.Rotation);
        localScale = transform.LocalScale;
        clearFlags = camera.Clear;
        backgroundColor = camera.Background;
        cullingMask = camera.Mask;
        orthographic = camera.IsOrthographic;
        orthographicSize = camera.OrthographicSize;
        fieldOfView = camera.FieldOfView;
        (nearClipPlane, farClipPlane) = (camera.Near, camera.Far);
        look = (camera.HasHaze, camera.ShadowDistance);
    }

    /// <summary>
    /// Changes nothing itself: the controller gets this very object, not a copy, along with the
    /// parent.
    /// </summary>
    public void setDataTo(_IShowcaseCameraController cameraController, Transform parent) => cameraController.setDataTo(parent, this);
}

/// <summary>A camera that a showcase may borrow.</summary>
public interface _IShowcaseCameraController
{
    Camera? controlCamera { get; }
    void enableShowcaseCamera();
    void disableShowcaseCamera();
    /// <summary>
    /// Implementations must accept null data, as the signature allows it.
    /// </summary>
    void setDataTo(Transform parent, CameraData? cameraData);
}
