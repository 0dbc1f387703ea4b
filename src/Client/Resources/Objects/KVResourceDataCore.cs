namespace Client.Resources;

/// <summary>What comes with the game and the developers' interface shows, by references as in "ui/theme.qpk#page0".</summary>
public sealed class KVResourceDataCore : Singleton<KVResourceDataCore>
{
    public _AKVBaseResourceMgr<Texture> textureMgr { get; } = new();
    public _AKVBaseResourceMgr<Template> gameObjectMgr { get; } = new();
}

/// <summary>Packaged objects of one kind. Users of the same one share it; they are few, and stay as long as the game runs.</summary>
public sealed class _AKVBaseResourceMgr<T> where T : Asset
{
    readonly Dictionary<string, KVBaseRsourceObj<T>> _objects = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>The user's share, which has no object if there is none.</summary>
    public KVBaseRsourceObj<T> requestResource(string path)
    {
        if (!_objects.TryGetValue(path, out var found))
            _objects[path] = found = new KVBaseRsourceObj<T>(path, Load(path));
        found.useCount++;
        return found;
    }

    public void releaseResource(KVBaseRsourceObj<T>? share) => share?.release();

    static T? Load(string path)
    {
        var asset = path.Split('#') is [var bundle, var name] ? Bundle.Find(bundle)?.Borrow<T>(name) : null;
        if (asset == null)
            Log.Error($"Can not find Resource: {path} !");
        return asset;
    }
}

/// <summary>A packaged object with its users.</summary>
public sealed class KVBaseRsourceObj<T>(string path, T? obj) where T : Asset
{
    public string path { get; } = path;
    public T? obj { get; } = obj;
    public int useCount { get; internal set; }

    /// <summary>One user gives it back.</summary>
    public void release()
    {
        if (useCount == 0)
            Log.Error($"Resource: {path} release operation error!");
        else
            useCount--;
    }
}
