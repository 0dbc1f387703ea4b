/*
 * Fills two cards about a tribe from its table row: one for a tribe still to be won, one that
 * announces a tribe with its hero and consort. The setShowData of each does the filling; the
 * second also keeps a callback for its jump button and sends the tutorial trigger when it is
 * shown.
 */
namespace Client.Features.Tribes;

[Binding("gui/game_gui.qpk", "win_tribe_levy_lock_tribe_info")]
public sealed class GGUIMonoLockTribeInfo : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public Image imgTribeIcon;
    public Label txtTribeName, txtTribeDesc, txtTribeUnlockTip;
}

/// <summary>A tribe that isn't the player's yet, and how to win it.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndLockTribeInfo : _A_GGUI_Wnd<GGUIMonoLockTribeInfo>
{
    [Node("GQueueAddNodeLockTribeInfo", NeedAutoRemove = true)]
    public void setShowData(TribeRefObj tribeRef)
    {
        wnd.imgTribeIcon.Show(tribeRef.spt_icon);
        wnd.txtTribeName.Say(tribeRef.tribe_name);
        wnd.txtTribeDesc.Say(tribeRef.desc);
        wnd.txtTribeUnlockTip.Say(tribeRef.tribe_unlock_tip);
    }
}

[Binding("gui/game_gui.qpk", "win_unlock_tribe")]
public sealed class GGUIMonoUnlockTribe : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, jumpBtn, goConsort;
    public Label txtTribeName, txtTribeHero, txtTribeConsort;
    public Image imgTribeHero, imgTribeConsort;
    public string jumpEffect = "";
}

/// <summary>Announces a tribe with its hero and its consort.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndUnlockTribe : _A_GGUI_Wnd<GGUIMonoUnlockTribe>
{
    Action? _onJump;

    /// <summary>Who wants to know when it has gone awaits the node's <c>Closed</c>.</summary>
    [Node("GQueueAddNodeUnlockTribe", NeedAutoRemove = true, nodeUIView = ENodeUIView.WIN_UNLOCK_TRIBE)]
    public void setShowData(long unlockId, Action? onJumpCloseFunc)
    {
        // Kept before the lookup, so the button has its callback even if the id is unknown and the
        // texts stay unfilled.
        _onJump = onJumpCloseFunc;
        if (GRefdataCoreMgr.instance.tribeRefCore.getRef(unlockId) is not { } row)
            return;
        // Built from the table row alone and not taken from PlayerTribeComponent, so the card
        // doesn't depend on the player's own entry for the tribe.
        var tribe = new TribeInfo(row);
        wnd.txtTribeName.Text = tribe.tribeName;
        wnd.imgTribeHero.Show(tribe.tribeHeroRef?.spt_icon_small);
        wnd.txtTribeHero.Say(tribe.tribeHeroRef?.hero_name ?? "");
        // A tribe may have no consort: then this object is hidden, and the label gets an empty
        // text.
        wnd.goConsort.Active = tribe.tribeConsortRef != null;
        wnd.imgTribeConsort.Show(tribe.tribeConsortHeadIcon);
        wnd.txtTribeConsort.Say(tribe.tribeConsortRef?.consort_name ?? "");
    }

    protected override void _onShowWndQX() =>
        WinMsg.SendMsg(WinMsgType.CONTROL_TUROTIAL_SETP, ETutorialTriggerType.TRIGGER_WIN_UNLOCK_TRIBE);

    [Click]
    void jumpBtn()
    {
        // Both values are read before the node is closed, so nothing after that relies on the
        // window. The callback runs before the effect.
        var effect = wnd.jumpEffect;
        var onJump = _onJump;
        ZRGUIQueueMgr.instance.forceCloseNode(Node);
        onJump?.Invoke();
        PlayerEffectSerializeInfo.dealEffect(PlayerEffectSerializeInfo.readEffectList(effect), ZRPlayer.instance.context);
    }
}
