/*
 * Tests scroll views by dragging, throwing, wheeling and moving them from code, then reading the
 * content's position. List builds a view with its cells, Drag presses and moves but leaves the
 * pointer down, and Lift releases it where it is. A vertical list starts at a position of 0 and a
 * normalized 1, and its position grows towards the end while the normalized one falls to 0.
 */
using System.Numerics;
using Engine;

namespace Tests;

public sealed class ScrollTests : UITest
{
    /// <summary>A list of cells of 100 by 100 in a view of 400 by 400.</summary>
    static ScrollView List(SceneObject? parent = null, int cells = 20, bool vertical = true)
    {
        var view = Box(vertical ? "list" : "strip", parent, 400, 400).Add<ScrollView>();
        view.Object.Add<Mask>();
        view.Vertical = vertical;
        view.Horizontal = !vertical;
        var content = new SceneObject("content", view.Object);
        // Hangs the content from the view's top left corner, so that it starts at 0 and grows away
        // from there.
        content.Rect.Anchor(Vector2.UnitY, Vector2.UnitY, Vector2.Zero, new Vector2(400));
        var group = content.Add<LayoutGroup>();
        group.Direction = vertical ? LayoutDirection.Column : LayoutDirection.Row;
        // The content grows with its cells along the scrolled axis only: 20 cells make 2000, and
        // less the view's 400 there are 1600 to scroll.
        group.FitHeight = vertical;
        group.FitWidth = !vertical;
        view.Content = content.Rect;
        for (var i = 0; i < cells; i++)
            Box($"cell{i}", content, 100, 100);
        // The layout needs to have run before a caller reads positions or scrolls.
        Frames();
        return view;
    }

    static void Drag(Vector2 from, Vector2 way, int frames = 6)
    {
        // Moves there with the pointer up first, so that the way to the start is no part of the
        // drag. The loop then presses at step 0 and reaches the full way at the last step, e.g.
        // -25 a frame for -150 in 6.
        Point(from.X, from.Y);
        for (var i = 0; i <= frames; i++)
            Point(from.X + way.X * i / frames, from.Y + way.Y * i / frames, down: true);
    }

    [Fact]
    public void A_pulled_end_gives_way_and_springs_back()
    {
        var view = List();
        Assert.Equal(new Vector2(0, 1), view.NormalizedPosition);
        Drag(Vector2.Zero, new Vector2(0, -150));
        // The content follows a pull of 150 past its start only in part.
        Assert.InRange(-view.Content!.AnchoredPosition.Y, 50, 120);
        Lift();
        Frames(60);
        Assert.Equal(0, view.Content.AnchoredPosition.Y, 0.01f);

        view.NormalizedPosition = Vector2.Zero;
        Assert.Equal(1600, view.Content.AnchoredPosition.Y, 0.01f);
        // Thrown against the end it is already at: it has to come to rest exactly there, with no
        // speed left over.
        view.Velocity = new Vector2(0, 3000);
        Frames(200);
        Assert.Equal((1600, 0), (MathF.Round(view.Content.AnchoredPosition.Y, 2), view.Velocity.Y));
    }

    [Fact]
    public void A_list_that_is_folded_to_nothing_keeps_its_place()
    {
        var view = List();
        // A scale of zero leaves the view without a size on screen. A jump or a NaN from dividing
        // by it would fail the comparison.
        view.Transform.LocalScale = Vector3.Zero;
        Frames(10);
        Assert.Equal(0, view.Content!.AnchoredPosition.Y);
    }

    [Fact]
    public void Whoever_asked_hears_of_each_hold_and_its_end_even_if_the_list_vanishes()
    {
        var view = List();
        var heard = new List<bool>();
        UIRoot.Current.Events.Scrolling += (_, isHeld) => heard.Add(isHeld);
        Drag(Vector2.Zero, new Vector2(0, 100));
        Assert.Equal([true], heard);
        Lift();
        Drag(Vector2.Zero, new Vector2(0, 100));
        view.Object.Active = false;
        // No frame runs after the list is switched off, so the last false has to come from
        // switching it off, not from a later update.
        Assert.Equal([true, false, true, false], heard);
    }

