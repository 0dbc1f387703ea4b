namespace Client.Login;

/// <summary>The list of remembered accounts, from the press that opens it to a choice, or to a touch beside it.</summary>
[Page(typeof(GGUIWndDevAccountGridWnd))]
public sealed partial class GUIAddSceneAccountDroplist : _A_AdditionUIScene
{
    public GGUIWndDevAccountGridWnd AccountGridWnd => GGUIWndDevAccountGridWnd.instance;

    protected override void _onSceneInited()
    {
        PUIAddSceneTransparentBk.instance.enterScene();
        PUIAddSceneTransparentBk.instance.setClickOp(quitScene);
        AccountGridWnd.AccountGrid.onAccountOp += quitScene;
        _ = showScene();
    }

    protected override void _onShowScene() => AccountGridWnd.AccountGrid.setAccountList(ZRAccountMgr.instance.cloneList());

    protected override void _onQuitUIScene() => PUIAddSceneTransparentBk.instance.quitScene();
}
