using System.Collections;
using System.Text.RegularExpressions;
using Client.Features.City;

namespace Client.Devtools;

// What must hold whatever it does.
partial class Monkey
{
    const int MostTriesToLeave = 120;

    /// <summary>Seconds in which a window that was asked for must open, or be refused.</summary>
    const double GhostTime = 12;

    /// <summary>A key in place of its text, or a count or a clock that has run below 0.</summary>
    [GeneratedRegex(@"#\d_[a-z]\w+|\d[:/]-\d|(?<!\d)-\d+[:/]\d|\bNaN\b")]
    private static partial Regex Senseless { get; }

    static bool IsInCity =>
        ZRGUIQueueMgr.instance._lastNode is GQueueMainNodeCity && ZRGUIQueueMgr.instance.canRollBack()
        && GTDAddSceneCity.instance.inputDealer is { enable: true } && UITree.Find("win_main_underbar/btnBag") is { } bag && IsReached(bag);

    static IEnumerable<string> Held => Holdings.Of(ZRPlayer.instance, GRefdataCoreMgr.instance);

    /// <summary>The templates of windows and of their parts that the player has seen.</summary>
    readonly HashSet<string> _seen = [];

    /// <summary>
    /// What the back key may close: the page, a question, and whatever else lies behind a veil of its own. A page that it can't
    /// close, such as a story, may end with what lies over it.
    /// </summary>
    static HashSet<object> Open =>
    [
        .. ZRGUIQueueMgr.instance.Nodes.Where(static node => node.BringsPage).TakeLast(1).Where(static page => page.IsCanRollBackQuit),
        .. from window in Seen<_A_GGUI_BasicUIWndMono>()
           where (window.mask.Exists() && IsVeil(window.mask) || window is PGUIMonoMes) && Around(window.Object).All(TakesPointer)
           select window.Object.Name,
    ];

    /// <summary>Whether the mask covers a page. Some are no more than the ground of a bar.</summary>
    static bool IsVeil(SceneObject mask) => UITree.AreaOf(mask) is var area && area.Width * area.Height > Screen.X * Screen.Y / 2;

    static bool TakesPointer(SceneObject thing) => thing.Get<HitArea>() is not { Enabled: false };

    IEnumerator GoBack()
    {
        var before = Open;
        // A box with one answer may tell of an end, and then takes with it what has ended.
        var isCalm = ZRGUIQueueMgr.instance.IsAtRest && !Seen<PGUIMonoMesItem_OneBtn>().Any();
        yield return Do("key Escape");
        before.ExceptWith(Open);
        var closed = before.Select(static one => one as string ?? one.GetType().Name);
        // The answer to a lost line is a new login, which closes everything.
        if (isCalm && before.Count > 1 && QXGame.instance.isRealEnterGame)
            Found($"the back key has closed at once {string.Join(" and ", closed)}");
    }

    /// <summary>A notice ends with its window, so that the next can come.</summary>
    IEnumerator AwaitNotices()
    {
        var ghost = ZRUINoticeMgr.instance.Ghost;
        if (ghost == null)
            yield break;
        yield return Within(GhostTime, () => ZRUINoticeMgr.instance.Ghost != ghost);
        if (ZRUINoticeMgr.instance.Ghost == ghost)
            Found($"{ghost.GetType().Name} holds up all notices after it, though its window has gone");
    }

    void Inspect()
    {
        _seen.UnionWith(Seen<Binding>().Select(static one => one.Object.Name));
        foreach (var error in driver.TakeErrors())
            if (!Array.Exists(s_expected, error.Contains) && !(_wasGarbled && (error.Contains(Unreadable) || !error.Contains("Exception"))))
                Found(error);
        foreach (var label in Seen<Label>().Where(static label => Senseless.IsMatch(label.Text)))
            Found($"{label.Object.Path} shows \"{label.Text}\"");
    }

    void Report(int steps)
    {
        var windows = BindingTypes.Current.Templates.Where(static one => one.Bundle == "gui/game_gui.qpk")
            .Select(static one => one.Template)
            .ToLookup(_seen.Contains);
        Console.WriteLine(
            $"""
            The monkey has tried {_tried.Count} things in {steps} steps, and seen {windows[
                true
            ].Count()} windows and parts of them. It has missed
            {string.Join(' ', windows[false].Order(StringComparer.Ordinal))}
            """);
    }

    /// <summary>Goes back to the city, and from there to any place that the game can lead to.</summary>
    IEnumerator Visit()
    {
        yield return Calm();
        for (var tries = 0; tries < MostTriesToLeave && QXGame.instance.isRealEnterGame && !IsInCity; tries++)
        {
            // Some screens want an answer, one a button that is held, and some their time.
            yield return tries < 8 || tries % 3 > 0 ? GoBack() : tries % 2 > 0 ? Press() : Hold();
            yield return Within(tries < 8 ? 0.5 : 1, static () => IsInCity);
        }
        if (IsInCity)
        {
            // The one that is left out takes it for an error to come without arguments.
            var way = Try(Enum.GetValues<EMainNodeEffectOp>(), static way => $"{way}",
                static way => way != EMainNodeEffectOp.HOTFIX_PAGE_EXT && Declared.Registry.Find<JumpTarget>((long)way) != null);
            yield return Do($"effect C_UI_MAIN_NODE_SHOW:{way}");
        }
        else if (QXGame.instance.isRealEnterGame)
        {
            var nodes = string.Join(" > ", ZRGUIQueueMgr.instance.Nodes.Select(static node => node.GetType().Name));
            var backKey = ZRGUIQueueMgr.instance.canRollBack() ? "on" : "off";
            Found($"no way out of {nodes}; in front is {UIRoot.Current.HitAt(Screen / 2)?.Path}, the back key is {backKey}");
            yield return LogIn();
        }
    }

    IEnumerator LogIn()
    {
        yield return Calm();
        // Some heroes and consorts join only when their turn to be presented has come.
        if (QXGame.instance.isRealEnterGame && !_wasGarbled && !ZRUINoticeMgr.instance.IsShowingAny)
            yield return Compare("before a new login");
        Inspect();
        QXGame.instance.relogin(false);
        yield return Do($"player \"{player}\"");
        yield return Settle();
        Inspect();
        _wasGarbled = false;
        yield return Compare("after a new login");
    }

    /// <summary>A login takes now a frame more, now one less, and the next steps must not depend on it.</summary>
    IEnumerator Settle()
    {
        var begin = Math.Ceiling(Time.Real + 1) - 0.001;
        return driver.Until(() => Time.Real >= begin, static () => "no time passes");
    }

    /// <summary>Tells where client and realm hold different amounts, or less than none.</summary>
    IEnumerator Compare(string when)
    {
        string[] theirs = [], ours = [];
        // A frozen line takes its time to be noticed.
        for (var tries = 0; tries < 20 && QXGame.instance.isRealEnterGame; tries++)
        {
            yield return Ask($"for {ZRPlayer.instance.cid} holds", answer => theirs = answer.Split('\n'));
            ours = [.. Held];
            if (theirs.SequenceEqual(ours))
                break;
            yield return driver.Do("frames 60");
        }
        foreach (var line in theirs.Except(ours))
            Found($"{when} only the realm has {line}");
        foreach (var line in ours.Except(theirs))
            Found($"{when} only the client has {line}");
        foreach (var line in theirs.Where(static line => line.Contains(" -")))
            Found($"the realm has {line}");
    }
}
