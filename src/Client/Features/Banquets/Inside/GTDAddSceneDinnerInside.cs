/*
 * Builds the 3D room of a banquet and puts a gift on the table of each guest whose way of joining
 * has one. setShowParam stores the banquet, and objects in the loaded room register themselves:
 * the seats with TDDinnerSeatPosMgr, the gift models through setSetting. _refreshAllSeat then
 * brings banquet, seats and models together, on activation and whenever the guests change. Gifts
 * come from a pool through a callback and must go back to it before the room is redrawn or
 * discarded.
 */
using System.Numerics;
using static Client.Features.Banquets.GGUIWndDinnerUtil;

namespace Client.Features.Banquets;

/// <summary>The room of a banquet, by its kind. A taken seat shows the gift of its guest.</summary>
[View(ETDSceneType.DINNER_INSIDE_PERSONAL)]
public sealed partial class GTDAddSceneDinnerInside : _A_CmnLoadAdditionMainTDScene
{
    /// <summary>
    /// Holds the gifts now on the tables. The model is kept because the pool needs it to take a
    /// gift back.
    /// </summary>
    readonly List<(GActorIndex Model, SceneObject Gift)> _gifts = [];
    GameObject_CacheMgr? _pool;
    TDDinnerInsideSetting? _setting;
    DinnerInfo? _banquet;
    Vector3? _ownView;
    /// <summary>
    /// Noted on entering, because _banquet may already be another one when the room is left.
    /// </summary>
    bool _isOwnSeen;
    /// <summary>
    /// Numbers the refreshes, so a gift delivered late can be told from one that is still wanted.
    /// </summary>
    int _refreshes;

    public MoveAndClickInputDealer? inputDealer { get; private set; }

    GameObject_CacheMgr Pool => _pool ??= new("dinner_inside_join_material_Root", 1, 50);

    public void setShowParam(DinnerInfo dinnerInfo)
    {
        _banquet = dinnerInfo;
        // Also makes gifts still on their way for the former banquet go back on arrival.
        TakeGiftsBack();
    }

    public void setSetting(TDDinnerInsideSetting setting) => _setting = setting;

    public void _refreshAllSeat()
    {
        // Comes before the check below, so a room without a banquet row or setting is left with
        // empty tables.
        TakeGiftsBack();
        if (_banquet?.refObj is not { } row || !_setting.Exists())
            return;
        // A seat that hasn't registered its place is passed over.
        for (var index = 0; index < row.seat_count; index++)
            if (TDDinnerSeatPosMgr.instance.getSeatPosTagMono(index) is { } seat)
            {
                var guest = _banquet.getDinnerPlayerInfo(one => one.seatIndex == seat.seatIndex);
                seat.troubleShow.ShowIf(guest?.IsTrouble == true);
                // An empty seat counts as free of trouble, so it shows the troubleHide objects.
                seat.troubleHide.ShowIf(guest?.IsTrouble != true);
                if (guest != null && _setting.getMaterialActorIndex(guest.JoinType) is { } model)
                    _showJoinMaterial(model, seat);
            }
    }

    /// <summary>
    /// Without a banquet the kind is NONE. The player's level takes part in choosing the row.
    /// </summary>
    protected override TDSceneRefObj? getSceneRef() => Refs.getTDSceneRefByPlayerLevel(_banquet?.OpenType switch
    {
        EDinnerOpenType.PERSONAL => ETDSceneType.DINNER_INSIDE_PERSONAL,
        EDinnerOpenType.ALLIANCE => ETDSceneType.DINNER_INSIDE_ALLIANCE,
        EDinnerOpenType.MARRIAGE => ETDSceneType.DINNER_INSIDE_MARRIAGE,
        _ => ETDSceneType.NONE
    }, (int)ZRPlayer.instance.playerInfo[EPlayerParam.LEVEL]);

    /// <summary>
    /// Keeps the dealer it returns, since entering and leaving the room read and set the camera
    /// through it.
    /// </summary>
    protected override _IDefaultInputDealer getSceneInputerDealer(TDSceneRefObj row) =>
        inputDealer = new MoveAndClickInputDealer(row, false);

