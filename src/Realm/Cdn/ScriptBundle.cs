using System.Security.Cryptography;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Realm.Cdn;

/// <summary>The published scripts travel as a bundle of the ordinary update, in place of the empty one that is packaged.</summary>
static class ScriptBundle
{
    const string BundlePath = "lua/scripts.qpk", ListName = "version";

    /// <summary>The game looks for no others.</summary>
    public static bool IsOfWindow(string script) => script is ['_', 'u', 'i', '_', .. var window, '.', 't', 'x', 't']
        && Directory.EnumerateDirectories(PackagedFiles.Root, "gui", SearchOption.AllDirectories)
            .SelectMany(Directory.EnumerateFiles)
            .Any(bundle => Bundle.PeekNames(bundle).Contains(window));

    /// <summary>Writes it, and the list of versions that names it. The game may have been packed anew since the last time.</summary>
    public static void Write(Publisher publisher)
    {
        var folder = Path.Combine(publisher.Folder, "game");
        if (Directory.Exists(folder))
            Directory.Delete(folder, recursive: true);
        if (publisher.Find(PackageKind.Script) == null)
            return;
        var scripts = new BundleWriter(BundlePath);
        foreach (var script in publisher.All.Where(static one => one.Kind == PackageKind.Script))
            foreach (var extension in (string[])["", Seal.Extension])
                scripts.Add(script.Name + extension, "data", publisher.Read(script, extension));
        var bytes = scripts.ToBytes();
        SafeFile.Write(Path.Combine(folder, BundlePath), bytes);
        SafeFile.Write(Path.Combine(folder, ListName), ListWith(bytes));
    }

    static byte[] ListWith(byte[] scripts)
    {
        var list = JsonNode.Parse(Bundle.Peek(PackagedFiles.Locate("game/" + ListName), ListName))!;
        var entry = list["versionInfoList"]!.AsArray().Single(static one => (string?)one!["assetPath"] == BundlePath)!;
        var hash = Convert.ToHexStringLower(SHA256.HashData(scripts).AsSpan(0, 16));
        var version = Convert.ToInt64(hash[..15], 16);
        entry["hashTag"] = hash;
        entry["versionNum"] = version;
        entry["fileSize"] = scripts.Length;
        list["versionNum"] = (long)list["versionNum"]! ^ version;
        var writer = new BundleWriter(ListName);
        writer.Add(ListName, "data", JsonSerializer.SerializeToUtf8Bytes(list));
        return writer.ToBytes();
    }
}
