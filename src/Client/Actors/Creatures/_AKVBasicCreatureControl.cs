using System.Numerics;

namespace Client.Actors;

/// <summary>
/// Makes a creature of its object: one that walks, jumps, acts and wears things. The figures right below it are its skeleton.
/// It has its state machines, and can be steered, from its start on.
/// </summary>
public abstract partial class _AKVBasicCreatureControl : Behaviour, ICreature, IUpdate, ILateUpdate
{
    readonly record struct KVCreatureDealLaterAniEventInfo(_AKVSOBaseEvent eventObj, KVCreatureAnimationSession animationSession);

    readonly KVCreatureAnimationControler _animations;
    readonly KVCreatureActionControler _actions;
    readonly KVCreatureFrameCheckerMgr _checkers;
    readonly List<KVCreatureDealLaterAniEventInfo> _laterEvents = [];
    KVCharacterMoveStateMachine? _moveMachine;
    _AKVBasicActionStateMachine? _actionMachine;
    KVCreatureBoneMgr? _bones;
    CapsuleMover? _mover;
    _AKVCharacterEventDealer? _eventDealer;
    _IActionMovementFactory? _movementFactory;
    Action? _onInited;
    bool _isInited, _wasDrawn;

    protected _AKVBasicCreatureControl()
    {
        _animations = new(this);
        _actions = new(this);
        _checkers = new(this);
        displayController = new(this);
    }

    public KVCreatureAdditionObjMgr additionObjMgr => field ??= new(this);
    public KVCreatureDisplayController displayController { get; }
    public PoseMixer Mixer => field ??= Object.AddMissingComponent<PoseMixer>();

    /// <summary>A camera drew it in the frame before.</summary>
    public bool isVisible { get; private set; }

    public CapsuleMover? getCharacterController() => _mover;
    public KVCreatureAnimationControler getAnimationControler() => _animations;
    public KVCreatureActionControler getActionControler() => _actions;
    public KVCreatureFrameCheckerMgr getFrameCheckerMgr() => _checkers;
    public KVCharacterMoveStateMachine? getMoveStateMachine() => _moveMachine;
    public _AKVBasicActionStateMachine? getActionStateMachine() => _actionMachine;
    public KVCreatureBoneMgr? getBoneMgr() => _bones;

    public _AKVCharacterEventDealer? getEventDealer() => _eventDealer;
    public void regEventDealer(_AKVCharacterEventDealer? dealer) => _eventDealer = dealer;
    public void regMovementFactory(_IActionMovementFactory? factory) => _movementFactory = factory;
    public ActionMovementInfo? popMovementFactory() => _movementFactory?.popMovementInfo();

    /// <summary>Calls when the creature has started; at once if it has.</summary>
    public void regInitedDelegate(Action? callback)
    {
        if (_isInited)
            callback?.Invoke();
        else
            _onInited += callback;
    }

    public void Update()
    {
        isVisible = _wasDrawn;
        _wasDrawn = false;
        displayController.frameCheck();
        _animations.checkAnimationDisableList();
        _actionMachine?.checkCurState();
        _checkers.dealCheck();
        if (_targetRotation != Transform.Rotation && _turnRate > 0)
            Transform.Rotation = Quaternion.Slerp(Transform.Rotation, _targetRotation, MathF.Min(1, _turnRate * (float)Time.Delta));
        if (_parent is not { IsRunning: true })
            StepMoves();
        _eventDealer?.onUpdate();
    }

    public void LateUpdate()
    {
        for (var i = 0; i < _laterEvents.Count; i++)
            _laterEvents[i].eventObj.lateActiveEvent(_laterEvents[i].animationSession, this);
        _laterEvents.Clear();
        _checkers.dealLaterCheck();
    }

    /// <summary>Takes the events of its clips to the sessions that play them.</summary>
    [Callable]
    public void onKVAnimationEvent(MixEvent animationEvent)
    {
        if (animationEvent is not { State.Name: var name, Value: _AKVSOBaseEvent due })
            return;
        if (!int.TryParse(name.Split('_')[0], out var serialize))
            Debug.LogError("KVAnimationEvent err, get sesion id err! animationState Name; " + name);
        else if (_animations.getAnimationSession(serialize) is { } session)
        {
            due.activeEvent(session, this);
            if (due.needLaterActive())
                _laterEvents.Add(new(due, session));
        }
    }

    /// <summary>Ends all that it does and wears, and its children too. The object stays.</summary>
    public void discard()
    {
        _children.ToList().ForEach(static child => child.discard());
        unregMoveFromParentControl();
        _moveMachine?.resetState(new KVNoneCharacterMoveState(this));
        _actionMachine?.resetState(new KVNoneActionState(this));
        _actions.discard();
        _animations.discard();
        additionObjMgr.discard();
        _checkers.discard();
        _bones?.discard();
        _laterEvents.Clear();
    }

    protected abstract _AKVBasicActionStateMachine _createCharacterActionStateMachine();

    protected override void OnCreate()
    {
        // The skeleton is told from what is attached by being there first.
        _ = (additionObjMgr, Mixer, Object.AddMissingComponent<Figure>());
        foreach (var figure in Object.GetInChildren<Figure>(includeInactive: true))
            figure.WillDraw += () => _wasDrawn = true;
    }

    protected override void OnStart()
    {
        _mover = Object.AddMissingComponent<CapsuleMover>();
        _bones = new(this);
        _bones.resetBones();
        _moveMachine = new(this);
        _actionMachine = _createCharacterActionStateMachine();
        _moveMachine.init();
        var waiting = _onInited;
        _isInited = true;
        _onInited = null;
        waiting?.Invoke();
    }

    // What it left standing in the world would outlive it. Its children go on by themselves.
    protected override void OnDestroy()
    {
        unregMoveFromParentControl();
        additionObjMgr.discard();
    }

    void StepMoves()
    {
        _moveMachine?.onUpdate();
        for (var i = 0; i < _children.Count; i++)
            _children[i].StepMoves();
    }
}

/// <summary>A creature that is steered here.</summary>
[TemplateComponent]
public sealed class KVCreatureControl : _AKVBasicCreatureControl
{
    protected override _AKVBasicActionStateMachine _createCharacterActionStateMachine() => new KVCharacterActionStateMachine(this);
}

/// <summary>A creature that shows what another player's does.</summary>
[TemplateComponent]
public sealed class KVOtherPlayerControl : _AKVBasicCreatureControl
{
    protected override _AKVBasicActionStateMachine _createCharacterActionStateMachine() => new KVOtherPlayerActionStateMachine(this);
}
