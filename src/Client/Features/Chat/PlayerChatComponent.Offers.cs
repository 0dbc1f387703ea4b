/*
 * Sends the checks and confirmations for proposals in the chat and applies the answers to the line
 * they belong to. An answer carries an id and a kind, by which Proposal finds the content among
 * the listed lines. Entering the public channel also asks for the state of its boxes.
 */
namespace Client.Features.Chat;

// Lines that can be taken up: hunting boxes and proposals.
partial class PlayerChatComponent
{
    public void reqCheckAdultMatchState(EAdultProposeMsgEnum kind, long proposeId, long adultId) =>
        Send(new GC2GS_025_003_ReqCheckAdultPropose(proposeId, kind, adultId));

    public void reqConfirmAdultMatchState(EAdultProposeMsgEnum kind, long proposeId, long adultId) =>
        Send(new GC2GS_025_004_ReqConfirmAdultPropose(proposeId, kind, adultId));

    /// <summary>The player has opened the channel.</summary>
    internal void Entered(EChatSessionType type)
    {
        if (type == EChatSessionType.US_SINGLE)
            AskForBoxStates(getMsgList(type));
    }

    [Handles(OwnErrors = true)]
    internal void retCheckServerPropose(GS2GC_025_003_RetCheckAdultPropose msg) =>
        Proposal(msg.proposeId, msg.proposeEnum)?.setCanMarry(msg.errCode == 0);

    [Handles(OwnErrors = true)]
    internal void retConfirmServerPropose(GS2GC_025_004_RetConfirmAdultPropose msg)
    {
        // The line may have left the lists before the answer came, and the answer is then dropped.
        if (Proposal(msg.proposeId, msg.proposeEnum) is not { } proposal)
            return;
        proposal.setCanMarry(msg.errCode == 0);
        // The lack of a candidate is told first, whatever the error code. ChooseCandidate is
        // reached when there are candidates and ServerError.Show returns false.
        if (!proposal.HasCandidates)
            CenterTip.Show("#1_adult_match_no_child");
        else if (!ServerError.Show(msg.errCode))
            proposal.ChooseCandidate();
    }

    /// <summary>
    /// Id and kind must both match. The public lines are searched before the private ones, and the
    /// first match is taken.
    /// </summary>
    ProposalChatContent? Proposal(long id, EAdultProposeMsgEnum kind) =>
        getMsgList(EChatSessionType.US_SINGLE)
            .Concat(_private.Lines)
            .Select(static line => line.content)
            .OfType<ProposalChatContent>()
            .FirstOrDefault(one => (one.proposeId, one.proposeEnum) == (id, kind));
}
