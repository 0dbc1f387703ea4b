/*
 * Plays the window's default clip, then calls the action given to setCloseCallback, once.
 */
namespace Client.Features.Dialogues;

[Binding("gui/game_gui.qpk", "win_adviser_unlock_vig")]
public sealed class GGUIMonoStageDialogueUnLock : _A_GGUI_BasicUIWndMono
{
    public ClipPlayer anim;
}

/// <summary>Says for as long as its clip takes that there is a new story.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndStageDialogueUnLock : _A_GGUI_Wnd<GGUIMonoStageDialogueUnLock>
{
    const float Shortest = 0.1f;

    Action? _close;

    public void setCloseCallback(Action? action) => _close = action;

    protected override void _onShowWndQX() => scope.Run(async () =>
    {
        // A clip of 0.1 seconds or less isn't played, and the callback follows at once.
        if (wnd.anim.LengthOf(wnd.anim.Default) > Shortest)
            await scope.Play(wnd.anim, wnd.anim.Default, 0);
        var close = _close;
        // Forgotten before it is called, so that a callback set during the call isn't wiped out.
        _close = null;
        close?.Invoke();
    });

    protected override void _doQuitNode() => forceDiscard();
}
