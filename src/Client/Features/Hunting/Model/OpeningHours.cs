namespace Client.Features.Hunting;

/// <summary>When something opens and closes next. It counts the seconds only while a window watches.</summary>
/// <param name="ask">Asks the server for new times.</param>
/// <param name="opened">Comes on time also while none does.</param>
public sealed class OpeningHours(Scope life, Action ask, WinMsgType opened, WinMsgType openSeen, WinMsgType closeSeen)
{
    readonly Deadline _open = new(), _close = new();
    Scope? _poll, _alarm;
    int _watchers;
    bool _isOpenTold, _isCloseTold, _isAsked;

    public Signal<long> SecondsToOpen { get; } = new();
    public Signal<long> SecondsToClose { get; } = new();
    public Deadline Opening => _open;
    public Deadline Closing => _close;
    public bool IsOpen => _open.IsOver;

    public void Set(long openMs, long closeMs)
    {
        _open.Start(openMs);
        _close.Start(closeMs);
        _isOpenTold = openMs < 1;
        _isCloseTold = false;
        _isAsked = false;
        _alarm?.End();
        if (openMs < 1)
            return;
        var alarm = life.Inner();
        _alarm = alarm;
        alarm.Run(async () =>
        {
            await alarm.Wait(openMs / 1000.0);
            WinMsg.SendMsg(opened);
        });
    }

    /// <summary>The server hasn't told them: the next window that watches asks again.</summary>
    public void AskAnew() => _isAsked = false;

    /// <summary>Counts the seconds until the scope ends.</summary>
    public void Watch(Scope window)
    {
        if (_open.IsOver || _close.IsOver)
            Ask();
        if (_watchers++ == 0)
        {
            _poll = life.Inner();
            _poll.EveryFrame(updateRemainSec);
        }
        window.Token.Register(() =>
        {
            if (--_watchers == 0)
                _poll?.End();
        });
    }

    void Ask()
    {
        if (!_isAsked)
            ask();
        _isAsked = true;
    }

    void updateRemainSec()
    {
        if (!_open.IsOver && _open.Ticks())
            SecondsToOpen.Raise(_open.LeftSeconds);
        if (_open.IsOver && !_isOpenTold)
        {
            _isOpenTold = true;
            WinMsg.SendMsg(openSeen);
        }
        if (!_close.IsOver && _close.Ticks())
            SecondsToClose.Raise(_close.LeftSeconds);
        if (!_close.IsOver || _isCloseTold)
            return;
        _isCloseTold = true;
        WinMsg.SendMsg(closeSeen);
        Ask();
    }
}
