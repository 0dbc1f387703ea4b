/*
 * Shows the hall of banquets, with markers for those of others and buttons that lead to the
 * player's own. On showing, it asks for the list and lets the component follow up one waiting
 * result. The answers come back as messages, on which the markers are rebuilt or another window
 * opens. The banquets themselves are kept in PlayerDinnerComponent; this window reads them there
 * and sends its requests through it.
 */
using Client.Features.City;
using static Client.Features.Banquets.GGUIWndDinnerUtil;

namespace Client.Features.Banquets;

[Page(EMainUIView.DINNER_MAIN, typeof(GGUIWndDinnerMain), typeof(GGUIWndResBar), View = ETDSceneType.DINNER_MAIN)]
[Node("GQueueMainNodeDinnerMain", View = EZRUIQueueUIViewType.DINNER, isOnlyUINode = false)]
[JumpTarget(EMainNodeEffectOp.DINNER), JumpTarget(EMainNodeEffectOp.GIFT)]
public sealed partial class GUIAddSceneDinnerMain : _A_AdditionMainUIScene;

[Binding("gui/game_gui.qpk", "win_dinner_main")]
public sealed class GGUIMonoDinnerMain : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnCId2Dinner, btnStore, btnOpenDinner, btnGotoDinner, btnDinnerRecord, btnDinnerStar;
    public UIRect buildingParent;
    public GGUIMonoDinnerMessengerBuildingItem monoBuildingTemplate;
    public InputField inputCId;
    public List<SceneObject> hasDinnerShow = [], hasDinnerHide = [];
}

/// <summary>The banquets of others, the way to the own one, and the results that have waited.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndDinnerMain : FullPageWnd<GGUIMonoDinnerMain>
{
    readonly List<GGUIWndDinnerMessengerBuildingItem> _markers = [];

    protected override void _onWndInitDoneQX() => wnd.inputCId.Submitted += _ => btnCId2Dinner();

    protected override void _onShowWndQX()
    {
        ShowOwn();
        // Old markers go at once; the new ones come with the answer to reqRandDinnerList, in
        // refreshWnd.
        _markers.DestroyAll();
        Dinners.reqRandDinnerList();
        Dinners.dealLastDinnerEndStatus();
    }

    protected override void _onHideWndQX() => wnd.inputCId.Text = "";

    [Listen(WinMsgType.ON_RET_OTHER_DINNER_LIST)]
    void refreshWnd()
    {
        _markers.DestroyAll();
        foreach (var banquet in Dinners.messengerList)
        {
            var marker = Own(() =>
                new GGUIWndDinnerMessengerBuildingItem(
                    wnd.monoBuildingTemplate.CopyTo(wnd.buildingParent, $"pavilion_{_markers.Count + 1}")));
            marker.setInfo(banquet);
            // Added before Follow is called, so the positions count from 1, like the names: the
            // first marker is pavilion_1 at position 1.
            _markers.Add(marker);
            TDDinnerBuildingPosMgr.instance.Follow(_markers.Count, marker.go);
        }
        GTDAddSceneDinnerMain._refreshMessagers(_markers.Count);
    }

    /// <summary>Offers the way to the player's own banquet, also once it has ended, since it then waits to be settled.</summary>
    [Listen(WinMsgType.ON_RET_DINNER_SETTLE), Listen(WinMsgType.ON_DINNER_CHG)]
    void ShowOwn()
    {
        wnd.hasDinnerShow.ShowIf(Dinners.currentDinner != null);
        wnd.hasDinnerHide.ShowIf(Dinners.currentDinner == null);
    }

    [Listen(WinMsgType.ON_RET_ENTER_DINNER)] static void Enter(DinnerInfo banquet) => new GQueueMainNodeDinnerInside(banquet).Open();
    [Listen(WinMsgType.ON_DINNER_OPEN_GAME_INFO)] static void Serve() => new GQueueMainNodeSingleDinnerOpenGame().Open();

    [Listen(WinMsgType.ON_DINNER_ADD)]
    void OnOpened(DinnerInfo banquet)
    {
        ShowOwn();
        // Someone who isn't the sender, or has no tip waiting, goes straight in. Otherwise the
        // check has opened the tip, and its button leads in.
        if (banquet.senderID != ZRPlayer.instance.cid || !Dinners.checkMarriageOpenSucTip(() => Enter(banquet)))
            Enter(banquet);
    }

    [Click]
    void btnCId2Dinner()
    {
        // The order matters: an empty text gets its own message, and cid can be compared only once
        // IsNum has filled it. An input of 0 is turned away like a word.
        if (wnd.inputCId.Text == "")
            CenterTip.Show("#2_adult_marry_input_id");
        else if (!ZRGCommon.IsNum(wnd.inputCId.Text, out long cid) || cid == 0)
            CenterTip.Show("#1_enter_num_character");
        else if (cid == ZRPlayer.instance.cid)
            CenterTip.Show("#1_can_not_join_selft_dinner");
        else
            Dinners.reqEnterDinnerByCId(cid);
    }

    [Click]
    static void btnOpenDinner()
    {
        // A game that is still going on or waits for its result comes before a new banquet. With
        // status NONE and a banquet of one's own, the button does nothing.
        if (Dinners.openDinnerDinnerGameInfo.status != EDinnerOpenGameStatus.NONE)
            Dinners.dealLastDinnerEndStatus();
        else if (Dinners.currentDinner == null)
            new GQueueAddNodeDinnerOpen().Open();
    }

    [Click]
    static void btnGotoDinner()
    {
        // Has to be tested first, as the second pattern fits an ended banquet too and would try to
        // enter it.
        if (Dinners.currentDinner is { canSettle: true } ended)
            Dinners.reqDinnerSettleInfo(ended.id);
        else if (Dinners.currentDinner is { } own)
            Dinners.reqEnterDinnerById(own.id);
    }

    [Click] static void btnStore() => new GQueueAddNodeDinnerStore().Open();
    [Click] static void btnDinnerRecord() => new GQueueAddNodeDinnerRecord().Open();
    [Click] static void btnDinnerStar() => new GQueueAddNodeDinnerRanking().Open();
}
