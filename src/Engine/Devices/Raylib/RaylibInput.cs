using System.Numerics;
using System.Text;
using Raylib_cs;

namespace Engine;

/// <summary>Reads mouse and keyboard.</summary>
sealed class RaylibInput
{
    static readonly (KeyboardKey From, Key To)[] s_keys = MakeKeys();

    public void Read(Input input, Vector2 screenSize)
    {
        // The library gives places in units of the window, which are not pixels on every screen.
        var pixels = screenSize / Vector2.Max(Vector2.One, new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight()));
        var place = Raylib.GetMousePosition() * pixels;
        input.MovePointer(0, new Vector2(place.X, screenSize.Y - place.Y), Raylib.IsMouseButtonDown(MouseButton.Left));
        input.Wheel += Raylib.GetMouseWheelMoveV().Y;

        foreach (var (from, to) in s_keys)
        {
            if (Raylib.IsKeyPressed(from) || Raylib.IsKeyPressedRepeat(from))
                input.Press(to);
            else if (Raylib.IsKeyReleased(from))
                input.Release(to);
        }

        Span<char> typed = stackalloc char[2];
        for (var code = Raylib.GetCharPressed(); code > 0; code = Raylib.GetCharPressed())
            if (Rune.TryCreate(code, out var rune))
                input.Type(typed[..rune.EncodeToUtf16(typed)]);
    }

    static (KeyboardKey, Key)[] MakeKeys()
    {
        var keys = new List<(KeyboardKey, Key)>
        {
            (KeyboardKey.KpEnter, Key.Enter),
            (KeyboardKey.LeftShift, Key.Shift), (KeyboardKey.RightShift, Key.Shift),
            (KeyboardKey.LeftControl, Key.Control), (KeyboardKey.RightControl, Key.Control),
            // The key that copies and pastes on a Mac.
            (KeyboardKey.LeftSuper, Key.Control), (KeyboardKey.RightSuper, Key.Control),
            (KeyboardKey.LeftAlt, Key.Alt), (KeyboardKey.RightAlt, Key.Alt),
        };
        foreach (var key in Enum.GetValues<Key>())
            if (key != Key.None && Enum.TryParse<KeyboardKey>(key.ToString(), out var same))
                keys.Add((same, key));
        return [.. keys];
    }
}
