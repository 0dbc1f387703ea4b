namespace Client.UI;

/// <summary>How the developers' interface looks unless a window has a look of its own. Without pictures there are only texts.</summary>
public sealed class KVGUIDefaultSetting : PTBSingleton<KVGUIDefaultSetting>
{
    public string? defaultTxtFont;
    public Color defaultTxtColor = Color.White;
    public SquaredTextureObj? defaultTitleBKTexture;
    public SquaredTextureObj? defaultTextAreaBKTexture, defaultTextAreaHoverBKTexture, defaultTextAreaFocusBKTexture;
    public SquaredTextureObj? defaultButtonNormalBKTexture, defaultButtonHoverBKTexture;
    public SquaredTextureObj? defaultButtonDownBKTexture, defaultButtonDisableBKTexture;
    public KVSOGUIScrollBarStyle? defaultVScrollBarStyle, defaultHScrollBarStyle;
    public Texture? defaultDownloadTexture;
}
