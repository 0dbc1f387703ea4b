/*
 * Joins the room of a banquet to the interface over it. Opening GQueueMainNodeDinnerInside hands
 * the banquet to the 3D scene and to GGUIWndDinnerInside, which draws a panel per seat and the
 * detail panel. Server messages then refresh the guests, start the game a seat has brought, settle
 * the player's own banquet, or lead back to the main banquet view. The window is also reached
 * while hidden, so its handlers check Shows or scope.IsEnded where that matters. The node's Lacks
 * refuses a banquet that is over, unless one of the games is still running.
 */
using Client.Features.City;
using static Client.Features.Banquets.GGUIWndDinnerUtil;

namespace Client.Features.Banquets;

[Page(EMainUIView.DINNER_INSIDE, typeof(GGUIWndDinnerInside), typeof(GGUIWndResBar), View = ETDSceneType.DINNER_INSIDE_PERSONAL)]
public sealed partial class GUIAddSceneDinnerInside : _A_AdditionMainUIScene
{
    [Node("GQueueMainNodeDinnerInside", View = EZRUIQueueUIViewType.DINNER, isOnlyUINode = false)]
    public void setShowParam(DinnerInfo dinnerInfo)
    {
        // Scene and window each keep their own reference, and ShowGuests refreshes both, so they
        // must be given the same banquet.
        GTDAddSceneDinnerInside.instance.setShowParam(dinnerInfo);
        GGUIWndDinnerInside.instance.setNewDinner(dinnerInfo);
    }
}

partial class GQueueMainNodeDinnerInside
{
    /// <summary>While a game is played it tells of the banquet's end itself.</summary>
    static bool IsPlaying => !GGUIWndDinnerGamePourWine.instance.scope.IsEnded || !GGUIWndDinnerGameMusic.instance.scope.IsEnded;

    /// <summary>Of the player's own a report has told.</summary>
    protected override Lack? Lacks =>
        !Dinners.IsOver(dinnerInfo) || IsPlaying ? null : Dinners.WasHeld(dinnerInfo.id) ? Lack.Untold : new("#1_dinner_end_tip");
}

[Binding("gui/game_gui.qpk", "win_dinner_inside")]
public sealed class GGUIMonoDinnerInside : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public Label txtName;
    public UIRect seatParent;
    public GGUIMonoDinnerSeatItem monoSeatItemTemplate;
    public GGUIMonoDinnerDetail monoDinnerDetail;
}

