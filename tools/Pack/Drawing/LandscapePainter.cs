/*
 * Turns an XML landscape into a bitmap by painting its child elements in the order of the file,
 * later ones over earlier ones. DrawLayers walks through them, Draw picks the method or painter by
 * the element's name, and Area comes back to DrawLayers for the layers within it, clipped to its
 * outline. Order matters twice more: a curve has to be listed before the areas and stones that
 * name it, and a mirror shows what has been painted up to then. Layers with chance in them start
 * from their own seed, so they come out the same each time and don't disturb one another.
 */
using System.Numerics;
using System.Xml.Linq;
using Engine;
using SkiaSharp;

namespace Pack.Drawing;

/// <summary>Paints a landscape from the sky to the foreground, layer by layer, as its file lists them. Places are pixels.</summary>
sealed class LandscapePainter(Style style)
{
    /// <summary>
    /// Waves grow with all that is nearer to the viewer. They draw what they mirror out towards him and break it up, and lights stay
    /// brighter than the rest.
    /// </summary>
    const string Water = """
        uniform shader above;
        uniform float middle, shore, strength;

        half4 main(float2 at) {
            float down = at.y - shore, near = down + 24;
            float2 place = float2((at.x - middle) / near, log(near));
            float wave = sin(64 * place.y + 2.4 * sin(1.7 * place.x + 5 * place.y))
                + 0.6 * sin(117 * place.y - 3 * sin(2.9 * place.x - 7 * place.y) + 1);
            float2 seen = float2(at.x + near * 0.01 * wave, min(shore - down - near * 0.04 * wave, shore - 1));
            half4 color = above.eval(seen);
            half light = dot(color.rgb, half3(0.3, 0.6, 0.1));
            return color * mix(half(strength), 1, light * light * light * 0.7) * half(0.9 + 0.08 * wave);
        }
        """;

    readonly PiecePainter _pieces = new(style);

    /// <summary>By the names under which areas ask for them, as in SVG.</summary>
    readonly Dictionary<string, string> _curves = [];

    /// <summary>
    /// The bitmap is handed over to the caller, who has to dispose it; the canvas ends here.
    /// </summary>
    public SKBitmap Draw(XElement landscape)
    {
        var bitmap = landscape.Located(() => new SKBitmap(
            new SKImageInfo((int)landscape.Size("w"), (int)landscape.Size("h"), SKColorType.Rgba8888, SKAlphaType.Premul)));
        using var canvas = new SKCanvas(bitmap);
        DrawLayers(canvas, bitmap, landscape);
        return bitmap;
    }

    /// <summary>
    /// Serves the landscape and the areas within it, so water is left out at any depth.
    /// </summary>
    void DrawLayers(SKCanvas canvas, SKBitmap whole, XElement landscape)
    {
        // Water moves, and lies over the picture.
        foreach (var layer in landscape.Elements().Where(static layer => layer.Name != "water"))
            layer.Located(() =>
            {
                Draw(canvas, whole, layer);
                layer.Finish();
                return layer;
            });
    }

