namespace Client.UI;

/// <summary>An item of a reward, with its count as it is written.</summary>
/// <param name="PetQuality">Of a pet's card, which has no count but this.</param>
public sealed record GainedItem(EItemType Type, long Id, string Count, long PetQuality)
{
    public GainedItem(CommonItemData item) : this(item.itemType, item.subId, item.count.ToLargeString(), item.count) { }
    public GainedItem(ItemShowData item) : this(item.item.itemType, item.item.itemId, item.getShowNum(), item.item.itemId) { }
}

/// <summary>A cell of a reward.</summary>
[Window]
public sealed partial class GGUIWndGetItemItem : GGUIWndCommonItem, IShows<GainedItem>
{
    Scope? _shine;

    public void Show(GainedItem item)
    {
        _shine?.End();
        setItemInfo(item.Type, item.Id, item.Count, ZRGCommon.getItemQuality(item.Type, item.Id));
        if (item.Type != EItemType.PET_CARD)
            return;
        setNumShow("1");
        if (ZRGCommon.getItemQualityIconPicture(item.PetQuality) is { } frame)
        {
            wnd.iconBgk.Show(ZRGCommon.getItemQualityIconBgk(item.PetQuality));
            wnd.iconPicture.Show(frame);
        }
        if (GRefdataCoreMgr.instance.huntingPetRefCore.getRef(item.Id) is { } pet)
            wnd.icon.Show(pet.pet_card_icon);
    }

    /// <summary>Lets the item glow behind its frame.</summary>
    public void Shine()
    {
        _shine = scope.Inner();
        _shine.playUISfx(Sfx.RewardGlow, go, static glow => glow.sfxMono!.Transform.SiblingIndex = 0);
    }
}

public sealed class GGUIMonoGetItemGrid : _TKVCNVMonoContainerWnd<GGUIMonoCommonItem>;

/// <summary>The items of a reward, in most windows that show one.</summary>
[Window]
public partial class GGUIWndGetItemGrid : Container<GainedItem, GGUIWndGetItemItem>
{
    public void showItemList(IEnumerable<CommonItemData> items) => Show([.. items.Select(static item => new GainedItem(item))]);
    public void showItemList(IEnumerable<Common_ItemInfo> items) => showItemList(items.Select(static item => new CommonItemData(item)));

    /// <summary>Without a list all stays as it is.</summary>
    public virtual void showItemList(IEnumerable<ItemShowData>? items)
    {
        if (items != null)
            Show([.. items.Select(static item => new GainedItem(item))]);
    }
}

/// <summary>The same lying on its side, over a <c>&lt;strip&gt;</c>; definitions have the count that they have for the player.</summary>
[Window]
public sealed partial class GGUIWndLeftMoveItemContainer : GGUIWndGetItemGrid
{
    public override void showItemList(IEnumerable<ItemShowData>? items) => base.showItemList(items?.Select(static item => item.Scaled()));
}