/// <summary>What stands over the room of a banquet: a panel for each seat, and its particulars.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndDinnerInside : FullPageWnd<GGUIMonoDinnerInside>
{
    /// <summary>
    /// In seat order: the position in this list is the seatIndex of the guest shown there.
    /// </summary>
    readonly List<GGUIWndDinnerSeatItem> _seats = [];
    [Part] GGUIWndDinnerDetail monoDinnerDetail;
    DinnerInfo? _banquet;

    public bool Shows(long dinnerId) => !scope.IsEnded && _banquet?.id == dinnerId;

    public void setNewDinner(DinnerInfo enterDinnerInfo)
    {
        _banquet = enterDinnerInfo;
        // While hidden the banquet is just stored; _onShowWndQX does the same three steps once the
        // window appears.
        if (scope.IsEnded)
            return;
        _refreshWnd();
        SettleOwn();
        Play();
    }

    protected override void _onShowWndQX()
    {
        // Dropping the panels makes the seat counts differ, so _refreshWnd builds new ones and
        // ties them to the seats of the room again.
        _seats.DestroyAll();
        _refreshWnd();
        if (Dinners.popUpOpenSucTip && Dinners.currentDinner is { } own)
            new GQueueAddNodeDinnerOpenPopUp(own).Open();
        // Cleared whether or not the pop-up was opened, so it is considered at one showing and not
        // again.
        Dinners.popUpOpenSucTip = false;
        if (_banquet?.id == Dinners.currentDinner?.id)
            Dinners.marriageOpenSucTip = "";
        SettleOwn();
        Play();
    }

    void _refreshWnd()
    {
        if (_banquet is not { refObj: { } row } banquet)
            return;
        // Panels are rebuilt just when the number of seats changes, for example from 8 to 12. A
        // change of guests reuses them.
        if (_seats.Count != row.seat_count)
            _initSeatItemList(row.seat_count);
        wnd.txtName.Say(row.name);
        monoDinnerDetail.setInfo(banquet);
        // isGuest being true for the player means a seat may still be taken, not that one has
        // been. GQueueAddNodeJoinDinner demands the same before it opens.
        foreach (var (index, seat) in _seats.Index())
            seat.setInfo(banquet.getDinnerPlayerInfo(one => one.seatIndex == index), mayJoin: banquet.isGuest(ZRPlayer.instance.cid));
    }

    void _initSeatItemList(int seatCount)
    {
        _seats.DestroyAll();
        foreach (var index in Enumerable.Range(0, seatCount))
        {
            var seat = Own(() => new GGUIWndDinnerSeatItem(wnd.monoSeatItemTemplate.CopyTo(wnd.seatParent, $"dinner_seat_ui_{index}")));
            // Reads _banquet at the click, so a panel reused for another banquet with as many
            // seats joins the right one. The index is this panel's own.
            seat.onClickSelectBtn = () => new GQueueAddNodeJoinDinner(_banquet!, index).Open();
            TDDinnerSeatPosMgr.instance.FollowSeat(index, seat.go);
            _seats.Add(seat);
        }
    }

    [Listen(WinMsgType.ON_DINNER_CHG)]
    void ShowGuests()
    {
        _refreshWnd();
        GTDAddSceneDinnerInside.instance._refreshAllSeat();
    }

    [Listen(WinMsgType.ON_RET_ENTER_DINNER)]
    void Enter(DinnerInfo banquet)
    {
        // Opening the node brings the banquet here through setShowParam, so nothing is drawn for
        // it now.
        if (!Shows(banquet.id))
        {
            new GQueueMainNodeDinnerInside(banquet).Open();
            return;
        }
        ShowGuests();
        Play();
    }

    [Listen(WinMsgType.ON_RET_JOIN_DINNER)]
    void OnJoined()
    {
        ShowGuests();
        Play();
    }

    /// <summary>
    /// A seat brings one game, once the player has seen what else it has brought. Who was interrupted goes on with it on coming back.
    /// </summary>
    void Play() => scope.Run(async () =>
    {
        // The wait can be long, so the banquet is read afterwards: it may have been replaced
        // meanwhile.
        await Moments.instance.Lull(scope);
        if (_banquet is not { IsGameDue: true } banquet)
            return;
        // Several handlers call Play, and their waits can overlap. Clearing the mark before
        // opening lets the first one through and stops the others at the check above.
        banquet.IsGameDue = false;
        ScreenNode game = banquet.OpenType == EDinnerOpenType.MARRIAGE
            ? new GQueueMainNodeDinnerGameMusic(banquet.id)
            : new GQueueMainNodeDinnerGamePourWine(banquet.id);
        game.Open();
    });

    [Listen(WinMsgType.ON_RET_DINNER_GAME_ADD_POPULARITY)]
    void OnCheered(int popularity)
    {
        // The message carries the gain, not the total: 120 with a gain of 5 becomes 125.
        _banquet?.updatePopularity(_banquet.popularity + popularity);
        monoDinnerDetail.refreshDinnerPopularity();
    }

    /// <summary>
    /// Settles the player's own banquet if it is the one that is seen. It may have ended while its host was visiting another.
    /// </summary>
    [Listen(WinMsgType.ON_DINNER_CAN_SETTLE)]
    void SettleOwn()
    {
        // Reached on showing, on a change of banquet and on the server's message, so a banquet
        // that became ready while out of sight is settled on return.
        if (Dinners.currentDinner is { canSettle: true } own && own.id == _banquet?.id)
            Dinners.reqDinnerSettleInfo(own.id);
    }

    [Listen(WinMsgType.ON_DINNER_END)]
    void Leave(long dinnerId)
    {
        // The end of a banquet that isn't on screen must not throw the player out of the present
        // view.
        if (Shows(dinnerId))
            doUIRollBackToDinnerMain();
    }

    [Listen(WinMsgType.ON_RET_DINNER_SETTLE)]
    static void CloseGuestList() => Nav.forceCloseNodeByType(typeof(GQueueAddNodeDinnerPlayerList));
}
