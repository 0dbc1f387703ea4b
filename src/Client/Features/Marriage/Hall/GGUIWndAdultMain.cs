/*
 * Presents the marriage hall, where a single, a loving and a married child stand on the stage and
 * talk, and three buttons lead to their lists. _onShowWndQX asks the server for news and gifts,
 * picks the first child of each sorted list and starts a Chatter loop for each bubble. The
 * children are fixed for that showing, while HasGifts is read anew by the gift mark, the married
 * child's lines and the marry button.
 */
using Client.Features.City;
using static Protocol.EAdultAllianceStatus;
using static Protocol.EAdultSceneType;

namespace Client.Features.Marriage;

[Page(EMainUIView.ADULT_MAIN, typeof(GGUIWndAdultMain), typeof(GGUIWndResBar))]
[Node("GQueueAdultMain", View = EZRUIQueueUIViewType.NONE, isOnlyUINode = false, ClosesWith = EFunctionType.ADULT)]
[JumpTarget(EMainNodeEffectOp.ADULT)]
public sealed partial class GUIAddSceneAdultMain : _A_AdditionMainUIScene
{
    public static void Open() => new GQueueAdultMain().Open();
}

[Binding("gui/game_gui.qpk", "win_child_adult")]
public sealed class GGUIMonoAdultMain : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, singleAdultBtn, loveAdultBtn, marryAdultBtn, rewardGo;
    public GGUIMonoCommonBodyTdShow monoTdShow;
    public Label singleAdultTxt, loveAdultTxt, marryAdultTxt;
    /// <summary>
    /// The Show lists are visible while nobody holds the place, the Hide lists once somebody does.
    /// </summary>
    public List<SceneObject> emptySingleShow = [],
        emptySingleHide = [],
        emptyLoveShow = [],
        emptyLoveHide = [],
        emptyMarryShow = [],
        emptyMarryHide = [];

    /// <summary>Milliseconds from one line to the next.</summary>
    public int minTime = 2000, maxTime = 5000;
}

/// <summary>The marriage hall. The first of each list stands there and speaks, until the hall is shown again.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndAdultMain : _A_GGUI_Wnd<GGUIMonoAdultMain>
{
    readonly AdultLines _single = new(ADULT_SINGLE_CHAT),
        _loving = new(ADULT_LOVING_CHAT),
        _married = new(ADULT_MARRIED_GIFT_RECEIVE),
        _giving = new(ADULT_MARRIED_GIFT_UNRECEIVE);

    [Part] GGUIWndCommonBodyTdShow monoTdShow;

    static PlayerAdultComponent Adults => PlayerAdultComponent.instance;
    static bool HasGifts => Adults.getRewardList().Count > 0;

    protected override void _onShowWndQX()
    {
        Adults.AskForNews();
        // The answer is not waited for: ShowGifts below uses the gifts known so far, and
        // ON_ADULT_VISIT_REWARD_CHG runs it again.
        Adults.reqVisitReward();
        var single = Adults.Sorted(SINGLE).FirstOrDefault();
        var loving = Adults.Sorted(LOVE).FirstOrDefault();
        var married = Adults.Sorted(MARRIED).FirstOrDefault();
        // Without a child Next gets null and returns an empty key, so the loop goes on with
        // nothing to say.
        Chatter(wnd.singleAdultTxt, () => _single.Next(single?.ChildImageInfoRefObj));
        Chatter(wnd.loveAdultTxt, () => _loving.Next(loving?.ChildImageInfoRefObj));
        // HasGifts is checked for each line, so the talk changes as soon as gifts arrive or are
        // taken.
        Chatter(wnd.marryAdultTxt, () => (HasGifts ? _giving : _married).Next(married?.ChildImageInfoRefObj));
        ShowGifts();
        Fill(wnd.emptySingleShow, wnd.emptySingleHide, single != null);
        Fill(wnd.emptyLoveShow, wnd.emptyLoveHide, loving != null);
        // The married place counts as taken only with the partner's data, because the couple
        // appears together.
        Fill(wnd.emptyMarryShow, wnd.emptyMarryHide, married?.AdultTargetInfo != null);
        // The position in this list counts: single, loving, then the couple. A missing child
        // leaves a null, so the others do not move up; there are 2 entries without a couple and 4
        // with one.
        List<ChildImageInfoRefObj?> looks = [single?.ChildImageInfoRefObj, loving?.ChildImageInfoRefObj];
        if (married?.AdultTargetInfo is { } spouse)
            looks.AddRange(married.ChildImageInfoRefObj, spouse.ChildImageInfoRefObj);
        monoTdShow.showWnd(looks.ConvertAll(static look => look?.td_show));

        static void Fill(List<SceneObject> empty, List<SceneObject> taken, bool isTaken)
        {
            empty.ShowIf(!isTaken);
            taken.ShowIf(isTaken);
        }
    }

    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.DoUIRollBackByEsc();

    /// <summary>
    /// The loop has no exit of its own and relies on scope to end it.
    /// </summary>
    void Chatter(Label bubble, Func<string> line) => scope.Run(async () =>
    {
        while (true)
        {
            bubble.Say(line());
            // The upper bound is excluded: 2000 and 5000 give 2.000 to 4.999 seconds, drawn anew
            // for each line. Dividing by 1000.0 keeps the fraction. minTime must not exceed
            // maxTime, or Next throws.
            await scope.Wait(Random.Shared.Next(wnd.minTime, wnd.maxTime) / 1000.0);
        }
    });

    [Listen(WinMsgType.ON_ADULT_ALLIANCE_SUC_LIST_RET), Listen(WinMsgType.ON_ADULT_ALLIANCE_FAIL_LIST_RET)]
    static void TellNews() => Adults.TellNews();

    [Listen(WinMsgType.ON_ADULT_VISIT_REWARD_CHG)]
    void ShowGifts() => wnd.rewardGo.Active = HasGifts;

    [Click] void singleAdultBtn() => Open(SINGLE, "#1_adult_no_single", new GQueueAdultSingle());
    [Click] void loveAdultBtn() => Open(LOVE, "#1_adult_no_loving", new GQueueAdultLoveList());
    /// <summary>
    /// While gifts wait, the button leads to the visit that hands them out instead of the list of
    /// couples.
    /// </summary>
    [Click] void marryAdultBtn() =>
        Open(MARRIED, "#1_adult_no_married", HasGifts ? new GQueueAdultMarryVisit(Adults.getRewardList()) : new GQueueAdultMarryList());

    /// <summary>
    /// The caller has already built the node; with nobody in that status it is dropped unopened and
    /// the tip appears instead.
    /// </summary>
    static void Open(EAdultAllianceStatus status, string nobody, ZRUIQueueBaseNode node)
    {
        if (Adults.getStateAdultCount(status) > 0)
            node.Open();
        else
            CenterTip.Show(nobody);
    }
}
