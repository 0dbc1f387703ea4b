namespace Client.Remote;

/// <summary>
/// Keeps the tables as the server has them patched. Each list replaces the one before it: what is no longer named is undone,
/// and a list with a patch that is missing or faulty changes nothing.
/// </summary>
public sealed class RefPatcherMgr : PTBSingleton<RefPatcherMgr>
{
    readonly Dictionary<string, _IHotTablePatcher> _patchers = [];
    readonly PatchTableList _named = new();
    List<SinglePatchTable> _applied = [];
    int _pass;

    public RefPatcherMgr()
    {
        foreach (var patcher in GRefdataCoreMgr.instance.Patchers())
            registPatcher(patcher);
    }

    /// <summary>Where the texts come from, by the name of their file. Null for one that can't be had or trusted.</summary>
    public Func<string, Task<string?>> Fetch { get; set; } = SinglePatchTable.Download;

    public void registPatcher(_IHotTablePatcher patcher) => _patchers.Add(patcher.getTableName(), patcher);

    public _IHotTablePatcher? lookupPatcher(string table) => _patchers.GetValueOrDefault(table);

    public void reqPatchList() => Send(new GC2GS_003_036_ReqPatchTableList());

    [Handles] public void retPatchTableList(GS2GC_003_036_RetPatchTableList message) => startPatch(message.tableList);
    [Handles] public void onPatchTableListChged(GS2GC_003_057_OnPatchTableListChged message) => startPatch(message.tableList);

    /// <summary>Fetches what is new in the list and then applies it all.</summary>
    public async void startPatch(List<Common_RefPatchTable> tableList)
    {
        var pass = ++_pass;
        try
        {
            _named.updatePatchListFromServer(tableList);
            var isWhole = await _named.downloadAllPatchTxt();
            // A newer list may have come meanwhile.
            if (pass != _pass)
                return;
            if (!isWhole)
                Debug.LogError("download all patch txt failed!");
            else if (!_named.getPatchList().SequenceEqual(_applied))
                updatePatchList(_named.getPatchList());
        }
        catch (Exception fault)
        {
            Log.Error(nameof(startPatch), fault);
        }
    }

    public void updatePatchList(List<SinglePatchTable> patchList)
    {
        var inOrder = patchList.OrderBy(static patch => patch.getPatcher().getOrder()).ToList();
        var steps = inOrder.ConvertAll(static patch => patch.getPatcher().Read(patch.getTxt()));
        if (steps.Contains(null))
            return;
        foreach (var patcher in _patchers.Values)
            patcher.Restore();
        foreach (var (patch, step) in inOrder.Zip(steps))
        {
            step!();
            Debug.Log($"已更新配表补丁: {patch}.txt");
        }
        _applied = patchList;
        WinMsg.SendMsg(WinMsgType.ON_TABLES_PATCHED);
        WinMsg.SendMsg(WinMsgType.CUSTOM_RELOAD);
    }
}
