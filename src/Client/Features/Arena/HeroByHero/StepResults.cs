/*
 * Shows how arena fights ended: a single step, a whole run, or the defeat of a hero. The abstract
 * mono classes carry the views that results have in common, so a window calls ShowWon, and
 * ShowGains where it has gains, before it fills its own texts. The step and total results are
 * opened through nodes whose extra constructors chain a callback for the quit. The defeat is a
 * page instead: its scene keeps the parameters and passes them to the window when it is shown.
 */
using Client.Features.Heroes;

namespace Client.Features.Arena;

/// <summary>What the results of a step and of a whole run show alike.</summary>
public abstract class ArenaOutcomeMono : _A_GGUI_BasicUIWndMono
{
    public List<SceneObject> winShowList = [], loseShowList = [];
    public SceneObject btnClose;

    /// <summary>
    /// Exactly one of the two groups is visible afterwards, so a view that belongs to both outcomes
    /// must be in neither list.
    /// </summary>
    public void ShowWon(bool isWon)
    {
        winShowList.ShowIf(isWon);
        loseShowList.ShowIf(!isWon);
    }
}

/// <summary>The same with the score, and what the hero has learnt.</summary>
public abstract class ArenaGainsMono : ArenaOutcomeMono
{
    public Label txtScoreChg, txtBookExpChg, txtSkillExpChg;
    public SceneObject goBookExpChg, goSkillExpChg;

    /// <summary>
    /// A resource that wasn't gained comes back as null, which hides its row; its text is still
    /// set, with a null count, but stays out of sight. The score has no row to hide and is shown
    /// even when it didn't change.
    /// </summary>
    public void ShowGains(ArenaOutcome outcome)
    {
        var book = outcome.Gained(EHeroRes.TALENT_EXP);
        var skill = outcome.Gained(EHeroRes.SKILL_EXP);
        goBookExpChg.Active = book != null;
        goSkillExpChg.Active = skill != null;
        txtScoreChg.Say("#1_arena_score_chg", ArenaTexts.Signed(outcome.scoreChg));
        txtBookExpChg.Say("#1_arena_book_exp_chg", book?.count);
        txtSkillExpChg.Say("#1_arena_skill_exp_chg", skill?.count);
    }
}

[Binding("gui/game_gui.qpk", "win_arena_step_result")]
public sealed class GGUIMonoArenaStepResult : ArenaGainsMono
{
    public Label txtWinTitle;
    public GGUIMonoIconNumItemGrid monoItemGrid;
}

/// <summary>How the fight against one hero ended.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndArenaStepResult : _A_GGUI_Wnd<GGUIMonoArenaStepResult>
{
    [Part] GGUIWndIconNumItemGrid monoItemGrid;

    [Node("GQueueAddNodeArenaStepResult", NeedAutoRemove = true)]
    public void setShowData(ArenaBattleInfo info)
    {
        // A step goes by its own isWin flag; the number of kills only feeds the title.
        wnd.ShowWon(info.isWin);
        wnd.ShowGains(info);
        wnd.txtWinTitle.Say("#1_arena_step_win_title", info.killNum);
        monoItemGrid.showItemList(info.Goods);
    }
}

partial class GQueueAddNodeArenaStepResult
{
    /// <summary>
    /// Runs the constructor without a callback first, so the data is in place before onQuit is
    /// chained; a null onQuit is accepted.
    /// </summary>
    public GQueueAddNodeArenaStepResult(ArenaBattleInfo info, Action? onQuit) : this(info) => this.Then(onQuit);
}

[Binding("gui/game_gui.qpk", "win_arena_total_result")]
public sealed class GGUIMonoArenaTotalResult : ArenaOutcomeMono
{
    public Image imgHero;
    public Label txtWinReport;
}

