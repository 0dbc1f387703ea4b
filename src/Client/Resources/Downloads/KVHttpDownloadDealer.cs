using System.Net;

namespace Client.Resources;

/// <summary>One file on its way from the net into a temporary file.</summary>
public sealed class KVHttpDownloadDealer
{
    /// <summary>A server that keeps sending something else isn't asked for ever.</summary>
    const int MaxDamaged = 3;

    readonly TaskCompletionSource<bool> _done = new();
    readonly KVAssetBundleVersionInfo _version;
    int _damaged;
    long _downloadedBytes;
    double _lastHeard;

    internal KVHttpDownloadDealer(string url, KVAssetBundleVersionInfo version, string file)
    {
        this.url = url;
        _version = version;
        File = file;
    }

    public string url { get; }
    public long fileSize => _version.fileSize;

    public long downloadedBytes => Volatile.Read(ref _downloadedBytes);

    /// <summary>Whether the file is complete and what it should be.</summary>
    public Task<bool> Done => _done.Task;

    internal string File { get; }

    /// <summary>When the last bytes came.</summary>
    internal double LastHeard => Volatile.Read(ref _lastHeard);

    /// <summary>Another attempt may help.</summary>
    internal bool CanRetry { get; private set; } = true;

    internal void End(bool isSuc) => _done.TrySetResult(isSuc);

    /// <summary>Beside the main thread. Goes on where the last attempt stopped.</summary>
    internal async Task<bool> Attempt(CancellationToken ended)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(File)!);
            using var file = new FileStream(File, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.Read);
            if (file.Length > fileSize)
                file.SetLength(0);
            if (file.Length < fileSize || fileSize == 0)
                await RemoteFile.Receive(url, file, fileSize, RemoteFile.Patience, RemoteFile.Patience, ended, Grown).ConfigureAwait(false);
            // Whoever is cut off has failed before this.
            if (_version.IsOf(file))
            {
                file.Flush(flushToDisk: true);
                return true;
            }
            file.SetLength(0);
            CanRetry = ++_damaged < MaxDamaged;
            throw new InvalidDataException("the file isn't what it should be");
        }
        catch (Exception fault)
        {
            if (fault is HttpRequestException { StatusCode: HttpStatusCode.NotFound or HttpStatusCode.Gone } or ArgumentException)
                CanRetry = false;
            Log.Warning($"下载资源异常：{url} {fault.Message}");
            return false;
        }
    }

    void Grown(long bytes)
    {
        Volatile.Write(ref _downloadedBytes, bytes);
        Volatile.Write(ref _lastHeard, Time.Real);
    }
}
