using System.Numerics;

namespace Client.UI;

/// <summary>What a cell does with a thing of the list.</summary>
public interface IShows<in T>
{
    void Show(T data);
}

/// <summary>What grids and containers have in common.</summary>
public abstract class ListWnd<TView, TItemMono, TItemWnd>(TView wnd) : _A_GGUI_SubWnd<TView>(wnd)
    where TView : _A_GGUI_BasicUIWndMono where TItemMono : _A_GGUI_BasicUIWndMono where TItemWnd : _ATKVBasicUISubWnd<TItemMono>
{
    protected abstract ScrollView? Scroll { get; }

    public void moveToLeft() => Move(new(0, null));
    public void moveToRight() => Move(new(1, null));
    public void moveToTop() => Move(new(null, 1));
    public void moveToBottom() => Move(new(null, 0));

    /// <param name="rate">0 is the top.</param>
    public void moveToVerticalRate(float rate) => Move(new(null, 1 - rate));

    /// <param name="rate">0 is the right end.</param>
    public void moveToHorizontalRate(float rate) => Move(new(1 - rate, null));

    /// <summary>The logic of a new cell; null for one that isn't wanted.</summary>
    protected virtual TItemWnd? _createItemWnd(TItemMono itemView) => (TItemWnd?)Activator.CreateInstance(typeof(TItemWnd), itemView);

    /// <summary>A copy of the template with its logic.</summary>
    protected TItemWnd? Make(TItemMono template, SceneObject parent)
    {
        var copy = template.Object.Clone(parent);
        copy.Active = true;
        TItemWnd? made = Own(() => _createItemWnd(copy.Get<TItemMono>()!)!);
        if (made == null)
            copy.Destroy();
        return made;
    }

    protected static void Remove(TItemWnd item)
    {
        var gone = item.go;
        item.discard();
        gone.Destroy();
    }

    /// <summary>Says which part of the template is missing.</summary>
    protected void Check(string kind, params ReadOnlySpan<(string Name, Entity? Part)> parts)
    {
        foreach (var (name, part) in parts)
            if (!part.Exists())
            {
                Log.Error($"{kind} {GetType()} 的{name}为空");
                return;
            }
    }

    void Move((float? X, float? Y) place)
    {
        if (!Scroll.Exists())
            return;
        var now = Scroll.NormalizedPosition;
        Scroll.StopMovement();
        Scroll.NormalizedPosition = new Vector2(place.X ?? now.X, place.Y ?? now.Y);
    }
}
