using System.Numerics;

namespace Engine;

public enum ScrollTouch { Press, Release, DragBegin, DragEnd }

/// <summary>Moves content that is larger than its viewport, with inertia and a soft end.</summary>
public class ScrollView : Behaviour, ILateUpdate, IPointerDrag, IPointerWheel
{
    /// <summary>What is left of the speed after a second of gliding.</summary>
    const float Glide = 0.135f;
    const float SpringTime = 0.1f, WheelTime = 0.2f, WheelStep = 240;

    /// <summary>
    /// <see cref="Smooth"/> takes about two and a half times the seconds that it is given, so it gets this share of those
    /// that the way should take.
    /// </summary>
    const float GoalShare = 0.4f;

    /// <summary>A press on content that glides faster, in units a second, only stops it.</summary>
    const float CatchSpeed = 300;

    Vector2 _velocity, _grip, _start, _last;
    Vector2? _goal;
    int _hand;
    float _goalTime;
    (Rect View, Rect Content) _seen;

    [Field] public UIRect? Content { get; set; }
    [Field] public UIRect? Viewport { get; set; }
    [Field] public bool Horizontal { get; set; }
    [Field] public bool Vertical { get; set; } = true;
    [Field] public bool Inertia { get; set; } = true;

    /// <summary>While it moves, the game shows more frames a second.</summary>
    [Field] public bool IsDragHighFrame { get; set; } = true;

    /// <summary>Units a second.</summary>
    public Vector2 Velocity { get => _velocity; set
    {
        _velocity = value;
        _goal = null;
    } }

    public bool IsDragging { get; private set; }

    /// <summary>The frame of the latest press that it took.</summary>
    public long PressFrame { get; private set; }

    /// <summary>0 to 1: x from the left, y from the bottom, so 1 is the top. Defined also where all fits.</summary>
    public Vector2 NormalizedPosition
    {
        get
        {
            var (view, content) = Measure();
            var spare = content.Size - view.Size;
            return new Vector2(spare.X > 0.01f ? (view.X - content.X) / spare.X : 0, spare.Y > 0.01f ? (view.Y - content.Y) / spare.Y : 1);
        }
        set
        {
            _goal = null;
            if (Content.Exists())
                Content.AnchoredPosition = PositionAt(value);
        }
    }

    /// <summary>After the content has moved, or it or the viewport has got another size.</summary>
    public event Action? Scrolled;

    /// <summary>The player has taken hold of the content, or has let it go.</summary>
    public event Action? DragBegan, DragEnded;

    // The layouts have settled by then.
    public override int Order => FrameOrder.Layout + 1;

    UIRect View => Viewport ?? Rect;

    public void StopMovement()
    {
        _velocity = Vector2.Zero;
        _goal = null;
    }

    /// <summary>Moves softly to a normalised position, unless the player takes hold of the content.</summary>
    public void MoveTo(Vector2 normalized, float seconds = 0.25f)
    {
        if (!Content.Exists())
            return;
        StopMovement();
        _goal = PositionAt(Vector2.Clamp(normalized, Vector2.Zero, Vector2.One));
        _goalTime = seconds;
    }

    /// <summary>Moves as little as needed to show something of the content.</summary>
    public void Show(UIRect part, float seconds = 0.25f)
    {
        if (!Content.Exists())
            return;
        var (view, content) = Measure();
        var area = part.BoundsIn(View);
        var way = Vector2.Max(view.Min - area.Min, Vector2.Zero);
        way = new Vector2(way.X > 0 ? way.X : MathF.Min(0, view.Right - area.Right), view.Top < area.Top ? view.Top - area.Top : way.Y);
        var goal = Content.AnchoredPosition + OnAxes(way);
        StopMovement();
        _goal = goal + Overshoot(view, Moved(content, goal - Content.AnchoredPosition));
        _goalTime = seconds;
    }

