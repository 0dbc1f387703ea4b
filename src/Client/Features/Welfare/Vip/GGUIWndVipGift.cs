/*
 * Shows the gifts of the VIP levels, one tab each, with the items, background and figures of the
 * chosen one. _onShowWndQX fills the strip and picks the level to open on, and ShowGift draws that
 * level, again whenever another tab is chosen. _refreshButton sets the button's text and greying;
 * it is the only part that also follows the VIP messages. btnGainGift then claims the gift or
 * leads to the recharge page.
 */
using Client.Features.City;

namespace Client.Features.Welfare;

[Page(EMainUIView.VIP_GIFT, typeof(GGUIWndVipGift), typeof(GGUIWndResBar))]
[Node("GQueueMainNodeVipGift", isOnlyUINode = false), JumpTarget(EMainNodeEffectOp.VIP_GIFT)]
public sealed partial class GUIAddSceneVipGift : _A_AdditionMainUIScene;

[Binding("gui/game_gui.qpk", "win_vip_gift")]
public sealed class GGUIMonoVipGift : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnGainGift, goBackground;
    public Label texNextVipExp, texGainGitDesc;
    public GGUIMonoCommonBodyTdShow monoTdShow;
    public ChoiceStripMono<GGUIMonoVipGiftTabContainerItem> monoVipGiftTabContainer;
    public GGUIMonoGetItemGrid monoItemGrid;
    public List<Graphic> grayList = [];
}

/// <summary>The gift of each VIP level in its own scene. It opens on the first that hasn't been taken.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndVipGift : _A_GGUI_Wnd<GGUIMonoVipGift>
{
    [Part("monoVipGiftTabContainer", Selects = Selects.One)] ChoiceStrip<GGUIMonoVipGiftTabContainerItem, GGUIWndVipGiftTabContainerItem>
        _tabs;
    [Part] GGUIWndGetItemGrid monoItemGrid;
    [Part] GGUIWndCommonBodyTdShow monoTdShow;
    GGUICommonSubPrefabWnd? _background;

    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    long Chosen => _tabs.Selected;

    protected override void _onShowWndQX()
    {
        var shown = Vip.Rows.FindAll(static row => row.is_show);
        // Opens on the first shown level whose gift isn't taken: with 1, 2 and 3 shown and 1
        // taken, that is 2. If all are taken it is the last row of the table, and without rows it
        // is 0.
        _tabs.setInfo(
            shown.Select(static row => row.vip_lvl),
            (shown.Find(static row => !Vip.IsTaken(row.vip_lvl)) ?? Vip.Rows.LastOrDefault())?.vip_lvl ?? 0);
        ShowGift();
    }

    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.DoUIRollBackByEscByType(typeof(GQueueMainNodeVipGift));

    [Chosen(nameof(_tabs))]
    void ShowGift()
    {
        // Comes before the test of the row, so the button is right even for a level without one.
        _refreshButton();
        if (Vip.Row(Chosen) is not { } row)
            return;
        monoItemGrid.showItemList(Tables.rewardMap.getRef(row.reward)?.getPreviewItemList());
        if (row.reward_image_info.enable)
        {
            // The previous background is discarded before the new one is made, or they would pile
            // up with each tab. A row whose image isn't enabled leaves the former one in place.
            _background?.discard();
            _background = Own(() => new GGUICommonSubPrefabWnd(row.reward_image_info, wnd.goBackground));
            _ = _background.load();
            _ = _background.showWnd();
        }
        if (row.reward_image_template.isValid())
            monoTdShow.showWnd(
                row.reward_image_template, [.. row.reward_id_list.Select(FigureOf).OfType<GActorIndex>()], [row.showcase_bg]);
    }

    /// <summary>
    /// Only heroes and consorts have a figure. Other items, and ids without a row, give null, which
    /// OfType in ShowGift drops.
    /// </summary>
    static GActorIndex? FigureOf(CommonItem item) => item.itemType switch
    {
        EItemType.HERO => Tables.heroRefCore.getRef(item.itemId)?.td_show,
        EItemType.CONSORT => Tables.consortRefCore.getRef(item.itemId)?.td_show,
        _ => null
    };

    [Listen(WinMsgType.ON_GAIN_VIP_REWARD), Listen(WinMsgType.ON_VIP_LEVEL_CHANGE)]
    void _refreshButton()
    {
        var isTaken = Vip.IsTaken(Chosen);
        var next = Vip.Next;
        wnd.grayList.ForEach(graphic => graphic.Grey(isTaken));
        // At level 3 the tab of 4 offers a recharge and the tab of 3 the gift; a taken gift
        // overrides both texts.
        var offer = Vip.Level < Chosen ? "#1_recharge" : "#1_vip_gift_receive";
        wnd.texGainGitDesc.Say(isTaken ? "#1_vip_gift_already_receive" : offer);
        // The way to the next level is shown only on that level's own tab, and not at all when
        // there is no next level.
        wnd.texNextVipExp.Object.Active = !isTaken && next?.vip_lvl == Chosen;
        if (next != null)
            wnd.texNextVipExp.Text = Vip.WayTo(next);
    }

    [Click]
    void btnGainGift()
    {
        if (Vip.IsTaken(Chosen))
            return;
        // The same comparison as for the button's text, so a click does what the text says.
        if (Vip.Level < Chosen)
            new GQueueMainNodeRecharge().Open();
        else
            PlayerInfoComponent.instance.reqGainVipReward(Chosen);
    }
}
