namespace Client.Player;

public enum EZRUserState { NONE, IDLE, PVE }

/// <summary>What the player is doing, as the server tells it.</summary>
public abstract class _AZRBasePlayerState(EZRUserState state, long startTimeMs)
{
    static readonly Static<int[]> s_serial = new(static () => new int[1]);

    readonly double _made = Time.Real;

    public EZRUserState state { get; } = state;

    /// <summary>Counts the states, from 1 on.</summary>
    public long serialize { get; } = ++s_serial.Value[0];

    /// <summary>The server's time in seconds, when it began, and what has passed since that was told.</summary>
    public float statProcessTime => (float)(startTimeMs / 1000.0 + Time.Real - _made);

    public virtual void onEnterState() { }
    public virtual void onLeaveState(_AZRBasePlayerState newState) { }
    public virtual bool canChgToState(_AZRBasePlayerState newState) => true;
}

public sealed class ZRPlayerNoneState() : _AZRBasePlayerState(EZRUserState.NONE, 0);
public sealed class ZRPlayerIdleState(long startTimeMs) : _AZRBasePlayerState(EZRUserState.IDLE, startTimeMs);
public sealed class ZRPlayerPVEState(long startTimeMs) : _AZRBasePlayerState(EZRUserState.PVE, startTimeMs);

public sealed class ZRPlayerStateMachine
{
    public _AZRBasePlayerState curState { get; private set; } = new ZRPlayerNoneState();

    /// <returns>False if the state that holds doesn't let it.</returns>
    public bool tryChgToState(_AZRBasePlayerState newState)
    {
        if (!curState.canChgToState(newState))
            return false;
        resetState(newState);
        return true;
    }

    /// <summary>Changes it in any case.</summary>
    public void resetState(_AZRBasePlayerState? state = null)
    {
        state ??= new ZRPlayerNoneState();
        if (state == curState)
            return;
        curState.onLeaveState(state);
        curState = state;
        state.onEnterState();
    }
}

partial class ZRPlayer
{
    public static _AZRBasePlayerState _getClientState(EZRUserState state, long startTimeMs) =>
        state == EZRUserState.PVE ? new ZRPlayerPVEState(startTimeMs) : new ZRPlayerIdleState(startTimeMs);
}
