/*
 * Copies its fields into the shared default setting once, when it is created. Later changes to
 * these fields that replace a value don't reach the setting, and a second such object would
 * overwrite what the first one set.
 */
namespace Client.UI;

/// <summary>Gives the developers' interface its look.</summary>
public sealed class KVGUISettingBehaviour : Behaviour
{
    public string? defaultTxtFont;
    /// <summary>
    /// Replaces the white that the setting starts with, even if nobody chose a colour here.
    /// </summary>
    public Color defaultTxtColor = Color.Black;
    public KVSquaredTextureObj? defaultTitleBKTexture;
    public KVSquaredTextureObj? defaultTextAreaBKTexture, defaultTextAreaHoverBKTexture, defaultTextAreaFocusBKTexture;
    public KVSquaredTextureObj? defaultButtonNormalBKTexture, defaultButtonHoverBKTexture;
    public KVSquaredTextureObj? defaultButtonDownBKTexture, defaultButtonDisableBKTexture;
    public KVSOGUIScrollBarStyle? defaultVScrollBarStyle, defaultHScrollBarStyle;
    public Texture? defaultDownloadTexture;

    protected override void OnCreate()
    {
        var setting = KVGUIDefaultSetting.instance;
        setting.defaultTxtFont = defaultTxtFont;
        setting.defaultTxtColor = defaultTxtColor;
        // The wrapper is made for a null field too. From here on these entries are not null, so a
        // null check on them doesn't tell whether a picture was given.
        setting.defaultTitleBKTexture = new(defaultTitleBKTexture);
        setting.defaultTextAreaBKTexture = new(defaultTextAreaBKTexture);
        setting.defaultTextAreaHoverBKTexture = new(defaultTextAreaHoverBKTexture);
        setting.defaultTextAreaFocusBKTexture = new(defaultTextAreaFocusBKTexture);
        setting.defaultButtonNormalBKTexture = new(defaultButtonNormalBKTexture);
        setting.defaultButtonHoverBKTexture = new(defaultButtonHoverBKTexture);
        setting.defaultButtonDownBKTexture = new(defaultButtonDownBKTexture);
        setting.defaultButtonDisableBKTexture = new(defaultButtonDisableBKTexture);
        // Handed over unwrapped, so null here does clear the entry.
        setting.defaultVScrollBarStyle = defaultVScrollBarStyle;
        setting.defaultHScrollBarStyle = defaultHScrollBarStyle;
        setting.defaultDownloadTexture = defaultDownloadTexture;
    }
}
