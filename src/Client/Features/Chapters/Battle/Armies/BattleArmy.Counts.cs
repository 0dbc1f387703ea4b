namespace Client.Features.Chapters;

// Blows do no damage of their own. Each pulls the count that is shown towards the server's, and takes the difference out of the actors.
partial class BattleArmy
{
    /// <summary>So many actors outlive any fight that isn't lost.</summary>
    const int Survivors = 6;

    readonly float _totalTime;
    double _startTime;
    bool _isSettled;

    public event Action<long>? OnNowArmyNumChanged;

    public long OriginArmyNum { get; private set; }

    /// <summary>What is shown.</summary>
    public long NowArmyNum { get; private set; }

    /// <summary>What the server has left it; 0 until that is known.</summary>
    public long FinalArmyNum { get; private set; }

    public void setStartFightTime(long finalArmyNum)
    {
        FinalArmyNum = finalArmyNum;
        _startTime = Time.Now;
        _isSettled = false;
    }
    public void takeBowOnHit(long dieNum) => NowArmyNum -= dieNum;
    public void setResult()
    {
        NowArmyNum = FinalArmyNum;
        _isSettled = true;
    }

    public void updateArmyNum(long armyOriginNum, long armyFinalNum)
    {
        OriginArmyNum = armyOriginNum;
        FinalArmyNum = armyFinalNum;
        updateActorsBlood();
    }

    public void updateArmyOriginAndNowNum(long newValue)
    {
        OriginArmyNum = NowArmyNum = newValue;
        updateActorsBlood();
    }

    /// <summary>What the count should be by now.</summary>
    public long updateTargetArmyNum() =>
        QXMath.Lerp(OriginArmyNum, FinalArmyNum, _totalTime > 0 ? (float)((Time.Now - _startTime) / _totalTime) : 1);

    /// <summary>Hands the living the soldiers that none of them stands for.</summary>
    public void updateActorsBlood()
    {
        var alive = Actors.FindAll(static actor => actor.IsAlive);
        var missing = NowArmyNum - alive.Sum(static actor => actor.HP);
        if (missing <= 0 || alive.Count == 0)
            return;
        var share = missing / alive.Count + 1;
        var budget = NowArmyNum;
        foreach (var actor in alive)
        {
            budget -= share;
            actor.setHP(actor.HP + Math.Clamp(budget, 0, share));
            if (budget <= share)
                break;
        }
    }

    /// <summary>A volley costs half of the losses that are to come. It fells half of the actors at most, and wounds the others.</summary>
    public void TakeVolley()
    {
        var budget = (NowArmyNum - FinalArmyNum) / 2;
        var standing = GetAliveActorCount();
        var spared = Math.Max(Survivors, standing / 2);
        foreach (var actor in Actors.Where(static actor => actor.IsAlive))
        {
            var isLast = actor.HP >= budget;
            var loss = standing > spared ? actor.HP : actor.HP - 1;
            if (isLast)
                loss = budget;
            takeBowOnHit(loss);
            actor.DoTakeDamage(loss, needHit: false);
            budget -= loss;
            if (!actor.IsAlive)
                standing--;
            if (isLast)
                break;
        }
    }

    public void ActorOnAttack(QXActor actor)
    {
        if (!actor.IsAlive)
            return;
        var target = updateTargetArmyNum();
        if (target == 0)
            Fell(actor);
        else if (GetAliveActorCount() > Survivors)
            NowArmyNum = Wound(actor, NowArmyNum == 0 ? actor.HP : NowArmyNum - target) is not 0 and var removed
                ? Math.Max(NowArmyNum - removed, target)
                : NowArmyNum;
        else
            WearDown(target);
        OnNowArmyNumChanged?.Invoke(NowArmyNum);
    }

    public void ActorOnHit(QXActor actor)
    {
        if (!actor.IsAlive)
            return;
        var target = updateTargetArmyNum();
        if (target == 0)
            Fell(actor);
        // The fall of the last one has settled the count.
        else if (Wound(actor, NowArmyNum - target) is var removed && !_isSettled)
            NowArmyNum -= removed;
        OnNowArmyNumChanged?.Invoke(NowArmyNum);
    }

    /// <returns>What it has lost.</returns>
    static long Wound(QXActor actor, long loss)
    {
        var before = actor.HP;
        actor.setHP(before - loss);
        return before - actor.HP;
    }

    void Fell(QXActor actor)
    {
        NowArmyNum -= actor.HP;
        actor.setHP(0);
    }

    void WearDown(long target)
    {
        var due = NowArmyNum - target;
        var removed = 0L;
        var left = 0L;
        foreach (var actor in Actors)
            if (actor.IsAlive && removed != due)
            {
                removed += Wound(actor, Math.Min(due - removed, actor.HP - 1));
                left += actor.HP;
            }
        NowArmyNum = left <= Survivors ? target : Math.Max(NowArmyNum - removed, target);
    }
}
