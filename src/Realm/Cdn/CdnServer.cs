using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text.Encodings.Web;
using System.Text.Json;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;

namespace Realm.Cdn;

/// <summary>
/// The game's content network on loopback. It serves folders of bundles, and configuration files whose versions lead
/// from one to the next.
/// </summary>
public sealed class CdnServer : IAsyncDisposable
{
    static readonly JsonSerializerOptions s_json = new() { IncludeFields = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    /// <summary>In the addresses of bundles. Ours are the same for all systems.</summary>
    const string SystemFolder = "/android/";

    static readonly TimeSpan s_arrival = TimeSpan.FromSeconds(0.2);

    readonly WebApplication _app;
    readonly string[] _folders;
    readonly ConcurrentDictionary<string, byte[]> _published = [];

    CdnServer(int port, string[] folders)
    {
        _folders = [.. folders.Select(static folder => Path.GetFullPath(folder) + Path.DirectorySeparatorChar)];
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(options => options.Listen(IPAddress.Loopback, port));
        _app = builder.Build();
        _app.Run(Answer);
    }

    /// <summary>As in "http://127.0.0.1:4711".</summary>
    public string Address => _app.Urls.First();

    public CdnTrouble Trouble { get; } = new();

    /// <summary>Is asked first for each file of the folders, on any thread, and may give what is to be served in its place.</summary>
    public Func<string, byte[]?>? Mend { get; set; }

    /// <summary>Raised for each request, on any thread.</summary>
    public event Action<string>? Asked;

    /// <summary>The reports of clients on their steps, as they arrive.</summary>
    public Tracking Tracking { get; } = new();

    /// <summary>Answers requests beside the files, and null to those that aren't its own.</summary>
    public Func<HttpRequest, Task<byte[]?>?>? Service { get; set; }

    /// <param name="folders">Looked through in this order, before what is published.</param>
    public static Task<CdnServer> Start(params string[] folders) => Start(0, folders);

    /// <param name="port">Taken if it is free.</param>
    public static async Task<CdnServer> Start(int port, params string[] folders)
    {
        var server = new CdnServer(port, folders);
        try
        {
            await server._app.StartAsync().ConfigureAwait(false);
            return server;
        }
        // Taken by another is an IOException; kept by the system, as Windows does anew at each start, a SocketException.
        catch (Exception fault) when (port != 0 && fault is (IOException or SocketException))
        {
            await server.DisposeAsync().ConfigureAwait(false);
            return await Start(0, folders).ConfigureAwait(false);
        }
    }

    /// <summary>
    /// Puts a new version of a configuration into its folder, as in "login_server/1/1". It is the latest from now on, and the
    /// one before it leads to it.
    /// </summary>
    /// <param name="language">As "zh": only for those who ask for it.</param>
    public void Publish(string folder, string version, object config, string language = "")
    {
        var root = $"{language}/{folder}";
        if (_published.TryGetValue($"{root}/latest.txt", out var last)
            && JsonSerializer.Deserialize<VersionedFile>(last) is { } old
            && old.version != version)
            Put($"{root}/{old.version}.txt", old with { next_version = version });
        var file = new VersionedFile(version, null, JsonSerializer.SerializeToElement(config, s_json));
        Put($"{root}/{version}.txt", file);
        Put($"{root}/latest.txt", file);
    }

    /// <summary>Puts a file of its own at the path.</summary>
    public void Publish(string path, object content) => Put("/" + path, content);

    public async ValueTask DisposeAsync()
    {
        using var atOnce = new CancellationTokenSource(0);
        await _app.StopAsync(atOnce.Token).ConfigureAwait(false);
        await _app.DisposeAsync().ConfigureAwait(false);
    }

    void Put(string path, object content) => _published[path] = JsonSerializer.SerializeToUtf8Bytes(content, s_json);

    async Task Answer(HttpContext context)
    {
        var path = context.Request.Path.Value ?? "/";
        Asked?.Invoke(path);
        if (Trouble.IsDown)
        {
            context.Abort();
            return;
        }
        await Task.Delay(Trouble.Delay, context.RequestAborted);
        var response = context.Response;
        var request = context.Request;
        if (await (Tracking.Answer(request) ?? Service?.Invoke(request) ?? Find(path, LanguageOf(request))) is not { } content)
        {
            response.StatusCode = StatusCodes.Status404NotFound;
            return;
        }
        var start = 0;
        if (request.GetTypedHeaders().Range?.Ranges.FirstOrDefault()?.From is { } from && from < content.Length)
        {
            start = (int)from;
            response.StatusCode = StatusCodes.Status206PartialContent;
            response.Headers.ContentRange = $"bytes {start}-{content.Length - 1}/{content.Length}";
        }
        response.ContentLength = content.Length - start;
        var (passing, isCut) = Trouble.Take(content.Length - start);
        await response.Body.WriteAsync(Trouble.Garble(path, content).AsMemory(start, passing), context.RequestAborted);
        if (!isCut)
            return;
        await response.Body.FlushAsync();
        // What is on its way when a connection breaks is lost.
        await Task.Delay(s_arrival);
        context.Abort();
    }

    /// <summary>Null for what isn't there. "check" is there in every folder: it only tells that the server answers.</summary>
    async Task<byte[]?> Find(string path, string language)
    {
        foreach (var folder in _folders)
        {
            var file = Path.GetFullPath(folder + path.Replace(SystemFolder, "/"));
            if (!file.StartsWith(folder, StringComparison.Ordinal))
                continue;
            if (Mend?.Invoke(file) is { } mended)
                return mended;
            if (File.Exists(file))
                return await File.ReadAllBytesAsync(file);
        }
        return _published.GetValueOrDefault(language + path)
            ?? _published.GetValueOrDefault(path)
            ?? (path.EndsWith("/check", StringComparison.Ordinal) ? "ok"u8.ToArray() : null);
    }

    static string LanguageOf(HttpRequest request) =>
        request.GetTypedHeaders().AcceptLanguage is [var first, ..] ? $"{first.Value}".Split('-')[0].ToLowerInvariant() : "";

    // Named as the clients read them.
    sealed record VersionedFile(
        string version,
        [property: System.Text.Json.Serialization.JsonIgnore(
            Condition = System.Text.Json.Serialization.JsonIgnoreCondition.WhenWritingNull)]
            string? next_version,
        JsonElement config);
}
