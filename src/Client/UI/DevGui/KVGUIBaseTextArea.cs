/*
 * Shows a text and lets it be edited while the window is enabled and has the focus. Text, line
 * mode and length limit live in _edit, which the properties only pass on to. OnPain runs in each
 * frame: it draws the background, then either an editable field or a plain label, and last cuts a
 * text that is too long. OnPressKey handles Enter and Escape by calling the matching action and
 * giving the focus back.
 */
namespace Client.UI;

/// <summary>A text that can be changed while the window has the keyboard. Enter and Escape end that.</summary>
public class KVGUIBaseTextArea : KVGUIBaseMouseStatWnd
{
    readonly TextEdit _edit = new();
    DebugTextStyle _txtStyle;

    public KVGUIBaseTextArea(Rect rect, string text, Color? color = null, bool singleLine = true, DebugTextStyle? style = null)
        : this(new KVGUIWndPositionStyle(rect), text, color, singleLine, style) { }

    public KVGUIBaseTextArea(
        KVGUIWndPositionStyle posStyle, string text, Color? color = null, bool singleLine = true, DebugTextStyle? style = null)
        : base(posStyle)
    {
        this.text = text;
        this.singleLine = singleLine;
        _txtStyle = KVGUIBaseLabel.StyleOf(color, style);
        KVGUIWndPrintActionDelegate += OnPain;
        KVGUIRegWndPressDelegate(OnPressKey);
    }

    public string text { get => _edit.Text; set => _edit.Set(value); }
    public DebugTextStyle txtStyle { get => _txtStyle; set => _txtStyle = value; }
    /// <summary>
    /// The with expression makes a changed copy, so a style that is also used elsewhere keeps its
    /// colour.
    /// </summary>
    public Color txtColor { get => _txtStyle.Color; set => _txtStyle = _txtStyle with { Color = value }; }
    public bool singleLine { get => !_edit.Multiline; set => _edit.Multiline = !value; }

    /// <summary>Shows "*" for each character.</summary>
    public bool isPassword { get; set; }

    /// <summary>The most characters; 0 for any number.</summary>
    public int textLengthLimit { get => _edit.MaxLength; set => _edit.MaxLength = value; }

    public Action? onPressEnter { get; set; }
    public Action? onPressEsc { get; set; }

    /// <summary>What the text stands on.</summary>
    protected virtual void PainTxtBackground() { }

    void OnPain(KVGUIBaseWnd wnd)
    {
        // The background has to come first, or it would cover the text.
        PainTxtBackground();
        var area = KVGUIBaseLabel.TextArea(this);
        // Changed for this drawing only; txtStyle keeps its own wrapping and alignment for when
        // singleLine and isPassword are both off.
        var style = singleLine || isPassword ? txtStyle with { Wrap = false, VerticalAlign = VerticalAlign.Middle } : txtStyle;
        if (isEnable && isFocus)
            DebugGui.Current.Field(area, _edit, style, isPassword);
        else
            DebugGui.Current.Label(area, isPassword ? new string('*', text.Length) : text, style);
        // Setting text doesn't refuse one that is too long, so it is cut here after drawing: with
        // a limit of 5, "abcdefg" becomes "abcde" and is shown so from the next frame on.
        if (textLengthLimit >= 1 && text.Length > textLengthLimit)
            text = text[..textLengthLimit];
    }

    bool OnPressKey(KVGUIBaseWnd wnd, Key key)
    {
        // Other keys are answered with false, so that they don't count as used here.
        if (key is not (Key.Enter or Key.Escape))
            return false;
        (key == Key.Enter ? onPressEnter : onPressEsc)?.Invoke();
        // Comes after the action, which therefore still finds the window focused. If the action
        // has already taken the focus away, unfocus does nothing and a newly focused window keeps
        // it.
        unfocus();
        return true;
    }
}

/// <summary>The same on the default background.</summary>
public class KVGUIDefaultTextArea : KVGUIBaseTextArea
{
    public KVGUIDefaultTextArea(Rect rect, string text, Color? color = null, bool singleLine = true, DebugTextStyle? style = null)
        : base(rect, text, color, singleLine, style) { }

    public KVGUIDefaultTextArea(
        KVGUIWndPositionStyle posStyle, string text, Color? color = null, bool singleLine = true, DebugTextStyle? style = null)
        : base(posStyle, text, color, singleLine, style) { }

    protected override void PainTxtBackground()
    {
        var setting = KVGUIDefaultSetting.instance;
        // Hovering only matters without the focus, whose texture goes before both others. A
        // texture that is null draws nothing.
        var calm = isStat(KVGUIBaseMouseStat.OVER) ? setting.defaultTextAreaHoverBKTexture : setting.defaultTextAreaBKTexture;
        var background = isFocus ? setting.defaultTextAreaFocusBKTexture : calm;
        background?.GUIDraw(Inside);
    }
}
