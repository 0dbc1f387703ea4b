/*
 * Checks text fields as a player uses them: typing, editing keys, clipboard, focus and the
 * composing of words. Field builds a box with a label, Keys sends chords of keys and Type sends
 * characters, and both run frames so that the field reacts before the next step. Keys and
 * characters are separate input here, so pressing a letter's key doesn't write it. A field takes
 * them only while it has the focus, which a test gives it by TakeFocus or Tap. Composition is
 * tried on its own, without a field.
 */
using System.Numerics;
using Engine;

namespace Tests;

public sealed class InputFieldTests : UITest
{
    static InputField Field(float width = 400, SceneObject? window = null)
    {
        var box = Box("field", window, width, 80);
        var label = new SceneObject("text", box).Add<Label>();
        label.Rect.Stretch(10);
        box.Add<InputField>().Label = label;
        return box.Get<InputField>()!;
    }

    /// <summary>
    /// Chords are parted by spaces and run one after the other; keys joined by "+" go down
    /// together, stay down while frames run and are then released. The names must be those of Key,
    /// or Enum.Parse throws.
    /// </summary>
    static void Keys(string keys)
    {
        foreach (var chord in keys.Split(' '))
        {
            var parts = chord.Split('+').Select(Enum.Parse<Key>).ToArray();
            Array.ForEach(parts, World.Input.Press);
            Frames();
            Array.ForEach(parts, World.Input.Release);
        }
    }

    static void Type(string text)
    {
        World.Input.Type(text);
        Frames();
    }

    [Fact]
    public void It_is_edited_as_players_are_used_to()
    {
        var field = Field();
        Type("lost");
        Assert.Equal("", field.Text);
        Tap(0, 0);
        Type("三国 palace 👑");
        // Backspace takes the crown whole, though it is two chars. Left steps before the last
        // space and Control+Left to the start of "palace", where "the " goes in.
        Keys("Backspace Left Control+Left");
        Type("the ");
        Assert.Equal("三国 the palace ", field.Text);
        // This cuts "三国 the " from the start of the line and pastes it twice at the end. Below,
        // two word steps back select one copy for Delete.
        Keys("Shift+Home Control+X End Control+V Control+V");
        Assert.Equal("palace 三国 the 三国 the ", field.Text);
        Keys("Shift+Control+Left Shift+Control+Left Delete Control+A");
        Assert.Equal("palace 三国 the ", field.Edit.Selected);
        Type("x");
        Assert.Equal("x", field.Text);

        string? submitted = null;
        field.Submitted += text => submitted = text;
        Keys("Enter");
        Type("y");
        Assert.Equal(("x", "x", false), (field.Text, submitted, field.HasFocus));
    }

    [Fact]
    public void Enter_ends_a_line_or_where_none_may_end_parts_words()
    {
        var field = Field();
        field.Multiline = true;
        field.TakeFocus();
        Type("Meet");
        Keys("Enter");
        Type("at");
        // From here on a line end is refused, and Enter puts a space in its place.
        field.Accepts = static (_, _, character) => character != '\n';
        Keys("Enter");
        Type("eight");
        Assert.Equal("Meet\nat eight", field.Text);
    }

    /// <summary>Each word is a frame: letters that go down, keys by name, and "+" where characters come, before or after them.</summary>
    [Theory]
    [InlineData("n i Enter + Enter", "Enter")]
    [InlineData("n i Backspace Backspace Backspace", "Backspace")]
    [InlineData("n Space + n Escape Escape", "Escape")]
    [InlineData("n+ i+ Enter", "Enter")]
    [InlineData("n + Enter", "Enter")]
    [InlineData("n +Enter", "Enter")]
    [InlineData("n i +Enter", "")]
    public void Keys_that_compose_a_word_are_none_of_the_games(string frames, string left)
    {
        // In "n i Enter + Enter" the first Enter belongs to the composition, "+" brings its text,
        // and the second Enter is passed on. In "n i +Enter" the characters that came first end
        // only one of two letters, so Enter is still taken.
        var composition = new Composition();
        List<string> passed = [];
        foreach (var frame in frames.Split(' '))
        {
            var key = frame.Trim('+');
            if (frame[0] == '+')
                composition.EndsLetter();
            if (key != "" && char.IsLower(key[0]))
                composition.Letter();
            else if (key != "" && !composition.Takes(Enum.Parse<Key>(key)))
                passed.Add(key);
            composition.EndFrame(hasTyped: frame.Contains('+'));
        }
        Assert.Equal(left, string.Join(' ', passed));
    }

    [Fact]
    public void What_is_refused_is_refused_in_a_paste_too()
    {
        var field = Field();
        field.IsNumber = true;
        field.MaxLength = 6;
        field.TakeFocus();
        // Only the digits 12345678 are accepted and cut to 123456, so the 9 typed afterwards has
        // no room.
        World.Device.Clipboard = "12-34\r\n👑5678";
        Keys("Control+V");
        Type("9");
        Assert.Equal("123456", field.Text);

        // No half of a character, where only half of it has room.
        field.IsNumber = false;
        field.Text = "12345";
        Keys("End");
        // One place is left and the crown needs two, so it is dropped whole and the 6 takes the
        // place.
        Type("👑6");
        Assert.Equal("123456", field.Text);
    }

