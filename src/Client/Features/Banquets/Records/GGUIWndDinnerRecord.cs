/*
 * Holds the three record pages behind tabs and the red dots that mark unread records. The tabs
 * choose which page is shown, and the page then requests its own list, so this window handles no
 * records itself. It remembers the open tab from one showing to the next. The base class of the
 * list lines also lives here, so that all three pages write date and time alike.
 */
using static Client.Features.Banquets.GGUIWndDinnerUtil;

namespace Client.Features.Banquets;

public enum EDinnerRecordTab { NONE, OPEN_RECORD, JOIN_RECORD, ENEMY }

[Binding("gui/game_gui.qpk", "win_dinner_record")]
public sealed class GGUIMonoDinnerRecord : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, goOpenRedTip, goJoinRedTip, goEnemyRedTip;
    public TabsMono<EDinnerRecordTab> monoTabs;
    public UIRect pageParent;
}

/// <summary>The banquets that the player held, those they sat at, and who made trouble.</summary>
[Window(EKVUIWndLayer.ADDITION)]
[Node("GQueueAddNodeDinnerRecord", Type = EZRUIQueueNodeType.MAIN, View = EZRUIQueueUIViewType.DINNER)]
public sealed partial class GGUIWndDinnerRecord : _A_GGUI_Wnd<GGUIMonoDinnerRecord>
{
    [Part] Tabs<EDinnerRecordTab> monoTabs;
    [TabPage(EDinnerRecordTab.OPEN_RECORD)] GGUIWndDinnerHostRecordPage _hosted;
    [TabPage(EDinnerRecordTab.JOIN_RECORD)] GGUIWndDinnerGuestRecordPage _joined;
    [TabPage(EDinnerRecordTab.ENEMY)] GGUIWndDinnerEnemyRecordPage _enemies;
    /// <summary>
    /// Starts as NONE, the enum's zero value, and holds a real tab only after the window has been
    /// hidden once.
    /// </summary>
    EDinnerRecordTab _lastTab;

    protected override void _onShowWndQX()
    {
        monoTabs.Select(_lastTab);
        _refreshTabRedTip();
    }

    /// <summary>
    /// Has to be read on hiding, since _onShowWndQX selects this tab again the next time.
    /// </summary>
    protected override void _onHideWndQX() => _lastTab = monoTabs.Selected;

    /// <summary>
    /// Runs on every change of the unread counts and also from _onShowWndQX, because no message
    /// need arrive while the window opens.
    /// </summary>
    [Listen(WinMsgType.ON_DINNER_UNREAD_RECORD_CHG)]
    void _refreshTabRedTip()
    {
        wnd.goOpenRedTip.Active = Dinners.unreadOpenRecordCount > 0;
        wnd.goJoinRedTip.Active = Dinners.unreadJoinRecordCount > 0;
        wnd.goEnemyRedTip.Active = Dinners.unreadTroubleRecordCount > 0;
    }
}

/// <summary>Base of the lines of all three lists.</summary>
public abstract class DinnerRecordMono : _TKVCNVMonoGridItem
{
    public Label txtRecordDate, txtRecordTime;

    /// <summary>
    /// Takes the interface, so records of different types can share it; the record itself formats
    /// both texts.
    /// </summary>
    public void ShowDate(_IDinnerDateShow record)
    {
        txtRecordDate.Text = record.recordDate();
        txtRecordTime.Text = record.recordTime();
    }
}
