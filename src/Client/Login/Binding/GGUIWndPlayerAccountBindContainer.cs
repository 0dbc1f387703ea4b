/*
 * Lists sign-in ways as cells, for both the window that ties the account and the one that switches
 * the login. The first marks entries with isBind, the second with isCurLogin, and the cell's Show
 * turns these flags into its text and marks.
 */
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
public sealed partial class GGUIWndPlayerAccountBindContainer : Container<PlayerAccountObj, GGUIWndPlayerAccountBindContainerItem>;

[Window]
public sealed partial class GGUIWndPlayerAccountBindContainerItem : ListCell<PlayerAccountObj, GGUIMonoPlayerAccountBindContainerItem>
{
    protected override void Show(PlayerAccountObj entry)
    {
        var row = entry.playerAccountRefObj;
        wnd.texName.Text = Text(entry.isCurLogin ? row.cur_login_desc : row.name);
        wnd.imgIcon.Show(row.icon);
        wnd.bindShowGoList.Active = entry.isBind;
        // Either flag alone hides the offer, since a tap on such an entry changes nothing.
        wnd.goOffer.Active = !entry.isBind && !entry.isCurLogin;
    }
}
