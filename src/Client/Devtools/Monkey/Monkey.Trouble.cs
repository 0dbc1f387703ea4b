using System.Collections;

namespace Client.Devtools;

// What befalls it meanwhile.
partial class Monkey
{
    /// <summary>What the client rightly logs of a message that was garbled, and of servers that are away.</summary>
    const string Unreadable = "Reading Protocol: ", Unreachable = "Connect ";

    /// <summary>And of the lines of a story that come after the player has left it.</summary>
    const string LateStory = "不在对话过程中想要得到对话详细信息";

    /// <summary>Since the last login; the client may have missed something then.</summary>
    bool _wasGarbled;

    IEnumerator MakeTrouble() => _dice.Next(16) switch
    {
        0 or 1 => Tell("cut"),
        2 or 3 => Tell($"delay {Any(200, 800, 3000)}"),
        4 => Tell(Any("freeze", "lie", "lose GS2GC")),
        5 => Garble(),
        6 => Outage(),
        7 or 8 or 9 => Tell($"time +{Any("40s", "10m", "1h", "5h", "1d", "8d")}"),
        10 or 11 => Tell($"for {ZRPlayer.instance.cid} give {Gift()}"),
        _ => Tell("mend"),
    };

    /// <summary>Keeps it from going poor, and brings what it would never earn.</summary>
    string Gift() => _dice.Next(6) switch
    {
        0 => $"HERO {Any([.. GRefdataCoreMgr.instance.heroRefCore.Keys])} 1",
        1 => $"CONSORT {Any([.. GRefdataCoreMgr.instance.consortRefCore.Keys])} 1",
        2 => $"CURRENCY {(int)Any(ECurrency.CRYSTAL, ECurrency.GOLD, ECurrency.FOOD, ECurrency.SOLDIER)} 50000",
        _ => $"BAG_ITEM {Any([.. GRefdataCoreMgr.instance.bagItemCore.Keys])} 10",
    };

    IEnumerator Garble()
    {
        _wasGarbled = true;
        return Tell("garble GS2GC");
    }

    IEnumerator Outage()
    {
        yield return Tell("stop");
        for (var left = _dice.Next(6); left > 0; left--)
            yield return Act();
        yield return Tell("start");
    }

    IEnumerator Tell(string words) => Do($"realm {words}");

    /// <summary>Ends all trouble, and waits for what is still on its way.</summary>
    IEnumerator Calm()
    {
        yield return Tell("mend");
        yield return Within(30, static () => !ConnectionScreen.Current.IsReconnecting);
    }

    IEnumerator Within(double seconds, Func<bool> isMet)
    {
        for (var end = Time.Real + seconds; !isMet() && Time.Real < end;)
            yield return driver.Do("frames 15");
    }
}
