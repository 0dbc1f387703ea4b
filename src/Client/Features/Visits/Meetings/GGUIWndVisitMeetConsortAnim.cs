/*
 * Introduces a consort who has just been met. The queue node's arguments go to setShowData, which
 * only stores them; _onShowWndQX then fills the window from the two fields. Hiding the window
 * reports to the tutorial, and the closing of the visit quits the node.
 */
namespace Client.Features.Visits;

[Binding("gui/game_gui.qpk", "win_visit_meet_consort")]
public sealed class GGUIMonoVisitMeetConsortAnim : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public GGUIMonoCommonBodyTdShow monoConsortImage;
    public Label txtConsortName, txtConsortTalk;
    public List<SceneObject> listDoubleShow = [];
}

/// <summary>The entrance of somebody who has just been met.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndVisitMeetConsortAnim : _A_GGUI_Wnd<GGUIMonoVisitMeetConsortAnim>
{
    [Part] GGUIWndCommonBodyTdShow monoConsortImage;

    VisitMetConsort? _met;
    bool _isFirstMeet;

    [Node("GQueueAddNodeVisitMeetConsortAnim", View = EZRUIQueueUIViewType.VISIT, NeedAutoRemove = true)]
    public void setShowData(VisitMetConsort consort, bool isFirstMeet)
    {
        _met = consort;
        _isFirstMeet = isFirstMeet;
    }

    protected override void _onShowWndQX()
    {
        // Without a consort, or without its table row, nothing is filled in and the window keeps
        // what it had.
        if (_met?.consortRefObj is not { } row)
            return;
        monoConsortImage.showWnd(row.td_show);
        wnd.txtConsortName.Text = _met.consortName;
        // A first meeting takes precedence over marriage, so the married line needs a repeated
        // meeting with a consort the player already owns.
        wnd.txtConsortTalk.Say(
            _isFirstMeet ? row.visit_first_meet_say
            : _met.Own != null ? row.visit_married_say
            : row.visit_not_marry_say);
        wnd.listDoubleShow.ShowIf(_met.isDouble);
    }

    protected override void _onHideWndQX() => VisitWays.TellTutorial(ETutorialTriggerType.TRIGGER_CLOSE_VISIT_CONSORT, " 关闭邂逅妃子的界面后");

    [Listen(WinMsgType.ON_VISIT_CLOSED)]
    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.forceCloseLastNodeByType(typeof(GQueueAddNodeVisitMeetConsortAnim));
}
