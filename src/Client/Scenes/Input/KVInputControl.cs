using System.Numerics;

namespace Client.Scenes;

/// <summary>The first finger or the left mouse button, and the second finger or the right one; a bit each.</summary>
[Flags]
public enum EKVGUIOpButtonType { NONE, OP_BTN, ASSIST_BTN }

/// <summary>What the pointers do, the same for fingers and the mouse. The entry object looks once a frame.</summary>
public sealed class KVInputControl : PTBSingleton<KVInputControl>
{
    /// <summary>Takes a key that went down, and tells whether it was of use.</summary>
    public delegate bool KeyDownEvent(Key key);

    readonly List<KeyDownEvent> _keyHandlers = [];
    _AKVInputListener _listener = new KVEmptyInputListener();
    EKVGUIOpButtonType _pressed;

    /// <summary>The button that went down in this frame. Of two the second is told of in the next frame.</summary>
    public EKVGUIOpButtonType btnDownEvent { get; private set; }
    public EKVGUIOpButtonType btnUpEvent { get; private set; }

    /// <summary>Changes where the pointers are taken from; what is pressed stays so until its next look.</summary>
    public void regInputListener(_AKVInputListener listener) => _listener = listener;

    public void frameCheck()
    {
        _listener.frameCheck();
        btnDownEvent = Find(isPressed: false);
        _pressed |= btnDownEvent;
        btnUpEvent = Find(isPressed: true);
        _pressed &= ~btnUpEvent;
    }

    public bool isBtnPress(EKVGUIOpButtonType btnType) => (_pressed & btnType) != 0;

    /// <summary>Another number for each press: who holds an older one has missed a release.</summary>
    public int getOpSerialize(EKVGUIOpButtonType btn) => _listener.getOpSerialize(btn);

    /// <summary>Whether the press began on the UI.</summary>
    public bool isBtnPressCNV(EKVGUIOpButtonType btn) => _listener.isBtnPressCNV(btn);

    /// <summary>Hands a press that began on the UI to the 3D world.</summary>
    public void LetThrough(int pointer) => _listener.LetThrough(pointer);

    /// <summary>-1 for none, and for the mouse.</summary>
    public int getBtnFingerId(EKVGUIOpButtonType btn) => _listener.getBtnFingerId(btn);

    /// <summary>Pixels from the upper left corner.</summary>
    public Vector2 getBtnScreenPos(EKVGUIOpButtonType btn) => _listener.getBtnScreenPos(btn);
    public Vector2 getBtnPreScreenPos(EKVGUIOpButtonType btn) => _listener.getBtnPreScreenPos(btn);
    public Vector2 getBtnFrameMoveVector(EKVGUIOpButtonType btn) => _listener.getBtnFrameMoveVector(btn);

    /// <summary>Pixels from the lower left corner.</summary>
    public Vector2 getBtnLoomPos(EKVGUIOpButtonType btn) => _listener.getBtnLoomPos(btn);
    public Vector2 getBtnFrameMoveLoomVector(EKVGUIOpButtonType btn) => _listener.getBtnFrameMoveLoomVector(btn);

    /// <summary>Where the last press began, likewise.</summary>
    public Vector2 getBtnPressPos(EKVGUIOpButtonType btn) => _listener.getBtnPressPos(btn);

    /// <summary>By how much two fingers moved apart in this frame, as a part of their distance; the wheel counts likewise.</summary>
    public float getScaleChg() => _listener.getScaleChg();

    public void KVGUIRegKeyDownDelegate(KeyDownEvent? handler)
    {
        if (handler != null)
            _keyHandlers.Add(handler);
    }

    public void KVGUIUnregKeyDownDelegate(KeyDownEvent? handler)
    {
        if (handler != null)
            _keyHandlers.Remove(handler);
    }

    /// <summary>Offers the keys that went down to all handlers. Nobody else sees those that were of use.</summary>
    public void guiCheckKeyEvent()
    {
        var input = World.Current.Input;
        if (input.Pressed.Count == 0)
            return;
        foreach (var key in input.Pressed.Distinct().ToArray())
            if (_keyHandlers.ToArray().Count(handler => handler(key)) > 0)
                input.Swallow(key);
    }

    EKVGUIOpButtonType Find(bool isPressed)
    {
        if (Differs(EKVGUIOpButtonType.OP_BTN, isPressed))
            return EKVGUIOpButtonType.OP_BTN;
        if (Differs(EKVGUIOpButtonType.ASSIST_BTN, isPressed))
            return EKVGUIOpButtonType.ASSIST_BTN;
        return EKVGUIOpButtonType.NONE;
    }

    bool Differs(EKVGUIOpButtonType btn, bool isPressed) => isBtnPress(btn) == isPressed && _listener.isBtnDown(btn) != isPressed;
}
