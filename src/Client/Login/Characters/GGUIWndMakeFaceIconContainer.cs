namespace Client.Login;

public sealed class GGUIMonoMakeFaceIconContainer : _TKVCNVMonoContainerWnd<GGUIMonoMakeFaceIconContainerItem>;

public sealed class GGUIMonoMakeFaceIconContainerItem : _TKVCNVMonoGridItem
{
    public Image icon;
    public SceneObject selectedImage;
}

/// <summary>The faces to choose from.</summary>
[Window]
public sealed partial class GGUIWndMakeFaceIconContainer
    : _A_GGUI_Container_SWnd<GGUIMonoMakeFaceIconContainerItem, GGUIMonoMakeFaceIconContainer, GGUIWndMakeFaceIconContainerItem>
{
    PlayerChooseActorRefObj? _chosen;

    /// <summary>Told another choice than the last.</summary>
    public event Action<PlayerChooseActorRefObj>? Chosen;

    /// <summary>Begins with the first.</summary>
    public void showIcons(List<PlayerChooseActorRefObj> actors)
    {
        Fill(actors, (item, actor) => item.Show(actor, () => selectItem(actor)));
        _chosen = null;
        if (actors.Count > 0)
            selectItem(actors[0]);
    }

    void selectItem(PlayerChooseActorRefObj actor)
    {
        if (actor == _chosen)
            return;
        _chosen = actor;
        foreach (var item in Items)
            item.SetSelected(item.Data == actor);
        Chosen?.Invoke(actor);
    }
}

[Window]
public sealed partial class GGUIWndMakeFaceIconContainerItem : _A_GGUI_ContainerItem_SWnd<GGUIMonoMakeFaceIconContainerItem>
{
    Action? _clicked;

    public PlayerChooseActorRefObj? Data { get; private set; }

    public void Show(PlayerChooseActorRefObj actor, Action clicked)
    {
        (Data, _clicked) = (actor, clicked);
        wnd.icon.Show(GRefdataCoreMgr.instance.playerIconCore.getRef(actor.player_icon_id)?.spt_icon);
    }

    public void SetSelected(bool isSelected) => wnd.selectedImage.Active = isSelected;

    protected override void _onWndInitDone() => OnClick(wnd.Object, () => _clicked?.Invoke());
}
