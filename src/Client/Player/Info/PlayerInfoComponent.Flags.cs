namespace Client.Player;

// What this client keeps in the player's parameters: marks of what has been seen, and switches, many in one number.
partial class PlayerInfoComponent
{
    /// <summary>What the server hasn't answered yet, the oldest first.</summary>
    readonly Queue<(EPlayerParam Param, Func<long, long> Change)> _changes = new();

    public void SetParam(EPlayerParam param, long value) => Change(param, _ => value);

    internal void SetFlag(EPlayerParam param, int flag, bool isOn) =>
        Change(param, isOn ? value => value | 1L << flag : value => value & ~(1L << flag));

    void Change(EPlayerParam param, Func<long, long> change)
    {
        _changes.Enqueue((param, change));
        var value = _changes.Where(one => one.Param == param).Aggregate(playerInfo[param], static (value, one) => one.Change(value));
        Send(new GC2GS_004_008_ReqSetParam((int)param, value));
    }

    [Listen(WinMsgType.ON_SWITCH_FLAG)]
    void OnParamAnswered() => _changes.TryDequeue(out _);
}
