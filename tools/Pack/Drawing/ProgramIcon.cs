using System.Xml.Linq;
using Engine;
using SkiaSharp;

namespace Pack.Drawing;

/// <summary>
/// Draws the sign of the program: a golden hall on red lacquer. Small sizes have a plainer hall, or nothing of it would be left.
/// </summary>
static class ProgramIcon
{
    const int MostOfPlain = 32;

    /// <summary>In a square of 100.</summary>
    const string Hall = """
        M31 14L25 9L27 17L31 19H69L73 17L75 9L69 14ZM33 22H67C70 30 76 35 84 38L83 42H17L16 38C24 35 30 30 33 22Z
        M25 45H75V49H25ZM22 52H78C82 59 88 64 97 67L95 72H5L3 67C12 64 18 59 22 52Z
        M15 75H22V88H15ZM31 75H38V88H31ZM62 75H69V88H62ZM78 75H85V88H78ZM43 88V80C43 75 57 75 57 80V88ZM8 91H92V97H8Z
        """;

    /// <summary>In a square of 16, so that its edges meet those of pixels.</summary>
    const string PlainHall = "M5 2H11V3H5ZM4.5 4H11.5C12 6 13 7 15 7.5V9H13V12H11V9H9V12H7V9H5V12H3V9H1V7.5C3 7 4 6 4.5 4ZM2 13H14V14H2Z";

    static readonly int[] s_sides = [16, 20, 24, 32, 40, 48, 64, 128, 256];

    /// <summary>Where the program is compiled with it, and its window finds it.</summary>
    static string FileIn(WorkTree tree) => Path.Combine(tree.Packed, "palace.ico");

    /// <summary>Leaves the file alone where it stays the same, or the program would be compiled anew.</summary>
    public static void Write(WorkTree tree)
    {
        var (file, icon) = (FileIn(tree), Draw(new Style(tree.Read("theme.xml"))));
        if (!File.Exists(file) || !File.ReadAllBytes(file).AsSpan().SequenceEqual(icon))
            SafeFile.Write(file, icon);
    }

    /// <summary>All sizes as a file of icons, in which each is a PNG.</summary>
    static byte[] Draw(Style style)
    {
        const int Head = 6, Entry = 16;
        var pictures = s_sides.Select(side => Draw(style, side)).ToArray();
        using var bytes = new MemoryStream();
        using var file = new BinaryWriter(bytes);
        Array.ForEach<short>([0, 1, (short)pictures.Length], file.Write);
        var place = Head + Entry * pictures.Length;
        foreach (var (side, picture) in s_sides.Zip(pictures))
        {
            // 256 is written as 0.
            Array.ForEach<byte>([(byte)side, (byte)side, 0, 0], file.Write);
            Array.ForEach<short>([1, 32], file.Write);
            Array.ForEach<int>([picture.Length, place], file.Write);
            place += picture.Length;
        }
        Array.ForEach(pictures, file.Write);
        return bytes.ToArray();
    }

    static byte[] Draw(Style style, int side)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(side, side, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        if (side <= MostOfPlain)
            DrawPlain(canvas, style, side);
        else
            DrawRich(canvas, style, side);
        return bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }

    static void DrawPlain(SKCanvas canvas, Style style, int side)
    {
        canvas.Scale(side / 16f);
        using var tile = Shapes.Make("round", new SKRect(0, 0, 16, 16), 3);
        using var hall = SKPath.ParseSvgPathData(PlainHall);
        using var paint = new SKPaint { IsAntialias = true, Color = style.Ramp("vermilion").At(0.4f) };
        canvas.DrawPath(tile, paint);
        paint.Color = style.Ramp("gold").At(0.85f);
        canvas.DrawPath(hall, paint);
    }

    static void DrawRich(SKCanvas canvas, Style style, int side)
    {
        canvas.Scale(side / 100f);
        var area = new SKRect(1, 1, 99, 99);
        using (var rim = Shapes.Make("round", area, 21))
            Relief.Draw(canvas, rim, style.Ramp("gold"), 5);
        using (var tile = Shapes.Make("round", SKRect.Inflate(area, -5, -5), 16))
        {
            using var dark = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 1.5f, Color = style.Ramp("gold").At(0) };
            canvas.DrawPath(tile, dark);
            Relief.Draw(canvas, tile, style.Ramp("vermilion"), 2, 0.5f);
        }
        using var hall = SKPath.ParseSvgPathData(Hall);
        hall.Transform(SKMatrix.CreateScale(0.78f, 0.78f, 50, 53));
        using (var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 2))
        using (var shadow = new SKPaint { IsAntialias = true, MaskFilter = soft, Color = style.Color("black") })
        {
            canvas.Translate(0, 2);
            canvas.DrawPath(hall, shadow);
            canvas.Translate(0, -2);
        }
        Relief.Draw(canvas, hall, style.Ramp("gold"), 4, 0.4f);
    }
}
