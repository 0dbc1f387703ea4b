/*
 * Presents both line-ups, by one of two ways. As a queue node it closes that node when it is quit,
 * and the node's callback decides what follows. As the page of GUIAddSceneArenaVSShowBridge it has
 * no node: quitting waits until the ring is loaded, then closes the page and starts the replay.
 * The bridge turns a FullBattle into Lineups and must have them before it is shown.
 */
namespace Client.Features.Arena;

/// <summary>Who fights whom, with the heroes of each by their rows.</summary>
public sealed record Lineups(ArenaFigherInfo Player, ArenaFigherInfo Enemy, int EnemyHeroNum, List<long> OurHeroes, List<long> EnemyHeroes);

[Binding("gui/game_gui.qpk", "win_arena_battle_pk")]
public sealed class GGUIMonoArenaVSShow : _A_GGUI_BasicUIWndMono
{
    /// <summary>Each lies in a frame, which goes where no hero is.</summary>
    public List<Image> listPlayerHeroImg = [], listEnemyHeroImg = [];
    public Label txtName, txtScore, txtEnemyName, txtEnemyHeroCount, txtEnemyScore;
    public Image imgGrade, imgEnemyGrade;
    public SceneObject btnClose;
}

/// <summary>The two line-ups, before a replay or before the results of several fights.</summary>
[Window(EKVUIWndLayer.TOP)]
public sealed partial class GGUIWndArenaVSShow : _A_GGUI_Wnd<GGUIMonoArenaVSShow>
{
    [Node("GQueueAddNodeArenaVSShow", isOnlyUINode = false)]
    public void setShowData(Lineups lineups)
    {
        Show(wnd.listPlayerHeroImg, lineups.OurHeroes);
        Show(wnd.listEnemyHeroImg, lineups.EnemyHeroes);
        // Our name is read from the player himself, while our score and grade come from the
        // line-up.
        wnd.txtName.Text = ArenaTexts.Name(ZRPlayer.instance.playerInfo.PlayerName).Text;
        wnd.txtEnemyName.Text = ArenaTexts.Name(lineups.Enemy.name).Text;
        wnd.txtScore.Say("#1_arena_score", lineups.Player.score);
        wnd.txtEnemyScore.Say("#1_arena_score", lineups.Enemy.score);
        wnd.txtEnemyHeroCount.Say("#1_arena_hero_total_count", lineups.EnemyHeroNum);
        wnd.imgGrade.ShowGrade(lineups.Player.grade);
        wnd.imgEnemyGrade.ShowGrade(lineups.Enemy.grade);
    }

    protected override void _doQuitNode()
    {
        // A node means that the queue opened the window; without one it belongs to the bridge, and
        // the battle may start only when its ring is there.
        if (Node != null)
            ZRGUIQueueMgr.instance.forceCloseNode(Node);
        else
            GTDAddSceneArenaBattle.instance.WhenLoaded(GUIAddSceneArenaVSShowBridge.instance._closeSceneAndStartBattle);
    }

    static void Show(List<Image> slots, List<long> heroes)
    {
        foreach (var (at, slot) in slots.Index())
        {
            // With 5 slots and 3 heroes the last two look up id 0. A slot whose id has no row
            // loses its whole frame, and heroes beyond the last slot are not drawn.
            var row = GRefdataCoreMgr.instance.heroRefCore.getRef(heroes.ElementAtOrDefault(at));
            slot.Object.Parent!.Active = row != null;
            slot.Show(row?.spt_icon);
        }
    }
}

partial class GQueueAddNodeArenaVSShow
{
    public GQueueAddNodeArenaVSShow(Lineups lineups, Action? onClose) : this(lineups) => this.Then(onClose);
}

/// <summary>Keeps the line-ups over everything while the ring loads behind them.</summary>
[Page(typeof(GGUIWndArenaVSShow))]
public sealed partial class GUIAddSceneArenaVSShowBridge : _A_AdditionUIScene
{
    Lineups? _lineups;

    public void setShowParam(FullBattle battle)
    {
        // Needs at least one round and two fighters, ours first. The heroes are those who begin
        // the first round.
        var first = battle.rounds[0].initData;
        _lineups = new(battle.fighters[0], battle.fighters[1], battle.enemyHeroNum, Rows(first.ourHeroes), Rows(first.enemyHeroes));
        // A page already open is redrawn at once; otherwise _onShowScene draws when it opens.
        if (IsShow)
            _onShowScene();

        static List<long> Rows(List<BattleHeroInfo> heroes) => heroes.ConvertAll(static hero => hero.heroRefId);
    }

    /// <summary>
    /// Called by the window when the ring has loaded. The page makes way before the replay starts.
    /// </summary>
    internal void _closeSceneAndStartBattle()
    {
        quitScene();
        GTDAddSceneArenaBattle.instance.playBattle();
    }

    protected override void _onShowScene() => GGUIWndArenaVSShow.instance.setShowData(_lineups!);
}
