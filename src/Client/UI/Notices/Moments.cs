namespace Client.UI;

/// <summary>
/// What has the player's eyes, such as a talk or the blow that decides a fight. All that comes unasked waits for its end: notices,
/// banners, tips and the story's next words.
/// </summary>
public sealed class Moments : PTBSingleton<Moments>
{
    /// <summary>Seconds in which what follows, such as a result, can begin before what has waited.</summary>
    const double Breath = 0.3;

    readonly List<Scope> _all = [];

    /// <summary>When the next of those who wait may come.</summary>
    double _nextTurn;

    public bool IsOn => _all.Count > 0;

    bool IsCalm => !IsOn && !ZRUINoticeMgr.instance.IsShowingAny && ZRGUIQueueMgr.instance.IsAtRest && Time.Now >= _nextTurn;

    /// <summary>For what shows itself without a notice: waits until nothing else is being shown. Each has a turn of its own.</summary>
    public async Task Calm(Scope life)
    {
        do
        {
            await life.Until(() => IsCalm);
            await life.Wait(Breath);
        }
        while (!IsCalm);
        HoldTurn(Breath);
    }

    /// <summary>For so many seconds all others wait that show themselves without a notice.</summary>
    public void HoldTurn(double seconds) => _nextTurn = Math.Max(_nextTurn, Time.Now + seconds);

    internal void Add(Scope life)
    {
        _all.Add(life);
        if (_all.Count == 1)
            WinMsg.SendMsg(WinMsgType.ON_MOMENT, true);
        life.Token.Register(() => Remove(life));
    }

    void Remove(Scope life)
    {
        if (!_all.Remove(life) || IsOn)
            return;
        WinMsg.SendMsg(WinMsgType.ON_MOMENT, false);
        ZRUINoticeMgr.instance.dealTryPopNotice();
    }
}

public static class MomentWays
{
    /// <summary>Until the scope ends, nothing that comes unasked covers what the player is watching.</summary>
    public static void TakeEyes(this Scope life) => Moments.instance.Add(life);
}
