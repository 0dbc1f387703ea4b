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
    readonly Scope _clock = new();

    double _since;

    public bool IsOn => _all.Count > 0;

    /// <summary>It comes with a window or place of its own, and not with what the player does where they are.</summary>
    public bool IsOpening => IsOn && !ZRGUIQueueMgr.instance.IsAtRest;

    /// <summary>The clerk, or the power that has just changed.</summary>
    static bool IsTelling => QXGame.instance.isInTutorial || GGUIWndPlayerPowerTips.instance.IsTelling;

    bool IsCalm => !IsOn && !ZRUINoticeMgr.instance.IsShowingAny && ZRGUIQueueMgr.instance.IsAtRest;

    /// <summary>For what shows itself without a notice. Goes on at once if nothing else is being shown.</summary>
    public async Task Calm(Scope life)
    {
        while (!IsCalm)
        {
            await life.Until(() => IsCalm);
            await life.Wait(Breath);
        }
    }

    /// <summary>The same for a mere remark: it breaks into no guide, and lets the player's deed show first what it has brought.</summary>
    public async Task Lull(Scope life)
    {
        do
        {
            await life.Until(static () => !IsTelling);
            await life.Wait(Breath);
            await Calm(life);
        }
        while (IsTelling);
    }

    /// <summary>For what gives way to a moment: it comes again after that, unless the scope that is returned ends before.</summary>
    public Scope ComeAgain(Scope life, Action show)
    {
        var held = life.Inner();
        held.Run(async () =>
        {
            await Calm(held);
            show();
        });
        return held;
    }

    /// <summary>For what has come in at that time: only a moment of its own lets it be seen at once.</summary>
    public bool Covers(double time) => !ZRGUIQueueMgr.instance.IsAtRest || IsOn && time < _since;

    internal void Add(Scope life)
    {
        _all.Add(life);
        if (_all.Count == 1)
        {
            _since = Time.Real;
            WinMsg.SendMsg(WinMsgType.ON_MOMENT, true);
        }
        life.Token.Register(() => Remove(life));
    }

    void Remove(Scope life)
    {
        if (!_all.Remove(life) || IsOn)
            return;
        WinMsg.SendMsg(WinMsgType.ON_MOMENT, false);
        // Another may follow from the way out of this one.
        _clock.Run(async () =>
        {
            await _clock.Until(static () => ZRGUIQueueMgr.instance.IsAtRest);
            ZRUINoticeMgr.instance.dealTryPopNotice();
        });
    }
}

public static class MomentWays
{
    /// <summary>Until the scope ends, nothing that comes unasked covers what the player is watching.</summary>
    public static void TakeEyes(this Scope life) => Moments.instance.Add(life);
}
