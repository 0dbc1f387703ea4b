using System.Collections;
using System.Globalization;

namespace Client.Config;

/// <summary>Reads the tables from their bundle beside the frames. A missing one stays empty, and the rest works.</summary>
public sealed class TableLoader : PTBSingleton<TableLoader>
{
    public const string BundlePath = "refdata/game_refdata.qpk";

    readonly List<string> _failed = [];
    Action? _onDone;
    bool _isDone;

    public bool IsStarted { get; private set; }

    /// <summary>The tables that could not be read; all of them without the bundle.</summary>
    public IReadOnlyList<string> Failed => _failed;

    /// <summary>Tells the player what is missing, once.</summary>
    public Action<string> ShowFailure { get; set; } = Debug.LogError;

    /// <param name="perFrame">0 for all in one frame.</param>
    public void Load(GRefdataCoreMgr tables, Action? onDone, int perFrame)
    {
        if (_isDone)
            onDone?.Invoke();
        else
            _onDone += onDone;
        if (IsStarted)
            return;
        IsStarted = true;
        KVCoroutineDealerMgr.instance.addCoroutine(new KVCoroutineWrapper(Read(tables, perFrame)));
    }

    /// <summary>Reads all tables at once, for tools, which have nothing to show meanwhile.</summary>
    public void LoadNow(GRefdataCoreMgr tables)
    {
        if (IsStarted)
            return;
        IsStarted = true;
        Read(tables, perFrame: 0).MoveNext();
    }

    IEnumerator Read(GRefdataCoreMgr tables, int perFrame)
    {
        var bundle = Bundle.Find(BundlePath);
        var all = tables.Loaded();
        var reads = new List<Task<bool>>();
        foreach (var table in all)
        {
            reads.Add(
                Task.Run(() => bundle?.Has(table.Table) == true && Log.Guard(table.Table, () => table.Read(name => bundle.Bytes(name)))));
            if (bundle != null && perFrame > 0 && reads.Count % perFrame == 0)
                yield return null;
        }
        // By now hardly one is left to wait for.
        _failed.AddRange(all.Zip(reads).Where(static one => !one.Second.Result).Select(static one => one.First.Table));
        Log.Guard(BundlePath, () => Complete(tables));
        if (_failed.Count > 0)
            ShowFailure(string.Format(
                CultureInfo.InvariantCulture, Text("Init Game Res {0} Fail!"), bundle == null ? BundlePath : string.Join(", ", _failed)));
        _isDone = true;
        var onDone = _onDone;
        _onDone = null;
        onDone?.Invoke();
    }

    static void Complete(GRefdataCoreMgr tables)
    {
        tables.Complete();
        CharacterDetermineMgr.instance.init(
            tables.detectorCharacterMap.makeNewAllRefList().Select(static row => row.illegal_character),
            tables.detectorPlayerNameMap.makeNewAllRefList().Select(static row => row.illegal_character));
        var readers = CoreReaders.instance;
        readers.ShortensNumbers = () => tables.general?.large_num_abbr_debug ?? true;
        var pauses = tables.talkPauseTimeRefCore.refList.ConvertAll(static row => (row.punctuation, row.pause_tiem));
        readers.TalkPauses = () => pauses;
    }
}
