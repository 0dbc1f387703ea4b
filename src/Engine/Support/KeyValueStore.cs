/*
 * Keeps string values in memory, read from a JSON file on construction and written back as a
 * whole. Each real change goes through Changed, which posts a single Save to the main queue
 * however many follow before it runs. Save can also be called directly, and Dispose does so to
 * write what is pending.
 */
using System.Globalization;
using System.Text.Json;

namespace Engine;

/// <summary>
/// Small values that outlive the process, by name. What one frame sets is written together before the next one.
/// </summary>
public sealed class KeyValueStore : IDisposable
{
    static readonly Static<KeyValueStore> s_current = new(() => new KeyValueStore(Path.Combine(Folders.Data, "values.json")));

    readonly string _path;
    readonly SortedDictionary<string, string> _values = new(StringComparer.Ordinal);
    /// <summary>
    /// The first says that memory differs from the file, the second that a posted Save is still to
    /// come.
    /// </summary>
    bool _changed, _isDue;

    public KeyValueStore(string path)
    {
        _path = path;
        if (!File.Exists(path))
            return;
        try
        {
            // A file that holds just null is read as an empty store.
            foreach (var (key, value) in JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllBytes(path), RecordJson.Options)
                ?? [])
                _values[key] = value ?? "";
        }
        catch (JsonException fault)
        {
            // Only unreadable JSON is survived, with an empty store; a failure to read the file
            // itself leaves the constructor.
            _values.Clear();
            Log.Error($"{path} can't be read and is kept as {SafeFile.KeepAside(path)}", fault);
        }
    }

    public static KeyValueStore Current => s_current.Value;

    public bool Has(string key) => _values.ContainsKey(key);

    public string Get(string key, string otherwise = "") => _values.GetValueOrDefault(key, otherwise);

    /// <summary>
    /// An absent key and text that isn't a whole number both give the fallback.
    /// </summary>
    public long Get(string key, long otherwise) =>
        long.TryParse(Get(key), NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : otherwise;

    public double Get(string key, double otherwise) =>
        double.TryParse(Get(key), NumberStyles.Float, CultureInfo.InvariantCulture, out var value) ? value : otherwise;

    public void Set(string key, string value)
    {
        // Setting an equal value causes no write.
        if (_values.TryGetValue(key, out var old) && old == value)
            return;
        _values[key] = value;
        Changed();
    }

    public void Set(string key, long value) => Set(key, value.ToString(CultureInfo.InvariantCulture));
    public void Set(string key, double value) => Set(key, value.ToString("R", CultureInfo.InvariantCulture));

    public void Remove(string key)
    {
        if (_values.Remove(key))
            Changed();
    }

    public void Clear()
    {
        if (_values.Count == 0)
            return;
        _values.Clear();
        Changed();
    }

    /// <summary>Writes at once what was set; needed only where the next frame may never come.</summary>
    public void Save()
    {
        // Cleared before writing: if the write throws, the next change can post a Save again.
        _isDue = false;
        if (!_changed)
            return;
        SafeFile.Write(_path, JsonSerializer.SerializeToUtf8Bytes(_values));
        // Reached only after a successful write, so a failed one leaves the values marked for the
        // next Save or Dispose.
        _changed = false;
    }

    public void Dispose() => Save();

    void Changed()
    {
        // Apart from what is still unwritten: after a failure the next change tries again.
        _changed = true;
        // Three values set in a row post one Save, which writes all three.
        if (_isDue)
            return;
        _isDue = true;
        World.Current.Main.Post(Save);
    }
}
