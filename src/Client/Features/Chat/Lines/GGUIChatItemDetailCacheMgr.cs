using System.Numerics;

namespace Client.Features.Chat;

/// <summary>
/// Lends the rows their bubbles and cards, from one pool for each kind and side, and measures lines by the templates alone.
/// </summary>
public sealed class GGUIChatItemDetailCacheMgr : PTBSingleton<GGUIChatItemDetailCacheMgr>
{
    readonly Dictionary<string, (GGUIMonoChatDetail Template, Stack<IChatDetail> Free)> _pools = [];
    readonly Dictionary<IChatDetail, Stack<IChatDetail>> _lent = [];
    SceneObject? _shelf;

    /// <param name="shelf">Unseen; holds what isn't lent, which goes with it.</param>
    public void init(SceneObject shelf) => _shelf = shelf;

    public Vector2 SizeOf(ChatMsgInfo line) => PoolOf(line).Template.SizeOf(line.content!);

    /// <param name="across">Where it hangs from the parent's upper edge: 0 is left, 1 right.</param>
    public IChatDetail Lend(ChatMsgInfo line, UIRect parent, float across)
    {
        var (template, free) = PoolOf(line);
        if (!free.TryPop(out var view))
            view = line.Kind!.MakeView(template.Object.Clone(_shelf).Get<GGUIMonoChatDetail>()!);
        _lent[view] = free;
        var rect = view.Window.getGameObj()!.Rect;
        rect.SetParent(parent, keepWorld: false);
        rect.Anchor(new Vector2(across, 1), new Vector2(across, 1), Vector2.Zero, SizeOf(line));
        _ = view.Window.showWnd();
        view.setShowData(line.isMyMsg, line.content!);
        return view;
    }

    public void TakeBack(IChatDetail? view)
    {
        if (view == null || !_lent.Remove(view, out var free))
            return;
        view.Window.resetWnd();
        view.Window.getGameObj()?.Transform.SetParent(_shelf!.Transform, keepWorld: false);
        free.Push(view);
    }

    public void discard()
    {
        foreach (var view in _pools.Values.SelectMany(static pool => pool.Free).Concat(_lent.Keys))
            view.Window.discard();
        _pools.Clear();
        _lent.Clear();
    }

    (GGUIMonoChatDetail Template, Stack<IChatDetail> Free) PoolOf(ChatMsgInfo line)
    {
        var name = line.Kind!.Template(isLeft: !line.isMyMsg);
        if (_pools.TryGetValue(name, out var pool))
            return pool;
        var template = WindowTemplate.Find("gui/game_gui.qpk", name, "cell").Make(_shelf!);
        template.Active = false;
        return _pools[name] = (template.Get<GGUIMonoChatDetail>()!, []);
    }
}
