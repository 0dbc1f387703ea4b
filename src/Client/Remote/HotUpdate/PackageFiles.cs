namespace Client.Remote;

/// <summary>
/// The three copies of downloadable code: the one that is arriving, the last good one, and the one that came with the program.
/// </summary>
/// <param name="saveName">"__" and the name under which it is published.</param>
/// <param name="folder">Of the packaged copy.</param>
sealed class PackageFiles(PackageKind kind, string saveName, string folder)
{
    const int Retries = 3, AnswerMs = 3000, ReadMs = 8000;

    public string Fresh { get; } = Path.Combine(Folders.Data, "temp_" + saveName);
    public string Saved { get; } = Path.Combine(Folders.Data, saveName);
    public string Packaged { get; } = PackagedFiles.Locate($"{folder}/{saveName}");

    public static Task<bool> Fetch(string url, string path)
    {
        var ended = new TaskCompletionSource<bool>();
        new KVHttpSingleDownloadDealer(
            url, path, () => ended.SetResult(true), () => ended.SetResult(false), Retries, AnswerMs, ReadMs).startLoad();
        return ended.Task;
    }

    /// <returns>Whether the file and its seal have come.</returns>
    public async Task<bool> Download(string url) =>
        await Task.WhenAll(Fetch(url, Fresh), Fetch(url + Seal.Extension, Fresh + Seal.Extension)) is [true, true];

    /// <summary>Hands the very bytes that were checked to what installs them.</summary>
    /// <param name="damaged">Is logged with the fault in place of {0}.</param>
    /// <returns>False for a copy that is missing, refused or damaged.</returns>
    public bool Install(string path, Action<byte[]> install, string damaged)
    {
        if (!File.Exists(path))
            return false;
        try
        {
            var gate = PackageGate.instance;
            var package = path == Packaged ? new Package(File.ReadAllBytes(path)) : gate.Admit(kind, saveName.TrimStart('_'), path);
            gate.Begin(package);
            install(package.Bytes);
            gate.Accept(package);
            return true;
        }
        catch (Exception fault)
        {
            Debug.LogErrorFormat(damaged, fault is InvalidDataException ? $"{Path.GetFileName(path)}: {fault.Message}" : fault);
            return false;
        }
    }

    /// <summary>Its publisher has withdrawn the saved copy, so it must not stand in for a later one either.</summary>
    public void Forget() => Log.Guard(Saved, () =>
    {
        File.Delete(Saved);
        File.Delete(Saved + Seal.Extension);
    });

    /// <summary>Makes the fresh copy the saved one.</summary>
    /// <param name="failed">Is logged with the fault in place of {0}.</param>
    public bool Keep(string failed)
    {
        try
        {
            foreach (var end in (string[])["", Seal.Extension])
                if (File.Exists(Fresh + end))
                    File.Move(Fresh + end, Saved + end, overwrite: true);
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Debug.LogErrorFormat(failed, fault);
            return false;
        }
    }
}