    [Fact]
    public void Words_that_a_refused_line_end_parted_stay_apart_and_a_picture_takes_no_text_away()
    {
        var field = Field();
        field.Multiline = true;
        field.Accepts = static (_, _, character) => character != '\n';
        field.TakeFocus();
        // The line end in the middle becomes one space, the one at the end nothing.
        World.Device.Clipboard = "Meet at eight\r\nBring a horse\r\n";
        Keys("Control+V");
        Assert.Equal("Meet at eight Bring a horse", field.Text);

        World.Device.Clipboard = "";
        Keys("Control+A Control+V");
        Assert.Equal("Meet at eight Bring a horse", field.Text);

        // As a password is copied with the end of its line.
        field.Multiline = false;
        World.Device.Clipboard = "moon-gate-7\r\n";
        Keys("Control+A Control+V");
        Assert.Equal("moon-gate-7", field.Text);
    }

    [Fact]
    public void Keys_that_were_tapped_together_within_one_frame_are_understood()
    {
        var field = Field();
        field.TakeFocus();
        Type("gone");
        foreach (var key in (Key[])[Key.Control, Key.A])
        {
            World.Input.Press(key);
            World.Input.Release(key);
        }
        Type("x");
        Assert.Equal("x", field.Text);

        // A quick hand lets go of Control in the frame of the letter, or writes that letter in the frame of letting go.
        World.Device.Clipboard = "yz";
        // V pastes "yz" after the x although Control is up by the end of the frame. With A the
        // character "a" arrives too, so it counts as writing and not as select all, which gives
        // "xyza".
        foreach (var (key, text) in new[] { (Key.V, ""), (Key.A, "a") })
        {
            World.Input.Press(Key.Control);
            Frames();
            World.Input.Press(key);
            World.Input.Release(Key.Control);
            Type(text);
            World.Input.Release(key);
        }
        Assert.Equal("xyza", field.Text);
    }

    [Fact]
    public void Tab_leads_from_field_to_field_and_with_shift_back()
    {
        var window = Box("window", null, 500, 500);
        var fields = Enumerable.Range(0, 3).Select(_ => Field(window: window)).ToArray();
        fields[0].TakeFocus();
        // The focus goes from 0 to 1, back to 0, and then round past the first field to the last.
        Keys("Tab Shift+Tab Shift+Tab");
        Assert.True(fields[2].HasFocus);
    }

    [Fact]
    public void A_secret_is_neither_shown_nor_copied()
    {
        var field = Field();
        field.IsSecret = true;
        field.TakeFocus();
        World.Device.Clipboard = "before";
        Type("hunter2");
        Keys("Control+A Control+C");
        Assert.Equal(("before", "•••••••"), (World.Device.Clipboard, field.Label!.Text));
        Assert.DoesNotContain("hunter2", UITree.Write());
    }

    [Fact]
    public void The_caret_stays_in_sight_and_a_press_finds_its_place()
    {
        var field = Field(200);
        field.TakeFocus();
        Type("a text that is much longer than its field");
        Frames();
        var label = field.Label!;
        var end = label.Rect.OnScreen();
        Assert.Equal(UITree.AreaOf(label.Object).Right, end.Right, 0.5f);
        Keys("Home");
        Frames();
        Assert.Equal(UITree.AreaOf(label.Object).X, label.Rect.OnScreen().X, 0.01f);

        // Finds where the caret before index 3 is on screen: its place in the text block, measured
        // from the label's corner, times the canvas scale. The tap turns this back into units from
        // the centre and adds 1 to fall just behind the gap.
        var third = label.Rect.OnScreen().Min + (label.Origin - label.Rect.LocalRect.Min + label.Block.CaretAt(3)) * Root.Scale;
        Tap((third.X - Root.Area.Center.X) / Root.Scale + 1, 0);
        Type("!");
        Assert.StartsWith("a t!ext", field.Text);
    }

    /// <summary>
    /// With "a" written the field keeps the first Escape and the game hears one; an empty field
    /// leaves it both.
    /// </summary>
    [Theory]
    [InlineData("a", 1)]
    [InlineData("", 2)]
    public void Escape_leaves_the_field_and_nothing_else_once_something_is_written(string written, int heard)
    {
        var field = Field();
        field.TakeFocus();
        Type(written);
        var game = new SceneObject("game").Add<Ears>();
        Keys("Escape Escape");
        Assert.Equal((heard, false), (game.Escapes, field.HasFocus));
    }

    sealed class Ears : Behaviour, IUpdate
    {
        public int Escapes;
        public override int Order => FrameOrder.Input;
        public void Update() => Escapes += World.Input.WentDown(Key.Escape) ? 1 : 0;
    }
}
