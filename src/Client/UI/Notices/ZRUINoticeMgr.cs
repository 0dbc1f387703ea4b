namespace Client.UI;

/// <summary>
/// Shows notices one after another, when <see cref="Moments"/> lets it: the earliest one that can show, those with priority
/// first. One with priority may open over another that lets it.
/// </summary>
public sealed class ZRUINoticeMgr : PTBSingleton<ZRUINoticeMgr>
{
    readonly List<_AZRUINoticeDealer> _waiting = [], _showing = [];
    ArrivalSetting? _unseen;
    bool _isResumed;
    Action? _done;

    public bool IsShowingAny => _showing.Exists(static one => one.IsSeen);

    /// <summary>Those whose turn hasn't come.</summary>
    public IEnumerable<_AZRUINoticeDealer> Waiting => _waiting;

    /// <summary>One that has closed and yet counts as seen would keep all others from the player.</summary>
    public _AZRUINoticeDealer? Ghost => _showing.Find(static one => one.IsSeen && !one.IsOpen);

    ArrivalSetting Unseen
    {
        get
        {
            if (_unseen == null)
            {
                _unseen = new(ZRPlayer.instance.cid);
                _unseen.init();
            }
            return _unseen;
        }
    }

    public void addDealer(_AZRUINoticeDealer? dealer)
    {
        if (dealer == null || dealer.Subject is { } subject && IsWaiting(subject))
            return;
        _waiting.Add(dealer);
        if (dealer.Subject is Arrival arrival)
            Unseen.Add(arrival);
        QXTask.doInNextUpdate(() =>
        {
            if (Moments.instance.Lets(ERank.URGENT_NEWS))
                Start(priority: true);
            if (Moments.instance.Lets(ERank.NEWS))
                Start(priority: false);
            checkDone();
        });
    }

    /// <summary>For an arrival whose notice is added only after what the player is watching.</summary>
    public void Remember(Arrival arrival) => Unseen.Add(arrival);

    /// <summary>Announces again what was still to be shown when the player was last here.</summary>
    public void Resume()
    {
        if (_isResumed)
            return;
        _isResumed = true;
        var told = new HashSet<(EItemType, long)>();
        foreach (var arrival in Unseen.All.Where(one => !IsWaiting(one)).ToList())
            // What has come more than once, such as two levels, is told of together.
            if (told.Add((arrival.Type, arrival.Id)) && GainShows.Again(arrival) is { } notice)
                addDealer(notice);
            else
                Unseen.Remove(arrival);
    }

    /// <summary>Shows what waits, if it may be seen now.</summary>
    /// <param name="onDone">Runs as soon as no notice shows any more.</param>
    public void dealTryPopNotice(Action? onDone = null)
    {
        if (IsShowingAny)
            _done += onDone;
        else
            directDealTryPopNotice(onDone);
    }

    /// <summary>The same, also beside one that shows.</summary>
    public void directDealTryPopNotice(Action? onDone = null)
    {
        if (!Moments.instance.LetsNotices)
        {
            onDone?.Invoke();
            return;
        }
        _done += onDone;
        popNextNotice();
    }

    public void popNextNotice()
    {
        if (!Start(priority: true))
            Start(priority: false);
        checkDone();
    }

    /// <summary>Forgets all, as for a new login.</summary>
    public void clear()
    {
        _waiting.Clear();
        _showing.Clear();
        _unseen = null;
        _isResumed = false;
        _done = null;
    }

    async Task Show(_AZRUINoticeDealer dealer)
    {
        using var show = new Scope();
        show.HoldEyes(
            dealer.isPriorityDealer || !dealer.canPlayPriority ? ERank.URGENT_NEWS : ERank.NEWS,
            () => _showing.Contains(dealer) && dealer.IsSeen);
        try
        {
            await dealer.showNotice();
        }
        catch (Exception fault)
        {
            Log.Error(dealer.GetType().Name, fault);
        }
        // All may have been forgotten meanwhile.
        if (!_showing.Remove(dealer))
            return;
        Log.Guard(dealer.GetType().Name, dealer._onDealerDone);
        if ((IsShowing(priority: true) || !Start(priority: true)) && !IsShowing(priority: false))
            Start(priority: false);
        checkDone();
    }

    bool IsWaiting(object subject) => _waiting.Exists(one => subject.Equals(one.Subject));

    bool IsShowing(bool priority) => _showing.Exists(one => one.isPriorityDealer == priority && one.IsSeen);

    /// <summary>One that follows another doesn't ask again whether the place is open, but it breaks into no moment either.</summary>
    bool Start(bool priority)
    {
        if (Moments.instance.HoldsNotices(priority)
            || _waiting.Find(one => one.isPriorityDealer == priority && one.canCurShow) is not { } next)
            return false;
        _waiting.Remove(next);
        if (next.Subject is Arrival arrival)
            Unseen.Remove(arrival);
        _showing.Add(next);
        _ = Show(next);
        return true;
    }

    void checkDone()
    {
        if (IsShowingAny || Moments.instance.Has(ERank.GAIN))
            return;
        var done = _done;
        _done = null;
        foreach (var action in Delegate.EnumerateInvocationList(done))
            Log.Guard("after notices", action);
    }
}
