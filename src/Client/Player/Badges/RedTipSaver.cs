/*
 * Keeps arrays of numbers under text keys and stores them as one setting text, such as
 * "7,3,1200|9,1|" for key 7 with two numbers and key 9 with one. Set changes the entry at once but
 * leaves the writing to the late update. _makeSettingStr and _initSettingStr must agree on the
 * format.
 */
namespace Client.Player;

/// <summary>Numbers that an account keeps of its badges on this machine, by their keys.</summary>
/// <param name="logName">What its lines in the log begin with.</param>
public sealed class RedTipSaver(string fileName, string logName) : _AKVBasicSettingInfo(fileName)
{
    const char NodeDataSplit = ',', ItemSplit = '|';

    readonly Dictionary<string, long[]> _entries = [];
    bool _isChanged;

    public bool Has(string key) => _entries.ContainsKey(key);

    /// <summary>0 for what isn't known.</summary>
    public long Get(string key, int index = 0) =>
        _entries.GetValueOrDefault(key) is { } values && index < values.Length ? values[index] : 0;

    /// <summary>All changes of a frame are written together.</summary>
    public void Set(string key, params long[] values)
    {
        // With the key "a,b" the text would be "a,b,5", and reading it back would take "b" for a
        // number.
        if (key.AsSpan().ContainsAny(NodeDataSplit, ItemSplit))
            throw new ArgumentException($"'{key}' can't be kept: it holds '{NodeDataSplit}' or '{ItemSplit}'");
        _entries[key] = values;
        if (!_isChanged)
            QXTask.doInLateUpdate(() =>
            {
                // Cleared before saving, so that a later Set schedules a new write.
                _isChanged = false;
                saveSetting();
            });
        _isChanged = true;
    }

    protected override string _makeSettingStr() =>
        string.Concat(_entries.Select(static one => $"{one.Key}{NodeDataSplit}{string.Join(NodeDataSplit, one.Value)}{ItemSplit}"));

    protected override void _initSettingStr(string text)
    {
        var items = text.Split(ItemSplit, StringSplitOptions.RemoveEmptyEntries);
        if (items.Length == 0)
            Log.Warning($"[{logName}]setting中没有非强制红点Tag信息");
        foreach (var item in items)
        {
            var parts = item.Split(NodeDataSplit, StringSplitOptions.RemoveEmptyEntries);
            // An item of commas alone has no parts, and Max keeps the length from being -1.
            var values = new long[Math.Max(0, parts.Length - 1)];
            var isGood = values.Length > 0;
            for (var i = 0; i < values.Length; i++)
                isGood &= long.TryParse(parts[i + 1], out values[i]);
            // One bad number drops the whole entry, so after "7,3,x|" Get returns 0 for key 7. If
            // a key comes twice, the last good one wins.
            if (isGood)
                _entries[parts[0]] = values;
            else
                Log.Error($"[{logName}]setting中非强制红点Tag:{item}信息错误");
        }
    }
}
