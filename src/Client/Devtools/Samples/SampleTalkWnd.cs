/*
 * Shows a stage of actors in which a guest walks between two places and the camera switches
 * between two positions. _place and _camera hold where each of them is now; they are reset on
 * show, and the buttons flip them.
 */
namespace Client.Devtools;

[Binding("gui/gallery.qpk", "sample_showcase_talk")]
public sealed class SampleTalkMono : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnMove, btnCamera;
    public GGUIMonoCommonBodyTdShow monoStage;
}

[Page(EMainUIView.NONE, typeof(SampleTalkWnd))]
[Node("SampleTalkNode", isOnlyUINode = false)]
public sealed partial class SampleTalkPage : _A_AdditionMainUIScene;

/// <summary>A stage that takes the place of the view.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class SampleTalkWnd : _A_GGUI_Wnd<SampleTalkMono>
{
    /// <summary>
    /// Indices into the actor array given to showWnd: the guest stands at index 3, and index 1 is
    /// left null so that the middle is free for him.
    /// </summary>
    const int Middle = 1, OffLeft = 3;

    static readonly GActorIndex s_guest = new(200, 202);
    static readonly CommonAssetPathInfo s_vase = new("actor/actor_2.qpk", "actor_2_1");

    int _place, _camera;

    [Part] GGUIWndCommonBodyTdShow monoStage;

    protected override void _onShowWndQX()
    {
        // Must match the array below, as the next move starts from _place.
        _place = OffLeft;
        _camera = 0;
        monoStage.showWnd([new(100, 101), null, new(100, 103), s_guest], [s_vase, s_vase]);
        monoStage.playEnterAnimation();
    }

    [Click]
    Task btnMove()
    {
        // The old place is kept before _place changes, since moveActor needs both ends. The task
        // returned ends when the actor arrives, not at the click.
        var from = _place;
        var arrived = new TaskCompletionSource();
        _place = from == Middle ? OffLeft : Middle;
        monoStage.moveActor(s_guest, from, _place, 0.8f, arrived.SetResult);
        return arrived.Task;
    }

    [Click] void btnCamera()
    {
        // Switches between 0 and 1.
        _camera = 1 - _camera;
        monoStage.showcaseMgr.moveCameraTo(PTBCameraController.instance, _camera);
    }
}
