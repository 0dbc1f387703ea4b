namespace Client.Features.Commands;

/// <summary>
/// The testers' console. A command goes to the game server, unless it begins with the mark: then it steers the tutorial
/// here.
/// </summary>
public sealed class CheatMgr : PTBSingleton<CheatMgr>
{
    public const int MAX_LOG_NUM = 10;
    public const string CLIENT_CHEAT_MARK = "&";

    readonly List<string> _lines = [];

    public event Action<string>? OnGmCmdRet;

    /// <summary>The newest first.</summary>
    public IReadOnlyList<string> consoleLogList => _lines;
    public int consoleLogCount => _lines.Count;

    public string getConsoleLogString() => string.Join('\n', _lines);
    public string getConsoleLogStringByIdx(int index) => _lines.ElementAtOrDefault(index) ?? "";
    public void clearLog() => _lines.Clear();

    public void dealCheat(string? cheatString)
    {
        // What was copied often ends with its line.
        cheatString = cheatString?.Trim();
        if (string.IsNullOrEmpty(cheatString))
            MesMgr.instance.showOneBtnMes("Please enter your cheat command", "Confirm");
        else if (!cheatString.StartsWith(CLIENT_CHEAT_MARK))
            reqGmCommand(cheatString);
        else if (ClientCheats.Obey(cheatString[1..]) is { } isDone)
            onRetGmCommand(cheatString[1..] + (isDone ? " ok" : " faild"));
    }

    public void reqGmCommand(string gmCommand) => Send(new GC2GS_004_002_ReqGmCommand(gmCommand));

    public void onRetGmCommand(string? consoleLog)
    {
        if (string.IsNullOrEmpty(consoleLog))
        {
            Debug.LogError($"wtf, 服务器返回的是什么鬼? log:  {consoleLog}");
            return;
        }
        _lines.Insert(0, consoleLog);
        if (_lines.Count > MAX_LOG_NUM)
            _lines.RemoveAt(MAX_LOG_NUM);
        OnGmCmdRet?.Invoke(consoleLog);
    }

    [Handles]
    internal static void OnAnswer(GS2GC_004_002_RetGmCommand msg) => instance.onRetGmCommand(msg.result);
}
