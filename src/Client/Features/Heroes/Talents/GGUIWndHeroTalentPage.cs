/*
 * Shows a hero's total talent and the grid of his single talents, with a second window that breaks
 * the total down. The page redraws itself on messages and hands a tapped line to
 * GGUIWndHeroTalentInfoItem.Raise.
 */
namespace Client.Features.Heroes;

[Binding("gui/game_gui.qpk", "hero_page_talent")]
public sealed class GGUIMonoHeroTalentPage : _A_GGUI_BasicUIWndMono
{
    public Label txtTotalTalentValue;
    public SceneObject btnTalentDetail;
    public GGUIMonoHeroTalentInfoItemGrid monoTalentGrid;
}

[Window]
public sealed partial class GGUIWndHeroTalentPage : HeroPage<GGUIMonoHeroTalentPage>
{
    [Part] Container<TalentLine, GGUIWndHeroTalentInfoItem> monoTalentGrid;

    /// <summary>
    /// Levels alter the total and the lines, a star may unlock a talent, and a badge may change
    /// without either.
    /// </summary>
    [Listen(WinMsgType.ON_HERO_TALENT_LEVEL_CHANGE), Listen(WinMsgType.ON_HERO_STAR_UP_RET), Listen(WinMsgType.ON_RED_TIP_CHANGE)]
    protected override void Refresh()
    {
        wnd.txtTotalTalentValue.Say("#1_total_talent_attr", Hero.TotalTalent);
        // The lines are built anew on each refresh; keepsPlace keeps the player's place in the
        // grid.
        monoTalentGrid.Show(TalentLine.Of(Hero), keepsPlace: true);
    }

    [Click] void btnTalentDetail() => new GQueueWndNodeHeroTalentDetail(Hero).Open();
    [Click(nameof(monoTalentGrid))] void Raise(TalentLine line) => GGUIWndHeroTalentInfoItem.Raise(line);
}

[Binding("gui/game_gui.qpk", "win_hero_talent_detail")]
public sealed class GGUIMonoHeroTalentDetail : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public Label txtTotalTalent, txtDefaultTalent, txtTalentSkillAdd, txtOtherAdd;
}

/// <summary>What a hero's talent is made of.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndHeroTalentDetail : _A_GGUI_Wnd<GGUIMonoHeroTalentDetail>
{
    /// <summary>
    /// Fills the labels once from the hero's present figures. It listens to no message, so a later
    /// change shows when the window is opened again.
    /// </summary>
    [Node("GQueueWndNodeHeroTalentDetail", NeedAutoRemove = true)]
    public void setInfo(HeroInfo hero)
    {
        wnd.txtTotalTalent.Say("#1_total_talent_:", hero.TotalTalent);
        wnd.txtDefaultTalent.Text = $"{hero.heroRef.talent_v}";
        wnd.txtTalentSkillAdd.Text = $"{hero.talentSkillAttr}";
        wnd.txtOtherAdd.Text = $"{hero.otherAddTalent}";
    }
}
