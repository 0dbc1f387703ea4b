namespace Client.UI;

/// <summary>What a part of a window shows as long as it is locked, and afterwards.</summary>
[TemplateComponent]
public sealed class GGUISimpleUnlockData : _A_GGUI_BasicUIWndMono
{
    /// <summary>Of the table of unlocks.</summary>
    public long simpleUnlockId;
    public Label? txtUnlockTip;
    public List<SceneObject> listUnlockShow = [], listLockShow = [];
    public SceneObject? btnLockClick;

    public void setLock() => Swap(listUnlockShow, listLockShow);
    public void setUnlock() => Swap(listLockShow, listUnlockShow);

    /// <summary>What stands in both lists is always seen.</summary>
    static void Swap(List<SceneObject> hidden, List<SceneObject> shown)
    {
        KVCNVCommon.setGameObjEnable(hidden, false);
        KVCNVCommon.setGameObjEnable(shown, true);
    }
}

/// <summary>Locks a part of a window until the player has come far enough, and tells what is missing.</summary>
[Window]
public sealed partial class GGUISimpleUnlockDealer : _A_GGUI_SubWnd<GGUISimpleUnlockData>
{
    SimpleUnlockRefObj? Row => GRefdataCoreMgr.instance.simpleUnlockMap.getRef(wnd.simpleUnlockId);

    [Listen(WinMsgType.CUSTOM_RELOAD)]
    public void refresh()
    {
        if (Row is not { } row)
            return;
        wnd.txtUnlockTip?.Text = row.getUnlockTip();
        if (row.isConditionEnable(ZRPlayer.instance.context))
            wnd.setUnlock();
        else
            wnd.setLock();
    }

    protected override void _onShowWnd() => refresh();

    [Click]
    void btnLockClick() => GUIAddSceneCenterTip.instance.showTextInfo(Row?.getUnlockTip());
}
