using System.Numerics;

namespace Client.UI;

/// <summary>Base of the bindings of all windows and their parts. The template sets how it comes and goes.</summary>
public abstract class _AKVBasicUIWndMono : Binding
{
    /// <summary>The clips of these names are played; a template without them appears and is gone at once.</summary>
    public string showAniName = "show", hideAniName = "hide";

    /// <summary>When the window counts as shown or hidden, in seconds; 0 is the end of the clip.</summary>
    public float showAniTime, hideAniTime;

    /// <summary>How far before the others of its layer a window opens.</summary>
    public int additionLayer = 10;

    /// <summary>What makes way for the notch of a screen, and the offsets that it gets there.</summary>
    public List<UIRect> iphoneXSetUIObj = [];
    public Vector2 iphoneXOffsetMax, iphoneXOffsetMin;

    public ClipPlayer? wndAnimation => Object.Get<ClipPlayer>();
}

/// <summary>Base of the game's own bindings.</summary>
public abstract class _A_GGUI_BasicUIWndMono : _AKVBasicUIWndMono
{
    /// <summary>What lies behind the window; a click on it closes the window.</summary>
    public SceneObject? mask;
}

/// <summary>A window that is a picture of the game's sheets.</summary>
public sealed class KVCNVMonoSpriteWnd : _AKVBasicUIWndMono
{
    public Image? spriteWnd;
}

/// <summary>A window that is a picture by itself.</summary>
public sealed class KVCNVMonoTextureWnd : _AKVBasicUIWndMono
{
    public RawImage? textureWnd;
}
