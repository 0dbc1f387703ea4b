namespace Client.Remote;

/// <summary>Finds the first of several roots of the content network that answers.</summary>
/// <param name="checkFile">Asked for below each root, as in "/check".</param>
public sealed class CDNChecker(string checkFile)
{
    /// <summary>How long a root may take.</summary>
    static readonly TimeSpan s_patience = TimeSpan.FromSeconds(5);

    readonly List<string> _roots = [];

    /// <summary>The root that has answered; null for none.</summary>
    public string? recordURL { get; private set; }

    public void addCheckURL(params IEnumerable<string> urls) => _roots.AddRange(urls);

    /// <summary>Most often the first is there, and the others are spared. Otherwise they are asked all at once.</summary>
    public async Task<bool> checkURL()
    {
        recordURL = await Ask(_roots.Take(1)) ?? await Ask(_roots.Skip(1));
        return recordURL != null;
    }

    /// <summary>Among those that answer, the order decides.</summary>
    async Task<string?> Ask(IEnumerable<string> roots)
    {
        var answers = roots.Select(root =>
            (Root: root, Body: PTBPHPAccessToolByHttpGet.instance.CreateGetHttpResponse(root + checkFile, patience: s_patience))).ToList();
        foreach (var (root, body) in answers)
            if (await body != null)
                return root;
        return null;
    }
}
