/*
 * Sets up two armies of Fighters in one crowd simulator and steps them until a side has nobody
 * left. The constructor musters both hosts, and Update does nothing until every actor is loaded.
 * Each step first gives orders to both sides, then updates the actors, the crowd and the actors'
 * late pass. Blows come back through Struck to Hurt, and deaths through OnDead to Bury, which
 * lowers the counts that IsOver reads. The fallen stay in the lists, so index 0 remains the leader
 * throughout.
 */
using System.Numerics;

namespace Client.Devtools;

/// <summary>Two hosts of 170 that run at each other along z and fight until one is gone.</summary>
public sealed class Melee : IDisposable
{
    const int Files = 17, Ranks = 10;
    const float MusterSeconds = 1.5f, LyingSeconds = 5;

    static readonly AgentSettings s_ours = new(4, 5, 1, 1, 1.3f, 3), s_theirs = new(1, 5, 1, 1, 0.3f, 3);

    /// <summary>
    /// Static fields are set in the order they are written, so a row that copies another by "with"
    /// has to stand after it.
    /// </summary>
    static readonly Arms
        s_sword = new(EModelType.MODEL_3D_GPUSKIN, 1000, 1, Health: 90, Damage: 10, Reach: 0.8f, Room: 0.4f),
        s_spear = s_sword with { Sub = 2, Reach = 1.3f },
        s_bow = s_sword with { Sub = 3, Health = 50, Damage = 6, Reach = 2.6f, Interval = 1.1f },
        s_flat = s_spear with { Type = EModelType.MODEL_2D, Main = 1003, Sub = 1 },
        s_general = new(EModelType.MODEL_3D, 1001, 1, Health: 12000, Damage: 1200, Reach: 1.5f, Room: 0.8f, Interval: 1.7f),
        s_warlord = s_general with { Sub = 2, Damage = 300, Room = 1 };

    /// <summary>
    /// The fixed seed gives fighters the same paces and first delays in each battle, as long as
    /// they are enlisted in the same order.
    /// </summary>
    readonly Random _random = new(1);
    readonly List<Fighter> _all = [];

    public Melee(Vector3 ours, Vector3 theirs, Simulator crowd)
    {
        // Must be set before Muster, because Enlist hands Crowd to each mover.
        Crowd = crowd;
        Muster(Ours, ours, Vector3.UnitZ, s_general);
        Muster(Theirs, theirs, -Vector3.UnitZ, s_warlord);
    }

    /// <summary>Told what a blow has cost the enemy's leader.</summary>
    public event Action<int>? BossHit;

    public Simulator Crowd { get; }

    /// <summary>The leader first.</summary>
    public List<Fighter> Ours { get; } = [];
    public List<Fighter> Theirs { get; } = [];

    /// <summary>Since all were there.</summary>
    public float Seconds { get; private set; }

    /// <summary>Blows cost nothing, so that it can be measured for as long as one likes.</summary>
    public bool IsEndless { get; set; }

    public int OursLeft { get; private set; } = Files * Ranks;
    public int TheirsLeft { get; private set; } = Files * Ranks;
    public bool IsOver => OursLeft == 0 || TheirsLeft == 0;

    public void Update(float deltaTime)
    {
        // Seconds == 0 means that the battle has not begun. Once the first step is counted,
        // loading is no longer asked about.
        if (deltaTime <= 0 || Seconds == 0 && !_all.TrueForAll(static fighter => fighter.Actor.isLoaded))
            return;
        Seconds += deltaTime;
        Command(Ours, Theirs, deltaTime);
        Command(Theirs, Ours, deltaTime);
        foreach (var fighter in _all)
            fighter.Actor.update(deltaTime);
        // The crowd is shared, so it advances once per step, after both hosts have their orders
        // and before any lateUpdate.
        Crowd.advance(deltaTime);
        foreach (var fighter in _all)
        {
            fighter.Actor.lateUpdate(deltaTime);
            fighter.Actor.checkIsInRiver();
        }
    }

