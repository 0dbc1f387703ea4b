/*
 * Runs scripts for a pretended player and checks what the driver does, waits for and reports.
 * Driver.Run plays a whole script and throws a DriverFault when a line fails. A Driver made by
 * hand is moved on by Frames until IsDone, which lets a test change the game in between. Time is
 * the world's and not the clock's, so a wait of five seconds takes only as long as its frames
 * need.
 */
using System.Numerics;
using Engine;

namespace Tests;

public sealed class DriverTests : WorldTest
{
    [Fact]
    public void A_step_that_cannot_be_done_says_why_in_its_time()
    {
        var fault = Assert.Throws<DriverFault>(() => Driver.Run("frames 2\n# nothing\nwithin 5 wait win_bag"));
        Assert.Equal("line 3: within 5 wait win_bag: win_bag isn't seen", fault.Message);
        // Five seconds for the wait, and a little for the two frames before it.
        Assert.InRange(Time.Real, 5, 5.1);
    }

    [Fact]
    public void A_step_that_fails_after_a_press_tells_what_the_player_was_told_since()
    {
        new SceneObject("button", UIRoot.Current.Object).Add<Button>();
        using var driver = new Driver(new StringReader("click button\nwithin 1 wait win_gift"), TextWriter.Null) { Told = "Welcome" };
        // Ten frames are enough for the click but too few to end the wait of one second, so the
        // new text arrives between the press and the fault.
        Frames(10);
        driver.Told = "You have had it today";
        while (!driver.IsDone)
            Frames();
        Assert.Equal("line 2: within 1 wait win_gift: win_gift isn't seen; the player was told: You have had it today", driver.Fault);
    }

    /// <summary>
    /// Each reason is only a piece of the message, so the lists of valid words may grow without
    /// breaking a case.
    /// </summary>
    [Theory]
    [InlineData("jump", "'jump' is none of wait, ")]
    [InlineData("click", "the line itself lacks the place")]
    [InlineData("frames many", "the count must be a number")]
    [InlineData("wait a b", "'b' is one word too many")]
    [InlineData("key Enter+Hyper", "'Hyper' is none of Escape, ")]
    [InlineData("shot picture.png", "nothing is drawn headless")]
    [InlineData("realm cut", "no local realm runs")]
    public void A_wrong_line_is_explained(string line, string reason) =>
        Assert.Contains(reason, Assert.Throws<DriverFault>(() => Driver.Run(line)).Message);

    [Fact]
    public void What_is_typed_wrong_is_told_and_the_next_line_follows()
    {
        var output = new StringWriter();
        var lines = new StringReader("within 1 click nothing\nkey Hyper\nrestart now\nframes 2\ntree now\nquit");
        // With IsTyped a wrong line is written to the output and the script goes on, so Fault
        // stays null. The refused restart doesn't restart anything either.
        using var driver = new Driver(lines, output) { IsTyped = true };
        while (!driver.IsDone)
            Frames();
        Assert.Equal((null, false, true), (driver.Fault, driver.Restarts, driver.WasRefused));
        // The four wrong lines are told in turn, while frames and quit say nothing. The split cuts
        // off the list of keys, which begins with Escape.
        Assert.Equal(
            ["nothing isn't seen", "'Hyper' is none of", "'now' is one word too many", "'now' is one word too many"],
            output.ToString().Trim().Split('\n').Select(static told => told.Split(" Escape")[0].Trim()));
    }

    [Fact]
    public void Virtual_time_waits_for_a_worker()
    {
        // The token holds virtual time back. Without it the 0.1 s could be over in a few quick
        // frames, before the worker's 50 real milliseconds. It is taken before the worker starts
        // and given back only after the object is posted.
        var token = World.Main.Busy();
        Task.Run(async () =>
        {
            await Task.Delay(50);
            World.Main.Post(() => new SceneObject("answer", ui: true));
            token.Dispose();
        });
        Driver.Run("within 0.1 wait answer");
    }

    [Theory]
    [InlineData("", null)]
    [InlineData("quit", null)]
    [InlineData("\nshot end.png", "line 4: shot end.png: the game has ended")]
    [InlineData("within 5 wait nothing", "line 3: within 5 wait nothing: the game has ended")]
    public void A_game_that_ends_early_leaves_no_line_undone(string rest, string? fault)
    {
        using var driver = new Driver(new StringReader("frames 1\nframes 3\n" + rest), TextWriter.Null);
        while (!World.IsEnding)
        {
            Frames();
            // Frame 3 falls within the second line, as the first two need four frames together. A
            // wait gets 20 frames, well inside its 5 s.
            if (Time.Frame == (rest.Contains("wait") ? 20 : 3))
                World.End();
        }
        driver.End();
        Assert.Equal(fault, driver.Fault);
    }

