using System.Net;
using System.Net.Http.Headers;

namespace Client.Resources;

/// <summary>Receives files from the net.</summary>
public static class RemoteFile
{
    /// <summary>How long a server may take to answer, and to send on.</summary>
    public static readonly TimeSpan Patience = TimeSpan.FromSeconds(8);

    static readonly HttpClient s_client = new() { Timeout = Timeout.InfiniteTimeSpan };

    /// <summary>A file that has room in memory.</summary>
    /// <param name="grown">Told, beside the main thread, how many bytes there are.</param>
    public static async Task<byte[]> Read(string address, long limit, TimeSpan patience, Action<long>? grown = null)
    {
        using var busy = World.Current.Main.Busy();
        using var content = new MemoryStream();
        await Task.Run(() => Receive(address, content, limit, patience, Patience, default, grown));
        return content.ToArray();
    }

    /// <summary>Receives what the stream lacks of the file. After a failure it holds what came until then.</summary>
    /// <param name="limit">The file has at most so many bytes.</param>
    /// <param name="patience">For the answer.</param>
    /// <param name="readPatience">For each piece of it.</param>
    /// <param name="grown">Told how many bytes there are.</param>
    public static async Task Receive(
        string address, Stream target, long limit, TimeSpan patience,
        TimeSpan readPatience, CancellationToken ended, Action<long>? grown = null)
    {
        using var waiting = CancellationTokenSource.CreateLinkedTokenSource(ended);
        waiting.CancelAfter(patience);
        using var request = new HttpRequestMessage(HttpMethod.Get, Check(address));
        if (target.Length > 0)
            request.Headers.Range = new RangeHeaderValue(target.Length, null);
        using var answer = await s_client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, waiting.Token).ConfigureAwait(false);
        if (answer.StatusCode is HttpStatusCode.OK or HttpStatusCode.RequestedRangeNotSatisfiable)
            target.SetLength(0);
        if (answer.StatusCode != HttpStatusCode.OK
            && (answer.StatusCode != HttpStatusCode.PartialContent || answer.Content.Headers.ContentRange?.From != target.Length))
            throw new HttpRequestException($"{address} answers {(int)answer.StatusCode}", null, answer.StatusCode);
        target.Position = target.Length;
        using var source = await answer.Content.ReadAsStreamAsync(waiting.Token).ConfigureAwait(false);
        var buffer = new byte[64 << 10];
        while (true)
        {
            waiting.CancelAfter(readPatience);
            var count = await source.ReadAsync(buffer, waiting.Token).ConfigureAwait(false);
            if (count == 0)
                return;
            if (target.Length + count > limit)
                throw new InvalidDataException($"{address} has more than {limit} bytes");
            target.Write(buffer.AsSpan(0, count));
            grown?.Invoke(target.Length);
        }
    }

    /// <summary>Lets pass only whole web addresses, and beyond this machine only encrypted ones.</summary>
    public static Uri Check(string address) =>
        WebAddress.IsSafe(address)
            ? new Uri(address)
            : throw new ArgumentException($"'{address}' is no address of a safe server");
}
