using System.Net;
using System.Net.Http.Headers;
using System.Text;
using System.Web;

namespace Client.Platform;

/// <summary>Sends forms to web services.</summary>
public sealed class PTBPHPAccessToolByHttpPost : PTBSingleton<PTBPHPAccessToolByHttpPost>
{
    const string DefaultUserAgent = "Mozilla/4.0 (compatible; MSIE 6.0; Windows NT 5.2; SV1; .NET CLR 1.1.4322; .NET CLR 2.0.50727)";

    /// <summary>How long an answer may take.</summary>
    static readonly TimeSpan s_patience = TimeSpan.FromSeconds(100);

    /// <returns>The answer's body; null after a failure, which is logged.</returns>
    /// <param name="parameters">Sent in their order.</param>
    /// <param name="requestEncoding">UTF-8 unless the service is an old one.</param>
    public Task<string?> CreatePostHttpResponse(
        string url, IEnumerable<KeyValuePair<string, string?>>? parameters, TimeSpan? timeout = null, string? userAgent = null,
        Encoding? requestEncoding = null, CookieCollection? cookies = null)
    {
        ArgumentException.ThrowIfNullOrEmpty(url);
        var encoding = requestEncoding ?? Encoding.UTF8;
        var form = string.Join(
            '&',
            (parameters ?? []).Select(one => $"{HttpUtility.UrlEncode(one.Key, encoding)}={HttpUtility.UrlEncode(one.Value, encoding)}"));
        var request = new HttpRequestMessage
        {
            Method = HttpMethod.Post,
            Content = new StringContent(form, Encoding.ASCII, new MediaTypeHeaderValue("application/x-www-form-urlencoded")),
        };
        request.Headers.TryAddWithoutValidation("User-Agent", string.IsNullOrEmpty(userAgent) ? DefaultUserAgent : userAgent);
        if (cookies is { Count: > 0 })
            request.Headers.Add("Cookie", string.Join("; ", cookies));
        return WebAnswer.Of(url, request, timeout ?? s_patience, "[Even] PTBPHPAccessToolByHttpPost 请求失败 e:");
    }
}
