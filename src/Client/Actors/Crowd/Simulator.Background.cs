using System.Numerics;

namespace Client.Actors;

// While one step is worked out beside the frames, the agents are shown moving as the step before has it.
public sealed partial class Simulator
{
    const float FirstTimeStep = 0.5f, Reserve = 0.05f, Deadline = 0.5f;

    static readonly Static<Machine> s_machine = new(static () => new());

    Clock _clock = new();
    bool _isRunning, _tells;

    /// <summary>Has a step executed beside the main thread.</summary>
    public Action<IThreadPoolWorkItem> Runner { get; init; } = static step => ThreadPool.UnsafeQueueUserWorkItem(step, preferLocal: false);

    /// <summary>A step in the background was too late once; that holds until the game is ended.</summary>
    public bool isForceUsingSyn => s_machine.Value.WasLate;

    /// <summary>Whether <see cref="advance"/> steps within the frame; then there are no shown positions.</summary>
    public bool isSynchronous { get => field || isForceUsingSyn; init; } = Environment.ProcessorCount < 2;

    public void activeDebugInfo(bool isOn) => _tells = isOn;

    /// <summary>Steps the crowd in the way that suits this machine. To be called once a frame.</summary>
    public void advance(float deltaTime)
    {
        if (isSynchronous)
        {
            setTimeStep(deltaTime);
            doStep();
        }
        else
            doUpdate(deltaTime);
    }

    /// <summary>Once a frame: moves what is shown, and starts the next step when it is due.</summary>
    public void doUpdate(float deltaTime)
    {
        // How many frames pass while time stands still is left to chance.
        if (deltaTime <= 0)
            return;
        _clock.Now += deltaTime;
        if (_isRunning && _step.IsDone)
        {
            _isRunning = false;
            _clock.StepTook = _clock.Now - _clock.StepBegan;
            Publish();
        }
        if (!_isRunning && _clock.ShownUntil < _clock.Now)
            StartStep(deltaTime);
        foreach (var agent in _agents)
            agent.showPosition += agent.ShownVelocity * deltaTime;
        if (_isRunning && _clock.Now - _clock.StepBegan > Deadline)
            GiveUp();
    }

    void StartStep(float deltaTime)
    {
        var isFirst = _globalTime < 0.001f;
        _clock.ShownUntil = _globalTime;
        if (_timeStep < _clock.StepTook)
            Retime(_clock.StepTook + Reserve, "调整");
        if (_clock.IsStretched)
            Retime(MathF.Max(_clock.StepTook + Reserve, _preferTimeStep), "重新 调整");
        _clock.IsStretched = isFirst || _globalTime < _clock.Now;
        if (_clock.IsStretched)
            Retime(isFirst ? FirstTimeStep : _clock.Now - _globalTime + 2 * _timeStep, "追赶");
        foreach (var agent in _agents)
            if (!agent.isRemoved)
                agent.ShownVelocity = isFirst ? agent.prefVelocity : Catching(agent, _globalTime - _clock.Now + deltaTime);
        _isRunning = true;
        _clock.StepBegan = _clock.Now;
        if (_tells)
            Log.Info($"[RVO]doSimulatorStep timestep:{_timeStep},{_globalTime},{_clock.Now}");
        Begin();
        _step.HoldTime();
        Runner(_step);
    }

    /// <summary>
    /// Steps don't end with frames. Shown at the step's own velocity, agents would drift off their places and into each other.
    /// </summary>
    static Vector2 Catching(Agent agent, float secondsLeft)
    {
        var way = agent.position - agent.showPosition;
        var fastest = MathF.Max(agent.maxSpeed, agent.velocity.Length());
        return secondsLeft <= 0 || fastest == 0 ? agent.velocity : way / MathF.Max(secondsLeft, way.Length() / fastest);
    }

    void Retime(float seconds, string why)
    {
        _timeStep = seconds;
        if (_tells)
            Log.Info($"[RVO]{why} timestep:{_timeStep},{_clock.StepTook},{_preferTimeStep}");
    }

    /// <summary>From now on steps are done within the frame, and go on from where the agents are seen.</summary>
    void GiveUp()
    {
        s_machine.Value.WasLate = true;
        Abandon();
        foreach (var agent in _agents)
            agent.position = agent.showPosition;
    }

    void Abandon()
    {
        if (_isRunning)
        {
            _step = new CrowdStep();
            _isRunning = false;
        }
    }

    /// <summary>In seconds of the frames.</summary>
    struct Clock()
    {
        public float Now, StepBegan, StepTook = UsualTimeStep;

        /// <summary>The end of the step that is being shown.</summary>
        public float ShownUntil;

        /// <summary>The step is longer than usual, for this once.</summary>
        public bool IsStretched;
    }

    sealed class Machine
    {
        public bool WasLate;
    }
}