    public void Dispose()
    {
        _all.ForEach(static fighter => fighter.Actor.Dispose());
        Crowd.Clear();
    }

    void Muster(List<Fighter> host, Vector3 front, Vector3 ahead, Arms leader)
    {
        for (var i = 0; i < Files * Ranks; i++)
        {
            var (rank, file) = Math.DivRem(i, Files);
            // The first match wins, so the order of the cases matters. A host gets 1 leader, 1
            // flat fighter, 32 spears from ranks 0 and 1, 85 swords from ranks 2 to 6 and 51 bows
            // from the last three.
            var arms = (i, rank) switch
            {
                (0, _) => leader,
                (1, _) => s_flat,
                (_, < 2) => s_spear,
                (_, < 7) => s_sword,
                _ => s_bow
            };
            // Files are centred on the front, and odd ranks shift by half a file to stand in the
            // gaps. For i = 20, rank 1 and file 3 give x = (3 - 8 + 0.5) * 1.25 = -5.625, at 1.3
            // behind the front.
            var inRank = front + Vector3.UnitX * (file - Files / 2 + rank % 2 * 0.5f) * 1.25f - ahead * rank * 1.3f;
            var place = i == 0 ? front + ahead * 3 : inRank;
            host.Add(Enlist(arms, place, ahead, isOurs: host == Ours));
        }
        _all.AddRange(host);
    }

    Fighter Enlist(Arms arms, Vector3 place, Vector3 ahead, bool isOurs)
    {
        var fighter = new Fighter(arms, _random);
        var actor = fighter.Actor;
        var mover = new QxActorMoveDealer_RVO(Crowd, isOurs || arms.Type == EModelType.MODEL_3D ? s_ours : s_theirs);
        actor.setActorPos(place);
        actor.setMoveDealer(mover);
        // The radius is only ever lowered to the fighter's room, never raised to it.
        if (mover.getRadius() > arms.Room)
            mover.setRadius(arms.Room);
        actor.regLoadDoneDelegate(() =>
        {
            actor.actorView!.setRelation(isOurs);
            actor.setVirtualDirection(ahead);
            actor.DoPrepare();
            actor.setAnimRandomTime();
        });
        actor.OnDead += _ => Bury(fighter, isOurs);
        fighter.Struck += Hurt;
        return fighter;
    }

    void Command(List<Fighter> host, List<Fighter> foes, float deltaTime)
    {
        // The dead are passed over for orders but still timed, and hasDiscard keeps this loop from
        // disposing of an actor again in later steps.
        foreach (var fighter in host)
            if (!fighter.Actor.IsAlive)
            {
                fighter.SecondsDead += deltaTime;
                if (fighter.SecondsDead > LyingSeconds && !fighter.Actor.hasDiscard)
                    fighter.Actor.Dispose();
            }
            else if (IsOver)
                Cheer(fighter.Actor);
            else if (Seconds > MusterSeconds)
                fighter.Fight(deltaTime, host, foes);
    }

    static void Cheer(QXActor actor)
    {
        // Command calls this in each step after the end, so without this check the victory would
        // start over every time.
        if (actor.state == QXActor.EActorFSMState.Win)
            return;
        actor.DoWin();
        actor.setAnimRandomTime();
    }

    void Hurt(Fighter striker, Fighter struck)
    {
        // The warlord is left to the general as long as that one lives.
        if (IsEndless || struck == Theirs[0] && striker != Ours[0] && Ours[0].Actor.IsAlive)
            return;
        struck.Actor.DoTakeDamage(striker.Arms.Damage, needHit: false);
        if (struck == Theirs[0])
            BossHit?.Invoke(striker.Arms.Damage);
    }

    void Bury(Fighter fallen, bool isOurs)
    {
        // Takes the fallen off its foe's count of hunters; otherwise that foe would go on seeming
        // crowded to those who seek a target.
        fallen.Forget();
        if (isOurs)
            OursLeft--;
        else
            TheirsLeft--;
    }
}
