namespace Client.Features.Tutorial;

/// <summary>Turns what points here from the lower right to the other side where the canvas has no room for it.</summary>
[TemplateComponent]
public sealed class GuideHand : Behaviour, ILateUpdate
{
    const float Reach = 150;

    public void LateUpdate()
    {
        var tip = Rect.BoundsIn(UIRoot.Current.Rect).Center;
        var canvas = UIRoot.Current.Rect.LocalRect;
        Rect.LocalScale = new(tip.X + Reach > canvas.Right ? -1 : 1, tip.Y - Reach < canvas.Y ? -1 : 1, 1);
    }
}
