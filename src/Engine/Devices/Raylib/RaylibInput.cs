using System.Numerics;
using System.Text;
using Raylib_cs;

namespace Engine;

/// <summary>Reads mouse and keyboard.</summary>
sealed class RaylibInput : IDisposable
{
    static readonly Dictionary<KeyboardKey, Key> s_keys = MakeKeys();

    readonly MousePresses _presses = new();
    readonly Composition _composition = new();
    readonly Queue<Key> _waiting = new();
    int _owedPresses;
    Vector2 _size;

    /// <param name="unit">Pixels in what the library counts places by.</param>
    public void Read(Input input, Vector2 screenSize, Vector2 unit)
    {
        var place = Raylib.GetMousePosition() * unit;
        place.Y = screenSize.Y - place.Y;
        var isDown = Raylib.IsMouseButtonDown(MouseButton.Left);
        if (MissedTap(isDown && !input.Pointer.IsDown, screenSize != _size) && !isDown)
            input.MovePointer(0, place, isDown: true);
        _size = screenSize;
        input.MovePointer(0, place, isDown);
        input.IsRightDown = Raylib.IsMouseButtonDown(MouseButton.Right);
        input.Wheel += Raylib.GetMouseWheelMoveV().Y;

        ReadKeys(input);
    }

    /// <summary>The library keeps characters and keys apart. A key behind a letter waits for a frame, to find it written.</summary>
    void ReadKeys(Input input)
    {
        var isBehindText = input.Typed.Count > 0;
        while (!isBehindText && _waiting.TryDequeue(out var key))
            input.Press(key);
        var hasText = ReadText(input);
        isBehindText |= hasText && _composition.EndsLetter();

        // A key that was tapped between two calls is in the queue, though it is up again.
        for (var code = Raylib.GetKeyPressed(); code > 0; code = Raylib.GetKeyPressed())
        {
            var isPlain = !Holds(Key.Control) && !Holds(Key.Alt);
            var isLetter = isPlain && code is >= (int)KeyboardKey.A and <= (int)KeyboardKey.Z;
            if (isLetter)
                _composition.Letter();
            if (s_keys.TryGetValue((KeyboardKey)code, out var tapped) && (isLetter || !_composition.Takes(tapped)))
                if (isBehindText)
                    _waiting.Enqueue(tapped);
                else
                    input.Press(tapped);
            isBehindText |= hasText && isPlain && code <= (int)KeyboardKey.Grave;
        }
        foreach (var (from, to) in s_keys)
            if (Raylib.IsKeyPressedRepeat(from) && !_composition.Takes(to))
                input.Press(to);
            else if (input.IsHeld(to) && !IsDown(to))
                input.Release(to);
        _composition.EndFrame(input.Typed.Count > 0);

        bool Holds(Key key) => input.IsHeld(key) || _waiting.Contains(key);
    }

    static bool ReadText(Input input)
    {
        var before = input.Typed.Count;
        Span<char> typed = stackalloc char[2];
        for (var code = Raylib.GetCharPressed(); code > 0; code = Raylib.GetCharPressed())
            if (Rune.TryCreate(code, out var rune))
                input.Type(typed[..rune.EncodeToUtf16(typed)]);
        return input.Typed.Count > before;
    }

    /// <summary>
    /// Whether the system saw a press over the window that the window never told of. As the two tell at slightly
    /// different times, only what is still owed at the next look counts, and only while the window has the keyboard: by then
    /// it has also heard if the press was another window's, or the one that brought it to the front. A press that sizes the
    /// window is its frame's, though the mouse may be over the game afterwards.
    /// </summary>
    bool MissedTap(bool isPressed, bool isSized)
    {
        var before = _owedPresses;
        var seen = _presses.Take();
        var isMine = Raylib.IsWindowFocused() && Raylib.IsCursorOnScreen() && !isSized;
        _owedPresses = isMine ? _owedPresses + seen - (isPressed ? 1 : 0) : 0;
        var isMissed = before > 0 && _owedPresses > 0 && !_presses.IsHeld;
        if (isMissed || before < 0)
            _owedPresses = 0;
        return isMissed;
    }

    public void Dispose() => _presses.Dispose();

    static bool IsDown(Key key)
    {
        foreach (var (from, to) in s_keys)
            if (to == key && Raylib.IsKeyDown(from))
                return true;
        return false;
    }

    static Dictionary<KeyboardKey, Key> MakeKeys()
    {
        var keys = new Dictionary<KeyboardKey, Key>
        {
            [KeyboardKey.KpEnter] = Key.Enter,
            [KeyboardKey.LeftShift] = Key.Shift, [KeyboardKey.RightShift] = Key.Shift,
            [KeyboardKey.LeftControl] = Key.Control, [KeyboardKey.RightControl] = Key.Control,
            [KeyboardKey.LeftAlt] = Key.Alt, [KeyboardKey.RightAlt] = Key.Alt,
        };
        // There it copies and pastes; elsewhere the system writes the letter all the same.
        if (OperatingSystem.IsMacOS())
            keys[KeyboardKey.LeftSuper] = keys[KeyboardKey.RightSuper] = Key.Control;
        foreach (var key in Enum.GetValues<Key>())
            if (key != Key.None && Enum.TryParse<KeyboardKey>(key.ToString(), out var same))
                keys.Add(same, key);
        return keys;
    }
}
