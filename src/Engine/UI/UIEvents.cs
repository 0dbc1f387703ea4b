using System.Numerics;

namespace Engine;

/// <summary>Brings pointers to what they touch. While disabled, nothing of the UI is touched.</summary>
public sealed class UIEvents : Behaviour, IUpdate
{
    readonly List<PointerEvent> _pointers = [];
    readonly List<SceneObject> _clicked = [];
    UIRoot _root = null!;
    SceneObject? _touched;
    PointerEvent? _clicking;
    bool _hasThreshold;

    public override int Order => FrameOrder.Input;

    /// <summary>How far a press may stray before it is a drag, in pixels.</summary>
    public float DragThreshold
    {
        get => _hasThreshold ? field : MathF.Ceiling(World.Current.Device.Dpi / 40);
        set
        {
            field = MathF.Max(0, value);
            _hasThreshold = true;
        }
    }

    /// <summary>Seconds until a resting press is a hold.</summary>
    public double HoldTime { get; set; } = 0.5;

    /// <summary>Raised with what a listener of the pointer has thrown, once that is logged.</summary>
    public event Action<Exception>? Failed;

    /// <summary>Raised when the player takes hold of a view's content (true), and when it is left to move by itself.</summary>
    public event Action<ScrollView, bool>? Scrolling;

    /// <summary>The control that hears the keyboard.</summary>
    public Control? Focus
    {
        get => field.Exists() ? field : null;
        set
        {
            if (field == value)
                return;
            var old = Focus;
            field = value;
            old?.FocusChanged(false);
            value?.FocusChanged(true);
        }
    }

    /// <summary>Whether a pointer is over the UI, or was when it was pressed.</summary>
    public bool IsOverUI(int pointer = 0) =>
        pointer < _pointers.Count && _pointers[pointer] is var at && (at.IsDown ? at.PressedOver : at.Over) != null;

    /// <summary>Whether the latest press met something that nobody meant.</summary>
    public bool WasStray(int pointer = 0) => pointer < _pointers.Count && _pointers[pointer].IsStray;

    /// <summary>Whether a press would meet something that has come since the last one, and was hardly seen. It is told to nobody.</summary>
    public bool IsStray(Vector2 place, SceneObject? over, int pointer = 0) =>
        Listener<IPointerClick>(over) is var target
        && (target?.Get<Button>() is { IsComing: true }
            || pointer < _pointers.Count && _pointers[pointer].Recent.IsDoubleTap(place, target));

    /// <summary>
    /// Whether the click that is being heard is the second of a double one, or comes from a worn mouse that repeats by itself. What
    /// can't be taken back isn't done for it.
    /// </summary>
    public bool IsRepeatedClick => _clicking?.Recent.IsRepeated == true;

    /// <summary>Each step of a pointer on any scroll view, for logs.</summary>
    public event Action<ScrollView, ScrollTouch, PointerEvent>? ScrollTouched;

    /// <summary>How surely a thing is seen that came at that time: 0 at first, 1 once a press on it can be meant.</summary>
    internal float Noticed(double since)
    {
        var wait = RecentPresses.NoticeTime;
        foreach (var pointer in _pointers)
            wait = Math.Max(wait, pointer.Recent.TimeToNotice(since));
        return (float)Math.Min(1, (Time.UnscaledNow - since) / wait);
    }

    internal void TellTouched(ScrollView view, ScrollTouch touch, PointerEvent pointer) => ScrollTouched?.Invoke(view, touch, pointer);

    internal void TellScrolling(ScrollView view, bool isHeld) => Log.Guard("scrolling", () => Scrolling?.Invoke(view, isHeld));

    /// <summary>Tells every component of the kind on one object; false if there is none that listens.</summary>
    public static bool Send<T>(SceneObject? target, PointerEvent pointer, Action<T, PointerEvent> tell) where T : class, IPointerTarget
    {
        var heard = false;
        if (!target.Exists())
            return false;
        for (var i = 0; i < target.Behaviours.Count; i++)
            if (target.Behaviours[i] is { IsRunning: true } behaviour and T listener)
            {
                heard = true;
                try
                {
                    tell(listener, pointer);
                }
                catch (Exception fault)
                {
                    Log.Error($"{target.Path} {behaviour.GetType().Name} {HandlerOf<T>(pointer)} has Exception", fault);
                    Log.Guard("notice of a fault", UIRoot.Current.Events.Telling(fault));
                }
            }
        return heard;
    }

    /// <summary>
    /// Tells the nearest object from here up that listens, and those above it while they pass it on. Returns the first.
    /// </summary>
    /// <param name="evenShut">Also controls that may not be used now.</param>
    public static SceneObject? SendUp<T>(SceneObject? from, PointerEvent pointer, Action<T, PointerEvent> tell, bool evenShut = false)
        where T : class, IPointerTarget
    {
        var first = Listener<T>(from);
        for (var at = first; at != null;)
        {
            // Asked before telling: the listener may move or destroy the object.
            var next = at.Parent;
            pointer.PassOn = false;
            if (evenShut || !IsShut(at))
                Send(at, pointer, tell);
            at = pointer.PassOn ? Listener<T>(next) : null;
        }
        return first;
    }

