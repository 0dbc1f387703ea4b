namespace Client.Remote;

/// <summary>The patches that the server has named last, in its order.</summary>
public sealed class PatchTableList
{
    List<SinglePatchTable> _patches = [];

    /// <summary>What is named again keeps its text.</summary>
    public void updatePatchListFromServer(List<Common_RefPatchTable> tableList) =>
        _patches = [.. tableList.Select(one => lookupSinglePatch(one.tableName, one.version) ?? Make(one)).OfType<SinglePatchTable>()];

    public SinglePatchTable? lookupSinglePatch(string tableName, string tableVer) =>
        _patches.Find(patch => patch.getTableName() == tableName && patch.getVer() == tableVer);

    public List<SinglePatchTable> getPatchList() => [.. _patches];

    /// <summary>Fetches the texts that are missing, one after another.</summary>
    /// <returns>Whether all are there.</returns>
    public async Task<bool> downloadAllPatchTxt()
    {
        var isWhole = true;
        foreach (var patch in _patches)
            isWhole &= !patch.isEmpty() || await patch.asyncDowneloadFile();
        return isWhole;
    }

    static SinglePatchTable? Make(Common_RefPatchTable named)
    {
        if (RefPatcherMgr.instance.lookupPatcher(named.tableName) is { } patcher)
            return new SinglePatchTable(named.tableName, named.version, patcher);
        Debug.LogError($"找不到补丁程序，已忽略补丁文件:{named.tableName}_{named.version}");
        return null;
    }
}
