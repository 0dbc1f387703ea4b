using System.Text.Json;
using System.Text.Json.Serialization;

namespace Realm.Hosting;

/// <summary>Where a realm that runs as a process of its own can be found; realm.json in its folder tells it.</summary>
/// <param name="Content">The address of the content network.</param>
/// <param name="Key">Whoever knows it may command the realm. Only the owner of the folder can read it.</param>
/// <param name="PackageKey">The public half of the key with which it signs what it publishes.</param>
public sealed record RealmAddress(int Process, int LoginPort, string Content, int CommandPort, string Key, string PackageKey)
{
    const string FileName = "realm.json";

    /// <summary>Null where none has run, or its file can't be read.</summary>
    public static RealmAddress? Read(string folder)
    {
        var file = Path.Combine(folder, FileName);
        // A game that has just started its realm looks every few milliseconds.
        if (!File.Exists(file))
            return null;
        try
        {
            return JsonSerializer.Deserialize(File.ReadAllBytes(file), HostingRecords.Default.RealmAddress);
        }
        catch (Exception fault) when (fault is IOException or JsonException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    public void Write(string folder) => SafeFile.Write(Path.Combine(folder, FileName), JsonSerializer.Serialize(this, HostingRecords.Default.RealmAddress), isPrivate: true);

    public static void Remove(string folder) => File.Delete(Path.Combine(folder, FileName));
}

[JsonSerializable(typeof(RealmAddress))]
partial class HostingRecords : JsonSerializerContext;
