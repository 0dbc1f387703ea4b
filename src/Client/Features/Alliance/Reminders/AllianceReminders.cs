/*
 * Opens the pending reminders as dialogs, strictly one at a time. TellOutsider and TellMember list
 * the candidates with their ids, Tell queues those that exist, and Next opens the first. Each
 * dialog is given an action to run when it ends, which normally marks the reminder as read and
 * calls Next again, until the queue is empty.
 */
namespace Client.Features.Alliance;

/// <summary>
/// Tells what has happened while the player wasn't looking, one thing after another, as long as a view is seen. The server
/// keeps each until it has been read.
/// </summary>
public sealed class AllianceReminders(Scope view)
{
    /// <summary>
    /// Make builds the dialog only when its turn comes, and is given the action that must run when
    /// the dialog ends.
    /// </summary>
    readonly Queue<(long Id, Func<Action, _AZRUIQueueBaseNode> Make)> _due = [];
    /// <summary>
    /// The main node at the time of creation. Next compares it with the current one to see whether
    /// the player is still on the same page.
    /// </summary>
    readonly _AZRUIQueueBaseNode? _host = ZRGUIQueueMgr.instance.tryGetLastMainNode();
    /// <summary>
    /// Stays 0 for an outsider, and then matches nothing that was queued, since ids of 0 are
    /// filtered out.
    /// </summary>
    long _passwordId;
    bool _isTelling;

    static AllianceComponent Alliances => AllianceComponent.instance;

    public void TellOutsider(GS2GC_023_021_RetAllRemindMsg all) =>
        Tell((all.dissolveMsg.msgId, then => Box(all.dissolveMsg, then)), (all.byKickedMsg.msgId, then => Box(all.byKickedMsg, then)));

    public void TellMember(GS2GC_023_021_RetAllRemindMsg all, AllianceInfo alliance)
    {
        _passwordId = all.passwordMsg.msgId;
        Tell(
            (all.passedMsg.msgId, then => new GQueueAllianceJoinSuc(alliance, then)),
            (all.dissolveMsg.msgId, then => Box(all.dissolveMsg, then)),
            (all.byKickedMsg.msgId, then => Box(all.byKickedMsg, then)),
            (all.transferMsg.msgId, then => Box(all.transferMsg, then)),
            (all.allianceUpLevelMsg.msgId, static then => new GQueueAllianceLevelUpgradeTip(then)),
            (all.positionUpdateMsg.msgId, then => new GQueueAlliancePositionUpdateTip(all.positionUpdateMsg, then)),
            (_passwordId, then => new GQueueAllianceSetPassword(_passwordId, then)),
            (all.announceMsg.msgId, then => new GQueueAllianceAnnounceMsg(all.announceMsg.allianceAnnounce ?? "", then)),
            (all.flameMsg.msgId, then => new GQueueAllianceFtetFlameMsg(all.flameMsg.flameLevel, then)),
            (all.lastWeekFlameMsg.msgId, then => new GQueueAllianceFeteLastFlameMsg(all.lastWeekFlameMsg.flameLevel, then)));
    }

    /// <summary>
    /// The read request goes out when the dialog ends, not when it opens, so a reminder whose
    /// dialog was never opened remains unread.
    /// </summary>
    static Action Read(long id, Action then) => () =>
    {
        Alliances.ReqSetReadRemindMsg(id);
        then();
    };

    static MesNode Box(Common_AllianceRemindByKickedMsg news, Action then) =>
        Box(AllianceViews.WithPenalty("#1_alliance_be_kick_tip", news.allianceLeaderName.AsTyped()), then);
    static MesNode Box(Common_AllianceRemindDissolveMsg news, Action then) =>
        Box(AllianceViews.WithPenalty("#1_alliance_be_dissolve_tip", news.allianceName.AsTyped()), then);
    static MesNode Box(Common_AllianceRemindTransferMsg news, Action then) =>
        Box(Text("#1_alliance_transfer_tip", news.transferName.AsTyped(), news.byTransferName.AsTyped()), then);
    static MesNode Box(string text, Action then) => new GUIAddQueueWndMes_OneBtnNode(text, Text("#1_ok"), then);

    void Tell(params (long Id, Func<Action, _AZRUIQueueBaseNode> Make)[] all)
    {
        // A batch that arrives while another is being told is dropped whole; otherwise the same
        // reminders could be queued twice.
        if (_isTelling)
            return;
        // An id of 0 means that there is no such reminder.
        foreach (var one in all.Where(static one => one.Id != 0))
            _due.Enqueue(one);
        Next();
    }

    /// <summary>A dialog also ends when its view is closed under it; the rest then waits for the next visit.</summary>
    void Next() => view.Run(async () =>
    {
        // On an empty queue this yields false and an id of 0, so the flag falls and nothing opens.
        // With two reminders, Next runs three times: two dialogs, then the end.
        _isTelling = _due.TryDequeue(out var one);
        await view.NextFrame();
        // Checked after a frame has passed, so that a page closing along with the dialog is
        // noticed. If the page has changed, the chain stops here.
        if (one.Id != 0 && ZRGUIQueueMgr.instance.tryGetLastMainNode() == _host)
            one.Make(one.Id == _passwordId ? Next : Read(one.Id, Next)).Open();
    });
}
