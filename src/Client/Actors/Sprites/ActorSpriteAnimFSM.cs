/*
 * Chooses what a flat figure plays from a wished action and a direction. The setters for these
 * only note them; when conditions are checked, the current state asks getCurAniState for its
 * target and checkForceDealAni for a forced restart, both hung on the machine by the constructor.
 * It then has the machine leave and enter states, and entering plays the animation that the state
 * registered with the ActorSpriteModel when it was built.
 */
using static Client.Actors.EActorState;

namespace Client.Actors;

/// <summary>Has a state for each pair of an action and a direction. What is wished takes effect with the next tick.</summary>
public sealed class ActorSpriteAnimFSM : FSMBase
{
    readonly Dictionary<(EActorState, EAnimDirection), ActorSpriteAnimFSMState> _states = [];
    readonly ActorSpriteModel _model;
    EActorState _wish = IDLE;
    bool _isForced;

    public ActorSpriteAnimFSM(ActorSpriteModel model, EAnimDirection defaultDirection)
    {
        _model = model;
        direction = defaultDirection;
        // Has to come before the loop, which hands stateMachine to each state as its parent.
        Init();
        // These six are the values that ActorStates gives as Pictures, so a wish for DEATH ends up
        // at DYING, and one for BOSS_MOVE at RUN.
        foreach (var action in (ReadOnlySpan<EActorState>)[IDLE, RUN, ATTACK, DYING, WIN, RUN_IDLE])
            for (var way = EAnimDirection.DOWN; way <= EAnimDirection.DOWN_LEFT; way++)
                _states[(action, way)] = new(stateMachine!, model, action, way, isLoop: action is IDLE or RUN);
        stateMachine!.checkCurState = getCurAniState;
        stateMachine.forceDealAni = checkForceDealAni;
    }

    public EAnimDirection direction { get; private set; }
    public bool flip { get; private set; }

    public void SetActorState(EActorState state) => _wish = state;
    /// <summary>
    /// There is one wish, and the last call wins: SetAttack(true) followed by SetMove(false) leaves
    /// IDLE, not ATTACK.
    /// </summary>
    public void SetMove(bool move) => _wish = move ? RUN : IDLE;
    public void SetAttack(bool attack) => _wish = attack ? ATTACK : IDLE;
    public void SetDying(bool dying) => _wish = dying ? DYING : IDLE;
    public void SetWin(bool win) => _wish = win ? WIN : IDLE;
    public void SetPrepare(bool prepare) => _wish = prepare ? RUN_IDLE : IDLE;

    public void setDirection(EAnimDirection direction) => this.direction = direction;
    public bool CheckDirection(EAnimDirection direction) => direction == this.direction;

    /// <summary>Mirrors the pictures at once, or shows them as they are.</summary>
    public void setFlip(bool flip)
    {
        this.flip = flip;
        _model.setFlip(flip);
    }

    /// <summary>The next tick begins the state anew.</summary>
    public void setForceDealAni() => _isForced = true;

    /// <summary>
    /// Asking clears the flag, so one request restarts one state only.
    /// </summary>
    public bool checkForceDealAni()
    {
        var wasForced = _isForced;
        _isForced = false;
        return wasForced;
    }

    /// <summary>The state for the present wish and direction; the current one where there is none for them.</summary>
    public fsm.State getCurAniState(fsm.State current) =>
        _states.GetValueOrDefault((ActorStates.Of(_wish)?.Pictures ?? NONE, direction)) ?? current;

    protected override void _onDiscard()
    {
        foreach (var state in _states.Values)
            state.discard();
        _states.Clear();
    }
}

sealed class ActorSpriteAnimFSMState : fsm.State
{
    /// <summary>
    /// Read by the state that is entered next, to learn from which direction the figure turns.
    /// </summary>
    readonly EAnimDirection _direction;

    public ActorSpriteAnimFSMState(fsm.Machine machine, ActorSpriteModel model, EActorState animType, EAnimDirection direction, bool isLoop)
        : base(parent: machine)
    {
        _direction = direction;
        var id = ActorSpriteModel.AnimId(animType, direction);
        model.initAnim(id, animType, direction, isLoop);
        // A previous state that is null or of another class counts as direction NONE.
        onEnter = previous =>
            model.playAnim(id, animType, (previous as ActorSpriteAnimFSMState)?._direction ?? EAnimDirection.NONE, direction);
    }

    public override void CheckConditions()
    {
        if (machine is not { checkCurState: { } wanted, forceDealAni: { } isForced } owner)
            return;
        var target = wanted(this);
        // isForced stands first so that the flag is used up even when the target differs;
        // otherwise it would restart the new state at the next check. When forced with an
        // unchanged target, this same state is left and entered again.
        if (!isForced() && target == this)
            return;
        owner.ExitStates(target, this);
        owner.EnterStates(target, this);
    }
}
