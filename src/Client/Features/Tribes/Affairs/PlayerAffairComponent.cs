/*
 * Keeps the player's current affair as the server tells it, and sends the player's requests.
 * Replies are stored first and then announced through window messages, so listeners can read the
 * new state from the properties. retAffairInfo replaces the whole state, onCurDecreeUpdated only
 * the decree, and onAffairFinished turns the last decree into a verdict once the decree window has
 * played out its changes.
 */
namespace Client.Features.Tribes;

/// <summary>The affair that lies before the player, and its decree.</summary>
[PlayerComponent(EPlayerCompType.DECREE, "affairComp")]
public sealed partial class PlayerAffairComponent : _AZRBasicPlayerComponent
{
    /// <summary>An answer was refused.</summary>
    public event Action? Refused;

    public bool IsOpen { get; private set; }

    /// <summary>Its talk has been heard.</summary>
    public bool IsDlgSkiped { get; private set; }
    public long TribeId { get; private set; }
    public long PlotId { get; private set; }
    public int PlotDescIndex { get; private set; }
    /// <summary>
    /// Replaced as a whole, both by a full report and after an answer.
    /// </summary>
    public Common_AffairDecreeInfo? CurDecreeInfo { get; private set; }

    /// <summary>Until the day's count begins anew, as of the server's last word.</summary>
    public long TimeToNextRefreshSec { get; private set; }

    /// <summary>The decree as it was before the last answer, and that answer.</summary>
    public Common_AffairDecreeInfo? lastSelectDecreeInfo { get; private set; }
    public bool lastSelectResult { get; private set; }

    /// <summary>
    /// Is 0 while the player's level has no row, which leaves no affairs for the day.
    /// </summary>
    public static int DailyMost => ZRPlayer.instance.playerInfo.curLevelRef?.affair_max_times ?? 0;
    public static long DailyLeft => DailyMost - ZRPlayer.instance.playerInfo[EPlayerParam.DAILY_AFFAIR_COUNT];

    /// <summary>
    /// Ranges from 0 to 2: one if the day's count isn't used up and one if an affair is open.
    /// </summary>
    [Badge(10022, WinMsgType.ON_AFFAIR_UPDATE)] int Waiting => (DailyLeft > 0 ? 1 : 0) + (IsOpen ? 1 : 0);

    public void reqAffairInfo() => Send(new GC2GS_040_001_ReqAffairInfo());
    public void reqAffairDlgSkiped() => Send(new GC2GS_040_003_ReqAffairDlgSkiped());
    public void reqOpenAffairUsingItem() => Send(new GC2GS_040_004_ReqOpenAffairUsingItem());

    /// <summary>
    /// The decree is kept before sending, because the answer's update replaces CurDecreeInfo and
    /// the window needs both to work out the changes.
    /// </summary>
    public void reqDealDecree(bool isYes)
    {
        lastSelectDecreeInfo = CurDecreeInfo;
        lastSelectResult = isYes;
        Send(new GC2GS_040_002_ReqDealDecree(isYes));
    }

    /// <summary>
    /// Nothing is stored here; IsDlgSkiped changes only with the next full report.
    /// </summary>
    [Handles(OwnErrors = true)] internal static void OnTalkNoted(GS2GC_040_003_RetAffairDlgSkiped msg) { }
    [Handles(Then = WinMsgType.ON_USE_AFFAIR_ITEM)] internal static void onOpenAffairUsingItem(GS2GC_040_004_RetOpenAffairUsingItem msg) { }
    [Handles(Then = WinMsgType.ON_AFFAIR_REMAIN_TIME)]
    internal void onAffairDealCountReseted(GS2GC_040_053_OnAffairDealCountReseted msg) => RefreshIn(msg.timeToNextRefreshMs);

    [Handles(Then = WinMsgType.ON_AFFAIR_UPDATE)]
    internal void retAffairInfo(GS2GC_040_001_RetAffairInfo msg)
    {
        IsOpen = msg.isOpen;
        IsDlgSkiped = msg.isDlgSkiped;
        TribeId = msg.tribeId;
        CurDecreeInfo = msg.curDecreeInfo;
        PlotId = msg.plotId;
        PlotDescIndex = msg.plotDescIndex;
        RefreshIn(msg.timeToNextRefreshMs);
    }

    /// <summary>
    /// Only a refusal is passed on. An accepted answer shows itself through onCurDecreeUpdated.
    /// </summary>
    [Handles(OnError = true)]
    internal void retDealDecree(GS2GC_040_002_RetDealDecree msg)
    {
        if (msg.errCode != 0)
            Refused?.Invoke();
    }

    [Handles]
    internal void onCurDecreeUpdated(GS2GC_040_051_OnCurDecreeUpdated msg)
    {
        // Has to precede the message, whose listener reads the new decree at once.
        CurDecreeInfo = msg.curDecreeInfo;
        WinMsg.SendMsg(WinMsgType.ON_DECREE_UPDATE, msg.isFinal);
    }

    /// <summary>The verdict comes wherever the player is by then, and leads out of the affair.</summary>
    [Handles]
    internal void onAffairFinished(GS2GC_040_052_OnAffairFinished msg) => scope.Run(async () =>
    {
        // Held in a local before the wait, so that a report arriving meanwhile can't change the
        // verdict.
        if (CurDecreeInfo is not { } last)
            return;
        // WhenAny ends when the task does but doesn't rethrow, so the verdict still comes if the
        // changes were cancelled or failed.
        await Task.WhenAny(GGUIWndDecree.instance.Changes);
        var verdict = new AffairVerdict(last.curValues, last.dealedCount, msg.finishType, msg.itemList);
        // The notice must be queued before the next line asks for one to be popped.
        ZRUINoticeMgr.instance.addDealer(new NoticeDealer_DecreeResult(verdict));
        ZRUINoticeMgr.instance.dealTryPopNotice(static () => ZRGUIQueueMgr.instance.forceCloseNodeByType(typeof(GQueueDecree)));
    });

    protected override void _dealInit()
    {
        reqAffairInfo();
        setInitDone();
    }

    /// <summary>
    /// Rounds up to whole seconds, so the count isn't asked for too early: 1000 gives 1, 1001 gives
    /// 2 and 0 stays 0.
    /// </summary>
    void RefreshIn(long ms) => TimeToNextRefreshSec = (ms + 999) / 1000;
}
