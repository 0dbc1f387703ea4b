using SkiaSharp;

namespace Client.Devtools;

/// <summary>Photographs every window of the gallery and puts the pictures on one sheet.</summary>
public sealed class GallerySheet : IInputSource, IDisposable
{
    const int Width = 270, Margin = 12, Caption = 24;

    /// <summary>Long enough for a window to come in.</summary>
    const double ShowTime = 0.7;

    readonly Gallery _gallery;
    readonly string _path;
    readonly int _columns, _height;
    readonly SKBitmap _sheet;
    readonly SKCanvas _canvas;
    double _shownAt = double.NaN;

    public GallerySheet(Gallery gallery, string path)
    {
        (_gallery, _path) = (gallery, path);
        gallery.ShowsBar = false;
        var count = gallery.Pages.Count;
        var screen = World.Current.Device.ScreenSize;
        _height = (int)(Width * screen.Y / screen.X);
        _columns = (int)Math.Ceiling(Math.Sqrt(count * 2.0));
        var rows = (count + _columns - 1) / _columns;
        _sheet = new SKBitmap(_columns * (Width + Margin) + Margin, rows * (_height + Caption + Margin) + Margin);
        _canvas = new SKCanvas(_sheet);
        _canvas.Clear(new SKColor(0xFF202020));
        World.Current.Hand = this;
    }

    public bool IsDone { get; private set; }

    public void Play(Input input)
    {
        if (IsDone)
            return;
        if (double.IsNaN(_shownAt))
            _shownAt = Time.Real;
        if (Time.Real - _shownAt < ShowTime)
            return;
        Add(World.Current.Device.Screenshot());
        _shownAt = double.NaN;
        if (_gallery.Index + 1 < _gallery.Pages.Count)
        {
            _gallery.Show(_gallery.Index + 1);
            return;
        }
        _canvas.Flush();
        using var png = _sheet.Encode(SKEncodedImageFormat.Png, 100);
        SafeFile.Write(_path, png.AsSpan());
        IsDone = true;
    }

    public void Dispose()
    {
        _canvas.Dispose();
        _sheet.Dispose();
        World.Current.Hand = null;
    }

    void Add(byte[] png)
    {
        var left = Margin + _gallery.Index % _columns * (Width + Margin);
        var top = Margin + _gallery.Index / _columns * (_height + Caption + Margin);
        using var picture = SKImage.FromEncodedData(png);
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
        using var font = new SKFont(SKTypeface.Default, 15);
        _canvas.DrawText(_gallery.Pages[_gallery.Index].Name, left, top + 16, SKTextAlign.Left, font, paint);
        _canvas.DrawImage(picture, SKRect.Create(left, top + Caption, Width, _height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), paint);
    }
}
