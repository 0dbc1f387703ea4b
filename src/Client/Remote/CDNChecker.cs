namespace Client.Remote;

/// <summary>Finds the first of several roots of the content network that answers.</summary>
/// <param name="checkFile">Asked for below each root, as in "/check".</param>
public sealed class CDNChecker(string checkFile)
{
    /// <summary>How long the first may keep the others waiting.</summary>
    static readonly TimeSpan s_firstPatience = TimeSpan.FromSeconds(5);

    readonly List<string> _roots = [];

    /// <summary>The root that has answered; null for none.</summary>
    public string? recordURL { get; private set; }

    public void addCheckURL(params IEnumerable<string> urls) => _roots.AddRange(urls);

    /// <param name="sparesOthers">Most often the first is there; only otherwise the others are asked, all at once.</param>
    public async Task<bool> checkURL(bool sparesOthers = true)
    {
        if (sparesOthers && _roots.Count > 1)
            recordURL = await Ask(_roots.Take(1), s_firstPatience) ?? await Ask(_roots.Skip(1));
        else
            recordURL = await Ask(_roots);
        return recordURL != null;
    }

    /// <summary>Among those that answer, the order decides.</summary>
    async Task<string?> Ask(IEnumerable<string> roots, TimeSpan? patience = null)
    {
        var answers = roots.Select(root =>
            (Root: root, Body: PTBPHPAccessToolByHttpGet.instance.CreateGetHttpResponse(root + checkFile, patience: patience))).ToList();
        foreach (var (root, body) in answers)
        {
            if (await body != null)
                return root;
            Log.Error($"[CDN]CDNConfigMgr----------_getVersionListFromCDN 获取CDN数据失败 response == null {root}");
        }
        return null;
    }
}
