/*
 * Lists the remembered accounts, each in a row that can be chosen or deleted.
 * GUIAddSceneAccountDroplist fills the grid through setAccountList and closes the list on
 * onAccountOp; GGUIWndDevLoginedSelect takes the chosen name from onSelectAccount. A row raises
 * its own click events, which the grid turns into these two. Deleting asks first, and then also
 * settles which account is current if the deleted one was on display.
 */
namespace Client.Login;

[Binding("gui/login_gui.qpk", "account_grid")]
public sealed class GGUIMonoDevAccountGridWnd : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoDevAcountGrid accountGrid;
}

public sealed class GGUIMonoDevAcountGrid : _TKVCNVMonoGridWnd<GGUIMonoDevAcountGridItem>;

public sealed class GGUIMonoDevAcountGridItem : _TKVCNVMonoGridItem
{
    public SceneObject btnAcount, btnDel;
    public Label txtAcount;
}

/// <summary>The remembered accounts, dropped down to choose one.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndDevAccountGridWnd : _A_GGUI_Wnd<GGUIMonoDevAccountGridWnd>
{
    [Part("accountGrid")] GGUIWndDevAcountGrid _grid;

    public GGUIWndDevAcountGrid AccountGrid => _grid;
}

/// <summary>The account that logged in last comes first.</summary>
[Window]
public sealed partial class GGUIWndDevAcountGrid
    : _A_GGUI_Grid_SWnd<GGUIMonoDevAcountGridItem, GGUIMonoDevAcountGrid, GGUIWndDevAcountGridItem>
{
    /// <summary>
    /// In the order of the rows: row 0 shows element 0.
    /// </summary>
    List<ZRAccountInfo> _accounts = [];

    /// <summary>Told the name of the account that was chosen, or that takes the place of a deleted one.</summary>
    public event Action<string>? onSelectAccount;

    /// <summary>One was chosen or deleted.</summary>
    public event Action? onAccountOp;

    public void setAccountList(List<ZRAccountInfo>? accounts)
    {
        _accounts = accounts ?? [];
        // Turns the given list itself around, so the caller must hand over one whose order it
        // doesn't need: a, b, c becomes c, b, a.
        _accounts.Reverse();
        // Comes after _accounts is set, because _refreshItemwnd reads the names from there.
        setItemCount(_accounts.Count);
    }

    protected override void _refreshItemwnd(GGUIWndDevAcountGridItem itemWindow, int index) =>
        itemWindow.setAccount(index < _accounts.Count ? _accounts[index].userName : "--");

    protected override GGUIWndDevAcountGridItem _createItemWnd(GGUIMonoDevAcountGridItem itemView)
    {
        var item = new GGUIWndDevAcountGridItem(itemView);
        // The name is read at the click, not here, since setAccount can give the same row another
        // account later.
        item.Clicked += () => Choose(item.AccountName);
        item.DeleteClicked += () => AskToDelete(item.AccountName);
        return item;
    }

    void Choose(string name)
    {
        // The choice is told first, as onAccountOp closes the list.
        onSelectAccount?.Invoke(name);
        onAccountOp?.Invoke();
    }

    void AskToDelete(string name)
    {
        MesMgr.instance.showTwoBtnMes(Text("#1_confirm_delete_account", new PlainText(name)),
            Text("#1_cancel"), null, Text("#1_confirm"), () => Delete(name));
    }

    void Delete(string name)
    {
        var accounts = ZRAccountMgr.instance;
        accounts.DeleteUser(name);
        if (GGUIWndDevLoginedSelect.instance.isAccountShown(name))
        {
            // Asked after DeleteUser, so that the deleted account isn't offered as its own
            // successor. With none left, next is "" and the player is sent to type an account.
            // Deleting an account that isn't on display skips all this and leaves the current one
            // alone.
            var next = accounts.getAUsefulAccountInfo()?.userName ?? "";
            accounts.setCurUseUser(next);
            if (next != "")
                onSelectAccount?.Invoke(next);
            else
                GUISceneLogin.instance.enterView(EUISceneLoginView.INPUT_ACCOUNT);
        }
        onAccountOp?.Invoke();
    }
}

[Window]
public sealed partial class GGUIWndDevAcountGridItem : _A_GGUI_GridItem_SWnd<GGUIMonoDevAcountGridItem>
{
    public event Action? Clicked, DeleteClicked;

    public string AccountName { get; private set; } = "";

    /// <summary>
    /// Label and AccountName change together, so a click acts on the name that is seen.
    /// </summary>
    public void setAccount(string name) => wnd.txtAcount.Text = AccountName = name;

    protected override void _resetGridItem() => setAccount("");

    [Click] void btnAcount() => Clicked?.Invoke();
    [Click] void btnDel() => DeleteClicked?.Invoke();
}
