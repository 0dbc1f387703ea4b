namespace Client.Features.Draw;

[Binding("gui/game_gui.qpk", "win_draw_card_reward")]
public sealed class GGUIMonoDrawCardHeroList : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnRollTen;
    public GGUIMonoCommonItem tenRollItem;

    /// <summary>Unseen until the cards are.</summary>
    public SceneObject onDealtShow;

    /// <summary>Where the cards lie.</summary>
    public List<UIRect> listRoot = [];

    public ClipPlayer? dealAnim, suspendAnim;
    public string dealAnimName = "", suspendAnimName = "";

    /// <summary>Seconds until the cards turn, 0 for the end of the deal; and from then until they hover.</summary>
    public float dealAnimTime, dissolveAnimTime;
}

/// <summary>
/// Ten heroes as cards: dealt face down, dissolving to their faces, then hovering. From here the player may draw ten more.
/// </summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndDrawCardHeroList : _A_GGUI_Wnd<GGUIMonoDrawCardHeroList>
{
    [Part] GGUIWndCommonItem tenRollItem;

    List<GGUIWndDrawCardHeroListItem> _cards = [];
    EHeroRollType _rollType;

    static HeroDrawCardDissolveAnimationMgr Backs => HeroDrawCardDissolveAnimationMgr.instance;

    [Node("GQueueAddNodeHeroDrawCardList", isOnlyUINode = false)]
    public void setInfo(IReadOnlyList<DrawCardHeroInfo> heroes, EHeroRollType rollType)
    {
        _rollType = rollType;
        if (HeroDrawCardInfo.CostOf(rollType, isTen: true) is [{ item: { } item } cost, ..])
            tenRollItem.Show(item, Text("#1_{0}/{1}", ZRGCommon.getItemCount(item).ToLargeString(), cost.count.ToLargeString()));
        foreach (var (card, hero) in _cards.Zip(heroes))
            card.setInfo(hero);
    }

    protected override void _onWndInitDoneQX() =>
        _cards = wnd.listRoot.ConvertAll(static slot => new GGUIWndDrawCardHeroListItem(slot.Object));

    protected override void _onShowWndQX() => scope.Run(() => playAnimation(Node is GQueueAddNodeHeroDrawCardList { isFirstOpen: true }));

    async Task playAnimation(bool isFirstOpen)
    {
        wnd.onDealtShow.Active = !isFirstOpen;
        if (isFirstOpen)
        {
            await scope.playAnimation(wnd.dealAnim, wnd.dealAnimName, wnd.dealAnimTime);
            Backs.playDrawCardAnim();
            await scope.Wait(wnd.dissolveAnimTime);
            wnd.onDealtShow.Active = true;
        }
        else
            Backs.setAnimation(1);
        wnd.suspendAnim.ForcePlay(wnd.suspendAnimName);
    }

    [Click]
    void btnRollTen()
    {
        var draws = PlayerDrawCardComponent.instance;
        if (_rollType == EHeroRollType.HIGH_CHANGE && !draws.canMatchHigh)
            _doQuitNode();
        else if (PlayerDrawCardComponent.CanPay(_rollType, isTenRoll: true))
        {
            HeroDrawCardShowMgr.instance.setContinueRoll();
            draws.reqRollHero(_rollType, isTenRoll: true);
            // The new ceremony holds the back key.
            ZRGUIQueueMgr.instance.forceCloseNode(Node);
        }
    }
}

partial class GQueueAddNodeHeroDrawCardList
{
    /// <summary>The cards are dealt once, not again after a view that has covered them.</summary>
    public bool isFirstOpen { get; private set; } = true;

    public override Task doQuitNode()
    {
        isFirstOpen = false;
        return base.doQuitNode();
    }
}
