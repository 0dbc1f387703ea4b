/*
 * Takes a player's number and sends an application for friendship. The input handler lets digits
 * through and undoes other edits, and the confirm button parses what is left. The window closes on
 * the server's success message, so after a refusal the number is still there to correct.
 */
namespace Client.Features.Social;

[Binding("gui/game_gui.qpk", "win_add_friend")]
public sealed class GGUIMonoAddFriend : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnConfirm;
    public InputField ifFriendId;
}

/// <summary>Applies to a player by their number, and stays until the server has taken the application.</summary>
[Window(EKVUIWndLayer.ADDITION), Node("GQueueAddFriend", NeedEnterLastNode = true)]
public sealed partial class GGUIWndAddFriend : _A_GGUI_Wnd<GGUIMonoAddFriend>
{
    /// <summary>
    /// The last text that passed the digit check, put back when an edit fails it.
    /// </summary>
    string _preInputText = "";

    protected override void _onWndInitDoneQX() => wnd.ifFriendId.Changed += _onChangedInputEvent;

    /// <summary>
    /// Both are emptied together, or a first wrong character would bring back the number from the
    /// previous showing.
    /// </summary>
    protected override void _onShowWndQX() => wnd.ifFriendId.Text = _preInputText = "";

    void _onChangedInputEvent(string text)
    {
        // An empty text passes, so the field can be cleared. After "12", typing "12a" puts "12"
        // back.
        if (text.All(char.IsAsciiDigit))
            _preInputText = text;
        else
            wnd.ifFriendId.Text = _preInputText;
    }

    [Listen(WinMsgType.ON_FRIEND_APPLY_SUCCESS)] void _onAddFriendSuccess() => _doQuitNode();

    [Click("btnConfirm")]
    void _onClickConfirm()
    {
        // Digits can still fail to parse: twenty nines overflow a long and get the same tip as a
        // number that does not exist.
        if (long.TryParse(wnd.ifFriendId.Text, out var cid))
            PlayerFriendComponent.instance.reqApplyForAdd(cid);
        else
            PlayerFriendComponent.Tip(wnd.ifFriendId.Text == "" ? "#1_friend_player_id_empty" : "#1_friend_id_not_exist");
    }
}
