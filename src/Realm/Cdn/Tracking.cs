using System.Text.Json;
using Microsoft.AspNetCore.Http;

namespace Realm.Cdn;

/// <summary>Takes the reports by which clients tell how far their players have come, and writes the steps into the log.</summary>
public sealed class Tracking
{
    const string Folder = "/api/game_trace/";

    /// <summary>While it is off every report is turned away.</summary>
    public bool IsOff { get; set; }

    /// <summary>Raised for each report with its kind, as in "step_report", and its fields; on any thread.</summary>
    public event Action<string, IFormCollection>? Reported;

    /// <summary>Null for a request that is no report.</summary>
    internal Task<byte[]?>? Answer(HttpRequest request) =>
        request.Method == HttpMethods.Post && request.Path.Value?.StartsWith(Folder, StringComparison.Ordinal) == true
            ? Take(request)
            : null;

    async Task<byte[]?> Take(HttpRequest request)
    {
        if (IsOff)
            return null;
        var form = await request.ReadFormAsync();
        Reported?.Invoke(request.Path.Value![Folder.Length..], form);
        if (form.TryGetValue("step_info", out var info))
            Log.Info(
                $"A player is at step {JsonText.Read("a step", info.ToString(), static step => step.Text("step_id"))}: {form["extend"]}");
        return JsonSerializer.SerializeToUtf8Bytes(new { code = 1, msg = "", time = Time.UtcMs / 1000 });
    }
}
