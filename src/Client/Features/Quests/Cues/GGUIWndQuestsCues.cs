/*
 * Keeps a marker for the places that the open story quest lists, in the 3D world and on the
 * canvas. Rebuild gathers the places known at that moment, and the add and remove events of
 * PlotQuestsCuesPosMgr bring later changes while the window shows. Both ways go through Mark and
 * CueFor, which turns down places that the quest doesn't list. Markers in use stand in _inWorld or
 * _onCanvas, and Remove hands them back to _cache. The tip window is loaded, shown, hidden, reset
 * and discarded along with this one.
 */
namespace Client.Features.Quests;

[Binding("gui/game_gui.qpk", "win_quests_cues")]
public sealed class GGUIMonoQuestsCues : _A_GGUI_BasicUIWndMono
{
    /// <summary>Markers that aren't needed wait there too, unseen.</summary>
    public SceneObject goCuesParent;
    public GGUIMonoQuestsCuesItem monoQuestsCuesItem;
}

/// <summary>Marks the places that the story's quest lists, and brings its tip. Each page with such places shows it.</summary>
[Window(EKVUIWndLayer.BACKGROUND)]
public sealed partial class GGUIWndQuestsCues : _A_GGUI_Wnd<GGUIMonoQuestsCues>
{
    const int KeptCues = 5;

    readonly List<GGUIWndQuestsCuesItem> _inWorld = [], _onCanvas = [];
    GQuestsCuesItemWndCache _cache = null!;
    PlotQuestsInfo? _quest;
    long _questId;

    public IReadOnlyList<GGUIWndQuestsCuesItem> TDCuesItemList => _inWorld;

    static PlotQuestsCuesPosMgr Places => PlotQuestsCuesPosMgr.instance;
    static PlayerPlotQuestsComponent Story => PlayerPlotQuestsComponent.instance;

    public GGUIWndQuestsCuesItem? getCuesItem(long id) => _inWorld.Find(cue => cue.cuesId == id);

    protected override void _onWndInitDoneQX()
    {
        _cache = new(wnd.goCuesParent, 0, KeptCues);
        _cache.init(wnd.monoQuestsCuesItem);
        _ = GGUIWndPlotQuestsTipMgr.instance.load();
    }

    protected override void _onShowWndQX()
    {
        // Handlers are named methods, so that _onHideWndQX can take the same ones off again. A
        // place reported both here and by Rebuild still gets one marker, since CueFor finds the
        // known one.
        Places.onAddTDCues += Mark;
        Places.onAddUICues += Mark;
        Places.onRemoveTDCues += _onRemoveTDCues;
        Places.onRemoveUICues += _onRemoveUICues;
        Rebuild();
        // The end of the story brings no opening.
        Story.Follow(scope, () =>
        {
            // News about the same quest leaves the markers as they are; another quest, or none
            // (0), rebuilds them.
            if ((Story.OpenQuest?.Id ?? 0) != _questId)
                Rebuild();
        });
        _ = GGUIWndPlotQuestsTipMgr.instance.showWnd();
    }

    protected override void _onHideWndQX()
    {
        Places.onAddTDCues -= Mark;
        Places.onAddUICues -= Mark;
        Places.onRemoveTDCues -= _onRemoveTDCues;
        Places.onRemoveUICues -= _onRemoveUICues;
        Clear();
        _ = GGUIWndPlotQuestsTipMgr.instance.hideWnd();
    }

    protected override void _onReset() => GGUIWndPlotQuestsTipMgr.instance.resetWnd();

    protected override void _onDiscard()
    {
        _cache.discard();
        GGUIWndPlotQuestsTipMgr.instance.discard();
    }

    [Listen(WinMsgType.ON_PLOTQUESTS_TIP), Listen(WinMsgType.ON_GAME_ENTER_DONE)]
    void Rebuild()
    {
        // Markers hold the quest that they were made for, so they go back before the new one is
        // taken.
        Clear();
        _quest = Story.OpenQuest;
        _questId = _quest?.Id ?? 0;
        // Without a quest the lists stay empty, and CueFor turns down places that are added later.
        if (_quest?.refObj is not { } row)
            return;
        var inWorld = new List<QuestsTDCues>();
        var onCanvas = new List<QuestsUICues>();
        Places.addPlotQuestsTDCues(inWorld, row);
        Places.addPlotQuestsUICues(onCanvas, row);
        inWorld.ForEach(Mark);
        onCanvas.ForEach(Mark);
    }

    /// <summary>
    /// The quest can't be null where it is used: CueFor gives no marker without one.
    /// </summary>
    void Mark(QuestsTDCues place) => CueFor(_inWorld, place.id, place.showCondition)?.setInfo(_quest!, place);

    void Mark(QuestsUICues place)
    {
        if (CueFor(_onCanvas, place.id, place.showCondition) is not { } cue)
            return;
        // Has to come before onClickCues is set, because setInfo clears that handler.
        cue.setInfo(_quest!, place);
        cue.onClickCues = static quest =>
        {
            if (quest.refObj is { click_dialogue_id: not 0 and var dialogue })
                _ = GGUIWndPlotQuestsDialogue.Play(dialogue);
        };
    }

    /// <summary>Null for a place that isn't to be marked now.</summary>
    GGUIWndQuestsCuesItem? CueFor(List<GGUIWndQuestsCuesItem> cues, long id, PlayerConditionGroupObj condition)
    {
        // With anchors 3 and 7 listed, place 5 gets no marker, and place 7 gets one if its
        // condition holds. Comparing with true also turns down a missing quest or row.
        if (_quest?.refObj?.show_cues_anchor_list.Contains(id) != true || !condition.IsEnable())
            return null;
        // A place that is marked already keeps its marker and is merely filled anew, so an id
        // stands once in a list.
        if (cues.Find(cue => cue.cuesId == id) is { } known)
            return known;
        // The cache may give nothing; then nothing is listed and the place stays unmarked.
        var made = _cache.popItem();
        if (made != null)
            cues.Add(made);
        return made;
    }

    void _onRemoveTDCues(long id) => Remove(_inWorld, cue => cue.cuesId == id);

    void _onRemoveUICues(long id) => Remove(_onCanvas, cue => cue.cuesId == id);

    void Clear()
    {
        Remove(_inWorld, static _ => true);
        Remove(_onCanvas, static _ => true);
    }

    void Remove(List<GGUIWndQuestsCuesItem> cues, Predicate<GGUIWndQuestsCuesItem> isGone)
    {
        // Handed back before they leave the list, as afterwards nothing here would know them. The
        // predicate runs twice, so handing back must not change a cuesId.
        cues.FindAll(isGone).ForEach(_cache.pushBackCacheItem);
        cues.RemoveAll(isGone);
    }
}