    /// <summary>Leaves the drag to whatever lies around it if it goes another way, or all of the content is seen.</summary>
    public virtual bool Wants(PointerEvent pointer)
    {
        var way = Vector2.Abs(pointer.Position - pointer.PressPosition);
        var isFlat = way.X > way.Y;
        if (!(isFlat ? Horizontal : Vertical))
            return false;
        var (view, content) = Measure();
        var fits = isFlat ? content.Width <= view.Width : content.Height <= view.Height;
        return !fits || Object.Parent?.GetInParents<ScrollView>() == null;
    }

    public virtual void OnDragReady(PointerEvent pointer)
    {
        if (IsDragging)
            return;
        PressFrame = Time.Frame;
        Tell(ScrollTouch.Press, pointer);
        if (_velocity.Length() > CatchSpeed)
            pointer.CanClick = false;
        StopMovement();
    }

    public void OnDragRelease(PointerEvent pointer) => Tell(ScrollTouch.Release, pointer);

    public virtual void OnDragBegin(PointerEvent pointer)
    {
        // A second finger changes nothing.
        if (!Content.Exists() || IsDragging)
            return;
        Tell(ScrollTouch.DragBegin, pointer);
        StopMovement();
        IsDragging = true;
        _hand = pointer.Id;
        // From where the pointer was before, so that a flick within one frame moves it too.
        _grip = View.FromScreen(pointer.Position - pointer.Delta);
        _start = _last = Content.AnchoredPosition;
        UIRoot.Current.Events.TellScrolling(this, true);
        DragBegan?.Invoke();
    }

    public virtual void OnDrag(PointerEvent pointer)
    {
        if (!IsDragging || pointer.Id != _hand || !Content.Exists())
            return;
        var goal = _start + OnAxes(View.FromScreen(pointer.Position) - _grip);
        var (view, content) = Measure();
        var over = Overshoot(view, Moved(content, goal - Content.AnchoredPosition));
        Content.AnchoredPosition = goal + over - new Vector2(Stretch(over.X, view.Width), Stretch(over.Y, view.Height));
    }

    public virtual void OnDragEnd(PointerEvent pointer)
    {
        if (!IsDragging || pointer.Id != _hand)
            return;
        Tell(ScrollTouch.DragEnd, pointer);
        Follow();
        LetGo();
    }

    public virtual void OnWheel(PointerEvent pointer)
    {
        // Over a strip within a page the wheel still moves the page.
        pointer.PassOn = !Vertical && Object.Parent?.GetInParents<ScrollView>() is { Vertical: true };
        if (pointer.PassOn || !Content.Exists())
            return;
        var way = OnAxes(Vertical ? new Vector2(0, -pointer.Wheel) : new Vector2(pointer.Wheel, 0));
        var (view, content) = Measure();
        var from = _goal ?? Content.AnchoredPosition;
        var goal = from + way * WheelStep;
        goal += Overshoot(view, Moved(content, goal - Content.AnchoredPosition));
        // At its end it leaves the wheel to the view around it.
        pointer.PassOn = Vector2.Distance(goal, from) < 0.5f;
        if (pointer.PassOn)
            return;
        _goal = goal;
        _goalTime = WheelTime;
        UIRoot.Current.Events.TellScrolling(this, false);
    }

    public virtual void LateUpdate()
    {
        if (!Content.Exists())
            return;
        if (IsDragging)
            Follow();
        else
            Move((float)Time.UnscaledDelta);
        var seen = Measure();
        if (seen == _seen)
            return;
        _seen = seen;
        TellScrolled();
    }

    protected void TellScrolled() => Scrolled?.Invoke();

    protected override void OnDisable()
    {
        if (IsDragging)
            LetGo();
        StopMovement();
    }

    void Tell(ScrollTouch touch, PointerEvent pointer) => UIRoot.Current.Events.TellTouched(this, touch, pointer);

