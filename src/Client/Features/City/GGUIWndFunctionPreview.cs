using System.Numerics;

namespace Client.Features.City;

[Binding("gui/game_gui.qpk", "win_function_preview")]
public sealed class GGUIMonoFunctionPreview : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnGo;
    public Label txtFuncName, txtDesc, txtUnlockTip, txtProgress;

    /// <summary>Where the building comes to stand; without it in the middle.</summary>
    public UIRect? transFocusPos;

    /// <summary>Half the height that the camera then sees.</summary>
    public float cameraScaleValue = 10;

    /// <summary>Seconds that the camera takes, there and back.</summary>
    public float durationTime = 0.5f;
}

/// <summary>
/// What a locked part of the game is about and how to open it, while the camera leads to its building. The city takes no
/// touches until the camera is back.
/// </summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndFunctionPreview : _A_GGUI_Wnd<GGUIMonoFunctionPreview>
{
    FuncUnlockInfo? _info;
    CityBuildingPosTagMono? _building;
    MoveAndClickInputDealer? _city;
    (Vector3 Place, float Size) _before;

    [Node("GQueueAddNodeFunctionPreview", NeedAutoRemove = true, isOnlyUINode = false)]
    public void setInfo(FuncUnlockInfo funcUnlockInfo, CityBuildingPosTagMono? cityBuildingMono)
    {
        _info = funcUnlockInfo;
        _building = cityBuildingMono;
        wnd.txtFuncName.Text = funcUnlockInfo.funcName;
        wnd.txtDesc.Text = funcUnlockInfo.funcDesc;
        wnd.txtUnlockTip.Text = funcUnlockInfo.getUnlockConditionDesc();
        wnd.txtProgress.Text = funcUnlockInfo.getProgressDesc();
        if (_city != null)
            Look();
    }

    protected override void _onShowWndQX()
    {
        if (GTDAddSceneCity.instance.inputDealer is not { } city || PTBCameraController.instance.OrthogrphicSizeController is not { } size)
            return;
        // A camera on its way back still knows where it belongs.
        if (city != _city || city.enable)
            _before = (city.cameraPos, size.value);
        _city = city;
        city.enable = false;
        Look();
    }

    protected override void _onHideWndQX()
    {
        if (_city is not { } city)
            return;
        if (GUISceneMain.instance.mainUIView == EMainUIView.CITY)
        {
            city.SmoothMoveFocusTo(_before.Place, wnd.durationTime, 0);
            city.SmoothChgOrthographicSize(_before.Size, wnd.durationTime, 0, () => city.enable = !isShow);
            return;
        }
        // The player has gone on to somewhere else, and comes back to what was seen before.
        city.setCameraPos(_before.Place);
        city.enable = true;
    }

    [Click("btnGo")] void Go() => _info?.dealFuncUnlockGoto();

    /// <summary>Leads the camera to where the building stands under the marker of the window.</summary>
    void Look()
    {
        if (!_building.Exists() || PTBCameraController.instance.controlCamera is not { } camera)
            return;
        _city!.SmoothChgOrthographicSize(wnd.cameraScaleValue, wnd.durationTime, 0);
        _city.SmoothMoveFocusTo(_building.Transform.Position + Offset(camera), wnd.durationTime, 0);
    }

    Vector3 Offset(Camera camera)
    {
        if (wnd.transFocusPos is not { } marker)
            return Vector3.Zero;
        var place = UIRoot.Current.ToScreen(new Vector2(marker.Position.X, marker.Position.Y)) / World.Current.Device.ScreenSize;
        // A tall window shows more of the height than the camera is told.
        var size = wnd.cameraScaleValue * camera.OrthographicSize / PTBCameraController.instance.OrthogrphicSizeController!.value;
        return Ground(new Vector2(0.5f)) - Ground(place);

        Vector3 Ground(Vector2 viewport) => QXUtil.getGroundPosByOrthographicCamera(camera.Transform, size, viewport, 0);
    }
}
