/*
 * The banner of one race and the panel of its leader. Show fills in everything when the cell gets
 * a race; ShowPhase fills what changes with time, and is called by Show and by Watch while the
 * cell is shown. A tap opens the race's rewards once it has started.
 */
namespace Client.Features.Activities;

public sealed class GGUIMonoRushRankMainPageContainerItem : _TKVCNVMonoGridItem
{
    public SceneObject btnClick;
    public RawImage imgBackGround;
    public Label texTitle, texDate, texLeftTime, texRank, texScore;
    public List<SceneObject> goUnopenList = [], goRewardList = [], goNoRewardList = [], goBattleShowList = [], goBattleHideList = [];
    public GGUIMonoRushRankMainTopPlayer monoTopPlayer;

    /// <summary>The order types of the races that show their leader.</summary>
    public List<long> needShowTopPlayerType = [];
}

/// <summary>The banner of a race.</summary>
[Window]
public sealed partial class GGUIWndRushRankMainPageContainerItem : ListCell<RushRankInfo, GGUIMonoRushRankMainPageContainerItem>
{
    [Part] GGUIWndRushRankMainTopPlayer monoTopPlayer;

    protected override void Show(RushRankInfo race)
    {
        var row = race.activityMainRef;
        wnd.texTitle.Say(row.name);
        wnd.texDate.Text = ActivityTimes.Dates(race.startTime, race.endTime, "yyyy/MM/dd");
        // A rank of 0 and ranks from 10000 up show as "9999+"; 57 shows as "57" and 9999 as
        // "9999".
        wnd.texRank.Text = race.myRank is not 0 and < 10_000 ? $"{race.myRank}" : "9999+";
        wnd.texScore.Text = race.myValue;
        wnd.goBattleShowList.ShowIf(race.IsOfChapters);
        wnd.goBattleHideList.ShowIf(!race.IsOfChapters);
        wnd.imgBackGround.Show(row.tex_icon_bg);
        // Needs both a leader and an order type listed in the template. setInfo runs even if the
        // panel is hidden, and returns at once without a leader.
        monoTopPlayer.ShowIf(race.topPlayerInfo != null && wnd.needShowTopPlayerType.Contains(row.order_type));
        monoTopPlayer.setInfo(race);
        ShowPhase(race);
    }

    /// <summary>
    /// Both callbacks do the same here, and they last as long as this showing of the cell.
    /// </summary>
    protected override void _onShowWnd() => PlayerRushRankComponent.instance.Watch(scope, ShowPhase, ShowPhase);

    void ShowPhase(RushRankInfo race)
    {
        // Watch may name a race that another cell shows. The comparison is with the cell's present
        // race, so Show counts on Data being set before it runs.
        if (race != Data)
            return;
        // Before the start the first list shows. A race that runs without a reward shows neither
        // of the other two, as the "no reward" list waits for END.
        wnd.goUnopenList.ShowIf(!race.isTimeToStartTime);
        wnd.goRewardList.ShowIf(race.hasReward());
        wnd.goNoRewardList.ShowIf(race.activityStatus == EActivityStatus.END && !race.hasReward());
        race.ShowTimeLeft(wnd.texLeftTime);
    }

    [Click]
    void btnClick()
    {
        // Before the start there is nothing to open, so the player gets only a tip.
        if (Data.isTimeToStartTime)
            new GQueueAddNodeRushRankReward(Data).Open();
        else
            CenterTip.Show("#1_activity_not_start");
    }
}

public sealed class GGUIMonoRushRankMainTopPlayer : _A_GGUI_BasicUIWndMono
{
    public Image imgGear, imgHead;
    /// <summary>
    /// A template may lack this image, so code that uses it must allow for null.
    /// </summary>
    public Image? imgFashion;
    public Label txtPlayerName, txtAllianceName, txtScore, txtGear;
    public List<SceneObject> goHideGear = [], goShowAlliance = [];
}

/// <summary>The leader of a race, with the title they bear.</summary>
[Window]
public sealed partial class GGUIWndRushRankMainTopPlayer : _A_GGUI_SubWnd<GGUIMonoRushRankMainTopPlayer>
{
    public void setInfo(RushRankInfo race)
    {
        // The former texts and images stay in place, which is not seen because the banner hides
        // the panel in this case.
        if (race.topPlayerInfo is not { } leader)
            return;
        // Shown when the leader has a Gear and hidden when not, whatever the list's name suggests.
        wnd.goHideGear.ShowIf(leader.Gear != null);
        wnd.imgGear.Show(leader.sptGear);
        wnd.txtGear.Say(leader.Gear?.name ?? "");
        // Escaped, so that marks within a name appear as plain characters and don't change the
        // label's look.
        wnd.txtPlayerName.Text = TextMarks.Escape(leader.playerName);
        wnd.txtAllianceName.Text = TextMarks.Escape(leader.allianceName);
        wnd.txtScore.Say(race.IsOfChapters ? "#1_rushrank_top_player_progress" : "#1_rushrank_top_player_score", leader.value);
        // The alliance name is filled in for each race, but its objects show only in races of
        // alliances.
        wnd.goShowAlliance.ShowIf(race.IsOfAlliances);
        wnd.imgFashion.Show(leader.sptFashion);
        wnd.imgHead.Show(leader.sptHead);
    }
}