    /// <summary>A host who comes back sees the same part of the room as before.</summary>
    protected override void onSwitchEnterScene()
    {
        _isOwnSeen = _banquet?.isOwner == true;
        if (_isOwnSeen && _ownView is { } place)
        {
            inputDealer?.setCameraPos(place);
            PTBCameraController.instance.frameCheck();
        }
    }

    /// <summary>
    /// Leaving somebody else's room keeps the place remembered from the player's own.
    /// </summary>
    protected override void onSwitchQuitScene() => _ownView = _isOwnSeen ? inputDealer?.cameraPos : _ownView;
    protected override void onActivateScene() => _refreshAllSeat();
    /// <summary>
    /// Gifts hang under the seats, so they are returned before the room that holds them goes.
    /// </summary>
    protected override void onBeforeDiscardTDScene() => TakeGiftsBack();

    void _showJoinMaterial(GActorIndex model, TDDinnerSeatPosTagMono seat)
    {
        // If this is 3 and the guests change before the gift arrives, the count is 4 by then, and
        // the gift goes back to the pool instead of onto a table.
        var refresh = _refreshes;
        Pool.popItem(model, (_, gift) =>
        {
            if (gift == null)
                Log.Error("Error!!  go == null");
            else if (refresh != _refreshes)
                Pool.pushBackItem(model, gift);
            else
                _gifts.Add((model, gift.PlaceUnder(seat.Object)));
        });
    }

    void TakeGiftsBack()
    {
        // Raised even when no gift is out, because some may still be on their way.
        _refreshes++;
        _gifts.ForEach(one => Pool.pushBackItem(one.Model, one.Gift));
        _gifts.Clear();
    }
}

/// <summary>Seats count from 0, and the places of buildings from 1.</summary>
public sealed class TDDinnerSeatPosMgr : BuildingAnchors<TDDinnerSeatPosMgr, int, TDDinnerSeatPosTagMono>
{
    /// <summary>
    /// Seat 0 is place 1. Registering, looking up and following must all add the same 1.
    /// </summary>
    public TDDinnerSeatPosTagMono? getSeatPosTagMono(int seatIndex) => getBuildingPosMono(seatIndex + 1);
    public void FollowSeat(int seatIndex, SceneObject panel) => Follow(seatIndex + 1, panel);
}

/// <summary>The top of a guest's table.</summary>
[TemplateComponent]
public sealed class TDDinnerSeatPosTagMono : Behaviour
{
    [Field] public int seatIndex;
    [Field] public List<SceneObject> troubleShow = [], troubleHide = [];

    protected override void OnCreate() => TDDinnerSeatPosMgr.instance.regBuilding(seatIndex + 1, this);

    // The next room may be there already.
    protected override void OnDestroy()
    {
        // If a new room's seat 0 has taken place 1 before the old seat goes, removing it unchecked
        // would leave the new seat without a place.
        if (TDDinnerSeatPosMgr.instance.getSeatPosTagMono(seatIndex) == this)
            TDDinnerSeatPosMgr.instance.unregBuilding(seatIndex + 1);
    }
}

/// <summary>The gifts of a room, by the way of joining.</summary>
[TemplateComponent]
public sealed class TDDinnerInsideSetting : Behaviour
{
    [Field] public GActorIndex? crystalGift, itemGift, troubleGift;

    /// <summary>
    /// A type without a model, or a model left unset, gives null, and the table stays bare.
    /// </summary>
    public GActorIndex? getMaterialActorIndex(EDinnerJoinType type) => type switch
    {
        EDinnerJoinType.CRYSTAL => crystalGift,
        EDinnerJoinType.BAG_ITEM => itemGift,
        EDinnerJoinType.TROUBLE => troubleGift,
        _ => null
    };

    protected override void OnCreate() => GTDAddSceneDinnerInside.instance.setSetting(this);
}
