namespace Client.UI;

/// <summary>What comes to the player unasked. In general it waits for those that stand behind it here.</summary>
public enum ERank
{
    /// <summary>Could as well be missed, such as a banner over what the player does.</summary>
    REMARK,

    /// <summary>A notice: opens a window of its own.</summary>
    NEWS,

    /// <summary>A notice that opens over others, or lets none open over it.</summary>
    URGENT_NEWS,

    GUIDE,

    /// <summary>What the player is watching, such as a talk or the blow that decides a fight.</summary>
    MOMENT,
}

/// <summary>Decides what may come to the player unasked, by what holds their eyes already.</summary>
public sealed class Moments : PTBSingleton<Moments>
{
    /// <summary>The system by which a guide switches the back key off.</summary>
    public const int GuideRollBack = 1;

    /// <summary>Seconds in which what follows, such as a result, can begin before what has waited.</summary>
    const double Breath = 0.3;

    readonly List<Hold> _holds = [];
    readonly Scope _clock = new();

    double _since;

    public bool IsOn => Has(ERank.MOMENT);

    /// <summary>It comes with a window or place of its own, and not with what the player does where they are.</summary>
    public bool IsOpening => IsOn && !Queue.IsAtRest;

    /// <summary>Whether any notice may open, be it over or after another.</summary>
    public bool LetsNotices => !IsOn && IsPlaceOpen;

    static ZRGUIQueueMgr Queue => ZRGUIQueueMgr.instance;

    /// <summary>Stage and scene are ready, and let notices in.</summary>
    static bool IsPlaceOpen =>
        KVGameStageCore.instance.curGameStage is _AT_GameStage { isInited: true, canShowNotice: true }
        && _A_UIScene.curUIScene is { isInited: true, canShowNotice: true };

    /// <summary>A question, a story or a show has the word.</summary>
    static bool IsGameTelling =>
        MesMgr.instance.IsShowing || Queue._lastNode is { IsStory: true } || Queue.IsRollBackClosedBesides(GuideRollBack);

    bool HasNews => Has(ERank.NEWS) || Has(ERank.URGENT_NEWS);
    bool IsCalm => !IsOn && !HasNews && Queue.IsAtRest;

    public bool Has(ERank rank) => _holds.Exists(one => one.Rank == rank && one.IsSeen?.Invoke() != false);

    /// <summary>Whether one of that rank may be seen now.</summary>
    public bool Lets(ERank rank) => rank switch
    {
        ERank.REMARK => IsCalm && !Has(ERank.GUIDE) && !Has(ERank.REMARK),
        ERank.NEWS => LetsNotices && !HasNews,
        ERank.URGENT_NEWS => LetsNotices && !Has(ERank.URGENT_NEWS),
        // It teaches within a moment, and steps aside for what the player's deed has brought.
        ERank.GUIDE => !HasNews && !IsGameTelling,
        _ => true,
    };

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
            await life.Until(() => Lets(ERank.REMARK));
            await life.Wait(Breath);
        }
        while (!Lets(ERank.REMARK));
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
    public bool Covers(double time) => !Queue.IsAtRest || IsOn && time < _since;

    internal void Add(Scope life, ERank rank, Func<bool>? isSeen)
    {
        var hold = new Hold(rank, isSeen);
        var isFirst = rank == ERank.MOMENT && !IsOn;
        _holds.Add(hold);
        if (isFirst)
        {
            _since = Time.Real;
            WinMsg.SendMsg(WinMsgType.ON_MOMENT, true);
        }
        life.Token.Register(() => Remove(hold));
    }

    void Remove(Hold hold)
    {
        if (!_holds.Remove(hold) || hold.Rank != ERank.MOMENT || IsOn)
            return;
        WinMsg.SendMsg(WinMsgType.ON_MOMENT, false);
        // Another may follow from the way out of this one.
        _clock.Run(async () =>
        {
            await _clock.Until(static () => Queue.IsAtRest);
            ZRUINoticeMgr.instance.dealTryPopNotice();
        });
    }

    /// <param name="IsSeen">False while the player has gone on to another view from it; always seen without one.</param>
    sealed record Hold(ERank Rank, Func<bool>? IsSeen);
}

public static class MomentWays
{
    /// <summary>Until the scope ends, nothing that comes unasked covers what the player is watching.</summary>
    public static void TakeEyes(this Scope life) => life.HoldEyes(ERank.MOMENT);

    /// <summary>Until the scope ends, what the rank goes before has to wait.</summary>
    public static void HoldEyes(this Scope life, ERank rank, Func<bool>? isSeen = null) => Moments.instance.Add(life, rank, isSeen);
}
