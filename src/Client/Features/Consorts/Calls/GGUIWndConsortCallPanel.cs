using Client.Features.Bag;

namespace Client.Features.Consorts;

public sealed class GGUIMonoConsortCallPanel : _A_GGUI_BasicUIWndMono
{
    /// <summary>The refill, one call, and all calls at once.</summary>
    public SceneObject btnReply, btnRandomVisit, btnGoCheck;
    public Label curEnergy, timeDownText;
    public GGUIMonoCommonTab monoOkeyCall;

    /// <summary>What the player must have reached for the one-key call.</summary>
    public long simpleUnlockID;
}

/// <summary>The energy for calls, and the one button that fits it. Its window presents the single call.</summary>
[Window]
public sealed partial class GGUIWndConsortCallPanel : _A_GGUI_SubWnd<GGUIMonoConsortCallPanel>
{
    const EPlayerLazyCD Kind = EPlayerLazyCD.CONSORT_VISIT_ENERGY;
    const long NeverAsksHowMany = 10_000;

    [Part] GGUIWndCommonToggle monoOkeyCall;

    /// <summary>In which it was seen last. Whoever comes back to it from a call means the next one.</summary>
    _AZRUIQueueBaseNode? _visit;

    /// <summary>The buttons do nothing while it says so.</summary>
    public Func<bool>? IsBusy { get; set; }

    /// <summary>Whether a single call can be made now.</summary>
    public Func<bool> CanCallOne { get; set; } = static () => true;

    /// <summary>Gets each call, to make it now or after a question.</summary>
    public Action<Action> Ask { get; set; } = static call => call();
    public Action CallOne { get; set; } = static () => PlayerConsortComponent.instance.ReqCallRandom();

    static PlayerLazyCDComponent Charges => PlayerLazyCDComponent.instance;
    static AccountSetting Setting => AccountSettingMgr.instance.accountSetting;

    protected override void _onWndInitDone() => monoOkeyCall.onClickButton = _ => Toggle();

    protected override void _onShowWnd()
    {
        var visit = ZRGUIQueueMgr.instance.tryGetLastMainNode();
        wnd.btnRandomVisit.Get<Button>()?.IsForGood = visit != _visit;
        _visit = visit;
        var charges = Charges;
        charges.onCountChg += Follow;
        charges.onCDChg += Follow;
        scope.Token.Register(() =>
        {
            charges.onCountChg -= Follow;
            charges.onCDChg -= Follow;
        });
        monoOkeyCall.setSelected(Setting.settingData.usingFastCallConsort);
        Refresh();
        scope.GreyUnless(() => IsBusy?.Invoke() != true, wnd.btnReply, wnd.btnGoCheck);
        scope.GreyUnless(CanCallOne, wnd.btnRandomVisit);
    }

    void Follow(PlayerLazyCDInfo charge)
    {
        if (charge.lazyCdType == Kind)
            Refresh();
    }

    void Refresh()
    {
        var energy = Charges.getCountValue(Kind);
        var left = Charges.getSecValue(Kind);
        wnd.curEnergy.Text = $"{energy}/{Charges.getMaxCountValue(Kind)}";
        wnd.timeDownText.Text = TimeUtil.SecondsToTime_hms(left);
        wnd.curEnergy.Object.Active = energy >= 1;
        wnd.timeDownText.Object.Active = energy < 1 && left > 0;
        wnd.btnReply.Active = energy < 1;
        wnd.btnRandomVisit.Active = energy >= 1 && !monoOkeyCall.isOn;
        wnd.btnGoCheck.Active = energy >= 1 && monoOkeyCall.isOn;
    }

    void Toggle()
    {
        if (GRefdataCoreMgr.instance.simpleUnlockMap.getRef(wnd.simpleUnlockID) is not { } unlock)
            return;
        if (!unlock.isConditionEnable(ZRPlayer.instance.context))
        {
            GUIAddSceneCenterTip.instance.showTextInfo(unlock.getUnlockTip());
            return;
        }
        monoOkeyCall.setSelected(!monoOkeyCall.isOn);
        Setting.setUsingFastCallConsort(monoOkeyCall.isOn);
        Refresh();
    }

    void Call(Action call)
    {
        if (IsBusy?.Invoke() != true)
            Ask(call);
    }

    [Click]
    void btnRandomVisit()
    {
        if (CanCallOne())
            Call(CallOne);
    }

    [Click] void btnGoCheck() => Call(PlayerConsortComponent.instance.ReqCallAkey);

    [Click]
    void btnReply()
    {
        if (IsBusy?.Invoke() == true
            || Charges.getCountValue(Kind) >= 1
            || GRefdataCoreMgr.instance.general?.energy_item.itemId is not { } tea)
            return;
        var bag = PlayerBagComponent.instance;
        if (bag.GetItem(tea) is { } item)
            new GQueueAddNodeUseItem(item, NeverAsksHowMany, bag.useItemForPlayer).Open();
        else
            bag.popItemNotEnough(GRefdataCoreMgr.instance.bagItemCore.getRef(tea));
    }
}
