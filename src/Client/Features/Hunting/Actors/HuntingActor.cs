/*
 * Stands for one actor of the hunt from the moment it is ordered, while its view is still loading.
 * The constructor looks up the row and starts the load, _loadOp takes a view from the cache, and
 * _discard gives it back. State changes go straight to the view, and lateUpdate brings the
 * position back from it.
 */
using System.Numerics;
using static Client.Features.Hunting.Hunt;

namespace Client.Features.Hunting;

/// <summary>A beast or an archer of the hunt. It loads at once; orders that come before its view are dropped. Its owner ticks it.</summary>
public sealed class HuntingActor : _AKVBasicLoadObj
{
    readonly ActorRefObj? _row;

    public HuntingActor(long actorId)
    {
        _row = Rows.actorRefCore.getRef(actorId);
        // Without a row nothing is loaded, so actorView stays null. This is also why _loadOp may
        // count on _row.
        if (_row == null)
            Log.Error($"不存在actor id: {actorId}");
        else
            load(null);
    }

    public Vector3 pos { get; private set; }
    public HuntingActorView? actorView { get; private set; }

    /// <summary>One who stands on the marker, as large and turned as that is, once it has loaded.</summary>
    public static HuntingActor On(EHuntingBossPosType marker, long actorId, Action<HuntingActor>? placed = null)
    {
        var actor = new HuntingActor(actorId);
        actor.regLoadDoneDelegate(() =>
        {
            // Loading takes time, so all three are checked only when it ends. If one fails, the
            // actor isn't placed and the caller isn't told.
            if (!actor.IsWanted
                || actor.actorView is not { } view
                || HuntingBossPositionMgr.instance.getTransformByType(marker) is not { } place)
                return;
            view.Trans.PutOn(place);
            // PutOn moves only the transform. setPos also brings pos and the view's RealPos to the
            // marker, from where a later run starts.
            actor.setPos(place.Position);
            actor.changeIdleState();
            placed?.Invoke(actor);
        });
        return actor;
    }

    public void setPos(Vector3 place)
    {
        // Kept even before there is a view; _loadOp hands it on.
        pos = place;
        actorView?.setPosition(place);
    }

    public void lateUpdate()
    {
        // The view moves itself in its tick, so its place is read afterwards. Without a view the
        // last known place stays.
        actorView?.tick();
        pos = actorView?.RealPos ?? pos;
    }

    public void changeNoneState() => actorView?.changeNoneState();
    public void changeIdleState() => actorView?.changeIdleState();
    public void changeMoveState(Vector3 goal) => actorView?.changeMoveState(goal);
    public void changeAttackState(bool once) => actorView?.changeAttackState(once);

    protected override void _loadOp() => HuntingActorViewCacheMgr.instance.popItem(_row!.id, _row.model, view =>
    {
        actorView = view;
        // The scale can only be set on a view that has its model, as it has by now. Load-done
        // comes last, so that those who hear it find a view that is ready.
        view.Init(1);
        view.setPosition(pos);
        _setLoadDone();
    });

    protected override void _discard()
    {
        HuntingActorViewCacheMgr.instance.pushBackCacheItem(actorView);
        actorView = null;
    }
}

static class Placing
{
    public static void PutOn(this Transform thing, Transform? place)
    {
        // With the local values reset, the thing takes on the parent's place, turn and size
        // exactly. A null parent puts it at the top of the scene, at the origin.
        thing.SetParent(place, keepWorld: false);
        thing.LocalPosition = Vector3.Zero;
        thing.LocalRotation = Quaternion.Identity;
        thing.LocalScale = Vector3.One;
    }
}
