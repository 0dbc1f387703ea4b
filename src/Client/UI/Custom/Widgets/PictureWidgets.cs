namespace Client.UI;

/// <summary>A picture of the game's sheets that is loaded only while it is seen.</summary>
[TemplateComponent]
public sealed class GGUICustomMonoSpriteItemWnd : TemplateWidget
{
    public GSpriteIndex? spriteIndex;
    public Image? imageUIObj;

    protected override void Refresh() => imageUIObj.Show(spriteIndex);
    protected override void Release() => imageUIObj.Show((GSpriteIndex?)null);
}

/// <summary>The same for a picture by itself.</summary>
[TemplateComponent]
public sealed class GGUICustomMonoTextureItemWnd : TemplateWidget
{
    public GTextureIndex? textureIndex;
    public RawImage? textureUIObj;

    protected override void Refresh() => textureUIObj.Show(textureIndex);
    protected override void Release() => textureUIObj.Show((GTextureIndex?)null);
}
