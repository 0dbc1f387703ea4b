using Client.Features.Hunting;
using Protocol;

namespace Tests;

/// <summary>A player with six heroes, at the moment when the hunt and the world boss open.</summary>
public abstract class HuntingTest : PlayerTest
{
    protected HuntingTest()
    {
        // It opens by UTC, and so may be open already where this machine stands.
        Realm.Obey(["horn", "600"]);
        Enter(level: 24);
        for (var id = 101; Me.heroComp.heroCount < 6; id++)
            if (!Me.heroComp.isHeroUnlock(id))
                Command($"give HERO {id} 1");
        Command("give BAG_ITEM 6004 5");
        Command("horn 0");
    }

    protected static PlayerHuntingBossComponent Chase => Me.huntingBossComp;
    protected static PlayerHuntingWorldBossComponent Siege => Me.huntingWorldBossComp;
    protected static List<long> Heroes => [.. Me.heroComp.heroes.Select(static hero => hero.id)];

    protected void Command(string words)
    {
        ZRGSClientListener.sendMsgByLog(new GC2GS_004_002_ReqGmCommand(words));
        Wait(0.3);
    }

    protected T Heard<T>(Signal<T> signal, Action act)
    {
        using var scope = new Scope();
        List<T> heard = [];
        signal.Hear(scope, heard.Add);
        act();
        Until(() => heard.Count > 0);
        return heard[0];
    }
}
