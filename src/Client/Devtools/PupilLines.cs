using System.Collections;
using Client.Features.City;
using Client.Features.Tutorial;

namespace Client.Devtools;

/// <summary>The driver as a player who does as the guides say.</summary>
sealed class PupilLines(Driver driver)
{
    const double LongestLesson = 600, Patience = 45;
    const int MostPresses = 30, IdleLooks = 9;

    /// <summary>What is pressed: the hole, and where there is none, whatever skips a story or ends a show.</summary>
    static readonly string[] s_ways =
    [
        "TOP/next",
        "btnQuitDialogue",
        "win_quests_plot_chapter_hint/btnClose",
        "win_battle_boss_win/btnClose",
        "win_hero_unlock_detail/btnReturn",
        "win_hero_unlock_dialogue/btnSkip",
        "win_draw_card_half/btnSkip",
        "win_vig_opening/mask",
        "win_vig_ending/mask",
        "win_dlg_one_with_tribe/btnNext",
        "win_decree/btnDecreeYes",
        "win_arena_battle_pk/btnClose",
        "win_arena_battle/btnSkipBattle",
    ];

    /// <summary>One who reads goes through a story line by line.</summary>
    static readonly string[] s_readersWays =
    [
        "TOP/next",
        "container_respond/[0]",
        "win_quests_plot_dialogue/btnNext",
        "win_dialogue/btnNext",
        .. s_ways,
    ];

    /// <summary>One who wants to get on also sends the heroes against a chieftain.</summary>
    static readonly string[] s_fightersWays =
    [
        .. s_ways, "win_boss_hero_request/btnOK", "win_boss_select_train/btnContinue", "win_boss_battle/btnAttack",
    ];

    /// <summary>What tells of a gain, and isn't a notice.</summary>
    static readonly string[] s_news =
    [
        "win_get_reward",
        "win_tribe_levy_get",
        "win_alliance_member_position_up",
        "win_alliance_level_up",
        "win_alliance_fete_flame_upgrade",
        "win_alliance_notice",
    ];

    public IEnumerator Obey(DriverWords words)
    {
        var goal = words.Take("the node at which to stop");
        var pause = words.TakeIfNumber(out var seconds) ? seconds : 0;
        words.End();
        var ways = pause > 0 ? s_readersWays : s_ways;
        var began = Time.Real;
        var idleSince = Time.Real;
        while (!IsAt(goal))
        {
            if (Time.Real - idleSince > Patience && !QXGame.instance.isInTutorial || Time.Real - began > LongestLesson * (1 + pause))
                throw new DriverFault($"nothing leads on from {ZRGUIQueueMgr.instance._lastNode?.GetType().Name}\n{UITree.Write()}");
            driver.Allow(Patience);
            yield return driver.Do("frames 10");
            if (NextLine(ways) == null)
                continue;
            for (var until = Time.Real + pause; Time.Real < until;)
                yield return null;
            if (IsAt(goal) || NextLine(ways) is not { } line)
                continue;
            Log.Info($"{Time.Real - began:0} s, lesson {PlayerTutorialComponent.instance.curTutorialId}: {line}");
            yield return driver.Do(line.Split('#')[0]);
            idleSince = Time.Real;
        }
    }

    public IEnumerator Reach(DriverWords words)
    {
        var goal = words.Take("the node");
        words.End();
        yield return GetOn(
            () => Driver.Reaches(goal) ? PlaceOf(UITree.Find(goal)!) : null, () => $"{goal} can't be reached", s_fightersWays);
        yield return driver.Do($"click {PlaceOf(UITree.Find(goal)!)}");
    }

    /// <summary>Uses the node as often as a visit offers it. That differs from day to day, so not at all is no fault.</summary>
    public IEnumerator ReachAll(DriverWords words)
    {
        var goal = words.Take("the node");
        var left = words.TakeIfNumber(out var most) ? most : MostPresses;
        words.End();
        // Where the ways lead round in a circle, they end too.
        var ways = MostPresses;
        for (var idle = 0; left > 0 && ways > 0 && idle < IdleLooks; idle++)
        {
            driver.Allow(Patience);
            yield return driver.Do("frames 10");
            var isThere = Driver.Reaches(goal);
            if ((isThere ? $"click {PlaceOf(UITree.Find(goal)!)}" : NextLine(s_fightersWays)) is not { } line)
                continue;
            yield return driver.Do(line.Split('#')[0]);
            left -= isThere ? 1 : 0;
            ways -= isThere ? 0 : 1;
            idle = 0;
        }
    }

    public IEnumerator GoHome(DriverWords words)
    {
        words.End();
        return GetOn(
            static () => GGUIWndMain.instance.isShow && Driver.Reaches("win_main_underbar/btnHero") ? "" : null,
            static () => "there is no way back to the city",
            s_ways,
            "key Escape");
    }

    /// <summary>Closes what opens by itself, until the player has been at a place for a moment.</summary>
    /// <param name="place">Null elsewhere.</param>
    /// <param name="otherwise">Where none of the ways is seen.</param>
    IEnumerator GetOn(Func<string?> place, Func<string> fault, string[] ways, string? otherwise = null)
    {
        string? last = null;
        for (var (began, idleSince) = (Time.Real, Time.Real); place() is not { } now || now != last;)
        {
            if (Time.Real - idleSince > Patience || Time.Real - began > LongestLesson)
                throw new DriverFault($"{fault()}\n{UITree.Write()}");
            last = place();
            var line = last == null ? NextLine(ways) : null;
            if (line != null)
                idleSince = Time.Real;
            if (last == null && (line ?? otherwise) is { } next)
                yield return driver.Do(next.Split('#')[0]);
            yield return driver.Do("frames 10");
        }
    }

    static bool IsAt(string goal) => goal == "end" ? PlayerTutorialComponent.instance.allForceDone : UITree.Find(goal) != null;

    static string? NextLine(string[] ways)
    {
        foreach (var way in ways)
            if (UITree.Find(way) is { } node && UITree.AreaOf(node).Center is var place
                && UIRoot.Current.HitAt(place) is { } hit && hit.Path.StartsWith(node.Path))
                return UIRoot.Current.Events.IsStray(place, hit) ? "frames 10" : $"click {PlaceOf(node)} # {node.Path}";
        return ZRUINoticeMgr.instance.IsShowingAny || s_news.Any(static news => UITree.Find(news) != null) ? "key Escape" : null;
    }

    static string PlaceOf(SceneObject node) =>
        UITree.AreaOf(node).Center is var place ? $"{place.X:0} {World.Current.Device.ScreenSize.Y - place.Y:0}" : "";
}