    /// <summary>Whether a tap on its middle would reach it: it is seen, and nothing lies over it.</summary>
    public bool IsOpenToTaps(SceneObject target) =>
        Listener<IPointerClick>(_root.HitAt(target.Rect.ToScreen(target.Rect.LocalRect.Center))) == target;

    /// <summary>Clicks an object as a pointer would, whatever covers it; false if nothing there listens or it is shut.</summary>
    public bool Click(SceneObject target)
    {
        var listener = Listener<IPointerClick>(target);
        if (listener == null || IsShut(listener))
            return false;
        Click(listener, new PointerEvent(0) { Position = target.Rect.ToScreen(target.Rect.LocalRect.Center), Over = target });
        return true;
    }

    public void Update()
    {
        _root.Fit();
        _clicked.Clear();
        var input = World.Current.Input;
        for (var i = 0; i < input.Pointers.Count; i++)
        {
            if (_pointers.Count == i)
                _pointers.Add(new PointerEvent(i));
            Follow(_pointers[i], input.Pointers[i], i == 0 ? input.Wheel : 0);
        }
        if (Focus == null)
            for (var i = 0; i < input.Pressed.Count; i++)
                TellArrow(input.Pressed[i]);
    }

    protected override void OnCreate() => _root = Object.Get<UIRoot>()!;

    protected override void OnDisable()
    {
        foreach (var pointer in _pointers)
        {
            Cancel(pointer);
            Hover(pointer, null);
        }
    }

    Action Telling(Exception fault) => () => Failed?.Invoke(fault);

    static string HandlerOf<T>(PointerEvent pointer) => typeof(T).Name switch
    {
        nameof(IPointerClick) => "OnPointerClick",
        nameof(IPointerPress) => pointer.IsDown ? "OnPointerDown" : "OnPointerUp",
        nameof(IPointerHold) => "OnLongPress",
        var other => other,
    };

    void TellArrow(Key key)
    {
        var way = key switch
        {
            Key.Left => -Vector2.UnitX,
            Key.Right => Vector2.UnitX,
            Key.Down => -Vector2.UnitY,
            Key.Up => Vector2.UnitY,
            _ => Vector2.Zero,
        };
        if (way != Vector2.Zero && Listener<IArrowKeys>(_touched) is { } listener)
            Log.Guard("arrow key", () => listener.Get<IArrowKeys>()!.OnArrow(way));
    }

    void Follow(PointerEvent pointer, PointerState state, float wheel)
    {
        pointer.Position = state.Position;
        pointer.Delta = state.Delta;
        pointer.Wheel = wheel;
        pointer.Recent.MoveTo(pointer.Position);
        var isFinger = pointer.Id > 0 && !state.IsDown && !state.WentUp;
        Hover(pointer, isFinger || DebugGui.HasMouse ? null : _root.HitAt(pointer.Position));

        // A slow frame may hold a whole flick or several taps, in this order.
        if (pointer.IsDown && state.Delta != Vector2.Zero)
            Move(pointer);
        if (pointer.IsDown && state.WentUp)
            Release(pointer);
        if (!pointer.IsDown && state.WentDown)
            Press(pointer);
        if (pointer.IsDown && !state.IsDown)
            Release(pointer);
        if (pointer is { IsDown: true, CanHold: true } && Time.Real - pointer.PressTime >= HoldTime)
            Hold(pointer);
        if (wheel != 0)
            SendUp<IPointerWheel>(_root.WheelAt(pointer.Position), pointer, static (to, e) => to.OnWheel(e));
    }

    void Hover(PointerEvent pointer, SceneObject? over)
    {
        if (pointer.Over == over)
            return;
        pointer.Over = over;
        var entered = pointer.Entered;
        for (var i = entered.Count - 1; i >= 0; i--)
            if (entered[i] is var left && over?.IsWithin(left) != true)
            {
                entered.RemoveAt(i);
                Send<IPointerHover>(left, pointer, static (to, e) => to.OnLeave(e));
            }
        for (var at = over; at.Exists(); at = at.Parent)
            if (!entered.Contains(at))
            {
                entered.Add(at);
                if (!IsShut(at))
                    Send<IPointerHover>(at, pointer, static (to, e) => to.OnEnter(e));
            }
    }

