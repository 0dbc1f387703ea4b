using System.Numerics;

namespace Client.Core;

/// <summary>
/// The entry object: the one behaviour through which the engine drives the game. It brings up the framework's services,
/// then its subclass, which the game supplies. A fault is logged and told to the subclass; the next frame runs as usual.
/// </summary>
public abstract partial class _AKVMonoMain : Behaviour, IUpdate
{
    const int UntouchedLayer = 2;

    static readonly List<SceneObject> s_hits = [];
    static long s_serial;

    /// <summary>The one that has started. A second one does nothing.</summary>
    public static _AKVMonoMain? instance { get; private set; }

    /// <summary>Writes the framework's lines for its developers.</summary>
    [Field] public bool showDebugOutput { get; set; }

    /// <summary>Logs each task that the pump runs.</summary>
    [Field] public bool showTaskOutput { get; set; }

    /// <summary>Logs the tasks that hold up a frame.</summary>
    [Field] public bool isMonitorTaskTime { get; set; }

    /// <summary>Lays windows out as for a screen with a notch.</summary>
    [Field] public bool isDebugIphoneXWnd { get; set; }

    /// <summary>The UI hears of a touch before the 3D world does.</summary>
    public override int Order => FrameOrder.Input + 1;

    public virtual bool forceLiuHai => isDebugIphoneXWnd;

    /// <summary>The whole UI. How its rectangles lie on the screen and to each other tells <see cref="UISpace"/>.</summary>
    public UIRoot fullCanvas => UIRoot.Current;
    public UIRect uiRootRectTrans => UIRoot.Current.Rect;

    /// <summary>The client's version; controls may ask for a newer one.</summary>
    public abstract int curVersionNum { get; }

    /// <summary>A mouse is at hand; otherwise fingers.</summary>
    public bool isPcPlat { get; private set; } = true;

    /// <summary>A number that no other object of this process has.</summary>
    public static long newObjSerialzie() => s_serial++;

    /// <summary>From pixels of the screen to units of the UI, both from the lower left corner.</summary>
    public Vector2 swapUIVector(Vector2 screenPos) => UIRoot.Current.ToCanvas(screenPos) + uiRootRectTrans.Size / 2;

    public Vector2 getVectorFromUI(Vector2 place) => UIRoot.Current.ToScreen(place - uiRootRectTrans.Size / 2);

    /// <summary>Whether a place of the screen lies over something of the UI that takes touches.</summary>
    public bool isPointInCnv(Vector2 screenPos)
    {
        UIRoot.Current.HitsAt(screenPos, s_hits);
        var isOver = s_hits.Exists(static hit => hit.Layer != UntouchedLayer);
        s_hits.Clear();
        return isOver;
    }

    /// <summary>A fault that nobody else has dealt with.</summary>
    public abstract void onUnknowErrorOccurred(Exception fault);

    /// <summary>A control was touched that needs a newer client, or script module.</summary>
    public virtual void onClickVersionLowerErr() { }
    public virtual void onClickHotfixVersionLowerErr() { }

    /// <summary>The window has another size, in pixels; so it has in the first frame.</summary>
    public virtual void onClientScreenOnSize(int width, int height) { }

    protected abstract void _onStart();

    /// <summary>Each frame: first this, then one of the two that tell who has the mouse, then <see cref="_onUpdate"/>.</summary>
    protected virtual void _onPreGuiUpdate() { }
    protected virtual void _onKVGUICatchMouse() { }
    protected virtual void _dealMouseActionWhenKVGUIDidNotCatchMouse() { }
    protected abstract void _onUpdate();

    void Guard(string phase, Action<_AKVMonoMain> action)
    {
        try
        {
            action(this);
        }
        catch (Exception fault)
        {
            Log.Error($"MonoMain {phase} has Exception:\n{fault}");
            onUnknowErrorOccurred(fault);
        }
    }
}
