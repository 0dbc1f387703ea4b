/*
 * Turns a child shared in a chat message into a proposal that can be answered there. MarriageKind
 * decodes the payload and makes the view, and ChooseCandidate queues a notice that opens the
 * selection window.
 */
using Client.Features.Chat;

namespace Client.Features.Marriage;

[ChatContent(EMsgType.MARRIAGE_ADULT)]
public sealed class MarriageKind : ChatKind
{
    public override BaseChatContent Decode(ChatPayload payload) => new MarriageAdultChatContent(payload);
    public override string Template(bool isLeft) => "chat_proposal";
    public override IChatDetail MakeView(GGUIMonoChatDetail view) =>
        new GGUIWndChatItemContentAdultChild((GGUIMonoChatItemContentAdultChild)view);
}

/// <summary>A proposal that has been announced in the chat.</summary>
public sealed class MarriageAdultChatContent(ChatPayload payload)
    : ProposalChatContent(payload, ChatBytes.Read<Common_MsgShareAdult>(payload.Bytes))
{
    public override bool HasCandidates => Candidates.Count > 0;

    /// <summary>
    /// A LOVE_PROPOSE is meant for one child, which must still have the status LOVE; other
    /// proposals are matched by the asker's title and image. The list is worked out at each read,
    /// so HasCandidates follows changes in the player's children.
    /// </summary>
    List<AdultInfo> Candidates => proposeEnum == EAdultProposeMsgEnum.LOVE_PROPOSE
        ? PlayerAdultComponent.instance.Of(EAdultAllianceStatus.LOVE).FindAll(one => one.Id == assignAdultId)
        : PlayerAdultComponent.instance.CandidatesFor(adult.titleRef, adult.imageRef);

    public override string getMiniViewContent() => Text("#1_chat_marriage_request", new PlainText(adult.Standing));
    public override void ChooseCandidate() => ZRUINoticeMgr.instance.addDealer(new NoticeDealer_AdultMarrySelectInfo(this, Candidates));
}
