/*
 * Joins the server's answers about shared boxes to the lines that show them. LoadOpenedBoxes
 * prepares the saved ids and the handler for draws; BoxOf then gives each id its one BoxInfo.
 * Answers first update the saved ids and then the BoxInfo, because the lines read the saved ids
 * when they refresh.
 */
using Client.Features.Hunting;
using static Client.Features.Hunting.HuntingBoxChatContent;

namespace Client.Features.Chat;

// The hunting boxes among the lines.
partial class PlayerChatComponent
{
    /// <summary>One for each id, however often its line is read.</summary>
    readonly Dictionary<long, BoxInfo> _boxes = [];

    /// <summary>Told the box, its state, who drew what, how many draws are left, and how it went.</summary>
    public event Action<long, BoxOpenType, List<Common_HuntingBoxDrawInfo>, long, EHuntingBoxType>? onGainHuntingBox;

    /// <summary>
    /// Made on first use, which fixes the account id in its key; so the account must be known by
    /// then.
    /// </summary>
    public ChatHuntingBoxSaver huntingBoxSaver => field ??= new();

    public void reqGainHuntingBox(long uniqueId) => Send(new GC2GS_025_002_ReqGainHuntingBox(uniqueId));

    internal BoxInfo BoxOf(Common_MsgShareBox record)
    {
        if (!_boxes.TryGetValue(record.uniqueId, out var box))
        {
            // The saved ids are asked only when the box is first met. Later changes come through
            // the BoxInfo itself.
            box = new(record, huntingBoxSaver.isOpenedBox(record.uniqueId));
            _boxes[record.uniqueId] = box;
        }
        return box;
    }

    [Handles]
    internal void retGainHuntingBox(GS2GC_025_002_RetGainHuntingBox msg)
    {
        // Being out of draws says nothing about the box, so it stays closed and can be tried
        // again. Every other outcome, refusals included, marks it as done.
        if (msg.boxType != EHuntingBoxType.FAIL_NOTIMES)
            huntingBoxSaver.addOpenedBox(msg.uniqueId);
        onGainHuntingBox?.Invoke(msg.uniqueId, BoxOpenType.CLOSE, msg.drawList, msg.leftDrawTimes, msg.boxType);
    }

    [Handles(OnError = true)]
    internal void retShareBoxState(GS2GC_024_008_RetShareBoxState msg)
    {
        // Only boxes that are empty and have been read in a line are touched. The whole list is
        // passed on below in any case.
        foreach (var state in msg.boxList)
            if (state.isAllOpen && _boxes.TryGetValue(state.uniqueId, out var box))
            {
                huntingBoxSaver.addOpenedBox(box.uniqueId);
                box._setBoxAllOpen();
            }
        WinMsg.SendMsg(WinMsgType.ON_HUNTING_BOX_REQUEST, msg.boxList);
    }

    void LoadOpenedBoxes()
    {
        huntingBoxSaver.init();
        // Adds a handler at each call, so a second call would show every result twice.
        onGainHuntingBox += (id, state, draws, left, outcome) =>
        {
            if (!_boxes.TryGetValue(id, out var box))
                return;
            // Comes before the notice, since the result window reads everything from the box. An
            // id that no line has brought is dropped above.
            box.Take(state, draws, left, outcome);
            if (outcome == EHuntingBoxType.FAIL_NOTIMES)
                CenterTip.Show("#1_hunting_box_type_limit");
            else
                ZRUINoticeMgr.instance.addDealer(new NodeNotice(() => new GQueueAddNodeGainHuntingBox(box)));
        };
    }

    void AskForBoxStates(IReadOnlyList<ChatMsgInfo> lines)
    {
        // Boxes saved as opened need no question, as their lines already show them open. If none
        // is left, nothing is sent.
        List<long> unopened = [.. lines.Select(static line => line.content).OfType<HuntingBoxChatContent>()
            .Select(static content => content.boxInfo.uniqueId).Where(id => !huntingBoxSaver.isOpenedBox(id))];
        if (unopened.Count > 0)
            Send(new GC2GS_024_008_ReqShareBoxState(unopened));
    }
}
