namespace Client.Scenes;

/// <summary>The painting that is a page's place. In a wide window it goes on beside the game: <c>&lt;image picture="..." add="Vista"/&gt;</c>.</summary>
[TemplateComponent]
public sealed class Vista : Behaviour
{
    internal Texture? Painting => Object.Get<Image>()?.Sprite?.Texture;

    protected override void OnEnable() => Surroundings.Enter(this);
    protected override void OnDisable() => Surroundings.Leave(this);
}
