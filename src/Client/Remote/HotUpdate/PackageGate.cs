using System.Diagnostics;
using System.Text.Json;

namespace Client.Remote;

/// <summary>Bytes that their publisher vouches for; without a seal they came with the program.</summary>
public sealed record Package(byte[] Bytes, Seal? Seal = null);

/// <summary>
/// Downloaded code has all the player's rights. So everything that didn't come with the program passes here, each time that it is loaded.
/// </summary>
public sealed class PackageGate : PTBSingleton<PackageGate>
{
    readonly string _path = Path.Combine(Folders.Data, "packages.json");
    readonly List<string> _begun = [];

    Ledger Known => field ??= Read();

    /// <summary>The public key of the publisher. Without one nothing passes.</summary>
    public static string Key => CDNConfigMgr.PlatInfo?.packageKey ?? "";

    /// <exception cref="InvalidDataException">Says why it is refused.</exception>
    public Package Admit(PackageKind kind, string name, byte[] content, byte[] signed)
    {
        if (Key == "")
            throw new InvalidDataException("no publisher's key is configured");
        var seal = Seal.Open(signed, content, Key);
        // Also if it can't be loaded: what was withdrawn must not stand in for it.
        RefuseBefore(seal, seal.Oldest);
        return FindFault(seal, kind, name) is { } fault ? throw new InvalidDataException(fault) : new Package(content, seal);
    }

    string? FindFault(Seal seal, PackageKind kind, string name)
    {
        if (seal.Kind != kind || seal.Name != name)
            return $"it was signed as the {seal.Kind} {seal.Name}";
        var client = ClientVersionSetting.instance.ClientVersionInfo?.clientVersion ?? 0;
        if (client < seal.MinClient || client > seal.MaxClient)
            return $"it is made for the clients from {seal.MinClient} to {seal.MaxClient}";
        if (seal.Sequence < Known.Sequences.GetValueOrDefault(Line(seal)))
            return "it was withdrawn, or a newer one has run here";
        var release = Release(seal);
        var hasFailed =
            Known.Installing.TryGetValue(release, out var process) && !_begun.Contains(release) && !IsAnotherGame(process);
        return hasFailed ? "it ended the last start" : null;
    }

    /// <summary>The file and the seal beside it.</summary>
    public Package Admit(PackageKind kind, string name, string path) => File.Exists(path + Seal.Extension)
        ? Admit(kind, name, File.ReadAllBytes(path), File.ReadAllBytes(path + Seal.Extension))
        : throw new InvalidDataException("it isn't signed");

    /// <summary>Its code is about to run. If the process dies before <see cref="Survived"/>, it never runs again.</summary>
    public void Begin(Package package)
    {
        if (package.Seal is not { } seal)
            return;
        Known.Installing[Release(seal)] = Environment.ProcessId;
        _begun.Add(Release(seal));
        Save();
    }

    /// <summary>It is in use: older ones are refused from now on.</summary>
    public void Accept(Package package)
    {
        if (package.Seal is { } seal)
            RefuseBefore(seal, seal.Sequence);
    }

    void RefuseBefore(Seal seal, long sequence)
    {
        if (Known.Sequences.GetValueOrDefault(Line(seal)) >= sequence)
            return;
        Known.Sequences[Line(seal)] = sequence;
        Save();
    }

    public void Survived()
    {
        if (_begun.Count == 0)
            return;
        _begun.ForEach(release => Known.Installing.Remove(release));
        _begun.Clear();
        Save();
    }

    // Another publisher counts anew.
    static string Line(Seal seal) => $"{Key[^16..]} {seal.Kind} {seal.Name}";
    static string Release(Seal seal) => $"{Line(seal)} {seal.Sequence}";

    /// <summary>One that shares the data folder, and is starting just now.</summary>
    static bool IsAnotherGame(int process) =>
        process != Environment.ProcessId && Array.Exists(Process.GetProcesses(), one => one.Id == process);

    void Save() => Log.Guard(_path, () => SafeFile.Write(_path, JsonSerializer.SerializeToUtf8Bytes(Known)));

    Ledger Read()
    {
        try
        {
            if (File.Exists(_path))
                return JsonSerializer.Deserialize<Ledger>(File.ReadAllBytes(_path)) is { Sequences: not null, Installing: not null } known
                    ? known
                    : throw new JsonException();
        }
        catch (JsonException)
        {
            Log.Error($"The list of packages is damaged, and kept as {SafeFile.KeepAside(_path)}");
        }
        return new Ledger([], []);
    }

    sealed record Ledger(Dictionary<string, long> Sequences, Dictionary<string, int> Installing);
}
