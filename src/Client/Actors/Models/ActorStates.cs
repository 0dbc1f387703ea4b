using static Client.Actors.EActorState;

namespace Client.Actors;

/// <summary>Lets a template name another move for a state, such as "shoot" for an archer's attack.</summary>
public sealed class GpuSkinAniState
{
    public EActorState state;
    public string aniName = "";
}

/// <summary>How each kind of model shows a state.</summary>
public static class ActorStates
{
    /// <param name="Trigger">For models with an animator; they ignore a state that has none.</param>
    /// <param name="Move">Of the rig. Whether it repeats is said here, whatever the rig says.</param>
    /// <param name="Pictures">Flat figures have pictures of six states only.</param>
    public sealed record Row(string? Trigger, string? Move, WrapMode Wrap, EActorState Pictures);

    static readonly Dictionary<EActorState, Row> s_rows = new()
    {
        [IDLE] = new("Idle", "idle", WrapMode.Loop, IDLE),
        [RUN] = new("Run", "run", WrapMode.Loop, RUN),
        [RUN_IDLE] = new(null, "runidle", WrapMode.Loop, RUN_IDLE),
        [ATTACK] = new("Attack", "attack", WrapMode.Loop, ATTACK),
        [BOSS_MOVE] = new("AttackRun", "attackrun", WrapMode.Loop, RUN),
        [FAIL] = new("FailRun", "failrun", WrapMode.Loop, RUN),
        [BOSS_HURT] = new("Hurt", "hurt", WrapMode.Once, IDLE),
        [BLOCK] = new(null, "block", WrapMode.Once, IDLE),
        [WIN] = new("Win", "win", WrapMode.Loop, WIN),
        [DEATH] = new("Death", "death", WrapMode.Once, DYING),
        [DEATH_LEFT] = new(null, "deathleft", WrapMode.Once, DYING),
        [DEATH_RIGHT] = new(null, "deathright", WrapMode.Once, DYING),
        [DYING] = new(null, null, WrapMode.Once, DYING),
        [CONTROL] = new(null, null, WrapMode.Loop, IDLE),
        [NONE] = new(null, null, WrapMode.Loop, IDLE),
    };

    public static int Count => s_rows.Count;

    /// <summary>Null for a number that is no state.</summary>
    public static Row? Of(EActorState state) => s_rows.GetValueOrDefault(state);

    /// <summary>The states for which the rig has a move, idle first.</summary>
    /// <param name="own">Of a state that is named twice, the last counts.</param>
    public static Dictionary<EActorState, RigClip> MovesOf(Rig? rig, List<GpuSkinAniState> own)
    {
        var moves = new Dictionary<EActorState, RigClip>();
        foreach (var (state, row) in s_rows)
            if ((own.FindLast(one => one?.state == state)?.aniName ?? row.Move) is { } name && rig?.Find(name) is { Clip: var clip } move)
                moves[state] = move with
                {
                    Clip = new Clip
                    {
                        Name = clip.Name,
                        Length = clip.Length,
                        Events = clip.Events,
                        Wrap = row.Wrap,
                    },
                };
        return moves;
    }

    /// <summary>
    /// Makes a fighter of an animator: it stays in each state until another is asked for, and only recovers from a hit by itself.
    /// </summary>
    public static void Teach(Animator animator, List<GpuSkinAniState> own)
    {
        var moves = MovesOf(animator.Object.GetInChildren<Figure>(includeInactive: true).FirstOrDefault()?.Rig, own);
        if (animator.Machine != null || !moves.ContainsKey(IDLE))
            return;
        var states = moves.Where(static move => s_rows[move.Key].Trigger != null)
            .Select(static move => new AnimatorState(s_rows[move.Key].Trigger!, move.Value.Clip.Name)).ToList();
        var rest = states[0].Name;
        animator.Clips = [.. moves.Values.Select(static move => move.Clip)];
        animator.Machine = new AnimatorMachine
        {
            States = states,
            Transitions =
            [
                .. states.Select(state => new AnimatorTransition("", state.Name, state.Name) { Restarts = state.Name != rest }),
                new AnimatorTransition(s_rows[BOSS_HURT].Trigger!, rest),
            ],
        };
    }
}
