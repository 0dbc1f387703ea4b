using System.Numerics;
using Engine;

namespace Tests;

public sealed class InputFieldTests : UITest
{
    static InputField Field(float width = 400)
    {
        var box = Box("field", null, width, 80);
        var label = new SceneObject("text", box).Add<Label>();
        label.Rect.Stretch(10);
        box.Add<InputField>().Label = label;
        return box.Get<InputField>()!;
    }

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
        Keys("Backspace Left Control+Left");
        Type("the ");
        Assert.Equal("三国 the palace ", field.Text);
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
    public void What_is_refused_is_refused_in_a_paste_too()
    {
        var field = Field();
        field.IsNumber = true;
        field.MaxLength = 6;
        field.TakeFocus();
        World.Device.Clipboard = "12-34\r\n👑5678";
        Keys("Control+V");
        Type("9");
        Assert.Equal("123456", field.Text);

        // No half of a character, where only half of it has room.
        field.IsNumber = false;
        field.Text = "12345";
        Keys("End");
        Type("👑6");
        Assert.Equal("123456", field.Text);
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

        var third = label.Rect.OnScreen().Min + (label.Origin - label.Rect.LocalRect.Min + label.Block.CaretAt(3)) * Root.Scale;
        Tap((third.X - Root.Area.Center.X) / Root.Scale + 1, 0);
        Type("!");
        Assert.StartsWith("a t!ext", field.Text);
    }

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
