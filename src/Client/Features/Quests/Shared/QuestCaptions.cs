namespace Client.Features.Quests;

/// <summary>Base of the bindings that show how far a quest has come.</summary>
public abstract class QuestProgressMono : _A_GGUI_BasicUIWndMono
{
    public Color reachGoalColor = new(0, 1, 0, 1), unreachGoalColor = new(1, 0, 0, 1);
}

/// <summary>What the windows of all kinds of quests show alike.</summary>
static class QuestCaptions
{
    /// <summary>"3/5" in the colour of an open or a reached goal; empty for a quest that counts nothing.</summary>
    public static string Progress(this QuestInfo quest, Color reached, Color open, Func<long, long, string>? write = null)
    {
        var count = quest.getProcessCur();
        var goal = quest.getProcessMax();
        return goal < 1
            ? ""
            : ZRGCommon.addColorForRichText(write?.Invoke(count, goal) ?? $"{count}/{goal}", count < goal ? open : reached);
    }

    public static string Progress(this QuestInfo quest, QuestProgressMono colors) =>
        quest.Progress(colors.reachGoalColor, colors.unreachGoalColor);

    /// <summary>The text, and the progress in brackets behind it.</summary>
    public static string WithProgress(this QuestInfo quest, string text, QuestProgressMono colors) =>
        quest.Progress(colors) is { Length: > 0 } progress ? $"{text} ({progress})" : text;

    /// <summary>Shows the first group or else the second.</summary>
    public static void Either(bool isFirst, List<SceneObject> first, List<SceneObject> second)
    {
        first.ShowIf(isFirst);
        second.ShowIf(!isFirst);
    }
}
