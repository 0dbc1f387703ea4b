namespace Client.UI;

/// <summary>Base of the bindings of all windows and their parts. The template sets how it comes and goes.</summary>
public abstract class _AKVBasicUIWndMono : Binding
{
    /// <summary>The clips of these names are played; a template without them appears and is gone at once.</summary>
    public string showAniName = "show", hideAniName = "hide";

    /// <summary>When the window counts as shown or hidden, in seconds; 0 is the end of the clip.</summary>
    public float showAniTime, hideAniTime;

    public ClipPlayer? wndAnimation => Object.Get<ClipPlayer>();
}

/// <summary>Base of the game's own bindings.</summary>
public abstract class _A_GGUI_BasicUIWndMono : _AKVBasicUIWndMono
{
    /// <summary>What lies behind the window; a click on it closes the window.</summary>
    public SceneObject? mask;
}
