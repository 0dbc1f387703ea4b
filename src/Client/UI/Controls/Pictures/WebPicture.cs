namespace Client.UI;

/// <summary>
/// Shows a picture of the web on the image beside it, and holds it only as long. Until it has come it takes no room.
/// </summary>
public sealed class WebPicture : Behaviour
{
    const int MostBytes = 8 << 20, LongestSide = 4096;

    Sprite? _shown;
    int _wishes;

    /// <param name="address">Null for none.</param>
    /// <returns>Whether it is there now. It isn't where another one was wanted meanwhile.</returns>
    public async Task<bool> Show(string? address)
    {
        var wish = ++_wishes;
        Put(null);
        if (address == null)
            return false;
        try
        {
            var picture = await RemoteFile.Read(address, MostBytes, RemoteFile.Patience);
            var sprite = Whole(await Texture.Decode(address, picture, LongestSide));
            if (wish == _wishes && this.Exists())
            {
                Put(sprite);
                return true;
            }
            sprite.Release();
        }
        catch (Exception fault)
            when (fault is HttpRequestException or IOException or InvalidDataException or ArgumentException or OperationCanceledException)
        {
            Log.Warning($"The picture {address}: {fault.Message}");
        }
        return false;
    }

    protected override void OnDestroy()
    {
        _shown?.Release();
        _shown = null;
    }

    static Sprite Whole(Texture texture)
    {
        var sprite = new Sprite { Name = texture.Name, Texture = texture, Area = new Rect(0, 0, texture.Width, texture.Height) };
        sprite.Hold(texture);
        sprite.Retain();
        return sprite;
    }

    void Put(Sprite? sprite)
    {
        Object.Get<Image>()?.Sprite = sprite;
        Object.Active = sprite != null;
        _shown?.Release();
        _shown = sprite;
    }
}
