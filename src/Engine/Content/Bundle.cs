using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>
/// A file of named objects. Each is read at its first use and shared from then on; the bundle keeps it until it is
/// unloaded. Objects may point into other bundles, which are found among the open ones or opened from the packaged files.
/// </summary>
public sealed class Bundle : IDisposable
{
    static readonly Static<Dictionary<string, Bundle>> s_open = new(() => []);

    readonly BundleFile _file;
    readonly Dictionary<string, Asset> _loaded = [];
    readonly Dictionary<string, Task<Asset?>> _loading = [];

    Bundle(BundleFile file)
    {
        _file = file;
        s_open.Value.TryAdd(Path, this);
    }

    /// <summary>What other bundles call it: lower case, as in "gui/game_gui.qpk".</summary>
    public string Path => _file.Path;

    /// <summary>In the order of packing.</summary>
    public IReadOnlyCollection<string> Names => _file.Objects.Keys;

    public bool IsOpen { get; private set; } = true;

    /// <summary>Fails with an <see cref="IOException"/> or an <see cref="InvalidDataException"/>.</summary>
    public static Bundle Open(string file) => new(BundleFile.Open(file));

    public static async Task<Bundle> OpenAsync(string file)
    {
        using var busy = World.Current.Main.Busy();
        return new Bundle(await Task.Run(() => BundleFile.Open(file)));
    }

    /// <summary>The open bundle of that path, or the packaged one, which is opened now; null if there is none.</summary>
    public static Bundle? Find(string path) => s_open.Value.GetValueOrDefault(path) ?? PackagedFiles.OpenBundle(path);

    /// <summary>The object that a reference as in "ui/theme.qpk#page0" names.</summary>
    public static T? Find<T>(string path, string name) where T : Asset => Find(path)?.Load<T>(name);

    public bool Has(string name) => _file.Objects.ContainsKey(name);

    /// <summary>The type that the object is stored as, such as "texture"; empty if it isn't there.</summary>
    public string TypeOf(string name) => _file.Objects.TryGetValue(name, out var entry) ? entry.Type : "";

    /// <summary>Null if it isn't there, is damaged (which is logged) or is of another type.</summary>
    public T? Load<T>(string name) where T : Asset
    {
        if (_loaded.TryGetValue(name, out var known))
            return known as T;
        if (!TryFind(name, out var entry))
            return null;
        try
        {
            return Keep(name, Read(entry)()) as T;
        }
        catch (Exception fault)
        {
            Log.Error($"{Path}#{name}", fault);
            return null;
        }
    }

    /// <summary>As <see cref="Load{T}"/>, but reads and unpacks beside the main thread.</summary>
    public async Task<T?> LoadAsync<T>(string name) where T : Asset
    {
        if (_loaded.TryGetValue(name, out var known))
            return known as T;
        if (!TryFind(name, out var entry))
            return null;
        if (!_loading.TryGetValue(name, out var loading))
        {
            _loading[name] = loading = LoadAsync(name, entry);
            if (loading.IsCompleted)
                _loading.Remove(name);
        }
        return await loading as T;
    }

    /// <summary>All objects of the type, loading what isn't yet.</summary>
    public IEnumerable<T> LoadAll<T>() where T : Asset => Names.Select(Load<T>).OfType<T>();

    /// <summary>
    /// Closes the file. Objects that nobody else retains are freed, unless the caller takes them over to release them.
    /// </summary>
    public void Unload(bool keepObjects = false)
    {
        if (!IsOpen)
            return;
        IsOpen = false;
        if (s_open.Value.GetValueOrDefault(Path) == this)
            s_open.Value.Remove(Path);
        _file.Dispose();
        if (!keepObjects)
            foreach (var asset in _loaded.Values)
                asset.Release();
        _loaded.Clear();
    }

    public void Dispose() => Unload();

    async Task<Asset?> LoadAsync(string name, ObjectEntry entry)
    {
        using var busy = World.Current.Main.Busy();
        try
        {
            foreach (var (path, needed) in entry.References)
                if (Find(path) is { } other)
                    await other.LoadAsync<Asset>(needed);
            var finish = await Task.Run(() => Read(entry));
            if (!IsOpen || _loaded.ContainsKey(name))
                return _loaded.GetValueOrDefault(name);
            return Keep(name, finish());
        }
        catch (Exception fault)
        {
            Log.Error($"{Path}#{name}", fault);
            return null;
        }
        finally
        {
            _loading.Remove(name);
        }
    }

    Func<Asset> Read(ObjectEntry entry) => AssetReaders.Find(entry.Type)(new ObjectData(Path, entry, _file));

    Asset Keep(string name, Asset asset)
    {
        asset.Retain();
        return _loaded[name] = asset;
    }

    bool TryFind(string name, [NotNullWhen(true)] out ObjectEntry? entry)
    {
        ObjectDisposedException.ThrowIf(!IsOpen, this);
        return _file.Objects.TryGetValue(name, out entry);
    }

    public override string ToString() => Path;
}
