namespace Client.Remote;

/// <summary>A function as its operators have switched it.</summary>
/// <param name="is_open">0 open, 1 closed, 2 hidden.</param>
/// <param name="min_version">The client versions that it is open for; 0 sets no bound.</param>
public sealed record FunctionSwitchObj(int is_open, int min_version, int max_version)
{
    public bool IsClosed => is_open == 1;
    public bool IsHidden => is_open == 2;

    /// <summary>Open, but not for this client.</summary>
    public bool IsForOthers => is_open == 0 && ClientVersionSetting.instance.ClientVersionInfo?.clientVersion is { } version
        && (version < min_version || max_version != 0 && version > max_version);
}

/// <summary>The functions that the game's operators may close at any time.</summary>
public sealed class FunctionSwitchMgr : PTBSingleton<FunctionSwitchMgr>
{
    public const string Closed = "#系统关闭", ForOthers = "#版本不匹配";

    Dictionary<string, FunctionSwitchObj> _switches = [];

    /// <summary>Replaces all that was known; null changes nothing, and what names no function is passed over.</summary>
    public void Init(List<ClientFunctionSwitchConfig>? list)
    {
        if (list == null)
            return;
        var switches = new Dictionary<string, FunctionSwitchObj>();
        foreach (var one in list.Where(static one => one is { id: not null }))
            switches[one.id] = new(
                one.is_open, QXClientInfo.getClientVersion(one.min_version), QXClientInfo.getClientVersion(one.max_version));
        _switches = switches;
        refresh();
    }

    public void refresh() => WinMsg.SendMsg(WinMsgType.ON_FUNCTION_SWITCH_REFRESH);

    /// <summary>Null where nothing is said: the function is open then.</summary>
    public FunctionSwitchObj? getConfig(string? id) => _switches.GetValueOrDefault(id ?? "");

    /// <summary>The text that tells why nobody gets in, or this client doesn't; null where it does.</summary>
    public string? WhyClosed(string? id) => getConfig(id) switch
    {
        { is_open: not 0 } => Closed,
        { IsForOthers: true } => ForOthers,
        _ => null
    };
}
