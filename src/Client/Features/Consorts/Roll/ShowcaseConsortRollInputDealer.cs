using System.Numerics;

namespace Client.Features.Consorts;

/// <summary>Lets a figure on a stage be touched; a finger on it stops the roll.</summary>
public class ShowcaseConsortInfoInputDealer : _IAddInputDealer
{
    protected static ConsortRollShowMgr Roll => ConsortRollShowMgr.instance;

    public bool onPress(SceneObject? go, TouchInfo touchInfo)
    {
        Roll.setMoveStop();
        return false;
    }

    public bool OnClick(SceneObject? go, TouchInfo touchInfo) => ShowcaseUtil.inputDealer.OnClick(go, touchInfo);
}

/// <summary>The same, and drags move the roll.</summary>
public sealed class ShowcaseConsortRollInputDealer : ShowcaseConsortInfoInputDealer, _IAddInputDealer
{
    readonly CameraControlDragInfo _steps = new();
    int _touch;

    /// <summary>A slow release is none, and any other is thrown at a speed that feels like one.</summary>
    public static float Thrown(float speed) => speed <= 3 ? 0 : Math.Clamp(speed, 12, 40);

    public bool OnDragStart(SceneObject? go, TouchInfo touchInfo, float pressToDragTime)
    {
        _touch = touchInfo.opSerialize;
        _steps.Clear();
        return false;
    }

    public bool OnDrag(SceneObject? go, Vector2 delta, TouchInfo touchInfo)
    {
        if (touchInfo.opSerialize != _touch || PTBCameraController.instance.controlCamera is not { } camera)
            return false;
        var way = OnStage(touchInfo.curPos + delta) - OnStage(touchInfo.curPos);
        _steps.Add(way with { Y = 0 });
        Roll.setMovePosDelta(way.X, way.Y);
        return false;

        // At the distance of the plane z = 0.
        Vector3 OnStage(Vector2 pixels) => camera.ScreenToWorld(new(pixels, -camera.Transform.Position.Z / camera.Transform.Forward.Z));
    }

    public bool OnDragEnd(SceneObject? go, TouchInfo touchInfo)
    {
        var (speed, direction) = _steps.Throw();
        Roll.setMoveCheck(Thrown(speed), direction);
        return false;
    }
}
