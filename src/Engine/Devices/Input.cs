using System.Numerics;

namespace Engine;

/// <summary>
/// What the player did since the last frame. Devices and the driver write it, so that both are obeyed alike.
/// Pointer 0 is the mouse or the first finger; places are in pixels from the lower left corner.
/// </summary>
public sealed class Input
{
    readonly HashSet<Key> _held = [], _wentDown = [], _letGo = [];
    readonly List<Key> _pressed = [];
    readonly List<PointerState> _pointers = [new()];
    readonly List<char> _typed = [];

    public IReadOnlyList<PointerState> Pointers => _pointers;
    public PointerState Pointer => _pointers[0];

    /// <summary>The mouse's right button.</summary>
    public bool IsRightDown { get; set; }

    /// <summary>Notches of the wheel, up is positive.</summary>
    public float Wheel { get; set; }

    /// <summary>What pulls at the device, in terms of its weight; nothing where no sensor tells.</summary>
    public Vector3 Acceleration { get; set; }

    /// <summary>How fast the device turns, in radians a second; null where no sensor tells, as on every desktop.</summary>
    public Vector3? RotationRate { get; set; }

    /// <summary>Characters entered since the last frame, composed ones too.</summary>
    public IReadOnlyList<char> Typed => _typed;

    /// <summary>Keys that went down since the last frame, repeats of a held one included.</summary>
    public IReadOnlyList<Key> Pressed => _pressed;

    /// <summary>
    /// A key that was tapped or let go is held for its whole frame: another one may have been tapped with it. But what was
    /// written in a frame was written without Control, which had been let go before.
    /// </summary>
    public bool IsHeld(Key key) =>
        _held.Contains(key) || _wentDown.Contains(key) || (_letGo.Contains(key) && _typed.Count == 0);

    /// <summary>Since the last frame; a key that is held went down once.</summary>
    public bool WentDown(Key key) => _wentDown.Contains(key);

    public void Press(Key key)
    {
        if (_held.Add(key))
            _wentDown.Add(key);
        _pressed.Add(key);
    }

    /// <summary>Uses up a key, so that whoever looks for it later in this frame doesn't find it.</summary>
    public void Swallow(Key key)
    {
        _wentDown.Remove(key);
        while (_pressed.Remove(key)) { }
    }

    public void Release(Key key)
    {
        if (_held.Remove(key))
            _letGo.Add(key);
    }

    public void Type(ReadOnlySpan<char> text) => _typed.AddRange(text);

    public void MovePointer(int id, Vector2 position, bool isDown)
    {
        while (_pointers.Count <= id)
            _pointers.Add(new PointerState());
        _pointers[id].Move(position, isDown);
    }

    internal void EndFrame()
    {
        _pressed.Clear();
        _wentDown.Clear();
        _letGo.Clear();
        _typed.Clear();
        Wheel = 0;
        foreach (var pointer in _pointers)
            pointer.EndFrame();
    }
}

/// <summary>A mouse or a finger.</summary>
public sealed class PointerState
{
    public Vector2 Position { get; private set; }
    public Vector2 Delta { get; private set; }
    public bool IsDown { get; private set; }
    public bool WentDown { get; private set; }
    public bool WentUp { get; private set; }

    internal void Move(Vector2 position, bool isDown)
    {
        Delta += position - Position;
        Position = position;
        WentDown |= isDown && !IsDown;
        WentUp |= !isDown && IsDown;
        IsDown = isDown;
    }

    internal void EndFrame()
    {
        Delta = Vector2.Zero;
        WentDown = false;
        WentUp = false;
    }
}

public enum Key
{
    None, Escape, Enter, Tab, Backspace, Delete, Left, Right, Up, Down, Home, End, PageUp, PageDown, Space,
    Shift, Control, Alt, A, C, D, E, F, G, Q, S, V, X, Z, F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
}
