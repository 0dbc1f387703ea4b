using System.Security.Cryptography;
using System.Text.Json;

namespace Realm.Cdn;

/// <summary>Something that clients are offered beside the game.</summary>
/// <param name="Name">Of the file; for a patch of a table, the table's.</param>
public sealed record Publication(PackageKind Kind, string Name, long Sequence)
{
    /// <summary>The sequence of the first of its name since one was withdrawn.</summary>
    public long Oldest { get; init; }

    /// <summary>Each has an address of its own, by which clients know what they have.</summary>
    public string Path => Kind switch
    {
        PackageKind.Module => $"hotfix/{Sequence}/{Name}",
        PackageKind.Patch => $"mendor/{Sequence}/{Name}",
        PackageKind.Script => $"scripts/{Sequence}/{Name}",
        _ => $"hot_refdata/{Name}_{Sequence}.txt",
    };
}

/// <summary>Signs modules, patches and scripts with the realm's key, and keeps them for its content network.</summary>
/// <param name="client">The version of the clients that they are made for.</param>
public sealed class Publisher(string data, int client)
{
    readonly Lazy<ECDsa?> _key = new(() => ReadKey(Path.Combine(data, "publisher.key")));
    readonly string _listFile = Path.Combine(data, "published.json");

    /// <summary>All that is in it may be served.</summary>
    public string Folder { get; } = Path.Combine(data, "published");

    /// <summary>Empty on a machine that can't make a key: nothing can be published there.</summary>
    public string PublicKey => _key.Value is { } key ? Seal.PublicHalf(key) : "";

    public IReadOnlyList<Publication> All => List.Offered;

    public event Action? Changed;

    Catalogue List { get => field ??= ReadList(); set; }

    public Publication? Find(PackageKind kind) => All.FirstOrDefault(one => one.Kind == kind);

    public byte[] Read(Publication what, string extension = "") => File.ReadAllBytes(Path.Combine(Folder, what.Path + extension));

    /// <summary>Takes the place of the one of its name.</summary>
    /// <param name="symbols">Of a module.</param>
    public Publication Publish(PackageKind kind, string name, byte[] content, byte[]? symbols = null)
    {
        var key = _key.Value ?? throw new ArgumentException("this machine can't make a key to sign it with");
        name = kind switch { PackageKind.Module => "QXHotfix.dll", PackageKind.Patch => "Client.patch.bytes", _ => name };
        if (!Seal.IsPlainName(name))
            throw new ArgumentException($"'{name}' is no plain name");
        // By the clock too, so that it rises also where the list was lost.
        var sequence = Math.Max(List.Sequence + 1, Time.UtcMs / 1000);
        var replaced = All.FirstOrDefault(one => (one.Kind, one.Name) == (kind, name));
        var made = new Publication(kind, name, sequence) { Oldest = replaced?.Oldest ?? sequence };
        var path = Path.Combine(Folder, made.Path);
        SafeFile.Write(path, content);
        SafeFile.Write(
            path + Seal.Extension,
            new Seal(kind, Path.GetFileName(path), $"{sequence}", sequence, client, client) { Oldest = made.Oldest }.Sign(content, key));
        if (kind == PackageKind.Module)
            SafeFile.Write(Path.ChangeExtension(path, ".pdb"), symbols ?? []);
        Change(new(sequence, [.. All.Where(one => one != replaced), made]));
        return made;
    }

    /// <param name="name">Null for all of the kind.</param>
    public void Withdraw(PackageKind kind, string? name = null)
    {
        List<Publication> rest = [.. All.Where(one => one.Kind != kind
            || name != null && !one.Name.Equals(name, StringComparison.OrdinalIgnoreCase))];
        Change(rest.Count < All.Count
            ? List with { Offered = rest }
            : throw new ArgumentException($"no such {kind} is published; 'published' lists what is".ToLowerInvariant()));
    }

    void Change(Catalogue list)
    {
        SafeFile.Write(_listFile, JsonSerializer.SerializeToUtf8Bytes(list));
        List = list;
        Changed?.Invoke();
    }

    static ECDsa? ReadKey(string file)
    {
        ECDsa key;
        try
        {
            key = Seal.NewKey();
        }
        catch (CryptographicException fault)
        {
            Log.Warning($"This machine can't make a key to sign with, so the realm publishes nothing: {fault.Message}");
            return null;
        }
        try
        {
            if (File.Exists(file))
            {
                key.ImportFromPem(File.ReadAllText(file));
                return key;
            }
        }
        catch (Exception fault) when (fault is ArgumentException or CryptographicException)
        {
            Log.Error($"The publisher's key is damaged, and kept as {SafeFile.KeepAside(file)}. All must be published again.");
        }
        SafeFile.Write(file, key.ExportPkcs8PrivateKeyPem(), isPrivate: true);
        return key;
    }

    Catalogue ReadList()
    {
        try
        {
            if (File.Exists(_listFile))
                return JsonSerializer.Deserialize<Catalogue>(File.ReadAllBytes(_listFile)) is { Offered: not null } list
                    ? list
                    : throw new JsonException();
        }
        catch (JsonException)
        {
            Log.Error($"The list of what is published is damaged, and kept as {SafeFile.KeepAside(_listFile)}");
        }
        return new(0, []);
    }

    sealed record Catalogue(long Sequence, List<Publication> Offered);
}
