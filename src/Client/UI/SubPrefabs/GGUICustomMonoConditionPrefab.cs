/*
 * Decides by a condition written as text whether a template shows; SubPrefabSlot asks IsWanted for
 * each entry.
 */
namespace Client.UI;

public sealed class GGUIConditionPrefabInfo : GGUISubPrefabInfo
{
    public string conditionStr = "";

    public PlayerConditionGroupObj conditionGroup
    {
        // Parsed at the first read and then kept, so a later change of conditionStr does not reach
        // it.
        get => field ??= PlayerConditionGroupObj.readConditionGroupList(conditionStr, "condPref");
        set;
    }
}

/// <summary>Shows templates as long as their conditions hold.</summary>
[TemplateComponent]
public sealed class GGUICustomMonoConditionPrefab : SubPrefabSlot<GGUIConditionPrefabInfo>
{
    protected override WinMsgType[] Follows => PlayerChanges;

    protected override bool IsWanted(GGUIConditionPrefabInfo info) => info.conditionGroup.IsEnable();
}
