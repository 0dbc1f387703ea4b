/*
 * Shows the gift for binding an account and at most one of three buttons: bind, collect, or taken.
 * Each showing hides all three and asks the SDK for its bindings; the answer picks the button, and
 * two messages move it on while the window is up. The click handlers leave the buttons alone and
 * wait for those messages. The queue node switches the city's input off on entering and on again
 * on quitting.
 */
namespace Client.Features.Bag;

[Binding("gui/game_gui.qpk", "win_bind_account")]
public sealed class GGUIMonoBindReward : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnBind, btnGetReward;

    /// <summary>Only says that it is taken.</summary>
    public SceneObject btnTakeReward;
    public GGUIMonoGetItemGrid monoRewardGrid;
}

/// <summary>The one gift for tying the account to an identity.</summary>
[Window(EKVUIWndLayer.ADDITION), Node("GQueueAddNodeBindReward"), JumpTarget(EMainNodeEffectOp.BINDGIFT)]
public sealed partial class GGUIWndBindReward : _A_GGUI_Wnd<GGUIMonoBindReward>
{
    const long Taken = 2;

    [Part] GGUIWndGetItemGrid monoRewardGrid;

    protected override void _onShowWndQX()
    {
        var tables = GRefdataCoreMgr.instance;
        // Kept from this showing, so that an answer arriving after it has ended is dropped.
        var shown = scope;
        monoRewardGrid.showItemList(tables.rewardMap.getRef(tables.general?.bind_reward_id ?? 0)?.getPreviewItemList());
        ShowOnly(null);
        QXSDKMgr.instance.getBindingList(bound => Answer(bound?.Count > 0), () => Answer(false));

        void Answer(bool hasBind)
        {
            if (!shown.IsEnded)
                _refreshWnd(hasBind);
        }
    }

    /// <summary>
    /// Taken is checked first, so a failed or empty SDK answer can bring back the bind button only
    /// while the gift is still open.
    /// </summary>
    void _refreshWnd(bool hasBind) =>
        ShowOnly(
            ZRPlayer.instance.playerInfoComp.isBind(Taken) ? wnd.btnTakeReward
            : hasBind ? wnd.btnGetReward
            : wnd.btnBind);

    [Listen(WinMsgType.ON_BIND_SUCCEED)] void _onBindSucceed() => _refreshWnd(true);
    [Listen(WinMsgType.ON_BIND_TAKEREWARD)] void _onBindTakeReward() => ShowOnly(wnd.btnTakeReward);

    [Click("btnBind")] void _onClickBindBtn() => new GQueueAddNodePlayerAccountBind().Open();
    [Click("btnGetReward")] void _onClickGetRewardBtn() => ZRPlayer.instance.playerInfoComp.reqTakeBindReward();

    /// <summary>
    /// Null hides all three.
    /// </summary>
    void ShowOnly(SceneObject? button)
    {
        foreach (var one in (SceneObject[])[wnd.btnBind, wnd.btnGetReward, wnd.btnTakeReward])
            one.Active = one == button;
    }
}

// The node holds the city still, so that it moves again also if the window never comes.
partial class GQueueAddNodeBindReward
{
    public override void EnterNode()
    {
        GTDAddSceneCity.instance.inputDealer?.enable = false;
        base.EnterNode();
    }

    public override Task doQuitNode()
    {
        GTDAddSceneCity.instance.inputDealer?.enable = true;
        return base.doQuitNode();
    }
}
