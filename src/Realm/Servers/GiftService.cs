/*
 * Answer picks out small form posts to its path, and Take reads them on the request's own thread.
 * Deal then runs on the realm's main thread, where it checks signature, age and player before it
 * raises the code as news. A refusal's code goes back in the JSON, or Success if nothing refused.
 */
using System.Text.Json;
using Microsoft.AspNetCore.Http;

namespace Realm.Servers;

/// <summary>For the rule that pays for it, or refuses.</summary>
public sealed record GiftCodeEntered(string Code);

/// <summary>Takes the signed forms in which players hand in gift codes, beside the content network.</summary>
sealed class GiftService(LocalRealm realm)
{
    public const string Path = "/api/gift_exchange";

    const int LongestRequest = 1024, OldestSeconds = 300;
    [Reason] const int Unproven = 12703;

    /// <summary>On any thread. Null for a request that isn't meant for it.</summary>
    public Task<byte[]?>? Answer(HttpRequest request) =>
        request is { Method: "POST", HasFormContentType: true, ContentLength: <= LongestRequest, Path.Value: Path } ? Take(request) : null;

    async Task<byte[]?> Take(HttpRequest request)
    {
        // A field sent twice is joined by a comma, so two cids of 5 read "5,5", which Number turns
        // into -1.
        var form = (await request.ReadFormAsync()).ToDictionary(static one => one.Key, static one => (string?)$"{one.Value}");
        await Task.Delay(TimeSpan.FromSeconds(realm.Trouble.Delay));
        // Without this option the rest of the request could run inside SetResult, on the main
        // thread.
        var answer = new TaskCompletionSource<byte[]?>(TaskCreationOptions.RunContinuationsAsynchronously);
        realm.Main.Post(() => answer.SetResult(JsonSerializer.SerializeToUtf8Bytes(new
        {
            code = realm.Turns.Try("a gift code", () => Deal(form))?.Code ?? GiftForm.Success, msg = "", time = Time.UtcMs / 1000,
        })));
        // A client that hangs up ends only the waiting; the posted deal still runs.
        return await answer.Task.WaitAsync(request.HttpContext.RequestAborted);
    }

    void Deal(Dictionary<string, string?> form)
    {
        Refusal.Unless(form.GetValueOrDefault("sign") == GiftForm.Sign(form, GiftForm.LocalSalt), Unproven);
        // It counts both ways: at 1000.5, a timestamp of 701 passes and 700 is refused.
        Refusal.Unless(Math.Abs(Time.UtcMs / 1000.0 - Number("timestamp")) <= OldestSeconds, Unproven);
        var player = realm.Players.Find(Number("cid"));
        Refusal.Unless(player != null && player.Account == Number("uid"), Unproven);
        player.Raise(new GiftCodeEntered(form.GetValueOrDefault("code") ?? ""));

        long Number(string key) => long.TryParse(form.GetValueOrDefault(key), out var number) ? number : -1;
    }
}
