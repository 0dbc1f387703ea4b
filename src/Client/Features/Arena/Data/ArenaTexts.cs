namespace Client.Features.Arena;

/// <summary>What many windows of the arena say alike.</summary>
static class ArenaTexts
{
    /// <summary>A player's, in which neither a key nor a mark counts.</summary>
    public static PlainText Name(string? name) => new(TextMarks.Escape(name ?? ""));

    public static string Signed(long change) => change >= 0 ? $"+{change}" : $"{change}";

    /// <summary>Nothing is seen for a grade that isn't known.</summary>
    public static ArenaGradeRefObj? ShowGrade(this Image? badge, long grade)
    {
        var row = GRefdataCoreMgr.instance.arenaGradeRefCore.getRef(grade);
        badge.Show(row?.icon);
        return row;
    }

    /// <summary>Runs the action once the node has left the queue.</summary>
    public static void Then(this _AKVQueueBaseNode node, Action? action)
    {
        if (action != null)
            node.Closed.GetAwaiter().OnCompleted(action);
    }
}
