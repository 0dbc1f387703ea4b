/*
 * Checks what the UI really draws by reading the painter's vertex list, and who gets the mouse.
 * Pictures to be measured carry the colour s_mark; Drawn runs frames, picks out the quads of that
 * colour and returns their bounds and area, so other graphics don't disturb the figures. The last
 * test instead counts clicks on a UI button and on a debug button above it.
 */
using System.Numerics;
using Engine;

namespace Tests;

public sealed class GraphicTests : UITest
{
    static readonly Color s_mark = Color.Parse("#123456");

    /// <summary>What the marked graphics cover, in units of the canvas, and the area of their quads.</summary>
    static (Rect Bounds, float Area) Drawn()
    {
        Frames();
        var vertices = Root.Painter.List.Vertices;
        // Both start inside out so that the first corner sets them. With nothing marked the area
        // stays 0 and the bounds have no meaning.
        var min = new Vector2(float.MaxValue);
        var max = new Vector2(float.MinValue);
        var area = 0f;
        for (var i = 0; i < vertices.Length; i += 4)
            if (vertices[i].Color == s_mark.Packed)
                for (var corner = 0; corner < 4; corner++)
                {
                    var (a, b) = (Root.ToCanvas(vertices[i + corner].Position), Root.ToCanvas(vertices[i + (corner + 1) % 4].Position));
                    (min, max) = (Vector2.Min(min, a), Vector2.Max(max, a));
                    // Half the cross product of each edge adds up to the area: for the corners
                    // (0,0), (200,0), (200,100), (0,100) the edges give 0 + 10000 + 10000 + 0. The
                    // sign depends on the direction of turning, hence the Abs at the end.
                    area += (a.X * b.Y - a.Y * b.X) / 2;
                }
        return (Rect.FromCorners(min, max), MathF.Abs(area));
    }

    static Image Picture(ImageFill fill, float amount = 1)
    {
        var image = Box("picture", null, 200, 100).Get<Image>()!;
        var texture = Texture.FromPixels("page", 64, 64, default);
        image.Sprite = new Sprite { Texture = texture, Area = new Rect(0, 0, 32, 32), Border = new Vector4(8) };
        image.Fill = fill;
        image.FillAmount = amount;
        image.Color = s_mark;
        return image;
    }

    /// <summary>
    /// The sprite is square, so KeepAspect covers 100 by 100 in the middle. Horizontal grows from
    /// the left, Vertical from the bottom and Radial clockwise from the top: a quarter is the upper
    /// right, a half the right side.
    /// </summary>
    [Theory]
    [InlineData(ImageFill.Stretch, 1, -100, -50, 200, 100, 20000)]
    [InlineData(ImageFill.Slices, 1, -100, -50, 200, 100, 20000)]
    [InlineData(ImageFill.KeepAspect, 1, -50, -50, 100, 100, 10000)]
    [InlineData(ImageFill.Cover, 1, -100, -50, 200, 100, 20000)]
    [InlineData(ImageFill.Horizontal, 0.3f, -100, -50, 60, 100, 6000)]
    [InlineData(ImageFill.Vertical, 0.3f, -100, -50, 200, 30, 6000)]
    [InlineData(ImageFill.Radial, 0.25f, 0, 0, 100, 50, 5000)]
    [InlineData(ImageFill.Radial, 0.5f, 0, -50, 100, 100, 10000)]
    [InlineData(ImageFill.Radial, 1, -100, -50, 200, 100, 20000)]
    public void A_picture_fills_its_rectangle_as_told(ImageFill fill, float amount, float x, float y, float width, float height, float area)
    {
        Picture(fill, amount);
        var drawn = Drawn();
        Assert.True(
            Vector2.Distance(new Vector2(x, y), drawn.Bounds.Min) + Vector2.Distance(new Vector2(width, height), drawn.Bounds.Size) < 0.1f,
            $"{drawn}");
        Assert.Equal(area, drawn.Area, 1f);
    }

    [Fact]
    public void Nested_masks_cut_what_is_drawn()
    {
        var outer = Box("outer", null, 100, 300);
        outer.Add<Mask>();
        var inner = Box("inner", outer, 300, 60, 0, 100);
        inner.Add<Mask>();
        Picture(ImageFill.Slices).Rect.SetParent(inner.Transform, keepWorld: false);
        // The outer mask leaves x from -50 to 50 and the inner one y from 70 to 130; the picture,
        // centred in the inner box, reaches beyond both.
        Assert.Equal(new Rect(-50, 70, 100, 60), Drawn().Bounds);
    }

    [Fact]
    public void What_something_solid_hides_is_not_drawn()
    {
        var seen = 0;
        SceneLoader.Load("scenes/sample.qpk", "courtyard");
        foreach (var renderer in Space.Current.Renderers)
            renderer.WillDraw += () => seen++;
        Box("behind", null, 200, 100).Get<Image>()!.Color = s_mark;
        // It is 5000 high and centred 2500 above the middle, so its lower edge lies at 0 and it
        // covers the upper half of the picture.
        var front = Box("front", null, 5000, 5000, 0, 2500).Get<Image>()!;
        // Up to its soft edge only the lower half is left.
        Assert.Equal(10000, Drawn().Area, 500f);

        Assert.NotEqual(0, seen);

        front.Rect.AnchoredPosition = default;
        seen = 0;
        // A tuple is evaluated from the left, so Drawn runs its frames before seen is read.
        Assert.Equal((0f, 0), (Drawn().Area, seen));
        front.Color = Color.White.WithAlpha(0.9f);
        Assert.Equal(20000, Drawn().Area, 1f);
        Assert.NotEqual(0, seen);
    }

    [Fact]
    public void The_debug_layer_leaves_the_mouse_until_asked()
    {
        var clicks = 0;
        var presses = 0;
        Box("button", null, 200, 200).Add<Button>().Clicked += () => clicks++;
        var middle = World.Device.ScreenSize / 2;
        DebugGui.Current.Drawing += gui => presses += gui.Button(new Rect(middle.X - 20, middle.Y - 20, 40, 40), "press") ? 1 : 0;
        Tap(0, 0);
        Assert.Equal((1, 0), (clicks, presses));

        DebugGui.Current.CatchesMouse = true;
        Tap(0, 0);
        Assert.Equal((1, 1), (clicks, presses));
        // This is inside the UI button, which reaches 100 units each way, but off the debug one:
        // the click gets through even while CatchesMouse is set.
        Tap(80, 80);
        Assert.Equal((2, 1), (clicks, presses));
    }
}
