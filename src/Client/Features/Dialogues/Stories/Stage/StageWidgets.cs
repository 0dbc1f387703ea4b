using System.Numerics;

namespace Client.Features.Dialogues;

/// <summary>A pool of the small windows that rise in a story's column.</summary>
sealed class StageWidgets<TWidget, TMono>(CommonAssetPathInfo template, UIRect parent, Func<TMono, TWidget> make)
    : _ACommonAssetUICacheController<TWidget, TMono>(template, parent.Object, maxCacheCount: 5)
    where TWidget : _ATKVBasicUISubWnd<TMono> where TMono : _AKVBasicUIWndMono
{
    /// <summary>One that is shown, with its upper edge so far above that of the column's area.</summary>
    public TWidget? Take(float y, float height)
    {
        var widget = popItem();
        widget?.rectTransform.Anchor(
            new Vector2(0.5f, 1),
            new Vector2(0.5f, 1),
            new Vector2(0, y),
            new Vector2(Parent!.Rect.Width, height));
        _ = widget?.showWnd();
        return widget;
    }

    public void TakeBackAll()
    {
        while (usedItemList.Count > 0)
            pushBackCacheItem(usedItemList[^1]);
    }

    protected override TWidget _createWndByMono(TMono mono) => make(mono);
}

/// <summary>How they move. A wait ends with its scope.</summary>
static class StageMotions
{
    public static Task Rise(this Window widget, float seconds, float distance)
    {
        var rect = widget.getGameObj()!.Rect;
        var arrived = new TaskCompletionSource();
        var goal = rect.AnchoredPosition + new Vector2(0, distance);
        if (seconds <= 0)
        {
            rect.AnchoredPosition = goal;
            return Task.CompletedTask;
        }
        Tween.MoveAnchored(rect, goal, seconds).In(widget.scope).OnComplete(arrived.SetResult);
        return widget.scope.Of(arrived.Task);
    }

    /// <param name="seconds">0 is the length of the clip; without that clip there is no wait.</param>
    public static async Task Play(this Scope scope, ClipPlayer player, string clip, float seconds)
    {
        if (player.Has(clip) && player.Play(clip))
            await scope.Wait(seconds < 0.001f ? player.LengthOf(clip) : seconds);
    }
}
