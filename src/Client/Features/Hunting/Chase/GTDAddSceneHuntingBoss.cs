using System.Numerics;

namespace Client.Features.Hunting;

/// <summary>The land through which the chase goes. Its two tiles take turns in front, so it never ends.</summary>
[View(ETDSceneType.HUNTING_BOSS)]
public sealed partial class GTDAddSceneHuntingBoss : _A_CmnLoadAdditionMainTDScene
{
    const float TileLength = 200;

    /// <summary>Takes a fallen beast and what surrounds it out of the picture.</summary>
    const float SecondsToNext = 4;

    /// <summary>
    /// From where a fallen beast is seen among the riders, and the middle of that picture. Both are measured from where it
    /// lies, but sideways from the trail, so that nobody is cut off.
    /// </summary>
    static readonly Vector3 s_watch = new(10.6f, 13.2f, -21), s_middle = new(-3, 0.3f, -2);

    BattleCameraController? _camera;

    static HuntingBossSpeedMgr Movers => HuntingBossSpeedMgr.instance;

    /// <summary>It has taken the camera, which it keeps for as long as it is seen.</summary>
    public bool IsSeen => _camera != null;

    /// <summary>Carries the riders, the beast and the camera on.</summary>
    /// <returns>Their way.</returns>
    public Vector3 Advance(float seconds)
    {
        if (Movers.getObj(EHuntingBossSpeedType.Relative_BG) is not { } field)
            return default;
        var way = field.Transform.Forward * field.speed * seconds;
        field.Transform.Position += way;
        _camera?.moveCameraAndFocus(way);
        foreach (var kind in (ReadOnlySpan<EHuntingBossSpeedType>)[EHuntingBossSpeedType.BG1, EHuntingBossSpeedType.BG2])
            if (Movers.getTransformByType(kind) is { LocalPosition.Z: var at } && field.Transform.LocalPosition.Z >= at + TileLength / 2)
                Lay(kind, at + 2 * TileLength);
        return way;
    }

    /// <param name="part">0 for the view of the chase, 1 for that of the fallen beast.</param>
    public void TurnTo(Vector3 beast, float part)
    {
        if (_camera is not { } camera || Movers.getTransformByType(EHuntingBossSpeedType.Relative_BG) is not { Position: var ridden })
            return;
        var (place, focus) = camera.Origin;
        beast.X = ridden.X;
        camera.moveCameraTo(Vector3.Lerp(place + ridden, beast + s_watch, part), place + camera.getExtraOriginPosition());
        camera.moveFocusTo(Vector3.Lerp(focus + ridden, beast + s_middle, part), focus + camera.getExtraOriginFocusPosition());
    }

    /// <summary>The next chase begins further on.</summary>
    public void RideOn()
    {
        Advance(SecondsToNext);
        TurnTo(default, 0);
    }

    protected override _IDefaultInputDealer? getSceneInputerDealer(TDSceneRefObj row) => null;

    protected override void onSwitchEnterScene()
    {
        var cameras = PTBCameraController.instance;
        cameras.TakeOver(getSceneRef()?.camera_setting);
        _camera = new(cameras.controlCamera?.Transform.Position ?? default, cameras.curFocusPos);
        cameras.setStaticExtraController(_camera);
        Lay(EHuntingBossSpeedType.BG1, 0);
        Lay(EHuntingBossSpeedType.BG2, TileLength);
        Movers.getTransformByType(EHuntingBossSpeedType.Relative_BG)?.LocalPosition = Vector3.Zero;
    }

    protected override void onSwitchQuitScene()
    {
        if (_camera != null)
            PTBCameraController.instance.resetStaticExtraController(_camera);
        _camera = null;
    }

    /// <summary>Moves a tile while it is off, since its river notes its place only when it is switched on.</summary>
    static void Lay(EHuntingBossSpeedType kind, float at)
    {
        if (Movers.getObj(kind) is not { } tile)
            return;
        tile.Object.Active = false;
        tile.Transform.LocalPosition = new(0, 0, at);
        tile.Object.Active = true;
    }
}
