using System.Text.Json;
using Microsoft.AspNetCore.Http;

namespace Realm.Servers;

/// <summary>
/// Plays a platform's account service, beside the content network: ties identities to accounts, unties and lists them.
/// It stops with the realm's servers, and is as late as they are.
/// </summary>
sealed class AccountService(LocalRealm realm)
{
    const int LongestRequest = 1024;

    CancellationTokenSource? _open;

    public void Start() => _open ??= new();

    public void Stop()
    {
        _open?.Cancel();
        _open = null;
    }

    /// <summary>On any thread. Null for a request that isn't meant for it.</summary>
    public Task<byte[]?>? Answer(HttpRequest request) =>
        request is { Method: "POST", HasFormContentType: true, ContentLength: <= LongestRequest, Path.Value: { } path }
        && path.StartsWith(AccountWords.Folder, StringComparison.Ordinal) ? Take(request, path[AccountWords.Folder.Length..]) : null;

    async Task<byte[]?> Take(HttpRequest request, string what)
    {
        try
        {
            var open = _open?.Token ?? new CancellationToken(canceled: true);
            var form = await request.ReadFormAsync();
            // Before anything is done, so that what a stop cuts off has not happened.
            await Task.Delay(TimeSpan.FromSeconds(realm.Trouble.Delay), open);
            var dealing = new TaskCompletionSource<Task<AccountAnswer>>(TaskCreationOptions.RunContinuationsAsynchronously);
            realm.Main.Post(() => dealing.SetResult(Deal(what, $"{form["token"]}", $"{form["subject"]}", open)));
            return JsonSerializer.SerializeToUtf8Bytes(await dealing.Task.Unwrap().WaitAsync(request.HttpContext.RequestAborted));
        }
        catch (OperationCanceledException)
        {
            request.HttpContext.Abort();
            return null;
        }
    }

    async Task<AccountAnswer> Deal(string what, string token, string subject, CancellationToken open)
    {
        open.ThrowIfCancellationRequested();
        if (realm.Trouble.RefusesFirst(what))
            return new(null, "it is refused on demand");
        var accounts = realm.Accounts;
        if (await accounts.Find(token) is not { } account)
            return new(null, "the token opens no account");
        open.ThrowIfCancellationRequested();
        var refusal = realm.Turns.Try("the account service", () =>
        {
            if (what == AccountWords.Bind)
                accounts.Bind(account, subject, IsUsed);
            else if (what == AccountWords.Unbind)
                accounts.Unbind(account, subject);
            else
                Refusal.Unless(what == AccountWords.List, Refusal.NoRule);
        });
        return refusal == null ? new(accounts.Bound(account)) : new(null, refusal.Message);
    }

    bool IsUsed(long account) => realm.Players.Of(account).Any(static player => player.Name != "" || player.IsOnline);
}