    void Press(PointerEvent pointer)
    {
        pointer.IsStray = IsStray(pointer.Position, pointer.Over, pointer.Id);
        pointer.IsDown = true;
        pointer.CanHold = pointer.CanClick = !pointer.IsStray;
        pointer.WasHeld = false;
        pointer.PressPosition = pointer.Position;
        pointer.PressTime = Time.Real;
        pointer.ClickTarget = Listener<IPointerClick>(pointer.Over);
        pointer.Recent.Press(pointer.Position, pointer.ClickTarget);
        pointer.PressedOver = pointer.Over;
        if (Focus?.StaysAfter(pointer.Over) == false)
            Focus = null;
        _touched = pointer.Over;
        for (var at = Listener<IPointerDrag>(pointer.Over); at != null; at = Listener<IPointerDrag>(at.Parent))
            Send<IPointerDrag>(at, pointer, static (to, e) => to.OnDragReady(e));
        if (!pointer.IsStray)
            pointer.Pressed = SendUp<IPointerPress>(pointer.Over, pointer, static (to, e) => to.OnPress(e));
    }

    void Move(PointerEvent pointer)
    {
        if (pointer.IsDragging)
        {
            Send<IPointerDrag>(pointer.Dragged, pointer, static (to, e) => to.OnDrag(e));
            return;
        }
        if (Vector2.Distance(pointer.Position, pointer.PressPosition) <= DragThreshold)
            return;
        pointer.CanHold = false;
        for (var at = Listener<IPointerDrag>(pointer.PressedOver); at != null; at = Listener<IPointerDrag>(at.Parent))
            if (!IsShut(at) && Wants(at, pointer))
            {
                BeginDrag(pointer, at);
                return;
            }
    }

    static bool Wants(SceneObject target, PointerEvent pointer)
    {
        foreach (var behaviour in target.BehaviourSpan)
            if (behaviour is { IsRunning: true } and IPointerDrag drag)
                try
                {
                    return drag.Wants(pointer);
                }
                catch (Exception fault)
                {
                    Log.Error($"{target.Path} {behaviour.GetType().Name}.{nameof(IPointerDrag.Wants)}", fault);
                }
        return false;
    }

    /// <summary>Who drags has the pointer for itself: what was pressed is let go, and no click follows.</summary>
    void BeginDrag(PointerEvent pointer, SceneObject target)
    {
        pointer.CanClick = false;
        if (pointer.Pressed != target)
            LetGo(pointer);
        pointer.Dragged = target;
        Send<IPointerDrag>(target, pointer, static (to, e) => to.OnDragBegin(e));
        Send<IPointerDrag>(target, pointer, static (to, e) => to.OnDrag(e));
    }

    void Hold(PointerEvent pointer)
    {
        pointer.CanHold = false;
        pointer.WasHeld = true;
        if (SendUp<IPointerHold>(pointer.PressedOver, pointer, static (to, e) => to.OnHold(e)) != null)
            pointer.CanClick = false;
    }

    void Release(PointerEvent pointer)
    {
        pointer.IsDown = false;
        for (var at = Listener<IPointerDrag>(pointer.PressedOver); at != null; at = Listener<IPointerDrag>(at.Parent))
            Send<IPointerDrag>(at, pointer, static (to, e) => to.OnDragRelease(e));
        LetGo(pointer);
        if (pointer.CanClick
            && pointer.ClickTarget.Exists()
            && Listener<IPointerClick>(pointer.Over) == pointer.ClickTarget
            && !IsShut(pointer.ClickTarget))
            Click(pointer.ClickTarget, pointer);
        Cancel(pointer);
    }

    void Click(SceneObject target, PointerEvent pointer)
    {
        if (_clicked.Contains(target))
            return;
        _clicked.Add(target);
        var outer = _clicking;
        _clicking = pointer;
        SendUp<IPointerClick>(target, pointer, static (to, e) => to.OnClick(e));
        _clicking = outer;
    }

    void LetGo(PointerEvent pointer)
    {
        var pressed = pointer.Pressed;
        pointer.Pressed = null;
        if (pressed != null)
            SendUp<IPointerPress>(pressed, pointer, static (to, e) => to.OnRelease(e), evenShut: true);
    }

    void Cancel(PointerEvent pointer)
    {
        pointer.IsDown = false;
        pointer.CanClick = false;
        LetGo(pointer);
        var dragged = pointer.Dragged;
        Send<IPointerDrag>(dragged, pointer, static (to, e) => to.OnDragEnd(e));
        pointer.Dragged = null;
        pointer.PressedOver = null;
    }

    static SceneObject? Listener<T>(SceneObject? from) where T : class
    {
        for (var at = from; at.Exists(); at = at.Parent)
            foreach (var behaviour in at.BehaviourSpan)
                if (behaviour.IsRunning && behaviour is T and not Control { OnlyShows: true })
                    return at;
        return null;
    }

    /// <summary>A control that may not be used takes the pointer but hears nothing of it.</summary>
    static bool IsShut(SceneObject target) =>
        target.Get<Control>() is { Interactable: false, OnlyShows: false } or Button { IsComing: true };
}
