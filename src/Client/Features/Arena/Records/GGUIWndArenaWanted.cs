/*
 * Shows the wanted players, a running headline about them and the player's last opponent. The
 * window starts in a loading view and asks for the list; ShowList ends the loading and fills
 * everything, including the last opponent through ShowLast. After that only a change of the last
 * challenge redraws anything, and only that panel. ArenaBountyMono draws grade, gear, wins and
 * reduction for both the rows and the last opponent.
 */
namespace Client.Features.Arena;

/// <summary>What a wanted player is worth, and how they have fared.</summary>
public sealed class ArenaBountyMono : _A_GGUI_BasicUIWndMono
{
    public Image imgGradeIcon, imgGearIcon;
    public Label txtSerialDfeat, txtReduce;

    /// <summary>
    /// Lines that would say nothing are hidden: a single win is no series, so that text begins at 2
    /// in a row, and a reduction appears only above 0.
    /// </summary>
    public void Show(long score, long gear, long gearLevel, int winsInRow, Common_FightReduceInfo reduce)
    {
        imgGradeIcon.ShowGradeOf(score);
        imgGearIcon.ShowGear(gear, gearLevel);
        txtSerialDfeat.SayIf(winsInRow > 1, "#1_arena_serial_dfeat_info", winsInRow);
        txtReduce.SayIf(reduce.totalReduce > 0, "#1_arena_reduce_info", Hundredths(reduce.totalReduce));
    }
}

[Binding("gui/game_gui.qpk", "win_arena_wanted")]
public sealed class GGUIMonoArenaWanted : _A_GGUI_BasicUIWndMono
{
    /// <summary>
    /// Loading and loaded exclude each other; goNoneShowList is a further note, set only when the
    /// list arrives.
    /// </summary>
    public List<SceneObject> loadingShowList = [], loadedShowList = [], goNoneShowList = [];
    public List<SceneObject> hasLastChallengeInfo = [], hasntLastChallengeInfo = [], hasMarqueeInfo = [], hasntMarqueeInfo = [];
    public SceneObject btnClose, btnChallengeAgain;
    public Label txtLastChallengePlayer, txtBeatInfo;
    public GGUIMonoScrolTextInfo monoMarquee;
    public GGUIMonoPlayerIcon monoPlayerIcon;
    public ArenaBountyMono monoBounty;
    public _TKVCNVMonoGridWnd<GGUIMonoArenaWantedGridItem> monoItemGrid;
}

/// <summary>The winners of great victories, whom anybody may challenge, and the one whom the player challenged last.</summary>
[Window(EKVUIWndLayer.ADDITION)]
[Node("GQueueAddNodeArenaWanted", Type = EZRUIQueueNodeType.MAIN)]
public sealed partial class GGUIWndArenaWanted : _A_GGUI_Wnd<GGUIMonoArenaWanted>
{
    [Part] GGUIWndScrolTextInfo monoMarquee;
    [Part] GGUIWndPlayerIcon monoPlayerIcon;
    [Part] Grid<ArenaWantedInfo, GGUIWndArenaWantedGridItem> monoItemGrid;

    static PlayerArenaComponent Arena => PlayerArenaComponent.instance;

    protected override void _onShowWndQX()
    {
        // Kept in a local so that the handlers are removed from the very object they were added
        // to.
        var arena = Arena;
        ShowLoading(true);
        // Both handlers are added before the request goes out, so its answer can't arrive unheard.
        arena.onWantedListRefresh += ShowList;
        arena.onLastChallengeInfoChg += ShowLast;
        scope.Token.Register(() =>
        {
            arena.onWantedListRefresh -= ShowList;
            arena.onLastChallengeInfoChg -= ShowLast;
        });
        arena.reqSuperKillList();
    }

    /// <summary>
    /// Closes this window's own node and no other.
    /// </summary>
    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.forceCloseNode(Node);

    void ShowLoading(bool isLoading)
    {
        wnd.loadingShowList.ShowIf(isLoading);
        wnd.loadedShowList.ShowIf(!isLoading);
    }

