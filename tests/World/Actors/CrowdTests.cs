/*
 * Tests the crowd simulation at three levels: the Simulator and its agents, the dealer that moves
 * one actor through it, and the manager that walks agents to goals and reports arrivals. Steps
 * that would run in the background go into a queue in tests that use Held, and run when
 * FinishSteps is called. A test can thus make a step late, or let it end after the crowd was
 * cleared, without depending on threads. Distances between agents and their way per frame are the
 * main measures.
 */
using System.Numerics;
using Engine;

namespace Tests;

public sealed class CrowdTests : PumpTest
{
    const float Frame = 1 / 60f;

    /// <summary>
    /// Two agents of radius 0.5 touch at distance 1, and speed 3 allows 0.05 a frame. The neighbour
    /// test repeats the distance of 4 and the limit of 10, so change them together.
    /// </summary>
    static readonly AgentSettings s_soldier = new(
        neighborDist: 4, maxNeighbors: 10, timeHorizon: 1, timeHorizonObst: 1, radius: 0.5f, maxSpeed: 3);

    readonly Queue<IThreadPoolWorkItem> _steps = new();

    /// <summary>Its steps in the background wait until the test lets them run.</summary>
    Simulator Held() => new() { isSynchronous = false, Runner = _steps.Enqueue };

    void FinishSteps()
    {
        // Steps that are queued while others run are taken as well.
        while (_steps.TryDequeue(out var step))
            step.Execute();
    }

    static Agent Add(Simulator crowd, Vector2 place, Vector2 wish = default)
    {
        var agent = crowd[crowd.addAgent(place, s_soldier)];
        agent.prefVelocity = wish;
        return agent;
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(true, 3)]
    [InlineData(false, 1)]
    public void Two_blocks_pass_through_each_other_without_overlap_or_jump(bool isSynchronous, int workers)
    {
        var crowd = isSynchronous ? new Simulator { isSynchronous = true } : Held();
        crowd.SetNumWorkers(workers);
        // Rows are 1.8 apart and each is shifted by another 0.13. Opposing agents are therefore
        // never exactly in line, which would leave no side to prefer. The blocks begin at -14 to
        // -6.8 and 7 to 14.2 and have to change sides.
        var agents = Enumerable.Range(0, 60)
            .Select(i => Add(crowd, new(i % 6 * 1.8f + i / 6 * 0.13f, i / 6 * 1.8f + (i < 30 ? -14 : -2))))
            .ToList();
        var goals = agents.ConvertAll(agent => agent.position + new Vector2(0, agent.id < 30 ? 30 : -30));
        // With background steps the shown position is what must be smooth, so that one is measured
        // and steered by.
        Vector2 Seen(Agent agent) => isSynchronous ? agent.position : agent.showPosition;
        var closest = float.MaxValue;
        var longest = 0f;
        for (var frame = 0; frame < 1500; frame++)
        {
            var before = agents.ConvertAll(Seen);
            // The wish has length 3 until the goal is nearer than 1 and then shrinks with the
            // distance: 1.5 at 0.5, and zero at the goal. This lets agents settle without
            // overshooting.
            foreach (var agent in agents)
                agent.prefVelocity = (goals[agent.id] - Seen(agent)) * 3 / MathF.Max(1, Vector2.Distance(goals[agent.id], Seen(agent)));
            crowd.advance(Frame);
            // The queue is empty in synchronous mode, so this does nothing there.
            FinishSteps();
            longest = MathF.Max(longest, agents.Max(agent => Vector2.Distance(Seen(agent), before[agent.id])));
            closest = MathF.Min(
                closest,
                agents.Min(one => agents.Where(other => other != one).Min(other => Vector2.Distance(Seen(one), Seen(other)))));
        }
        // Contact is at 1, so a slight squeeze to 0.85 is accepted. The upper bound proves that
        // the blocks really met.
        Assert.InRange(closest, 0.85f, 1.1f);
        Assert.InRange(longest, 0, 3.01f * Frame);
        Assert.All(agents, agent => Assert.True(Vector2.Distance(Seen(agent), goals[agent.id]) < 0.3f));
    }

