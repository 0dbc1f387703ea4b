namespace Client.Resources;

/// <summary>Lets work begin in its order, as much at a time as there is room for. What is larger than that is done alone.</summary>
sealed class Turns(int maxRunning, long maxBytes)
{
    readonly Queue<(long Bytes, TaskCompletionSource Turn)> _waiting = [];
    long _bytes;
    int _running;

    /// <summary>Bytes that may be in work on this machine.</summary>
    public static long MemoryLimit => (World.Current.Device.MemoryMB switch { < 721 => 10L, <= 1024 => 30, <= 1720 => 50, _ => 200 }) << 20;

    /// <summary>Ends when it is the caller's turn, which lasts until <see cref="End"/>.</summary>
    public Task Begin(long bytes)
    {
        var turn = new TaskCompletionSource();
        _waiting.Enqueue((bytes, turn));
        Next();
        return turn.Task;
    }

    public void End(long bytes)
    {
        _running--;
        _bytes -= bytes;
        Next();
    }

    /// <summary>Who still waits gets no turn.</summary>
    public void CancelWaiting()
    {
        var waiting = _waiting.ToArray();
        _waiting.Clear();
        foreach (var (_, turn) in waiting)
            turn.SetCanceled();
    }

    void Next()
    {
        while (_waiting.TryPeek(out var next) && (_running == 0 || _running < maxRunning && _bytes + next.Bytes <= maxBytes))
        {
            _waiting.Dequeue();
            _running++;
            _bytes += next.Bytes;
            next.Turn.SetResult();
        }
    }
}
