/*
 * Shows the arena's home window and registers its scene, queue node and jump target. On show the
 * window queues notices of what the player missed, subscribes to the arena component, draws what
 * is already held and then asks for fresh data; the answers come back through the events and
 * messages and lead to Refresh, ShowWanted or KeepRanks. The subscriptions end with the window's
 * scope. ArenaPairingMono holds the display of player against opponent, which the prepare window
 * uses too.
 */
using Client.Features.City;
using Client.Features.Rankings;

namespace Client.Features.Arena;

[Page(EMainUIView.ARENA, typeof(GGUIWndArena), typeof(GGUIWndResBar), View = ETDSceneType.ARENA_ENTER)]
[Node("GQueueMainNodeArena", isOnlyUINode = false)]
public sealed partial class GUIAddSceneArena : _A_AdditionMainUIScene
{
    [JumpTarget(EMainNodeEffectOp.ARENA)] internal static void Visit() => new GQueueMainNodeArena().Open();
}

partial class GQueueMainNodeArena
{
    /// <summary>
    /// Keeps a second arena node from being stacked straight on top of the first.
    /// </summary>
    public override bool canAddWhenLastNodeIsTheSameType => false;
}

/// <summary>The player against the opponent, as two windows show it.</summary>
public abstract class ArenaPairingMono : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnBack, btnPlay;
    public Label txtPlayerName, txtScore, txtRank, txtEnemyName, txtEnemyScore, txtEnemyRank;
    public Image imgEnemyGrade;

    public void ShowPlayer()
    {
        var me = ZRPlayer.instance.playerInfo;
        txtPlayerName.ShowName(me.PlayerName);
        txtScore.Text = $"{me[EPlayerParam.ARENA_SCORE]}";
        txtRank.Text = ArenaTexts.Place(me[EPlayerParam.ARENA_RANK]);
    }

    public void ShowOpponent(ArenaOpponentInfo opponent, GGUIWndCommonBodyTdShow figure)
    {
        txtEnemyName.ShowName(opponent.name);
        txtEnemyScore.Say("#1_arena_score", opponent.score);
        txtEnemyRank.Say("#1_arena_rank", ArenaTexts.Place(opponent.rank));
        imgEnemyGrade.ShowGradeOf(opponent.score);
        // An opponent who isn't available still gets his texts and grade, but the figure is left
        // as it was.
        if (opponent.isAvailable)
            figure.showWnd(opponent.fashionId, opponent.actorId);
    }
}

[Binding("gui/game_gui.qpk", "win_arena")]
public sealed class GGUIMonoArena : ArenaPairingMono
{
    /// <summary>
    /// Refresh switches the first two by the opponent, ShowSeason the other two by the phase of the
    /// season.
    /// </summary>
    public List<SceneObject> loadingShowList = [], goEnemyShowList = [], goTruceShowList = [], goTruceHideList = [];
    public SceneObject btnArenaGrade, btnShowRecord, btnShowWanted, btnRank, btnPub, btnViewEnemy, goShowNoneText;
    public Image imgGrade;
    public Label txtSeasonNo, txtSeasonTime, txtTruceTime;
    public GGUIMonoScrolTextInfo monoScrolTextInfo;
    public GGUIMonoCommonBodyTdShow monoEnemyTdShow;
}

