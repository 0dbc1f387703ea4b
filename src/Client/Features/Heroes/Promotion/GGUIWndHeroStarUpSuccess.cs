/*
 * Reports a star that a hero has just gained, with his attributes, skill and perhaps talent at
 * that star. The server's reply enters at retHeroStarUp, which tells listeners first and then
 * queues the window; setInfo fills it.
 */
namespace Client.Features.Heroes;

[Binding("gui/game_gui.qpk", "win_hero_star_up_success")]
public sealed class GGUIMonoHeroStarUpSuccess : GGUIMonoHeroResult
{
    public GGUIMonoHeroHeader monoHeader;
    public GGUIMonoHeroAttrItemGrid attrList;
    public GGUIMonoHeroStarGifts monoGifts;
    public List<SceneObject> maxShowList = [];
}

[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndHeroStarUpSuccess : HeroResultWnd<GGUIMonoHeroStarUpSuccess>
{
    [Part] GGUIWndHeroHeader monoHeader;
    [Part] Container<AttrLine, GGUIWndHeroAttrItem> attrList;

    /// <summary>
    /// Set by setInfo and read by the handlers at the tap, so they may be registered before a hero
    /// is known.
    /// </summary>
    HeroInfo _hero = null!;

    [Node("GQueueAddNodeHeroStarUpSuccess", View = EZRUIQueueUIViewType.NONE)]
    public void setInfo(HeroInfo hero)
    {
        _hero = hero;
        monoHeader.Show(hero);
        // Totals at the star he has now, without a gain beside them; a missing row counts as 0.
        attrList.Show(AttrLine.Four.Select(attr => AttrLine.Of(attr, Percent(hero.HeroClassStarRefObj?.getPlusValue(attr) ?? 0))));
        wnd.monoGifts.Show(hero, hero.star);
        wnd.maxShowList.ShowIf(hero.isStarMax);
    }

    [Handles]
    internal static void retHeroStarUp(GS2GC_007_012_RetUpHeroStar msg)
    {
        // Sent even if the hero isn't found below, so the open star window can redraw or close in
        // any case.
        WinMsg.SendMsg(WinMsgType.ON_HERO_STAR_UP_RET, msg);
        if (PlayerHeroComponent.instance.getHeroInfo(msg.heroId) is { } hero)
            new GQueueAddNodeHeroStarUpSuccess(hero).Open();
    }

    protected override void _onWndInitDoneQX()
    {
        // The star is already reached, so nothing is added to it here, unlike in the window before
        // the raise.
        OnClick(wnd.monoGifts.btnClickTalent, () => new GQueueAddNodeHeroTalentSkillToolTip(_hero, _hero.star).Open());
        OnClick(wnd.monoGifts.btnClickSkill, () => new GQueueAddNodeHeroPVPSkillToolTip(_hero).Open());
    }
}
