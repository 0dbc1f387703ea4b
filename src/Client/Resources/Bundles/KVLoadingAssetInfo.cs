namespace Client.Resources;

/// <summary>Answers a request for a bundle, once.</summary>
/// <param name="_assetObj">Null after a failure.</param>
public delegate void _assetDownloadedDelegate(bool _isSuc, KVAssetBundleObj? _assetObj);

/// <summary>A bundle on its way, with all who wait for it.</summary>
public sealed class KVLoadingAssetInfo(string path)
{
    readonly List<_assetDownloadedDelegate> _done = [], _late = [];

    public string path { get; } = path;

    /// <summary>Someone needs it in this frame.</summary>
    public bool isNecessary { get; internal set; }

    /// <summary>Failed attempts that were followed by another.</summary>
    public int retryCount { get; internal set; }

    /// <summary>From 0 to 1.</summary>
    public float progress { get; internal set; }

    /// <summary>Whether it has been loaded; null while it is on its way.</summary>
    public bool? isSuc { get; private set; }

    /// <summary>It has a place in a queue.</summary>
    internal bool IsWaiting { get; set; }

    internal void Add(_assetDownloadedDelegate? done, _assetDownloadedDelegate? late)
    {
        if (done != null)
            _done.Add(done);
        if (late != null)
            _late.Add(late);
    }

    /// <summary>Tells everyone now, and those who want to come after the others in the next frame.</summary>
    internal void Answer(KVAssetBundleObj? bundle)
    {
        isSuc = bundle != null;
        progress = bundle == null ? progress : 1;
        bundle?.addLoadingOpCount();
        Tell(_done, bundle, "Download Delegate");
        KVCommonActionMonoTask.addNextFrameTask(() =>
        {
            Tell(_late, bundle, "Download Late Delegate");
            bundle?.onLoadingOpDone();
        });
    }

    // A callback may bring further ones.
    void Tell(List<_assetDownloadedDelegate> callbacks, KVAssetBundleObj? bundle, string whom)
    {
        for (var i = 0; i < callbacks.Count; i++)
        {
            var callback = callbacks[i];
            Log.Guard($"{whom} {(bundle != null ? "Suc" : "Fail")} Err: {path}", () => callback(bundle != null, bundle));
        }
    }
}
