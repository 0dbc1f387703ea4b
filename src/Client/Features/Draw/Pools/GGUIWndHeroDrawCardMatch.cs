/*
 * Serves both pools with one page: a subclass names its pool through drawCardMatch, and the roll
 * type, the red tip and the node to close follow from that. Binding wires the buttons, each
 * showing fills in the costs and subscribes to the reveal and the stock, and the end of the
 * showing's scope removes those handlers. Roll marks the red tip as read and sends the request;
 * HeroDrawCardShowMgr runs the reveal, and its events make this page hide its parts and later
 * bring them back.
 */
namespace Client.Features.Draw;

public abstract class GGUIMonoHeroDrawCardMatch : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnRollOne, btnRollTen, btnGoOpenHeroList, btnClickDrawCardStore;

    /// <summary>Out of the way while a draw is revealed.</summary>
    public List<SceneObject> onDrawCardAnimHide = [], onDrawCardHide = [];

    /// <summary>What the player has to draw with.</summary>
    public GGUIMonoCommonItem rollItem;
    public Image oneRollItemIcon, tenRollItemIcon;
    public Label oneRollItemNum, tenRollItemNum;

    /// <summary>Seen if ten draws cost less than ten.</summary>
    public List<SceneObject> onDiscountShow = [];
}

/// <summary>Base of the two pools: what a draw costs, and the buttons for one and for ten. Nothing here answers during a reveal.</summary>
public abstract class GGUIWndHeroDrawCardMatch<T>(EKVUIWndLayer layer) : _A_GGUI_Wnd<T>(layer) where T : GGUIMonoHeroDrawCardMatch
{
    GGUIWndCommonItem _stock = null!;

    public abstract EHeroDrawCardMatch drawCardMatch { get; }
    public bool IsCanClick => !HeroDrawCardShowMgr.instance.isShow;

    protected static PlayerDrawCardComponent Draws => PlayerDrawCardComponent.instance;

    bool IsHigh => drawCardMatch == EHeroDrawCardMatch.HIGH;
    EHeroRollType RollType => IsHigh ? EHeroRollType.HIGH_CHANGE : EHeroRollType.LOW_CHANGE;

    /// <summary>
    /// One draw and ten are read apart, each from the first entry of its cost. If ten has no usable
    /// entry, its icon, the discount and the stock stay as they were.
    /// </summary>
    public void refreshCostItem()
    {
        if (HeroDrawCardInfo.CostOf(RollType, isTen: false) is [{ item: { } oneItem } one, ..])
        {
            wnd.oneRollItemIcon.ShowIconOf(oneItem);
            wnd.oneRollItemNum.Text = $"{one.count}";
        }
        if (HeroDrawCardInfo.CostOf(RollType, isTen: true) is not [{ item: { } tenItem } ten, ..])
            return;
        wnd.tenRollItemIcon.ShowIconOf(tenItem);
        wnd.tenRollItemNum.Text = $"{ten.count}";
        // A cost of 9 shows the discount, a cost of 10 does not.
        wnd.onDiscountShow.ShowIf(ten.count < 10);
        _stock.Show(tenItem);
    }

    protected override void _onWndInitDoneQX()
    {
        _stock = new(wnd.rollItem);
        OnFreeClick(wnd.btnRollOne, () => Roll(isTen: false));
        OnFreeClick(wnd.btnRollTen, () => Roll(isTen: true));
        OnFreeClick(wnd.btnGoOpenHeroList, () => new GQueueAddNodeHeroDrawCardTeamList(RollType).Open());
        OnFreeClick(wnd.btnClickDrawCardStore, static () => new GQueueMainNodeHeroDrawCardStore().Open());
    }

    protected override void _onShowWndQX()
    {
        // Kept in locals so that the handlers are later removed from the same instances they were
        // added to.
        var draws = Draws;
        var reveal = HeroDrawCardShowMgr.instance;
        refreshCostItem();
        MakeWay();
        scope.GreyUnless(() => IsCanClick, wnd.btnReturn);
        On(WinMsgType.ON_HERO_GET_ROLL_RESULT, _ => refreshCostItem());
        On(WinMsgType.ON_HERO_GET_ROLL_END, _ => _onDrawCardEnd());
        // isShow is already true when this is raised, so MakeWay hides the parts.
        reveal.onDrawCardShowReady += MakeWay;
        if (IsHigh)
            draws.onHighRollItemRefresh += ShowStock;
        else
            draws.onLowRollItemRefresh += ShowStock;
        // Without this each showing would add its handlers again. Just one of the two stock events
        // was subscribed, and removing an absent handler does nothing.
        scope.Token.Register(() =>
        {
            reveal.onDrawCardShowReady -= MakeWay;
            draws.onHighRollItemRefresh -= ShowStock;
            draws.onLowRollItemRefresh -= ShowStock;
        });
    }

    /// <summary>
    /// The manager clears its draw before it sends the end message, so isShow is false again and
    /// MakeWay brings the parts back.
    /// </summary>
    protected virtual void _onDrawCardEnd()
    {
        MakeWay();
        refreshCostItem();
    }

    protected override void _doQuitNode()
    {
        if (IsCanClick)
            ZRGUIQueueMgr.instance.DoUIRollBackByEscByType(
                IsHigh ? typeof(GQueueAddNodeHeroDrawCardHighMatch) : typeof(GQueueAddNodeHeroDrawCardLowMatch));
    }

    protected void OnFreeClick(SceneObject button, Action action) => OnClick(button, () =>
    {
        if (IsCanClick)
            action();
    });

    void ShowStock(long count) => _stock.setNumShow($"{count}");

    void MakeWay()
    {
        wnd.onDrawCardAnimHide.ShowIf(IsCanClick);
        wnd.onDrawCardHide.ShowIf(IsCanClick);
    }

    void Roll(bool isTen)
    {
        // The high pool may close while its page is open; the click then sends nothing.
        if (IsHigh && !Draws.canMatchHigh)
            return;
        RefdataRedTipMgr.instance.setReadByRefRedTipId(
            IsHigh ? PlayerDrawCardComponent.RED_DRAWCARD_HIGH_MATCH_COST_NUM : PlayerDrawCardComponent.RED_DRAWCARD_LOW_MATCH_COST_NUM);
        Draws.reqRollHero(RollType, isTen);
    }
}
