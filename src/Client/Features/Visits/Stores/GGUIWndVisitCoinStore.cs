/*
 * Shows the shop that sells visit flowers, with a keeper who talks. Opening it loads the shop
 * through the base class, whose Show callback fills the grid, and types out a default line; a
 * purchase brings a random line of thanks. Both lines go through _showNPCTalk, which numbers them
 * with _line. The end of the visit closes the screen by the same method as quitting it.
 */
using Client.Features.City;
using Client.Features.Stores;

namespace Client.Features.Visits;

[Page(EMainUIView.VISIT_COIN_STORE, typeof(GGUIWndVisitCoinStore), typeof(GGUIWndResBar), typeof(GGUIWndVisitResBar))]
[Node("GQueueMainNodeVisitCoinStore", View = EZRUIQueueUIViewType.VISIT)]
public sealed partial class GUIAddSceneVisitCoinStore : _A_AdditionMainUIScene;

[Binding("gui/game_gui.qpk", "win_visit_shop")]
public sealed class GGUIMonoVisitCoinStore : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public _TKVCNVMonoContainerWnd<GGUIMonoCommonShopItem> storeItemInfoList;
    public Label txtNpcTalk;
    public string defalutTalk = "";
    public List<string> boughtTalkList = [];
}

/// <summary>The flower shop and its keeper.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndVisitCoinStore : ShopWindow<GGUIMonoVisitCoinStore>
{
    const float UsualLettersPerSecond = 12;

    [Part] Container<CommonShopItemInfo, GGUIWndCommonShopItem> storeItemInfoList;

    long _line;

    protected override long ShopId => GRefdataCoreMgr.instance.general!.visit_coin_store_id;

    protected override void _onWndInitDoneQX() => storeItemInfoList.Made += static cell => cell.BatchTitle = "#2_visit_flower_shop";

    protected override void _onShowWndQX()
    {
        Load();
        _showNPCTalk(wnd.defalutTalk);
    }

    /// <summary>
    /// Goods that aren't flowers are dropped first, since FlowerOf needs an item. Of several offers
    /// for one flower the first is kept, and the grid is ordered by flower id.
    /// </summary>
    protected override void Show(CommonShopInfo shop, bool isBought) =>
        storeItemInfoList.Show(
            shop.items.Where(static goods => goods.ItemInfo.item?.itemType == EItemType.VISIT_ATTR).DistinctBy(FlowerOf).OrderBy(FlowerOf),
            keepsPlace: isBought);

    [Listen(WinMsgType.ON_VISIT_CLOSED)]
    protected override void _doQuitNode() => VisitWays.Leave(typeof(GQueueMainNodeVisitCoinStore));

    static long FlowerOf(CommonShopItemInfo goods) => goods.ItemInfo.item!.itemId;

    /// <summary>
    /// With an empty list Next(0) gives 0 and the lookup gives null, which _showNPCTalk ignores.
    /// </summary>
    [Listen(WinMsgType.ON_COMMON_SHOP_BUY_ITEM_RET)]
    void Thank() => _showNPCTalk(wnd.boughtTalkList.ElementAtOrDefault(Random.Shared.Next(wnd.boughtTalkList.Count)));

    void _showNPCTalk(string? key)
    {
        if (string.IsNullOrEmpty(key))
            return;
        // Holds the scope of this showing, so that the typing task checks the one it began in and
        // not a later one.
        var shown = scope;
        var label = wnd.txtNpcTalk;
        var speed = GRefdataCoreMgr.instance.general?.hero_dialogue_show_speed is > 0 and var set ? set : UsualLettersPerSecond;
        // The task gets its own number and a way to read the latest, by which a line that has been
        // followed by another can be told.
        KVMonoTaskMgr.instance.addMonoTask(new MonoTaskShowStopTextContent(
            () => shown.IsEnded, ++_line, Text(key), speed, typed => label.Text = typed, () => _line, null));
    }
}
