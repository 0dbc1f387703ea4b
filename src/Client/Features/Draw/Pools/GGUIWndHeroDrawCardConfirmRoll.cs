/*
 * Offers one draw or ten for the roll type and costs given to setInfo. The costs are turned into
 * CommonCostItem lists and kept, so that each button can check its own list. Confirm closes the
 * window, checks the cost and passes the draw to PlayerDrawCardComponent.reqRollHero, which checks
 * again and sends the request.
 */
namespace Client.Features.Draw;

[Binding("gui/game_gui.qpk", "win_draw_card_confirm")]
public sealed class GGUIMonoHeroDrawCardConfirmRoll : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoCommonItem monoItem;
    public Image iconOneDraw, iconTenDraw;
    public Label texOneDraw, texTenDraw;
    public SceneObject btnOneConfirm, btnTenConfirm, btnClose;
}

/// <summary>Asks whether to draw once or ten times, beside what the player has for it.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndHeroDrawCardConfirmRoll : _A_GGUI_Wnd<GGUIMonoHeroDrawCardConfirmRoll>
{
    [Part] GGUIWndCommonItem monoItem;

    EHeroRollType _rollType;
    List<CommonCostItem> _once = [], _ten = [];

    [Node("GQueueAddNodeHeroDrawCardConfirmRoll", isOnlyUINode = false)]
    public void setInfo(EHeroRollType rollType, List<Common_ItemInfo> onceCostList, List<Common_ItemInfo> tenCostList)
    {
        _rollType = rollType;
        _once = onceCostList.ConvertAll(AsCost);
        _ten = tenCostList.ConvertAll(AsCost);
        // The first entry of each list is what gets displayed, while Confirm checks the whole
        // list. If either list has none, the display is left as it was.
        if (_once is not [{ item: { } oneItem } once, ..] || _ten is not [{ item: { } tenItem } ten, ..])
            return;
        monoItem.Show(oneItem);
        wnd.iconOneDraw.ShowIconOf(oneItem);
        wnd.iconTenDraw.ShowIconOf(tenItem);
        wnd.texOneDraw.Say("#1_value_multiply", once.count);
        wnd.texTenDraw.Say("#1_value_multiply", ten.count);
    }

    static CommonCostItem AsCost(Common_ItemInfo item) => new((EItemType)item.itemType, item.subId, item.count);

    [Click] void btnOneConfirm() => Confirm(_once, isTenRoll: false);
    [Click] void btnTenConfirm() => Confirm(_ten, isTenRoll: true);

    void Confirm(List<CommonCostItem> cost, bool isTenRoll)
    {
        // Closed first, whether or not the player can pay, so a shortage is told after this window
        // has been asked to go.
        ZRGUIQueueMgr.instance.forceCloseNode(Node);
        if (ZRGCommon.isItemEnough(cost, popNotEnough: true))
            PlayerDrawCardComponent.instance.reqRollHero(_rollType, isTenRoll);
    }
}
