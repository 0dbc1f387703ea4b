namespace Client.Scenes;

/// <summary>
/// A painting, or the picture of a stage. If it fills a page it is that page's place, and in a wide window it goes on beside the game:
/// <c>&lt;image picture="..." add="Vista"/&gt;</c>.
/// </summary>
[TemplateComponent]
public sealed class Vista : Behaviour
{
    /// <summary>Of the frame's height: below a place a page may have a bar.</summary>
    const float LeastHeight = 0.8f;

    /// <summary>Null while it shows no place.</summary>
    internal Texture? Picture => FillsPage ? Object.Get<Image>()?.Sprite?.Texture ?? StagePicture : null;

    Texture? StagePicture => Object.Get<RawImage>()?.Texture is { IsOpaque: true } seen ? seen : null;

    bool FillsPage
    {
        get
        {
            var frame = UIRoot.Current.Rect.LocalRect.Size;
            var own = Object.Rect.BoundsIn(UIRoot.Current.Rect).Size;
            return own.X >= frame.X && own.Y >= frame.Y * LeastHeight;
        }
    }

    protected override void OnEnable() => Surroundings.Enter(this);
    protected override void OnDisable() => Surroundings.Leave(this);
}
