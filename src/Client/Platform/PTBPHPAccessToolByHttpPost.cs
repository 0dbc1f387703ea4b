namespace Client.Platform;

/// <summary>Sends forms to web services.</summary>
public sealed class PTBPHPAccessToolByHttpPost : PTBSingleton<PTBPHPAccessToolByHttpPost>
{
    const string DefaultUserAgent = "Mozilla/4.0 (compatible; MSIE 6.0; Windows NT 5.2; SV1; .NET CLR 1.1.4322; .NET CLR 2.0.50727)";

    /// <summary>How long an answer may take.</summary>
    static readonly TimeSpan s_patience = TimeSpan.FromSeconds(100);

    /// <returns>The answer's body; null after a failure, which is logged.</returns>
    /// <param name="parameters">Sent in their order.</param>
    public Task<string?> CreatePostHttpResponse(string url, IEnumerable<KeyValuePair<string, string?>>? parameters, TimeSpan? timeout = null)
    {
        ArgumentException.ThrowIfNullOrEmpty(url);
        var request = new HttpRequestMessage { Method = HttpMethod.Post, Content = new FormUrlEncodedContent(parameters ?? []) };
        request.Headers.TryAddWithoutValidation("User-Agent", DefaultUserAgent);
        return WebAnswer.Of(url, request, timeout ?? s_patience, "[Even] PTBPHPAccessToolByHttpPost 请求失败 e:");
    }
}
