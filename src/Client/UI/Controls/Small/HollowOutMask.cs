using System.Numerics;

namespace Client.UI;

/// <summary>A veil with a hole that follows its target. Only there the player can click.</summary>
[TemplateComponent]
public sealed class HollowOutMask : Graphic, IHitFilter
{
    /// <summary>Without one all is covered.</summary>
    public UIRect? target;

    public HollowOutMask() => IsHit = true;

    /// <summary>Whether what the hole shows has gone. Then the veil lifts, or nothing could be clicked again.</summary>
    bool HasLostTarget => target is not null && !(target.Exists() && target.Object.ActiveInHierarchy);

    public void SetTarget(UIRect? rectangle) => target = rectangle;

    public override void Draw(UIPainter painter)
    {
        if (HasLostTarget)
            return;
        var all = Rect.LocalRect;
        if (target?.BoundsIn(Rect).Intersect(all) is not { IsEmpty: false } hole)
        {
            painter.Quad(all, null, Color);
            return;
        }
        Fill(all.Min, new(all.Right, hole.Y));
        Fill(new(all.X, hole.Top), all.Max);
        Fill(new(all.X, hole.Y), new(hole.X, hole.Top));
        Fill(new(hole.Right, hole.Y), new(all.Right, hole.Top));

        void Fill(Vector2 min, Vector2 max) => painter.Quad(Engine.Rect.FromCorners(min, max), null, Color);
    }

    bool IHitFilter.LetsThrough(Vector2 point) => !HasLostTarget && target?.IsAt(point) != true;
}
