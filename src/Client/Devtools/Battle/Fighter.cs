using System.Numerics;

namespace Client.Devtools;

/// <summary>What one kind of fighter of the sample battle is like.</summary>
/// <param name="Reach">From where it strikes.</param>
/// <param name="Room">The radius that it needs in the crowd.</param>
public sealed record Arms(EModelType Type, int Main, int Sub, int Health, int Damage, float Reach, float Room, float Interval = 0.85f);

/// <summary>Gives one actor its orders: it seeks a foe whom few others have chosen, waits behind its comrades, and strikes.</summary>
public sealed class Fighter
{
    const float ThinkSeconds = 0.25f, Speed = 3, Shuffle = 0.5f;

    /// <summary>A foe counts as so many metres farther away for each comrade who is after him.</summary>
    const float Crowding = 0.8f;

    readonly float _pace;
    Fighter? _foe;
    float _untilThought, _nextBlow;
    int _hunters;
    bool _isHeldUp;

    public Fighter(Arms arms, Random random)
    {
        Arms = arms;
        Actor = new QXActor(
            arms.Main, arms.Type, new GActorIndex(arms.Main, arms.Sub), arms.Health, arms.Reach, arms.Interval, attackTriggerTime: 0.45f);
        _pace = 0.88f + 0.24f * random.NextSingle();
        _untilThought = ThinkSeconds * random.NextSingle();
        Actor.setStandardMoveSpeed(Speed);
        Actor.setMoveAnimSpeedMul(_pace);
        Actor.setAttackAnimSpeedMul(_pace * Speed / Shuffle);
        Actor.OnAttack += _ => Strike();
    }

    /// <summary>Told whom it hits.</summary>
    public event Action<Fighter, Fighter>? Struck;

    public Arms Arms { get; }
    public QXActor Actor { get; }
    public float SecondsDead { get; set; }

    public void Fight(float deltaTime, List<Fighter> comrades, List<Fighter> foes)
    {
        _untilThought -= deltaTime;
        if (_untilThought <= 0)
        {
            _untilThought += ThinkSeconds;
            Think(comrades, foes);
        }
        // It keeps looking at its foe, and steps up when he gives way.
        if (Actor.IsAttacking && _foe != null)
            Actor.setDestPos(Actor.pos + Actor.pos.DirectionTo(_foe.Actor.pos) * MathF.Max(0.02f, Gap(_foe)));
    }

    public void Forget() => Choose(null);

    void Think(List<Fighter> comrades, List<Fighter> foes)
    {
        if (!Actor.IsAttacking || _foe is not { Actor.IsAlive: true })
            Seek(foes);
        if (_foe == null)
            return;
        if (Gap(_foe) < (Actor.IsAttacking ? 0.9f : 0.45f))
        {
            _nextBlow = Actor.IsAttacking ? _nextBlow : Actor.AttackTriggerTime;
            Actor.SetMoveSpeed(Shuffle);
            Actor.DoAttack(_foe.Actor, once: false, needMove: true);
            return;
        }
        var way = Actor.pos.DirectionTo(_foe.Actor.pos);
        var wasRunning = Actor.IsMoving && !_isHeldUp;
        var speed = MathF.Min(Math.Clamp(1 + Gap(_foe), 1, Speed * _pace), SpeedBehind(comrades, way));
        _isHeldUp = speed < 2 * Shuffle;
        // Those who can't get through edge towards the wings.
        Actor.DoMoveToPosition(_isHeldUp ? Actor.pos + 3 * way + Vector3.UnitX * MathF.Sign(Actor.pos.X) * 2 : _foe.Actor.pos);
        Actor.SetMoveSpeed(_isHeldUp ? Shuffle : speed);
        if (Actor.isStateValid(EActorState.RUN_IDLE))
            Actor.playAnimation(_isHeldUp ? EActorState.RUN_IDLE : EActorState.RUN, Vector3.Zero);
        if (wasRunning == _isHeldUp)
            Actor.setAnimRandomTime();
    }

    void Seek(List<Fighter> foes)
    {
        Choose(null);
        Fighter? best = null;
        var least = float.MaxValue;
        foreach (var foe in foes)
        {
            // Leaders seek each other.
            var cost =
                Vector3.Distance(Actor.pos, foe.Actor.pos)
                + Crowding * foe._hunters
                - (Arms.Type == EModelType.MODEL_3D && foe.Arms.Type == Arms.Type ? 20 : 0);
            if (foe.Actor.IsAlive && cost < least)
            {
                best = foe;
                least = cost;
            }
        }
        Choose(best);
    }

    void Choose(Fighter? foe)
    {
        _foe?._hunters -= 1;
        _foe = foe;
        foe?._hunters += 1;
    }

    /// <summary>As fast as it can be without treading on the heels of a comrade.</summary>
    float SpeedBehind(List<Fighter> comrades, Vector3 way)
    {
        var most = float.MaxValue;
        foreach (var comrade in comrades)
        {
            var between = comrade.Actor.pos - Actor.pos;
            var room = Arms.Room + comrade.Arms.Room;
            var ahead = Vector3.Dot(between, way);
            if (ahead > 0
                && comrade.Actor is { IsAlive: true, MoveSpeed: > 0 and var speed }
                && between.LengthSquared() - ahead * ahead < 0.7f * room * room)
                most = MathF.Min(most, speed + 1.5f * (ahead - room - 0.35f));
        }
        return most;
    }

    float Gap(Fighter foe) => Vector3.Distance(Actor.pos, foe.Actor.pos) - foe.Arms.Room - Arms.Reach;

    void Strike()
    {
        if (Actor.attackingTime < _nextBlow || _foe == null)
            return;
        _nextBlow =
            Actor.AttackTriggerTime + Arms.Interval * (MathF.Floor((Actor.attackingTime - Actor.AttackTriggerTime) / Arms.Interval) + 1);
        Struck?.Invoke(this, _foe);
    }
}
