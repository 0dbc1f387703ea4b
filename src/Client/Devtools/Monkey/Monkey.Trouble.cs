using System.Collections;

namespace Client.Devtools;

// What befalls it meanwhile.
partial class Monkey
{
    /// <summary>What the client rightly logs of a message that was garbled. It also misses what the message would have told.</summary>
    const string Unreadable = "Reading Protocol: ";

    /// <summary>And of servers that are away, and of the lines of a story that come after the player has left it.</summary>
    static readonly string[] s_expected = ["Connect ", "下载服务器列表信息失败", "不在对话过程中想要得到对话详细信息"];

    /// <summary>What others do to a player, and what takes long to earn.</summary>
    static readonly string[] s_doings =
    [
        "enlist 1", "enlist 1", "inherit", "expel", "caravan", "waylay", "baby", "school 99", "grown 11", "grown 13",
        "grown 21", "suitor", "banns", "inlaws 13", "toast", "rsvp ACCEPT", "feast PERSONAL 3", "guest 1", "box",
        "horn 0", "beast 1 1", "wound 1 60", "starfall 600", "settle GENERAL_NPOWER", "near 3021 END 1", "pay 3901",
        "quarrel 1", "chance 4001", "chapter 106", "chapter 206", "chapter 706",
    ];

    /// <summary>Since the last login; the client may have missed something then.</summary>
    bool _wasGarbled;

    IEnumerator MakeTrouble() => _dice.Next(14) switch
    {
        0 => Tell("cut"),
        1 or 2 => Suffer($"delay {Any(200, 800, 3000)}"),
        3 => Suffer(Any("freeze", "lie", "lose GS2GC")),
        4 => Spoil(),
        5 => Suffer("stop", "start"),
        6 or 7 or 8 => Tell($"time +{Any("40s", "10m", "1h", "5h", "1d", "8d")}"),
        9 or 10 => Befall($"give {Gift()}"),
        _ => Befall(Any(s_doings)),
    };

    /// <summary>Keeps it from going poor, and brings what it would never earn.</summary>
    string Gift() => _dice.Next(6) switch
    {
        0 => $"HERO {Any([.. GRefdataCoreMgr.instance.heroRefCore.Keys])} 1",
        1 => $"CONSORT {Any([.. GRefdataCoreMgr.instance.consortRefCore.Keys])} 1",
        2 => $"CURRENCY {(int)Any(ECurrency.CRYSTAL, ECurrency.GOLD, ECurrency.FOOD, ECurrency.SOLDIER, ECurrency.EXP)} 50000",
        _ => $"BAG_ITEM {Any([.. GRefdataCoreMgr.instance.bagItemCore.Keys])} 10",
    };

    IEnumerator Spoil()
    {
        _wasGarbled = true;
        return _dice.Next(2) == 0 ? Tell("garble GS2GC") : Suffer("withhold _Ret");
    }

    /// <summary>Plays on for a while before it is mended.</summary>
    IEnumerator Suffer(string trouble, string cure = "mend")
    {
        yield return Tell(trouble);
        for (var left = _dice.Next(8); left > 0 && QXGame.instance.isRealEnterGame; left--)
        {
            yield return Act();
            yield return Pause();
        }
        yield return Tell(cure);
    }

    IEnumerator Tell(string words)
    {
        Note($"realm {words}");
        return Ask(words);
    }

    /// <summary>Lets something happen to the player, unless the realm refuses it.</summary>
    IEnumerator Befall(string words)
    {
        words = $"for {ZRPlayer.instance.cid} {words}";
        Note($"realm {words}");
        return Ask(words, mayFail: true);
    }

    /// <summary>Gives the realm a line, and once more if it was killed meanwhile: it comes back.</summary>
    IEnumerator Ask(string words, Action<string>? hear = null, bool mayFail = false)
    {
        while (true)
        {
            var answer = (driver.Realm ?? throw new DriverFault("no local realm runs"))(words.Split(' '));
            yield return driver.Until(() => answer.IsCompleted, static () => "the realm doesn't answer");
            if (answer.IsCompletedSuccessfully)
                hear?.Invoke(answer.Result);
            else if (answer.Exception?.InnerException is IOException or ObjectDisposedException)
            {
                yield return driver.Do("frames 30");
                continue;
            }
            else if (!mayFail)
                answer.GetAwaiter().GetResult();
            yield break;
        }
    }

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
