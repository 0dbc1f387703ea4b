namespace Client.Player;

// Switches that the server keeps for the player, many in one number.
partial class PlayerInfoComponent
{
    /// <summary>Changes that the server hasn't answered yet, the oldest first.</summary>
    readonly Queue<(EPlayerParam Param, int Flag, bool IsOn)> _changes = new();

    internal void SetFlag(EPlayerParam param, int flag, bool isOn)
    {
        _changes.Enqueue((param, flag, isOn));
        var value = playerInfo[param];
        foreach (var change in _changes)
            if (change.Param == param)
                value = change.IsOn ? value | 1L << change.Flag : value & ~(1L << change.Flag);
        ZRGSClientListener.sendMsgByLog(new GC2GS_004_008_ReqSetParam((int)param, value));
    }

    [Listen(WinMsgType.ON_SWITCH_FLAG)]
    void OnFlagAnswered() => _changes.TryDequeue(out _);
}
