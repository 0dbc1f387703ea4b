/*
 * Shows one race with its reward tiers, its ranking list and the player's own line, and keeps them
 * current while the race changes phase. setInfo resets the state, fills in what the RushRankInfo
 * already holds and asks for the standing; the list is asked for when the RANK tab is chosen.
 * Answers come back as messages to ShowStanding and ShowList, which drop those for other rankings
 * and store the rest for the own line. Phase changes arrive through PlayerRushRankComponent.Watch,
 * and Finish closes the window after an alert once the race is over.
 */
using Client.Features.Rankings;

namespace Client.Features.Activities;

public enum ERushRankRewardTabType { REWARD, RANK }

[Binding("gui/game_gui.qpk", "win_rushrank_reward")]
public sealed class GGUIMonoRushRankReward : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnSelfAlliance, btnStepReward, btnStepRewardRedTip;
    public TabsMono<ERushRankRewardTabType> monoTabs;
    public UIRect pageParent;
    public GGUIMonoOwnRank monoOwnRank;
    public RawImage imgIcon;
    public Label texName, texDate, texLeftTime;
}

/// <summary>One race: what its places bring, how it stands, and the player's reward once it has ended.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndRushRankReward : _A_GGUI_Wnd<GGUIMonoRushRankReward>
{
    /// <summary>Seconds after the end at which the reward is asked for.</summary>
    const double SettlingTime = 0.5;

    [Part] Tabs<ERushRankRewardTabType> monoTabs;
    [Part] GGUIWndOwnRank monoOwnRank;
    [TabPage(ERushRankRewardTabType.REWARD)] GGUIWndActivityRankRewardPage _tiers;
    [TabPage(ERushRankRewardTabType.RANK)] GGUIWndActivityRankPage _ranks;

    RushRankInfo _race = null!;
    PlayerRankRewardInfo? _standing;
    PlayerRankInfo? _list;
    /// <summary>
    /// The name last given to the own line, empty without an alliance; btnSelfAlliance decides by
    /// it.
    /// </summary>
    string _allianceName = "";

    static PlayerCommonRankComponent Ranks => PlayerCommonRankComponent.instance;
    bool IsPayingOut => _race.activityStatus == EActivityStatus.END;
    string AloneKey => IsPayingOut ? "#1_rushrank_activity_not_join_alliance" : "#1_rushrank_not_join_alliance";

    [Node("GQueueAddNodeRushRankReward")]
    public void setInfo(RushRankInfo race)
    {
        _race = race;
        // The old answers go before the tab is selected: a leftover _list would keep ShowTab from
        // asking for the new race's ranking.
        _standing = null;
        _list = null;
        wnd.texName.Say(race.activityMainRef.name);
        wnd.texDate.Text = ActivityTimes.Dates(race.startTime, race.endTime, "yyyy/MM/dd");
        wnd.imgIcon.Show(race.activityMainRef.tex_icon_bg);
        wnd.btnSelfAlliance.Active = race.IsOfAlliances;
        _tiers.setPageInfo(null);
        _ranks.setPageInfo(null);
        _ranks.onClickItem = OpenRow;
        monoTabs.Select(ERushRankRewardTabType.REWARD);
        ShowTime(race);
        ShowStages();
        // The race's own place and value fill the line until ShowStanding brings the server's
        // answer. No alliance name is known yet, so it is empty.
        _refreshSelfInfo(race.myRank, race.myValue, "");
        Ranks.reqRankInfo(race.rankId);
    }

    /// <summary>
    /// Needs _race, so setInfo must have run. A race that has closed already gets its farewell
    /// here, since Tell sends ON_RUSH_RANK_FINISH at the moment of closing and not again for a late
    /// window.
    /// </summary>
    protected override void _onShowWndQX()
    {
        PlayerRushRankComponent.instance.Watch(scope, ShowTime, EnterPhase);
        // Perhaps while the player was looking at somebody's card.
        if (_race.activityStatus == EActivityStatus.CLOSE)
            Finish(_race.rushRankId);
    }

    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.forceCloseNodeByType(typeof(GQueueAddNodeRushRankReward));

    [Chosen(nameof(monoTabs))]
    void ShowTab(ERushRankRewardTabType tab)
    {
        // The tiers come with the standing, so the REWARD tab asks for nothing, and a list that is
        // there already isn't asked for again when the player switches back.
        if (tab != ERushRankRewardTabType.RANK || _list != null)
            return;
        if (_race.IsOfAlliances)
            Ranks.reqGuildRankList(_race.rankId);
        else
            Ranks.reqPlayerRankList(_race.rankId);
    }

    void ShowTime(RushRankInfo race)
    {
        // Watch reports all races, so those of other windows' interest are passed over by
        // reference.
        if (race == _race)
            race.ShowTimeLeft(wnd.texLeftTime);
    }

    void EnterPhase(RushRankInfo race)
    {
        ShowTime(race);
        if (race == _race && IsPayingOut)
            scope.Run(async () =>
            {
                await scope.Wait(SettlingTime);
                Ranks.reqRankInfo(_race.rankId);
            });
    }

    [Listen(WinMsgType.ON_COMMON_ACTIVITY_START), Listen(WinMsgType.ON_COMMON_ACTIVITY_END)]
    [Listen(WinMsgType.ON_ACTIVITY_STEP_DONE), Listen(WinMsgType.ON_ACTIVITY_COUNT_CHANGE)]
    void ShowStages()
    {
        wnd.btnStepReward.Active = CommonActivityComponent.instance.isActivityRunning(_race.activityMainRef.activity_main_id);
        wnd.btnStepRewardRedTip.Active = _race.Stages?.isNeedShowRedTip() == true;
    }

    void _refreshSelfInfo(int place, string score, string allianceName)
    {
        _allianceName = allianceName;
        monoOwnRank.Show(_race.rankId, place, score, allianceName, AloneKey);
        // Before the end a null standing hides all the claim looks; after it HasReward and the
        // place choose one.
        monoOwnRank.ShowClaim(IsPayingOut ? _standing : null, isDue: true);
    }

    [Listen(WinMsgType.ON_GET_RANK_REWARD_LIST)]
    void ShowStanding(PlayerRankRewardInfo standing)
    {
        if (standing.RankId != _race.rankId)
            return;
        _standing = standing;
        _tiers.setPageInfo(standing);
        _refreshSelfInfo(standing.MyRank, standing.value, standing.MyGuildName);
    }

    [Listen(WinMsgType.ON_GET_PLAYER_RANK_LIST), Listen(WinMsgType.ON_GET_ALLIANCE_RANK_LIST)]
    void ShowList(PlayerRankInfo list)
    {
        if (list.RankId != _race.rankId)
            return;
        _list = list;
        _ranks.setPageInfo(list);
        // Once it has ended, the list names the alliance of today, and the standing that of the race.
        if (!IsPayingOut || _standing == null)
            _refreshSelfInfo(list.MyRank, list.MyValue, list.MyGuildName);
    }

    [Listen(WinMsgType.ON_GET_ALLIANCE_MEMBER_RANK)]
    static void ShowMembers(AllianceRankMemberInfo alliance) => new GQueueAddNodeAllianceMemberRankDetail(alliance).Open();

    [Listen(WinMsgType.ON_GOT_RANK_REWARD)]
    void AskAgain()
    {
        // Both are needed: the standing renews the claim in this window, and the list of races
        // renews hasReward, which the badge counts.
        Ranks.reqRankInfo(_race.rankId);
        PlayerRushRankComponent.instance.reqRushRankActivityInfo();
    }

    [Listen(WinMsgType.ON_RUSH_RANK_FINISH)]
    void Finish(long rushRankId)
    {
        if (rushRankId != _race.rushRankId)
            return;
        Alert.Show("#1_rushrank_reward_end", "#1_confirm", static () =>
        {
            var queue = ZRGUIQueueMgr.instance;
            queue.forceCloseNodeByType(typeof(GQueueAddNodeRushRankStageReward));
            queue.forceCloseNodeByType(typeof(GQueueAddNodeAllianceMemberRankDetail));
            queue.forceCloseNodeByType(typeof(GQueueAddNodeRushRankReward));
        });
    }

    void OpenRow(long id)
    {
        // A row's id is an alliance's in a ranking of alliances, whose members then arrive at
        // ShowMembers, and a player's cid otherwise. The player's own row opens nothing.
        if (_race.rankId == (int)ERankID.RUSH_GUILD_DEVOTE)
            return;
        if (_race.IsOfAlliances)
            Ranks.reqGuildRankMemberList(_race.rankId, id);
        else if (id != ZRPlayer.instance.cid)
            Others.ShowPlayer(id);
    }

    [Click]
    void btnStepReward()
    {
        if (_race.Stages is { } stages)
            new GQueueAddNodeRushRankStageReward(stages).Open();
    }

    [Click]
    void btnSelfAlliance()
    {
        if (_race.activityStatus is not (EActivityStatus.START or EActivityStatus.END))
            return;
        // While the race runs, both a name in the line and a present alliance are needed; during
        // the payout only the name counts. So a player who left after the end, with allianceId 0
        // but a name in the standing, still gets the member list, asked for with id 0.
        if (_allianceName == "" || !IsPayingOut && ZRPlayer.instance.allianceId == 0)
            CenterTip.Show(AloneKey);
        else
            Ranks.reqGuildRankMemberList(_race.rankId, IsPayingOut ? 0 : ZRPlayer.instance.allianceId);
    }
}
