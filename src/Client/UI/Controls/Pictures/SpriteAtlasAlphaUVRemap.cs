namespace Client.UI;

/// <summary>Tells the shading of an image which part of the texture its sprite takes up: "_UVRect", from the upper left corner.</summary>
[TemplateComponent]
public sealed class SpriteAtlasAlphaUVRemap : Behaviour, ILateUpdate
{
    Sprite? _told;

    public void LateUpdate()
    {
        if (Object.Get<Image>() is not { Sprite: { } sprite } image || sprite == _told)
            return;
        _told = sprite;
        // One of its own, since the others show other sprites.
        var material = new Material { Shading = image.Material?.Shading ?? Shading.Plain };
        var uv = sprite.Uv;
        (material.Values["_UVRect.x"], material.Values["_UVRect.y"]) = (uv.X, uv.Y);
        (material.Values["_UVRect.z"], material.Values["_UVRect.w"]) = (uv.Z - uv.X, uv.W - uv.Y);
        image.Material = material;
    }
}
