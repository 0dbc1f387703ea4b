/*
 * Grows a branch by recursion and paints it in three passes. Grow draws the dark wood at once,
 * twigs included, and notes where highlights and buds belong. Draw then lays the highlights over
 * the finished wood and the blossoms over both. The two lists are never emptied, so a painter
 * serves for one branch.
 */
using SkiaSharp;

namespace Pack.Drawing;

/// <summary>Paints a plum branch in blossom, which frames a picture.</summary>
sealed class BranchPainter(SKCanvas canvas, Random random)
{
    const float Shortest = 26;

    readonly List<SKPoint> _buds = [];
    readonly List<(float X, float Y, SKPoint To, float Width)> _light = [];

    /// <param name="angle">Where it grows to, in degrees clockwise from the right.</param>
    public void Draw(float x, float y, float length, float angle)
    {
        Grow(x, y, length, angle * MathF.PI / 180, length * 0.075f);
        using var moonlight = new SKPaint { IsAntialias = true, StrokeCap = SKStrokeCap.Round, Color = new SKColor(0x7A, 0x46, 0x42) };
        foreach (var (fromX, fromY, to, width) in _light)
        {
            // Raised by its own width, a quarter of the wood's, the stroke lies above the middle
            // of the limb, where light from above falls.
            moonlight.StrokeWidth = width;
            canvas.DrawLine(fromX, fromY - width, to.X, to.Y - width, moonlight);
        }
        foreach (var bud in _buds)
            Blossom(bud, Between(9, 21));
    }

    void Grow(float x, float y, float length, float angle, float width)
    {
        using var wood = new SKPaint { IsAntialias = true, StrokeCap = SKStrokeCap.Round };
        const int Joints = 12;
        var bend = Between(-0.06f, 0.06f);
        for (var i = 0; i < Joints; i++)
        {
            // The bend stays the same for the whole limb and adds up to a curve, while the second
            // part makes it crooked.
            angle += bend + Between(-0.09f, 0.09f);
            var next = new SKPoint(x + MathF.Cos(angle) * length / Joints, y + MathF.Sin(angle) * length / Joints);
            wood.StrokeWidth = MathF.Max(2, width * (1 - i * 0.06f));
            wood.Color = new SKColor(0x1A, 0x0A, 0x10);
            canvas.DrawLine(x, y, next.X, next.Y, wood);
            _light.Add((x, y, next, wood.StrokeWidth * 0.25f));
            (x, y) = (next.X, next.Y);
            // Twigs leave at i = 2, 5, 8 and 11, by turns clockwise and counterclockwise. They
            // have less than half their bearer's length, so the recursion ends once a length is 52
            // or less.
            if (length > Shortest * 2 && i % 3 == 2)
                Grow(x, y, length * Between(0.3f, 0.48f), angle + (i % 2 == 0 ? 1 : -1) * Between(0.4f, 0.9f), width * 0.45f);
            // Limbs shorter than 130 get six buds, at the even joints; longer ones stay bare.
            if (length < 130 && i % 2 == 0)
                _buds.Add(new SKPoint(x + Between(-14, 14), y + Between(-14, 14)));
        }
    }

    void Blossom(SKPoint at, float size)
    {
        using var paint = new SKPaint { IsAntialias = true };
        var turn = Between(0, 6);
        for (var i = 0; i < 5; i++)
        {
            var angle = turn + i * MathF.Tau / 5;
            var petal = new SKPoint(at.X + MathF.Cos(angle) * size * 0.5f, at.Y + MathF.Sin(angle) * size * 0.5f);
            // Centred on the blossom, not on the petal, so that petals are dark at the heart and
            // pale at the tips.
            using var shader = SKShader.CreateRadialGradient(
                at, size * 1.1f, [new(0xD8, 0x4A, 0x6A), new(0xFF, 0xC2, 0xCC), new(0xFF, 0xEE, 0xEC)], null, SKShaderTileMode.Clamp);
            paint.Shader = shader;
            canvas.DrawCircle(petal, size * 0.46f, paint);
        }
        // A shader would win over the colour.
        paint.Shader = null;
        paint.Color = new SKColor(0xFF, 0xD8, 0x70);
        canvas.DrawCircle(at, size * 0.16f, paint);
    }

    float Between(float least, float most) => LandscapePainter.Between(random, least, most);
}
