using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>
/// A file of named objects, each read at its first use and shared from then on. What was loaded stays until the bundle is
/// unloaded; what was only borrowed goes with its last user. Objects may point into other bundles, which are found among
/// the open ones or opened from the packaged files.
/// </summary>
public sealed class Bundle : IDisposable
{
    /// <summary>Never within the call, however quick the worker: who loads sees the same order of things in every run.</summary>
    const ConfigureAwaitOptions Later = ConfigureAwaitOptions.ContinueOnCapturedContext | ConfigureAwaitOptions.ForceYielding;

    static readonly Static<Dictionary<string, Bundle>> s_open = new(() => []);

    readonly BundleFile _file;
    readonly Dictionary<string, Asset> _loaded = [];
    readonly Dictionary<string, Task<Asset?>> _loading = [];
    readonly ConcurrentDictionary<string, Task<Func<Asset>>> _begun = [];

    int _openings = 1;

    Bundle(BundleFile file)
    {
        _file = file;
        s_open.Value[Path] = this;
    }

    /// <summary>What other bundles call it: lower case, as in "gui/game_gui.qpk".</summary>
    public string Path => _file.Path;

    /// <summary>In the order of packing.</summary>
    public IReadOnlyCollection<string> Names => _file.Objects.Keys;

    public bool IsOpen { get; private set; } = true;

    /// <summary>
    /// Fails with an <see cref="IOException"/> or an <see cref="InvalidDataException"/>. A file that is open already is
    /// shared; each opening ends with an <see cref="Unload"/> of its own.
    /// </summary>
    public static Bundle Open(string file) => Share(BundleFile.Open(file));

    /// <summary>A bundle that lies in memory.</summary>
    public static Bundle Open(byte[] content) => new(BundleFile.Read(content));

    public static async Task<Bundle> OpenAsync(string file)
    {
        using var busy = World.Current.Main.Busy();
        return Share(await Task.Run(() => BundleFile.Open(file)).ConfigureAwait(Later));
    }

    /// <summary>The open bundle of that path, or the packaged one, which is opened now; null if there is none.</summary>
    public static Bundle? Find(string path) => s_open.Value.GetValueOrDefault(path) ?? PackagedFiles.OpenBundle(path);

    /// <summary>The object that a reference as in "ui/theme.qpk#page0" names.</summary>
    public static T? Find<T>(string path, string name) where T : Asset => Find(path)?.Load<T>(name);

    /// <summary>The bytes of one object of a file, which nobody else gets to see as open; on any thread.</summary>
    public static byte[] Peek(string file, string name)
    {
        using var bundle = BundleFile.Open(file);
        return bundle.Read(bundle.Objects[name].File);
    }

    /// <summary>What the objects of a file are called; on any thread.</summary>
    public static IReadOnlyCollection<string> PeekNames(string file)
    {
        using var bundle = BundleFile.Open(file);
        return bundle.Objects.Keys;
    }

    public bool Has(string name) => _file.Objects.ContainsKey(name);

    /// <summary>The type that the object is stored as, such as "texture"; empty if it isn't there.</summary>
    public string TypeOf(string name) => _file.Objects.TryGetValue(name, out var entry) ? entry.Type : "";

    /// <summary>What an object is stored as, on any thread; null if it isn't there.</summary>
    public byte[]? Bytes(string name) => _file.Objects.TryGetValue(name, out var entry) ? _file.Read(entry.File) : null;

    public string? Text(string name) => Bytes(name) is { } bytes ? System.Text.Encoding.UTF8.GetString(bytes) : null;

    /// <summary>Null if it isn't there, is damaged (which is logged) or is of another type.</summary>
    public T? Load<T>(string name) where T : Asset => Keep(Get(name)) as T;

    /// <summary>As <see cref="Load{T}"/>, but reads and unpacks beside the main thread.</summary>
    public async Task<T?> LoadAsync<T>(string name) where T : Asset => Keep(await GetAsync(name)) as T;

    /// <summary>Reads and unpacks beside the caller, who needs no world for it yet. The first to load the object finds it so.</summary>
    public void Begin(string name)
    {
        if (TryFind(name, out var entry))
            _begun[name] = Task.Run(() => Unpack(entry));
    }

