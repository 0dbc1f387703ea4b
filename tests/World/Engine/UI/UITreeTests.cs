/*
 * Tests the text picture of the visible UI that UITree writes, and how it finds nodes in it by
 * path. Window builds the scene most tests share, with parts that are cut off, scaled to nothing
 * or empty, which must not turn up. Frames have to run after building, before the tree is read.
 * The last test uses the same window with a long list to check that steady and scrolling frames
 * allocate nothing.
 */
using System.Numerics;
using Engine;

namespace Tests;

public sealed class UITreeTests : UITest
{
    static void Text(SceneObject parent, string text)
    {
        var label = new SceneObject("text", parent).Add<Label>();
        label.Rect.Stretch();
        label.Text = text;
    }

    /// <summary>A window as players know it: a title, a switch, a list that is cut, a button.</summary>
    static SceneObject Window()
    {
        var window = new SceneObject("win_bag", Root.Object);
        window.Rect.Stretch();
        Text(Box("btnClose", window, 100, 100, 400, 800), "×");
        window.Find("btnClose")!.Add<Button>();
        Box("tglLock", window, 100, 100, 0, 800).Add<Toggle>().IsOn = true;
        var list = Box("list", window, 400, 250);
        list.Add<Mask>();
        for (var i = 0; i < 5; i++)
        {
            // The list shows -125 to 125. Cells 0 and 1 are inside, cell 2 (-175 to -75) is cut in
            // part and still counts as seen, and cells 3 and 4 lie wholly outside.
            var cell = Box("cell", list, 400, 100, 0, 75 - 100 * i);
            Text(cell, $"item {i}");
            cell.Add<Button>().Interactable = i != 1;
        }
        new SceneObject("anchor", window);
        Box("hidden", window, 100, 100).Rect.LocalScale = Vector3.Zero;
        return window;
    }

    [Fact]
    public void It_tells_what_a_player_sees()
    {
        Window();
        Frames();
        // "anchor" draws nothing and "hidden" has no size, so neither is written. The empty last
        // line stands for the line break at the end.
        Assert.Equal("""
            ui
              win_bag
                btnClose button
                  text "×"
                tglLock on
                list
                  cell button
                    text "item 0"
                  cell button shut
                    text "item 1"
                  cell button
                    text "item 2"

            """, UITree.Write());
    }

    /// <summary>
    /// A path may skip levels, as "win_bag/cell[2]" does with the list, and indices count from 0.
    /// Without an index the first match is taken. What a player can't see isn't found, nor is a
    /// button that lies beside the list and not in it.
    /// </summary>
    [Theory]
    [InlineData("win_bag/btnClose", "×")]
    [InlineData("win_bag/list/cell", "item 0")]
    [InlineData("win_bag/cell[2]/text", "item 2")]
    [InlineData("cell[4]", null)]
    [InlineData("win_bag/hidden", null)]
    [InlineData("list/btnClose", null)]
    public void Nodes_are_found_by_their_path(string path, string? text)
    {
        Window();
        Frames();
        Assert.Equal(text, UITree.Find(path) is { } node ? UITree.TextOf(node) : null);
    }

    /// <summary>
    /// Both lines have the same name and the same speaker. "[1]" is the second one and "[Mei]" the
    /// first that says so, but "[Mei]/btnJoin" must go on to the second, as the first has no such
    /// child.
    /// </summary>
    [Theory]
    [InlineData("[1]", "Mei Sit down with us")]
    [InlineData("[Mei]", "Mei Good evening")]
    [InlineData("[Mei]/btnJoin", "Sit down with us")]
    [InlineData("[Mei]/btnClose", null)]
    public void A_line_of_the_chat_is_found_by_who_says_it(string path, string? text)
    {
        foreach (var (name, says, y) in new[] { ("text", "Good evening", 50), ("btnJoin", "Sit down with us", -50) })
        {
            var line = Box("itemTemplate", Root.Object, 400, 100, 0, y);
            Text(line, "Mei");
            Text(Box(name, line, 100, 100), says);
        }
        Frames();
        Assert.Equal(text, UITree.Find(path) is { } node ? UITree.TextOf(node) : null);
    }

    [Fact]
    public void A_steady_frame_allocates_nothing_and_neither_does_a_scrolling_list()
    {
        var view = Window().Find("list")!.Add<ScrollView>();
        var content = new SceneObject("content", view.Object);
        content.Rect.Anchor(new Vector2(0.5f, 1), new Vector2(0.5f, 1), Vector2.Zero, new Vector2(400, 0));
        content.Add<LayoutGroup>().FitHeight = true;
        view.Content = content.Rect;
        for (var i = 0; i < 200; i++)
            Text(Box($"cell{i}", content, 400, 100), $"item {i}");
        Point(0, 0);
        // Lets layout and the first drawing finish, so that only steady frames are measured.
        Frames(30);
        Assert.Equal(0, Allocated(() => Frames(200)));
        // What comes into sight for the first time is set up; from then on moving costs nothing.
        view.MoveTo(Vector2.Zero, seconds: 2);
        Frames(200);
        // Starts from the end and goes back towards the top over cells that have been in sight
        // before.
        view.Velocity = new Vector2(0, -30000);
        Frames(30);
        Assert.Equal(0, Allocated(() => Frames(60)));
        // Shows that the list really moved while it was measured and didn't stop at the top.
        Assert.InRange(view.NormalizedPosition.Y, 0.5f, 0.95f);
    }
}
