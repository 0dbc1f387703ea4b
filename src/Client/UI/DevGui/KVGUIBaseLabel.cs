/*
 * Draws a text within a debug window, and in the derived label on the default background texture.
 * The constructors settle the style through StyleOf and add OnPain to the window's print delegate.
 * At each print OnPain calls PainTxtBackground, which derived labels override, and then draws the
 * text within TextArea.
 */
namespace Client.UI;

/// <summary>Shows a text.</summary>
public class KVGUIBaseLabel : KVGUIBaseWnd
{
    /// <summary>Between the edge of any window and its text.</summary>
    const float Inset = 4;

    DebugTextStyle _txtStyle;

    public KVGUIBaseLabel(Rect rect, string text, Color? color = null, DebugTextStyle? style = null)
        : this(new KVGUIWndPositionStyle(rect), text, color, style) { }

    public KVGUIBaseLabel(KVGUIWndPositionStyle posStyle, string text, Color? color = null, DebugTextStyle? style = null) : base(posStyle)
    {
        this.text = text;
        _txtStyle = StyleOf(color, style);
        KVGUIWndPrintActionDelegate += OnPain;
    }

    public string text { get; set; }
    public DebugTextStyle txtStyle { get => _txtStyle; set => _txtStyle = value; }
    /// <summary>
    /// Replaces the style by a changed copy, so one taken from KVGUIMain's textAreaStyle isn't
    /// altered for others.
    /// </summary>
    public Color txtColor { get => _txtStyle.Color; set => _txtStyle = _txtStyle with { Color = value }; }

    public (HorizontalAlign X, VerticalAlign Y) textAlign
    {
        get => (_txtStyle.Align, _txtStyle.VerticalAlign);
        set => _txtStyle = _txtStyle with { Align = value.X, VerticalAlign = value.Y };
    }

    /// <summary>For whoever asks; the text isn't cut.</summary>
    public int textLengthLimit { get; set; }

    /// <summary>What the text stands on.</summary>
    protected virtual void PainTxtBackground() { }

    /// <summary>
    /// Counted from the window's own corner: a window of 100 by 30 gives an area of 92 by 22 that
    /// starts at 4, 4.
    /// </summary>
    internal static Rect TextArea(KVGUIBaseWnd wnd) => new(Inset, Inset, wnd.width - 2 * Inset, wnd.height - 2 * Inset);

    /// <summary>
    /// A given style goes before the textAreaStyle of KVGUIMain, and a given colour replaces that
    /// of whichever was taken.
    /// </summary>
    internal static DebugTextStyle StyleOf(Color? color, DebugTextStyle? style)
    {
        var found = style ?? KVGUIMain.instance.textAreaStyle;
        return color == null ? found : found with { Color = color.Value };
    }

    void OnPain(KVGUIBaseWnd wnd)
    {
        // Drawn first, or it would cover the text. An empty text still gets its background.
        PainTxtBackground();
        if (text.Length > 0)
            DebugGui.Current.Label(TextArea(this), text, txtStyle);
    }
}

/// <summary>The same on the default background.</summary>
public class KVGUIDefaultLabel : KVGUIBaseLabel
{
    public KVGUIDefaultLabel(Rect rect, string text, Color? color = null, DebugTextStyle? style = null) : base(rect, text, color, style) { }

    public KVGUIDefaultLabel(KVGUIWndPositionStyle posStyle, string text, Color? color = null, DebugTextStyle? style = null)
        : base(posStyle, text, color, style) { }

    protected override void PainTxtBackground() =>
        KVGUIDefaultSetting.instance.defaultTextAreaBKTexture?.GUIDraw(Inside);
}