    [Fact]
    public void Neighbours_are_the_nearest_within_sight_and_never_the_removed()
    {
        var crowd = new Simulator();
        // The fixed seed gives the same places in each run.
        var random = new Random(3);
        var agents = Enumerable.Range(0, 200).Select(_ => Add(crowd, new Vector2(random.NextSingle(), random.NextSingle()) * 30)).ToList();
        for (var id = 0; id < 200; id += 3)
            crowd.removeAgent(id);
        agents.RemoveAll(static agent => agent.isRemoved);
        foreach (var agent in agents)
        {
            float Distance(Agent other) => Vector2.Distance(other.position, agent.position);
            // The expected list is found by comparing with all remaining agents. Order counts too,
            // nearest first. No step has run, so the query cannot rely on one.
            Assert.Equal(
                agents.Where(other => other != agent && Distance(other) < 4).OrderBy(Distance).Take(10),
                crowd.getAgentNeighbors(agent.id).Select(static near => near.Neighbor));
        }
    }

    /// <summary>
    /// Agents in the same place give no direction to part in, yet after five steps they must be
    /// about two radii apart.
    /// </summary>
    [Fact]
    public void Two_in_one_spot_part()
    {
        var crowd = new Simulator();
        var one = Add(crowd, default);
        var other = Add(crowd, default);
        for (var i = 0; i < 5; i++)
            crowd.doStep();
        Assert.InRange(Vector2.Distance(one.position, other.position), 0.99f, 2);
    }

    [Fact]
    public void Ids_are_used_again_once_and_wrong_ones_are_logged()
    {
        var crowd = new Simulator();
        Assert.Equal(["Error: [RVO]未设置默认agent，请检"], Logged(() => Assert.Equal(-1, crowd.addAgent(default))));
        crowd.setAgentDefaults(s_soldier);
        Assert.Equal((0, 1), (crowd.addAgent(default), crowd.addAgent(default)));
        // The second removal must not free the id again. If it did, both of the next agents would
        // get 0, where 0 and then the new id 2 are expected.
        crowd.removeAgent(0);
        crowd.removeAgent(0);
        Assert.Equal((0, 2, 0.5f), (crowd.addAgent(Vector2.One), crowd.addAgent(default), crowd[0].radius));
        Assert.Equal(["Error: [RVO]_agentId:3不合"], Logged(() => crowd.removeAgent(3)));
    }

    [Fact]
    public void Steps_grow_when_they_are_slow_and_catch_up_when_they_are_behind()
    {
        var crowd = Held();
        var lengths = new List<float>();
        foreach (var seconds in (float[])[0.02f, 0.02f, 0.3f, 0.46f, 0.02f])
        {
            crowd.doUpdate(seconds);
            // The length is read before the held steps run, so each entry is what that update
            // left. The second step is still waiting during the third update.
            lengths.Add(MathF.Round(crowd.getTimeStep(), 2));
            // The second one is slow.
            if (lengths.Count != 2)
                FinishSteps();
        }
        Assert.Equal([0.5f, 0.1f, 0.1f, 1.82f, 0.1f], lengths);
    }

    [Fact]
    public void A_late_step_ends_the_background_for_good_and_nobody_jumps()
    {
        var crowd = Held();
        var agent = Add(crowd, default, Vector2.UnitX);
        // No held step runs during these 40 frames. The agent must still end at 41/60, so no
        // frame's movement is lost or made twice.
        for (var i = 0; i < 40; i++)
            crowd.advance(Frame);
        FinishSteps();
        crowd.advance(Frame);
        Assert.Equal(41 * Frame, agent.position.X, 0.001f);
        // A new crowd that asks for background steps still answers synchronous, so the switch
        // outlives the crowd that caused it.
        Assert.True(Held().isSynchronous);
    }

