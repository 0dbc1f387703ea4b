/*
 * Joins a picker of the player's children to a view of the couple, with two ways in. Answer
 * accepts a proposal from the chat, shows the asker as partner and checks payment by the asker's
 * title. Propose sends a new proposal to a player, with no partner shown and payment by the
 * child's own title.
 */
namespace Client.Features.Marriage;

[Binding("gui/game_gui.qpk", "win_chat_marriage")]
public sealed class GGUIMonoAdultMarrySelectInfo : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public GGUIMonoAdultCouple monoCouple;
    public GGUIMonoAdultPicker monoPicker;
}

/// <summary>Chooses the child that answers a proposal in the chat, or that is proposed to a player whose card is open.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndAdultMarrySelectInfo : _A_GGUI_Wnd<GGUIMonoAdultMarrySelectInfo>
{
    [Part] GGUIWndAdultCouple monoCouple;
    [Part] GGUIWndAdultPicker monoPicker;

    static PlayerAdultComponent Adults => PlayerAdultComponent.instance;

    [Node("GQueueAddNodeAdultMarrySelectInfo", Type = EZRUIQueueNodeType.MAIN, ClosesWith = EFunctionType.ADULT)]
    public void Answer(MarriageAdultChatContent adultChatContent, List<AdultInfo> adultList)
    {
        var other = adultChatContent.adult;
        // Must be set before Offer, which describes the first child at once and would otherwise
        // reach an earlier handler or none.
        monoPicker.Described = adult => monoCouple.Show(adult, new(other));
        monoPicker.Offer(other.id, adultList, _ => other.titleRef, (adult, cost) => CloseWhenGood(async () =>
        {
            var isMarried = await Adults.Accept(adultChatContent.proposeEnum, cost, adult.Id, other.id);
            // Only a successful answer closes the proposal in the chat; after a failure its
            // content stays as it was.
            if (isMarried)
                adultChatContent.setCanMarry(false);
            return isMarried;
        }));
    }

    [Node("GQueueAddNodePlayerMarrySelectInfo", Type = EZRUIQueueNodeType.MAIN, ClosesWith = EFunctionType.ADULT)]
    public void Propose(long targetCid, List<AdultInfo> adultList)
    {
        monoPicker.Described = adult => monoCouple.Show(adult);
        monoPicker.Offer(targetCid, adultList, static adult => adult.ChildTitleRefObj, (adult, cost) =>
            CloseWhenGood(() => Adults.reqPlayerAssignMarry(adult.Id, targetCid, cost, isShare: false)));
    }
}

/// <summary>
/// The children are fixed when the notice is made, while the node is built only when the lambda
/// runs.
/// </summary>
public sealed class NoticeDealer_AdultMarrySelectInfo(MarriageAdultChatContent chatContent, List<AdultInfo> adultList)
    : NodeNotice(() => new GQueueAddNodeAdultMarrySelectInfo(chatContent, adultList));
