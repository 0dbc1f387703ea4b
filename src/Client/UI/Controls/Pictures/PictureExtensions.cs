namespace Client.UI;

/// <summary>
/// Puts the picture of a table's row into a window: <c>wnd.imgIcon.Show(row.icon)</c>. It is given back when another one
/// comes or the image goes. Without an index nothing is seen.
/// </summary>
public static class PictureExtensions
{
    public static void Show(this Image? image, GSpriteIndex? index) => Show<GuiWndSprite, Sprite>(image, index);
    public static void Show(this Image? image, PSpriteIndex? index) => Show<ZRPGuiWndSprite, Sprite>(image, index);
    public static void Show(this Billboard? billboard, GSpriteIndex? index) => Show<GGUIWndSpriteRenderer, Sprite>(billboard, index);
    public static void Show(this RawImage? image, GTextureIndex? index) => Show<GGuiWndTexture, Texture>(image, index);

    /// <summary>A texture that a camera draws into, for example.</summary>
    public static void Show(this RawImage? image, Texture? texture) => Holder<GGuiWndTexture>(image)?.setTexture(texture);

    /// <summary>What holds the picture there, for those who need more of it.</summary>
    public static T? Holder<T>(this Behaviour? target) where T : Behaviour, new() =>
        target.Exists() ? target.Object.Get<T>() ?? target.Object.Add<T>() : null;

    static void Show<THolder, T>(Behaviour? target, KVBasicResIndexInfo? index) where THolder : PictureHolder<T>, new() where T : Asset
    {
        if (index.isValid())
            Holder<THolder>(target)?.setTexture(index);
        else
            Holder<THolder>(target)?.discardTexture();
    }

    /// <summary>Shows the picture of that name, unless the image has one.</summary>
    internal static void StandIn(this RawImage? image, string? picture)
    {
        if (image is { Texture: null } && !string.IsNullOrEmpty(picture))
            image.Texture = Pictures.Find<Texture>(picture);
    }
}
