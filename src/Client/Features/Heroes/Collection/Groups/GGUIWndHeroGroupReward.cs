/*
 * Handles the one-time reward of a hero group: a button that shows its state, and the window that
 * the button opens to preview and take it. Both read RewardState from the group and let
 * GGUIHeroGroupRewardStateShow.Apply choose the matching look. A click in the window sends the
 * request; ON_HERO_GROUP_REWARD_GOT then rolls the window back and makes the button redraw itself.
 */
namespace Client.Features.Heroes;

/// <summary>How one state of a group's reward looks.</summary>
public sealed class GGUIHeroGroupRewardStateShow
{
    public EQuestsState state;
    public List<SceneObject> showList = [], hideList = [];
    public List<Graphic> grayControl = [];

    /// <summary>Undoes all other looks and puts on that of the state, if there is one.</summary>
    public static void Apply(List<GGUIHeroGroupRewardStateShow> looks, EQuestsState state)
    {
        // Switching a look off shows its hideList and takes the grey from its graphics. This has
        // to come before the chosen look goes on, or looks that share objects would undo it. A
        // state without an entry leaves all looks off.
        looks.ForEach(static look => look.Switch(false));
        looks.Find(look => look.state == state)?.Switch(true);
    }

    void Switch(bool isOn)
    {
        showList.ShowIf(isOn);
        hideList.ShowIf(!isOn);
        grayControl.ForEach(graphic => graphic.Grey(isOn));
    }
}

[Binding("gui/game_gui.qpk", "win_hero_group_reward")]
public sealed class GGUIMonoHeroGroupReward : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnGetReward;
    public GGUIMonoCommonItemGrid monoItemContainer;
    public List<GGUIHeroGroupRewardStateShow> stateShowList = [];
}

/// <summary>What a complete group brings, once.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndHeroGroupReward : _A_GGUI_Wnd<GGUIMonoHeroGroupReward>
{
    [Part] GGUIWndCommonItemGrid monoItemContainer;

    HeroGroupRefObj _group = null!;

    [Node("GQueueAddNodeHeroGroupReward", Type = EZRUIQueueNodeType.MAIN, isOnlyUINode = false)]
    public void setInfo(HeroGroupRefObj heroGroupRef)
    {
        _group = heroGroupRef;
        // A reward id without a row gives an empty grid.
        monoItemContainer.showItemList(GRefdataCoreMgr.instance.rewardMap.getRef(_group.reward_id)?.getPreviewItemList() ?? []);
        GGUIHeroGroupRewardStateShow.Apply(wnd.stateShowList, _group.RewardState);
    }

    [Listen(WinMsgType.ON_HERO_GROUP_REWARD_GOT)]
    void Taken() => ZRGUIQueueMgr.instance.DoUIRollBackByEscByType(typeof(GQueueAddNodeHeroGroupReward));

    [Click]
    void btnGetReward()
    {
        // The state is read again at the click, so a condition met since the window was filled
        // counts. A reward already fetched gets the same tip as one not yet reached.
        if (_group.RewardState == EQuestsState.REACH)
            PlayerHeroComponent.instance.reqDrawGroupReward_007_013(_group.group_id);
        else
            CenterTip.Show("#1_hero_group_reward_tips");
    }
}

public sealed class GGUIMonoHeroGroupRewardButton : _A_GGUI_BasicUIWndMono
{
    public ClipPlayer animation;
    public SceneObject btnGetReward;
    public List<GGUIHeroGroupRewardStateShow> stateShowList = [];
    public string canGetRewardAnim = "";
}

/// <summary>A chest that rattles while its reward can be taken.</summary>
[Window]
public sealed partial class GGUIWndHeroGroupRewardButton : _A_GGUI_SubWnd<GGUIMonoHeroGroupRewardButton>
{
    /// <summary>
    /// Null until setInfo is called; until then the button has the look of NONE and a click does
    /// nothing.
    /// </summary>
    HeroGroupRefObj? _group;

    public void setInfo(HeroGroupRefObj refObj)
    {
        _group = refObj;
        _refreshWnd();
    }

    /// <summary>
    /// The message below tells of a reward taken, not of a condition met, so each showing reads the
    /// state again.
    /// </summary>
    protected override void _onShowWnd() => _refreshWnd();

    [Listen(WinMsgType.ON_HERO_GROUP_REWARD_GOT)]
    void _refreshWnd()
    {
        var state = _group?.RewardState ?? EQuestsState.NONE;
        GGUIHeroGroupRewardStateShow.Apply(wnd.stateShowList, state);
        // Outside REACH the clip is set back to its start, so a chest that was rattling does not
        // stay in a tilted pose.
        if (state == EQuestsState.REACH)
            wnd.animation.ForcePlay(wnd.canGetRewardAnim);
        else
            wnd.animation.Sample(wnd.canGetRewardAnim, 0);
    }

    [Click]
    void btnGetReward()
    {
        if (_group != null)
            new GQueueAddNodeHeroGroupReward(_group).Open();
    }
}