    /// <summary>As <see cref="Load{T}"/>, but retained for the caller, who releases it after use.</summary>
    public T? Borrow<T>(string name) where T : Asset
    {
        var asset = Get(name) as T;
        asset?.Retain();
        return asset;
    }

    /// <summary>As <see cref="Borrow{T}"/>, but reads and unpacks beside the main thread. What needs no reading comes at once.</summary>
    public async Task<T?> BorrowAsync<T>(string name) where T : Asset
    {
        var asset = await GetAsync(name) as T;
        asset?.Retain();
        return asset;
    }

    /// <summary>All objects of the type, loading what isn't yet.</summary>
    public IEnumerable<T> LoadAll<T>() where T : Asset => Names.Select(Load<T>).OfType<T>();

    /// <summary>Closes the file. Objects that nobody else retains are freed, unless they are to outlive it.</summary>
    public void Unload(bool keepObjects = false)
    {
        if (!IsOpen || --_openings > 0)
            return;
        IsOpen = false;
        if (s_open.Value.GetValueOrDefault(Path) == this)
            s_open.Value.Remove(Path);
        _file.Dispose();
        var loaded = _loaded.Values.ToArray();
        _loaded.Clear();
        if (keepObjects)
            return;
        foreach (var asset in loaded)
        {
            // Nobody has used what was only read for another object.
            if (asset.Users == 0)
                Keep(asset);
            if (asset.IsKept)
                asset.Release();
        }
    }

    public void Dispose() => Unload();

    /// <summary>The object without a new user.</summary>
    internal Asset? Get(string name)
    {
        if (_loaded.TryGetValue(name, out var known))
            return known;
        if (!TryFind(name, out var entry))
            return null;
        try
        {
            return Enter(name, Read(entry)());
        }
        catch (Exception fault)
        {
            Log.Error($"{Path}#{name}", fault);
            return null;
        }
    }

    async Task<Asset?> GetAsync(string name)
    {
        if (_loaded.TryGetValue(name, out var known))
            return known;
        if (!TryFind(name, out var entry))
            return null;
        if (!_loading.TryGetValue(name, out var loading))
        {
            _loading[name] = loading = ReadAsync(name, entry);
            if (loading.IsCompleted)
                _loading.Remove(name);
        }
        return await loading;
    }

    async Task<Asset?> ReadAsync(string name, ObjectEntry entry)
    {
        using var busy = World.Current.Main.Busy();
        try
        {
            await GetAllAsync(entry.References);
            var finish = entry.File == "" ? Read(entry) : await Task.Run(() => Read(entry)).ConfigureAwait(Later);
            if (!IsOpen || _loaded.ContainsKey(name))
                return _loaded.GetValueOrDefault(name);
            var asset = Enter(name, finish());
            await GetAllAsync(asset.References);
            return asset;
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

    static Task GetAllAsync(IEnumerable<(string Path, string Name)> references) =>
        Task.WhenAll(references.Select(static one => Find(one.Path)?.GetAsync(one.Name) ?? Task.CompletedTask));

    Func<Asset> Read(ObjectEntry entry) => _begun.TryRemove(entry.Name, out var begun) ? begun.GetAwaiter().GetResult() : Unpack(entry);

    Func<Asset> Unpack(ObjectEntry entry) => AssetReaders.Find(entry.Type)(new ObjectData(Path, entry, _file));

    Asset Enter(string name, Asset asset)
    {
        asset.Freed = () => _loaded.Remove(name);
        return _loaded[name] = asset;
    }

    static Asset? Keep(Asset? asset)
    {
        if (asset is not { IsKept: false })
            return asset;
        asset.IsKept = true;
        asset.Retain();
        return asset;
    }

    static Bundle Share(BundleFile file)
    {
        if (s_open.Value.GetValueOrDefault(file.Path) is not { } open || open._file.Stamp != file.Stamp)
            return new Bundle(file);
        file.Dispose();
        open._openings++;
        return open;
    }

    bool TryFind(string name, [NotNullWhen(true)] out ObjectEntry? entry)
    {
        ObjectDisposedException.ThrowIf(!IsOpen, this);
        return _file.Objects.TryGetValue(name, out entry);
    }

    public override string ToString() => Path;
}