    /// <summary>
    /// Places count from the corner of the whole picture, even for layers within an area. What x
    /// and y mean depends on the layer: the upper left corner for sky, stars, billow, lanterns and
    /// ripples, the middle for glow and emblem, the middle of the ground for a hall, the root for a
    /// branch, whose length is w. A width or height that isn't given is that of the picture.
    /// </summary>
    void Draw(SKCanvas canvas, SKBitmap whole, XElement layer)
    {
        var x = layer.Number("x");
        var y = layer.Number("y");
        var w = layer.Number("w", whole.Width);
        var h = layer.Number("h", whole.Height);
        switch (layer.Name.LocalName)
        {
            case "sky":
                Fill(canvas, new SKRect(x, y, x + w, y + h), layer);
                break;
            case "stars":
                Stars(canvas, new SKRect(x, y, x + w, y + h), layer);
                break;
            case "glow":
                Glow(canvas, x, y, w / 2, layer);
                break;
            // Ridges and clouds run across the whole picture, so x and w don't count for them.
            case "ridge":
                Ridge(canvas, whole.Width, y, h, layer);
                break;
            case "clouds":
                Clouds(canvas, whole.Width, y, h, layer);
                break;
            case "billow":
                new BillowPainter(canvas, style, new Random((int)layer.Number("seed"))).Draw(new SKRect(x, y, x + w, y + h), layer);
                break;
            case "hall":
                new HallPainter(canvas, layer.Number("dusk")).Draw(x, y, w, (int)layer.Number("tiers", 1));
                break;
            case "branch":
                new BranchPainter(canvas, new Random((int)layer.Number("seed"))).Draw(x, y, w, layer.Number("angle"));
                break;
            case "lanterns":
                Lanterns(canvas, new SKRect(x, y, x + w, y + h), layer);
                break;
            case "emblem":
                // At scale 1 the icon has w rounded up as its side, 101 pixels for 100.5, and is
                // fitted into w around the place.
                using (var emblem = new IconPainter(style, 1).Draw("emblem", layer, w).Bitmap)
                    canvas.DrawBitmap(emblem, SKRect.Create(x - w / 2, y - w / 2, w, w), SKSamplingOptions.Default, null);
                break;
            case "piece":
                _pieces.Draw(canvas, layer);
                break;
            case "curve":
                // Paints nothing; it keeps the line for later layers. A second curve of the same
                // name replaces the first, and names last as long as this painter.
                _curves[layer.Need("name")] = Curve(new SKPoint(whole.Width / 2f, whole.Height / 2f), layer);
                break;
            case "area":
                Area(canvas, whole, layer);
                break;
            case "stones":
                Stones(canvas, layer);
                break;
            case "ripples":
                Ripples(canvas, new SKRect(x, y, x + w, y + h), layer);
                break;
            case "mirror":
                // Here y is the shore, where the mirrored picture is folded.
                Mirror(canvas, whole, y, layer.Number("strength", 0.5f));
                break;
            default:
                throw new FormatException($"a landscape has no '{layer.Name}'");
        }
    }

    void Fill(SKCanvas canvas, SKRect area, XElement layer)
    {
        using var paint = Vertical(layer, area.Top, area.Bottom);
        canvas.DrawRect(area, paint);
    }

    void Stars(SKCanvas canvas, SKRect area, XElement layer)
    {
        var random = new Random((int)layer.Number("seed"));
        using var paint = new SKPaint { IsAntialias = true };
        for (var i = layer.Size("count"); i > 0; i--)
        {
            // Chance sets the alpha, from 40 to 199, in place of any the colour brings along.
            paint.Color = style.Color(layer.Text("color", "white")).WithAlpha((byte)random.Next(40, 200));
            canvas.DrawCircle(
                Between(random, area.Left, area.Right),
                Between(random, area.Top, area.Bottom),
                Between(random, 0.7f, 2.2f),
                paint);
        }
    }

    /// <summary>Most of them far away.</summary>
    static void Lanterns(SKCanvas canvas, SKRect area, XElement layer)
    {
        var random = new Random((int)layer.Number("seed"));
        for (var (i, count) = (0, layer.Size("count")); i < count; i++)
        {
            canvas.Save();
            canvas.Translate(Between(random, area.Left, area.Right), Between(random, area.Top, area.Bottom));
            // The cube keeps most of them small: of 10, the first has 0.2 of the size, the sixth
            // 0.3 and the last 0.78. As sizes grow with i, near lanterns cover far ones. The
            // lantern is taken as 128 units wide.
            canvas.Scale(layer.Size("size") * (0.2f + 0.8f * MathF.Pow(i / count, 3)) / 128);
            canvas.RotateDegrees(Between(random, -9, 9));
            // Puts the lantern's middle, 64, 64, on the place, so that it turns and shrinks about
            // that and not about its corner.
            canvas.Translate(-64, -64);
            SparkPainter.Lantern(canvas);
            canvas.Restore();
        }
    }

