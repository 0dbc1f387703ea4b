/*
 * Sends a blocking GET through one shared client and returns the response whatever its status
 * code, so callers must check that and dispose of it; an exception is logged and becomes null.
 */
using System.Net;
using System.Net.Http.Headers;

namespace Client.Net;

public static class QXHttp
{
    static readonly HttpClient s_client = new() { Timeout = TimeSpan.FromSeconds(20) };

    /// <summary>Asks for an address and waits for the answer; null if none comes. Not for the main thread.</summary>
    public static HttpResponseMessage? Get(
        string? url, IReadOnlyDictionary<string, string>? parameters = null, bool isApplicationJsonMode = false)
    {
        if (string.IsNullOrEmpty(url))
            return null;
        // Names and values are escaped, so a = "x y" appends ?a=x%20y; the address must not have a
        // query already.
        if (parameters is { Count: > 0 })
            url +=
                "?"
                + string.Join("&", parameters.Select(static one => $"{Uri.EscapeDataString(one.Key)}={Uri.EscapeDataString(one.Value)}"));
        if (_AKVMonoMain.instance is { showDebugOutput: true })
            Log.Info($"[CDN]Http Get 请求的链接 url:{url}");
        try
        {
            using var request = new HttpRequestMessage(HttpMethod.Get, url);
            // Scheme throws on a relative address, hence the test before it; Send then refuses
            // such an address, which ends in null.
            if (request.RequestUri is { IsAbsoluteUri: true, Scheme: "https" })
                request.Version = HttpVersion.Version10;
            request.Headers.Accept.Add(new MediaTypeWithQualityHeaderValue(isApplicationJsonMode ? "application/json" : "text/html"));
            return s_client.Send(request);
        }
        catch (Exception fault)
        {
            Log.Error($"[CDN]Http Get 本次请求未获取到数据，请求结束 e:{fault.Message}");
            return null;
        }
    }
}
