using System.Security.Cryptography;
using System.Text;

namespace Realm.Core;

/// <summary>Who may log in. Of secrets only salted hashes are kept.</summary>
sealed partial class Accounts(Store store, Turns turns, MainThread main)
{
    const int Iterations = 210_000, HashSize = 32, SaltSize = 16;
    const int LongestName = 80, LeastPassword = 6;

    sealed class Book
    {
        public Dictionary<string, Account> ByName = new(StringComparer.Ordinal);
        public long LastId = 1000;
    }

    sealed class Account
    {
        public long Id;
        public byte[] Salt = [], Hash = [];
    }

    /// <summary>A code that nobody can guess.</summary>
    public static string NewCode() => Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(16));

    /// <summary>The name of an account that has none but its token.</summary>
    static string NameOf(string token) => "device " + Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(token)));

    /// <summary>The account's id; null if there is none of that name, or its password is another one.</summary>
    public async Task<long?> Find(string name, string password)
    {
        if (!store.Peek<Book>().ByName.TryGetValue(name, out var account))
            return null;
        return CryptographicOperations.FixedTimeEquals(await Hash(password, account.Salt), account.Hash) ? account.Id : null;
    }

    /// <summary>The same, but for a name that nobody has it makes an account.</summary>
    /// <returns>Tells the id. What can't be saved now, as on a full disk, is tried anew whenever it is asked.</returns>
    public async Task<Func<long>?> FindOrMake(string name, string password)
    {
        if (name.Length is 0 or > LongestName || password.Length < LeastPassword)
            return null;
        if (!store.Peek<Book>().ByName.ContainsKey(name))
        {
            var salt = RandomNumberGenerator.GetBytes(SaltSize);
            var account = new Account { Salt = salt, Hash = await Hash(password, salt) };
            if (turns.Try("a new account", () => Make(name, account)) is null or { Code: Refusal.Unsaved })
                return () => Make(name, account);
        }
        return Known(await Find(name, password));
    }

    public static Func<long>? Known(long? account) => account is { } id ? () => id : null;

    long Make(string name, Account account)
    {
        var book = store.Peek<Book>();
        if (!book.ByName.TryGetValue(name, out var known))
        {
            book = store.Get<Book>();
            known = account;
            book.ByName.Add(name, account);
            known.Id = ++book.LastId;
        }
        // Somebody else may have been quicker.
        Refusal.Unless(known.Salt.AsSpan().SequenceEqual(account.Salt), Refusal.NameTaken);
        return known.Id;
    }

    /// <summary>Slow on purpose, so beside the realm's thread.</summary>
    async Task<byte[]> Hash(string password, byte[] salt)
    {
        using var busy = main.Busy();
        return await Task.Run(() =>
            Rfc2898DeriveBytes.Pbkdf2(Encoding.UTF8.GetBytes(password), salt, Iterations, HashAlgorithmName.SHA256, HashSize));
    }
}
