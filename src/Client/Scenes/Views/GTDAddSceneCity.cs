using System.Numerics;

namespace Client.Scenes;

/// <summary>The city, which looks as the player left it.</summary>
[View(ETDSceneType.CITY)]
public sealed partial class GTDAddSceneCity : _A_CmnLoadAdditionMainTDScene
{
    Vector3? _left;

    /// <summary>Moves the view and can be switched off; null before the city has been seen.</summary>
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

/// <summary>The palace within the city.</summary>
[View(ETDSceneType.INSIDE_CITY)]
public sealed partial class GTDAddSceneInsideCity : _A_CmnLoadAdditionMainTDScene;
