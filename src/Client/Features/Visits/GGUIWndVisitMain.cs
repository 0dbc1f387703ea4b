using Client.Features.City;
using Client.Features.Quests;

namespace Client.Features.Visits;

/// <summary>Where a way may lead; the gifts are the shop where the score is spent.</summary>
public enum EVisitPlace { STREET, GARDEN, GIFTS }

[Page(
    EMainUIView.VISIT, typeof(GGUIWndVisitMain), typeof(GGUIWndResBar),
    typeof(GGUIWndVisitEnergyBar), typeof(GGUIWndVisitResBar), typeof(GGUIWndQuestsCues))]
[Node("GQueueMainNodeVisit", View = EZRUIQueueUIViewType.VISIT, nodeUIView = ENodeUIView.VISIT)]
public sealed partial class GUIAddSceneVisit : _A_AdditionMainUIScene
{
    [JumpTarget(EMainNodeEffectOp.VISIT)]
    internal static void Open(EVisitPlace place = EVisitPlace.STREET)
    {
        if (place == EVisitPlace.GARDEN)
            ZRGUIQueueMgr.instance.Replace(static one => one is GQueueMainNodeVisitUp, new GQueueMainNodeVisitUp());
        else if (place == EVisitPlace.GIFTS)
            new GQueueMainNodeVisitScoreStore().Open();
        else
            new GQueueMainNodeVisit().Open();
    }
}

partial class GQueueMainNodeVisit
{
    public override void onRollBackQuit() => PlayerVisitComponent.instance.isEnterVisit = false;
}

[Binding("gui/game_gui.qpk", "win_visit")]
public sealed class GGUIMonoVisitMain : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnUpAttr, btnScoreShop, btnMetConsort, btnBuy;
    public GGUIMonoCommonTab tgeTenHit;
}

/// <summary>The street from which the garden, the meetings and the two shops are reached.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndVisitMain : FullPageWnd<GGUIMonoVisitMain>
{
    [Part] GGUIWndCommonToggle tgeTenHit;

    static PlayerVisitComponent Visit => PlayerVisitComponent.instance;

    protected override void _onShowWndQX()
    {
        tgeTenHit.SwitchTenHit();
        Visit.isEnterVisit = true;
    }

    protected override void _onHideWndQX() => Visit.clearAndCloseVisitLoveTips();

    // The server may close the visit a moment before the countdown would have asked it.
    [Listen(WinMsgType.ON_VISIT_ENTER), Listen(WinMsgType.ON_VISIT_CLOSED)]
    static void ShowWhatWaits() => Visit.onVisitEnter();

    [Click] static void btnUpAttr() => new GQueueMainNodeVisitUp().Open();
    [Click] static void btnMetConsort() => new GQueueMainNodeVisitMetConsort().Open();
    [Click] static void btnBuy() => new GQueueMainNodeVisitCoinStore().Open();
    [Click] static void btnScoreShop() => new GQueueMainNodeVisitScoreStore().Open();
}

static class VisitControls
{
    /// <summary>Lets the toggle show and change whether picks are tenfold.</summary>
    public static void SwitchTenHit(this GGUIWndCommonToggle toggle)
    {
        var visit = PlayerVisitComponent.instance;
        toggle.setSelected(visit.isUseTenHit);
        toggle.onClickButton = _ =>
        {
            visit.isUseTenHit = !visit.isUseTenHit;
            toggle.setSelected(visit.isUseTenHit);
        };
    }

    /// <summary>Shows an item with its amount, or nothing.</summary>
    public static void Show(this GGUIWndCommonCostItem cell, CommonCostItem? cost)
    {
        cell.ShowIf(cost != null);
        if (cost != null)
            cell.setItemInfo(cost);
    }
}

/// <summary>The effects of a window, of which the oldest gives way when more than the limit are alive.</summary>
sealed class LimitedEffects
{
    readonly List<UISfxObj> _alive = [];

    /// <param name="limit">0 or less is none.</param>
    /// <param name="played">Comes at once if there is nothing to play.</param>
    public void Play(Scope scope, long id, Entity? parent, int limit, Action? played = null)
    {
        if (id < 1 || parent == null)
            played?.Invoke();
        else
            scope.playUISfx(id, parent, Keep, played);

        void Keep(UISfxObj effect)
        {
            if (limit > 0 && _alive.Count > limit)
            {
                _alive[0].discard();
                _alive.RemoveAt(0);
            }
            _alive.Add(effect);
        }
    }

    /// <summary>Forgets the effects, which have ended with the window's scope.</summary>
    public void Forget() => _alive.Clear();
}
