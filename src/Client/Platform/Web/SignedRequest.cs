namespace Client.Platform;

/// <summary>A kind of request of which one is on its way at a time. Neither what it sends nor what comes back is logged.</summary>
/// <typeparam name="T">How it ends.</typeparam>
abstract class SignedRequest<T>
{
    /// <summary>The state of an answer that says yes.</summary>
    protected const int Granted = 1000;

    bool _isBusy;

    /// <param name="whileBusy">How one ends that comes while another is on its way.</param>
    protected async Task Run(string name, Func<Task<T>> request, T whileBusy, string busyLine, Action<T>? callback)
    {
        if (callback == null)
        {
            Log.Error($"调用{name}接口失败,callback is null");
            return;
        }
        var outcome = whileBusy;
        if (Interlocked.Exchange(ref _isBusy, true))
            Log.Info(busyLine);
        else
            try
            {
                outcome = await request();
            }
            finally
            {
                _isBusy = false;
            }
        callback(outcome);
    }

    protected static string Encode(string? text) => PTBPHPAccessToolByURLCode.encode(text ?? "");
    protected static string Sign(string source) => PTBPHPAccessToolByMD5.getMD5(source).ToLowerInvariant();

    /// <summary>The values are encoded once more on their way.</summary>
    /// <returns>Empty without an answer.</returns>
    protected static async Task<string> Post(string? url, IEnumerable<(string Key, string? Value)> form) =>
        string.IsNullOrEmpty(url)
            ? ""
            : await PTBPHPAccessToolByHttpPost.instance.CreatePostHttpResponse(
                url,
                form.Select(static one => KeyValuePair.Create(one.Key, one.Value))) ?? "";
}
