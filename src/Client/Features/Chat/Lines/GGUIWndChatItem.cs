/*
 * Turns chat lines into the rows of a list. ChatItemData.Of builds the rows, HeightOf measures one
 * from the templates without needing a view, and Show fills it with a bubble or card borrowed from
 * GGUIChatItemDetailCacheMgr. The row holds that loan until it is refilled or hidden. Rows compare
 * by value, which lets the message grid find known heights again.
 */
namespace Client.Features.Chat;

/// <summary>A row of the list: a line, or without one the time of the line below it.</summary>
public sealed record ChatItemData(int msgTime, ChatMsgInfo? msgInfo = null)
{
    /// <summary>The rows from the top down, with a time at the start and after each silence.</summary>
    /// <param name="lines">The newest first.</param>
    public static IEnumerable<ChatItemData> Of(IEnumerable<ChatMsgInfo> lines, int silence)
    {
        int? last = null;
        foreach (var line in lines.Reverse().Where(static line => line.IsShown))
        {
            // Silence counts from the previous shown line, not from the last time row. With
            // silence 300, lines at 100, 350 and 700 get a time above 100 and 700 only; a gap of
            // exactly 300 gets none.
            if (last == null || line.msgTime - last > silence)
                yield return new(line.msgTime);
            last = line.msgTime;
            yield return new(line.msgTime, line);
        }
    }
}

public sealed class GGUIMonoChatItem : _A_GGUI_BasicUIWndMono
{
    public SceneObject goTime;
    public Label txtTime;
    public float timeHeight;
    public GGUIMonoChatItemContent monoLeft, monoRight;

    /// <summary>For lines that are shown without their sender.</summary>
    public UIRect objParent;

    public float HeightOf(ChatItemData row)
    {
        if (row.msgInfo is not { } line)
            return timeHeight;
        var detail = GGUIChatItemDetailCacheMgr.instance.SizeOf(line).Y;
        var body = line.isMyMsg ? monoRight : monoLeft;
        // With heightBase 120 and heightWithoutDetail 50, a detail of 40 leaves the row at 120 and
        // one of 100 makes it 150.
        return line.flag == EMsgFlag.ALLIANCE ? detail : Math.Max(body.heightBase, body.heightWithoutDetail + detail);
    }
}

[Window]
public sealed partial class GGUIWndChatItem : _A_GGUI_SubWnd<GGUIMonoChatItem>, IShows<ChatItemData>, IGridItem
{
    [Part] GGUIWndChatItemContent monoLeft, monoRight;

    IChatDetail? _detail;

    public void Show(ChatItemData row)
    {
        _pushBackAll();
        var line = row.msgInfo;
        var side = line?.isMyMsg == true ? monoRight : monoLeft;
        var body = line?.flag == EMsgFlag.NORMAL ? side : null;
        wnd.goTime.Active = line == null;
        monoLeft.go.Active = body == monoLeft;
        monoRight.go.Active = body == monoRight;
        if (line == null)
        {
            wnd.txtTime.Text = TimeUtil.getChatTime(row.msgTime);
            return;
        }
        var details = GGUIChatItemDetailCacheMgr.instance;
        if (body == null)
        {
            _detail = details.Lend(line, wnd.objParent, 0.5f);
            return;
        }
        body.setShowData(line);
        _detail = details.Lend(line, body.wnd.detailParent, line.isMyMsg ? 1 : 0);
    }

    public void showGridItem(int index) => _ = showWnd();
    public void resetGridItem() => _ = hideWnd();

    protected override void _onHideWnd() => _pushBackAll();

    void _pushBackAll()
    {
        GGUIChatItemDetailCacheMgr.instance.TakeBack(_detail);
        // Once back in the pool the view may be lent to another row, and a second TakeBack from
        // here would pull it away from that one.
        _detail = null;
    }
}
