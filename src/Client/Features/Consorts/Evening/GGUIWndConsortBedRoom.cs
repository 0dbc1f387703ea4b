/*
 * Shows a consort in the room of their present position, with a tip for each gain. setInfo only
 * stores what the node carries, and _onShowWndQX draws from those fields, so setInfo has to run
 * before the window is shown. Going back passes the node's childId on to ConsortFamily.ShowBirths.
 */
namespace Client.Features.Consorts;

[Binding("gui/game_gui.qpk", "win_bedroom")]
public sealed class GGUIMonoConsortBedRoom : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public Label txtName;
    public GGUIMonoCommonBodyTdShow monoTdShow;
}

/// <summary>A consort in the chamber of their rank, with what they have gained. A newborn follows when it is left.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndConsortBedRoom : _A_GGUI_Wnd<GGUIMonoConsortBedRoom>
{
    [Part] GGUIWndCommonBodyTdShow monoTdShow;

    ConsortInfo _consort = null!;
    List<long> _gains = [];

    [Node("GQueueConsortBedRoom", View = EZRUIQueueUIViewType.NONE, NeedEnterLastNode = true, isOnlyUINode = false)]
    public void setInfo(ConsortInfo consortInfo, List<long>? addExpList, long childId)
    {
        _consort = consortInfo;
        // A null list becomes an empty one, so the loop on showing needs no check.
        _gains = addExpList ?? [];
    }

    protected override void _onShowWndQX()
    {
        wnd.txtName.Text = _consort.getName();
        monoTdShow.showWnd(_consort.consortRefObj.td_show, _consort.CurConsortPosInfo.bg_prefab);
        // Zeros are passed over: gains of 0, 30 and 5 give two tips.
        foreach (var exp in _gains.Where(static exp => exp != 0))
            ConsortGains.Tell("#1_add_consort_exp", exp);
    }
}

partial class GQueueConsortBedRoom
{
    public override void onRollBackQuit() => ConsortFamily.ShowBirths([childId]);
}
