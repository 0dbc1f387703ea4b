/*
 * Shows the result of a worship: the figure of the worshipped player, a line of text and the
 * crystals gained. A ranking page opens it with the server's reply, from which refreshWnd fills
 * the window. Showing it plays a sound, and discarding it sends a reload message to the other
 * windows.
 */
using System.Numerics;

namespace Client.Features.Rankings;

[Binding("gui/game_gui.qpk", "win_worship")]
public sealed class GGUIMonoWorshipShow : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public Label txtShowTip, txtCrystalNum, txtPlayerName;
    public GGUIMonoCommonBodyTdShow actorShow;
    public long gongAudioId;
}

/// <summary>The first of a list receives the player's homage, and has a word and some crystals for it.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndWorshipShow : _A_GGUI_Wnd<GGUIMonoWorshipShow>
{
    [Part] GGUIWndCommonBodyTdShow actorShow;

    /// <summary>
    /// The node takes the same argument as this method, so whoever opens it passes the whole reply
    /// and the window needs no request of its own.
    /// </summary>
    [Node("GQueueAddNodeWorshipShow", NeedEnterLastNode = true, isOnlyUINode = false)]
    public void refreshWnd(GS2GC_003_009_RetRankingWorship reply)
    {
        // The event's bonus is added to the base amount, and only its first value counts. A base
        // of 15 with bonus values 5 and 8 shows 20; without an event, or with an empty value list,
        // it shows 15. The brackets are needed because ?? binds more loosely than +.
        wnd.txtCrystalNum.Text = $"{reply.addCrystalNum + (reply.eventMiracle?.value.FirstOrDefault() ?? 0)}";
        wnd.txtPlayerName.Text = TextMarks.Escape(reply.playerName);
        wnd.txtShowTip.Text = Text(reply.tipStr);
        actorShow.showWnd(reply.fashionId, reply.charIndex);
    }

    protected override void _onShowWndQX() => PlayerAudioMgr.instance.playOneShotClip([wnd.gongAudioId], null, Vector3.Zero);

    /// <summary>
    /// Sent on discard, not on show, so listeners reload only once the window is gone.
    /// </summary>
    protected override void _onDiscard() => WinMsg.SendMsg(WinMsgType.CUSTOM_RELOAD);

    [Sample]
    internal static GS2GC_003_009_RetRankingWorship Sample() =>
        new(0, ERankID.GENERAL_NPOWER, 15, "#1_worship_201_1", 1, "Shen Yunxi", "", new(), 3);
}
