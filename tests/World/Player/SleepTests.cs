/*
 * Checks that a client left running over midnight ends up showing what a new login would show.
 * Told flattens the player's components and the badges into one dictionary of numbers, keyed by
 * path. The test takes one such snapshot after the long gap, enters again through EnterAnew, takes
 * a second and lists the keys whose numbers disagree.
 */
using System.Collections;
using System.Reflection;
using Client.Player;
using Engine;
using Protocol;
using Realm.Core;
using Tables;

namespace Tests;

/// <summary>The machine sleeps with the game open. Nobody who comes back to it should have to log in anew to be told the truth.</summary>
public sealed class SleepTests : PlayerTest
{
    /// <summary>
    /// DeclaredOnly because Look climbs the base types itself: private fields of a base are not
    /// returned for the derived type, and inherited ones would otherwise be visited twice.
    /// </summary>
    const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>When each countdown ends that the player's parts hold, and what each badge counts.</summary>
    static SortedDictionary<string, long> Told()
    {
        var told = new SortedDictionary<string, long>(StringComparer.Ordinal);
        // Compared by reference, this ends cycles between components. An object reachable by two
        // paths is told under the first one only.
        var seen = new HashSet<object>(ReferenceEqualityComparer.Instance);
        foreach (var type in Enum.GetValues<EPlayerCompType>())
            Look($"{type}", Me.compMgr.getComp(type));
        foreach (var row in GRefdataCoreMgr.instance.redTipRefCore.refList)
            told[$"badge {row.id}"] = RefdataRedTipMgr.instance.getNodeByRefRedTipId(row.id)?.getCount() ?? 0;
        return told;

        void Look(string path, object? one)
        {
            if (one is Deadline deadline)
                told[path] = deadline.IsOver ? 0 : (long)Time.Real + deadline.LeftSeconds;
            else if (one is IEnumerable list and not string)
                foreach (var (at, item) in list.Cast<object?>().Index())
                    Look($"{path}[{at}]", item);
            else if (one?.GetType().Namespace?.StartsWith("Client.", StringComparison.Ordinal) == true && seen.Add(one))
                for (var type = one.GetType(); type != null; type = type.BaseType)
                    foreach (var field in type.GetFields(Declared))
                        Look($"{path}.{field.Name}", field.GetValue(one));
        }
    }

    [Theory]
    [InlineData(95)]
    [InlineData(7 * 24 * 60)]
    public void A_woken_game_counts_as_a_new_login_does(int minutes)
    {
        Enter(level: 30);
        Realm.Dice = new Random(1);
        Enrich();
        // From 40 minutes before midnight, 95 minutes cross one midnight and a week crosses seven,
        // yet both may raise the login days by just one.
        Realm.Clock.MoveOn(Realm.Clock.MsToMidnight - 40 * Period.Minute);
        Wait(8);
        EnterAnew();
        Me.signComp.ReqSign();
        Wait(1);
        var days = Me.playerInfo[EPlayerParam.LOGIN_DAY_COUNT];

        Frames(1, minutes * 60);
        Wait(8);
        var woken = Told();
        Assert.Equal(days + 1, Me.playerInfo[EPlayerParam.LOGIN_DAY_COUNT]);

        EnterAnew();
        var fresh = Told();
        Assert.Equal(days + 1, Me.playerInfo[EPlayerParam.LOGIN_DAY_COUNT]);
        // A key found on one side only counts as 0 on the other, the same as a deadline that is
        // over. Badges must match exactly, deadlines within 3 seconds.
        var wrong = woken.Keys.Union(fresh.Keys)
            .Where(key => Math.Abs(woken.GetValueOrDefault(key) - fresh.GetValueOrDefault(key)) > (key[0] == 'b' ? 0 : 3))
            .Select(key => $"{key}: {woken.GetValueOrDefault(key)} instead of {fresh.GetValueOrDefault(key)}");
        Assert.True(!wrong.Any(), string.Join('\n', wrong));
    }

    void EnterAnew()
    {
        ZRPlayer.resetZRPlayer();
        Enter();
        Wait(1);
    }
}
