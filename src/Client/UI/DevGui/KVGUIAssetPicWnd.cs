/*
 * Requests a texture by its path when made, and draws it over the inside of the window at each
 * print while the resource holds one.
 */
namespace Client.UI;

/// <summary>Shows a packaged picture.</summary>
public class KVGUIAssetPicWnd : KVGUIBaseWnd
{
    readonly KVBaseRsourceObj<Texture> _picture;

    public KVGUIAssetPicWnd(Rect rect, string path) : base(rect)
    {
        var textures = KVResourceDataCore.Instance.textureMgr;
        _picture = textures.requestResource(path);
        KVGUIWndPrintActionDelegate += OnPain;
        // Pairs with the request above: the texture is given back when the window is released.
        KVGUIWndReleaseActionDelegate += _ => textures.releaseResource(_picture);
    }

    void OnPain(KVGUIBaseWnd wnd)
    {
        if (_picture.obj is { } texture)
            DebugGui.Current.Picture(Inside, texture);
    }
}
