using Client.Platform.Bridge;

namespace Client.Platform.StandIn;

/// <summary>
/// Signs in as this device's guest or with an identity, and has the realm tie identities to the account. The realm is only
/// asked in operations that finish later: a call blocks the main thread, on which it may run too.
/// </summary>
sealed class StandInAccounts(StandInHost host, StandInSecrets secrets, Func<Task<string>> findRealm)
{
    static readonly TimeSpan s_patience = TimeSpan.FromSeconds(20);

    /// <summary>The providers to sign in with, and what each is called as a type of account.</summary>
    public static IReadOnlyDictionary<string, string> Types { get; } = new Dictionary<string, string>
    {
        [AccountWords.Guest] = AccountWords.Guest, ["google"] = AccountWords.Seal, ["vk"] = AccountWords.Tally,
    };

    string SignedIn => secrets.SignedIn ?? throw new NativeEx(new(401, "nobody is signed in"));
    string Token => secrets.Token(SignedIn);

    /// <returns>Null for what it doesn't know.</returns>
    public object? Answer(HostCall call) => call.Name switch
    {
        "getUserToken" => Token,
        "getCurrentLoginType" => secrets.SignedIn ?? "",
        "getUserType" => secrets.SignedIn is null or AccountWords.Guest ? 0 : 1,
        "tokenLogin" => host.Soon(() => SignedIn),
        "getBindingList" => host.Later(async () => await Ask(AccountWords.List)),
        "bind" => host.Later(async () => await Ask(AccountWords.Bind, secrets.Token(Identity(call.Text(0))))),
        "unBind" => host.Later(async () => await Unbind(Identity(Types.GetValueOrDefault(call.Text(0), call.Text(0))))),
        _ => null,
    };

    /// <summary>The login server finds the account, or makes one.</summary>
    public NativeObject SignIn(string provider) => host.Soon(() => secrets.SignedIn = Types[provider]);

    static string Identity(string type) => AccountWords.Identities.Contains(type) ? type : throw StandInHost.NotSupported;

    async Task<string> Unbind(string type)
    {
        await Ask(AccountWords.Unbind, type);
        if (secrets.SignedIn == type)
            secrets.SignedIn = null;
        return type;
    }

    /// <returns>The types of the identities that the account is tied to afterwards.</returns>
    async Task<string[]> Ask(string what, string subject = "")
    {
        var text = await PTBPHPAccessToolByHttpPost.instance.CreatePostHttpResponse(
            await findRealm() + AccountWords.Folder + what, [new("token", Token), new("subject", subject)], s_patience);
        var answer = BridgeJson.Read<AccountAnswer>(text ?? throw new NativeEx(new(503, "the realm can't be reached")));
        return answer?.bound ?? throw new NativeEx(new(409, answer?.refusal));
    }
}
