namespace Client.Resources;

/// <summary>A picture for the developers' interface whose borders, in pixels, keep their size.</summary>
public sealed record KVSquaredTextureObj(Texture? texture, int leftBoard, int rightBoard, int topBoard, int bottomBoard);

/// <summary>Draws such a picture into areas of any size.</summary>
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

    public SquaredTextureObj(Texture? texture, int boardSize = 0) =>
        _source = texture == null ? null : new(texture, boardSize, boardSize, boardSize, boardSize);

    /// <summary>To be called while the interface is drawn. Without a texture nothing is seen.</summary>
    public void GUIDraw(Rect drawRect)
    {
        if (_source is not { texture: { } texture } source)
            return;
        ReadOnlySpan<float> x = [0, source.leftBoard, drawRect.Width - source.rightBoard, drawRect.Width];
        ReadOnlySpan<float> y = [0, source.topBoard, drawRect.Height - source.bottomBoard, drawRect.Height];
        ReadOnlySpan<float> u = [0, source.leftBoard, texture.Width - source.rightBoard, texture.Width];
        ReadOnlySpan<float> v = [0, source.topBoard, texture.Height - source.bottomBoard, texture.Height];
        for (var column = 0; column < 3; column++)
            for (var row = 0; row < 3; row++)
                if (x[column + 1] > x[column] && y[row + 1] > y[row])
                    DebugGui.Current.Picture(
                        new Rect(drawRect.X + x[column], drawRect.Y + y[row], x[column + 1] - x[column], y[row + 1] - y[row]), texture,
                        new(u[column] / texture.Width, v[row] / texture.Height, u[column + 1] / texture.Width, v[row + 1] / texture.Height), Color.White);
    }
}