    [Theory]
    [InlineData("caption", null)]
    [InlineData("picture", "picture takes no pointer")]
    [InlineData("hidden", "hidden is covered by ui/veil")]
    public void A_click_goes_where_a_player_can_click(string name, string? reason)
    {
        var clicks = 0;
        var button = Box("button", UIRoot.Current.Object, 0);
        var target = button.Add<Button>();
        target.Clicked += () => clicks++;
        // The caption has no handler of its own, so a press on it has to reach the button it
        // belongs to.
        Box("caption", button, 0);
        Box("picture", UIRoot.Current.Object, 300);
        Box("hidden", UIRoot.Current.Object, 600).Add<Button>();
        // The veil stands at the same place as hidden and is added later, so it lies in front.
        Box("veil", UIRoot.Current.Object, 600).Add<Image>().IsHit = true;

        var click = Record.Exception(() => Driver.Run($"within 1 click {name}"));
        // Only the reason after the last colon is compared. Without a fault it is null, and one
        // click must have come through.
        Assert.Equal(
            (reason == null ? 1 : 0, reason),
            (clicks, click?.Message[(click.Message.LastIndexOf(": ", StringComparison.Ordinal) + 2)..]));

        static SceneObject Box(string name, SceneObject parent, float y)
        {
            var box = new SceneObject(name, parent);
            box.Rect.AnchoredPosition = new Vector2(0, y);
            return box;
        }
    }

    /// <summary>As when somebody writes in a chat just then.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void A_click_meets_what_it_was_meant_for_whenever_a_list_moves_on(int frame)
    {
        var clicked = new List<string>();
        var list = new SceneObject("list", UIRoot.Current.Object);
        foreach (var (name, y) in (ReadOnlySpan<(string, float)>)[("Lin", 0), ("Mei", -100)])
        {
            var line = new SceneObject(name, list);
            line.Rect.AnchoredPosition = new Vector2(0, y);
            line.Add<Button>().Clicked += () => clicked.Add(name);
        }
        // Once the list has moved up by 100, Mei stands where Lin was, and a press at the old
        // place would hit the wrong line. The four cases let the move fall on different frames of
        // the click.
        World.Settling += () => list.Rect.AnchoredPosition = new Vector2(0, Time.Frame < frame ? 0 : 100);
        Driver.Run("click Lin");
        Assert.Equal(["Lin"], clicked);
    }

    [Fact]
    public void Another_hand_is_told_where_to_click()
    {
        var clicks = 0;
        new SceneObject("button", UIRoot.Current.Object).Add<Button>().Clicked += () => clicks++;
        // The answer to where is put into the click unchanged, so it has to be a place that click
        // can read.
        Driver.Run($"click {Driver.Run("where button")}");
        Assert.Equal(1, clicks);
    }

    sealed class Hand : Behaviour, IUpdate
    {
        /// <summary>
        /// The list is shared by the whole class, so the test has to empty it before use.
        /// </summary>
        public static readonly List<string> Seen = [];

        public override int Order => FrameOrder.Input;

        public void Update()
        {
            var input = World.Input;
            if (input.Pointer.WentDown)
                Seen.Add($"down {input.Pointer.Position}");
            if (input.Pointer.WentUp)
                Seen.Add($"up {input.Pointer.Position}");
            // The text typed in one frame makes one entry, so the expected list also shows that it
            // arrives in one piece, double space and all.
            if (input.Typed.Count > 0)
                Seen.Add(string.Concat(input.Typed));
            // V counts as a paste only if Control is held in the frame in which it goes down.
            if (input.WentDown(Key.V) && input.IsHeld(Key.Control))
                Seen.Add("paste");
            if (input.Wheel != 0)
                Seen.Add($"wheel {input.Wheel}");
        }
    }

    [Fact]
    public void The_game_sees_a_player()
    {
        Hand.Seen.Clear();
        new SceneObject("hand").Add<Hand>();
        // The script counts y from the top and the game from the bottom: 200 in a height of 2000
        // becomes 1800, and a drag down by 70 ends at 1930.
        World.Device.Resize(1000, 2000);
        Driver.Run("""
            click 100 200
            drag 0 0 by 50 70
            type two  words
            key Control+V
            wheel -2
            """);
        Assert.Equal(
            [$"down {new Vector2(100, 1800)}", $"up {new Vector2(100, 1800)}", $"down {new Vector2(0, 2000)}",
             $"up {new Vector2(50, 1930)}", "two  words", "paste", "wheel -2"], Hand.Seen);
    }
}
