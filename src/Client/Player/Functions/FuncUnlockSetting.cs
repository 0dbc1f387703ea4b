/*
 * Keeps the reached functions as records in memory and saves the whole list as text after a
 * change. A record starts with its announcement due; setFuncUnlockPopUp later clears that mark but
 * keeps the record, which still says that the function is reached.
 */
namespace Client.Player;

/// <summary>The functions that a player has reached on this device, so that each is announced once.</summary>
public sealed class FuncUnlockSetting(long cid) : _AKVBasicSettingInfo($"{cid}_cache_acctount_setting_20190927")
{
    List<FuncUnlockRecord> _records = [];

    public bool isFuncUnlock(EFunctionType type) => Find(type) != null;
    public bool isFuncUnlockNeedPopUp(EFunctionType type) => Find(type)?.needPopUp == true;

    public void setFuncUnlockRecord(EFunctionType type)
    {
        // Without this, a function already told would get a second record.
        if (isFuncUnlock(type))
            return;
        _records.Add(new FuncUnlockRecord { type = type, needPopUp = true });
        saveSetting();
    }

    /// <summary>The player has been told.</summary>
    public void setFuncUnlockPopUp(EFunctionType type)
    {
        if (Find(type) is not { } record)
            return;
        record.needPopUp = false;
        saveSetting();
    }

    protected override string _makeSettingStr() => FuncUnlockRecord.Write(_records);
    /// <summary>
    /// Replaces the list, so records added before reading are dropped.
    /// </summary>
    protected override void _initSettingStr(string text) => _records = FuncUnlockRecord.readList(text);

    FuncUnlockRecord? Find(EFunctionType type) => _records.Find(record => record.type == type);
}
