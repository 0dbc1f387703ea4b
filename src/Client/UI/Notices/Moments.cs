namespace Client.UI;

/// <summary>What comes to the player unasked. In general it waits for those that stand behind it here.</summary>
public enum ERank
{
    /// <summary>Could as well be missed, such as a banner over what the player does.</summary>
    REMARK,

    /// <summary>Lines that rise and tell what the player has got.</summary>
    GAIN,

    /// <summary>A notice: opens a window of its own.</summary>
    NEWS,

    /// <summary>What the player is in the middle of, such as a campaign: only urgent news breaks into it.</summary>
    ERRAND,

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

    public bool IsOn => Has(ERank.MOMENT);

    /// <summary>It comes with a window or place of its own, and not with what the player does where they are.</summary>
    public bool IsOpening => IsOn && !Queue.IsAtRest;

    /// <summary>Something short is being told, for which even the next step of a guide waits.</summary>
    public bool IsTelling => Has(ERank.GAIN) || !IsOn && Has(ERank.REMARK);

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
    bool IsCalm => !IsOn && !HasNews && !HasNewsNext && Queue.IsAtRest;

    /// <summary>It opens as soon as the gains have risen.</summary>
    bool HasNewsNext => Has(ERank.GAIN) && ZRUINoticeMgr.instance.Waiting.Any(static one => one.canCurShow);

    /// <summary>Not even one that follows another may open.</summary>
    public bool HoldsNotices(bool isUrgent) => IsOn || Has(ERank.GAIN) || !isUrgent && Has(ERank.ERRAND);

    public bool Has(ERank rank) => _holds.Exists(one => one.Rank == rank && one.IsSeen?.Invoke() != false);

    /// <summary>Whether one of that rank may be seen now.</summary>
    public bool Lets(ERank rank) => rank switch
    {
        ERank.REMARK => IsCalm && !Has(ERank.GAIN) && !Has(ERank.GUIDE) && !Has(ERank.REMARK),
        ERank.NEWS => IsPlaceOpen && !HoldsNotices(isUrgent: false) && !HasNews,
        ERank.URGENT_NEWS => IsPlaceOpen && !HoldsNotices(isUrgent: true) && !Has(ERank.URGENT_NEWS),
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

    /// <summary>For what a moment has kept from the player.</summary>
    /// <returns>Ends once it is shown, or keeps it from them for good.</returns>
    public Scope AfterMoment(Scope life, Action show)
    {
        var held = life.Inner();
        held.Run(async () =>
        {
            await Calm(held);
            await held.Until(() => !Has(ERank.GAIN));
            held.End();
            show();
        });
        return held;
    }

    /// <summary>For what has come in at that time: it is for the eyes of whoever hasn't gone on to another window or place since.</summary>
    public bool Covers(double time) => !Queue.IsAtRest || _holds.Exists(one => one.Rank == ERank.MOMENT && time < one.Opened);

    internal void Add(Scope life, ERank rank, Func<bool>? isSeen)
    {
        var hold = new Hold(rank, isSeen, Queue.IsAtRest ? 0 : Time.Real);
        var isFirst = rank == ERank.MOMENT && !IsOn;
        _holds.Add(hold);
        if (isFirst)
            WinMsg.SendMsg(WinMsgType.ON_MOMENT, true);
        life.Token.Register(() => Remove(hold));
    }

    void Remove(Hold hold)
    {
        if (!_holds.Remove(hold) || hold.Rank is not (ERank.MOMENT or ERank.GAIN) || Has(hold.Rank))
            return;
        if (hold.Rank == ERank.MOMENT)
            WinMsg.SendMsg(WinMsgType.ON_MOMENT, false);
        // Another may follow from the way out of this one.
        _clock.Run(async () =>
        {
            await _clock.Until(static () => Queue.IsAtRest);
            ZRUINoticeMgr.instance.dealTryPopNotice();
        });
    }

    /// <param name="IsSeen">False while the player has gone on to another view from it; always seen without one.</param>
    /// <param name="Opened">When it came with a window or place of its own; 0 for what happens where the player is.</param>
    sealed record Hold(ERank Rank, Func<bool>? IsSeen, double Opened);
}

public static class MomentWays
{
    /// <summary>Until the scope ends, nothing that comes unasked covers what the player is watching.</summary>
    public static void TakeEyes(this Scope life) => life.HoldEyes(ERank.MOMENT);

    /// <summary>The same, and the player can only watch: the back key is off, and a guide steps aside.</summary>
    public static void TakeStage(this Scope life)
    {
        life.TakeEyes();
        ZRGUIQueueMgr.instance.CloseRollBack();
        life.Token.Register(static () => ZRGUIQueueMgr.instance.OpenRollBack());
    }

    /// <summary>Until the scope ends, what the rank goes before has to wait.</summary>
    public static void HoldEyes(this Scope life, ERank rank, Func<bool>? isSeen = null) => Moments.instance.Add(life, rank, isSeen);
}
