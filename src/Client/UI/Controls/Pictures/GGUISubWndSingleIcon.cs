/*
 * Puts one sprite on an image by way of a holder that loads it and gives it back.
 */
namespace Client.UI;

public sealed class GGUISubMonoSingleIcon : _AKVBasicUIWndMono
{
    public Image imgIcon;
}

[Window]
public sealed partial class GGUISubWndSingleIcon : _A_GGUI_SubWnd<GGUISubMonoSingleIcon>
{
    /// <param name="index">Null leaves the icon as it is.</param>
    public void setInfo(GSpriteIndex? index) => wnd.imgIcon.Holder<GuiWndSprite>()?.setTexture(index);

    /// <summary>
    /// The cast picks the overload for this kind of index; null makes the holder discard its
    /// picture.
    /// </summary>
    protected override void _onReset() => wnd.imgIcon.Show((GSpriteIndex?)null);
}