    [Fact]
    public void A_throw_glides_on_and_a_press_stops_it_without_a_click()
    {
        var view = List();
        var clicks = 0;
        foreach (var cell in view.Content!.Children)
            cell.Object.Add<Button>().Clicked += () => clicks++;
        Drag(new Vector2(0, -100), new Vector2(0, 200));
        Lift();
        var left = view.Content.AnchoredPosition.Y;
        // The drag covers 200; the range leaves room for what is lost at its start and for the
        // glide in the frame of the release.
        Assert.InRange(left, 190, 240);
        Frames(10);
        Assert.True(view.Content.AnchoredPosition.Y > left + 100);

        // This tap only catches the gliding list. The next one, on a list at rest, is a click
        // again.
        Tap(0, 0);
        var caught = view.Content.AnchoredPosition.Y;
        Frames(10);
        Assert.Equal((caught, 0), (view.Content.AnchoredPosition.Y, clicks));
        Tap(0, 0);
        Assert.Equal(1, clicks);

        // A flick that begins and ends within two frames throws too.
        Point(0, 0, down: true);
        Point(0, 60);
        Frames(10);
        Assert.True(view.Content.AnchoredPosition.Y > caught + 150);
    }

    [Fact]
    public void Content_that_shrinks_comes_back_into_sight()
    {
        var view = List();
        view.NormalizedPosition = Vector2.Zero;
        // Three cells of 100 stay, less than the view's 400, so there is nothing left to scroll
        // and the old place at the end is out of range.
        for (var i = 3; i < 20; i++)
            view.Content!.Object.Find($"cell{i}")!.Active = false;
        Frames(60);
        Assert.Equal((0, new Vector2(0, 1)), (MathF.Round(view.Content!.AnchoredPosition.Y, 2), view.NormalizedPosition));
        Assert.Equal("cell0", Root.HitAt(Root.ToScreen(new Vector2(0, 150)))?.Name);
    }

    [Fact]
    public void Nested_views_share_the_pointer_by_its_way()
    {
        var outer = List(cells: 8);
        var inner = List(outer.Content!.Object, cells: 8, vertical: false);
        // The strip comes first in the page and fills the view at the start, so the drags below
        // begin on it. The page is 400 + 8 * 100 = 1200 high.
        inner.Rect.SetAsFirstSibling();
        Frames();

        // Mostly sideways, so the strip moves and the page doesn't; the second drag, mostly
        // upwards from the same point, does the reverse.
        Drag(new Vector2(0, 50), new Vector2(-100, 20));
        Lift();
        Assert.True(inner.Content!.AnchoredPosition.X < -90 && outer.Content.AnchoredPosition.Y == 0);
        // Ends the glide, as the place remembered next must still hold after the second drag.
        inner.StopMovement();
        var stays = inner.Content.AnchoredPosition;
        Drag(new Vector2(0, 50), new Vector2(-20, 100));
        Assert.True(outer.Content.AnchoredPosition.Y > 90);
        Lift();
        outer.StopMovement();
        Assert.Equal(stays, inner.Content.AnchoredPosition);

        // The wheel moves the page, also over the strip.
        outer.NormalizedPosition = Vector2.One;
        Point(0, 100);
        World.Input.Wheel = -1;
        Frames(40);
        Assert.Equal((stays.X, 240), (inner.Content.AnchoredPosition.X, outer.Content.AnchoredPosition.Y));

        // What scrolls neither way stays.
        outer.Vertical = inner.Horizontal = false;
        World.Input.Wheel = -1;
        Frames(40);
        Assert.Equal((stays, new Vector2(0, 240)), (inner.Content.AnchoredPosition, outer.Content.AnchoredPosition));
    }

    [Fact]
    public void Code_moves_it_softly()
    {
        var view = List();
        view.MoveTo(new Vector2(0, 0.5f));
        Frames(5);
        // After five frames it must be under way but not there yet: a jump would give 0.5 at once.
        Assert.InRange(view.NormalizedPosition.Y, 0.55f, 0.99f);
        Frames(60);
        Assert.Equal(0.5f, view.NormalizedPosition.Y, 0.001f);
        // The last cell can only be in sight in full at the very end, hence 0.
        view.Show((UIRect)view.Content!.Children[19]);
        Frames(60);
        Assert.Equal(0, view.NormalizedPosition.Y, 0.001f);
    }

    static void Lift()
    {
        World.Input.MovePointer(0, World.Input.Pointer.Position, false);
        Frames();
    }
}
