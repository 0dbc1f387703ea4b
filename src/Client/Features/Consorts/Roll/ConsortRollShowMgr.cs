/*
 * Runs the roll as a state machine ticked every frame. setInfoInIt builds the row and must come
 * first; until then the move calls change no state. Dragging enters MOVE, a release enters CHECK
 * with its speed, and STOP passes straight on to CHECK at speed 0. CHECK slides to the goal and
 * hands over to SHOW, which puts the stage back and tells the caller. MOVE and CHECK share Move,
 * which shifts the row and the stage together and borrows rooms from ConsortRollObjectMgr.
 */
using System.Numerics;

namespace Client.Features.Consorts;

public enum EConsortRollState { NONE, MOVE, STOP, CHECK, SHOW }

/// <summary>
/// A row of rooms in the 3D world that follows a finger, slides on and comes to rest on one. The room in front is the stage's;
/// the others are there only while the row moves.
/// </summary>
public sealed class ConsortRollShowMgr : PTBSingleton<ConsortRollShowMgr>
{
    const float Braking = 18, EndSpeed = 2, SnapTime = 0.2f;

    /// <summary>So many after the current one are loaded.</summary>
    const int ShowCount = 1;

    readonly Dictionary<int, ConsortPrefabInfo> _loaded = [];
    IReadOnlyList<IRollInfo> _items = [];
    StateMachine<EConsortRollState>? _machine;
    Scope? _ticking;
    SceneObject _row = null!, _stage = null!;
    Action<IRollInfo>? _shown;
    Coast _coast = null!;
    Vector3 _home;
    float _width, _delta;
    /// <summary>
    /// _onStage is the place that the stage itself stands for, so Move loads no room there; -1
    /// means that no place is left out.
    /// </summary>
    int _goal, _onStage;
    bool _isMoving;

    public EConsortRollState State => _machine?.State ?? EConsortRollState.NONE;

    /// <summary>How far the row has left its first place, towards the later ones.</summary>
    float Offset
    {
        get;
        set
        {
            field = value;
            _row.Transform.Position = _home - Vector3.UnitX * value;
        }
    }

    float Length => _width * (_items.Count - 1);
    /// <summary>
    /// The cast cuts down to the place last passed, and the small addition absorbs float error: at
    /// width 10, an offset of 19.995 gives 2.0005 and so place 2, not 1.
    /// </summary>
    int Index => (int)(Offset / _width + 0.001f);

    /// <param name="showAction">Told on which the row has come to rest.</param>
    public void setInfoInIt(
        IReadOnlyList<IRollInfo>? rollInfos, SceneObject? parent, SceneObject? stageGo, float width, Action<IRollInfo>? showAction)
    {
        if (rollInfos == null || parent == null || stageGo == null)
            return;
        discardAll();
        _items = rollInfos;
        _row = ZRGCommon.AddChild(parent);
        _stage = stageGo;
        _home = stageGo.Transform.Position;
        _width = width;
        _shown = showAction;
        // The setter positions _row from _home, so both must be set by now.
        Offset = 0;
        _onStage = 0;
        _isMoving = false;
        var machine = new StateMachine<EConsortRollState>(EConsortRollState.NONE)
            .Add(EConsortRollState.MOVE, _ => TakeHold(), lateUpdate: _ => Move(_delta))
            .Add(EConsortRollState.STOP, _ => setMoveCheck(0, Vector3.Zero))
            .Add(EConsortRollState.CHECK, args => Aim((float)args[0]!, (Vector3)args[1]!), lateUpdate: Slide)
            .Add(EConsortRollState.SHOW, _ => Arrive());
        _machine = machine;
        _ticking = new();
        _ticking.EveryFrame(() => machine.LateUpdate((float)Time.UnscaledDelta));
    }

    public void discardAll()
    {
        if (_machine == null)
            return;
        // Ticking ends first, so no frame moves a row that is being taken down. The rooms go back
        // before the pool is discarded and before the row, their parent, is destroyed.
        _ticking?.End();
        Unload(static _ => true);
        ConsortRollObjectMgr.instance.discardAll();
        _row.Destroy();
        _machine = null;
    }

    public void setMovePosDelta(float dx, float dy)
    {
        _machine?.Change(EConsortRollState.MOVE);
        _delta = dx;
    }

    public void setMoveCheck(float speed, Vector3 direction) => _machine?.Change(EConsortRollState.CHECK, speed, direction);
    public void setMoveStop() => _machine?.Change(EConsortRollState.STOP);

    void TakeHold()
    {
        Unload(static _ => true);
        // At rest the stage stands for the place at Index. If the row is caught while moving and
        // Index has left that place, -1 lets Move load a room there too.
        _onStage = _isMoving && Index != _onStage ? -1 : Index;
        _isMoving = true;
    }

    /// <summary>
    /// A throw to the left leads to later places. With width 10, offset 12 and a reach of 15 it
    /// gives 2.7 and goes up to place 3; to the right the same reach is clamped to 0. Without speed
    /// the nearest place is taken, whatever the direction.
    /// </summary>
    void Aim(float speed, Vector3 direction)
    {
        var isForward = direction.X <= 0;
        var reach = speed == 0 ? 0 : Coast.Reach(speed, EndSpeed, Braking);
        var places = Math.Clamp(Offset + (isForward ? reach : -reach), 0, Length) / _width;
        if (speed == 0)
            places = MathF.Round(places);
        else if (isForward)
            places = MathF.Ceiling(places);
        _goal = Math.Min(_items.Count - 1, (int)places);
        // Move subtracts its steps from Offset, so the way to a later place is negative: from 12
        // to place 3 it is 12 - 30 = -18.
        var way = Offset - _goal * _width;
        _coast = speed == 0 ? Coast.Glide(way, SnapTime) : Coast.Brake(way, speed, EndSpeed);
    }

    void Slide(float seconds)
    {
        Move(_coast.Advance(seconds));
        if (!_coast.IsOver)
            return;
        Offset = _goal * _width;
        _machine?.Change(EConsortRollState.SHOW);
    }

    /// <summary>A step beyond either end moves nothing.</summary>
    void Move(float dx)
    {
        var first = Index;
        if (Offset - dx >= 0 && Offset - dx <= Length)
        {
            Offset -= dx;
            if (_stage.Transform.Position.X + dx - _home.X is var aside && aside >= -Length - _width && aside <= _width)
                _stage.Transform.Position += Vector3.UnitX * dx;
        }
        // The last place has no later room to load, so the rooms already there are left alone:
        // with 5 items, 4 + 1 reaches the count.
        if (first + ShowCount >= _items.Count)
            return;
        Unload(index => index < first || index > first + ShowCount);
        for (var index = first; index <= first + ShowCount; index++)
            if (index != _onStage && !_loaded.ContainsKey(index))
                _loaded[index] = ConsortRollObjectMgr.instance.createPrefab(_items[index].assetPath, _row, Vector3.UnitX * _width * index);
    }

    void Arrive()
    {
        _stage.Transform.Position = _home;
        _onStage = -1;
        _isMoving = false;
        Unload(static _ => true);
        if (_items.ElementAtOrDefault(Index) is { } item)
            _shown?.Invoke(item);
    }

    void Unload(Predicate<int> goes)
    {
        // In current .NET a Dictionary may have entries removed while it is enumerated, so no copy
        // of the keys is made.
        foreach (var (index, room) in _loaded)
            if (goes(index) && _loaded.Remove(index))
                ConsortRollObjectMgr.instance.pushPrefab(room);
    }
}
