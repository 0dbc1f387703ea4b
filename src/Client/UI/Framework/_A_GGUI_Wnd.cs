namespace Client.UI;

/// <summary>Base of the game's windows. Nodes open them, each with arguments of its own; the latest is the one seen.</summary>
public abstract class _A_GGUI_Wnd<T>(EKVUIWndLayer layer) : _ATKVBasicUIWnd<T>(layer), IScreen where T : _A_GGUI_BasicUIWndMono
{
    readonly List<ScreenNode> _nodes = [];
    Task _question = Task.CompletedTask;

    /// <summary>The one whose arguments it shows.</summary>
    protected ScreenNode? Node => _nodes.LastOrDefault();

    async Task IScreen.Enter(ScreenNode node)
    {
        // A node that stands over a view that has gone is entered again, though it was never left.
        var isNew = !_nodes.Remove(node);
        _nodes.Add(node);
        if (isNew)
            await load();
        // It may have been closed, or another may have come, while the window was loading.
        if (getGameObj() == null || Node != node)
            return;
        Log.Guard($"filling {GetType().Name}", node.Fill);
        Choices = node.Choices;
        await showWnd();
    }

    async Task IScreen.Leave(ScreenNode node)
    {
        if (Node == node)
            node.Choices = Choices;
        if (!_nodes.Remove(node))
            return;
        if (_nodes.Count > 0)
            Log.Guard($"filling {GetType().Name}", _nodes[^1].Fill);
        else
            await hideWnd();
        discard();
    }

    protected sealed override void _onWndInitDone()
    {
        OnClick(wnd.mask, _doQuitNode);
        _onWndInitDoneQX();
    }

    protected sealed override void _onShowWnd()
    {
        _question = Task.CompletedTask;
        UILayers.Raise(wnd.Object, wnd.additionLayer);
        _onShowWndQX();
        WinMsg.SendMsg(WinMsgType.ON_WINDOW_SHOW, _monoObjName);
    }

    protected sealed override void _onHideWnd()
    {
        _onHideWndQX();
        WinMsg.SendMsg(WinMsgType.ON_WINDOW_HIDE, _monoObjName);
    }

    protected virtual void _onWndInitDoneQX() { }
    protected virtual void _onShowWndQX() { }
    protected virtual void _onHideWndQX() { }

    /// <summary>The player is done with the window: goes back from the node that opened it.</summary>
    protected virtual void _doQuitNode() => ZRGUIQueueMgr.instance.DoUIRollBackByEscByCheckLastObj(Node);

    /// <summary>
    /// Asks the server, and closes the window when the answer is good. After any other it stays, with all that was typed.
    /// Until then nothing else is asked.
    /// </summary>
    protected void CloseWhenGood(Func<Task<bool>> ask)
    {
        if (_question.IsCompleted)
            scope.Run(() => _question = Close(Node));

        async Task Close(ScreenNode? node)
        {
            if (await ask())
                ZRGUIQueueMgr.instance.forceCloseNode(node);
        }
    }
}

/// <summary>Base of the windows that must open before the game's own bundles are there. No node opens them.</summary>
public abstract class _A_ZR_PGUI_Wnd<T>(EKVUIWndLayer layer) : _ATKVBasicUIWnd<T>(layer) where T : _AKVBasicUIWndMono
{
    protected override KVLuaManager? _luaMgr => null;

    protected override void _onShowWnd() => UILayers.Raise(wnd.Object, wnd.additionLayer);
}

/// <summary>Base of the game's parts of windows.</summary>
public abstract class _A_GGUI_SubWnd<T>(T wnd) : _ATKVBasicUISubWnd<T>(wnd) where T : _AKVBasicUIWndMono;

/// <summary>Base of pages and panels that have a template of their own but stand in another window.</summary>
public abstract class _A_GGUI_PrefabSubWnd<T>(SceneObject parent) : _ATKVBasicLoadPrefabSubUIWnd<T>(parent) where T : _A_GGUI_BasicUIWndMono
{
    protected sealed override void _onWndInitDone()
    {
        OnClick(wnd.mask, _doQuitNode);
        _onWndInitDoneQX();
    }

    protected sealed override void _onShowWnd() => _onShowWndQX();

    protected virtual void _onWndInitDoneQX() { }
    protected virtual void _onShowWndQX() { }

    /// <summary>A click on its mask. Most leave it to the window around them.</summary>
    protected virtual void _doQuitNode() { }
}
