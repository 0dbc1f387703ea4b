/*
 * Shows what the next star of the hero in the info scene costs and brings, and sends the request
 * for it. Showing the window and hearing of a star or bag change run the same method, which reads
 * the hero afresh and either redraws or quits. GGUIMonoHeroStarGifts draws the skill and the
 * talent, and the window that reports the new star uses it too.
 */
namespace Client.Features.Heroes;

/// <summary>What a star brings beside attributes: the skill's next level, and perhaps a talent.</summary>
public sealed class GGUIMonoHeroStarGifts : _A_GGUI_BasicUIWndMono
{
    public Image icon_talent, icon_talentBgk, icon_skill;
    public Label txtTalentName, txtSkillName, txtSkillLevel;
    public SceneObject btnClickTalent, btnClickSkill;

    /// <summary>
    /// The star is the one to be reached, or just reached, not the one before: 4 looks for the
    /// talent of star 4 and labels the skill with 3 and 4.
    /// </summary>
    public void Show(HeroInfo hero, int star)
    {
        var talent = hero.TalentOfStar(star);
        // Many stars may bring no talent; then the button goes and name and pictures are emptied,
        // so nothing of an earlier hero stays.
        btnClickTalent.Active = talent != null;
        txtTalentName.Text = talent?.name ?? "";
        icon_talent.Show(talent?.refData.spt_icon);
        icon_talentBgk.Show(talent?.refData.bg_spt_icon);
        icon_skill.Show(hero.Skill?.spt_icon);
        txtSkillName.Say(hero.Skill?.skill_name ?? "");
        txtSkillLevel.Say("#1_hero_skill_star_step", star - 1, star);
    }
}

[Binding("gui/game_gui.qpk", "win_hero_star")]
public sealed class GGUIMonoHeroStarUpDetail : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnUp;
    public GGUIMonoHeroHeader monoHeader;
    public GGUIMonoHeroAttrItemGrid attrList;
    public GGUIMonoHeroStarGifts monoGifts;
    public GGUIMonoCommonCostItem monoCost;
}

/// <summary>What the next star costs and brings. It closes when there is none.</summary>
[Window(EKVUIWndLayer.ADDITION), Node("GQueueWndNodeHeroStarUpDetai")]
public sealed partial class GGUIWndHeroStarUpDetail : _A_GGUI_Wnd<GGUIMonoHeroStarUpDetail>
{
    [Part] GGUIWndHeroHeader monoHeader;
    [Part] Container<AttrLine, GGUIWndHeroAttrItem> attrList;
    [Part] GGUIWndCommonCostItem monoCost;

    /// <summary>
    /// Read anew on each use and not kept, so the window follows the scene when its hero changes.
    /// </summary>
    static HeroInfo Hero => GUIAddSceneHeroInfo.instance.heroInfo;

    protected override void _onWndInitDoneQX()
    {
        // The star is read at the tap, not when the handler is set, so the tip stays one star
        // ahead after a raise.
        OnClick(wnd.monoGifts.btnClickTalent, static () => new GQueueAddNodeHeroTalentSkillToolTip(Hero, Hero.star + 1).Open());
        OnClick(wnd.monoGifts.btnClickSkill, static () => new GQueueAddNodeHeroPVPSkillToolTip(Hero).Open());
    }

    [
        Listen(WinMsgType.ON_HERO_STAR_UP_RET),
        Listen(WinMsgType.ON_BAG_ITEM_ADD),
        Listen(WinMsgType.ON_BAG_ITEM_REMOVE),
        Listen(WinMsgType.ON_BAG_ITEM_UPDATE)
    ]
    protected override void _onShowWndQX()
    {
        // Both the cost row and the attribute row of the next star are needed. After the last star
        // the reply's event comes through here and closes the window.
        if (Hero is not { nextHeroStarUpRefObj: { } step, NextHeroClassStarRefObj: { } next })
        {
            _doQuitNode();
            return;
        }
        monoHeader.Show(Hero);
        // The rows hold totals, so the gain is a difference: 10 now and 15 next gives "+" with
        // Percent(5). A missing row for the present star counts as 0, and without a gain no second
        // figure is set.
        attrList.Show(
            from attr in AttrLine.Four
            let now = Hero.HeroClassStarRefObj?.getPlusValue(attr) ?? 0
            let gain = next.getPlusValue(attr) - now
            select AttrLine.Of(attr, Percent(now)) with { Next = gain > 0 ? "+" + Percent(gain) : null });
        wnd.monoGifts.Show(Hero, step.star);
        // A cost row may name no item; the cost part is then hidden.
        wnd.monoCost.Object.Active = step.cost_item.item != null;
        monoCost.setItemInfo(step.cost_item);
    }

    [Click]
    void btnUp()
    {
        // isStarMax is also true if just one of the two next rows is missing. The window isn't
        // closed here; the reply's event redraws it.
        if (Hero.isStarMax)
            CenterTip.Show("#1_hero_star_max");
        else if (ZRGCommon.isItemEnough(Hero.nextHeroStarUpRefObj?.cost_item, popNotEnough: true))
            PlayerHeroComponent.instance.ReqUpHeroStar(Hero.id);
    }
}