    void Glow(SKCanvas canvas, float x, float y, float radius, XElement layer)
    {
        using var paint = new SKPaint { IsAntialias = true };
        using var shader = SKShader.CreateRadialGradient(
            new SKPoint(x, y), radius, [.. style.Colors(layer.Need("colors"))], Stops(layer), SKShaderTileMode.Clamp);
        paint.Shader = shader;
        // Added light brightens what lies below; otherwise the glow covers it by its alpha.
        if (layer.Text("blend") == "add")
            paint.BlendMode = SKBlendMode.Plus;
        canvas.DrawCircle(x, y, radius, paint);
    }

    /// <summary>Mountains: waves upon waves, each half as long and half as high.</summary>
    void Ridge(SKCanvas canvas, float width, float top, float height, XElement layer)
    {
        var random = new Random((int)layer.Number("seed"));
        // Lengths go from 900 down to 28 pixels. The heights sum up to 0.94 of the whole, so the
        // crest stays between top and top + height. The array is needed: a lazy query would draw
        // new shifts for each x, and the outline would be noise.
        var waves = Enumerable.Range(0, 6)
            .Select(i => (Length: 900f / MathF.Pow(2, i), Height: height / MathF.Pow(2.05f, i + 1), Shift: Between(random, 0, 7)))
            .ToArray();
        using var path = new SKPathBuilder();
        path.MoveTo(0, top + height * 4);
        // One less the absolute sine gives sharp peaks with round valleys between them. The path
        // begins and ends far below, at four heights, so that the filled shape is a solid
        // mountain.
        for (var x = 0f; x <= width; x += 3)
            path.LineTo(
                x,
                top + height - waves.Sum(wave => (1 - MathF.Abs(MathF.Sin(x / wave.Length * MathF.PI + wave.Shift))) * wave.Height));
        path.LineTo(width, top + height * 4);
        // The gradient ends at 1.6 heights; from there down the last colour goes on.
        using var paint = Vertical(layer, top, top + height * 1.6f);
        using var outline = path.Detach();
        canvas.DrawPath(outline, paint);
    }

    /// <summary>
    /// A smooth line through places, or several parted by "|", for the ground of a scene: in metres from the picture's middle, to
    /// the right and up, as the scene has its x and z. The landscape's "metre" is one in pixels.
    /// </summary>
    public static string Curve(SKPoint middle, XElement layer)
    {
        // The scale is read from the element directly around the curve. Any text in "closed"
        // closes the line, even "no".
        var (metre, isClosed) = (layer.Parent!.Size("metre"), layer.Text("closed") != "");
        using var path = new SKPathBuilder();
        foreach (var line in Lines(layer))
        {
            // The scene's second number points up and pixels count down, hence the minus. With 20
            // pixels a metre and the middle at 500, 400, the place 2, 3 comes to 540, 340. Lines
            // lets through no line of fewer than two places, so there is a first one to move to.
            var places = Array.ConvertAll(line, place => new SKPoint(middle.X + place.X * metre, middle.Y - place.Y * metre));
            path.MoveTo(places[0]);
            // A Catmull-Rom spline as Bézier pieces: the line runs through the places, and its
            // handles point along the way from the neighbour before to the one after, a sixth of
            // it long. Neighbours at x = 0 and 12 give a place at 6 the handles 4 and 8. Three
            // places make two pieces, or three if closed.
            for (var i = 0; i < places.Length - (isClosed ? 0 : 1); i++)
                path.CubicTo(Beside(i, 1), Beside(i + 1, -1), At(i + 1));
            if (isClosed)
                path.Close();

            // Reaches one beyond either end: a closed line wraps around, an open one repeats its
            // end place, which halves the handle there.
            SKPoint At(int i) =>
                places[isClosed ? (i + places.Length) % places.Length : Math.Clamp(i, 0, places.Length - 1)];

            // On the way from the place before to the one after.
            SKPoint Beside(int i, int side) =>
                At(i) + new SKPoint((At(i + 1).X - At(i - 1).X) * side / 6, (At(i + 1).Y - At(i - 1).Y) * side / 6);
        }
        using var curve = path.Detach();
        // As text, a curve passes through the same parser as an outline written straight into an
        // area.
        return curve.ToSvgPathData();
    }

