/*
 * Shows the outcome of a single arena fight in a win or a lose window.
 * GQueueAddNodeArenaBattleResult holds the fight, picks the window by isWin and fills it through
 * setShowData. Both windows share one generic base, which writes the kill count, the two fighters
 * and the rewards, and they differ only in their layout type. ResultPlayerInfo draws one side, and
 * the rows of the series list use it too.
 */
namespace Client.Features.Arena;

/// <summary>One side of a result.</summary>
public class GGUIArenaBattleResultPlayer : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoPlayerIcon monoIcon;
    public Label txtName, txtScoreChg;
    public Image imgGrade;
}

[Window]
public sealed partial class ResultPlayerInfo : _A_GGUI_SubWnd<GGUIArenaBattleResultPlayer>
{
    [Part] GGUIWndPlayerIcon monoIcon;

    public void setShowData(ArenaFigherInfo fighter, int scoreChg)
    {
        // A grade without a table row is logged, and the score change is still written.
        if (Show(fighter) == null)
            Log.Error($"there is no arena grade {fighter.grade}");
        wnd.txtScoreChg.Say("#1_arena_score_chg", ArenaTexts.Signed(scoreChg));
    }

    /// <summary>
    /// Returns the row of the grade, or null if there is none, and leaves it to the caller whether
    /// that matters. It does not touch the score label, which each caller writes in its own way.
    /// </summary>
    internal ArenaGradeRefObj? Show(ArenaFigherInfo fighter)
    {
        monoIcon.setIcon(fighter.iconId);
        monoIcon.setIconBgk(fighter.iconBgkId);
        monoIcon.setVipEnable(false);
        wnd.txtName.Text = ArenaTexts.Name(fighter.name).Text;
        return wnd.imgGrade.ShowGrade(fighter.grade);
    }
}

public class GGUIMonoArenaBattleResult : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public Label txtKillNum;
    public GGUIArenaBattleResultPlayer attacker, defender;
    public GGUIMonoCommonItemGrid monoRewardLise;
}

[Binding("gui/game_gui.qpk", "win_arena_win")] public sealed class GGUIMonoArenaBattleWin : GGUIMonoArenaBattleResult;
[Binding("gui/game_gui.qpk", "win_arena_lose")] public sealed class GGUIMonoArenaBattleLose : GGUIMonoArenaBattleResult;

/// <summary>How many defenders fell, and what both sides have gained and lost.</summary>
public abstract class GGUIWndArenaBattleResult<T>(EKVUIWndLayer layer) : _A_GGUI_Wnd<T>(layer) where T : GGUIMonoArenaBattleResult
{
    /// <summary>
    /// Null until _onWndInitDoneQX has built them from the layout, so setShowData must not run
    /// before that.
    /// </summary>
    ResultPlayerInfo _attacker = null!, _defender = null!;
    GGUIWndCommonItemGrid _rewards = null!;

    public void setShowData(ArenaBattleResult fight)
    {
        var result = fight.result;
        // With 5 of 5 defenders killed the perfect text is chosen, with 4 of 5 the plain one.
        wnd.txtKillNum.Say(
            result.killedNum == fight.defenderTotalHero ? "#1_arena_kill_num_perfect" : "#1_arena_kill_num",
            result.killedNum);
        _attacker.setShowData(fight.attacker, result.ourScoreChg);
        _defender.setShowData(fight.defender, result.otherScoreChg);
        _rewards.showItemList(result.itemList);
        // Without rewards the whole grid object is hidden, and it comes back with the next fight
        // that has some.
        wnd.monoRewardLise.Object.Active = result.itemList.Count > 0;
    }

    protected override void _onWndInitDoneQX()
    {
        _attacker = new(wnd.attacker);
        _defender = new(wnd.defender);
        _rewards = new(wnd.monoRewardLise);
    }
    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.forceCloseNode(Node);
}

[Window(EKVUIWndLayer.ADDITION)] public sealed partial class GGUIWndArenaBattleWin : GGUIWndArenaBattleResult<GGUIMonoArenaBattleWin>;
[Window(EKVUIWndLayer.ADDITION)] public sealed partial class GGUIWndArenaBattleLose : GGUIWndArenaBattleResult<GGUIMonoArenaBattleLose>;

/// <summary>Opens the window that fits the outcome.</summary>
public sealed class GQueueAddNodeArenaBattleResult : ScreenNode
{
    readonly ArenaBattleResult _fight;

    public GQueueAddNodeArenaBattleResult(ArenaBattleResult fight, Action? onClose = null)
        : base(EZRUIQueueStageType.MAIN, EZRUIQueueNodeType.MAIN, EZRUIQueueUIViewType.MAIN)
    {
        _fight = fight;
        this.Then(onClose);
    }

    public override bool isOnlyUINode => false;

    /// <summary>
    /// Chosen by the same test as in Fill. The two must stay in step, or the data would go into one
    /// window while the other one opens.
    /// </summary>
    protected override IScreen Screen => _fight.result.isWin ? GGUIWndArenaBattleWin.instance : GGUIWndArenaBattleLose.instance;

    public override void Fill()
    {
        if (_fight.result.isWin)
            GGUIWndArenaBattleWin.instance.setShowData(_fight);
        else
            GGUIWndArenaBattleLose.instance.setShowData(_fight);
    }
}
