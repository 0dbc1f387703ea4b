using System.Net.Http.Headers;

namespace Client.Platform;

/// <summary>Fetches what a web service has at an address.</summary>
public sealed class PTBPHPAccessToolByHttpGet : PTBSingleton<PTBPHPAccessToolByHttpGet>
{
    /// <summary>How long an answer may take.</summary>
    public static readonly TimeSpan Patience = TimeSpan.FromSeconds(20);

    /// <returns>The body; null for an empty address and after a failure, which is logged.</returns>
    public async Task<string?> CreateGetHttpResponse(
        string? _url,
        IReadOnlyDictionary<string, string>? _parameters = null,
        bool _isApplicationJsonMode = false,
        TimeSpan? patience = null)
    {
        if (string.IsNullOrEmpty(_url))
            return null;
        if (_parameters is { Count: > 0 })
            _url += "?" + await new FormUrlEncodedContent(_parameters).ReadAsStringAsync();
        if (_AKVMonoMain.instance is { showDebugOutput: true })
            Log.Info($"[CDN]Http Get 请求的链接 url:{_url}");
        var request = new HttpRequestMessage();
        request.Headers.Accept.Add(new MediaTypeWithQualityHeaderValue(_isApplicationJsonMode ? "application/json" : "text/html"));
        request.Headers.AcceptLanguage.ParseAdd($"{GameSetting.instance.getCurrentLanguage()}".Replace('_', '-'));
        return await WebAnswer.Of(_url, request, patience ?? Patience, "[CDN]Http Get 本次请求未获取到数据，请求结束 e:");
    }
}
