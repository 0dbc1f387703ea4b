/*
 * Picks a tutorial from the record and the table and shows its guide through GGUIAddSceneTutorial.
 * A trigger keeps to curTutorial if there is one, or else looks for the first that is due. In the
 * right view its own guide is shown; elsewhere a forced one gets the guide for the next edge from
 * ViewGraph, and the trigger after that searches again from the new view. Finishing a tutorial
 * clears curTutorial and calls TriggerSoon, which closes the circle.
 */
namespace Client.Features.Tutorial;

/// <summary>Decides which tutorial comes next, and leads the player to the view in which it is given.</summary>
[PlayerComponent(EPlayerCompType.TUTORIAL, "tutorialComp", EPlayerCompType.CLIENT_DATA, EPlayerCompType.BASIC_INFO)]
public sealed partial class PlayerTutorialComponent : _AZRBasicPlayerComponent
{
    /// <summary>
    /// Their order is the order in which tutorials are offered. Both depend on the road and have to
    /// be rebuilt by _initTutorial when it changes.
    /// </summary>
    List<TutorialRefObj> _forced = [], _unforced = [];
    ViewGraph _views = new([]);

    /// <summary>What has failed, and isn't tried again until the queue has moved on from that serial.</summary>
    (TutorialRefObj? Row, long Serial) _resting;
    /// <summary>
    /// While set, _onTriggerTutorial turns each call away.
    /// </summary>
    bool _isQuiet;
    readonly Dictionary<string, int> _timesSaid = [];

    /// <summary>
    /// Stays set while the player is led through several views, so that each trigger carries on
    /// with the same goal.
    /// </summary>
    public TutorialRefObj? curTutorial { get; private set; }
    public long curTutorialId => curTutorial?.id ?? 0;

    /// <summary>False until a road is chosen, unless the game is played without the tutorial.</summary>
    public bool allForceDone => !QXGame.instance.PlaysTutorial || Record.guideRoad != EGuideRoad.BASIC && _forced.TrueForAll(IsDone);
    /// <summary>
    /// Before init the list is empty and TrueForAll would hold, hence the check of isInitSuc.
    /// </summary>
    public bool allUnForcedDone => !QXGame.instance.PlaysTutorial || isInitSuc && _unforced.TrueForAll(IsDone);
    public bool allTutorialDone => allForceDone && allUnForcedDone;

    /// <summary>The queue's serial when its last node said that it has been entered.</summary>
    public long nodeChgTriggerTutorialSerialize { get; private set; } = -1;

    internal static ENodeUIView CurrentView => ZRGUIQueueMgr.instance._lastNode?.nodeUIView ?? ENodeUIView.NONE;

    static ClientData_TutorialRemark Record => ClientData_TutorialRemark.instance;

    public bool isTutorialDone(long id) => Record.isTutorialDone(id);

    public void setTutorialDone(long id)
    {
        if (ClientData_TutorialRemark.Row(id) == null)
            Debug.LogError($"Error, 当前要设置完成的引导不存在, tutorialId:  {id}");
        else
            Record.setTutorialDone(id);
        // Cleared even for an unknown id, or the next trigger would take up the same tutorial
        // again.
        curTutorial = null;
        TriggerSoon();
    }

    public void setTutorialListDone(List<long>? ids)
    {
        Debug.Trace($"[Tutorial]setTutorialDone, idlist:   {(ids == null ? "" : $"{ids.Count}:[{string.Join(", ", ids)}]")}");
        if (ids == null)
            return;
        Record.setTutorialDone(ids);
        curTutorial = null;
        WinMsg.SendMsg(WinMsgType.SET_TUTORIAL_DONE, ids);
        TriggerSoon();
    }

    public void setGuideRoad(EGuideRoad road)
    {
        // Taking the same road again would only save and rebuild for nothing.
        if (Record.guideRoad == road)
            return;
        TakeRoad(road);
        TriggerSoon();
    }

    /// <summary>Of several texts, the next one each time.</summary>
    internal string InTurn(string keys)
    {
        var several = keys.Split(' ');
        var times = _timesSaid.GetValueOrDefault(keys);
        _timesSaid[keys] = times + 1;
        // With two texts, calls 0, 1 and 2 give the first, the second and the first again. The
        // count belongs to the whole string, so another list starts from its own beginning.
        return several[times % several.Length];
    }

    /// <summary>A guide couldn't be finished. What comes next is decided anew.</summary>
    /// <param name="rests">Not before the player has gone elsewhere, or the same guide would fail again at once.</param>
    internal void GiveUp(bool rests)
    {
        // Has to read curTutorial before it is cleared. Without rest the default holds a null row,
        // which matches no tutorial.
        _resting = rests ? (curTutorial, ZRGUIQueueMgr.instance.nodeChgSerialize) : default;
        curTutorial = null;
    }

    /// <summary>Takes a guide away without its call for the next.</summary>
    internal void Quietly(Action remove)
    {
        // Puts the former value back rather than false, so a call inside another doesn't end the
        // outer silence.
        var before = _isQuiet;
        _isQuiet = true;
        remove();
        _isQuiet = before;
    }

