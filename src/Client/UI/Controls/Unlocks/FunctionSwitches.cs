namespace Client.UI;

/// <summary>Base of what changes on a window or in the world when the game's operators switch a function.</summary>
public abstract class AGGuiCustomMonoFunctionSwitch : _ATDClickMono
{
    /// <summary>Of the switch.</summary>
    public string id = "";

    public abstract void refreshStatus();

    protected override void _onClick() { }

    // Not only while it is seen: it may hide the object that it stands on.
    protected override void OnCreate()
    {
        WinMsg.RegisterMsgAct(WinMsgType.ON_FUNCTION_SWITCH_REFRESH, refreshStatus);
        refreshStatus();
    }

    protected override void OnDestroy() => WinMsg.UnregisterMsgAct(WinMsgType.ON_FUNCTION_SWITCH_REFRESH, refreshStatus);
}

/// <summary>Shows the ways to a function unless it is hidden.</summary>
[TemplateComponent]
public sealed class GGuiCustomMonoFunctionSwitchShow : AGGuiCustomMonoFunctionSwitch
{
    public List<SceneObject> GoList = [];

    public override void refreshStatus()
    {
        var isSeen = FunctionSwitchMgr.instance.getConfig(id)?.IsHidden != true;
        GoList.ForEach(way => way.Active = isSeen);
    }
}

/// <summary>Base of what bars the way to a function that is closed, or isn't for this version of the game, and says so.</summary>
public abstract class FunctionBlocker : AGGuiCustomMonoFunctionSwitch
{
    bool _isVersionLimit;

    /// <summary>Lies over the way.</summary>
    public SceneObject? btnGo;

    /// <summary>The function is only for some versions of the game.</summary>
    public bool versionCheck;

    public override void refreshStatus()
    {
        var function = FunctionSwitchMgr.instance.getConfig(id);
        _isVersionLimit = versionCheck && function?.IsForOthers == true;
        btnGo?.Active = _isVersionLimit || function?.IsClosed == true;
    }

    protected void SayWhy() => CenterTip.Show(_isVersionLimit ? FunctionSwitchMgr.ForOthers : FunctionSwitchMgr.Closed);
}

/// <summary>On a window.</summary>
[TemplateComponent]
public sealed class GGuiCustomMonoFunctionSwitchSystem : FunctionBlocker
{
    protected override void OnStart() => btnGo?.AddMissingComponent<KVCNVEventTriggerListener>().Clicked += SayWhy;
}

/// <summary>In the world, where a tap on the object itself is answered.</summary>
[TemplateComponent]
public sealed class GGTDCustomMonoFunctionSwitchSystem : FunctionBlocker
{
    protected override void _onClick() => SayWhy();
}
