/*
 * Runs the children's hall, whose buttons lead to the nursery, the adults and the marriage
 * requests. Showing the window asks for news and at once draws the envoy from what is already
 * known; the listeners call ShowEnvoy again when requests or adults change. EnvoyNow chooses one
 * of four figures by a fixed order of precedence, and ShowEnvoy switches the other three off.
 */
using Client.Features.City;
using Client.Features.Marriage;

namespace Client.Features.Children;

[Page(EMainUIView.CHILD, typeof(GGUIWndChildMain), typeof(GGUIWndResBar))]
[Node("GQueueChildMain", View = EZRUIQueueUIViewType.NONE, nodeUIView = ENodeUIView.CHILD)]
[JumpTarget(EMainNodeEffectOp.CHILD)]
public sealed partial class GUIAddSceneChildMain : _A_AdditionMainUIScene;

[Binding("gui/game_gui.qpk", "win_child")]
public sealed class GGUIMonoChildMain : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoCommonBodyTdShow monoTdShow;
    public SceneObject btnChildCulture, btnAdultChild, btnReturn, btnMarriageEnvoy;
    public List<SceneObject> reqMarryShowGoList = [];
    public SceneObject go_adult_envoy_born, go_adult_envoy_train, go_adult_envoy_no_match, go_adult_envoy_matched;
    /// <summary>
    /// The key of the unlock row that btnAdultChild checks before it lets the player in.
    /// </summary>
    public long AdultSimpleUnlockID;
}

/// <summary>The children's hall: the way to the nursery and to the grown ones, and the envoy who knows how things stand.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndChildMain : _A_GGUI_Wnd<GGUIMonoChildMain>
{
    [Part] GGUIWndCommonBodyTdShow monoTdShow;

    static PlayerAdultComponent Adults => PlayerAdultComponent.instance;

    protected override void _onShowWndQX()
    {
        AskForNews();
        monoTdShow.showWndByMonoConfig();
    }

    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.DoUIRollBackByEsc();

    void AskForNews()
    {
        Adults.AskForNews();
        Adults.reqVisitReward();
        // Drawn without waiting for the two requests above.
        ShowEnvoy();
    }

    [Listen(WinMsgType.ON_ADULT_REQ_WND_HIDE), Listen(WinMsgType.ON_ADULT_MARRY_REQ_LIST_CHANGE), Listen(WinMsgType.ON_ADULT_INFO_CHANGE)]
    void ShowEnvoy()
    {
        SceneObject[] envoys =
            [wnd.go_adult_envoy_born, wnd.go_adult_envoy_train, wnd.go_adult_envoy_no_match, wnd.go_adult_envoy_matched];
        var shown = EnvoyNow();
        foreach (var envoy in envoys)
            envoy.Active = envoy == shown;
        // Uses the same condition as the matched envoy, so these objects and that figure appear
        // together.
        wnd.reqMarryShowGoList.ShowIf(Adults.Requests.Count > 0);
    }

    SceneObject EnvoyNow()
    {
        // The first match wins: with one request and two singles who haven't proposed, the matched
        // envoy is shown.
        if (Adults.Requests.Count > 0)
            return wnd.go_adult_envoy_matched;
        var singles = Adults.Of(EAdultAllianceStatus.SINGLE);
        // Singles with a proposal under way don't count. If all have one, the choice falls to the
        // number of children.
        if (singles.Exists(static one => one.EAdultProposeStatusEnum == EAdultProposeStatusEnum.NO_PROPOSE))
            return wnd.go_adult_envoy_no_match;
        // Children still at home bring the training envoy; with none, the one for a birth.
        return PlayerChildComponent.instance.getChildCount() > 0 ? wnd.go_adult_envoy_train : wnd.go_adult_envoy_born;
    }

    [Click] void btnChildCulture() => new GQueueChildList().Open();

    [Click]
    void btnMarriageEnvoy()
    {
        if (Adults.Requests.Count > 0)
            new GQueueAdultMarryReqList(AdultTargetInfo.AnyChild).Open();
        else
        {
            // The list known here may be behind, so the player is told and news is asked for
            // again; a request that has come since can then be opened by another click.
            CenterTip.Show("#1_adult_no_marry_request");
            AskForNews();
        }
    }

    [Click]
    void btnAdultChild()
    {
        // Without an unlock row the click does nothing.
        if (GRefdataCoreMgr.instance.simpleUnlockMap.getRef(wnd.AdultSimpleUnlockID) is not { } unlock)
            return;
        // The order matters. A locked hall shows only its tip. Weddings come before failures, and
        // their list takes both along with a way on to the adults' page; failures alone get their
        // own list. Only with no news does the main page open directly. The lists are copied, so
        // later changes to the component's own don't reach an open window.
        if (!unlock.isConditionEnable(ZRPlayer.instance.context))
            GUIAddSceneCenterTip.instance.showTextInfo(unlock.getUnlockTip());
        else if (Adults.Weddings.Count > 0)
            new GQueueAdultMarrySucList([.. Adults.Weddings], [.. Adults.Failures], GUIAddSceneAdultMain.Open).Open();
        else if (Adults.Failures.Count > 0)
            new GQueueAdultMarryFailList([.. Adults.Failures]).Open();
        else
            new GQueueAdultMain().Open();
    }
}