    /// <summary>The places of each line of a curve, in metres.</summary>
    public static IEnumerable<Vector2[]> Lines(XElement curve) =>
        from line in curve.Need("through").Split('|')
        let numbers = line.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(FieldValues.Number).ToArray()
        select numbers.Length > 2 && numbers.Length % 2 == 0
            ? numbers.Chunk(2).Select(static place => new Vector2(place[0], place[1])).ToArray()
            : throw new FormatException($"'{line.Trim()}' isn't two numbers for each of several places");

    /// <summary>A place to the right of a line, or to its left below 0. A closed line goes on where it began.</summary>
    public static SKPoint Beside(SKPathMeasure way, float along, float aside)
    {
        // The tangent turned by a quarter. As y counts down, a way to the right, 1, 0, gives 0, 1,
        // which is below it and so on its right hand.
        way.GetPositionAndTangent(way.IsClosed ? along % way.Length : along, out var place, out var tangent);
        return place + new SKPoint(-tangent.Y * aside, tangent.X * aside);
    }

    /// <summary>Short strokes, as the wind leaves them on water, sand and snow.</summary>
    void Ripples(SKCanvas canvas, SKRect area, XElement layer)
    {
        var random = new Random((int)layer.Number("seed"));
        var size = layer.Size("size");
        using var path = new SKPathBuilder();
        for (var i = layer.Size("count"); i > 0; i--)
        {
            var (x, y) = (Between(random, area.Left, area.Right), Between(random, area.Top, area.Bottom));
            // One path for all strokes, so that a see-through colour doesn't thicken where they
            // cross. A stroke starts within the area but may end up to its size beyond the right
            // edge.
            path.MoveTo(x, y);
            path.QuadTo(x + size * 0.4f, y - size * 0.2f, x + size, y);
        }
        using var paint = new SKPaint
        {
            IsAntialias = true,
            IsStroke = true,
            StrokeWidth = layer.Number("line", 3),
            StrokeCap = SKStrokeCap.Round,
            Color = style.Color(layer.Need("color")),
        };
        using var strokes = path.Detach();
        canvas.DrawPath(strokes, paint);
    }

