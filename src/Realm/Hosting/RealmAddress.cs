using System.Text.Json;
using System.Text.Json.Serialization;

namespace Realm.Hosting;

/// <summary>Where a running realm can be found; realm.json in its folder tells it.</summary>
/// <param name="Folder">Of its world. A copy of the folder has the address too, but not the realm.</param>
/// <param name="Content">The address of the content network.</param>
/// <param name="Key">Whoever knows it may command the realm. Only the owner of the folder can read it.</param>
/// <param name="PackageKey">The public half of the key with which it signs what it publishes.</param>
/// <param name="Build">Of the game that runs it. None in the file of one from before there were any.</param>
/// <param name="HasEnded">On purpose. Games that stayed open look for the next one in its place.</param>
public sealed record RealmAddress(
    string Folder, int Process, int LoginPort, string Content, int CommandPort, string Key, string PackageKey, string? Build,
    bool HasEnded = false)
{
    const string FileName = "realm.json";

    static readonly StringComparison s_paths = OperatingSystem.IsLinux() ? StringComparison.Ordinal : StringComparison.OrdinalIgnoreCase;

    /// <summary>Of the realm that runs, unless it has crashed; null where none is meant to run.</summary>
    public static RealmAddress? Read(string folder) => ReadLast(folder) is { HasEnded: false } address ? address : null;

    /// <summary>Null where none has run, or its file can't be read.</summary>
    public static RealmAddress? ReadLast(string folder) =>
        ReadAny(folder) is { } address && address.IsIn(folder) ? address : null;

    /// <summary>
    /// The other path by which the running realm knows its folder: that was renamed since, or can be reached in two ways. Only for
    /// a folder whose lock is taken, since a copy has the file too. Null where that isn't so.
    /// </summary>
    public static string? OtherPath(string folder) =>
        ReadAny(folder) is { HasEnded: false } address && !address.IsIn(folder) ? address.Folder : null;

    /// <summary>So that nobody takes a copied folder for that of the realm that runs in the first one.</summary>
    public static void Forget(string folder) => File.Delete(Path.Combine(folder, FileName));

    bool IsIn(string folder) => string.Equals(Folder, PlaceOf(folder), s_paths);

    static RealmAddress? ReadAny(string folder)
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
