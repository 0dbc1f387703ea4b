namespace Client.Login;

public sealed class GGUIMonoPlayerAccountBindContainer : _TKVCNVMonoContainerWnd<GGUIMonoPlayerAccountBindContainerItem>;

public sealed class GGUIMonoPlayerAccountBindContainerItem : _TKVCNVMonoGridItem
{
    public Label texName;
    public Image imgIcon;
    public SceneObject btnClick;

    /// <summary>Seen while the account is tied to it.</summary>
    public SceneObject bindShowGoList;

    /// <summary>Seen while a tap leads anywhere.</summary>
    public SceneObject goOffer;
}

/// <summary>Ways to sign in to the platform.</summary>
[Window]
public sealed partial class GGUIWndPlayerAccountBindContainer
    : _A_GGUI_Container_SWnd<GGUIMonoPlayerAccountBindContainerItem, GGUIMonoPlayerAccountBindContainer, GGUIWndPlayerAccountBindContainerItem>
{
    public event Action<PlayerAccountObj>? Clicked;

    public void setInfo(List<PlayerAccountObj> list) => Fill(list, (row, entry) => row.setInfo(entry, () => Clicked?.Invoke(entry)));
}

[Window]
public sealed partial class GGUIWndPlayerAccountBindContainerItem : _A_GGUI_ContainerItem_SWnd<GGUIMonoPlayerAccountBindContainerItem>
{
    Action? _clicked;

    public void setInfo(PlayerAccountObj entry, Action clicked)
    {
        _clicked = clicked;
        var row = entry.playerAccountRefObj;
        wnd.texName.Text = TextTranslate.instance.getLanguage(entry.isCurLogin ? row.cur_login_desc : row.name);
        wnd.imgIcon.Show(row.icon);
        wnd.bindShowGoList.Active = entry.isBind;
        wnd.goOffer.Active = !entry.isBind && !entry.isCurLogin;
    }

    [Click] void btnClick() => _clicked?.Invoke();
}
