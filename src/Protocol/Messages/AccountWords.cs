namespace Protocol;

/// <summary>
/// What the platform's stand-in and the realm's account service have agreed on. A request is a form with the "token" that
/// the player is signed in with, and a "subject".
/// </summary>
public static class AccountWords
{
    public const string Folder = "/api/account/";

    /// <summary>The requests. Binding has the identity's token for its subject, unbinding its type.</summary>
    public const string List = "list", Bind = "bind", Unbind = "unbind";

    /// <summary>Types of accounts. The realm's own two identities take the places of two that the client can bind.</summary>
    public const string Guest = "device", Seal = "google", Tally = "vkontakte";

    public static IReadOnlyList<string> Identities { get; } = [Seal, Tally];

    public static string Token(string type, string secret) => $"{type}.{secret}";

    /// <summary>The type of the identity whose token it is; null for a guest's, and for any other text.</summary>
    public static string? IdentityOf(string token) =>
        token.Split('.') is [var type, { Length: >= 32 }] && Identities.Contains(type) ? type : null;
}

/// <summary>The types that the account is tied to, or else why the request was refused.</summary>
public sealed record AccountAnswer(string[]? bound, string? refusal = null);