    void LetGo()
    {
        IsDragging = false;
        UIRoot.Current.Events.TellScrolling(this, false);
        DragEnded?.Invoke();
    }

    /// <summary>Keeps the speed of the hand, of which the last moments count most.</summary>
    void Follow()
    {
        var now = Content!.AnchoredPosition;
        var seconds = (float)Time.UnscaledDelta;
        if (seconds <= 0)
            return;
        var speed = (now - _last) / seconds;
        _velocity = _velocity == Vector2.Zero ? speed : Vector2.Lerp(_velocity, speed, 1 - MathF.Exp(-30 * seconds));
        _last = now;
    }

    void Move(float seconds)
    {
        var position = Content!.AnchoredPosition;
        var (view, content) = Measure();
        var over = Overshoot(view, content);
        if (_goal is { } goal)
        {
            position = new Vector2(
                Smooth.Damp(position.X, goal.X, ref _velocity.X, _goalTime * GoalShare, seconds),
                Smooth.Damp(position.Y, goal.Y, ref _velocity.Y, _goalTime * GoalShare, seconds));
            if (Vector2.Distance(position, goal) < 0.5f)
            {
                position = goal;
                StopMovement();
            }
        }
        else if (over == Vector2.Zero && _velocity == Vector2.Zero)
            return;
        else
            position = new Vector2(Move(position.X, over.X, ref _velocity.X, seconds), Move(position.Y, over.Y, ref _velocity.Y, seconds));
        Content.AnchoredPosition = position;
    }

    float Move(float position, float over, ref float speed, float seconds)
    {
        if (over != 0)
        {
            var end = position + over;
            position = Smooth.Damp(position, end, ref speed, SpringTime, seconds);
            if (MathF.Abs(position - end) >= 0.5f)
                return position;
            speed = 0;
            return end;
        }
        speed = Inertia ? speed * MathF.Pow(Glide, seconds) : 0;
        if (MathF.Abs(speed) < 5)
            speed = 0;
        return position + speed * seconds;
    }

    /// <summary>Both in the viewport's space. Content that is smaller counts as large as the view, around its pivot.</summary>
    (Rect View, Rect Content) Measure()
    {
        var view = View.LocalRect;
        // What is folded to nothing has no place that could be wrong.
        if (!Content.Exists() || View.ToFlat().GetDeterminant() == 0)
            return (view, view);
        var content = Content.BoundsIn(View);
        var spare = Vector2.Max(Vector2.Zero, view.Size - content.Size);
        var corner = content.Min - spare * Content.Pivot;
        return (view, new Rect(corner.X, corner.Y, content.Width + spare.X, content.Height + spare.Y));
    }

    static Rect Moved(Rect content, Vector2 way) => content with { X = content.X + way.X, Y = content.Y + way.Y };

    Vector2 OnAxes(Vector2 way) => new(Horizontal ? way.X : 0, Vertical ? way.Y : 0);

    /// <summary>The way back for content that leaves a gap at an end of the view.</summary>
    Vector2 Overshoot(Rect view, Rect content)
    {
        return OnAxes(new Vector2(Back(view.X, view.Right, content.X, content.Right), Back(view.Y, view.Top, content.Y, content.Top)));

        // Tolerant, since places of thousands of units are not exact.
        static float Back(float viewLow, float viewHigh, float low, float high)
        {
            if (high < viewHigh - 0.01f)
                return viewHigh - high;
            return low > viewLow + 0.01f ? viewLow - low : 0;
        }
    }

    /// <summary>How far content gives way at its end when pulled: less and less, and never half the view.</summary>
    static float Stretch(float over, float room) => room <= 0 ? 0 : over * (room / 2) / (room / 2 + MathF.Abs(over));

    Vector2 PositionAt(Vector2 normalized)
    {
        var (view, content) = Measure();
        var spare = content.Size - view.Size;
        return Content!.AnchoredPosition + OnAxes(view.Min - normalized * spare - content.Min);
    }
}