    /// <summary>Any outline, written as in SVG, or a curve by its name. The layers within are painted only there.</summary>
    void Area(SKCanvas canvas, SKBitmap whole, XElement layer)
    {
        using var outline = Outline(layer);
        using var blur = layer.Number("blur") is > 0 and var soft ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, soft) : null;
        // The colours span the bounds of this outline, not the picture.
        using var paint = Vertical(layer, outline.Bounds.Top, outline.Bounds.Bottom);
        paint.MaskFilter = blur;
        // With a line above 0 the outline is stroked that wide; otherwise it is filled.
        paint.IsStroke = (paint.StrokeWidth = layer.Number("line")) > 0;
        paint.StrokeCap = SKStrokeCap.Round;
        canvas.DrawPath(outline, paint);
        canvas.Save();
        // A stroked area is the band of its line, not what the line encloses, so the layers within
        // are clipped to that band. The clip ignores the blur: the area's own edge may be soft,
        // while the layers on it end at the sharp outline.
        using var within = paint.IsStroke ? paint.GetFillPath(outline) : null;
        canvas.ClipPath(within ?? outline, antialias: true);
        DrawLayers(canvas, whole, layer);
        canvas.Restore();
    }

    SKPath Outline(XElement layer)
    {
        var path = layer.Need("path");
        // A known name gives its curve; anything else is read as SVG path data, and a text that
        // can't be parsed ends here.
        return SKPath.ParseSvgPathData(_curves.GetValueOrDefault(path, path)) ?? throw new FormatException($"there is no curve '{path}'");
    }

    void Stones(SKCanvas canvas, XElement layer)
    {
        using var outline = Outline(layer);
        new PavingPainter(canvas, style).Draw(outline, layer);
    }

    /// <summary>Long drifts with flat undersides.</summary>
    void Clouds(SKCanvas canvas, float width, float top, float height, XElement layer)
    {
        var random = new Random((int)layer.Number("seed"));
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, layer.Number("blur", 12));
        using var paint = new SKPaint { IsAntialias = true, MaskFilter = blur };
        for (var i = layer.Size("count"); i > 0; i--)
        {
            // Some drifts begin left of the picture, so that its edge doesn't look like a place
            // where clouds start.
            var x = Between(random, -100, width);
            var y = top + Between(random, 0, height);
            var length = Between(random, 200, 560);
            paint.Color = style.Color(layer.Need("color"));
            for (var puff = 0; puff < 7; puff++)
            {
                var at = (puff + 0.5f) / 7;
                // The sine makes a drift thick in the middle and thin at its ends: at a length of
                // 400 the middle puff gets 27 to 42, the outer ones about 11 to 14.
                var size = MathF.Sin(at * MathF.PI) * length * 0.075f * Between(random, 0.7f, 1.2f) + 6;
                // The oval's centre is half its size above y, so it reaches three times as far up
                // as down. Puffs are 0.24 of the length wide and a seventh apart, and so overlap.
                canvas.DrawOval(x + at * length, y - size * 0.5f, length * 0.12f, size, paint);
            }
        }
    }

    /// <summary>Still water from the height on.</summary>
    static void Mirror(SKCanvas canvas, SKBitmap whole, float shore, float strength)
    {
        canvas.Flush();
        // The shader reads this copy while the canvas writes to the bitmap itself.
        using var above = whole.Copy();
        using var scenery = above.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear));
        // A point 100 below the shore reads about 100 above it, shifted by the waves and never
        // from below the shore. Strength scales alpha along with the colour, so the mirror lies
        // half clear over what was painted there before; bright spots keep more of theirs.
        using var builder = SKRuntimeEffect.BuildShader(Water);
        // These names are those in the shader's source and have to change together with it.
        builder.Children["above"] = scenery;
        builder.Uniforms["middle"] = whole.Width / 2f;
        builder.Uniforms["shore"] = shore;
        builder.Uniforms["strength"] = strength;
        using var water = builder.Build();
        using var paint = new SKPaint { Shader = water };
        canvas.DrawRect(0, shore, whole.Width, whole.Height - shore, paint);
    }

    /// <summary>
    /// Outside top and bottom the first and last colours go on. Dithering hides steps in long
    /// gradients. The caller disposes the paint.
    /// </summary>
    SKPaint Vertical(XElement layer, float top, float bottom)
    {
        using var shader = SKShader.CreateLinearGradient(
            new SKPoint(0, top), new SKPoint(0, bottom), [.. style.Colors(layer.Need("colors"))], Stops(layer), SKShaderTileMode.Clamp);
        return new SKPaint { IsAntialias = true, Shader = shader, IsDither = true };
    }

    /// <summary>
    /// Null spreads the colours evenly. If given, there have to be as many stops as colours, parted
    /// by single spaces.
    /// </summary>
    static float[]? Stops(XElement layer) =>
        layer.Text("stops") is { Length: > 0 } stops ? Array.ConvertAll(stops.Split(' '), FieldValues.Number) : null;

    /// <summary>
    /// Takes exactly one number from the source. With a fixed seed, an added, dropped or moved call
    /// therefore changes all that is drawn from it afterwards.
    /// </summary>
    internal static float Between(Random random, float least, float most) => least + (most - least) * random.NextSingle();
}
