using System.Numerics;

namespace Client.Devtools;

/// <summary>Steers one creature of the yard along its paths, and turns orders into states.</summary>
public sealed class Swordsman : _AKVCharacterEventDealer, _IActionMovementFactory
{
    const float Near = 0.2f, DashLength = 3, DashSeconds = 0.3f, StunSeconds = 2.5f;

    readonly CreatureFile _file;
    readonly YardMap _map;
    KXMapPos? _next;
    int _dashes;

    public Swordsman(_AKVBasicCreatureControl creature, CreatureFile file, YardMap map) : base(creature)
    {
        _file = file;
        _map = map;
        creature.regEventDealer(this);
        creature.regMovementFactory(this);
        creature.regInitedDelegate(() =>
        {
            creature.getMoveStateMachine()!.setMoveAnimationMode(file.Find<KVSOMoveAnimationModeObj>("on_foot"));
            foreach (var part in (ReadOnlySpan<string>)["body", "helmet", "cape", "sword"])
                Wear(part);
        });
    }

    public KXAStarRes? Path { get; private set; }
    public KXMapPos Cell => _map.CellAt(Creature.Transform.Position);
    public _AKVBasicCreatureControl Creature => getParent();

    _AKVBasicActionStateMachine Actions => Creature.getActionStateMachine()!;

    /// <summary>Walks to the cell, or as near as he can get.</summary>
    public void GoTo(KXMapPos goal, int reach = 0)
    {
        KXAStar.pushbackAstarRes(Path);
        Path = KXAStar.findPath(Cell, goal, _map, 0, reach, 1, EPTBMoveType.GROUND, ignoreCollide: true, int.MaxValue);
        GoOn();
    }

    public void Strike() => Actions.chgToState(new Deed(Creature, _file.Find<KVSOCreatureActionInfo>("strike")));
    public void Dash() => Actions.chgToState(new Deed(Creature, _file.Find<KVSOCreatureActionInfo>("dash")));
    public void Stun() => Actions.interrupt(new Daze(_file.Find<KVSOCreatureActionInfo>("stunned")));

    public void FallOrRise()
    {
        if (Actions.getCurState() is KVDeadActionState)
            Actions.resurrect();
        else
            Actions.death(1, _file.Find<KVSOCreatureActionInfo>("dying"));
    }

    /// <summary>Puts the thing on, or takes it off if he wears it.</summary>
    public void Wear(string name)
    {
        var worn = Creature.additionObjMgr;
        var info = _file.Find<_AKVSOBasicAdditionObjInfo>(name);
        if (worn.additionObjList.Any(one => one.tag == name))
            worn.removeChildAdditionObj(info);
        else
            worn.addAdditionObj(info);
    }

    /// <summary>A movement goes through anything, so it ends before the first wall.</summary>
    public ActionMovementInfo popMovementInfo()
    {
        var from = Creature.Transform.Position;
        var ahead = Creature.Transform.Forward;
        var length = Rays.Cast(new Ray(from + Vector3.UnitY / 2, ahead), out var wall, distance: DashLength + 0.5f)
            ? wall.Distance - 0.5f
            : DashLength;
        _next = null;
        return new(
            ++_dashes,
            Vector3.Clamp(from + ahead * MathF.Max(0, length), Vector3.Zero, new(_map.mapWidth - 1, from.Y, _map.mapLength - 1)),
            DashSeconds);
    }

    public override void onUpdate()
    {
        var place = Creature.Transform.Position.SetY(0);
        // A cell that he flies over isn't reached.
        if (_next is not null && Creature.getMoveStateMachine()!.getCurState() is not FlightState
            && Vector3.Distance(place, _next.ToVector3(0)) < Near + Creature.moveSpeed * Time.Delta)
            GoOn();
        var way =
            _next is not null && Actions.canMove() && Actions.getCurState() is not KVDeadActionState
                ? _next.ToVector3(0) - place
                : Vector3.Zero;
        Creature.setForward(way);
        Creature.setMoveForward(way);
    }

    public override void onDrop() => Creature.drop();

    // He has come down somewhere else than his path thought.
    public override void onJumpDone() => Reroute();
    public override void onDropDone() => Reroute();

    // A corner is cut only where he gets up to the cell behind it.
    void GoOn() => _next = Path!.getNextPos(_map.getPointHeight(Cell.x, Cell.z), _map, 1, EPTBMoveType.GROUND, ignoreCollide: true);

    void Reroute()
    {
        if (_next is not null)
            GoTo(Path!.pathPointList[^1]);
    }

    /// <summary>An action during which he may go on walking.</summary>
    sealed class Deed(_AKVBasicCreatureControl creature, KVSOCreatureActionInfo? action) : _AKVBaseActionState(creature, 1, [action])
    {
        public override bool canMove() => true;
    }

    sealed class Daze(KVSOCreatureActionInfo? action) : _AKVBaseInterruptState(StunSeconds)
    {
        public override int stateActionPriority => 0;
        public override KVSOCreatureActionInfo? actionInfo => action;

        public override void onAdded(_AKVBasicCreatureControl creature) => parentState!.refreshAction();
        public override void onRemoved(_AKVBasicCreatureControl creature) { }
    }
}
