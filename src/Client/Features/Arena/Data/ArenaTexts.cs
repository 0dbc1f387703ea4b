namespace Client.Features.Arena;

/// <summary>What many windows of the arena say alike.</summary>
static class ArenaTexts
{
    /// <summary>A player's name as the argument of a text: neither a key nor a mark in it counts.</summary>
    public static PlainText Name(string? name) => new(TextMarks.Escape(name ?? ""));

    public static string Signed(long change) => change >= 0 ? $"+{change}" : $"{change}";

    /// <summary>Nothing is seen for a grade that isn't known.</summary>
    public static ArenaGradeRefObj? ShowGrade(this Image? badge, long grade)
    {
        var row = GRefdataCoreMgr.instance.arenaGradeRefCore.getRef(grade);
        badge.Show(row?.icon);
        return row;
    }

    public static void ShowGradeOf(this Image? badge, long score) => badge.ShowGrade(GRefdataCoreMgr.instance.ArenaGrade(score));
    public static void ShowGear(this Image? medal, long gear, long level) =>
        medal.Show(GRefdataCoreMgr.instance.getPlayerGearRefObj(gear, level)?.icon);

    public static string Place(long rank) => rank == 0 ? Text("#1_arena_rank_no_ranking") : $"{rank}";

    /// <summary>The time of what happened today, else the day of the week.</summary>
    public static string When(long seconds) =>
        TimeUtil.FromUTCSeconds(seconds) is var time && time.Date == TimeUtil.FromUTCMilliseconds(QXGame.instance.ServerTimeMs).Date
            ? TimeUtil.DateTime2StringHMS(time)
            : TimeUtil.DateTime2DayOfWeek(time);

    /// <summary>Tells of the first of the wanted, and is hidden without one.</summary>
    public static void ShowHeadline(this GGUIWndScrolTextInfo marquee, List<ArenaWantedInfo> wanted)
    {
        _ = wanted.Count > 0 ? marquee.showWnd() : marquee.hideWnd();
        if (wanted is [var first, ..])
            marquee.setShowData(Text(first.serialDfeatNum < 1 ? "#1_arena_wanted_scrol_tip" : "#1_arena_wanted_scrol_tip_serial_kill",
                Name(first.name), Name(first.defenderName), first.killNum, first.serialDfeatNum));
    }

    /// <summary>The label is there only while that holds.</summary>
    public static void SayIf(this Label label, bool isShown, string key, params object?[] arguments)
    {
        label.Object.Active = isShown;
        label.Say(key, arguments);
    }

    public static void Tip(string key) => GUIAddSceneGainTips.instance.showTip(Text(key));

    /// <summary>Runs the action once the node has left the queue.</summary>
    public static void Then(this _AKVQueueBaseNode node, Action? action)
    {
        if (action != null)
            node.Closed.GetAwaiter().OnCompleted(action);
    }
}
