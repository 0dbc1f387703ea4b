using System.Xml.Linq;
using SkiaSharp;
using static Pack.Drawing.LandscapePainter;

namespace Pack.Drawing;

/// <summary>
/// Paints a bank of cloud as screens and robes show it: round heads, row before row, each with a curl in it, on a foot that
/// fades.
/// </summary>
sealed class BillowPainter(SKCanvas canvas, Style style, Random random)
{
    const int Rows = 4;

    /// <param name="layer">Its "colors" run from the lit crown of a head to its shade; "line" is that of edges and curls.</param>
    public void Draw(SKRect area, XElement layer)
    {
        var colors = style.Colors(layer.Need("colors")).ToArray();
        var line = style.Color(layer.Need("line"));
        canvas.SaveLayer();
        for (var row = 0; row < Rows; row++)
        {
            var count = 2 + row * 2;
            var radius = area.Height * (0.25f - 0.03f * row);
            var reach = (area.Width / 2 - radius * 1.7f) * (0.3f + 0.7f * row / (Rows - 1));
            // From the ends inwards, so that the middle stands in front.
            foreach (var side in Enumerable.Range(0, count).Select(i => 2f * i / (count - 1) - 1).OrderByDescending(MathF.Abs))
            {
                var middle = new SKPoint(
                    area.MidX + side * reach + Between(random, -0.2f, 0.2f) * radius,
                    area.Top + area.Height * (0.34f + 0.135f * row + 0.06f * side * side + Between(random, -0.035f, 0.035f)));
                Head(middle, radius * Between(random, 0.8f, 1.1f), side < 0 ? -1 : 1, colors, line);
            }
        }
        using var fade = SKShader.CreateLinearGradient(
            new SKPoint(0, area.Top + area.Height * 0.7f),
            new SKPoint(0, area.Top + area.Height * 0.93f),
            [SKColors.White, SKColors.Transparent],
            SKShaderTileMode.Clamp);
        using var foot = new SKPaint { Shader = fade, BlendMode = SKBlendMode.DstIn };
        canvas.DrawPaint(foot);
        canvas.Restore();
    }

    /// <param name="turn">1 where the curl winds to the right, -1 to the left.</param>
    void Head(SKPoint middle, float radius, int turn, SKColor[] colors, SKColor line)
    {
        using var lobes = new SKPathBuilder();
        lobes.AddCircle(middle.X, middle.Y, radius * 0.85f);
        for (var angle = -0.25f; angle < MathF.PI + 0.4f; angle += Between(random, 0.75f, 0.95f))
            lobes.AddCircle(
                middle.X + MathF.Cos(angle) * radius * 0.78f,
                middle.Y - MathF.Sin(angle) * radius * 0.56f,
                radius * Between(random, 0.42f, 0.54f));
        using var shape = lobes.Detach();

        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, radius * 0.12f);
        using var shadow = new SKPaint { IsAntialias = true, Color = colors[^1].WithAlpha(230), MaskFilter = blur };
        using var edge = new SKPaint { IsAntialias = true, Color = line, Style = SKPaintStyle.Stroke, StrokeWidth = 6 };
        using var light = SKShader.CreateLinearGradient(
            middle - new SKPoint(0, radius * 1.1f),
            middle + new SKPoint(0, radius),
            colors,
            SKShaderTileMode.Clamp);
        using var body = new SKPaint { IsAntialias = true, Shader = light, IsDither = true };
        canvas.DrawPath(shape, shadow);
        canvas.DrawPath(shape, edge);
        canvas.DrawPath(shape, body);
        Curl(middle - new SKPoint(0, radius * 0.3f), radius * 0.62f, turn, line);
    }

    /// <summary>One stroke of the brush, from the eye outwards, which swells and runs dry.</summary>
    void Curl(SKPoint eye, float radius, int turn, SKColor color)
    {
        const int Steps = 90;
        using var brush = new SKPaint { IsAntialias = true, Color = color, StrokeCap = SKStrokeCap.Round };
        var last = Between(random, 3.2f, 3.8f);
        for (var i = 0; i < Steps; i++)
        {
            brush.StrokeWidth = 0.6f + 4.6f * MathF.Sin(MathF.PI * (i + 18) / (Steps + 18));
            canvas.DrawLine(At(i), At(i + 1), brush);
        }

        SKPoint At(float step)
        {
            var angle = last - (1 - step / Steps) * 10.5f;
            var distance = radius * (0.06f + 0.94f * MathF.Pow(step / Steps, 1.3f));
            return eye + new SKPoint(turn * MathF.Cos(angle) * distance * 1.2f, -MathF.Sin(angle) * distance * 0.85f);
        }
    }
}
