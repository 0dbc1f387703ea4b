/*
 * Tells the player what a finished levy brought. setInfo writes it all from the values handed in,
 * except the longest levy time, which is read from PlayerTribeComponent at that moment. Hiding the
 * window, by whatever way, sends the tutorial on.
 */
namespace Client.Features.Tribes;

[Binding("gui/game_gui.qpk", "win_tribe_levy_get")]
public sealed class GGUIMonoTribeLevyResult : _A_GGUI_BasicUIWndMono
{
    public Label texTime, texLimitTip;
    public GGUIMonoLevyRates monoGains;
    public Color miracleColor = new(1, 0.9215686f, 0.0156863f, 1);
}

/// <summary>What a levy has brought, and what a miracle has added.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndTribeLevyResult : _A_GGUI_Wnd<GGUIMonoTribeLevyResult>
{
    [Node("GQueueAddNodeTribeLevyResult", Type = EZRUIQueueNodeType.MAIN)]
    public void setInfo(long timeSec, Levy gains, Levy miracle)
    {
        wnd.texTime.Say("#1_tribe_levy_time_tip", TimeUtil.SecondsToTime_hms(timeSec));
        wnd.texLimitTip.Say("#1_tribe_levy_max_time_limit", TimeUtil.SecondsToTime_One(PlayerTribeComponent.instance.levyTotalSec));
        // The miracle's part stands beside the gain and isn't added to it: 500 with a miracle of
        // 50 shows both numbers, the second in miracleColor, and with 0 only the 500.
        wnd.monoGains.Write(type =>
            gains[type].ToLargeString()
            + (
                miracle[type] < 1
                    ? ""
                    : ZRGCommon.addColorForRichText(Text("#1_levy_miracle_count ", miracle[type].ToLargeString()), wnd.miracleColor)));
    }

    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.forceCloseNode(Node);

    protected override void _onHideWndQX()
    {
        // Only the log line depends on tracing; the message below goes out regardless.
        if (Debug.IsTracing)
            Debug.Log($"【{Time.Frame}】[Tutorial] -----关闭征收结果界面后，发送消息  TRIGGER_CLOSE_LEVY_GET 触发下一步---");
        WinMsg.SendMsg(WinMsgType.CONTROL_TUROTIAL_SETP, ETutorialTriggerType.TRIGGER_CLOSE_LEVY_GET);
    }
}
