/*
 * Fills a grid with 10000 cells that show their own index, and shows it when its main behaviour
 * starts. The grid window calls for a cell's text through _refreshItemwnd.
 */
namespace Client.Devtools;

public sealed class KVTestItemMono : _TKVCNVMonoGridItem
{
    public Label testTxt;
}

public sealed class KVTestGridMono : _TKVCNVMonoGridWnd<KVTestItemMono>;

[Window]
public sealed partial class KVTestItem : _ATKVCNVBasicGridItemWnd<KVTestItemMono>;

/// <summary>A grid whose cells tell their numbers, to try lists with.</summary>
[Window]
public sealed partial class KVTestGrid : _AKVCNVBasicGridSubWnd<KVTestItemMono, KVTestGridMono, KVTestItem>
{
    protected override void _refreshItemwnd(KVTestItem itemWindow, int index) => KVCNVCommon.setLabelTxt(itemWindow.wnd.testTxt, index);
}

/// <summary>Shows such a grid in place of the game.</summary>
[TemplateComponent]
public sealed class KVTestGridMainMono : _AKVMonoMain
{
    public KVTestGridMono? gridMono;

    public override int curVersionNum => 0;

    public override void onUnknowErrorOccurred(Exception fault) { }

    protected override void _onStart()
    {
        // Without a grid object nothing is shown, and no error is raised.
        if (!gridMono.Exists())
            return;
        var grid = new KVTestGrid(gridMono);
        // The count is set ahead of showWnd, so the grid knows its size when it is shown.
        grid.setItemCount(10000);
        _ = grid.showWnd();
    }

    protected override void _onUpdate() { }
}
