namespace Client.UI;

/// <summary>Counts the player's power up or down to what it is now. A newer change takes the place of the one before.</summary>
public sealed class GUIAddScenePlayerPowerTip : _A_AdditionUIScene
{
    public static GUIAddScenePlayerPowerTip instance => PTBSingleton<GUIAddScenePlayerPowerTip>.instance;

    protected override IReadOnlyList<ILoadWindow> Shows => [GGUIWndPlayerPowerTips.instance];

    /// <param name="onShowTipDone">The next one may follow.</param>
    public async void showTextInfo(PlayerPowerTip tip, Action onShowTipDone)
    {
        await showScene();
        GGUIWndPlayerPowerTips.instance.setInfo(tip);
        onShowTipDone();
    }
}

[Binding("gui/game_gui.qpk", "player_power_tips")]
public sealed class GGUIMonoPlayerPowerTips : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoPlayerPowerTipsItem itemObj;
}

public sealed class GGUIMonoPlayerPowerTipsItem : _A_GGUI_BasicUIWndMono
{
    public ClipPlayer anim;
    public Label text;

    /// <summary>Seconds that the tip stays; 0 for until the next.</summary>
    public float disableTime = 2;

    /// <summary>Seconds in which it counts.</summary>
    public float value_lerp_time = 0.8f;

    public long sfxRefId = Sfx.Sparkle;
    public SceneObject? sfxParent;
}

[Window(EKVUIWndLayer.TOP)]
public sealed partial class GGUIWndPlayerPowerTips : _A_GGUI_Wnd<GGUIMonoPlayerPowerTips>
{
    [Part("itemObj")] GGUIWndPlayerPowerTipsItem? _tip;

    PlayerPowerTip? _last;
    Scope? _held;

    /// <summary>Counts at once, or after the moment that the player is watching: it may be somebody else's deed.</summary>
    public void setInfo(PlayerPowerTip tip)
    {
        // What has changed meanwhile is counted in one.
        _last = _held is { IsEnded: false } ? tip with { origValue = _last!.origValue } : tip;
        _held?.End();
        _held = Moments.instance.AfterMoment(scope, () => _tip?.showInfo(_last));
        _held.HoldEyes(ERank.REMARK);
    }

    [Listen(WinMsgType.ON_MOMENT)]
    void Yield(bool isOn)
    {
        if (!isOn || !Moments.instance.IsOpening || _tip?.isShow != true || _last is not { } tip)
            return;
        _ = _tip.hideWnd();
        setInfo(tip);
    }
}

[Window]
public sealed partial class GGUIWndPlayerPowerTipsItem : _A_GGUI_SubWnd<GGUIMonoPlayerPowerTipsItem>
{
    Scope? _tip;

    public void showInfo(PlayerPowerTip tip)
    {
        _tip?.End();
        _ = showWnd();
        wnd.anim?.Play();
        var now = scope.Inner();
        _tip = now;
        now.HoldEyes(ERank.REMARK);
        var start = Time.Real;
        if (wnd.sfxRefId > 0 && wnd.sfxParent != null)
            now.playUISfx(wnd.sfxRefId, wnd.sfxParent);
        now.Run(async () =>
        {
            await now.Until(() => Count(tip, Time.Real - start));
            if (wnd.disableTime <= 0)
                return;
            await now.Wait(start + wnd.disableTime - Time.Real);
            _ = hideWnd();
        });
    }

    /// <returns>Whether it has counted to the end.</returns>
    bool Count(PlayerPowerTip tip, double time)
    {
        var way = Math.Min(1, time / (wnd.value_lerp_time > 0 ? wnd.value_lerp_time : 1));
        wnd.text.Text = Text("#1_player_power", tip.origValue + (long)((tip.curValue - tip.origValue) * way));
        return way >= 1;
    }
}
