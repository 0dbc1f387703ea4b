/*
 * Runs the hunting camp and its main page. Showing the window subscribes to the two opening
 * clocks, to the current boss and to the world boss join, then draws everything through
 * _refreshWnd, which runs again on each message it listens to. The buttons check opening hours,
 * unlocks or pets before they open a node or send a request. Chase and Siege hold the hunt's
 * state; the window itself remembers only which boss model is on stage.
 */
using Client.Features.City;
using static Client.Features.Hunting.Hunt;

namespace Client.Features.Hunting;

/// <summary>The hunters' camp.</summary>
[View(ETDSceneType.HUNTING_MAIN)]
public sealed partial class GTDAddSceneHuntingMain : _A_CmnLoadAdditionMainTDScene
{
    protected override void onSwitchEnterScene()
    {
        var markers = HuntingMainMgr.instance;
        // Where there is no transform of that type, the assignment is skipped and the position on
        // the right is not looked up either.
        markers.getTransformByType(EHuntingMainType.HuntingTeam)?.Position = markers.getTDPosByType(EHuntingMainType.HuntingTeamPos);
        markers.getTransformByType(EHuntingMainType.TamingTeam)?.Position = markers.getTDPosByType(EHuntingMainType.TamingTeamPos);
    }
}

[Page(EMainUIView.HUNTING_MAIN, typeof(GGUIWndHuntingMain), typeof(GGUIWndResBar), View = ETDSceneType.HUNTING_MAIN)]
[Node("GQueueMainNodeHuntingMain", isOnlyUINode = false), JumpTarget(EMainNodeEffectOp.HUNTING)]
public sealed partial class GUIAddSceneHuntingMain : _A_AdditionMainUIScene;

[Binding("gui/game_gui.qpk", "win_hunting_ground")]
public sealed class GGUIMonoHuntingMain : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnBoss, btnWorldBoss, btnPet, btnKillerRecord, btnExchange;
    public SceneObject goBossTime, goHuntingStartTimeShow, goHuntngBossEnd, goMasterTime, goBossStartTimeShow, goWorldBossEnd;
    public Label texBossTime, texHuntingBossOpenTime, texMasterTime, texHuntingWorldBossOpenTime, texWordBossName;
    public Image imgWorldBoss;
    public GGUIMonoCommonBodyTdShow monoTdShow;

    /// <summary>The ways to a first pet.</summary>
    public List<long> sureAccessList = [], possibleAccessList = [];
}

