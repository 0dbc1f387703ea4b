namespace Client.Core;

/// <summary>The root of the game: the state that the start, the login and many windows share.</summary>
public sealed partial class QXGame : PTBSingleton<QXGame>
{
    long _loginServerTime;

    /// <summary>The server's zone, in whole hours east of UTC.</summary>
    public int ServerTimeZone { get; set; }

    /// <summary>The server's summer time, in milliseconds.</summary>
    public int DstOffset { get; set; }

    /// <summary>What the server's clock showed at the last login, in milliseconds since 1970.</summary>
    public long LoginServerTime
    {
        get => _loginServerTime;
        set
        {
            _loginServerTime = value;
            SyncServerTime = RealMs;
        }
    }

    /// <summary>When that was told, on the clock that no change of the device's time moves.</summary>
    public long SyncServerTime { get; private set; }

    /// <summary>The server's clock now; of use after the first login.</summary>
    public long ServerTimeMs => LoginServerTime + RealMs - SyncServerTime;

    /// <summary>The server's local time.</summary>
    public DateTime ServerNow => TimeUtil.FromUTCByTimeZone(ServerTimeMs);

    /// <summary>Without it no guide ever begins, and nothing waits for one.</summary>
    public bool PlaysTutorial { get; set; }

    public bool isInTutorial { get; private set; }

    /// <summary>The server has closed the account.</summary>
    public bool IsProhibition { get; set; }

    /// <summary>The connection has been lost since the last login.</summary>
    public bool IsHaveReconnect { get; set; }

    static long RealMs => (long)(Time.Real * 1000);

    public void openIsInTutorial() => isInTutorial = true;

    public void closeIsInTutorial()
    {
        isInTutorial = false;
        // One that waits may begin.
        WinMsg.SendMsg(WinMsgType.TRIGGER_TUTORIAL);
    }

    public void setTargetFrameRate(bool highFrame) => World.Current.FrameRate = highFrame ? 60 : 30;
}
