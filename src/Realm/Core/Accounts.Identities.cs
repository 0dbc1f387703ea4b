namespace Realm.Core;

// Accounts that tokens open: a guest's, which is the account's name and password, and those of the identities tied to it.
partial class Accounts
{
    sealed class Ties
    {
        /// <summary>By the hash of the identity's token, which is too long to be guessed.</summary>
        public Dictionary<string, Tie> ByToken = new(StringComparer.Ordinal);
    }

    sealed record Tie(long Account, string Type);

    Dictionary<string, Tie> Tied => store.Peek<Ties>().ByToken;

    /// <summary>The account that the token opens; null for none.</summary>
    public async Task<long?> Find(string token) =>
        AccountWords.IdentityOf(token) == null ? await Find(NameOf(token), token) : Tied.GetValueOrDefault(NameOf(token))?.Account;

    /// <summary>The same, but a token that opens none makes one.</summary>
    public async Task<Func<long>?> FindOrMake(string token)
    {
        if (AccountWords.IdentityOf(token) == null)
            return await FindOrMake(NameOf(token), token);
        return turns.Try("a new account", () => Make()) is null or { Code: Refusal.Unsaved } ? Make : null;

        long Make()
        {
            if (!Tied.ContainsKey(NameOf(token)))
                Bind(++store.Get<Book>().LastId, token, static _ => true);
            return Tied[NameOf(token)].Account;
        }
    }

    /// <summary>The types of the identities that open the account.</summary>
    public string[] Bound(long account) => [.. Tied.Values.Where(tie => tie.Account == account).Select(static tie => tie.Type).Order()];

    /// <summary>Ties the identity to the account. To ask for a tie that exists is no mistake: its answer may have been lost.</summary>
    /// <param name="isUsed">An account that was only made by logging in with the identity, and has nothing to lose, lets it go.</param>
    public void Bind(long account, string identity, Predicate<long> isUsed)
    {
        var tie = new Tie(account, AccountWords.IdentityOf(identity) ?? throw Refuse("that is no identity"));
        var before = Tied.GetValueOrDefault(NameOf(identity));
        if (before == tie)
            return;
        if (Tied.ContainsValue(tie))
            throw Refuse("the account has an identity of that type");
        if (before != null && isUsed(before.Account))
            throw Refuse("the identity is tied to another account");
        store.Get<Ties>().ByToken[NameOf(identity)] = tie;
    }

    public void Unbind(long account, string type)
    {
        var token = Tied.FirstOrDefault(known => known.Value == new Tie(account, type)).Key
            ?? throw Refuse("the account has no identity of that type");
        if (Bound(account).Length == 1 && store.Peek<Book>().ByName.Values.All(named => named.Id != account))
            throw Refuse("nothing else opens the account");
        store.Get<Ties>().ByToken.Remove(token);
    }

    static Refusal Refuse(string why) => new(Refusal.Senseless, why);
}

public static class BoundPlayers
{
    /// <summary>Whether an identity opens the player's account.</summary>
    public static bool IsBound(this Player player) => player.Realm.Accounts.Bound(player.Account).Length > 0;
}
