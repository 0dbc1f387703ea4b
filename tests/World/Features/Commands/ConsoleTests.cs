/*
 * Checks the cheat console from the typed command to the answer that comes back, with client and
 * realm both running. Answers arrive later through an event of CheatMgr, which the constructor
 * collects in a list, so tests send a command and then wait for that list to fill. Who may give
 * commands is set on the realm's side, and the outcome is read from the client's resources or the
 * realm's own player.
 */
using Client.Features.Commands;
using Realm.Shared;

namespace Tests;

public sealed class ConsoleTests : PlayerTest
{
    /// <summary>
    /// Filled by the event, and emptied by Ask before each command, so there it holds answers to
    /// the latest command alone.
    /// </summary>
    readonly List<string> _answers = [];

    public ConsoleTests()
    {
        Enter(level: 20);
        // Without this the realm wouldn't tell testers from others, and the refusal that the first
        // test expects would not come.
        Realm.ObeysAll = false;
        CheatMgr.instance.OnGmCmdRet += _answers.Add;
    }

    string Ask(string command)
    {
        _answers.Clear();
        CheatMgr.instance.dealCheat(command);
        Until(() => _answers.Count > 0);
        // Single also fails when a command has been answered twice by now.
        return _answers.Single();
    }

    [Fact]
    public void Only_testers_are_obeyed_and_always_hear_why_not()
    {
        var gold = Me.rescourceComp.getValue(ECurrency.GOLD);
        Assert.Contains("no tester", Ask("player addgold 5"));
        Assert.False(Admit().isWhite);
        Realm.Obey(["tester"]);
        // The right belongs to an account: the test's own is now admitted as a tester while
        // another name still isn't.
        Assert.Equal((true, false), (Admit().isWhite, Admit("Mei").isWhite));
        // Each pair is a command with a wrong amount, a missing argument, an unknown or foreign id
        // or a bad form, and a fragment that its answer must contain. A refusal has to say what
        // was wrong.
        foreach (var (command, answer) in ((string, string)[])
            [
                ("player addgold -5", "numbers from 1"),
                ("player gainbag 1", "ID COUNT"),
                ("consort gain 118", "only"),
                ("hero gain 7", "7"),
                ("dance &", "helpall"),
                ("child gain 108 1", "isn't yours"),
                ("&guide|start|987654", "guide|start|987654 faild"),
                ("&GUIDE START x", "GUIDE START x faild"),
            ])
            Assert.Contains(answer, Ask(command));
        // Covers the refused 5 from before the right was given as well as the -5 after it.
        Assert.Equal(gold, Me.rescourceComp.getValue(ECurrency.GOLD));
        Assert.Contains("gainbag", Ask("helpall"));
        // The log has reached its limit and stays there, and index 0 holds the latest answer, here
        // that to helpall.
        Assert.Equal(
            (CheatMgr.MAX_LOG_NUM, _answers[0]),
            (CheatMgr.instance.consoleLogCount, CheatMgr.instance.getConsoleLogStringByIdx(0)));
    }

    [Fact]
    public void The_preset_gives_all_tribes_and_fills_the_bag()
    {
        Realm.Obey(["tester"]);
        var lanterns = There.Has(EItemType.BAG_ITEM, 3401);
        CheatUtil.instance.cheatInitAccount();
        // This command goes last, and its answer shows that the preset has been worked through and
        // that the tribe was already given.
        CheatMgr.instance.dealCheat("player gaintribe 102");
        Until(() => _answers.Contains("TRIBE 2 is yours already"));
        Assert.Equal(lanterns + 40, There.Has(EItemType.BAG_ITEM, 3401));
        Assert.All(There.Tables.tribeRefCore.Keys, id => Assert.Equal(1, There.Has(EItemType.TRIBE, id)));
    }

    [Fact]
    public void A_command_that_the_line_breaks_behind_is_obeyed_and_answered_once()
    {
        Realm.Obey(["tester"]);
        var gold = Me.rescourceComp.getValue(ECurrency.GOLD);
        CheatMgr.instance.dealCheat("player addgold 100");
        // The line is cut right behind the command, before its answer has been awaited.
        Realm.Obey(["cut"]);
        Until(() => _answers.Count > 0);
        // A second answer, or a second payment from a command sent again, would come late, so time
        // passes before counting. Paid twice, the gold would be up by 200.
        Wait(3);
        Assert.Equal((1, gold + 100), (_answers.Count, Me.rescourceComp.getValue(ECurrency.GOLD)));
    }
}