    protected override void _dealInit()
    {
        Debug.Trace($"[Tutorial]_init");
        _initTutorial();
        // The record can load after init, perhaps with another road, so the lists are built again
        // before a tutorial is chosen.
        Record.Loaded += () =>
        {
            _initTutorial();
            TriggerSoon();
        };
        curTutorial = null;
        _views = new(GRefdataCoreMgr.instance.tutorialEdgeRefList);
        setInitDone();
    }

    protected override void _discard() => clear();

    void clear()
    {
        _forced = [];
        _unforced = [];
        _views = new([]);
        curTutorial = null;
        nodeChgTriggerTutorialSerialize = -1;
    }

    static bool IsDone(TutorialRefObj row) => Record.isTutorialDone(row.id);

    void TakeRoad(EGuideRoad road)
    {
        // The record goes first, since _initTutorial reads the road from it.
        Record.setGuideRoad(road);
        _initTutorial();
    }

    void _initTutorial()
    {
        var road = Record.guideRoad;
        // On BASIC only the common rows are taken; ROAD_1 adds its own to them. A road outside the
        // range gets none, which leaves both lists empty.
        var rows = GRefdataCoreMgr.instance.tutorialRefCore.refList.FindAll(row =>
            !row.is_invalid
            && road is >= EGuideRoad.BASIC and <= EGuideRoad.ROAD_2
            && (row.road_type == EGuideRoad.BASIC || row.road_type == road));
        // Sorted by id because _findFirstCanDoTutorial takes the first that is due; the weak ones
        // keep the table's order.
        _forced = [.. rows.Where(static row => !row.is_weak).OrderBy(static row => row.id)];
        _unforced = rows.FindAll(static row => row.is_weak);
    }

    /// <summary>
    /// The frame's wait lets the caller finish first. Effects of a running guide can mark a
    /// tutorial done, and a trigger at that moment would be turned away because a guide is still
    /// open.
    /// </summary>
    internal void TriggerSoon() => scope.Run(async () =>
    {
        await scope.NextFrame();
        ZRUINoticeMgr.instance.dealTryPopNotice(_onTriggerTutorial);
    });

    /// <summary>
    /// A guide shown after this message can't hear it any more; it compares this serial with the
    /// queue's to see that it may start.
    /// </summary>
    [Listen(WinMsgType.TRIGGER_TUTORIAL_START)]
    void _onTriggerTutorialStart() => nodeChgTriggerTutorialSerialize = ZRGUIQueueMgr.instance.nodeChgSerialize;

    [Listen(WinMsgType.TRIGGER_TUTORIAL)]
    void _onTriggerTutorial()
    {
        Debug.Trace($"[Tutorial]_onTriggerTutorial");
        // Calls that come too early are dropped, not kept; a later trigger has to follow.
        if (!isInitSuc
            || QXGame.instance is not { PlaysTutorial: true, isRealEnterGame: true, isInTutorial: false }
            || _isQuiet
            || !Record.isLoaded)
            return;
        if (curTutorial != null)
            Debug.Trace($"[Tutorial] _onTriggerTutorial 当前已经有引导在进行，忽略此次触发, 继续执行。 tutorialId: {curTutorialId}");
        // A guide that failed at serial 7 is held back while the serial is 7 and may be tried at
        // 8. The search still finds it first, so those after it wait as well.
        if ((curTutorial ?? _findFirstCanDoTutorial()) is { } row && _resting != (row, ZRGUIQueueMgr.instance.nodeChgSerialize))
        {
            curTutorial = row;
            _doTutorial(row);
        }
    }

    TutorialRefObj? _findFirstCanDoTutorial()
    {
        // While forced ones remain, the weak are not looked at, even if no forced one is due. One
        // whose condition fails is passed over for a later one.
        if (!allForceDone)
            return _forced.Find(IsDue);
        if (CurrentView == ENodeUIView.NONE)
            return null;
        // A weak tutorial is chosen only in the view where it is given, so nobody is led to it.
        return _unforced.Find(static row => IsDue(row) && row.end_node == CurrentView);

        static bool IsDue(TutorialRefObj row) => !IsDone(row) && row.pre_condition.IsEnable();
    }

    void _doTutorial(TutorialRefObj row)
    {
        Debug.Trace($"[Tutorial]_doTutorial,  tutorialId:   {row.id}");
        var view = CurrentView;
        if (view == ENodeUIView.NONE)
            Debug.Trace($"[Tutorial]Error!!!,  cur ENodeUIView:   {view}");
        else if (view == row.end_node)
            GGUIAddSceneTutorial.instance.showTutorial(row.tutorial_info);
        else if (!row.is_weak)
            LeadTowards(row, view);
    }

    /// <summary>Leads the player along one edge of the way; from the next view it is sought again.</summary>
    void LeadTowards(TutorialRefObj row, ENodeUIView view)
    {
        // Matches a way with at least one edge and takes the first; no way at all ends in the
        // trace below. For A to B to C, the guide from A to B is shown now, and a trigger in B
        // finds the edge to C.
        if (_views._findPath(view, row.end_node) is not [{ Row.tutorial_info: var guide }, ..])
        {
            Debug.Trace($"[Tutorial]Error!!!,  Can not find path from:    {view}  to  {row.end_node}, curTutorialId:  {row.id}");
            return;
        }
        Debug.Trace($"[Tutorial] 当前不在触发引导的位置,查找到最短路径,。{guide}");
        GGUIAddSceneTutorial.instance.showTutorial(guide);
    }
}
