/*
 * Sets a consort's present rank beside the next one for confirmation, and has a second window that
 * shows the rank before and after a rise. In the first, setInfo stores the consort that both the
 * show hook and the button read, so it must run before either. The second keeps nothing and only
 * fills its labels and icons from the two ranks it is given.
 */
using Client.Features.Heroes;

namespace Client.Features.Consorts;

[Binding("gui/game_gui.qpk", "win_consort_title_up_confirm")]
public sealed class GGUIMonoConsortPosUpgreadeCheck : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoCommonBodyTdShow monoTdShow;
    public Label curConsortPosName, curChildConversionRate, curHalo, nextConsortPosName, nextChildConversionRate, nextHalo;
    public Image curIcon, nextIcon;
    public SceneObject btnClose, btnStarUp;
}

/// <summary>A consort's rank beside the next one, which the player confers.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndConsortPosUpgreadeCheck : _A_GGUI_Wnd<GGUIMonoConsortPosUpgreadeCheck>
{
    [Part] GGUIWndCommonBodyTdShow monoTdShow;

    ConsortInfo _consort = null!;

    [Node("GQueueConsortPosUpgradeCheck", isOnlyUINode = false)]
    public void setInfo(ConsortInfo consortInfo)
    {
        _consort = consortInfo;
        Show(consortInfo.CurConsortPosInfo, wnd.curIcon, wnd.curConsortPosName, wnd.curChildConversionRate, wnd.curHalo);
        // The helper reads the rank's fields without a null test, so the consort must have a next
        // rank.
        Show(consortInfo.NextConsortPosInfo, wnd.nextIcon, wnd.nextConsortPosName, wnd.nextChildConversionRate, wnd.nextHalo);
    }

    protected override void _onShowWndQX() => monoTdShow.showWnd(_consort.consortRefObj.td_show, _consort.consortRefObj.bg_prefab);

    static void Show(ConsortPosRefObj rank, Image crown, Label name, Label rate, Label halo)
    {
        crown.Show(rank.crown_icon);
        name.Say(rank.name);
        rate.Text = Percent(rank.child_conversion_rate);
        halo.Text = $"{rank.halo_value}";
    }

    [Click]
    void btnStarUp()
    {
        _doQuitNode();
        // The request carries the id of the rank held now, not of the one aimed at.
        PlayerConsortComponent.instance.reqUpConsortPos(_consort.id, _consort.CurConsortPosInfo.id);
    }
}

[Binding("gui/game_gui.qpk", "win_consort_title_up_success")]
public sealed class GGUIMonoConsortPosUpSuccess : GGUIMonoHeroResult
{
    public Label txtNowStageName, txtNextStageName;
    public Image imageNowStage, imageNextStage;
}

[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndConsortPosUpSuccess : HeroResultWnd<GGUIMonoConsortPosUpSuccess>
{
    [Node("GQueueAddNodeConsortPosUpSuccess", isOnlyUINode = false)]
    public void setInfo(ConsortPosRefObj? srcPos, ConsortPosRefObj curPos)
    {
        // Without an earlier rank the name becomes empty and the icon is passed as null; curPos
        // must be there.
        wnd.txtNowStageName.Say(srcPos?.name ?? "");
        wnd.imageNowStage.Show(srcPos?.crown_icon);
        wnd.txtNextStageName.Say(curPos.name);
        wnd.imageNextStage.Show(curPos.crown_icon);
    }
}
