namespace Client.Features.Consorts;

/// <summary>The evening that follows a call or an invitation.</summary>
[Page(EMainUIView.CONSORT_SLEEP, typeof(GGUIWndConsortSleep), View = ETDSceneType.CONSORT_SLEEP)]
public sealed partial class GUIAddSceneConsortSleep : _A_AdditionMainUIScene
{
    ConsortInfo _consort = null!;
    ConsortSleepInfo _info = null!;

    [Node("GQueueMainNodeConsortSleep", View = EZRUIQueueUIViewType.NONE, isOnlyUINode = false)]
    public void setShowParam(ConsortInfo consortInfo, ConsortSleepInfo info) => (_consort, _info) = (consortInfo, info);

    protected override void _onShowScene() => GGUIWndConsortSleep.instance.setInfo(_consort, _info);
    protected override void _onHideScene() => GTDAddSceneConsortSleep.instance.Darken();
}

partial class GQueueMainNodeConsortSleep
{
    /// <summary>By the back key as by the button.</summary>
    public override void onRollBackQuit() => GGUIWndConsortSleep.instance.Leave();
}

[Binding("gui/game_gui.qpk", "win_consort_sleep")]
public sealed class GGUIMonoConsortSleep : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public Label txtName, txtMessage;

    /// <summary>Seconds until the evening tells what it has brought.</summary>
    public float rewardTime;
}

[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndConsortSleep : _A_GGUI_Wnd<GGUIMonoConsortSleep>
{
    /// <summary>An evening is entered again after whatever has covered it, and tells its gains once.</summary>
    ConsortSleepInfo? _info, _told;
    Scope? _waiting;

    public void setInfo(ConsortInfo consortInfo, ConsortSleepInfo info)
    {
        _info = info;
        (wnd.txtName.Text, wnd.txtMessage.Text) = (consortInfo.getName(), "");
        _waiting?.End();
        var waiting = _waiting = scope.Inner();
        waiting.Run(async () =>
        {
            await waiting.NextFrame();
            GTDAddSceneConsortSleep.instance.setLoadConsort(consortInfo);
            GTDAddSceneConsortSleep.instance.showAni();
            await waiting.Wait(wnd.rewardTime);
            Announce(closeWnd);
        });
    }

    public void closeWnd()
    {
        ZRGUIQueueMgr.instance.forceCloseNodeByType(typeof(GQueueMainNodeConsortSleep));
        ConsortTutorial.Trigger(ETutorialTriggerType.TRIGGER_WIN_CONSORT_INFO, "  ETutorialTriggerType.TRIGGER_WIN_CONSORT_INFO  触发引导到下一步--");
    }

    /// <summary>The player hears at once of what they haven't waited for.</summary>
    internal void Leave()
    {
        closeWnd();
        Announce(null);
    }

    protected override void _doQuitNode() => Leave();

    [Listen(WinMsgType.ON_CONSORT_EFFECT_PLAY)]
    void Speak(ConsortInfo consort, ConsortEffectInfoObj effect) => wnd.txtMessage.Say(GRefdataCoreMgr.instance.consortMessageRefCore.getRef(effect.chatId)?.content ?? "");

    void Announce(Action? afterBirth)
    {
        if (_info is not { } info || ReferenceEquals(info, _told))
            return;
        _told = info;
        ConsortFamily.ShowBirths([info.childBirth?.id ?? 0], afterBirth);
        if (info.miracleInfo is { } miracle && new EventMiracleInfo(miracle).LevelRef is { } level)
            GUIAddSceneGlobalSfx.instance.playSfx(level.effect_sfx_id);
        foreach (var exp in info.addExpList?.Where(static exp => exp > 0) ?? [])
            ConsortGains.Tell("#1_add_consort_exp", exp);
        if (info.addIntimacy != 0)
            ConsortGains.Tell("#1_add_consort_intimacy", info.addIntimacy);
        foreach (var item in info.itemList ?? [])
            GUIAddSceneGainTips.instance.showTip(ZRGCommon.getItemIcon((EItemType)item.itemType, item.subId), item.count);
    }
}

static class ConsortGains
{
    public static void Tell(string key, long gain) => GUIAddSceneGainTips.instance.showTip(TextTranslate.instance.getLanguage(key, gain));
}
