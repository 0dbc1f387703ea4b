namespace Engine;

/// <summary>
/// Reads an object of a bundle on any thread. What it returns is called on the main thread and makes the asset.
/// </summary>
public delegate Func<Asset> AssetReader(ObjectData data);

/// <summary>One reader a type of object; each part of the engine and the game adds its own.</summary>
public static class AssetReaders
{
    static readonly Static<Dictionary<string, AssetReader>> s_readers = new(() => new()
    {
        ["data"] = DataAsset.Read,
        ["clip"] = ClipFile.Read,
        ["animator"] = AnimatorFile.Read,
        ["sound"] = PackedSound.Read,
        ["soundobject"] = SoundTemplate.Read,
        ["mixer"] = MixerFile.Read,
        ["texture"] = PictureReaders.Texture,
        ["sprite"] = PictureReaders.Sprite,
        ["template"] = WindowTemplate.Read,
        ["theme"] = Theme.Read,
        ["mesh"] = Mesh.Read,
        ["rig"] = Rig.Read,
        ["figurine"] = Figurine.Read,
        ["object"] = ObjectTemplate.Read,
    });

    internal static AssetReader Find(string type) =>
        s_readers.Value.GetValueOrDefault(type) ?? throw new InvalidDataException($"Nothing reads objects of type '{type}'");
}

/// <summary>A stored object on its way to becoming an asset.</summary>
public sealed class ObjectData
{
    readonly ObjectEntry _entry;
    readonly BundleFile _file;

    internal ObjectData(string bundle, ObjectEntry entry, BundleFile file)
    {
        Bundle = bundle;
        _entry = entry;
        _file = file;
    }

    /// <summary>The path of its bundle.</summary>
    public string Bundle { get; }
    public string Name => _entry.Name;

    /// <summary>What the packer noted beside the bytes, by name.</summary>
    public IReadOnlyDictionary<string, string> Values => _entry.Values;

    public byte[] Bytes() => _file.Read(_entry.File);

    /// <param name="room">Makes room for so many bytes.</param>
    public void Read(Func<int, Span<byte>> room) => _file.Read(_entry.File, room);
    public string Text() => System.Text.Encoding.UTF8.GetString(Bytes());

    /// <summary>The object that the value names, for the asset to <see cref="Asset.Hold"/>. Only on the main thread.</summary>
    public T Reference<T>(string value) where T : Asset
    {
        var text = Values.GetValueOrDefault(value) ?? throw new InvalidDataException($"{Name} has no '{value}'");
        var (path, name) = ObjectEntry.Reference(text);
        return Engine.Bundle.Find(path)?.Get(name) as T ?? throw new InvalidDataException($"{Name} needs {text}, which is missing");
    }
}
