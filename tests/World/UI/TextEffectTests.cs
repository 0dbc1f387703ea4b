/*
 * Checks components that change how a label or picture is drawn, or that size another rectangle
 * after it. Each test adds the component to its target, lets frames run so that it can act, and
 * then compares. Colours and the outline are read from the vertices at hand when Drawn is raised,
 * sizes from the rectangle that follows.
 */
using System.Numerics;
using Client.UI;
using Engine;

namespace Tests;

public sealed class TextEffectTests : UITest
{
    static T Add<T>() where T : Behaviour, new() => new SceneObject("box", Root.Object).Add<T>();

    [Fact]
    public void A_text_is_shaded_from_top_to_bottom()
    {
        var label = Add<Label>();
        label.Text = "Xx\nxX";
        var shade = label.Object.Add<TextColorTransMono>();
        (shade.topColor, shade.bottomColor) = (new Color(1, 0, 0), new Color(0, 0, 1));
        var corners = new List<Vertex>();
        label.Drawn += (_, all) => corners.AddRange(all);
        Frames(2);
        // Y grows upward, so the greatest Y is the top edge of the first line and the least the
        // bottom edge of the second.
        Assert.Equal(shade.topColor.Packed, corners.MaxBy(corner => corner.Position.Y).Color);
        Assert.Equal(shade.bottomColor.Packed, corners.MinBy(corner => corner.Position.Y).Color);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_bubble_is_as_large_as_its_text(bool isLimited)
    {
        var label = Add<Label>();
        var bubble = Box("bubble", null, 1, 1);
        var fix = label.Object.Add<GLY_TextSizeFixMono>();
        fix.textObj = label;
        fix.followRectTrans = bubble.Rect;
        fix.additionSize = new Vector2(20, 10);
        fix.is_limit_preferred_width = isLimited;
        fix.maxPreferredWidth = 50;
        label.Text = "a text that is longer than fifty";
        Frames(2);
        // Limited, the width is 50 + 20 = 70 however long the text is; otherwise it is the text's
        // own width plus 20.
        Assert.Equal(isLimited ? 70 : label.PreferredSize().X + 20, bubble.Rect.Width);
    }

    [Fact]
    public void A_frame_of_fixed_width_grows_with_its_text_also_if_that_comes_late()
    {
        var label = Add<Label>();
        var frame = Box("frame", null, 1, 1);
        label.Rect.SetSize(new Vector2(200, 50));
        var fix = label.Object.Add<PTBTextSizeFixForceWidthMono>();
        fix.textObj = label;
        fix.followRectTrans = frame.Rect;
        fix.forceWidth = 240;
        fix.additionHeight = 8;
        Frames();
        // A frame has already passed without text, so a size taken only once at the start would
        // fail here.
        label.Text = "a text that needs several lines, since it has much to tell";
        Frames(2);
        // The label wraps at its own width of 200, which gives the height before 8 is added; the
        // forced 240 has no part in the wrapping.
        Assert.Equal(new Vector2(240, label.PreferredSize(200).Y + 8), frame.Rect.Size);
    }

    [Fact]
    public void A_frame_of_light_surrounds_its_picture()
    {
        var box = Box("picture", null, 200, 100);
        box.Add<ImageFadeOutline>().Gap = new Vector2(2);
        Vector2 drawn = default;
        box.Get<Image>()!.Drawn += (painter, _) =>
        {
            var places = painter.List.Vertices.ToArray().Select(static corner => corner.Position).ToList();
            drawn = new Vector2(
                places.Max(static one => one.X) - places.Min(static one => one.X),
                places.Max(static one => one.Y) - places.Min(static one => one.Y));
        };
        Frames(2);
        // In pixels, of which each is two units.
        Assert.Equal(new Vector2(107, 57), drawn);
    }
}
