/*
 * Shows the expeditions that are under way as carts on the roads. While the scene is entered, a
 * timer runs calcMapPos, which pairs carts and expeditions by their index and moves each cart to
 * match. Missing carts are ordered from the cache one after another, and each arrival runs
 * calcMapPos again. Leaving the scene ends the timer but keeps the carts; discarding it gives them
 * back to the cache.
 */
using System.Numerics;
using Client.Features.Alliance;

namespace Client.Features.Explore;

/// <summary>The land around the alliance's fort, with a cart for each expedition that is on the road.</summary>
[View(ETDSceneType.ALLIANCE_EXPLORE)]
public sealed partial class GTDAddSceneAllianceExplore : RoamedScene
{
    const double PlacingSeconds = 5;

    readonly List<(string Key, CartObj Cart)> _carts = [];
    /// <summary>
    /// Lives from entering to leaving. It carries the timer and also tells a late cart whether the
    /// scene is still on view.
    /// </summary>
    Scope? _seen;
    bool _isCartOrdered;

    public GameObject_CacheMgrAutoLoad GoCacheMgr => field ??= new("allianceExplore", EMemoryResType.NONE);
    public IEnumerable<CartObj> Carts => _carts.Select(static one => one.Cart);

    static AllianceExploreMapMgr Map => AllianceExploreMapMgr.instance;

    protected override void onSwitchEnterScene()
    {
        base.onSwitchEnterScene();
        _seen?.End();
        _seen = new();
        _seen.Every(PlacingSeconds, calcMapPos);
        calcMapPos();
    }

    protected override void onSwitchQuitScene()
    {
        base.onSwitchQuitScene();
        _seen?.End();
    }

    protected override void onBeforeDiscardTDScene()
    {
        base.onBeforeDiscardTDScene();
        _seen?.End();
        // Each cart goes back under the key with which it was handed out, which is why the key is
        // kept beside it.
        _carts.ForEach(one => GoCacheMgr.pushBackItem(one.Key, one.Cart.allianceExploreCartMono.Object));
        _carts.Clear();
    }

    void calcMapPos()
    {
        var underWay = AllianceComponent.instance.Explorations.FindAll(static one =>
            one.AllianceExploreState is EAllianceExploreState.EXPLORE or EAllianceExploreState.BACK);
        // Carts belong to no expedition. When the first of three ends, the other two move up to
        // carts 0 and 1, and cart 2 is hidden but kept for later. Place must therefore set
        // everything that differs between expeditions.
        foreach (var (at, cart) in Carts.Index())
        {
            cart.setActivity(at < underWay.Count);
            if (at < underWay.Count)
                Place(cart, underWay[at]);
        }
        // One order is out at a time. With 3 expeditions and 1 cart, the second is ordered here
        // and its arrival orders the third.
        if (_carts.Count < underWay.Count && !_isCartOrdered)
            creatCard();
    }

    static void Place(CartObj cart, AllianceExploreInfo info)
    {
        var level = info.ExploreLevelRefObj?.explore_level ?? 0;
        var isBack = info.AllianceExploreState == EAllianceExploreState.BACK;
        cart.allianceExploreCartMono.forwardGo?.Object.Get<AllianceExploreCartDoor>()?.Info = info;
        // A cart going out is empty. On the way back it is full if nobody attacked it, half full
        // if it was attacked and has blood left, and otherwise under protection.
        cart.setStatus(
            !isBack ? EExploreCardStatus.EMPTY
            : info.ByAttackedCount == 0 ? EExploreCardStatus.FULL
            : info.RemainBloodPer > 0 ? EExploreCardStatus.HALF
            : EExploreCardStatus.PROTECT);
        // A returning cart runs in any case. One going out stands still once the time to its next
        // event is over.
        if (isBack || !info.NextEventLeftTime.IsOver)
            cart.playerRunAni();
        else
            cart.playerIdleAni();
        // Without progress the cart stays where it was, though its load and animation have been
        // updated.
        if (info.Progress is not { } progress)
            return;
        // Progress is spread over the points and not over the distance: on a road of 5 points, 0.5
        // gives 2, the middle point, however far apart the points are.
        var last = Map.getPointListCount(level) - 1;
        var along = last * progress;
        var place = Map.getPosition(level, last * progress);
        cart.setPosition(place);
        // Looks one point ahead, or one point back on the way home. At the far end there is
        // nothing ahead, so the heading is taken from the first point to the last. With 5 points,
        // a cart going out at 3.5 asks for 4.5 and gets the last point, which still lies ahead of
        // it.
        cart.setForword(
            !isBack && along >= last ? place - Map.getPosition(level, 0) : Map.getPosition(level, along + (isBack ? -1 : 1)) - place);
    }

    void creatCard()
    {
        _isCartOrdered = true;
        GoCacheMgr.popItem(Map.getcartPrefab(), (key, made) =>
        {
            // Cleared before the outcome is looked at, so a failed load can be ordered again by
            // the next placing.
            _isCartOrdered = false;
            // Only a cart with its component, arriving while the scene is on view, is kept. One
            // that arrives after the player has left goes back to the cache at once.
            if (made?.Get<AllianceExploreCartMono>() is not { } mono)
                Log.Error(made == null ? $"cube加载失败 {key}" : $"马车没有挂脚本{key}");
            else if (_seen is not { IsEnded: false })
                GoCacheMgr.pushBackItem(key!, made);
            else
            {
                made.Transform.SetParent(Map.GetCarParent());
                made.Transform.Position = Vector3.Zero;
                made.Transform.LocalScale = Vector3.One;
                _carts.Add((key!, new(mono)));
                // Puts the new cart on its road without waiting for the timer, and orders the next
                // one if there are still too few.
                calcMapPos();
            }
        });
    }
}
