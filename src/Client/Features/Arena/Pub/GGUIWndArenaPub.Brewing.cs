/*
 * Drives the brewing as a single loop on the window's scope. Brew takes queued purchases first and
 * turns to Combine only when the queue is empty; the loop ends when Combine returns false. Window
 * messages feed it from outside: Bought fills the queue and starts the loop, and Combined
 * completes the task that Combine is waiting for. While _isBrewing is set, no second loop starts,
 * and buying and the cellar are blocked.
 */
namespace Client.Features.Arena;

// What was bought is shown, and then each three alike become a better one, until none are left. Hiding the window ends it all.
partial class GGUIWndArenaPub
{
    [Part] GGUIWndWineItem monoItemLeft, monoItemCenter, monoItemRight;

    readonly Queue<(List<Common_WineInfo> Wines, bool IsOne)> _bought = [];
    TaskCompletionSource<long>? _combined;
    PubHost? _host;
    Scope? _stirring;
    bool _isBrewing;

    public void playStirAnim(bool play) => _host?.Stir(play);

    public void startCompose()
    {
        // A purchase that arrives during the brewing needs no new loop, because the running one
        // looks at the queue again on every turn.
        if (!_isBrewing && !scope.IsEnded)
            scope.Run(Brew);
    }

    [Listen(WinMsgType.ON_ARENA_WINE_GET)]
    void Bought(List<long> ids)
    {
        var bought = ids.Select(Wines.getWineByUniqueId).OfType<Common_WineInfo>();
        var wines = bought.Select(static wine => GGUIWndWineItem.Kind(wine.wineId)).ToList();
        // Ids that the component doesn't know were dropped above, and an empty rest isn't queued,
        // so Serve can rely on wines[0]. IsOne goes by the ids received, not by the wines found.
        if (wines.Count > 0)
            _bought.Enqueue((wines, ids.Count == 1));
        startCompose();
    }

    [Listen(WinMsgType.ON_ARENA_WINE_COMPOSE)] void Combined(long uniqueId) => _combined?.TrySetResult(uniqueId);
    [Click] void btnSkipCompose() => _stirring?.Skip();

    async Task Brew()
    {
        _isBrewing = true;
        try
        {
            // With two purchases queued and one combination possible, the turns are Serve, Serve,
            // Combine (true), Combine (false), and then it ends.
            while (await (_bought.TryDequeue(out var bought) ? Serve(bought.Wines, bought.IsOne) : Combine()))
            {
            }
        }
        finally
        {
            // Must also run when a wait is broken off or fails; otherwise the flag would stay set
            // and block the buttons and every later start.
            _isBrewing = false;
        }
    }

    async Task<bool> Serve(List<Common_WineInfo> wines, bool isOne)
    {
        if (isOne)
            await Stir(material: null);
        await Present(isOne ? new GQueueArenaPubBuy1Result(wines[0], false) : new GQueueArenaPubBuy10Result(wines));
        return true;
    }

    /// <returns>Whether a better wine was made.</returns>
    async Task<bool> Combine()
    {
        var kind = Wines.getCanComposeWineId();
        if (kind == 0)
            return false;
        // Created before the request goes out, so that the answer finds a task to complete.
        _combined = new();
        Wines.reqCombineWine(kind);
        if (Wines.getWineByUniqueId(await scope.Of(_combined.Task)) is not { } better)
            return false;
        if (wnd.animCompose != null)
            await Stir(GGUIWndWineItem.Kind(kind));
        await Present(new GQueueArenaPubBuy1Result(GGUIWndWineItem.Kind(better.wineId), true));
        return true;
    }

    /// <param name="material">Three of it whirl into the cauldron first.</param>
    async Task Stir(Common_WineInfo? material)
    {
        // Kept in a field so that btnSkipCompose can reach the waits of this stirring; the using
        // ends the scope when the method is left.
        _stirring = scope.Inner();
        using var stirring = _stirring;
        stirring.TakeBackKey(btnSkipCompose);
        ShowBrewing(true);
        // A null material, as for a single purchase, empties the three bottles.
        foreach (var bottle in new[] { monoItemLeft, monoItemCenter, monoItemRight })
            bottle.setItemId(material);
        if (material != null)
        {
            wnd.animCompose?.Play(wnd.composetName);
            await stirring.Wait(wnd.fDelayComposeTime);
        }
        playStirAnim(true);
        await stirring.Wait(wnd.fComposeTime);
        playStirAnim(false);
        ShowBrewing(false);
    }

    async Task Present(_AZRUIQueueBaseNode result)
    {
        result.Open();
        await scope.Of(result.Closed);
        // It was there before, but under the result.
        Button.Renew(wnd.btnBuy.Rect);
    }

    void ShowBrewing(bool isOn)
    {
        wnd.animCompose?.Stop();
        wnd.animCompose?.Rewind(wnd.composetName);
        wnd.listComposeShow.ShowIf(isOn);
        wnd.listComposeHide.ShowIf(!isOn);
    }
}
