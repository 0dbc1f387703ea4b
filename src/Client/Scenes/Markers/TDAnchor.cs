namespace Client.Scenes;

/// <summary>Base of places that quests point at.</summary>
public abstract class BaseAnchor : Behaviour
{
    [Field] public long id;

    /// <summary>The place is pointed at only while this holds.</summary>
    [Field] public string conditionStr = "";

    public PlayerConditionGroupObj conditionGroup => field ??= PlayerConditionGroupObj.readConditionGroupList(conditionStr, nameof(conditionStr));
}

/// <summary>A place of the 3D world that quests point at.</summary>
[TemplateComponent]
public sealed class TDAnchor : BaseAnchor
{
    protected override void OnCreate() => PlotQuestsCuesPosMgr.instance.regQuestsTDCues(id, new QuestsTDCues(id, Transform, conditionGroup));
    protected override void OnDestroy() => PlotQuestsCuesPosMgr.instance.unregQuestsTDCues(id);
}

public sealed record QuestsTDCues(long id, Transform transform, PlayerConditionGroupObj showCondition);

/// <summary>Knows the places that quests point at.</summary>
public sealed partial class PlotQuestsCuesPosMgr : PTBSingleton<PlotQuestsCuesPosMgr>
{
    readonly Dictionary<long, QuestsTDCues> _places = [];

    public event Action<QuestsTDCues>? onAddTDCues;
    public event Action<long>? onRemoveTDCues;

    /// <summary>0 stands for none.</summary>
    public void regQuestsTDCues(long id, QuestsTDCues cues)
    {
        if (id == 0)
            return;
        _places[id] = cues;
        onAddTDCues?.Invoke(cues);
    }

    public void unregQuestsTDCues(long id)
    {
        if (_places.Remove(id))
            onRemoveTDCues?.Invoke(id);
    }
}
