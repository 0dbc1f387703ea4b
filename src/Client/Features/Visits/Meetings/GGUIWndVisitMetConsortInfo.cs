/*
 * Shows one met consort in full, with the flowers that marriage costs, and lets the player marry
 * or dismiss them or read their story. Open creates the queue node, whose consort travels through
 * the page's setShowData to setInfo on the window. From there _refreshWnd redraws the details and
 * the price whenever the visit's flowers change, a marriage is answered or a consort is added. The
 * buttons send requests through PlayerVisitComponent, and the window leaves when its own consort
 * is removed or the visit closes. A second, smaller window shows the story for a consort id.
 */
using Client.Features.City;
using Client.Features.Consorts;

namespace Client.Features.Visits;

[Page(EMainUIView.VISIT_MET_CONSORT_INFO, typeof(GGUIWndVisitMetConsortInfo), typeof(GGUIWndResBar), typeof(GGUIWndVisitResBar))]
public sealed partial class GUIAddSceneVisitMetConsortInfo : _A_AdditionMainUIScene
{
    public static void Open(VisitMetConsort? met)
    {
        // Null is accepted and opens nothing, which is what a click on an empty slot comes to.
        if (met != null)
            new GQueueMainNodeVisitMetConsortInfo(met).Open();
    }

    [Node("GQueueMainNodeVisitMetConsortInfo", View = EZRUIQueueUIViewType.VISIT, isOnlyUINode = false)]
    public void setShowData(VisitMetConsort metConsort) => GGUIWndVisitMetConsortInfo.instance.setInfo(metConsort);
}

[Binding("gui/game_gui.qpk", "win_visit_consort_info")]
public sealed class GGUIMonoVisitMetConsortInfo : MetConsortMono
{
    public SceneObject btnClose, btnDetail, btnRemove, btnLove, sfxParent;
    public GGUIMonoCommonBodyTdShow monoTdShow;
    public long intimacyChgSfxRefId, likingChgSfxRefId;
    public int sfxLimit;
}

/// <summary>A met consort from head to foot, to be given flowers or sent home.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndVisitMetConsortInfo : _A_GGUI_Wnd<GGUIMonoVisitMetConsortInfo>
{
    readonly LimitedEffects _effects = new();

    [Part] GGUIWndCommonBodyTdShow monoTdShow;
    [Part] GGUIWndCommonCostItem monoCostItem;

    VisitMetConsort? _met;

    static PlayerVisitComponent Visit => PlayerVisitComponent.instance;

    public void setInfo(VisitMetConsort? metConsort)
    {
        // The consort is kept even if the window isn't showing yet, since _onShowWndQX calls this
        // again with the stored value.
        _met = metConsort;
        if (scope.IsEnded || _met?.consortRefObj is not { } row)
            return;
        monoTdShow.setBgTexture(row.bg_loading);
        monoTdShow.showWnd(row.td_show, row.bg_prefab);
        _refreshWnd();
    }

    protected override void _onShowWndQX()
    {
        // Paired with the removal in _onHideWndQX. Without that the component, which outlives the
        // window's showing, would go on calling _refreshWnd and add one more call per showing.
        Visit.onVisitAttrsChanged += _refreshWnd;
        setInfo(_met);
    }

    protected override void _onHideWndQX()
    {
        Visit.onVisitAttrsChanged -= _refreshWnd;
        // The resource bar is shared with other pages of the visit, so the price marked by
        // _refreshWnd is taken back here.
        GGUIWndVisitResBar.instance.setMetNeed(null);
        _effects.Forget();
    }

    [Listen(WinMsgType.ON_VISIT_CLOSED)]
    protected override void _doQuitNode() => VisitWays.Leave(typeof(GQueueMainNodeVisitMetConsortInfo));

    [Listen(WinMsgType.ON_VISIT_RET_LOVE_CONSORT), Listen(WinMsgType.ON_CONSORT_ADD)]
    void _refreshWnd()
    {
        // Both the consort and a price are needed. If either is missing, the error says which, and
        // the window keeps its earlier contents.
        if (_met?.costItem is not { } price)
        {
            KVLog.Error(_met == null ? "Error!!  _m_metConsort == null" : "Error!!  _m_metConsort.costItem == null");
            return;
        }
        wnd.Describe(_met);
        wnd.btnLove.Grey(!ZRGCommon.isItemEnough(price));
        monoCostItem.Show(price);
        GGUIWndVisitResBar.instance.setMetNeed(price);
    }

    [Listen(WinMsgType.ON_VISIT_REMOVE_MET_CONSORT)]
    void OnRemoved()
    {
        // The message tells that somebody was removed, not that it was this consort. The component
        // has already dropped them from its list, so a failed lookup means that the page has lost
        // its subject.
        if (_met != null && Visit.getVisitMetConsort(_met.consortId) == null)
            _doQuitNode();
    }

    [Listen(WinMsgType.ON_CONSORT_INTIMACY_CHANGE)]
    void OnIntimacy() => _effects.Play(scope, wnd.intimacyChgSfxRefId, wnd.sfxParent, wnd.sfxLimit);

    [Listen(WinMsgType.ON_CONSORT_LIKING_CHG)]
    void OnLiking() => _effects.Play(scope, wnd.likingChgSfxRefId, wnd.sfxParent, wnd.sfxLimit);

    [Click]
    void btnLove()
    {
        if (_met?.consortRefObj == null)
            return;
        // A missing price is a configuration error and is only logged. With a price, the flowers
        // are counted again here, and a shortage gives a tip that names the consort and the
        // flower.
        if (_met.costItem is not { } price)
            KVLog.Error("_m_metConsort.costItem == null，价格数据配置有问题导致结缘按钮无效");
        else if (ZRGCommon.isItemEnough(price))
            Visit.ReqLoveConsort_049_005(_met.consortId);
        else
            CenterTip.Show("#1_visit_flower_lack", _met.consortName, price.getItemName());
    }

    /// <summary>
    /// The id is read when the player confirms, not when the question is opened.
    /// </summary>
    [Click] void btnRemove() => Alert.Ask("#1_dismiss_consort_tip", () => Visit.ReqDismissConsort_049_004(_met?.consortId ?? 0));
    [Click]
    void btnDetail()
    {
        if (_met != null)
            new GQueueAddNodeVisitConsortStory(_met.consortId).Open();
    }
}

[Binding("gui/game_gui.qpk", "win_visit_consort_story")]
public sealed class GGUIMonoVisitConsortStory : ConsortProfileMono;

[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndVisitConsortStory : ConsortProfile<GGUIMonoVisitConsortStory>
{
    [Node("GQueueAddNodeVisitConsortStory")]
    public void setInfo(long consortId) => Describe(consortId);
}
