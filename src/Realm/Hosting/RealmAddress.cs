using System.Text.Json;
using System.Text.Json.Serialization;

namespace Realm.Hosting;

/// <summary>Where a running realm can be found; realm.json in its folder tells it.</summary>
/// <param name="Folder">Of its world. A copy of the folder has the address too, but not the realm.</param>
/// <param name="Content">The address of the content network.</param>
/// <param name="Key">Whoever knows it may command the realm. Only the owner of the folder can read it.</param>
/// <param name="PackageKey">The public half of the key with which it signs what it publishes.</param>
/// <param name="HasEnded">On purpose. Games that stayed open look for the next one in its place.</param>
public sealed record RealmAddress(
    string Folder, int Process, int LoginPort, string Content, int CommandPort, string Key, string PackageKey, bool HasEnded = false)
{
    const string FileName = "realm.json";

    static readonly StringComparison s_paths = OperatingSystem.IsLinux() ? StringComparison.Ordinal : StringComparison.OrdinalIgnoreCase;

    /// <summary>Of the realm that runs, unless it has crashed; null where none is meant to run.</summary>
    public static RealmAddress? Read(string folder) => ReadLast(folder) is { HasEnded: false } address ? address : null;

    /// <summary>Null where none has run, or its file can't be read.</summary>
    public static RealmAddress? ReadLast(string folder)
    {
        var file = Path.Combine(folder, FileName);
        // A game that has just started its realm looks every few milliseconds.
        if (!File.Exists(file))
            return null;
        try
        {
            var address = JsonSerializer.Deserialize(File.ReadAllBytes(file), HostingRecords.Default.RealmAddress);
            return string.Equals(address?.Folder, PlaceOf(folder), s_paths) ? address : null;
        }
        catch (Exception fault) when (fault is IOException or JsonException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    public void Write() => SafeFile.Write(
        Path.Combine(Folder, FileName),
        JsonSerializer.Serialize(this, HostingRecords.Default.RealmAddress),
        isPrivate: true);

    /// <summary>The one path of the folder, whichever links have led there.</summary>
    public static string PlaceOf(string folder)
    {
        var path = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder));
        if (Path.GetDirectoryName(path) is not { } parent)
            return path;
        path = Path.Combine(PlaceOf(parent), Path.GetFileName(path));
        return Directory.ResolveLinkTarget(path, returnFinalTarget: true) is { } target ? PlaceOf(target.FullName) : path;
    }
}

[JsonSerializable(typeof(RealmAddress))]
partial class HostingRecords : JsonSerializerContext;
