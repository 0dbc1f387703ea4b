/*
 * Keeps what the dialogs of rewards share: a grid of messages, the claim and the callback on
 * closing. A derived dialog turns its rewards into ExploreMsg rows and passes them to Show, which
 * needs the grid made in _onWndInitDoneQX. It then decides itself when to call Claim, onClearDate
 * or Closed.
 */
using Client.Features.Alliance;

namespace Client.Features.Explore;

public class GGUIMonoExploreMsgDialog : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public _TKVCNVMonoGridWnd<GGUIMonoExploreMsgItem> monoGrid;
}

/// <param name="Id">By which its rewards are claimed.</param>
public sealed record ExploreMsg(long Id, string Title, string Content, List<Common_ItemInfo> Rewards);

/// <summary>Base of the dialogs that list what expeditions and raids have brought.</summary>
public abstract class ExploreMsgDialog<T>(EKVUIWndLayer layer) : _A_GGUI_Wnd<T>(layer) where T : GGUIMonoExploreMsgDialog
{
    Grid<ExploreMsg, GGUIWndExploreMsgItem> _grid = null!;
    IEnumerable<ExploreMsg> _messages = [];

    protected Action? Closed { get; private set; }

    /// <param name="messages">Read again for each claim, since the opener may have emptied their list.</param>
    protected void Show(IEnumerable<ExploreMsg> messages, Action? closed)
    {
        _messages = messages;
        Closed = closed;
        _grid.Show(messages);
    }

    /// <summary>
    /// Takes the ids from the opener's list as it stands now, not as it stood when the rows were
    /// drawn.
    /// </summary>
    protected void Claim() => AllianceComponent.instance.ReqDrawMsgReward(_messages.Select(static one => one.Id));

    /// <summary>
    /// The claim must go before the callback: if the callback empties the list first, no ids are
    /// left to send.
    /// </summary>
    protected void onClearDate()
    {
        Claim();
        Closed?.Invoke();
    }

    protected override void _onWndInitDoneQX() => _grid = new(wnd.monoGrid);
}

public sealed class GGUIMonoExploreMsgItem : _TKVCNVMonoGridItem
{
    public Label txtTitle, txtContent;
    public GGUIMonoGetItemGrid monoRewardGrid;
}

[Window]
public sealed partial class GGUIWndExploreMsgItem : ListCell<ExploreMsg, GGUIMonoExploreMsgItem>
{
    [Part] GGUIWndGetItemGrid monoRewardGrid;

    protected override void Show(ExploreMsg message)
    {
        wnd.txtTitle.Text = message.Title;
        wnd.txtContent.Text = message.Content;
        monoRewardGrid.showItemList(message.Rewards);
    }
}
