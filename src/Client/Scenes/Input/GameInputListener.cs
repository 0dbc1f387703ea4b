/*
 * Offers gestures to the addition dealer first, and to the default dealer unless that one returns
 * true. Each call is decided anew, so an addition may take a press and still leave its release to
 * the default dealer. The setters swap a dealer, then call OnExit on the old one and OnEnter on
 * the new one. Leaving this listener clears both.
 */
using System.Numerics;

namespace Client.Scenes;

/// <summary>Hands the gestures to the dealer of the place that is seen, unless one that stands before it wants them.</summary>
public sealed class GameInputListener : _AInput
{
    static readonly Static<GameInputListener> s_instance = new(static () => new());

    _IAddInputDealer? _addition;
    /// <summary>
    /// Shared by both buttons, and moved only by clicks that count.
    /// </summary>
    long _lastClickFrame;

    public static GameInputListener instance => s_instance.Value;

    public _IDefaultInputDealer? defaultInputDealer { get; private set; }

    /// <summary>A click counts if the last one was at least so many frames ago.</summary>
    int _oneClickPerNFrame => 2;

    public void setDefaultInputDealer(_IDefaultInputDealer? dealer)
    {
        Trace($"setDefaultInputDealer {(dealer == defaultInputDealer ? "fake" : "real")} {dealer}");
        if (dealer == defaultInputDealer)
            return;
        var last = defaultInputDealer;
        // Stored before the callbacks, so an OnExit that reads defaultInputDealer finds the new
        // one already.
        defaultInputDealer = dealer;
        last?.OnExit();
        dealer?.OnEnter();
    }

    public void setAdditionInputDealer(_IAddInputDealer? dealer)
    {
        Trace($"setAdditionInputDealer {(dealer == _addition ? "fake" : "real")} {dealer}");
        if (dealer == _addition)
            return;
        var last = _addition;
        // As the field changes first, an old dealer that calls quitAdditionInputDealer on itself
        // in OnExit no longer matches and isn't exited twice.
        _addition = dealer;
        last?.OnExit();
        dealer?.OnEnter();
    }

    /// <summary>Takes the dealer away, unless another one stands there by now.</summary>
    public void quitAdditionInputDealer(_IAddInputDealer? dealer)
    {
        Trace($"quitAdditionInputDealer {(dealer == _addition ? "real" : "fake")} {dealer}");
        if (dealer != _addition)
            return;
        _addition = null;
        dealer?.OnExit();
    }

    /// <summary>
    /// The addition gets no frame update from here.
    /// </summary>
    public override void Update() => defaultInputDealer?.onUpdate();

    public override void OnPress(SceneObject? go, bool press, TouchInfo touchInfo)
    {
        if (press)
        {
            // Without an addition the result is null, which isn't true either, so the default
            // dealer gets the press.
            if (_addition?.onPress(go, touchInfo) != true)
                defaultInputDealer?.onPress(go, touchInfo);
        }
        else if (_addition?.onUnPress(go, touchInfo) != true)
        {
            defaultInputDealer?.onUnPress(go, touchInfo);
        }
    }

    public override void OnClick(SceneObject? go, TouchInfo touchInfo)
    {
        // After a click in frame 10, one in frame 11 is dropped (1 < 2) and one in frame 12
        // counts.
        if (Time.Frame - _lastClickFrame < _oneClickPerNFrame)
            return;
        _lastClickFrame = Time.Frame;
        if (_addition?.OnClick(go, touchInfo) != true)
            defaultInputDealer?.OnClick(go, touchInfo);
    }

    public override void OnDragStart(SceneObject? go, TouchInfo touchInfo, float pressToDragTime)
    {
        if (_addition?.OnDragStart(go, touchInfo, pressToDragTime) != true)
            defaultInputDealer?.OnDragStart(go, touchInfo, pressToDragTime);
    }

    public override void OnDrag(SceneObject? go, Vector2 delta, TouchInfo touchInfo)
    {
        // With two fingers it is a pinch.
        if (InputListener.instance.touchCount <= 1 && _addition?.OnDrag(go, delta, touchInfo) != true)
            defaultInputDealer?.OnDrag(go, delta, touchInfo);
    }

    public override void OnDragEnd(SceneObject? go, TouchInfo touchInfo)
    {
        if (_addition?.OnDragEnd(go, touchInfo) != true)
            defaultInputDealer?.OnDragEnd(go, touchInfo);
    }

    public override void OnScaleChg(float changeValue)
    {
        // The two get opposite signs: a change of 0.1 reaches the addition as -0.1 and the default
        // dealer as 0.1.
        if (_addition?.OnScaleChg(-changeValue) != true)
            defaultInputDealer?.OnScaleChg(changeValue);
    }

    public override void OnHold(SceneObject? go, TouchInfo touchInfo, float holdingTime)
    {
        if (_addition?.OnHold(go, touchInfo, holdingTime) != true)
            defaultInputDealer?.OnHold(go, touchInfo, holdingTime);
    }

    public override void OnEnter() => Trace($"OnEnter");

    public override void OnExit()
    {
        Trace($"OnExit");
        // OnEnter brings no dealer back, so both must be set again after a return.
        setDefaultInputDealer(null);
        setAdditionInputDealer(null);
    }

    static void Trace(TraceText text) => Debug.Trace(nameof(GameInputListener), text);
}
