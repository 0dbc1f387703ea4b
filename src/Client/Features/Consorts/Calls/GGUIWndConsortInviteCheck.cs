/*
 * Shows what it costs to invite one consort and sends the request if the player can pay. setInfo
 * fixes the id and the price; btnInvite checks the crystals against that price, and closes the
 * window whether or not a request went out.
 */
namespace Client.Features.Consorts;

[Binding("gui/game_gui.qpk", "win_consort_invite")]
public sealed class GGUIMonoConsortInviteCheck : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnInvite;
    public Label textInviteConsume, txtQuestion;
    public Image imgHead;
}

/// <summary>Tells what an invitation costs, and sends it.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndConsortInviteCheck : _A_GGUI_Wnd<GGUIMonoConsortInviteCheck>
{
    long _consortId, _price;

    [Node("GQueueConsortInviteCheck")]
    public void setInfo(ConsortInfo consortInfo)
    {
        _consortId = consortInfo.id;
        // Worked out once and kept: the price shown, checked and sent stays one number, even if
        // intimacy changes while the window is open.
        _price = GRefdataCoreMgr.instance.InvitePrice(consortInfo.Intimacy);
        wnd.textInviteConsume.Text = $"{_price}";
        wnd.txtQuestion.Say("#1_consort_invite_question", consortInfo.consortRefObj.consort_name);
        wnd.imgHead.Show(consortInfo.getHeadIcon());
    }

    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.forceCloseNode(Node);

    [Click]
    void btnInvite()
    {
        if (ZRGCommon.isItemEnough(EItemType.CURRENCY, (long)ECurrency.CRYSTAL, _price, popNotEnough: true))
            PlayerConsortComponent.instance.ReqInvite(_consortId, _price);
        _doQuitNode();
    }
}
