namespace Client.Features.Consorts;

public class ConsortPageMono : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnHide;

    /// <summary>Folds the page away; without it the page goes at once.</summary>
    public ClipPlayer? aniHide;
    public string strHideName = "";
}

/// <summary>Base of the pages of a consort's window. They follow when the player turns to another consort, and can be put away.</summary>
public abstract class ConsortPage<T>(SceneObject parent) : _A_GGUI_PrefabSubWnd<T>(parent) where T : ConsortPageMono
{
    protected ConsortInfo Consort { get; private set; } = null!;

    protected static PlayerConsortComponent Roster => PlayerConsortComponent.instance;

    public virtual void setPageInfo(ConsortInfo consortInfo)
    {
        Consort = consortInfo;
        Refresh();
    }

    protected abstract void Refresh();

    protected override void _onWndInitDoneQX() => OnClick(wnd.btnHide, PutAway);

    protected override void _onShowWndQX()
    {
        wnd.aniHide?.Rewind(wnd.strHideName);
        setPageInfo(GGUIWndConsortInfo.instance.Consort);
    }

    protected override void Listen()
    {
        On(WinMsgType.ON_CONSORT_ATTR_CHANGE, _ => Refresh());
        On(WinMsgType.ON_CONSORT_QUICK_SELECT, arguments =>
        {
            if (arguments is [ConsortInfo consort] && consort != Consort)
                setPageInfo(consort);
        });
    }

    async Task PutAway()
    {
        if (wnd.aniHide is { } player)
        {
            if (!player.Play(wnd.strHideName))
                return;
            await scope.Wait(player.LengthOf(wnd.strHideName));
        }
        WinMsg.SendMsg(WinMsgType.ON_CONSORT_INFO_PAGE_HIDE);
    }
}
