namespace Client.Login;

/// <summary>Fetches what the operators want to be read before the game: a JSON text.</summary>
public sealed class GameBeforeNoticeMgr : PTBSingleton<GameBeforeNoticeMgr>
{
    public string gameBeforeNoticeMsg { get; private set; } = "";

    /// <summary>The action is called in any case.</summary>
    public async void reqGameBeforeNotice(Action? onGameBeforeNoticeSuc)
    {
        var config = CDNConfigMgr.instance;
        if (config.isDownloadSuc && await CdnFile.ReadText($"{config.getCdnUrl()}/notice/{config.getPlatformId()}", "notice") is { } text)
            setGameBeforeNoticeMsg(text);
        onGameBeforeNoticeSuc?.Invoke();
    }

    public void setGameBeforeNoticeMsg(string msg)
    {
        gameBeforeNoticeMsg = jsonDecode(msg);
        NoticeMgr.instance.clear();
    }

    public static string jsonDecode(string jsondata) => jsondata.Replace("&lt;", "<").Replace("&gt;", ">");
}
