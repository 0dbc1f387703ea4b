namespace Client.UI;

[Binding("gui/game_gui.qpk", "win_countdown_time")]
public sealed class GGUIMonoCountdownTime : _A_GGUI_BasicUIWndMono
{
    public Label txtTime;
    public ClipPlayer? anim;
}

[Window(EKVUIWndLayer.ADDITION_NOOP)]
public sealed partial class GGUIWndCountdownTime : _A_GGUI_Wnd<GGUIMonoCountdownTime>
{
    public void showCountdownTime(long timeSec)
    {
        wnd.txtTime.Text = $"{timeSec}";
        wnd.anim?.Object.Active = true;
        wnd.anim?.Play();
    }
}

/// <summary>Counts the last seconds before something begins, over whatever asked for it.</summary>
[Page(typeof(GGUIWndCountdownTime))]
public sealed partial class GUIAddSceneCountDownTime : _A_AdditionUIScene
{
    long _end, _showTime, _shown;
    Action? _quit;

    /// <summary>Begins to count. Who comes while it counts changes nothing, and hears of the same end.</summary>
    /// <param name="countDownTime">The end, in whole seconds of <see cref="Time.Real"/>.</param>
    /// <param name="showTime">How many of the last seconds are shown.</param>
    public void EnterScene(long countDownTime, int showTime, Action? onQuitAction)
    {
        _quit += onQuitAction;
        if (isEntered)
            return;
        _end = countDownTime;
        _showTime = showTime;
        _shown = 0;
        _ = showScene();
    }

    protected override void _onShowScene() => GGUIWndCountdownTime.instance.scope.EveryFrame(_onTimerUpdate);
    protected override void _onQuitUIScene() => _quit = null;

    void _onTimerUpdate()
    {
        var left = _end - (long)Time.Real;
        if (left < 1)
        {
            var quit = _quit;
            quitScene();
            Log.GuardEach("the end of a countdown", quit);
        }
        else if (left != _shown && left <= _showTime)
        {
            _shown = left;
            GGUIWndCountdownTime.instance.showCountdownTime(left);
        }
    }
}
