/*
 * Keeps the account ids that may use the console in one stored set, which the command changes and
 * IsTester only reads.
 */
namespace Realm.Core;

/// <summary>The accounts that may use the console.</summary>
static class Testers
{
    sealed class TesterFile
    {
        public HashSet<long> Accounts = [];
    }

    public static bool IsTester(this LocalRealm realm, long account) => realm.Store.Peek<TesterFile>().Accounts.Contains(account);

    [Command("lets their accounts use the console, whose button shows from their next login on; false ends that")]
    internal static void Tester(Player player, bool isTester = true)
    {
        var accounts = player.Realm.Store.Get<TesterFile>().Accounts;
        // Repeating either is harmless: the set ignores an Add it already holds and a Remove it
        // lacks.
        _ = isTester ? accounts.Add(player.Account) : accounts.Remove(player.Account);
    }
}
