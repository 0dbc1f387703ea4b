/*
 * Remembers which achievement steps have had their tip, so that none is told twice to an account.
 * The pairs live in a list; localSave adds one and has the base class save, which takes the text
 * from _makeSettingStr, and _initSettingStr reads such a text back.
 */
using System.Globalization;

namespace Client.Features.Quests;

/// <summary>The steps whose tip this account has seen here, as "1001_1:2|1002_3".</summary>
public sealed class AchieveTipsSetting(long accountCID) : _AKVBasicSettingInfo($"{accountCID}_cache_acctount_setting_20191009")
{
    const char AchieveSplit = '|', AchieveStepSplit = '_', StepSplit = ':';

    readonly List<(long Achievement, long Step)> _told = [];

    public bool isPopUpTips(long achieveId, long stepId) => _told.Contains((achieveId, stepId));

    public void localSave(long achieveId, long stepId)
    {
        if (isPopUpTips(achieveId, stepId))
            return;
        _told.Add((achieveId, stepId));
        saveSetting();
    }

    /// <summary>
    /// The pairs (1001,1), (1002,3), (1001,2) give "1001_1:2|1002_3": one piece for each
    /// achievement, in the order of first appearance.
    /// </summary>
    protected override string _makeSettingStr() =>
        string.Join(
            AchieveSplit,
            _told.GroupBy(
                static one => one.Achievement,
                static one => one.Step,
                static (id, steps) => $"{id}{AchieveStepSplit}{string.Join(StepSplit, steps)}"));

    /// <summary>What is no number is left out.</summary>
    protected override void _initSettingStr(string text)
    {
        // Reading replaces the list. A piece without both an id and steps is skipped, and the
        // others still count.
        _told.Clear();
        foreach (var piece in text.Split(AchieveSplit))
            if (piece.Split(AchieveStepSplit, StringSplitOptions.RemoveEmptyEntries) is [var first, var steps, ..]
                && long.TryParse(first, CultureInfo.InvariantCulture, out var id))
                foreach (var step in steps.Split(StepSplit))
                    if (int.TryParse(step, CultureInfo.InvariantCulture, out var number))
                        _told.Add((id, number));
    }
}
