namespace Client.Features.Arena;

/// <summary>
/// Plays a match that the server has fought, step by step. It draws nothing and decides nothing. The fight, its countdowns
/// and the crowd follow its speed and its pause; walk-ins and what its listeners show keep their own time.
/// </summary>
public sealed partial class BattlePlayer
{
    public enum EBattleStep
    {
        NONE, INIT, FIRST_ROUND_INIT, ROUND_INIT, ROUND_DRINK, ROUND_START, ROUND_FIGHT, ROUND_WIN, NEXT_ROUND,
        ROUND_LOSE, WIN, LOSE, JUMP_ROUND, JUMP_BATTLE,
    }

    readonly StateMachine<EBattleStep> _steps = new(EBattleStep.NONE);
    readonly List<HeroUnit> _ours = [], _theirs = [];
    readonly _ITDPlayer _scene;
    List<BattleRound>? _rounds;
    _IUIPlayer? _screen;
    Scope? _playing;
    Scope _step = new();
    int _round, _line;

    public BattlePlayer(_ITDPlayer tdPlayer)
    {
        _scene = tdPlayer;
        _steps.Add(EBattleStep.NONE, update: _ => _steps.Change(EBattleStep.INIT));
        Add(EBattleStep.INIT, Begin);
        Add(EBattleStep.FIRST_ROUND_INIT, () => WalkIn(withOurs: true));
        Add(EBattleStep.ROUND_INIT, () => WalkIn(withOurs: false));
        Add(EBattleStep.ROUND_DRINK, Drink);
        Add(EBattleStep.ROUND_START, Announce);
        Add(EBattleStep.ROUND_FIGHT, BeginFight, Fight);
        Add(EBattleStep.ROUND_WIN, WinRound, CountDown);
        Add(EBattleStep.NEXT_ROUND, GoBack, _crowd.update);
        Add(EBattleStep.ROUND_LOSE, () => Celebrate(_theirs), CountDown);
        Add(EBattleStep.WIN, () => _screen?.showBattleWin());
        Add(EBattleStep.LOSE, () => _screen?.showBattleLose());
        Add(EBattleStep.JUMP_ROUND, SettleRound);
        Add(EBattleStep.JUMP_BATTLE, SettleBattle);
    }

    public EBattleStep Step => _steps.State;
    public bool isPlaying => _playing != null;
    public float timeScale { get; private set; } = 1;
    public BattleResult? battleResult { get; private set; }
    public int totalRoundCount => _rounds?.Count ?? 0;
    public BattleRound? currentRound => _rounds?.ElementAtOrDefault(_round);
    public BattleRound? nextRound => _rounds?.ElementAtOrDefault(_round + 1);
    public BattleTimeLine? currentTimeLine => currentRound?.timeLines.ElementAtOrDefault(_line);

    public void insertDiscData(FullBattle fullBattle)
    {
        _rounds = fullBattle.rounds;
        battleResult = fullBattle.result;
    }
    public void insertUIPlayer(_IUIPlayer? uiPlayer) => _screen = uiPlayer ?? _screen;
    public void setPlaySpeed(float speed) => timeScale = speed;

    /// <summary>Begins with the next frame, or goes on where it was paused.</summary>
    public void play()
    {
        if (!isPlaying && _rounds != null)
        {
            _playing = new Scope();
            _playing.EveryFrame(Tick);
        }
    }

    public void pause()
    {
        _playing?.End();
        _playing = null;
    }

    /// <summary>Clears the field and keeps the record.</summary>
    public void stop()
    {
        pause();
        _steps.Change(EBattleStep.NONE);
        Dismiss(_ours);
        Dismiss(_theirs);
    }

    public void restart()
    {
        stop();
        play();
    }

    public void discard()
    {
        stop();
        _rounds = null;
        _screen = null;
    }

    public void skipRound()
    {
        if (Step == EBattleStep.ROUND_FIGHT)
            _steps.Change(EBattleStep.JUMP_ROUND);
    }

    public void skipBattle() => _steps.Change(EBattleStep.JUMP_BATTLE);

    void Add(EBattleStep step, Action enter, Action<float>? update = null) => _steps.Add(step, _ =>
    {
        _step = new Scope();
        enter();
    }, () => _step.End(), update);

    /// <summary>What the present step waits for; it means nothing once the step is left.</summary>
    Action While(Action action)
    {
        var step = _step;
        return () =>
        {
            if (!step.IsEnded)
                action();
        };
    }

    Action Then(EBattleStep next) => While(() => _steps.Change(next));

    /// <summary>Goes on when each of them has called back, at once if there is none.</summary>
    void AfterAll<T>(List<T> things, Action<T, Action> start, EBattleStep next)
    {
        var left = things.Count + 1;
        var goOn = Then(next);
        things.ForEach(thing => start(thing, Done));
        Done();

        void Done()
        {
            if (--left == 0)
                goOn();
        }
    }

    void Tick()
    {
        var deltaTime = (float)Time.UnscaledDelta * timeScale;
        _steps.Update(deltaTime);
        foreach (var unit in _ours)
            unit.update(deltaTime);
        foreach (var unit in _theirs)
            unit.update(deltaTime);
    }

    HeroUnit? Unit(int indexId) => _ours.Find(unit => unit.indexId == indexId) ?? _theirs.Find(unit => unit.indexId == indexId);

    void Dismiss(List<HeroUnit> camp)
    {
        camp.ForEach(Dismiss);
        camp.Clear();
    }

    void Dismiss(HeroUnit unit)
    {
        _screen?.releaseHeadTip(unit.heroIndex);
        unit.discard();
    }
}
