namespace Client.UI;

[Binding("gui/game_gui.qpk", "win_cloud")]
public sealed class GGUIMonoCloudBridge : _A_GGUI_BasicUIWndMono;

[Window(EKVUIWndLayer.TOP)]
public sealed partial class GGUIWndCloudBridge : _A_GGUI_Wnd<GGUIMonoCloudBridge>;

/// <summary>Clouds that close over the screen while one place gives way to another. Until they part nobody can go back.</summary>
[Page(typeof(GGUIWndCloudBridge))]
public sealed partial class GUIAddSceneCloudBridge : _A_AdditionUIScene
{
    /// <summary>Seconds after which they part, whatever has become of what lies behind them.</summary>
    public const double MostTime = 12;

    const int RollBackSystem = 2;

    enum Phase { Idle, Covering, Covered, Lifting }

    Phase _phase;
    Scope _step = new();
    bool _canHide;
    Action? _onCovered, _onLifted;

    /// <summary>Until the last of them is gone.</summary>
    public bool IsOver => _phase != Phase.Idle;

    /// <param name="onCloudShow">Runs once nothing else is seen.</param>
    /// <param name="isHideAfterShow">They part right after that; otherwise at <see cref="setCanHideWnd"/>.</param>
    /// <param name="onCloudHide">Runs when they are gone.</param>
    public void showCloudBridge(Action? onCloudShow, bool isHideAfterShow = false, Action? onCloudHide = null)
    {
        _canHide = isHideAfterShow;
        _onCovered += onCloudShow;
        _onLifted += onCloudHide;
        if (_phase != Phase.Covering)
            Begin(Phase.Covering, Cover);
    }

    /// <summary>What lies behind them is ready to be seen.</summary>
    public void setCanHideWnd(Action? onCloudHide = null)
    {
        _canHide = true;
        _onLifted += onCloudHide;
        if (_phase == Phase.Covered)
            Begin(Phase.Lifting, Lift);
        else if (_phase == Phase.Idle)
            Tell(ref _onLifted);
    }

    protected override void _onQuitUIScene()
    {
        _step.End();
        _phase = Phase.Idle;
        _onCovered = null;
        _onLifted = null;
        ZRGUIQueueMgr.instance.OpenRollBack(RollBackSystem);
    }

    void Begin(Phase phase, Func<Scope, Task> work)
    {
        var last = _step;
        var step = new Scope();
        _step = step;
        step.TakeEyes();
        last.End();
        _phase = phase;
        step.Run(() => work(step));
    }

    async Task Cover(Scope step)
    {
        ZRGUIQueueMgr.instance.CloseRollBack(RollBackSystem);
        if (!isEntered)
            enterScene();
        await step.Of(Ready());
        await step.Of(GGUIWndCloudBridge.instance.showWnd());
        _phase = Phase.Covered;
        Tell(ref _onCovered);
        // Those who were told may have released it, or asked for it anew.
        if (step.IsEnded)
            return;
        if (!_canHide)
        {
            await step.Wait(MostTime);
            Log.Warning($"nobody has released the cloud within {MostTime} s");
        }
        Begin(Phase.Lifting, Lift);
    }

    async Task Lift(Scope step)
    {
        ZRGUIQueueMgr.instance.OpenRollBack(RollBackSystem);
        await step.Of(GGUIWndCloudBridge.instance.hideWnd());
        _phase = Phase.Idle;
        Tell(ref _onLifted);
        step.End();
    }

    static void Tell(ref Action? waiting)
    {
        var all = waiting;
        waiting = null;
        foreach (var one in Delegate.EnumerateInvocationList(all))
            Log.Guard("behind the cloud", one);
    }
}