/// <summary>The arena's home: the season, the player's standing, the opponent, and the ways to all else.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndArena : _A_GGUI_Wnd<GGUIMonoArena>
{
    public const string Switch_Anim_Name = "scene1_to_scene2";

    [Part] GGUIWndScrolTextInfo monoScrolTextInfo;
    [Part] GGUIWndCommonBodyTdShow monoEnemyTdShow;
    /// <summary>
    /// Null until a list for ARENA_SCORE has come; btnRank passes it on either way.
    /// </summary>
    PlayerRankInfo? _ranks;

    static PlayerArenaComponent Arena => PlayerArenaComponent.instance;
    static PlayerArenaSeasonComponent Season => PlayerArenaSeasonComponent.instance;
    static ZRGUIQueueMgr Queue => ZRGUIQueueMgr.instance;

    protected override void _onShowWndQX()
    {
        // Held in a local so that the subscriptions are taken back from the same object they were
        // made on.
        var arena = Arena;
        QueueNotices();
        arena.onWantedListRefresh += ShowWanted;
        arena.onOpponentInfoChg += OpponentChanged;
        // Without this the component would go on calling a window that is hidden, and each new
        // show would add one more call.
        scope.Token.Register(() =>
        {
            arena.onWantedListRefresh -= ShowWanted;
            arena.onOpponentInfoChg -= OpponentChanged;
        });
        Season.EachSecond(scope, ShowTime);
        ZRPlayer.instance.playerInfo.Watch(scope, ShowSeason, EPlayerParam.ARENA_SCORE, EPlayerParam.ARENA_RANK);
        // A clip may still be running from the prepare window's way out, and it would move the
        // camera off the first frame that is set next. The player is null while no gate is
        // registered.
        ArenaMgr.instance.switchAnimation?.Stop();
        ArenaMgr.instance.switchAnimation?.Sample(Switch_Anim_Name, 0);
        // Draws from what is held, so the window isn't blank until the answers to the requests
        // below arrive.
        Refresh();
        arena.reqArenaInfo();
        ZRPlayer.instance.commonRankComp.reqPlayerRankList((int)ERankID.ARENA_SCORE);
        arena.reqSuperKillList();
        // Forced, because an unforced call sends nothing. With no callback, the answer only fills
        // the component's list and tells its listeners.
        arena.reqFoeList(null, forceRequest: true);
        arena.reqDefenceList(null, forceRequest: true);
        Season.setGradeRedTip();

        void OpponentChanged(ArenaOpponentInfo opponent) => Refresh();
    }

    static void QueueNotices()
    {
        var notices = ZRUINoticeMgr.instance;
        // All the notices are tied to the main node that is last in the queue now.
        var view = Queue.tryGetLastMainNode();
        // This is the result that onArenaBattleResult stored before its replay.
        if (Arena.battleResultSaver.getUnreadBattleResult() is { } missed)
            notices.addDealer(new NoticeDealer_UnreadArenaBattleResult(missed) { View = view });
        if (AccountSettingMgr.instance.accountSetting.settingData.arenaSeasonRankChange)
            notices.addDealer(new NoticeDealer_ArenaGradeChange { View = view });
        Honour(EPlayerParam.ARENA_HAS_VIEW_SCORE_TOP, EArenaSeasonRankTabType.SCORE);
        Honour(EPlayerParam.ARENA_HAS_VIEW_KILL_TOP, EArenaSeasonRankTabType.SERIAL_KILL);

        void Honour(EPlayerParam seen, EArenaSeasonRankTabType list)
        {
            // A value of 0 means that this list of champions hasn't been shown yet. It is set to 1
            // right after, so the notice is queued only once until something sets it back.
            if (ZRPlayer.instance.playerInfo[seen] == 0)
                notices.addDealer(new NoticeDealer_ArenaSeasonResult(list) { View = view });
            ZRPlayer.instance.playerInfoComp.SetParam(seen, 1);
        }
    }

    /// <summary>
    /// The message serves other rankings too; a list of another kind leaves the kept one in place.
    /// </summary>
    [Listen(WinMsgType.ON_GET_PLAYER_RANK_LIST)]
    void KeepRanks(PlayerRankInfo ranks) => _ranks = ranks.RankId == (int)ERankID.ARENA_SCORE ? ranks : _ranks;

    /// <summary>Another phase has another opponent, or none.</summary>
    [Listen(WinMsgType.ON_ARENA_SEASON_STATE_CHANGE)]
    void PhaseChanged()
    {
        Refresh();
        Arena.reqArenaInfo();
        Arena.reqSuperKillList();
    }

    void Refresh()
    {
        ShowSeason();
        // There are three cases: no opponent known shows neither group, one who isn't available
        // shows only the loading group, and one who is shows only the enemy group and the actor at
        // the gate.
        var isThere = Arena.opponentInfo is { isAvailable: true };
        wnd.loadingShowList.ShowIf(Arena.opponentInfo is { isAvailable: false });
        wnd.goEnemyShowList.ShowIf(isThere);
        ArenaMgr.instance.goActor?.Active = isThere;
        if (Arena.opponentInfo is { } opponent)
            wnd.ShowOpponent(opponent, monoEnemyTdShow);
    }

    void ShowSeason()
    {
        wnd.ShowPlayer();
        wnd.txtSeasonNo.Text = Season.getSeasonNumRichText();
        wnd.goTruceShowList.ShowIf(Season.seasonState == EArenaSeasonState.BREAK);
        wnd.goTruceHideList.ShowIf(Season.seasonState != EArenaSeasonState.BREAK);
        wnd.imgGrade.ShowGrade(Season.curGradeId);
        // Fills in the countdown at once; otherwise it would wait for the next tick of EachSecond.
        ShowTime();
    }

    void ShowTime() => wnd.txtSeasonTime.Text = wnd.txtTruceTime.Text = Season.getCurSeasonCountdown();

    void ShowWanted(List<ArenaWantedInfo> wanted)
    {
        monoScrolTextInfo.ShowHeadline(wanted);
        wnd.goShowNoneText.Active = wanted.Count == 0;
    }

    [Click] void btnBack() => Queue.DoUIRollBackByEscByType(typeof(GQueueMainNodeArena));
    [Click] void btnArenaGrade() => new GQueueAddNodeArenaGrade().Open();
    [Click] void btnShowRecord() => new GQueueAddNodeArenaRecord().Open();
    [Click] void btnShowWanted() => new GQueueAddNodeArenaWanted().Open();
    [Click] void btnPlay() => Sortie.Ranked();

    /// <summary>Between two seasons the list is empty, and the last champions are what one wants to see.</summary>
    [Click]
    void btnRank()
    {
        if (Season.seasonState == EArenaSeasonState.BREAK)
            GGUIWndArenaSeasonRankOfChampionship.Open(EArenaSeasonRankTabType.SCORE);
        else
            new GQueueMainNodeArenaSeasonRank(_ranks).Open();
    }

    /// <summary>
    /// Only the competition phase lets the player in; any other gets the tip.
    /// </summary>
    [Click]
    void btnPub()
    {
        if (Season.seasonState == EArenaSeasonState.COMPETITION)
            new GQueueArenaPub().Open();
        else
            ArenaTexts.Tip("#1_arena_pub _enter_tips");
    }

    [Click]
    void btnViewEnemy()
    {
        // Does nothing while the opponent is unknown or not available, since there is no one to
        // show.
        if (Arena.opponentInfo is { isAvailable: true } opponent)
            Others.ShowPlayer(opponent.cid);
    }
}
