/*
 * Carries the model of a hunt actor and moves and animates it through a small state machine. The
 * root object holds the position and a holder below it the turn, with the borrowed model under
 * that. A user gives it a model with set3DModel, calls Init, orders states, and calls tick each
 * frame, which is what makes a run advance. Clear ends the state and returns the model, so that
 * the view can be used again.
 */
using System.Numerics;

namespace Client.Features.Hunting;

public enum EHuntingActorState { None, Idle, Move, Attack }

/// <summary>What is seen of an actor of the hunt. It stands, runs straight to a place, or attacks.</summary>
public sealed partial class HuntingActorView
{
    /// <summary>
    /// Near is compared with squared distances: 0.001 stands for about 0.03 units of length.
    /// </summary>
    const float UsualSpeed = 10, FadePart = 0.1f, Near = 0.001f;

    readonly StateMachine<EHuntingActorState> _states = new(EHuntingActorState.None);
    readonly SceneObject _holder = new("3D_model");
    GActorIndex? _modelIndex;
    Vector3 _goal;
    float _speed = UsualSpeed, _scale = 1;

    /// <summary>Lives as long as one attack.</summary>
    Scope? _attack;

    public HuntingActorView()
    {
        _holder.Transform.PutOn(Trans);
        // Only Move has work in each tick. Leaving Attack by whatever order ends its scope, so
        // that its wait can't later push a newer state back to Idle.
        _states.Add(EHuntingActorState.Idle, enter: _ => playAnimation(EHuntingActorState.Idle))
            .Add(EHuntingActorState.Move, enter: _ => playAnimation(EHuntingActorState.Move), lateUpdate: Step)
            .Add(EHuntingActorState.Attack, enter: args => Attack((bool)args[0]!), exit: () => _attack?.End());
    }

    public SceneObject gameObject { get; } = new("Actor");
    public Transform Trans => gameObject.Transform;
    public Vector3 RealPos { get; private set; }
    public EHuntingActorState State => _states.State;
    public Actor3DMono? monoActor { get; private set; }
    public Animator? animator => monoActor.Exists() ? monoActor.animator ?? monoActor.Object.Get<Animator>() : null;

    public void Init(float modelScale)
    {
        setScale(modelScale);
        gameObject.Active = true;
        setVisable(true);
    }

    public void SetName(string name) => gameObject.Name = name;
    public void setMoveSpeed(float speed) => _speed = speed;
    /// <summary>
    /// RealPos is the place that Step reckons from, so moving Trans alone doesn't change where a
    /// run goes on.
    /// </summary>
    public void setPosition(Vector3 place) => Trans.Position = RealPos = place;
    public void setScale(float scale) => setScale(scale, scale);
    public void refreshModelScale() => setScale(_scale);
    public float getModelScale() => monoActor?.Transform.LocalScale.X ?? 0;
    public Transform getRotationTransform() => monoActor == null ? Trans : _holder.Transform;
    public Transform getModelTransform() => monoActor?.Transform ?? Trans;
    public Vector3 getModelPosition() => getModelTransform().Position;
    public void setModelPosition(Vector3 place) => monoActor?.Transform.Position = place;
    public float getAnimSpeed() => animator?.Speed ?? 1;
    public void ChageAnimSpeed(float speed) => animator?.Speed = speed;
    public void animatorInt(string name, int value) => animator?.SetInt(name, value);
    public void setBool(string name, bool value) => animator?.SetBool(name, value);
    public float getLengthByName(string name) => animator?.LengthOf(name) ?? 0;

    public void setScale(float normal, float y)
    {
        // Without a model the scale is neither applied nor remembered, so it has to be set after
        // set3DModel.
        if (monoActor == null)
            return;
        // Only the normal scale is remembered; refreshModelScale uses it for y as well.
        _scale = normal;
        monoActor.Transform.LocalScale = new(normal, y, normal);
    }

    /// <summary>Turns it to look at the place.</summary>
    public void setDestDirection(Vector3 place)
    {
        // A place as good as its own gives no direction to look in, so the holder then keeps its
        // turn.
        if (monoActor != null && Vector3.DistanceSquared(place, Trans.Position) > Near)
            _holder.Transform.LookAt(place);
    }

    public void playAnimation(EHuntingActorState state)
    {
        // None has no clip of its own: what the animator was playing isn't changed by it.
        if (state != EHuntingActorState.None)
            animator?.CrossFadeByPart(
                state switch
                {
                    EHuntingActorState.Idle => "idle",
                    EHuntingActorState.Move => "run",
                    _ => "attack",
                },
                FadePart);
    }

    public void changeNoneState() => _states.Change(EHuntingActorState.None);
    public void changeIdleState() => _states.Change(EHuntingActorState.Idle);

    /// <summary>Ignored while it attacks.</summary>
    public void changeAttackState(bool once) => _states.Change(EHuntingActorState.Attack, once);

    public void changeMoveState(Vector3 goal)
    {
        // Passing through None ends a running attack and lets Move be entered afresh, even when it
        // is already running to another goal.
        changeNoneState();
        _goal = goal;
        _states.Change(EHuntingActorState.Move);
    }

    public void tick() => _states.LateUpdate((float)Time.Delta);

    public void set3DModel(GActorIndex? index, Actor3DMono? model)
    {
        // Gives the former model back first. If the new one is null, the view is left without a
        // model.
        clearModel();
        if (model == null)
            return;
        _modelIndex = index;
        monoActor = model;
        _speed = UsualSpeed;
        model.Transform.PutOn(_holder.Transform);
        model.Object.Active = true;
        // Has to follow PutOn, which has just set the model's scale to one.
        refreshModelScale();
    }

    public void clearModel()
    {
        // A model that no longer exists isn't handed to the cache, but the references to it are
        // dropped all the same.
        if (monoActor.Exists())
            Actor3DMonoCacheMgr.instance.pushBack3DCacheItem(_modelIndex, monoActor);
        monoActor = null;
        _modelIndex = null;
        // The next model starts unturned instead of taking over where this one looked.
        _holder.Transform.LocalRotation = Quaternion.Identity;
    }

    public void Clear()
    {
        // Ends an attack while the model is still there, and only then lets the model go.
        changeNoneState();
        clearModel();
        gameObject.Active = false;
        setVisable(false);
    }

    public void discard()
    {
        // Returns the model to its cache before the root is destroyed, since the model hangs below
        // that root.
        Clear();
        gameObject.Destroy();
    }

    void Step(float seconds)
    {
        var way = _goal - RealPos;
        var reach = _speed * seconds;
        // With speed 10 and a tick of 0.05 s the reach is 0.5: from 3 away it goes on to 2.5 away,
        // from 0.3 away it lands exactly on the goal. The first case also covers a goal where it
        // already stands, whose zero way can't be normalized.
        setPosition(way.Length() <= reach ? _goal : RealPos + Vector3.Normalize(way) * reach);
        if (Vector3.DistanceSquared(RealPos, _goal) < Near)
            changeIdleState();
    }

    void Attack(bool once)
    {
        playAnimation(EHuntingActorState.Attack);
        var attack = new Scope();
        _attack = attack;
        attack.Run(async () =>
        {
            // Lasts as long as the clip that playAnimation has started, so both must use the same
            // name. Without an animator the length is 0.
            await attack.Wait(getLengthByName("attack"));
            // Idle comes between two blows because an attack order is ignored during an attack.
            // The change also ends this scope; the next blow makes its own. With once false this
            // repeats until another state is ordered.
            changeIdleState();
            if (!once)
                changeAttackState(once: false);
        });
    }
}
