/*
 * Lets heroes be picked into four slots and shows the last one chosen as a shared hero. Pick is
 * the one way in, both for the first two heroes on show and for the message sent by the icons: it
 * updates _selected and _picked and then redraws slots and icons. The shared view is built from
 * _selected alone.
 */
using Client.Features.Heroes;

namespace Client.Devtools;

[Binding("gui/gallery.qpk", "sample_heroes")]
public sealed class SampleHeroesMono : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnShared;
    public GGUIMonoHeroSlotContainer monoSlots;
    public GGUIMonoHeroIconGrid monoIcons;
    public GGUIRecommendJumpData? monoReborn;
}

/// <summary>Shows the parts that pick heroes, and a hero as somebody has shared him.</summary>
[Window(EKVUIWndLayer.NORMAL)]
[Node("SampleHeroesNode")]
public sealed partial class SampleHeroesWnd : AdviceWindow<SampleHeroesMono>
{
    const int Places = 4;

    [Part] GGUIWndHeroSlotContainer monoSlots;
    [Part] GGUIWndHeroIconGrid monoIcons;

    readonly List<long> _picked = [];
    HeroRefObj? _selected;

    /// <summary>
    /// Builds a new list at each read, so it follows the heroes the player has at that moment.
    /// </summary>
    static List<HeroRefObj> Owned => [.. PlayerHeroComponent.instance.heroes.Select(static hero => hero.heroRef)];

    protected override void AddAdvice(GGUIRecommendJumpListDealer advice) => advice.addJumpDealer(ERecommend.REBORN_HERO, wnd.monoReborn);

    protected override void _onShowWndQX()
    {
        base._onShowWndQX();
        // The callback gets the id of the hero to take out; the slots change only once the
        // shortened list is passed back to them.
        monoSlots.setInit(Places, hero =>
        {
            _picked.Remove(hero);
            monoSlots.setItemList(_picked);
        });
        // Must follow setInit, because Pick fills the slots. The second hero ends up as the
        // selected one.
        Owned.Take(2).ToList().ForEach(Pick);
    }

    [Listen(WinMsgType.ON_SELECT_HERO)]
    void Pick(HeroRefObj hero)
    {
        _selected = hero;
        // With all four places taken, a fifth hero is still selected and marked among the icons
        // but gets no slot; a hero already picked is not added twice.
        if (_picked.Count < Places && !_picked.Contains(hero.id))
            _picked.Add(hero.id);
        monoSlots.setItemList(_picked);
        monoIcons.setInfo(Owned, hero.id);
    }

    [Click]
    void btnShared()
    {
        // Nothing has been selected if the player has no heroes.
        if (_selected == null)
            return;
        var told = HeroSamples.Told(_selected);
        var hero = new HeroInfo(_selected);
        hero.updateInfo(
            new Common_MsgShareHero(
                told.heroId, told.level, told.title, told.heroAttrs, told.talents,
                told.skillInfo, told.halos, told.star, told.equipList, told.equipTotalAttr));
        new GQueueAddNodeMiniHeroInfo(hero).Open();
    }
}
