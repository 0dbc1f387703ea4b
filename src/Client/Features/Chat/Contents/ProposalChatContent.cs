/*
 * Holds a marriage offer made in the chat and draws it as a card with a button to accept. The
 * content outlives a single showing and keeps the server's verdict in canMarry, while the card is
 * pooled and shows one content at a time. On each show the card draws the verdict held so far,
 * asks PlayerChatComponent unless the offer was already turned down, and redraws when setCanMarry
 * raises the event.
 */
namespace Client.Features.Chat;

/// <summary>What the chat needs to know of a line that offers a grown child in marriage.</summary>
public abstract class ProposalChatContent(ChatPayload payload, Common_MsgShareAdult record) : BaseChatContent(payload)
{
    public event Action? onCanMarryStateChg;

    public ShareChatContent.AdultInfo adult { get; } = new(record);
    public long proposeId { get; } = record.proposeId;
    public EAdultProposeMsgEnum proposeEnum { get; } = record.proposeEnum;
    public long AssignCid { get; } = record.assignCid;
    public long assignAdultId { get; } = record.assignAdultId;
    public bool canMarry { get; private set; }

    /// <summary>The server has been asked whether the offer stands.</summary>
    public bool isChecked { get; set; }

    /// <summary>The player has a child that would do.</summary>
    public abstract bool HasCandidates { get; }

    /// <summary>Lets the player choose among them.</summary>
    public abstract void ChooseCandidate();

    /// <summary>
    /// Listeners hear of changes only. As canMarry starts out false, a first answer of false raises
    /// nothing, and the card stays as Show drew it.
    /// </summary>
    public void setCanMarry(bool value)
    {
        if (canMarry == value)
            return;
        canMarry = value;
        onCanMarryStateChg?.Invoke();
    }
}

[Binding("gui/game_gui.qpk", "chat_proposal")]
public sealed class GGUIMonoChatItemContentAdultChild : GGUIMonoChatDetail
{
    public Label txtName, txtAttribution, txtTalentName;
    public Image imgIcon;
    public SceneObject btnMarriage;
    public List<SceneObject> listCanMarryTip = [], listDefaultGo = [], listNormalGo = [];
}

/// <summary>The card of a proposal. While the offer stands, it asks again each time it is shown.</summary>
[Window]
public sealed partial class GGUIWndChatItemContentAdultChild : ChatDetail<ProposalChatContent, GGUIMonoChatItemContentAdultChild>
{
    /// <summary>
    /// False too while Content is null, since a null id compared with 0 gives false. setShowData
    /// fills Content before it calls Show.
    /// </summary>
    bool HasChild => Content?.adult.id > 0;

    protected override void Show(ProposalChatContent content)
    {
        KVCNVCommon.setGameObjEnable(wnd.listNormalGo, HasChild);
        KVCNVCommon.setGameObjEnable(wnd.listDefaultGo, !HasChild);
        if (!HasChild)
            return;
        var adult = content.adult;
        wnd.txtName.Text = adult.name;
        wnd.txtAttribution.Text = Text("#1_marriage_request_attribute", adult.attrSum.ToLargeString());
        wnd.txtTalentName.Text = adult.Standing;
        wnd.imgIcon.Show(adult.imageRef?.child_icon);
        _onCanMarryStateChg();
        // Asked and still false means no further request and no subscription. A true verdict is
        // asked for again, as it may have lapsed since.
        if (content is { isChecked: true, canMarry: false })
            return;
        content.isChecked = true;
        content.onCanMarryStateChg += _onCanMarryStateChg;
        // The handler must go when the scope ends; otherwise the content would keep redrawing a
        // pooled card that has moved on to another line.
        scope.Token.Register(() => content.onCanMarryStateChg -= _onCanMarryStateChg);
        PlayerChatComponent.instance.reqCheckAdultMatchState(content.proposeEnum, content.proposeId, adult.id);
    }

    void _onCanMarryStateChg()
    {
        var canMarry = Content?.canMarry == true;
        KVCNVCommon.setGameObjEnable(wnd.listCanMarryTip, canMarry);
        wnd.btnMarriage.Grey(!canMarry);
    }

    [Click]
    void btnMarriage()
    {
        if (HasChild)
            PlayerChatComponent.instance.reqConfirmAdultMatchState(Content!.proposeEnum, Content.proposeId, Content.adult.id);
        else
            CenterTip.Show("#1_chat_marrage_child_empty_data");
    }
}
