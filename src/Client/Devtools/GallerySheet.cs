/*
 * Takes a screenshot of each gallery page in each language and lays them out on numbered PNG
 * sheets. The constructor works out the grid, takes over the input as World.Current.Hand and shows
 * the first page. Play then moves on call by call: wait until the page has settled, photograph it,
 * clear it, wait again, show the next. The languages of one page come one after another before the
 * next page, and Dispose gives the input back.
 */
using SkiaSharp;

namespace Client.Devtools;

/// <summary>Photographs every window of the gallery in each language, side by side on sheets of a readable size.</summary>
public sealed class GallerySheet : IInputSource, IDisposable
{
    const int Margin = 12, Caption = 24, Side = 1000;

    /// <summary>Of a picture, in pixels.</summary>
    const float Area = 270 * 480;

    /// <summary>Long enough for a window to come in, or to go; the frames count where each takes long.</summary>
    const double ShowTime = 1;
    const int ShowFrames = 30;

    static readonly SKColor s_ground = new(0xFF202020);

    readonly Gallery _gallery;
    readonly string _path;
    readonly int _columns, _rows, _width, _height;
    readonly SKBitmap _sheet;
    readonly SKCanvas _canvas;
    /// <summary>
    /// NaN means that the wait for the present page has not begun.
    /// </summary>
    double _shownAt = double.NaN;
    /// <summary>
    /// The frame in which the last page was cleared, or -1 while a page is shown.
    /// </summary>
    long _shownFrame, _clearedFrame = -1;
    int _next;
    int _language, _sheets;

    /// <param name="path">Of the pictures, which are numbered.</param>
    public GallerySheet(Gallery gallery, string path)
    {
        _gallery = gallery;
        _path = path;
        gallery.ShowsBar = false;
        var screen = World.Current.Device.ScreenSize;
        // Keeps the screen's proportions at a fixed area: 1080 x 1920 gives 270 x 480, and so 3
        // columns and 2 rows.
        _width = (int)MathF.Sqrt(Area * screen.X / screen.Y);
        _height = (int)(Area / _width);
        (_columns, _rows) = (Math.Max(1, Side / _width), Math.Max(1, Side / _height));
        // Each column holds one picture per language. With 3 columns, 2 rows and 2 languages the
        // sheet is 3 * 2 * 282 + 12 = 1704 wide and 2 * 516 + 12 = 1044 high.
        _sheet = new SKBitmap(
            _columns * Gallery.Languages.Count * (_width + Margin) + Margin,
            _rows * (_height + Caption + Margin) + Margin);
        _canvas = new SKCanvas(_sheet);
        _canvas.Clear(s_ground);
        World.Current.Hand = this;
        Show();
    }

    public bool IsDone { get; private set; }

    public void Play(Input input)
    {
        // A page may need some frames to go, so the next one is held back for 30 after clearing.
        if (IsDone || _clearedFrame >= 0 && Time.Frame - _clearedFrame < ShowFrames)
            return;
        if (_clearedFrame >= 0)
            Show(_next);
        // The clock starts anew for as long as the loading window is up, so that window is not
        // what gets photographed.
        if (double.IsNaN(_shownAt) || GGUIWndMainLoading.instance.isShow)
        {
            _shownAt = Time.Real;
            _shownFrame = Time.Frame;
        }
        if (Time.Real - _shownAt < ShowTime || Time.Frame - _shownFrame < ShowFrames)
            return;
        Add(World.Current.Device.Screenshot());
        _shownAt = double.NaN;
        // The page moves on only after its last language; until then _next stays and the same page
        // is opened again.
        if (++_language == Gallery.Languages.Count)
        {
            _language = 0;
            _next++;
        }
        IsDone = _next == _gallery.Pages.Count;
        // A sheet is written when its last place has all languages, or at the very end, when it
        // may be partly empty.
        if (IsDone || _language == 0 && _next % (_columns * _rows) == 0)
            Write();
        _gallery.Clear();
        _clearedFrame = Time.Frame;
    }

    public void Dispose()
    {
        _canvas.Dispose();
        _sheet.Dispose();
        World.Current.Hand = null;
    }

    void Show(int index = 0)
    {
        GameSetting.instance.setCurrentLanguage(Gallery.Languages[_language]);
        _gallery.Show(index);
        _clearedFrame = -1;
    }

    void Add(byte[] png)
    {
        // The place on the present sheet. With 6 places of 3 columns, page 10 has place 4: column
        // 1, row 1. Its second language then lies at left 12 + 3 * 282 = 858 and top 12 + 516 =
        // 528.
        var place = _gallery.Index % (_columns * _rows);
        var left = Margin + (place % _columns * Gallery.Languages.Count + _language) * (_width + Margin);
        var top = Margin + place / _columns * (_height + Caption + Margin);
        using var picture = SKImage.FromEncodedData(png);
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
        using var font = new SKFont(SKTypeface.Default, 15);
        // The name stands once, above the picture in the first language.
        if (_language == 0)
            _canvas.DrawText(_gallery.Pages[_gallery.Index].Name, left, top + 16, SKTextAlign.Left, font, paint);
        _canvas.DrawImage(
            picture,
            SKRect.Create(left, top + Caption, _width, _height),
            new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear),
            paint);
    }

    void Write()
    {
        _canvas.Flush();
        using var png = _sheet.Encode(SKEncodedImageFormat.Png, 100);
        // The ending of the path is replaced by the number: sheets.png becomes sheets-1.png, then
        // sheets-2.png.
        SafeFile.Write($"{Path.ChangeExtension(_path, null)}-{++_sheets}.png", png.AsSpan());
        _canvas.Clear(s_ground);
    }
}
