namespace Client.Config;

/// <summary>Holds the database of the dialogues, which is asked through <see cref="GRefdataCoreMgr.dialogRefCore"/>.</summary>
public sealed class DialogSqlite : PTBSingleton<DialogSqlite>
{
    DialogRows? _rows;

    /// <summary>The call comes also without a database: no line is found then.</summary>
    public void initDB(Action? completeCall = null)
    {
        clear();
        if (Bundle.Find<DataAsset>(DialogAsset.AssetPath, DialogAsset.AssetObjName) is { } asset)
            Log.Guard(DialogAsset.AssetPath, () => _rows = new DialogRows(PackedDatabase.Open(asset.Bytes)));
        else
            Debug.LogError("Can not find Dialog sqlite DB: " + DialogAsset.AssetPath);
        GRefdataCoreMgr.instance.dialogRefCore.regDialogSqliteObj(_rows);
        completeCall?.Invoke();
    }

    public void clear()
    {
        GRefdataCoreMgr.instance.dialogRefCore.regDialogSqliteObj(null);
        _rows?.Dispose();
        _rows = null;
    }
}

public static class DialogShowObjExtension
{
    /// <summary>One of the lines that may follow; null where the chain ends.</summary>
    public static DialogShowObj? rollNextShow(this DialogShowObj show) =>
        GRefdataCoreMgr.instance.dialogRefCore.getDialogShow(show.rollNextShowId());
}
