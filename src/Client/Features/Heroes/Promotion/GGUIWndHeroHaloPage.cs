/*
 * Lists the halos of a hero on a page and reports a raise in a window of its own. The page redraws
 * when a halo's level changes and also on bag events, because its cells weigh prices against what
 * the player holds. A raise starts in a cell; the server's reply reaches OnRaised, which finds the
 * halo and queues the success window with the level before.
 */
namespace Client.Features.Heroes;

[Binding("gui/game_gui.qpk", "win_hero_halo")]
public sealed class GGUIMonoHeroHaloPage : _A_GGUI_BasicUIWndMono
{
    public Label txtHaloName;
    public GGUIMonoHeroHaloInfoItemGrid monoHaloGrid;
}

[Window]
public sealed partial class GGUIWndHeroHaloPage : HeroPage<GGUIMonoHeroHaloPage>
{
    [Part] Container<HaloLine, GGUIWndHeroHaloInfoItem> monoHaloGrid;

    [Listen(WinMsgType.ON_HERO_HALO_LEVEL_CHANGE)]
    [Listen(WinMsgType.ON_BAG_ITEM_ADD), Listen(WinMsgType.ON_BAG_ITEM_REMOVE), Listen(WinMsgType.ON_BAG_ITEM_UPDATE)]
    protected override void Refresh()
    {
        // Runs on each redraw, so a bag event on the open page marks this hero's tip as read
        // again.
        Roster.setReadedNotForceRedTip(HeroBadges.RED_HERO_CARD_HALO_PAGE, Hero.id);
        wnd.txtHaloName.Text = Hero.haloName;
        monoHaloGrid.Show(HaloLine.Of(Hero, isOffered: true), keepsPlace: true);
    }
}

[Binding("gui/game_gui.qpk", "win_hero_halo_up_success")]
public sealed class GGUIMonoHeroHaloUpSuccess : GGUIMonoHeroResult
{
    public Image icon;
    public Label txtHaloName, txtLeftLevel, txtRightLevel;
    public GGUIMonoHeroAttrItemGrid monoLeftAttrGrid, monoRightAttrGrid;
}

[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndHeroHaloUpSuccess : HeroResultWnd<GGUIMonoHeroHaloUpSuccess>
{
    [Part] Container<AttrLine, GGUIWndHeroAttrItem> monoLeftAttrGrid;
    [Part] Container<AttrLine, GGUIWndHeroAttrItem> monoRightAttrGrid;

    /// <summary>
    /// The halo is the live object and doesn't remember its former level, so that comes in
    /// separately. The right side reads halo.level when this runs, which must be after the raise
    /// has been stored. From level 2 to 3 with a row value of 5, the grids show Percent(10) and
    /// Percent(15).
    /// </summary>
    [Node("GQueueAddNodeHeroHaloUpSuccess", View = EZRUIQueueUIViewType.NONE, NeedAutoRemove = true)]
    public void setInfo(HeroHaloInfo halo, int origLevel)
    {
        wnd.icon.Show(halo.icon);
        wnd.txtHaloName.Text = halo.name;
        wnd.txtLeftLevel.Say("#1_level", origLevel);
        wnd.txtRightLevel.Say("#1_level", halo.level);
        monoLeftAttrGrid.Show(HaloLine.Bonuses(halo, origLevel));
        monoRightAttrGrid.Show(HaloLine.Bonuses(halo, halo.level));
    }

    [Handles]
    internal static void OnRaised(GS2GC_007_006_RetHaloUp msg)
    {
        // No window opens if the hero or the halo isn't found.
        if (PlayerHeroComponent.instance.getHeroInfo(msg.heroId)?.getHaloInfo(msg.haloId) is { } halo)
            new GQueueAddNodeHeroHaloUpSuccess(halo, msg.oldHaloLevel).Open();
    }
}
