namespace Client.Remote;

/// <summary>Fetches configurations of one kind.</summary>
public sealed class CDNCommonDownloadMgr<T> : PTBSingleton<CDNCommonDownloadMgr<T>>
{
    /// <summary>A chain of more versions is taken for one without an end.</summary>
    const int MostVersions = 100;

    /// <summary>
    /// Follows the versions from the named one to the newest, and hands over the last that has a configuration. One of the
    /// two actions is called, on the main thread.
    /// </summary>
    public async void reqCommonDownload(
        Action<CommonCdnConfig<T>>? onDownSucCallBack, Action? onFailed, string downloadRootUrl, string targetVersion)
    {
        if (await FindNewest(downloadRootUrl, targetVersion) is { } file)
            onDownSucCallBack?.Invoke(file);
        else
            onFailed?.Invoke();
    }

    static async Task<CommonCdnConfig<T>?> FindNewest(string folder, string version)
    {
        CommonCdnConfig<T>? newest = null;
        var seen = new HashSet<string>();
        for (var next = version; !string.IsNullOrEmpty(next) && seen.Add(next) && seen.Count <= MostVersions;)
        {
            if (await CdnFile.ReadText(folder, next) is not { } text || CdnFile.Parse<CommonCdnConfig<T>>(text, Unreadable) is not { } file)
                break;
            // The first may have been asked for as "latest".
            seen.Add(file.version);
            if (file.config == null)
                Log.Error($"[CDN]CDNCommonDownloadMgr----------CommonCdnConfig 数据错误，未包含config字段，当前版本：{next}");
            else
                newest = file;
            if (string.IsNullOrEmpty(file.next_version))
                Log.Debug($"[CDN]CDNCommonDownloadMgr----------CommonCdnConfig 数据错误，未包含next_version字段，当前版本：{next}");
            next = file.next_version;
        }
        return newest;

        string Unreadable(string fault) => $"[CDN]CDNCommonDownloadMgr----------reqCommonDownload 获取CDN数据结束 e:{fault} {folder}";
    }
}
