/*
 * Paints a background chosen from the shared default setting, under a centred white label that
 * fills the button. The choice is made anew at each paint, so a changed state or setting shows
 * without any notice to the button.
 */
namespace Client.UI;

/// <summary>A button with a text, on the default background.</summary>
public class KVGUIDefaultTxtButton : KVGUIBaseMouseStatWnd
{
    readonly KVGUIBaseLabel _label;

    public KVGUIDefaultTxtButton(Rect rect, string text) : this(new KVGUIWndPositionStyle(rect), text) { }

    public KVGUIDefaultTxtButton(KVGUIWndPositionStyle posStyle, string text) : base(posStyle)
    {
        _label = new KVGUIBaseLabel(KVGUIWndPositionStyle.Fill(), text, Color.White)
        {
            textAlign = (HorizontalAlign.Center, VerticalAlign.Middle),
        };
        KVGUIRegChildWnd(_label);
        KVGUIWndPrintActionDelegate += OnPain;
    }

    public string text { get => _label.text; set => _label.text = value; }

    void OnPain(KVGUIBaseWnd wnd)
    {
        var setting = KVGUIDefaultSetting.instance;
        var background = setting.defaultButtonNormalBKTexture;
        // Disabled goes before pressed and pressed before hovered. A state without a picture of
        // its own gets no background, not the normal one.
        if (!isEnable)
            background = setting.defaultButtonDisableBKTexture;
        else if (isStat(KVGUIBaseMouseStat.DOWN))
            background = setting.defaultButtonDownBKTexture;
        else if (isStat(KVGUIBaseMouseStat.OVER))
            background = setting.defaultButtonHoverBKTexture;
        background?.GUIDraw(Inside);
    }
}
