/*
 * Draws one quest of the seven days, with its progress, its rewards and a button whose look and
 * action follow the quest's state. The list hands a quest to Show, which sets the texts, swaps the
 * button's template if needed and starts or ends the shine. While shown, the cell also hears the
 * component's quest updates and redraws when the quest is its own. A click explains when the quest
 * opens, follows its go_to or requests the reward.
 */
namespace Client.Features.Welfare;

/// <summary>What the button of a quest looks like in a state.</summary>
public sealed class SevenDayQuestsStateShow
{
    public ELandingQuestsStatus state;
    public CommonAssetPathInfo typeAssetInfo = new();
}

public sealed class GGUIMonoSevenDayContainerItem : _TKVCNVMonoGridItem
{
    public Label txtName, txtProgress;
    public GGUIMonoGetItemGrid monoItemGrid;
    public SceneObject btnGetReward, btnRewardPreview, bgParent, sfxParent;
    public Color colorEnough, colorNotEnough;

    /// <summary>Plays while the quest can be claimed.</summary>
    public long sfxRefId;
    public List<SevenDayQuestsStateShow> stateShowList = [];

    public CommonAssetPathInfo? getQuestsTypePrefabAsset(ELandingQuestsStatus state) =>
        stateShowList.Find(look => look.state == state)?.typeAssetInfo;
}

/// <summary>One quest, whose button explains, leads the way or claims.</summary>
[Window]
public sealed partial class GGUIWndSevenDayContainerItem : ListCell<SevenDayQuestInfo, GGUIMonoSevenDayContainerItem>
{
    [Part] GGUIWndLeftMoveItemContainer monoItemGrid;
    GGUIWndSevenDayBtnIcon? _look;
    Scope? _shine;

    RewardRefObj? Reward => GRefdataCoreMgr.instance.rewardMap.getRef(Data.refObj.complete_reward_id);

    protected override void Show(SevenDayQuestInfo quest)
    {
        // Closed means UN_LOCK and of type OTHER. Such a quest borrows the LOCKED look in grey and
        // shows a lock text for its progress, but its state stays UN_LOCK, so a click still
        // explains. Other UN_LOCK quests keep their own look and show their numbers.
        var isClosed = quest is { state: ELandingQuestsStatus.UN_LOCK, refObj.quest_type: ESevenDayQuestType.OTHER };
        var count = quest.getProcessCur();
        var goal = quest.getProcessMax();
        wnd.txtName.Text = quest.name;
        wnd.txtProgress.Text = isClosed ? Text("#2_lock") : $"{Math.Min(count, goal)}/{goal}";
        // The colour goes by the raw count while the text is capped at the goal, so 7 of 5 reads
        // 5/5 in the colour for enough.
        wnd.txtProgress.Color = isClosed || count < goal ? wnd.colorNotEnough : wnd.colorEnough;
        ShowLook(isClosed ? ELandingQuestsStatus.LOCKED : quest.state);
        // Comes after ShowLook, which may have just made a new look that isn't grey yet. A look
        // that is still loading keeps the value and applies it when shown.
        _look?.IsGrey = isClosed;
        monoItemGrid.showItemList(Reward?.getPreviewItemList());
        Shine();
    }

    protected override void _onShowWnd()
    {
        var week = PlayerSevenDayComponent.instance;
        week.onUpdateSevenDayQuests += updateInfo;
        // The component outlives the cell, so the handler must leave with the scope, or updates
        // would still reach a cell that is hidden.
        scope.Token.Register(() => week.onUpdateSevenDayQuests -= updateInfo);
        Shine();
    }

    void updateInfo(SevenDayQuestInfo quest)
    {
        if (quest == Data)
            Show(quest);
    }

    void ShowLook(ELandingQuestsStatus state)
    {
        // Keeps the present look if the state has no enabled template or the template is the same.
        // Rows that are redrawn often thus don't load their button again.
        if (wnd.getQuestsTypePrefabAsset(state) is not { enable: true } path
            || (path.assetPath, path.wndObjName) == (_look?.AssetPath, _look?.ObjName))
            return;
        _look?.discard();
        _look = Own(() => new GGUIWndSevenDayBtnIcon(path, wnd.bgParent));
        _ = _look.load();
        _ = _look.showWnd();
    }

    void Shine()
    {
        // A cell without data counts as not claimable. A shine that still runs is left alone, so
        // repeated calls don't stack effects, and its inner scope lets it end before the cell
        // does.
        if (Data?.state != ELandingQuestsStatus.CAN_DRAW)
            _shine?.End();
        else if (_shine is not { IsEnded: false } && wnd.sfxRefId > 0)
        {
            _shine = scope.Inner();
            _shine.playUISfx(wnd.sfxRefId, wnd.sfxParent);
        }
    }

    [Click]
    void btnGetReward()
    {
        // Go by the actions, not the state names: UN_LOCK is a quest that has yet to open, and
        // LOCKED is one that sends the player to its task. In other states than these three a
        // click does nothing.
        var row = Data.refObj;
        if (Data.state == ELandingQuestsStatus.UN_LOCK)
            CenterTip.Show(WhenItOpens(row), row.main_id);
        else if (Data.state == ELandingQuestsStatus.LOCKED)
            PlayerEffectSerializeInfo.dealEffect(row.go_to);
        else if (Data.state == ELandingQuestsStatus.CAN_DRAW)
            PlayerSevenDayComponent.instance.reqDrawReward(Data.id);
    }

    static string WhenItOpens(SevenDayLandingQuestsRefObj row)
    {
        if (row.quest_type == ESevenDayQuestType.OTHER)
            return "#1_landying_days_start_quest";
        // After 2 login days, a quest of day 3 promises tomorrow, while one of day 4 gets the
        // general text. The caller passes the day to both.
        var isTomorrow = row.main_id == PlayerSevenDayComponent.LoginDays + 1;
        return isTomorrow ? "#1_tomorrow_days_get_reward" : "#1_landing_days_get_reward";
    }

    [Click]
    void btnRewardPreview()
    {
        if (Reward is { } reward)
            new GQueueAddNodeSevenDayRewardPreview(reward.getPreviewItemList()).Open();
    }
}
