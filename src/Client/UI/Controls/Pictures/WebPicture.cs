namespace Client.UI;

/// <summary>Shows a picture of the web on the image beside it, and holds it only as long. Until it has come nothing is seen.</summary>
public sealed class WebPicture : Behaviour
{
    const int MostBytes = 8 << 20, LongestSide = 4096;

    Sprite? _shown;
    int _wishes;

    public async void Show(string address)
    {
        var wish = ++_wishes;
        Put(null);
        try
        {
            var picture = await RemoteFile.Read(address, MostBytes, RemoteFile.Patience);
            var sprite = Whole(await Texture.Decode(address, picture, LongestSide));
            if (wish == _wishes)
                Put(sprite);
            else
                sprite.Release();
        }
        catch (Exception fault) when (fault is HttpRequestException or IOException or InvalidDataException or ArgumentException or OperationCanceledException)
        {
            Log.Warning($"The picture {address}: {fault.Message}");
        }
    }

    protected override void OnDestroy()
    {
        _wishes++;
        Put(null);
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
        if (Object.Get<Image>() is { } image)
            (image.Sprite, image.Enabled) = (sprite, sprite != null);
        _shown?.Release();
        _shown = sprite;
    }
}
