using System.Numerics;

namespace Client.Scenes;

public sealed record QuestsTDCues(long id, Transform transform, PlayerConditionGroupObj showCondition);

/// <summary>A place of the canvas, with the size and offset of what is tapped there and of the figure beside it.</summary>
public sealed record QuestsUICues(
    long id, PlayerConditionGroupObj showCondition, Vector3 worldPos, Vector2 size, Vector2 npc_size, Vector2 offSet, Vector2 npc_offSet);

/// <summary>Knows the places that quests point at. Of two with one id the later counts, and 0 stands for none.</summary>
public sealed class PlotQuestsCuesPosMgr : PTBSingleton<PlotQuestsCuesPosMgr>
{
    readonly Dictionary<long, QuestsTDCues> _inWorld = [];
    readonly Dictionary<long, QuestsUICues> _onCanvas = [];

    public event Action<QuestsTDCues>? onAddTDCues;
    public event Action<QuestsUICues>? onAddUICues;

    /// <summary>Also told of an id that wasn't known.</summary>
    public event Action<long>? onRemoveTDCues, onRemoveUICues;

    public void regQuestsTDCues(long id, QuestsTDCues cues) => Add(_inWorld, id, cues, onAddTDCues);

    public void regQuestsUICues(long id, QuestsUICues cues) => Add(_onCanvas, id, cues, onAddUICues);

    public void unregQuestsTDCues(long id)
    {
        _inWorld.Remove(id);
        onRemoveTDCues?.Invoke(id);
    }

    public void unregQuestsUICues(long id)
    {
        _onCanvas.Remove(id);
        onRemoveUICues?.Invoke(id);
    }

    /// <summary>Adds those that the quest lists.</summary>
    public void addPlotQuestsTDCues(List<QuestsTDCues> list, PlotQuestsRefObj quest) =>
        list.AddRange(_inWorld.Values.Where(place => quest.show_cues_anchor_list.Contains(place.id)));

    public void addPlotQuestsUICues(List<QuestsUICues> list, PlotQuestsRefObj quest) =>
        list.AddRange(_onCanvas.Values.Where(place => quest.show_cues_anchor_list.Contains(place.id)));

    public bool containCuse(long id) => _inWorld.ContainsKey(id);

    public Vector3 getCuesTDPosById(long id) => _inWorld.GetValueOrDefault(id)?.transform.Position ?? Vector3.Zero;

    /// <summary>Where a place of the 3D world is seen on the canvas.</summary>
    public Vector3 getCuesUIPosById(long id, Camera tdCamera) => containCuse(id) ? tdCamera.ToCanvas(getCuesTDPosById(id)) : Vector3.Zero;

    static void Add<T>(Dictionary<long, T> places, long id, T place, Action<T>? added)
    {
        if (id == 0)
            return;
        places[id] = place;
        added?.Invoke(place);
    }
}
