namespace Client.UI;

/// <summary>A sprite on an image.</summary>
public abstract class SpriteHolder : PictureHolder<Sprite>
{
    public Image? image => Object.Get<Image>();

    protected override Material? Look { set => image?.Material = value; }

    protected override void Put(Sprite? picture)
    {
        if (image is not { } target)
            return;
        target.Sprite = picture;
        // An image without a sprite is a plain area.
        target.Enabled = picture != null;
    }
}

/// <summary>A sprite of the game.</summary>
public sealed class GuiWndSprite : SpriteHolder
{
    protected override _ATKVObjCore<Sprite> Core => GSpriteResObjCore.instance;
}

/// <summary>A sprite that is there before the game's bundles.</summary>
public sealed class ZRPGuiWndSprite : SpriteHolder
{
    protected override _ATKVObjCore<Sprite> Core => PSpriteResObjCore.instance;
}

/// <summary>A sprite that stands in the 3D world.</summary>
public sealed class GGUIWndSpriteRenderer : PictureHolder<Sprite>
{
    static readonly Color s_grey = new(0.45f, 0.45f, 0.45f);

    public Billboard? spriteRenderer => Object.Get<Billboard>();

    protected override _ATKVObjCore<Sprite> Core => GSpriteResObjCore.instance;
    protected override Material? Look { set => spriteRenderer?.Tint = value == null ? Color.White : s_grey; }

    protected override void Put(Sprite? picture) => spriteRenderer?.Sprite = picture;
}

/// <summary>A whole texture on a raw image.</summary>
public abstract class TextureHolder : PictureHolder<Texture>
{
    public RawImage? rawImage => Object.Get<RawImage>();

    protected override Material? Look { set => rawImage?.Material = value; }

    protected override void Put(Texture? picture) => rawImage?.Texture = picture;

    protected override void OnWaiting() => rawImage.StandIn(PTBPLoginCommonInfo.instance.obj.defaultTexture);
}

/// <summary>A texture of the game, or one that a camera draws into.</summary>
public sealed class GGuiWndTexture : TextureHolder
{
    protected override _ATKVObjCore<Texture> Core => GTextureResObjCore.instance;

    /// <summary>Its owner frees it.</summary>
    public void setTexture(Texture? renderTexture)
    {
        discardTexture();
        Put(renderTexture);
    }
}

/// <summary>A texture that differs between regions.</summary>
public sealed class ZRAGuiWndTexture : TextureHolder
{
    protected override _ATKVObjCore<Texture> Core => ATextureResObjCore.instance;
}
