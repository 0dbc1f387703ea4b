/*
 * Lets the player trade a cellar wine for carried ones, on screen only, until btnSure sends the
 * slots. Offer opens the _swap scope and sets the slots shaking, Swap flies the leaving wine into
 * the hand, and Browse cancels and goes back to the cellar view. The shaking has its own scope and
 * is switched by window messages.
 */
using System.Numerics;

namespace Client.Features.Arena;

// With all slots full, a wine from the cellar is taken in hand and traded with theirs. Nothing is sent until the player confirms.
partial class GGUIWndArenaPubWarehouse
{
    const float FlightTime = 0.5f, ShakeUnits = 5, ShakeDegrees = 7;

    [Part("monoItem")] GGUIWndWineItem _inHand;
    [Part("monoCloneItem")] GGUIWndWineItem _flying;
    Scope? _swap, _shaking;

    public bool isSelected => _swap is { IsEnded: false };

    void Offer(Common_WineInfo wine)
    {
        _swap = scope.Inner();
        _swap.TakeBackKey(Browse);
        wnd.goCellar.Active = false;
        wnd.goSelect.Active = true;
        _inHand.setItemId(Wines.getWineByUniqueId(wine.wineUniqueId));
        WinMsg.SendMsg(WinMsgType.ON_ARENA_WINE_SHAKE_OPEN);
    }

    [Click("btnCancel")]
    void Browse()
    {
        // Ended first, so that a flight still under way doesn't write into the slots after they
        // are redrawn.
        _swap?.End();
        wnd.goCellar.Active = true;
        wnd.goSelect.Active = false;
        wnd.goMask.Active = false;
        ShowSlots();
        WinMsg.SendMsg(WinMsgType.ON_ARENA_WINE_SHAKE_CLOSE);
    }

    [Click]
    void btnSure()
    {
        _swap?.End();
        // Positions count from 0 but slots from 1, and empty ones are skipped: A, empty, C is sent
        // as slot 1 with A and slot 3 with C.
        Wines.reqUpdateSlots([
            .. from one in CarryItemList.Index()
            where one.Item.info != null
            select new Common_WineSlot(one.Index + 1, one.Item.info!.wineUniqueId),
        ]);
    }

    void Swap(GGUIWndWineItem slot, Common_WineInfo leaving)
    {
        // Remembered before the hand is emptied, as the flight's end needs it to fill the slot. A
        // swap must be open, because the flight is bound to _swap.
        var coming = _inHand.info;
        var flight = wnd.monoCloneItem.Transform;
        slot.setItemId(null);
        _inHand.setItemId(null);
        wnd.goMask.Active = true;
        _flying.setItemId(leaving);
        flight.Position = slot.go.Transform.Position;
        Tween.Move(flight, wnd.monoItem.Transform.Position, FlightTime).In(_swap!).OnComplete(() =>
        {
            slot.setItemId(coming);
            _inHand.setItemId(leaving);
            wnd.goMask.Active = false;
        });
    }

    [Listen(WinMsgType.ON_ARENA_WINE_SHAKE_CLOSE)] void StopShaking() => _shaking?.End();

    [Listen(WinMsgType.ON_ARENA_WINE_SHAKE_OPEN)]
    void Shake()
    {
        // Ends an earlier shaking first, which puts the slots back; otherwise a shaken position
        // would be taken as the resting one below.
        StopShaking();
        _shaking = scope.Inner();
        foreach (var (at, slot) in wnd.monoItemList.Index())
        {
            var rect = slot.Object.Rect;
            var rest = slot.Object.Rect.AnchoredPosition;
            _shaking.EveryFrame(() => Put(Wave(23), new(Wave(31), Wave(19))));
            // When the scope ends, the slot returns to its exact resting place, without tilt.
            _shaking.Token.Register(() => Put(0, Vector2.Zero));

            // Speed and phase depend on the slot, so they don't move in step: for the tilt, slot 0
            // follows sin(23t) and slot 1 sin(24t + 2). The result lies between -1 and 1, which
            // Put scales to at most 7 degrees and 5 units per axis.
            float Wave(double speed) => (float)Math.Sin(Time.Real * (speed + at) + at * 2);

            void Put(float tilt, Vector2 shift)
            {
                rect.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(tilt * ShakeDegrees));
                rect.AnchoredPosition = rest + shift * ShakeUnits;
            }
        }
    }
}
