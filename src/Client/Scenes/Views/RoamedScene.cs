using System.Numerics;

namespace Client.Scenes;

/// <summary>Base of the places that can be dragged, and look as the player left them.</summary>
public abstract class RoamedScene : _A_CmnLoadAdditionMainTDScene
{
    Vector3? _left;

    /// <summary>Moves the view and can be switched off; null before the place has been seen.</summary>
    public MoveAndClickInputDealer? inputDealer { get; private set; }

    protected override _IDefaultInputDealer getSceneInputerDealer(TDSceneRefObj row) =>
        inputDealer = new PressAndUnpressInputDealer(row, enableScale: false);

    protected override void onSwitchEnterScene()
    {
        if (_left is { } place)
        {
            inputDealer?.setCameraPos(place);
            PTBCameraController.instance.frameCheck();
        }
        _left = null;
    }

    protected override void onSwitchQuitScene() => _left = inputDealer?.cameraPos;
    protected override void onBeforeDiscardTDScene() => _left = null;
}
