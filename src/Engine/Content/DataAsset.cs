using System.Text;
using System.Text.Json;

namespace Engine;

/// <summary>Bytes whose meaning is their reader's business: a text, a database, a record.</summary>
public sealed class DataAsset : Asset
{
    public byte[] Bytes { get; init; } = [];

    public string Text => Encoding.UTF8.GetString(Bytes);

    /// <summary>The record that the bytes hold as JSON.</summary>
    public T As<T>() => JsonSerializer.Deserialize<T>(Bytes, RecordJson.Options) ?? throw new InvalidDataException($"{Name} is empty");

    internal static Func<Asset> Read(ObjectData data)
    {
        var asset = new DataAsset { Name = data.Name, Bytes = data.Bytes() };
        return () => asset;
    }
}
