namespace fsm;

/// <summary>The outermost state, which its owner ticks once a frame.</summary>
public class Machine : State
{
    public enum MachineState { Running, Paused, Stopping, Stopped }

    bool _isUpdating, _startsAgain;

    public override Machine? machine => this;

    /// <summary>Logs which states are entered and left.</summary>
    public bool logDebugInfo { get; set; }

    public Action? onStart { get; set; }
    public Action? onStop { get; set; }

    /// <summary>Answers states that ask which one they should be in.</summary>
    public Func<State, State>? checkCurState { get; set; }
    public Func<bool>? forceDealAni { get; set; }

    public MachineState machineState { get; private set; } = MachineState.Stopped;

    /// <summary>Stands for what was there before the first state.</summary>
    public State startState { get; } = new();

    public void Start()
    {
        if (machineState is not (MachineState.Stopping or MachineState.Stopped))
            return;
        // The states of the tick that runs have to be gone first.
        _startsAgain = machineState == MachineState.Stopping;
        if (_startsAgain)
            return;
        machineState = MachineState.Running;
        onStart?.Invoke();
        EnterFirst(startState);
    }

    /// <summary>Takes effect at the end of the tick if one runs. No state is told.</summary>
    public void Stop()
    {
        _startsAgain = false;
        if (machineState == MachineState.Stopped)
            return;
        machineState = MachineState.Stopping;
        if (!_isUpdating)
            ProcessStop();
    }

    public void Restart()
    {
        Stop();
        Start();
    }

    public void Pause() => machineState = MachineState.Paused;
    public void Resume() => machineState = MachineState.Running;

    public void Tick()
    {
        if (machineState is MachineState.Paused or MachineState.Stopped)
            return;
        _isUpdating = true;
        try
        {
            CheckConditions();
            OnAction();
            UpdateTransitions();
        }
        finally
        {
            _isUpdating = false;
            if (machineState == MachineState.Stopping)
                ProcessStop();
        }
    }

    void ProcessStop()
    {
        ClearCurrentStatesRecursively();
        onStop?.Invoke();
        machineState = MachineState.Stopped;
        if (_startsAgain)
            Start();
    }
}