    void ShowList(List<ArenaWantedInfo> wanted)
    {
        // Takes one list per showing, so a later refresh doesn't rebuild the grid under the
        // player's hand. Removing the handler again when the scope ends does no harm.
        Arena.onWantedListRefresh -= ShowList;
        ShowLoading(false);
        // Read from the component here, because the change event may not come at all while the
        // window is open.
        ShowLast(Arena.lastChallengeInfo);
        wnd.hasMarqueeInfo.ShowIf(wanted.Count > 0);
        wnd.hasntMarqueeInfo.ShowIf(wanted.Count == 0);
        monoMarquee.ShowHeadline(wanted);
        monoItemGrid.Show(wanted);
        // The note needs both an empty list and a last challenge whose cid is 0; with either a
        // wanted player or a former opponent there is something to show.
        wnd.goNoneShowList.ShowIf(wanted.Count == 0 && Arena.lastChallengeInfo is { cid: 0 });
    }

    /// <summary>
    /// A cid of 0 stands for no opponent and is treated like null: the panel gives way to its
    /// counterpart, and the labels keep their former, now unneeded, values.
    /// </summary>
    void ShowLast(ArenaLastChallengeInfo? last)
    {
        wnd.hasLastChallengeInfo.ShowIf(last is { cid: not 0 });
        wnd.hasntLastChallengeInfo.ShowIf(last is not { cid: not 0 });
        if (last is not { cid: not 0 })
            return;
        wnd.txtLastChallengePlayer.ShowName(last.name);
        monoPlayerIcon.setPlayerInfo(last.iconId, last.iconBgId, last.vipLevel);
        monoPlayerIcon.LeadTo(last.cid);
        wnd.monoBounty.Show(last.score, last.gearId, last.gearLevel, last.serialDfeatNum, last.reduceInfo);
        // The line about beaten heroes is left out if there were none.
        wnd.txtBeatInfo.SayIf(last.killNum > 0, "#1_arena_beat_info", last.killNum);
    }

    [Click]
    void btnChallengeAgain()
    {
        // The same test as in ShowLast, so the button does nothing without a former opponent.
        if (Arena.lastChallengeInfo is { cid: not 0 } last)
            Sortie.Against(EArenaFightingType.CHALLEGE, last);
    }
}

public sealed class GGUIMonoArenaWantedGridItem : ArenaRivalMono
{
    public Label txtBattleDetail;
    public SceneObject btnChallenge;
    public ArenaBountyMono monoBounty;
}

[Window]
public sealed partial class GGUIWndArenaWantedGridItem : ListCell<ArenaWantedInfo, GGUIMonoArenaWantedGridItem>
{
    [Part] GGUIWndPlayerIcon monoPlayerIcon;

    protected override void Show(ArenaWantedInfo wanted)
    {
        // The row is about the attacker, who won the fight; the one defeated appears only in the
        // detail text below.
        wnd.Show(wanted, wanted.attackerTime);
        monoPlayerIcon.setPlayerInfo(wanted.attackerIconId, wanted.attackerIconBgId, wanted.attackerVipLevel);
        monoPlayerIcon.LeadTo(wanted.cid, wnd.Object);
        wnd.monoBounty.Show(wanted.attackScore, wanted.attackGearId, wanted.attackGearLevel, wanted.serialDfeatNum, wanted.reduceInfo);
        // The player's own victory may be on the list, and nobody can challenge themselves.
        wnd.btnChallenge.Active = !ZRPlayer.instance.isPlayerSelf(wanted.cid);
        // The text follows the kind of fight in which the victory was won, and receives the
        // loser's name and the number of kills.
        wnd.txtBattleDetail.Say(wanted.fightingType switch
        {
            EArenaFightingType.RANK => "#1_arena_wanted_info_compare",
            EArenaFightingType.CHALLEGE => "#1_arena_wanted_info_challenge",
            EArenaFightingType.REVENGE => "#1_arena_wanted_info_revenge",
            EArenaFightingType.CHASE => "#1_arena_wanted_info_Pursue",
            _ => ""
        }, ArenaTexts.Name(wanted.defenderName), wanted.killNum);
    }

    /// <summary>
    /// Starts an ordinary challenge, whatever kind of fight put the player on the list.
    /// </summary>
    [Click] void btnChallenge() => Sortie.Against(EArenaFightingType.CHALLEGE, Data);
    [Click] void btnCopyId() => ZRGCommon.copyStrToClipboard($"{Data.cid}");
}
