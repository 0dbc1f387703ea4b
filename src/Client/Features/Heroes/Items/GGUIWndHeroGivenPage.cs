/*
 * Tab that lists the bag's items for heroes and gives them to the hero on view. Refresh builds the
 * list from nothing, while Follow, called on changes in the bag, starts from the items already
 * shown so that they hold their places. Offer gives one item or opens a dialog for the number, and
 * both ways end in Give. HeroGains words the tips for this tab and for the bag page.
 */
using Client.Features.Bag;

namespace Client.Features.Heroes;

[Binding("gui/game_gui.qpk", "hero_page_given")]
public sealed class GGUIMonoHeroGivenPage : _A_GGUI_BasicUIWndMono
{
    public Label txtItemCount;
    public _TKVCNVMonoContainerWnd<GGUIMonoHeroGivenItem> monoHeroGivenItemGrid;
}

/// <summary>What the bag holds for heroes. A tap gives one, or of many asks how many.</summary>
[Window]
public sealed partial class GGUIWndHeroGivenPage : HeroPage<GGUIMonoHeroGivenPage>
{
    [Part] Container<BagItem, GGUIWndHeroGivenItem> monoHeroGivenItemGrid;

    /// <summary>
    /// Starting from an empty list drops the items that were used up.
    /// </summary>
    protected override void Refresh() => List([]);

    /// <summary>What is used up keeps its place until the page is shown anew, or the next tap would give another.</summary>
    [Listen(WinMsgType.ON_BAG_ITEM_ADD), Listen(WinMsgType.ON_BAG_ITEM_REMOVE), Listen(WinMsgType.ON_BAG_ITEM_UPDATE)]
    void Follow() => List(monoHeroGivenItemGrid.Things);

    void List(IReadOnlyList<BagItem> first)
    {
        // Union keeps the order of its first list and adds only what isn't in it. With A and a
        // used-up B on view and C new in the bag, the list becomes A, B, C, although the bag no
        // longer returns B.
        var gifts = first.Union(PlayerBagComponent.instance.getItemsByUseFor(EBagItemUseFor.HERO, static item =>
            item.itemForHeroRefObj is { is_hide: false })).ToList();
        wnd.txtItemCount.Say("#1_total_item_count", gifts.Sum(static item => item.count));
        monoHeroGivenItemGrid.Show(gifts, keepsPlace: true);
    }

    [Click(nameof(monoHeroGivenItemGrid))]
    void Offer(BagItem item)
    {
        // Used-up items stay on view, greyed, and can still be tapped.
        if (item.count == 0)
            return;
        // From this count on the player is asked for a number: with a limit of 10, a stack of 9
        // gives one at once and a stack of 10 opens the dialog. Without the general settings the
        // limit is 0, so each stack opens it.
        var many = GRefdataCoreMgr.instance.general?.common_batch_use_limit ?? 0;
        if (item.count < many)
            Give(item, 1);
        else
            new GQueueAddNodeUseItem(item, many, Give).Open();
    }

    /// <summary>
    /// Reads Hero when it is called, so the dialog's answer goes to the hero then on the page.
    /// </summary>
    Task<bool> Give(BagItem item, long count) => PlayerBagComponent.instance.useItemForHero(Hero.id, item, count);

    [Listen(WinMsgType.ON_HERO_TALENT_EXP_CHANGE)] void TellTalent(HeroInfo hero, long exp, long gain) => HeroGains.TellTalent(gain);
    [Listen(WinMsgType.ON_HERO_SKILL_CHANGE)] void TellSkill(long heroId, long gain) => HeroGains.TellSkill(gain);
}

public sealed class GGUIMonoHeroGivenItem : _TKVCNVMonoGridItem
{
    public GGUIMonoCommonItem monoItem;
    public GGUIMonoHeroAttrItem monoAttrItem;
    public Label txtName;
    public SceneObject btnSelect;
}

[Window]
public sealed partial class GGUIWndHeroGivenItem : ListCell<BagItem, GGUIMonoHeroGivenItem>
{
    [Part] GGUIWndCommonItem monoItem;
    [Part] GGUIWndHeroAttrItem monoAttrItem;

    protected override void Show(BagItem item)
    {
        monoItem.setItemInfo(item.itemData);
        monoItem.setGray(item.count == 0);
        wnd.txtName.Text = ZRGCommon.getItemName(EItemType.BAG_ITEM, item.itemId);
        // The attribute line serves here for the item's effect, with its icon and value and no
        // name; an item without a hero row shows an empty value.
        monoAttrItem.Show(new(item.itemForHeroRefObj?.effect_icon, "", $"{item.itemForHeroRefObj?.effect_value}"));
    }
}

static class HeroGains
{
    public static void TellTalent(long gain) => Tell("#1_hero_talent_exp+{0}", gain);
    public static void TellSkill(long gain) => Tell("#1_hero_skill_exp+{0}", gain);

    /// <summary>
    /// Gains of zero or less make no tip, so callers may pass zero to stay silent.
    /// </summary>
    static void Tell(string key, long gain)
    {
        if (gain > 0)
            GUIAddSceneGainTips.instance.showTip(Text(key, gain));
    }
}
