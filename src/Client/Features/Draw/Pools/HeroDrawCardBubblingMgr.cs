using System.Numerics;

namespace Client.Features.Draw;

/// <summary>Gives each bubble that speaks a place by chance where it covers no other, and lets nobody repeat what was just said.</summary>
/// <param name="root">Where silent bubbles wait, and those for which no place is left.</param>
public sealed class HeroDrawCardBubblingMgr(List<UIRect> bullingParent, UIRect root)
{
    /// <summary>What a bubble covers at most.</summary>
    static readonly Vector2 s_size = new(330, 240);

    readonly List<GGUIWndHeroDrawCardBubbling> _bubbles = [];

    /// <summary>To be called while the window binds: they are its parts, and go with it.</summary>
    public void initBubbling(GGUIMonoHeroDrawCardBubbling templateWndMon, int bubblingCount)
    {
        for (var i = 0; i < bubblingCount; i++)
        {
            var mono = templateWndMon.Object.Clone(root.Object).Get<GGUIMonoHeroDrawCardBubbling>()!;
            _bubbles.Add(new(mono) { parent = root, onShowBulling = _onBullingShow, onHideBulling = _onBullingHide });
        }
    }

    public void startBubbling()
    {
        var phrases = new Queue<string>((GRefdataCoreMgr.instance.general?.drawcard_bubbling_list ?? []).Shuffle());
        _bubbles.ForEach(bubble => bubble._startBubbling(phrases));
    }

    public void hideBubbling() => _bubbles.ForEach(static bubble => bubble.hideWnd());

    static void Put(GGUIWndHeroDrawCardBubbling bubble, UIRect place)
    {
        bubble.parent = place;
        bubble.rectTransform.SetParent(place);
        bubble.rectTransform.LocalPosition = Vector3.Zero;
        bubble.rectTransform.LocalScale = Vector3.One;
    }

    void _onBullingShow(GGUIWndHeroDrawCardBubbling bubble)
    {
        var taken = _bubbles.Select(static other => other.parent).OfType<UIRect>().Where(place => place != root).ToList();
        var free = bullingParent.FindAll(place => !taken.Exists(other => Covers(other, place)));
        if (bubble.parent == root && free.Count > 0)
            Put(bubble, free[Random.Shared.Next(free.Count)]);
    }

    static bool Covers(UIRect one, UIRect other)
    {
        var apart = one.LocalPosition - other.LocalPosition;
        return MathF.Abs(apart.X) < s_size.X && MathF.Abs(apart.Y) < s_size.Y;
    }

    void _onBullingHide(GGUIWndHeroDrawCardBubbling bubble) => Put(bubble, root);
}
