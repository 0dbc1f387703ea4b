namespace Client.Config;

/// <summary>
/// Keeps the tables as the server has them patched. Each list replaces the one before it: what is no longer named is undone,
/// and a list with a patch that is missing or faulty changes nothing.
/// </summary>
public sealed class RefPatcherMgr : PTBSingleton<RefPatcherMgr>
{
    readonly Dictionary<string, _IHotTablePatcher> _patchers = [];
    Dictionary<(string Table, string Version), string> _texts = [];
    List<(string, string)> _applied = [];
    int _pass;

    public RefPatcherMgr()
    {
        foreach (var patcher in GRefdataCoreMgr.instance.Patchers())
            registPatcher(patcher);
    }

    /// <summary>Where the texts come from, by table and version. Null for one that can't be had or trusted.</summary>
    public Func<string, string, Task<string?>> Fetch { get; set; } = static (_, _) => Task.FromResult<string?>(null);

    public void registPatcher(_IHotTablePatcher patcher) => _patchers.Add(patcher.getTableName(), patcher);

    public _IHotTablePatcher? lookupPatcher(string table) => _patchers.GetValueOrDefault(table);

    [Handles] public void retPatchTableList(GS2GC_003_036_RetPatchTableList message) => startPatch(message.tableList);
    [Handles] public void onPatchTableListChged(GS2GC_003_057_OnPatchTableListChged message) => startPatch(message.tableList);

    /// <summary>Fetches what is new in the list and then applies it all.</summary>
    public async void startPatch(List<Common_RefPatchTable> list)
    {
        var pass = ++_pass;
        try
        {
            var patches = list.ConvertAll(static one => (Table: one.tableName, Version: one.version)).FindAll(IsKnown);
            var texts = new Dictionary<(string, string), string>();
            foreach (var patch in patches)
                if ((_texts.GetValueOrDefault(patch) ?? await Fetch(patch.Table, patch.Version)) is { } text && IsPatch(text))
                    texts[patch] = text;
            // A newer list may have come meanwhile.
            if (pass != _pass)
                return;
            foreach (var (patch, text) in texts)
                _texts[patch] = text;
            if (texts.Count < patches.Distinct().Count())
                Debug.LogError("download all patch txt failed!");
            else if (!patches.SequenceEqual(_applied))
                Apply(patches);
        }
        catch (Exception fault)
        {
            Log.Error(nameof(startPatch), fault);
        }
    }

    void Apply(List<(string Table, string Version)> patches)
    {
        var inOrder = patches.OrderBy(patch => _patchers[patch.Table].getOrder()).ToList();
        var steps = inOrder.ConvertAll(patch => _patchers[patch.Table].Read(_texts[patch]));
        if (steps.Contains(null))
            return;
        foreach (var patcher in _patchers.Values)
            patcher.Restore();
        foreach (var (patch, step) in inOrder.Zip(steps))
        {
            step!();
            Debug.Log($"已更新配表补丁: {patch.Table}_{patch.Version}.txt");
        }
        _applied = patches;
        _texts = _texts.Where(text => patches.Contains(text.Key)).ToDictionary();
    }

    bool IsKnown((string Table, string Version) patch)
    {
        var isKnown = _patchers.ContainsKey(patch.Table);
        if (!isKnown)
            Debug.LogError($"找不到补丁程序，已忽略补丁文件:{patch.Table}_{patch.Version}");
        return isKnown;
    }

    /// <summary>Not the page of an error: at least a header of two columns and another line.</summary>
    static bool IsPatch(string text) => text.Split('\n') is [var header, _, ..] && header.Contains('\t');
}
