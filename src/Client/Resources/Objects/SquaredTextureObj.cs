namespace Client.Resources;

/// <summary>A picture for the developers' interface whose borders, in pixels, keep their size.</summary>
public sealed record KVSquaredTextureObj(Texture? texture, int leftBoard, int rightBoard, int topBoard, int bottomBoard);

/// <summary>Draws such a picture into areas of any size, while the interface is drawn. Without a texture nothing is seen.</summary>
public sealed class SquaredTextureObj
{
    readonly KVSquaredTextureObj? _source;

    public SquaredTextureObj(KVSquaredTextureObj? source)
    {
        if (source?.texture == null)
            Log.Error("Init SquaredTextureObj use a Null KVSOSquaredTextureObj");
        else
            _source = source;
    }

    public SquaredTextureObj(Texture? texture, int boardSize = 0) : this(texture, boardSize, boardSize, boardSize, boardSize) { }

    public SquaredTextureObj(Texture? texture, int left, int right, int top, int bottom) =>
        _source = new(texture, left, right, top, bottom);

    /// <summary>The borders are shares of the texture.</summary>
    public SquaredTextureObj(Texture? texture, float boardScale) : this(texture, boardScale, boardScale, boardScale, boardScale) { }

    /// <inheritdoc cref="SquaredTextureObj(Texture, float)"/>
    public SquaredTextureObj(Texture? texture, float left, float right, float top, float bottom) =>
        _source =
            texture == null
                ? null
                : new(
                    texture, (int)(texture.Width * left), (int)(texture.Width * right),
                    (int)(texture.Height * top), (int)(texture.Height * bottom));

    public void GUIDraw(Rect drawRect) => GraphicsDraw(drawRect);

    public void GraphicsDraw(Rect drawRect)
    {
        if (_source != null)
            GraphicsSquaredDraw(drawRect, _source.texture, _source.leftBoard, _source.rightBoard, _source.topBoard, _source.bottomBoard);
    }

    /// <param name="middle">What is stretched, in shares of the picture from its upper left corner.</param>
    public static void GUISquaredDraw(Rect drawRect, Texture? pic, Rect middle)
    {
        if (pic != null)
            GraphicsSquaredDraw(
                drawRect, pic, middle.X * pic.Width, (1 - middle.Max.X) * pic.Width,
                middle.Y * pic.Height, (1 - middle.Max.Y) * pic.Height);
    }

    /// <summary>The borders are pixels.</summary>
    public static void GraphicsSquaredDraw(Rect drawRect, Texture? pic, float left, float right, float top, float bottom)
    {
        if (pic == null)
            return;
        ReadOnlySpan<float> x = [0, left, drawRect.Width - right, drawRect.Width];
        ReadOnlySpan<float> y = [0, top, drawRect.Height - bottom, drawRect.Height];
        ReadOnlySpan<float> u = [0, left / pic.Width, 1 - right / pic.Width, 1];
        ReadOnlySpan<float> v = [0, top / pic.Height, 1 - bottom / pic.Height, 1];
        for (var column = 0; column < 3; column++)
            for (var row = 0; row < 3; row++)
                if (x[column + 1] > x[column] && y[row + 1] > y[row])
                    DebugGui.Current.Picture(
                        new Rect(drawRect.X + x[column], drawRect.Y + y[row], x[column + 1] - x[column], y[row + 1] - y[row]), pic,
                        new(u[column], v[row], u[column + 1], v[row + 1]), Color.White);
    }
}
