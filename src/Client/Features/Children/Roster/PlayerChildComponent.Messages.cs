/*
 * Sends the requests about children and takes in what the server says of them. Most answers are
 * only passed on as window messages. Whole records go through Keep, which finds or adds the child
 * by id, fills it and refreshes the badges; only then are the windows told. The countdown answer
 * clears IsReqTime, which AskForDueHearts has set, so that the child can be asked for again.
 */
namespace Client.Features.Children;

// The answers tell only how it went: children change by the pushes that come before them.
partial class PlayerChildComponent
{
    const double SecondsAfterRefusal = 30;

    public Task<bool> reqSetName(long childId, string name) => Ask(new GC2GS_015_001_ReqSetName(childId, name));
    public void reqAddSeat(int curSeat) => Send(new GC2GS_015_002_ReqAddSeat(curSeat));
    public void ReqAction(long childId, long stateId, long actionId) => Send(new GC2GS_015_003_ReqAction(childId, stateId, actionId));
    public void ReqAkeyAction() => Send(new GC2GS_015_004_ReqAkeyAction());
    public void ReqAkeyRecovery() => Send(new GC2GS_015_005_ReqAkeyRecovery());
    public Task<bool> reqChgName(long childId, string name) => Ask(new GC2GS_015_006_ReqChgName(childId, name));
    public void reqChildTitle(long childId) => Send(new GC2GS_015_007_ReqChildTitle(childId));
    public void reqChildVitalityLeftMs(long childId) => Send(new GC2GS_015_008_ReqChildVitalityLeftMs(childId));
    public void reqRecovery(long childId) => Send(new GC2GS_015_009_ReqRecovery(childId));

    [Handles] internal static void OnNamed(GS2GC_015_001_RetSetName msg) => WinMsg.SendMsg(WinMsgType.ON_CHILD_RENAME_RET);
    [Handles] internal static void OnTrained(GS2GC_015_003_RetAction msg) => WinMsg.SendMsg(WinMsgType.ON_CHILD_ACTION, msg);
    [Handles] internal static void OnAllTrained(GS2GC_015_004_RetAkeyAction msg) => WinMsg.SendMsg(WinMsgType.ON_AKEY_CHILD_ACTION, msg);
    [Handles] internal static void OnAllRecovered(GS2GC_015_005_RetAkeyRecovery msg) => WinMsg.SendMsg(WinMsgType.ON_CHILD_RECOVERY_RET);
    [Handles] internal static void OnTitled(GS2GC_015_007_RetChildTitle msg) => WinMsg.SendMsg(WinMsgType.ON_CHILD_TITLE_SUCCEED, msg);
    /// <summary>
    /// The same message as for recovering all, so a listener can't tell the two apart by it.
    /// </summary>
    [Handles] internal static void OnRecovered(GS2GC_015_009_RetRecovery msg) => WinMsg.SendMsg(WinMsgType.ON_CHILD_RECOVERY_RET);
    [Handles] internal void OnChanged(GS2GC_015_052_OnChildChg msg) => onUpdateChild(msg.child);

    /// <summary>Only a whole record brings hearts.</summary>
    [Handles] internal void OnVitalityChg(GS2GC_015_053_OnChildVitalityChg msg) => getChildInfo(msg.id)?.updateLeftMs(msg.leftMs);

    [Handles]
    public void onRetChildList(GS2GC_002_011_RetChildrenList msg)
    {
        // The list replaces what was there: a child missing from it is gone, and its order becomes
        // the order kept here.
        _children.Clear();
        msg.childrenList.ForEach(onUpdateChild);
        setInitDone();
        // Keep refreshes the badges for each child, but an empty list never gets there; this call
        // covers that case too.
        QXTask.doInNextUpdate(RefreshBadges);
    }

    public void onUpdateChild(Common_Child? told)
    {
        if (told == null)
            return;
        Keep(told);
        WinMsg.SendMsg(WinMsgType.ON_CHILD_CHANGE, told.id);
    }

    [Handles]
    internal void onRetAddChild(GS2GC_015_050_OnChildAdd msg)
    {
        // An id that is already known updates its child instead of adding a second one.
        Keep(msg.child);
        WinMsg.SendMsg(WinMsgType.ON_ADD_CHILD, msg.child.id);
        // FunctionLock listens to this and checks its function again.
        WinMsg.SendMsg(WinMsgType.CUSTOM_RELOAD);
    }

    [Handles]
    internal void onRetRemoveChild(GS2GC_015_051_OnChildRemove msg)
    {
        // Windows hear of a removal only if the id was in the list.
        if (_children.RemoveAll(child => child.id == msg.id) > 0)
            WinMsg.SendMsg(WinMsgType.ON_REMOVE_CHILD, msg.id);
        RefreshBadges();
    }

    /// <summary>A refusal may not name its child, so all who wait ask again after a pause.</summary>
    [Handles(OnError = true)]
    internal void OnChildVitalityLeftMsRet(GS2GC_015_008_RetChildVitalityLeftMs msg)
    {
        // The new countdown must be in place by now. With the old one still overdue, the next tick
        // would ask again.
        if (msg.errCode == 0)
            getChildInfo(msg.childId)?.IsReqTime = false;
        else
            scope.Run(async () =>
            {
                // Until then the flags stay set; otherwise the timer would repeat a refused
                // request every second.
                await scope.Wait(SecondsAfterRefusal);
                _children.ForEach(static child => child.IsReqTime = false);
            });
    }

    void Keep(Common_Child told)
    {
        if (getChildInfo(told.id) is not { } child)
        {
            child = new();
            _children.Add(child);
        }
        // The badge count reads name, vitality and period, so the record has to be taken in before
        // the refresh.
        child.onUpdateChild(told);
        RefreshBadges();
    }
}
