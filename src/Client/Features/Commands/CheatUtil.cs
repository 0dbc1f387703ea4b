/*
 * Fills a test account by passing a fixed series of commands to CheatMgr.dealCheat, some for each
 * row of a table and some for each id in a range. None begins with the client mark, so all become
 * requests to the server, sent without waiting for answers.
 */
namespace Client.Features.Commands;

public sealed class CheatUtil : PTBSingleton<CheatUtil>
{
    /// <summary>Asks the server for plenty of everything.</summary>
    public void cheatInitAccount()
    {
        var tables = GRefdataCoreMgr.instance;
        Ask("player addcrystal 999999");
        foreach (var what in (string[])["gold", "food", "soldier", "fame"])
            Ask($"player add{what} 99999999999");
        tables.bagItemCore.dealAllRef(static row => Ask($"player gainbag {row.id} 40"));
        tables.heroRefCore.dealAllRef(static row => Ask($"hero gain {row.id}"));
        // Both ends count, so this sends 18 commands.
        for (var id = 101; id <= 118; id++)
            Ask($"consort gain {id}");
        for (var id = 7001; id <= 7009; id++)
            Ask($"player gaintreasure {id} 2");
        Ask("child gain 101 1");
        Ask("child gain 101 1");
        for (var id = 101; id <= 118; id++)
            Ask($"player gaintribe {id}");
    }

    static void Ask(string command) => CheatMgr.instance.dealCheat(command);
}
