/*
 * Stacks a hall from the ground upwards: a terrace, then for each tier a body with its roof. The
 * height y is handed from part to part as the line on which the next one stands, and shrinks on
 * the way, as pixels count downwards. Later parts cover earlier ones, so a roof shades the wall
 * below it and the next storey hides the middle of that roof's ridge. Sizes are shares of the
 * width, some with a least number of pixels for small halls, and the colours pass through Dusky.
 */
using SkiaSharp;

namespace Pack.Drawing;

/// <summary>Paints the halls of a palace by night: swung roofs, lit windows between red columns, a terrace of stone.</summary>
/// <param name="dusk">0 to 1: how far a hall in the distance sinks into the evening.</param>
sealed class HallPainter(SKCanvas canvas, float dusk)
{
    static readonly SKColor s_evening = new(0x3A, 0x1A, 0x38);

    /// <param name="x">Of its middle.</param>
    /// <param name="y">Of the ground.</param>
    public void Draw(float x, float y, float width, int tiers)
    {
        y = Terrace(x, y, width);
        // A width of 1000 gives roofs for 1000, 740 and 548 in three tiers. With no tiers the
        // terrace stands alone.
        for (var tier = 0; tier < tiers; tier++, width *= 0.74f)
        {
            var body = width * (tier == 0 ? 0.2f : 0.12f);
            Body(x, y, width * 0.78f, body, tier == 0);
            y = Roof(x, y - body, width, tier == tiers - 1);
        }
    }

    float Terrace(float x, float y, float width)
    {
        // Two slabs, each with a lip 4 pixels high. For a width of 1000 a step is 35, so the hall
        // stands 2 * 39 = 78 above the ground.
        var step = width * 0.035f;
        for (var i = 0; i < 2; i++)
        {
            var half = width * (0.56f - i * 0.035f);
            Box(x - half, y - step, x + half, y, 0xFFB9A08E, 0xFF6E5350);
            Box(x - half - 3, y - step - 4, x + half + 3, y - step, 0xFFF0DCC0, 0xFFC7A98E);
            y -= step + 4;
        }
        // The stairs lead up to the gate.
        for (var i = 0; i < 7; i++)
        {
            var half = width * (0.115f - i * 0.004f);
            // By now y is the top of the terrace. The seven stairs share its full height, 2 * step
            // + 8, from the ground up, and the last one ends exactly at y.
            var at = y + 2 * step + 8 - (i + 1) * (2 * step + 8) / 7;
            Box(x - half, at, x + half, at + (2 * step + 8) / 7, 0xFFFFE6BE, 0xFF9A7565);
        }
        return y;
    }

    void Body(float x, float y, float width, float height, bool hasGate)
    {
        var half = width / 2;
        Box(x - half, y - height, x + half, y, 0xFF6A1A14, 0xFF8E2A1C);
        // Odd numbers, so that there is a middle bay for the gate: i = 4 of 9.
        var bays = hasGate ? 9 : 7;
        var bay = width / bays;
        var column = MathF.Max(2, bay * 0.14f);
        for (var i = 0; i < bays; i++)
        {
            var left = x - half + i * bay + column / 2;
            var isGate = hasGate && i == bays / 2;
            // Windows begin a fifth of the height above the floor, while the gate reaches down to
            // it and is a little higher.
            Box(
                left + 2,
                y - height * (isGate ? 0.84f : 0.78f),
                left + bay - column - 2,
                y - (isGate ? 0 : height * 0.2f),
                0xFFFFF2B8,
                0xFFFF9A38);
            // The lattice has the measures of a window, 0.78 - 0.2 = 0.58 of the height, in the
            // gate too. Its single bar there parts two leaves.
            Lattice(left + 2, y - height * 0.78f, bay - column - 4, height * 0.58f, isGate ? 1 : 3);
        }
        // One column more than bays, as both ends have one. They are centred on the bounds of the
        // bays and come after the windows, whose sides keep 2 pixels away from them.
        for (var i = 0; i <= bays; i++)
            Box(x - half + i * bay - column / 2, y - height, x - half + i * bay + column / 2, y, 0xFFE0573A, 0xFF8A2015);
        // Painted beams under the eaves.
        var beam = MathF.Max(3, height * 0.1f);
        Box(x - half, y - height, x + half, y - height + beam, 0xFF2E8F8A, 0xFF174A5C);
        Box(x - half, y - height + beam, x + half, y - height + beam * 1.35f, 0xFFF6CF74, 0xFFC58A34);
    }

    void Lattice(float left, float top, float width, float height, int bars)
    {
        using var paint = Paint(0xAA5A1A10);
        paint.StrokeWidth = MathF.Max(1, width * 0.05f);
        for (var i = 1; i <= bars; i++)
            canvas.DrawLine(left + width * i / (bars + 1), top, left + width * i / (bars + 1), top + height, paint);
        canvas.DrawLine(left, top + height * 0.35f, left + width, top + height * 0.35f, paint);
    }

