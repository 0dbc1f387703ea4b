/*
 * Shows gains that belong to single objects, such as heroes, in a timed list. The node hands over
 * owners with their gains, setInfo flattens them into pairs, and each row draws the owner's
 * picture with the gain's amount and name. Discarding the window sends a reload message.
 */
namespace Client.Features.Bag;

[Binding("gui/game_gui.qpk", "win_common_get_res")]
public sealed class GGUIMonoGetRes : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public _TKVCNVMonoContainerWnd<GGUIMonoGetResContainerItem> monoGetResContainer;

    /// <summary>Seconds from one entry to the next.</summary>
    public float showTime = 0.2f;
}

/// <summary>Shows what single heroes, consorts and tribes have gained, one entry after another.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndGetRes : _A_GGUI_Wnd<GGUIMonoGetRes>
{
    [Part] Container<(Common_ItemInfoOfObj, Common_SubItemCount), GGUIWndGetResContainerItem> monoGetResContainer;

    [Node("GQueueAddNodeGetResNode")]
    public void setInfo(List<Common_ItemInfoOfObj> objItemList)
    {
        monoGetResContainer.Interval = wnd.showTime;
        // One row per gain, not per owner: an owner with two gains and one with a single gain make
        // three rows, in that order. An owner without gains makes none. The interval is set first,
        // so that it holds for this list.
        monoGetResContainer.Show([.. objItemList.SelectMany(static owner => owner.subItemList.Select(gain => (owner, gain)))]);
    }

    protected override void _onDiscard() => WinMsg.SendMsg(WinMsgType.CUSTOM_RELOAD);
}

public sealed class GGUIMonoGetResContainerItem : _TKVCNVMonoGridItem
{
    public Label txtAdd, txtName;
    public Image image;
}

[Window]
public sealed partial class GGUIWndGetResContainerItem : _A_GGUI_SubWnd<GGUIMonoGetResContainerItem>,
    IShows<(Common_ItemInfoOfObj Owner, Common_SubItemCount Gain)>
{
    /// <summary>
    /// Null for other types and for an id without a row.
    /// </summary>
    public static GSpriteIndex? getSprite(long objId, EItemType itemType) => itemType switch
    {
        EItemType.CONSORT_RES => GRefdataCoreMgr.instance.consortRefCore.getRef(objId)?.image,
        EItemType.TRIBE_RES => GRefdataCoreMgr.instance.tribeRefCore.getRef(objId)?.spt_icon,
        EItemType.HERO_RES => GRefdataCoreMgr.instance.heroRefCore.getRef(objId)?.spt_icon,
        _ => null
    };

    public void Show((Common_ItemInfoOfObj Owner, Common_SubItemCount Gain) entry)
    {
        var type = (EItemType)entry.Owner.itemType;
        wnd.image.Show(getSprite(entry.Owner.objId, type));
        wnd.txtAdd.Text = Text("#1_+{0}_1", entry.Gain.count.ToLargeString());
        // The type comes from the owner but the id from the gain, so both are needed to find the
        // name.
        wnd.txtName.Text = ZRGCommon.getItemName(type, entry.Gain.subId);
    }
}
