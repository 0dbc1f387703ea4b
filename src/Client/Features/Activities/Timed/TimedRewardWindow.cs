namespace Client.Features.Activities;

public abstract class GGUIMonoTimedReward : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnGoTo;
    public Label txtDesc;
}

/// <summary>Base of the windows of one timed reward. They show what a step has brought, and ask the player to leave at its end.</summary>
public abstract class TimedRewardWindow<T>(EKVUIWndLayer layer) : _A_GGUI_Wnd<T>(layer) where T : GGUIMonoTimedReward
{
    protected TimeLimitRewardInfo Activity { get; private set; } = null!;

    /// <summary>The key of what is said at its end.</summary>
    protected abstract string Farewell { get; }

    protected void Show(TimeLimitRewardInfo activity)
    {
        Activity = activity;
        var row = activity.timeLimitRewardRef;
        wnd.btnGoTo.Active = row?.go_to.Count > 0;
        wnd.txtDesc.Say(row?.desc ?? "", [.. row?.desc_args ?? []]);
    }

    protected override void _onWndInitDoneQX() =>
        OnClick(wnd.btnGoTo, () => PlayerEffectSerializeInfo.dealEffect(Activity.timeLimitRewardRef?.go_to));

    protected override void _onShowWndQX()
    {
        On(WinMsgType.ON_ACTIVITY_END, arguments =>
        {
            if (arguments is [long id] && id == Activity.activityId)
                SayFarewell();
        });
        On(WinMsgType.ON_ACTIVITY_GET_REWARD, static arguments =>
        {
            foreach (var item in arguments.OfType<List<Common_ItemInfo>>().SelectMany(static items => items))
                GUIAddSceneGainTips.instance.showTip(ZRGCommon.getItemIcon((EItemType)item.itemType, item.subId), GainShows.GainText(item));
        });
        // Perhaps while the player was looking at somebody's card.
        if (PlayerTimeLimitRewardComponent.instance.getActivityInfo(Activity.activityId) == null)
            SayFarewell();
    }

    void SayFarewell() => Alert.Show(Farewell, "#1_confirm", _doQuitNode);
}
