using System.Numerics;

namespace Client.Actors;

public sealed partial class QXActor
{
    /// <summary>
    /// The ray starts this far above the view and is twice as long: for a view at height 2 it
    /// searches from 17 down to -13.
    /// </summary>
    const float GroundCheckHeight = 15;

    /// <summary>Null until it is loaded, and after it is disposed.</summary>
    public ActorView? actorView { get; set; }

    public Transform? getActorViewTransform() => actorView?.Trans;
    public Transform? getRotationTransform() => actorView?.getRotationTransform();
    public Transform? getModelTransform() => actorView?.getModelTransform();
    public SceneObject? getActorViewGameObject() => actorView?.gameObject;
    public string? getActorViewGameObjectName() => actorView?.gameObject?.Name;
    public void setActorViewGameObjectName(string? name) =>
        actorView?.SetName(string.IsNullOrEmpty(name) ? "defaultActorView Null Name" : name);
    public void setActorViewParent(Transform? parent) => actorView?.Trans?.SetParent(parent);

    public Vector3 getActorViewRealPos() => actorView?.RealPos ?? pos;
    /// <summary>
    /// Without a view this is the zero vector, whereas getActorViewRealPos falls back to pos.
    /// </summary>
    public Vector3 getModelPosition() => actorView?.getModelPosition() ?? default;
    public void setModelPosition(Vector3 pos) => actorView?.setModelPosition(pos);

    public Vector3 getVirtualDirection() => actorView?.getVirtualDirection() ?? Vector3.UnitZ;
    public void setVirtualDirection(Vector3 direction) => actorView?.setVirtualDirection(direction);
    public void setModelDirection(Vector3 direction, bool setDestDirection = true) =>
        actorView?.setModelDirection(direction, setDestDirection);

    public void playAnimation(EActorState state, Vector3 direction, bool force = false) =>
        actorView?.playAnimation(state, direction, force);
    public bool isStateValid(EActorState state) => actorView?.isStateValid(state) ?? false;
    public float getNowNormalizedTime() => actorView?.getNowNormalizedTime() ?? 0;
    public float getAnimSpeed() => actorView?.getAnimSpeed() ?? 1;
    public void ChageAnimSpeed(float speed) => actorView?.ChageAnimSpeed(speed);
    public void setAnimRandomTime() => actorView?.setAnimRandomTime();
    public void resetCurAnimTime() => actorView?.resetCurAnimTime();
    public void setMoveRandom(int randomIndex) => actorView?.setMoveRandom(randomIndex);

    /// <summary>The battle asks every actor for its debug drawing; none has any.</summary>
    public void onDrawGizmos() { }

    /// <summary>
    /// Orders given before the view came changed only pos, so a newly loaded view has to be brought
    /// there.
    /// </summary>
    public void resetPos()
    {
        actorView?.setPosition(pos);
        actorView?.setAlpha(1);
    }

    public void checkIsInRiver()
    {
        if (BattlePosMgr.instance.isPosInRiver(pos.X, pos.Z))
            actorView?.setInRiver();
        else
            actorView?.setOutRiver();
    }

    protected override void _loadOp() => ActorViewCacheMgr.instance.popItem(id, _modelType, _modelIndex, view =>
    {
        // Must be set before resetPos and playAnimation, which reach the view through this
        // property and would do nothing.
        actorView = view;
        view.Init(1);
        resetPos();
        view.setVisable(true);
        // An actor that died before its view came had its death animation skipped in EnterDying,
        // so it is played now.
        if (state == EActorFSMState.Dying)
            playAnimation(EActorState.DEATH, Vector3.Zero);
        _setLoadDone();
    });

    protected override void _discard()
    {
        // Hand the view back before clearing the property, or the cache would get null.
        ActorViewCacheMgr.instance.pushBackCacheItem(actorView);
        actorView = null;
    }

    /// <summary>The model stands on the ground and leans with it.</summary>
    void FollowUp(float dt)
    {
        // Both the view and its transform are needed. While either is missing, each late update of
        // a living actor logs this error and leaves the ground normal as it was.
        if (actorView is not { Trans: { } root } view)
        {
            Debug.LogError("为啥actorView为空？？");
            return;
        }
        view.tick(dt);
        // The ray starts from the view's root and not from the model, so the model's last height
        // does not affect the search. The normal must be stored before OnSlope reads it in the
        // next step; without ground it is UnitY.
        view.setModelPosition(BattleUtils.getGroundPoint(root.Position, GroundCheckHeight, ResCommon.MASK_GROUND, out _groundNormal));
        view.setModelDestDirection(OnSlope(view.getVirtualDirection()));
    }
}