    [Fact]
    public void What_a_step_of_the_last_battle_finds_reaches_nobody_in_the_next()
    {
        var crowd = Held();
        var mover = new QxActorMoveDealer_RVO(crowd, s_soldier);
        mover.init(new QXActor(1, default, null, 1, 0, 0, 0));
        mover.setTargetPos(new Vector3(9, 0, 0), 3, Frame);
        crowd.doUpdate(Frame);
        // The step begun by the last update is still queued when the crowd is cleared, and it runs
        // only after a new agent has been added.
        crowd.Clear();
        var agent = Add(crowd, Vector2.One);
        FinishSteps();
        // The dealer still refers to an agent of the cleared crowd. If the newcomer has the same
        // id, neither a new speed nor the disposal may touch it.
        mover.setSpeed(9);
        mover.dispose();
        // This dealer was never given an actor, so its radius must reach nobody.
        new QxActorMoveDealer_RVO(crowd, s_soldier).setRadius(7);
        crowd.doUpdate(Frame);
        Assert.Equal((Vector2.One, 3, 0.5f, 0), (agent.position, agent.maxSpeed, agent.radius, crowd.getGlobalTime()));
    }

    [Fact]
    public void Eight_reach_their_places_and_tell_it_once_and_a_follower_stops_when_its_leader_is_gone()
    {
        var moves = new RVOMoveManager();
        moves.init(4, 8, 1, 1, 0.5f, 3, default);
        // Places lie on a ring of radius 4, 45 degrees apart, and repeat after 8. Going to i + 3
        // sends all walkers across the middle together.
        static Vector3 Place(int i) => Vector3.Transform(new Vector3(0, 2, 4), Angles.FromEuler(Vector3.UnitY * 45 * i));
        var walkers = Enumerable.Range(0, 8).Select(i => new Walker(i, Place(i))).ToList();
        foreach (var walker in walkers)
        {
            moves.addAgent(walker, 0.5f);
            moves.moveAgentTo(walker, Place((int)walker.uId + 3), Call($"{walker.uId}"));
        }
        Walk(600);
        // Arrival order is left open, but each walker must report exactly once.
        Assert.Equal(Enumerable.Range(0, 8).Select(static i => $"{i}"), Calls.Order());
        Assert.All(walkers, walker => Assert.Equal(0, Vector3.Distance(Place((int)walker.uId + 3), walker.Place), 0.001f));

        moves.moveAgent(0, Place(3));
        moves.followTarget(1, 0, followDistance: 1.5f);
        Walk(120);
        moves.removeAgent(0);
        var leader = walkers[0].Place;
        var follower = walkers[1].Place;
        Walk(60);
        // Place(4) is about 3.06 from Place(3), where the leader stood. Stopping 1.5 short of a
        // leader who had stayed would take the follower only about 1.6, so more than 3 shows that
        // he went after a moving one.
        Assert.True(Vector3.Distance(follower, Place(4)) > 3);
        Assert.Equal((leader, follower), (walkers[0].Place, walkers[1].Place));

        // Nobody waits for one who is gone, and nobody walks around him.
        moves.moveAgentTo(0, default, Call("gone"));
        moves.moveAgentTo(1, leader, Call("there"));
        Walk(200);
        // The first eight calls are the arrivals on the ring. The order for the removed agent is
        // also answered, so its caller does not wait for ever.
        Assert.Equal(["gone", "there"], Calls[8..]);

        void Walk(int frames)
        {
            for (var i = 0; i < frames; i++)
                moves.update(Frame);
        }
    }

    /// <summary>
    /// Plays the part of a game object: the manager reads its place and speed and writes the new
    /// place back, which the next update then reads.
    /// </summary>
    sealed class Walker(long id, Vector3 start) : _IRVOMoveAgent
    {
        public long uId => id;
        public Vector3 Place { get; private set; } = start;

        public float getSpeed() => 2;
        public Vector3 getLoomPos() => Place;
        public void onLoomPosChg(Vector3 pos) => Place = pos;
        public void onDirectionChg(Vector3 direction) { }
    }
}
