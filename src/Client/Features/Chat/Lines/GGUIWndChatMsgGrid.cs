namespace Client.Features.Chat;

public sealed class GGUIMonoChatMsgGrid : _TGGUIMonoCustomHeightVerticalGrid<GGUIMonoChatItem>
{
    /// <summary>So near to the bottom the view follows a new line.</summary>
    public float bottomCheckPosition = 100;

    /// <summary>Otherwise a new line takes the view along from anywhere.</summary>
    public bool useKeepItemView = true;
}

/// <summary>The lines of a channel or a conversation. A short list hangs from the top, a long one stands on the bottom.</summary>
public sealed class GGUIWndChatMsgGrid(GGUIMonoChatMsgGrid view) : CustomHeightGrid<ChatItemData, GGUIWndChatItem>(view)
{
    Dictionary<ChatItemData, float> _heights = [];
    Func<IEnumerable<ChatMsgInfo>?> _lines = static () => null;
    bool _isAtTop;

    /// <summary>The player wants to read further back.</summary>
    public event Action? ReachedTop;

    /// <summary>The newest line is what a player comes back for.</summary>
    protected override bool IsFoundAsLeft => false;

    bool Stands => alignment == CustomHeightVerticalGridChildAlignment.Down;

    /// <summary>Shows the newest of them.</summary>
    /// <param name="lines">Asked again at each <see cref="Update"/>.</param>
    public void setShowData(Func<IEnumerable<ChatMsgInfo>?> lines)
    {
        _lines = lines;
        Show(Rows());
    }

    /// <summary>The lines have changed. Who reads further up isn't disturbed.</summary>
    public void Update()
    {
        var follows = !view.useKeepItemView || Stands && !_isAtTop && view.Content!.AnchoredPosition.Y > -view.bottomCheckPosition;
        Show(Rows(), keepsPlace: !follows);
    }

    public override void frameRefresh()
    {
        base.frameRefresh();
        var isLong = view.Content!.Height > view.scrollRect.Viewport!.Height;
        if (setAlignment(isLong ? CustomHeightVerticalGridChildAlignment.Down : CustomHeightVerticalGridChildAlignment.Up))
            base.frameRefresh();
    }

    protected override void _onWndInitDone() => HeightOf = row => _heights[row];

    protected override void Listen()
    {
        base.Listen();
        foreach (var message in (WinMsgType[])[WinMsgType.ON_GET_SHIELD_LIST, WinMsgType.ON_ADD_SHIELD, WinMsgType.ON_REMOVE_SHIELD])
            On(message, _ => Update());
        view.scrollRect.Scrolled += WatchTop;
        scope.Token.Register(() => view.scrollRect.Scrolled -= WatchTop);
    }

    List<ChatItemData>? Rows()
    {
        if (_lines() is not { } lines)
            return null;
        var rows = ChatItemData.Of(lines, GRefdataCoreMgr.instance.general!.chat_show_msg_time_space).ToList();
        _heights = rows.ToDictionary(
            static row => row,
            row => _heights.TryGetValue(row, out var known) ? known : view.itemTemplate.HeightOf(row));
        return rows;
    }

    void WatchTop()
    {
        // A wheel can't pull past the end, so in a long list it is enough to come there.
        var wasAtTop = _isAtTop;
        _isAtTop = Scrolled < (Stands ? 1 : -1);
        if (_isAtTop && !wasAtTop)
            ReachedTop?.Invoke();
    }
}
