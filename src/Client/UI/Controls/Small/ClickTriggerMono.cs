namespace Client.UI;

/// <summary>An area that takes the pointer and isn't seen.</summary>
[TemplateComponent]
public sealed class ClickTriggerMono : Graphic
{
    public ClickTriggerMono() => IsHit = true;

    public override void Draw(UIPainter painter) { }
}
