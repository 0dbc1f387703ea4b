using System.Numerics;

namespace Engine;

/// <summary>A text that the player writes.</summary>
public sealed class InputField : Control, IUpdate, IPointerClick, IPointerDrag
{
    readonly TextEdit _edit = new();
    UIRect? _window;
    TextCaret? _caret;
    Color _ink;
    double _clickTime = double.NegativeInfinity;
    Vector2 _room;
    bool _isStale = true;

    /// <summary>The text when it took the keyboard.</summary>
    string _found = "";

    [Field]
    public string Text
    {
        get => _edit.Text;
        set
        {
            if (_edit.Text == value)
                return;
            _edit.Set(value);
            ShowText();
            Tell(submitted: false);
        }
    }

    [Field] public string Placeholder { get; set { field = value; ShowText(); } } = "";
    [Field] public int MaxLength { get => _edit.MaxLength; set => _edit.MaxLength = value; }
    [Field] public bool IsSecret { get; set { field = value; ShowText(); } }
    [Field] public bool Multiline { get => _edit.Multiline; set => _edit.Multiline = value; }

    /// <summary>Takes digits only.</summary>
    [Field] public bool IsNumber { get => _edit.IsNumber; set => _edit.IsNumber = value; }

    /// <summary>Shows the text. What it is too small for moves behind its edges.</summary>
    [Field]
    public Label? Label
    {
        get;
        set
        {
            field = value;
            if (Created)
                TakeLabel();
        }
    }

    /// <summary>Asked for every character, typed or pasted, at its place in the text.</summary>
    [NotField] public Func<string, int, char, bool>? Accepts;

    /// <summary>
    /// What Enter presses if nobody listens for the text. Templates find it by themselves. The field keeps the keyboard, as the
    /// text may be refused.
    /// </summary>
    public Button? ConfirmedBy { get; internal set; }

    public event Action<string>? Changed;
    public event Action<string>? Submitted;

    public bool HasFocus { get; private set; }
    public TextEdit Edit => _edit;

    // The keys it uses up are gone before the game looks for them.
    public override int Order => FrameOrder.Input - 1;

    protected override bool IsSoft => false;

    /// <summary>Takes the keyboard; null of <see cref="UIEvents.Focus"/> gives it back.</summary>
    public void TakeFocus() => UIRoot.Current.Events.Focus = Interactable ? this : null;

    /// <summary>At the caret, as if it were typed.</summary>
    public void Insert(string text)
    {
        _edit.Accepts = Accepts;
        _edit.Insert(text);
        ShowText();
        Tell(submitted: false);
    }

    public void Update()
    {
        var input = World.Current.Input;
        if (!HasFocus || !Interactable || input.Pressed.Count + input.Typed.Count == 0)
            return;
        // What has opened since over a text that was confirmed hears the keyboard itself.
        if (ConfirmedBy.Exists() && !UIRoot.Current.Events.IsOpenToTaps(Object))
            UIRoot.Current.Events.Focus = null;
        else
            Listen(input);
    }

    internal void Tell(bool submitted) => (submitted ? Submitted : Changed)?.Invoke(Text);

    internal override bool StaysAfter(SceneObject? pressed)
    {
        if (base.StaysAfter(pressed))
            return true;
        if (!ConfirmedBy.Exists() || pressed?.IsWithin(ConfirmedBy.Object) != true)
            return false;
        _found = Text;
        return true;
    }

    internal override void FocusChanged(bool hasFocus)
    {
        HasFocus = hasFocus;
        if (hasFocus)
            _found = Text;
        else
            _edit.MoveTo(_edit.Caret);
        ShowText();
    }

    protected override void OnCreate()
    {
        TakeLabel();
        Texts.Current.Changed += ShowText;
    }

    protected override void OnDestroy() => Texts.Current.Changed -= ShowText;

    void TakeLabel()
    {
        if (!Label.Exists())
            return;
        _ink = Label.Color;
        Label.Style = Label.Style with { Rich = false, Wrap = Multiline, Ellipsis = false };
        Label.VerticalAlign = Multiline ? VerticalAlign.Top : VerticalAlign.Middle;
        _window = Label.Rect.Parent as UIRect;
        if (_window?.Object.Get<Mask>() == null)
            _window = Wrap(Label.Rect);
        _caret = Label.Object.Get<TextCaret>() ?? Label.Object.Add<TextCaret>();
        _caret.Field = this;
        ShowText();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        if (HasFocus)
            UIRoot.Current.Events.Focus = null;
    }

    void IPointerClick.OnClick(PointerEvent pointer)
    {
        TakeFocus();
        _edit.MoveTo(IndexAt(pointer));
        if (Time.Real - _clickTime < RecentPresses.DoubleTapTime)
            _edit.SelectWord();
        _clickTime = Time.Real;
        CaretMoved();
    }

    // Beside the text's own direction a drag belongs to the list around the field.
    bool IPointerDrag.Wants(PointerEvent pointer)
    {
        var way = Vector2.Abs(pointer.Position - pointer.PressPosition);
        return HasFocus && (Multiline || way.X >= way.Y);
    }

    void IPointerDrag.OnDragBegin(PointerEvent pointer)
    {
        var now = pointer.Position;
        pointer.Position = pointer.PressPosition;
        _edit.MoveTo(IndexAt(pointer));
        pointer.Position = now;
    }

    void IPointerDrag.OnDrag(PointerEvent pointer)
    {
        _edit.MoveTo(IndexAt(pointer), select: true);
        CaretMoved();
    }

