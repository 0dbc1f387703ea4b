/*
 * Lists the heroes able to take up a chase against one target. setShowData fills the list and
 * builds a single _attack for that target, and each cell's button calls it through its Attack.
 * Sortie.Against takes over from there and is handed an action that closes this list and then runs
 * the caller's onAttack.
 */
using Client.Features.Heroes;

namespace Client.Features.Arena;

[Binding("gui/game_gui.qpk", "win_arena_chase_hero_select")]
public sealed class GGUIMonoArenaChaseHeroSelect : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public Label txtTargetName, txtItemRemain;
    public _TKVCNVMonoGridWnd<GGUIMonoArenaChaseHeroSelectGridItem> monoItemGrid;
}

/// <summary>The heroes who may take up a chase, the best first. Any of them leads to the choice of four.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndArenaChaseHeroSelect : _A_GGUI_Wnd<GGUIMonoArenaChaseHeroSelect>
{
    [Part] Grid<HeroInfo, GGUIWndArenaChaseHeroSelectGridItem> monoItemGrid;
    /// <summary>
    /// Null until setShowData has run; a click before that does nothing.
    /// </summary>
    Action? _attack;

    [Node("GQueueAddNodeArenaChaseHeroSelect", NeedAutoRemove = true, Type = EZRUIQueueNodeType.MAIN)]
    public void setShowData(ArenaChaseTargetInfo targetInfo, Action? onAttack)
    {
        wnd.txtTargetName.Say("#1_arena_chase_target_name", ArenaTexts.Name(targetInfo.name));
        // The number is how many the player has of the item that LetterOf names for a chase.
        wnd.txtItemRemain.Say("#1_arena_chase_item_count", ZRGCommon.getItemCount(Sortie.LetterOf(EArenaFightingType.CHASE)));
        var arena = PlayerArenaComponent.instance;
        // Passes on both the order, by attribute value downwards, and the test of which heroes may
        // still attack.
        monoItemGrid.Show(PlayerArenaComponent.Fighters(HeroInfo.sortByAttrValueDscending, arena.checkHeroCanDailyChallengeAttack));
        _attack = () => Sortie.Against(EArenaFightingType.CHASE, targetInfo, () =>
        {
            // This list is closed before onAttack runs, so the caller's action finds it already
            // gone.
            ZRGUIQueueMgr.instance.forceCloseNodeByType(typeof(GQueueAddNodeArenaChaseHeroSelect));
            onAttack?.Invoke();
        });
    }

    /// <summary>
    /// Cells are made once and used again, so each reads _attack at the moment of the click and
    /// follows the latest setShowData. Assigning the action itself would tie a cell to an old
    /// target.
    /// </summary>
    protected override void _onWndInitDoneQX() => monoItemGrid.Made += cell => cell.Attack = () => _attack?.Invoke();
}

public sealed class GGUIMonoArenaChaseHeroSelectGridItem : _TKVCNVMonoGridItem
{
    public Image imgHeroLook, imgHeroTitleBG;
    public Label txtHeroName, txtHeroLevel, txtHeroTalent, txtHeroAttribute;
    public SceneObject btnGoAttack;
}

[Window]
public sealed partial class GGUIWndArenaChaseHeroSelectGridItem : ListCell<HeroInfo, GGUIMonoArenaChaseHeroSelectGridItem>
{
    /// <summary>
    /// Takes no hero: whichever row is clicked, the same attack begins.
    /// </summary>
    public Action? Attack { get; set; }

    protected override void Show(HeroInfo hero)
    {
        wnd.imgHeroLook.Show(hero.heroRef.spt_icon_small);
        // A hero may have no title, and the picture then gets null.
        wnd.imgHeroTitleBG.Show(hero.titleRef?.spt_icon_bg);
        wnd.txtHeroName.Text = hero.heroName;
        wnd.txtHeroLevel.Say("#1_arena_chase_hero_level", hero.level);
        wnd.txtHeroTalent.Say("#1_arena_chase_hero_talent", hero.talentSkillAttr);
        wnd.txtHeroAttribute.Say("#1_arena_chase_hero_attribute", hero.totalAttrValue.ToLargeString());
    }

    [Click] void btnGoAttack() => Attack?.Invoke();
}
