/*
 * Joins the square and the two pools to the window queue. The three pages share one scene view,
 * and each Approach tells GTDAddSceneHeroDrawCard which station to show. Closing a pool's node
 * runs StepBack, which moves the scene back to the square and marks that pool's badges as read.
 * The low pool's node also lays a cover over its entry, and names its tutorial view once the entry
 * is done.
 */
using Client.Features.City;

namespace Client.Features.Draw;

/// <summary>The square, with both pools in sight.</summary>
[Page(
    EMainUIView.HERO_DRAW_CARD_MAIN,
    typeof(GGUIWndHeroDrawCardMainMatch),
    typeof(GGUIWndHeroDrawCardReportBar),
    typeof(GGUIWndResBar),
    View = ETDSceneType.HERO_DRAW_CARD)]
public sealed partial class GUIAddSceneHeroDrawCard : _A_AdditionMainUIScene
{
    [Node("GQueueMainNodeHeroDrawCard", View = EZRUIQueueUIViewType.NONE, nodeUIView = ENodeUIView.HERO_DRAW_CARD, isOnlyUINode = false)]
    public void Approach() => GTDAddSceneHeroDrawCard.instance.setShowParam(EHeroDrawCardMatch.MAIN);

    [JumpTarget(EMainNodeEffectOp.HERO_DRAW_CARD)]
    internal static void Visit() => PlayerDrawCardComponent.instance.setMatchType(EHeroDrawCardMatch.MAIN);

    [JumpTarget(EMainNodeEffectOp.HERO_DRAW_CARD_LOW_MATCH)]
    internal static void VisitLowPool() => PlayerDrawCardComponent.instance.setMatchType(EHeroDrawCardMatch.LOW);

    /// <summary>The player leaves a pool, and has seen its news.</summary>
    internal static void StepBack(params ReadOnlySpan<long> badges)
    {
        // Not awaited, so the badges are marked as read without waiting for the move to end.
        _ = GTDAddSceneHeroDrawCard.instance.moveToMainMatch();
        foreach (var badge in badges)
            RefdataRedTipMgr.instance.setReadByRefRedTipId(badge);
    }
}

[Page(
    EMainUIView.HERO_DRAW_CARD_LOW,
    typeof(GGUIWndHeroDrawCardLowMatch),
    typeof(GGUIWndHeroDrawCardReportBar),
    typeof(GGUIWndResBar),
    View = ETDSceneType.HERO_DRAW_CARD)]
public sealed partial class GUIAddSceneHeroDrawCardLowMatch : _A_AdditionMainUIScene
{
    [Node("GQueueAddNodeHeroDrawCardLowMatch", View = EZRUIQueueUIViewType.NONE, isOnlyUINode = false)]
    public void Approach() => GTDAddSceneHeroDrawCard.instance.setShowParam(EHeroDrawCardMatch.LOW);
}

[Page(
    EMainUIView.HERO_DRAW_CARD_HIGH,
    typeof(GGUIWndHeroDrawCardHighMatch),
    typeof(GGUIWndHeroDrawCardReportBar),
    typeof(GGUIWndResBar),
    View = ETDSceneType.HERO_DRAW_CARD)]
public sealed partial class GUIAddSceneHeroDrawCardHighMatch : _A_AdditionMainUIScene
{
    [Node("GQueueAddNodeHeroDrawCardHighMatch", View = EZRUIQueueUIViewType.NONE, isOnlyUINode = false)]
    public void Approach() => GTDAddSceneHeroDrawCard.instance.setShowParam(EHeroDrawCardMatch.HIGH);
}

partial class GQueueMainNodeHeroDrawCard
{
    /// <summary>Runs each time the square has come into sight.</summary>
    public Action? onComplete { get; init; }

    public override bool canAddWhenLastNodeIsTheSameType => false;

    /// <summary>
    /// Callers can't await this method, so onComplete is their way to learn that the page has been
    /// entered. It is not called if Enter fails.
    /// </summary>
    public override async void EnterNode()
    {
        await Screen.Enter(this);
        onComplete?.Invoke();
    }
}

partial class GQueueAddNodeHeroDrawCardHighMatch
{
    public override bool canAddWhenLastNodeIsTheSameType => false;

    public override void onClose() => GUIAddSceneHeroDrawCard.StepBack(
        PlayerDrawCardComponent.RED_DRAWCARD_HIGH_MATCH_COST_NUM,
        PlayerDrawCardComponent.RED_DRAWCARD_HIGH_MATCH_OPEN_NUM);
}

partial class GQueueAddNodeHeroDrawCardLowMatch
{
    /// <summary>
    /// Seconds after which the cover goes, even if the page has not come.
    /// </summary>
    const double LongestCover = 5;

    /// <summary>
    /// Stays at its default until EnterNode has got past the cover.
    /// </summary>
    ENodeUIView _view;

    public override bool canAddWhenLastNodeIsTheSameType => false;

    /// <summary>A tutorial must not begin here before the pool is seen.</summary>
    public override ENodeUIView nodeUIView => _view;

    public override async void EnterNode()
    {
        var cover = GGUIWndReconnecting.instance;
        await cover.load();
        _ = cover.showWnd();
        // Ending this scope discards the cover, and it ends with the block or after LongestCover,
        // whichever comes first: a page entered in 2 seconds is uncovered at 2, one that needs 8
        // is uncovered at 5 while Enter is still awaited.
        using (var way = new Scope())
        {
            way.Token.Register(cover.discard);
            way.Every(LongestCover, way.End);
            await Screen.Enter(this);
        }
        // Must precede the message, or a tutorial check set off by it would still find the default
        // view.
        _view = ENodeUIView.HERO_DRAW_CARD_LOW_MATCH;
        WinMsg.SendMsg(WinMsgType.TRIGGER_TUTORIAL);
    }

    public override void onClose() => GUIAddSceneHeroDrawCard.StepBack(PlayerDrawCardComponent.RED_DRAWCARD_LOW_MATCH_COST_NUM);
}