    int IndexAt(PointerEvent pointer) =>
        Label.Exists() && Text.Length > 0 ? Label.Block.IndexAt(Label.Rect.FromScreen(pointer.Position) - Label.Origin) : 0;

    void Listen(Input input)
    {
        var before = Text;
        _edit.Accepts = Accepts;
        var select = input.IsHeld(Key.Shift);
        var control = input.IsHeld(Key.Control);
        for (var i = 0; i < input.Pressed.Count; i++)
            Obey(input.Pressed[i], select, control, input);
        if (HasFocus && input.Typed.Count > 0)
            _edit.Insert([.. input.Typed]);
        if (Text == before)
            return;
        ShowText();
        Tell(submitted: false);
    }

    void Obey(Key key, bool select, bool control, Input input)
    {
        switch (key)
        {
            case Key.Up or Key.Down when Multiline:
                MoveOverLines(key == Key.Up ? 1 : -1, 0, select);
                break;
            case Key.Home or Key.End when Multiline && !control:
                MoveOverLines(0, key == Key.Home ? -1e6f : 1e6f, select);
                break;
            case Key.Enter when !Multiline || control:
                _found = Text;
                if (Submitted != null || !ConfirmedBy.Exists())
                {
                    UIRoot.Current.Events.Focus = null;
                    Tell(submitted: true);
                }
                else if (input.WentDown(Key.Enter) && UIRoot.Current.Events.IsOpenToTaps(ConfirmedBy.Object))
                {
                    UIRoot.Current.Events.Click(ConfirmedBy.Object);
                }
                break;
            case Key.Escape:
                UIRoot.Current.Events.Focus = null;
                // Who has written nothing means the window.
                if (Text == _found)
                    return;
                break;
            case Key.Tab:
                NextField(select ? -1 : 1)?.TakeFocus();
                break;
            default:
                _edit.Obey(key, select, control, IsSecret);
                break;
        }
        if (key is Key.Escape or Key.Enter or Key.Tab)
            input.Swallow(key);
        CaretMoved();
    }

    /// <param name="up">Lines up from the caret's.</param>
    /// <param name="right">How far beside the caret.</param>
    void MoveOverLines(int up, float right, bool select)
    {
        if (!Label.Exists())
            return;
        var step = Label.Style.Size * TextBlock.LineHeight * Label.Style.LineSpacing;
        _edit.MoveTo(Label.Block.IndexAt(Label.Block.CaretAt(_edit.Caret) + new Vector2(right, step * (up + 0.5f))), select);
    }

    /// <summary>The one beside this in the window; behind the last comes the first.</summary>
    /// <param name="way">-1 or 1.</param>
    InputField? NextField(int way)
    {
        var top = Object;
        while (top.Parent is { } parent && parent.Get<Canvas>() == null)
            top = parent;
        var fields = top.GetInChildren<InputField>().FindAll(static field => field.Interactable);
        return fields.Count == 0 ? null : fields[(fields.IndexOf(this) + way + fields.Count) % fields.Count];
    }

    void CaretMoved()
    {
        _isStale = true;
        _caret?.Wake();
    }

    void ShowText()
    {
        if (!Label.Exists() || _window == null)
            return;
        var isHint = Text.Length == 0;
        var written = IsSecret ? new string('•', Text.Length) : Text;
        Label.Text = isHint ? Texts.Get(Placeholder) : written;
        Label.Color = isHint ? _ink.WithAlpha(_ink.A * 0.5f) : _ink;
        CaretMoved();
    }

    /// <summary>Puts a window around the label, in its place, behind which a long text moves.</summary>
    static UIRect Wrap(UIRect label)
    {
        var window = new SceneObject("text", label.Parent!.Object);
        window.Rect.SiblingIndex = label.SiblingIndex;
        window.Rect.AnchorMin = label.AnchorMin;
        window.Rect.AnchorMax = label.AnchorMax;
        window.Rect.Pivot = label.Pivot;
        window.Rect.SizeDelta = label.SizeDelta;
        window.Rect.AnchoredPosition = label.AnchoredPosition;
        window.Add<Mask>();
        label.SetParent(window.Rect, keepWorld: false);
        return window.Rect;
    }

    /// <summary>After the layout has decided how much room there is.</summary>
    internal void KeepCaretInSight()
    {
        if (Label is not { } label || _window is not { } window || !_isStale && _room == window.Size)
            return;
        var room = window.Size;
        _isStale = false;
        _room = room;
        var text = label.PreferredSize(Multiline ? room.X : float.PositiveInfinity);
        // A little more than the text, for the caret behind its last character.
        var size = Vector2.Max(room, text + new Vector2(Multiline ? 0 : TextCaret.Width, 0));
        var corner = label.Rect.AnchoredPosition * new Vector2(-1, 1);
        label.Rect.Anchor(Vector2.UnitY, Vector2.UnitY, label.Rect.AnchoredPosition, size);
        var caret = label.Block.CaretAt(_edit.Caret);
        var height = label.Style.Size * TextBlock.LineHeight;
        corner.X = Math.Clamp(corner.X, caret.X + TextCaret.Width - room.X, caret.X);
        corner.Y = Math.Clamp(corner.Y, MathF.Min(-caret.Y - height, -caret.Y - room.Y), MathF.Max(-caret.Y - height, -caret.Y - room.Y));
        corner = Vector2.Clamp(HasFocus ? corner : Vector2.Zero, Vector2.Zero, size - room);
        label.Rect.AnchoredPosition = corner * new Vector2(-1, 1);
    }
}
