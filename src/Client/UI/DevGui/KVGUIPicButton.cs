/*
 * Requests four pictures when built, gives them back when the window is released, and at each
 * paint draws the one that fits its state.
 */
namespace Client.UI;

/// <summary>A button that is a picture, and others while something is done to it; those may be missing.</summary>
public class KVGUIPicButton : KVGUIBaseMouseStatWnd
{
    readonly KVBaseRsourceObj<Texture> _normal, _over, _down, _disabled;

    public KVGUIPicButton(Rect rect, string normalPath, string overPath, string downPath, string disablePath) : base(rect)
    {
        var textures = KVResourceDataCore.Instance.textureMgr;
        _normal = textures.requestResource(normalPath);
        _over = textures.requestResource(overPath);
        _down = textures.requestResource(downPath);
        _disabled = textures.requestResource(disablePath);
        KVGUIWndPrintActionDelegate += OnPain;
        KVGUIWndReleaseActionDelegate += _ => Array.ForEach([_normal, _over, _down, _disabled], textures.releaseResource);
    }

    void OnPain(KVGUIBaseWnd wnd)
    {
        // A picture that is null is passed over, down to the normal one: a disabled button without
        // a disabled picture, neither hovered nor pressed, looks normal. If that is null too,
        // nothing is drawn.
        var picture = (isEnable ? null : _disabled.obj)
            ?? (isStat(KVGUIBaseMouseStat.OVER) ? _over.obj : null)
            ?? (isStat(KVGUIBaseMouseStat.DOWN) ? _down.obj : null)
            ?? _normal.obj;
        if (picture != null)
            DebugGui.Current.Picture(Inside, picture);
    }
}
