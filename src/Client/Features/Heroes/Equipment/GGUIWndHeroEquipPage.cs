/*
 * Shows a hero's equipment with the total it gives, and opens the strengthening window for a
 * clicked piece. Refresh redraws the total and the grid on hero, equipment and bag messages. The
 * cell has two Show methods: one for a piece as it is, with attribute and red tip, and one for a
 * piece at a given stage, used also for previews.
 */
namespace Client.Features.Heroes;

[Binding("gui/game_gui.qpk", "hero_page_equip")]
public sealed class GGUIMonoHeroEquipPage : _A_GGUI_BasicUIWndMono
{
    public Label txtEquipAttr;
    public GGUIMonoHeroEquipGrid monoHeroEquipGrid;
}

[Window]
public sealed partial class GGUIWndHeroEquipPage : HeroPage<GGUIMonoHeroEquipPage>
{
    [Part] Container<HeroEquipInfo, GGUIWndHeroEquipItem> monoHeroEquipGrid;

    /// <summary>Listens to the hero as well, since the sum comes with his figures, after the piece.</summary>
    [Listen(WinMsgType.ON_HERO_EQUIP_CHANG), Listen(WinMsgType.ON_HERO_ATTR_CHANGE)]
    [Listen(WinMsgType.ON_BAG_ITEM_ADD), Listen(WinMsgType.ON_BAG_ITEM_REMOVE), Listen(WinMsgType.ON_BAG_ITEM_UPDATE)]
    protected override void Refresh()
    {
        wnd.txtEquipAttr.Say("#1_hero_equip_property_add", Hero.heroEquipTotalAttr.ToLargeString());
        monoHeroEquipGrid.Show(Hero.equips, keepsPlace: true);
    }

    [Click(nameof(monoHeroEquipGrid))]
    void Strengthen(HeroEquipInfo piece) => new GQueueWndNodeHeroEquipUp(Hero, piece).Open();
}

public sealed class GGUIMonoHeroEquipItem : _TKVCNVMonoGridItem
{
    public Image icon, icon_bg, icon_attr;
    public Label txtLevel, txtName, attrValue;
    public SceneObject btnClick, goRedTip;
}

public sealed class GGUIMonoHeroEquipGrid : _TKVCNVMonoContainerWnd<GGUIMonoHeroEquipItem>;

/// <summary>A piece of equipment, as it is or as it would become.</summary>
[Window]
public sealed partial class GGUIWndHeroEquipItem : _A_GGUI_GridItem_SWnd<GGUIMonoHeroEquipItem>, IShows<HeroEquipInfo>
{
    public void Show(HeroEquipInfo piece)
    {
        // Must come first: the stage version writes the quality's mark and description into
        // icon_attr and attrValue, and the lines below replace them with the attribute and its
        // amount.
        Show(piece, piece.Stage);
        // A piece without attrTotalValue gets the icon of EBasicAttr.NONE and an empty amount.
        wnd.icon_attr.Show(AttrLine.Of(piece.attrTotalValue?.type ?? EBasicAttr.NONE).Icon);
        wnd.attrValue.Text = $"{piece.attrTotalValue?.value}";
        wnd.goRedTip.Active = piece.canUpgrade();
    }

    /// <summary>
    /// Draws the piece at any stage, reached or not, and leaves the red tip as it was.
    /// </summary>
    public void Show(HeroEquipInfo piece, EquipStage stage)
    {
        var quality = GRefdataCoreMgr.instance.getQuality(EQualityClass.EQUIP, stage.Quality);
        wnd.icon.Show(piece.heroEquipRefObj?.spt_icon);
        wnd.icon_bg.Show(quality?.icon_picture);
        wnd.txtName.Say(piece.heroEquipRefObj?.name ?? "");
        wnd.icon_attr.Show(quality?.icon_mark);
        wnd.txtLevel.Text = $"+{stage.Level}";
        wnd.attrValue.Say(quality?.desc ?? "");
        KVCNVCommon.setUIObjColor(wnd.txtLevel, quality.Ink());
    }
}
