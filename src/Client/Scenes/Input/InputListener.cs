using System.Numerics;

namespace Client.Scenes;

/// <summary>
/// Turns presses on the 3D world into gestures, and tells them to one listener. What begins on the UI never gets here.
/// </summary>
public sealed class InputListener : PTBSingleton<InputListener>
{
    /// <summary>Of the shorter side of the window: so far a press may stray before it is a drag.</summary>
    const int DragPart = 50;

    /// <summary>The layer that rays pass through.</summary>
    const int UntouchedLayer = 2;

    readonly TouchInfo[] _touches = [.. Enum.GetValues<EKVGUIOpButtonType>().Select(static btn => new TouchInfo(btn))];
    bool _isLocked;

    /// <summary>While false, nothing is heard; what was let go meanwhile is told afterwards.</summary>
    public bool enabled { get; set; } = true;

    public _AInput? currentInput { get; private set; }

    /// <summary>How many buttons are pressed.</summary>
    public int touchCount { get; private set; }

    static float DragDistance
    {
        get
        {
            var screen = World.Current.Device.ScreenSize;
            return (int)MathF.Min(screen.X, screen.Y) / DragPart;
        }
    }

    public TouchInfo GetTouch(EKVGUIOpButtonType type) => _touches[(int)type];

    public TouchInfo? getFirstPressTouchInfo() => Array.Find(_touches, static touch => touch.isPress);

    public void setInputObj(_AInput? newObj)
    {
        if (_isLocked || newObj == currentInput)
            return;
        currentInput?.OnExit();
        currentInput = newObj;
        newObj?.OnEnter();
    }

    /// <summary>Lets no gesture through, whoever asks for it, until it is unlocked.</summary>
    public void lockInput()
    {
        _isLocked = true;
        currentInput = null;
    }
    public void unlockInput() => _isLocked = false;

    public void Update()
    {
        if (!enabled || currentInput == null)
            return;
        Follow(GetTouch(EKVGUIOpButtonType.OP_BTN));
        Follow(GetTouch(EKVGUIOpButtonType.ASSIST_BTN));
        var control = KVInputControl.instance;
        var change = control.getScaleChg();
        // Of two fingers neither may be on the UI.
        if (change != 0 && !control.isBtnPressCNV(EKVGUIOpButtonType.OP_BTN) && !control.isBtnPressCNV(EKVGUIOpButtonType.ASSIST_BTN))
            currentInput?.OnScaleChg(change);
        currentInput?.Update();
    }

    void Follow(TouchInfo touch)
    {
        var control = KVInputControl.instance;
        var btn = touch.btnType;
        var serial = control.getOpSerialize(btn);
        if (!control.isBtnPress(btn))
        {
            Release(touch);
            return;
        }
        if (touch.opSerialize != serial)
            Release(touch);
        if (touch.isPress)
        {
            touch.pressTick(DragDistance, currentInput);
            return;
        }
        if (control.isBtnPressCNV(btn))
            return;
        var place = control.getBtnPressPos(btn);
        touch.setPress(serial, place, HitAt(place, Math.Max(0, control.getBtnFingerId(btn))));
        touchCount++;
        currentInput?.OnPress(touch.pressGo, true, touch);
    }

    void Release(TouchInfo touch)
    {
        var wasDragging = touch.isDragging;
        var wasHolding = touch.isHolding;
        if (!touch.setUnPress())
            return;
        touchCount--;
        if (wasDragging)
            currentInput?.OnDragEnd(touch.pressGo, touch);
        else if (!wasHolding)
            currentInput?.OnClick(touch.pressGo, touch);
        currentInput?.OnPress(touch.pressGo, false, touch);
        touch.pressGo = null;
    }

    static SceneObject? HitAt(Vector2 place, int finger)
    {
        if (PTBCameraController.instance.controlCamera is not { } camera || !camera.PixelArea.Contains(place))
            return null;
        // By a name that stands over the ground it can be dragged, but what lies behind isn't meant.
        if (_AKVMonoMain.instance?.isPointInCnv(place) == true || UIRoot.Current.Events.WasStray(finger))
            return null;
        return Rays.Cast(camera.ScreenRay(place), out var hit, ~(1 << UntouchedLayer)) ? hit.Object : null;
    }
}