/// <summary>The hero reports how many of the opponent's he has beaten.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndArenaTotalResult : _A_GGUI_Wnd<GGUIMonoArenaTotalResult>
{
    [Node("GQueueAddNodeArenaTotalResult", NeedAutoRemove = true)]
    public void setShowData(ArenaOpponentInfo opponentInfo, long heroId, int killNum)
    {
        // One beaten hero is enough for the winning look; only a run with none shows the losing
        // one.
        wnd.ShowWon(killNum > 0);
        wnd.txtWinReport.Say("#1_arena_win_report", ArenaTexts.Name(opponentInfo.name), killNum);
        wnd.imgHero.Show(GRefdataCoreMgr.instance.heroRefCore.getRef(heroId)?.spt_icon);
    }
}

partial class GQueueAddNodeArenaTotalResult
{
    public GQueueAddNodeArenaTotalResult(ArenaOpponentInfo opponentInfo, long heroId, int killNum, Action? onQuit)
        : this(opponentInfo, heroId, killNum) => this.Then(onQuit);
}

[Page(EMainUIView.ARENA_HERO_FAILED, typeof(GGUIWndArenaHeroFailed))]
public sealed partial class GUIAddSceneArenaHeroFailed : _A_AdditionMainUIScene
{
    (ArenaOpponentInfo? Opponent, long Hero) _shown;

    /// <summary>
    /// Only stores the values, as the window is filled later, when the scene is shown. It has to
    /// run before that, because Opponent is null until then.
    /// </summary>
    [Node("GQueueMainNodeArenaHeroFailed", isOnlyUINode = false)]
    public void setShowParam(ArenaOpponentInfo opponentInfo, long heroId) => _shown = (opponentInfo, heroId);

    protected override void _onShowScene() => GGUIWndArenaHeroFailed.instance.setShowData(_shown.Opponent!, _shown.Hero);
}

[Binding("gui/game_gui.qpk", "win_arena_hero_failed")]
public sealed class GGUIMonoArenaHeroFailed : _A_GGUI_BasicUIWndMono
{
    public Label txtEnemyName, txtPlayerHeroSay, txtPlayerHeroName, txtPlayerHeroLevel, txtPlayerHeroTalent, txtPlayerHeroAttr;
    public Image imgPlayerHero;
    public SceneObject btnJumpToUpgrade, btnClose;
}

/// <summary>A hero who was beaten, and the way to make him stronger.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndArenaHeroFailed : _A_GGUI_Wnd<GGUIMonoArenaHeroFailed>
{
    /// <summary>
    /// Kept for btnJumpToUpgrade, and set anew by each setShowData, so that the button never leads
    /// to the hero of an earlier defeat.
    /// </summary>
    HeroInfo? _hero;

    public void setShowData(ArenaOpponentInfo opponentInfo, long heroId)
    {
        wnd.txtEnemyName.ShowName(opponentInfo.name);
        _hero = ZRPlayer.instance.heroComp.getHeroInfo(heroId);
        // If the player doesn't have this hero, only the enemy's name is updated. The hero's texts
        // and picture keep what they had, and the upgrade button does nothing.
        if (_hero is not { } hero)
            return;
        wnd.txtPlayerHeroName.Text = hero.heroName;
        wnd.txtPlayerHeroLevel.Say("#1_arena_hero_level", hero.level);
        wnd.txtPlayerHeroTalent.Say("#1_arena_hero_talent", hero.talentSkillAttr);
        wnd.txtPlayerHeroAttr.Say("#1_arena_hero_attribute", hero.totalAttrValue);
        wnd.imgPlayerHero.Show(hero.heroRef.spt_icon);
    }

    /// <summary>
    /// Leaving goes through the queue's rollback in place of the base quit, since this window
    /// belongs to a page.
    /// </summary>
    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.DoUIRollBackByEsc();

    [Click]
    void btnJumpToUpgrade()
    {
        if (_hero != null)
            new GQueueMainNodeHeroInfo(_hero).Open();
    }
}
