namespace Client.Scenes;

/// <summary>Base of places that quests point at.</summary>
public abstract class BaseAnchor : Behaviour
{
    [Field] public long id;

    /// <summary>The place is pointed at only while this holds.</summary>
    [Field] public string conditionStr = "";

    public PlayerConditionGroupObj conditionGroup =>
        field ??= PlayerConditionGroupObj.readConditionGroupList(conditionStr, nameof(conditionStr));
}

/// <summary>A place of the 3D world that quests point at.</summary>
[TemplateComponent]
public sealed class TDAnchor : BaseAnchor
{
    protected override void OnCreate() =>
        PlotQuestsCuesPosMgr.instance.regQuestsTDCues(id, new QuestsTDCues(id, Transform, conditionGroup));
    protected override void OnDestroy() => PlotQuestsCuesPosMgr.instance.unregQuestsTDCues(id);
}
