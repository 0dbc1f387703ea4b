/*
 * Shows the faces for a new character as a list of icons; the name window keeps one selected at a
 * time and draws the chosen figure itself.
 */
namespace Client.Login;

public sealed class GGUIMonoMakeFaceIconContainer : _TKVCNVMonoContainerWnd<GGUIMonoMakeFaceIconContainerItem>;

public sealed class GGUIMonoMakeFaceIconContainerItem : _TKVCNVMonoGridItem
{
    public Image icon;
    public SceneObject selectedImage;
}

/// <summary>The faces to choose from.</summary>
[Window]
public sealed partial class GGUIWndMakeFaceIconContainer : Container<PlayerChooseActorRefObj, GGUIWndMakeFaceIconContainerItem>;

[Window]
public sealed partial class GGUIWndMakeFaceIconContainerItem : ListCell<PlayerChooseActorRefObj, GGUIMonoMakeFaceIconContainerItem>,
    IShowsSelection
{
    public void setSelected(bool isSelect) => wnd.selectedImage.Active = isSelect;

    /// <summary>
    /// The icon is looked up by the actor's player_icon_id; without such a row, the image is given
    /// null.
    /// </summary>
    protected override void Show(PlayerChooseActorRefObj actor) =>
        wnd.icon.Show(GRefdataCoreMgr.instance.playerIconCore.getRef(actor.player_icon_id)?.spt_icon);
}