    /// <returns>The height on which the next storey stands.</returns>
    float Roof(float x, float y, float width, bool isLast)
    {
        // Half the span: the eaves are 1.2 widths across over a body of 0.78, and so stick out by
        // 0.21 on either side.
        var eaves = width * 0.6f;
        var ridge = width * (isLast ? 0.27f : 0.36f);
        var height = width * (isLast ? 0.25f : 0.15f);
        var lift = width * 0.055f;
        var top = y - height;
        using var shape = new SKPathBuilder();
        // Clockwise from the left corner, which is lifted above y: up the hollow slope, along the
        // ridge, down the other slope and back along the sagging eaves.
        shape.MoveTo(x - eaves, y - lift);
        shape.CubicTo(x - eaves * 0.8f, y - lift * 0.7f, x - ridge * 1.15f, top + height * 0.5f, x - ridge, top);
        shape.LineTo(x + ridge, top);
        shape.CubicTo(x + ridge * 1.15f, top + height * 0.5f, x + eaves * 0.8f, y - lift * 0.7f, x + eaves, y - lift);
        shape.CubicTo(x + eaves * 0.82f, y + lift * 0.5f, x + eaves * 0.6f, y + lift * 0.35f, x, y + lift * 0.35f);
        shape.CubicTo(x - eaves * 0.6f, y + lift * 0.35f, x - eaves * 0.82f, y + lift * 0.5f, x - eaves, y - lift);
        using var outline = shape.Detach();
        using (var shade = Paint(0x88100408))
        {
            // What the eaves keep the moon from.
            canvas.Save();
            // The same outline a little lower. The tiles then cover all of it but a strip below
            // the eaves, which darkens the wall.
            canvas.Translate(0, height * 0.09f);
            canvas.DrawPath(outline, shade);
            canvas.Restore();
        }
        using var tiles = Gradient(top, y + lift, 0xFFF9C860, 0xFFC7782A, 0xFF7A3A16);
        canvas.DrawPath(outline, tiles);
        canvas.Save();
        // The grooves end at y + lift, below the eaves, and are cut off here.
        canvas.ClipPath(outline, SKClipOperation.Intersect, true);
        using var groove = Paint(0x553A1408);
        groove.Style = SKPaintStyle.Stroke;
        groove.StrokeWidth = MathF.Max(1, width * 0.0035f);
        for (var i = -18; i <= 18; i++)
        {
            // From -1 to 1 along the ridge and the eaves alike, so the 37 grooves spread like a
            // fan towards the wider eaves.
            var at = i / 18f;
            using var line = new SKPathBuilder();
            line.MoveTo(x + ridge * at, top);
            line.QuadTo(x + ridge * at * 1.12f, top + height * 0.6f, x + eaves * at, y + lift);
            using var path = line.Detach();
            canvas.DrawPath(path, groove);
        }
        canvas.Restore();
        // After the clip is lifted, as it would cut away the outer half of this stroke.
        Edge(outline, width);
        RidgeBeam(x, top, ridge, width);
        // The next storey is sunk below the ridge, so that no gap shows under it. At a width of
        // 1000 that is 9 pixels, and the ridge beam reaches down 7.2.
        return top + height * (isLast ? 0 : 0.06f);
    }

    void Edge(SKPath outline, float width)
    {
        using var light = Paint(0xB0FFE9A8);
        light.Style = SKPaintStyle.Stroke;
        light.StrokeWidth = MathF.Max(1.2f, width * 0.005f);
        canvas.DrawPath(outline, light);
    }

    void RidgeBeam(float x, float top, float ridge, float width)
    {
        var thick = MathF.Max(3, width * 0.018f);
        Box(x - ridge, top - thick, x + ridge, top + thick * 0.4f, 0xFFFFE9A8, 0xFFA8642A);
        using var paint = Gradient(top - thick * 4, top, 0xFFFFE9A8, 0xFFA8642A);
        // The side mirrors the horn, which rises from the end of the beam to a tip 3.6 times as
        // high as the beam is thick.
        foreach (var side in (float[])[-1, 1])
        {
            using var horn = new SKPathBuilder();
            horn.MoveTo(x + side * (ridge - thick * 1.6f), top);
            horn.QuadTo(x + side * (ridge + thick), top - thick, x + side * (ridge + thick * 0.2f), top - thick * 3.6f);
            horn.QuadTo(x + side * (ridge + thick * 2.8f), top - thick * 1.6f, x + side * (ridge + thick * 1.2f), top + thick * 0.4f);
            horn.Close();
            using var path = horn.Detach();
            canvas.DrawPath(path, paint);
        }
    }

    void Box(float left, float top, float right, float bottom, uint upper, uint lower)
    {
        using var paint = Gradient(top, bottom, upper, lower);
        canvas.DrawRect(new SKRect(left, top, right, bottom), paint);
    }

    /// <summary>
    /// Colours are ARGB and evenly spread from top to bottom. The paint holds on to the shader
    /// after this wrapper is disposed; the caller disposes the paint.
    /// </summary>
    SKPaint Gradient(float top, float bottom, params uint[] colors)
    {
        using var shader = SKShader.CreateLinearGradient(
            new SKPoint(0, top), new SKPoint(0, bottom), [.. colors.Select(Dusky)], null, SKShaderTileMode.Clamp);
        return new SKPaint { IsAntialias = true, Shader = shader };
    }

    SKPaint Paint(uint color) => new() { IsAntialias = true, Color = Dusky(color) };

    /// <summary>
    /// The evening takes on the alpha of the colour it is mixed with, 0x55 for the grooves, so that
    /// thin shadows aren't mixed with an opaque tone.
    /// </summary>
    SKColor Dusky(uint color) => Ramp.Mix(new SKColor(color), s_evening.WithAlpha((byte)(color >> 24)), dusk);
}
