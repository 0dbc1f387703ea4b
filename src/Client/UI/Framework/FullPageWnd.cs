namespace Client.UI;

/// <summary>Base of the windows that a page shows. No node is theirs, so their way back is that of the back key.</summary>
public abstract class FullPageWnd<T>(EKVUIWndLayer layer) : _A_GGUI_Wnd<T>(layer) where T : _A_GGUI_BasicUIWndMono
{
    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.DoUIRollBackByEsc();
}