[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndHuntingMain : FullPageWnd<GGUIMonoHuntingMain>
{
    const string NoPet = "#1_hunting_world_boss_no_pet_help";

    [Part] GGUIWndCommonBodyTdShow monoTdShow;

    /// <summary>
    /// The actor row whose model is on stage, kept so that a refresh doesn't load the same model
    /// again.
    /// </summary>
    ActorRefObj? _shownBoss;

    /// <summary>
    /// Opens the hunt only in opening hours, with a round of 1 or more and a boss whose id isn't 0.
    /// Null boss info and id 0 fail the same pattern and end in the log instead of a tip.
    /// </summary>
    [Click("btnBoss"), JumpTarget(EMainNodeEffectOp.HUNTING_BOSS)]
    internal static void RideOut()
    {
        if (!Admits(Chase.Hours))
            return;
        if (Chase.Round < 1)
            CenterTip.Show("#1_hunting_boss_already_finish_round");
        else if (Chase.CurHuntingBossInfo is not { BossId: not 0 })
            Log.Error("当前boss信息不存在，请服务器下发正确数据");
        else
            new GQueueAddNodeHuntingBoss().Open();
    }

    protected override void _onWndInitDoneQX()
    {
        HuntingMainMgr.instance.Follow(EHuntingMainType.Hunting, wnd.btnBoss);
        HuntingMainMgr.instance.Follow(EHuntingMainType.WorldBoss, wnd.btnWorldBoss);
        HuntingMainMgr.instance.Follow(EHuntingMainType.Taming, wnd.btnPet);
    }

    protected override void _onShowWndQX()
    {
        // The clock labels are written here as the seconds are told and again in _refreshWnd. Both
        // go through Clock, so 3725 seconds reads 01:02:05 in either place.
        Chase.Hours.SecondsToOpen.Hear(scope, seconds => wnd.texBossTime.Text = Clock(seconds));
        Siege.Hours.SecondsToOpen.Hear(scope, seconds => wnd.texMasterTime.Text = Clock(seconds));
        // Entering takes two steps: btnWorldBoss only sends the request, and the node opens when
        // this event comes.
        Siege.OnJoinWorldBossHunting.Hear(scope, static () => new GQueueAddNodeHuntingWorldBoss().Open());
        Chase.OnGetCurBoss.Hear(scope, _ => _refreshWnd());
        Chase.Hours.Watch(scope);
        Siege.Hours.Watch(scope);
        // Must come before the refresh, or a window shown again with the same boss would return
        // before it draws the model.
        _shownBoss = null;
        _refreshWnd();
    }

    /// <summary>
    /// Answers whether the hours are open and, if not, has already shown the tip with the time
    /// left, so callers just stop.
    /// </summary>
    static bool Admits(OpeningHours hours)
    {
        if (!hours.IsOpen)
            CenterTip.Show("#1_hunting_open_time", Clock(hours.Opening.LeftSeconds));
        return hours.IsOpen;
    }

    /// <summary>
    /// The gates run from the lock to the hours. The &amp;&amp; keeps Admits, which shows a tip of
    /// its own, from being asked once TellClosed has said yes.
    /// </summary>
    [Click]
    static void btnWorldBoss()
    {
        if (!QXGame.instance.IsFuncUnlocked(EFunctionType.HUNTING_WORLD_BOSS))
            QXGame.TellLocked(EFunctionType.HUNTING_WORLD_BOSS);
        else if (!Lack.TellClosed(EFunctionType.HUNTING_WORLD_BOSS) && Admits(Siege.Hours))
            Siege.reqJoinWorldBossHunting();
    }

    /// <summary>
    /// One entry in either access list is enough to open the access node; the bare tip is for a
    /// player with no pet and two empty lists.
    /// </summary>
    [Click]
    void btnPet()
    {
        if (Kennel.getPetCount() > 0)
            new GQueueAddNodeHuntingPet().Open();
        else if (wnd.sureAccessList.Count + wnd.possibleAccessList.Count == 0)
            CenterTip.Show(NoPet);
        else
            new GQueueAddNodeAccessWays(Text(NoPet), wnd.sureAccessList, wnd.possibleAccessList, static () => CenterTip.Show(NoPet)).Open();
    }

    [Click] static void btnKillerRecord() => new GQueueAddNodeHuntingWorldBossKillerRecord().Open();
    [Click] static void btnExchange() => QXGame.instance.enterUIMainNodeShow(EMainNodeEffectOp.HUNTING_SHOP);

    /// <summary>
    /// Takes no argument from the messages and reads only current state, so it may run at any time
    /// and in any order.
    /// </summary>
    [
        Listen(WinMsgType.ON_HUNTING_BOSS_OPEN_CD_END),
        Listen(WinMsgType.ON_HUNTING_BOSS_CLOSE_CD_END),
        Listen(WinMsgType.ON_HUNTING_GET_NEW_CD)
    ]
    [Listen(WinMsgType.ON_HUNTING_WORLD_BOSS_OPEN_CD_END), Listen(WinMsgType.ON_HUNTING_WORLD_BOSS_CLOSE_CD_END)]
    void _refreshWnd()
    {
        // Zone writes the offset with its sign: 8 becomes +8, -5 stays -5 and 0 stays 0.
        wnd.texHuntingBossOpenTime.Say("#1_hunting_boss_open_time", Zone);
        wnd.texHuntingWorldBossOpenTime.Say("#1_hunting_world_boss_open_time", Zone);
        // The hunt is over when no round is left or when each hero has used up the attacks; the
        // latter also holds for a player without heroes.
        Show(
            Chase.Hours, Chase.Round < 1 || Chase.Party.isAllHeroCantRecover(),
            wnd.texBossTime, wnd.goBossTime, wnd.goHuntingStartTimeShow, wnd.goHuntngBossEnd);
        Show(Siege.Hours, Siege.BossHp == 0, wnd.texMasterTime, wnd.goMasterTime, wnd.goBossStartTimeShow, wnd.goWorldBossEnd);
        wnd.texWordBossName.Text = TextMarks.Escape(Siege.OwnerName is { } owner ? $"{Siege.WorldBossName}\n{owner}" : Siege.WorldBossName);
        // A missing pet row turns into actor id 0. Without an actor row, or with the same one as
        // before, the method ends here, so whatever each refresh must update belongs above.
        if (Rows.actorRefCore.getRef(Rows.huntingPetRefCore.getRef(Siege.BossId)?.variation_actor_id ?? 0) is not { } boss
            || boss == _shownBoss)
            return;
        _shownBoss = boss;
        monoTdShow.showWnd(boss.model);
        wnd.imgWorldBoss.Show(boss.icon);

        // Exactly one of the three objects is active: waiting while closed, whatever isOver says,
        // and running or over while open.
        static void Show(OpeningHours hours, bool isOver, Label time, SceneObject waiting, SceneObject running, SceneObject over)
        {
            time.Text = Clock(hours.Opening.LeftSeconds);
            waiting.Active = !hours.IsOpen;
            running.Active = hours.IsOpen && !isOver;
            over.Active = hours.IsOpen && isOver;
        }
    }
}
