namespace Client.Core;

/// <summary>Base of what owns a machine and ticks it by <see cref="deal"/>, once a frame.</summary>
public abstract class FSMBase : _IKVBaseMonoTask
{
    public fsm.Machine? stateMachine { get; protected set; }

    public virtual void Init() => stateMachine ??= new fsm.Machine();
    public virtual void StartFSM() => stateMachine?.Start();
    public void RestartFSM() => stateMachine?.Restart();
    public void StopFSM() => stateMachine?.Stop();
    public void deal() => stateMachine?.Tick();

    public void discard()
    {
        stateMachine = null;
        _onDiscard();
    }

    protected abstract void _onDiscard();
}
