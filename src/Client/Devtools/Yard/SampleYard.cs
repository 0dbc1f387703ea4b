/*
 * Runs a small yard in which two creatures can be tried out by hand. OnStart measures the map and
 * wraps both creatures in a Swordsman; from then on Update turns input into orders every frame. A
 * tap becomes a cell through a ray and the map, and Send gives it to the first alone, while keys
 * go to both. The second gets his goals from the first's cell as it changes. OnDestroy undoes what
 * reaches beyond the yard, such as the time scale.
 */
using System.Numerics;

namespace Client.Devtools;

/// <summary>
/// A swordsman who goes where one taps and obeys the keys, and a second who follows on a chain and does as he is told to.
/// </summary>
[TemplateComponent]
public sealed class SampleYard : Behaviour, IUpdate
{
    const float LinkLength = 0.24f, TapPixels = 12;
    const int ChainCells = 2;

    /// <summary>
    /// These and the size must be set before OnStart, which reads them to build the map and both
    /// swordsmen.
    /// </summary>
    public _AKVBasicCreatureControl swordsman = null!, mirror = null!;
    public LinkSFX? chain;
    public int width, length;

    readonly YardLegend _legend = new();
    SceneObject? _window, _marks;
    Vector2 _pressed;
    KXMapPos? _followed;

    public YardMap Map { get; private set; } = null!;
    public Swordsman First { get; private set; } = null!;
    public Swordsman Second { get; private set; } = null!;

    public void Update()
    {
        var input = World.Current.Input;
        for (var i = 0; i < input.Pressed.Count; i++)
            Obey(input.Pressed[i]);
        if (input.Pointer is { WentDown: true } down)
            _pressed = down.Position;
        // A pointer that comes up 12 pixels or more from where it went down was a drag and sends
        // nobody. CellAt clamps the hit, so a tap beyond the grid leads to its edge.
        if (input.Pointer is { WentUp: true } up && Vector2.Distance(up.Position, _pressed) < TapPixels
            && Camera.Main is { } camera && Rays.Cast(camera.ScreenRay(up.Position), out var hit))
            Send(Map.CellAt(hit.Point));
        // A new path is searched only when the first enters another cell, not every frame.
        // ChainCells goes along as the reach of that search.
        if (!First.Cell.equals(_followed))
        {
            _followed = First.Cell;
            Second.GoTo(_followed, ChainCells);
        }
        // The texture repeats with the distance, so links keep their length: 2.4 units apart gives
        // a scale of 10.
        chain?.SetTexScale(Vector3.Distance(swordsman.Transform.Position, mirror.Transform.Position) / LinkLength);
        _legend.Show(First);
    }

    /// <summary>
    /// GoTo has to come first, since it sets the Path that the marks are laid along. The marks
    /// share one parent, so destroying it clears the former path at once.
    /// </summary>
    public void Send(KXMapPos goal)
    {
        First.GoTo(goal);
        _marks?.Destroy();
        _marks = new SceneObject("marks", Object);
        foreach (KXMapPos cell in First.Path!.pathPointList)
            if (Bundle.Find<Template>("yard.qpk", "mark")?.Make(_marks) is { } mark)
            {
                mark.Transform.Position = cell.ToVector3(Map) + Vector3.UnitY * 0.08f;
                mark.Active = true;
            }
    }

    public void Obey(Key key)
    {
        // Time belongs to both, so Tab is handled before the loop; done once for each swordsman,
        // the second turn would cancel the first.
        if (key == Key.Tab)
            Time.Scale = Time.Scale > 0 ? 0 : 1;
        foreach (var one in (ReadOnlySpan<Swordsman>)[First, Second])
            Obey(one, one.Creature, key);
    }

    protected override void OnStart()
    {
        var file = CreatureFile.Load("swordsman")!;
        Map = new YardMap(width, length);
        First = new(swordsman, file, Map);
        Second = new(mirror, file, Map);
        swordsman.moveSpeed = mirror.moveSpeed = 4;
        MonoSkinMgr.instance.initLogicScript(YardLegend.Tag, _legend);
        _window = WindowTemplate.Find("gui/gallery.qpk", "sample_yard").Make(UIRoot.Current.Object);
        _window.Active = true;
    }

    protected override void OnDestroy()
    {
        // Without a window OnStart hasn't come that far, and there is nothing to undo.
        if (_window == null)
            return;
        _window.Destroy();
        KVStaticAdditionObjMgr.instance.removeAllAdditionObj();
        // Tab may have left time standing still, and the scale outlives the yard.
        Time.Scale = 1;
    }

    static void Obey(Swordsman one, _AKVBasicCreatureControl creature, Key key)
    {
        var actions = creature.getActionControler();
        var display = creature.displayController;
        // The arms only choose an order, which runs below; other keys, and Space for a dead
        // creature, give null. Z goes round from 1 to 0.5, to 2 and back to 1. Q and E move the
        // speed by 0.5 within 0.5 and 6, so from 4 it takes four presses of E to reach the top.
        Action? order = key switch
        {
            Key.Space when creature.getActionStateMachine()?.getCurState() is not KVDeadActionState => creature.jump,
            Key.A => one.Strike,
            Key.D => one.Dash,
            Key.S => one.Stun,
            Key.X => one.FallOrRise,
            Key.F => () => one.Wear("helmet"),
            Key.Q or Key.E => () => creature.moveSpeed = Math.Clamp(creature.moveSpeed + (key == Key.E ? 0.5f : -0.5f), 0.5f, 6),
            Key.G => () => display.swapToScale(new Vector3(display.curTargetScale.X > 1 ? 1 : 2), totalTime: 0.8f, firstAccTime: 0.4f),
            Key.Z => () => actions.setCreatureActionTimeScale(actions.creatureActionTimeScale switch { 1 => 0.5f, < 1 => 2, _ => 1 }),
            _ => null,
        };
        order?.Invoke();
    }
}
