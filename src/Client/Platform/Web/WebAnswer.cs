namespace Client.Platform;

/// <summary>Asks web services. A request that fails isn't repeated.</summary>
static class WebAnswer
{
    static readonly HttpClient s_client = new() { Timeout = Timeout.InfiniteTimeSpan, MaxResponseContentBufferSize = 4 << 20 };

    /// <returns>The body; null after a failure, which is logged.</returns>
    /// <param name="failure">Begins the line of the log.</param>
    public static async Task<string?> Of(string url, HttpRequestMessage request, TimeSpan patience, string failure)
    {
        using var busy = World.Current.Main.Busy();
        using var _ = request;
        using var waiting = new CancellationTokenSource(patience);
        try
        {
            request.RequestUri = RemoteFile.Check(url);
            return await Task.Run(Receive);
        }
        catch (Exception fault) when (fault is HttpRequestException or OperationCanceledException or IOException or ArgumentException)
        {
            Log.Warning($"{failure}{fault.Message}");
            return null;
        }

        async Task<string> Receive()
        {
            using var answer = await s_client.SendAsync(request, waiting.Token);
            return await answer.EnsureSuccessStatusCode().Content.ReadAsStringAsync(waiting.Token);
        }
    }
}
