/*
 * Lists the ranks from the highest id down, each as a row with a nested grid of the consorts who
 * hold it. Showing the page fills the rows and the summed effect, and the first time also starts
 * MoveToFirstHeld, which scrolls to the highest rank that has a holder. _isPlaced stops later
 * showings from scrolling again. A tap on a card opens the share view of that consort.
 */
using Client.Features.Chat;

namespace Client.Features.Consorts;

[Binding("gui/game_gui.qpk", "consort_manual_page_married")]
public sealed class GGUIMonoConsortManualMarriedPage : _A_GGUI_BasicUIWndMono
{
    public _TKVCNVMonoContainerWnd<GGUIMonoConsortManualMarriedItem> monoGrid;
    public Label txtPosHaloEffect;
    public SceneObject btnEffect;
}

/// <summary>Every rank from the highest down, with those who hold it.</summary>
[Window]
public sealed partial class GGUIWndConsortManualMarriedPage : _A_GGUI_PrefabSubWnd<GGUIMonoConsortManualMarriedPage>
{
    [Part] Container<ConsortPosHaloData, GGUIWndConsortManualMarriedItem> monoGrid;

    /// <summary>
    /// Becomes true once placing has run, after which keepsPlace alone decides where the page
    /// stands.
    /// </summary>
    bool _isPlaced;

    protected override void _onShowWndQX()
    {
        // The falling order matters beyond looks: MoveToFirstHeld takes the first held row as the
        // highest one.
        monoGrid.Show(ConsortPosHaloData.All().OrderByDescending(static rank => rank.id), keepsPlace: true);
        // Sums over the rows just shown, so it has to follow Show. Additions of 5, 0 and 3 give 8.
        wnd.txtPosHaloEffect.Say("#1_win_consort_cultivate_baby", monoGrid.Things.Sum(static rank => rank.actualAddition));
        if (!_isPlaced)
            scope.Run(MoveToFirstHeld);
    }

    async Task MoveToFirstHeld()
    {
        // Waits a frame so that the new rows are laid out; the heights and bounds below are read
        // from that layout.
        await scope.NextFrame();
        // Set even if nothing needs scrolling, so a short list isn't tried again.
        _isPlaced = true;
        var content = wnd.monoGrid.itemContainer.Rect;
        var view = wnd.monoGrid.scrollRect.Rect;
        // Content no taller than the view can't scroll, and the test also keeps the divisor above
        // 0. The rate is the row's distance from the top over the scrollable height: content 1000,
        // view 400 and a row at 300 give 300 / 600 = 0.5. A row at 900 would give 1.5 and is held
        // to 1, the end.
        if (content.Height > view.Height && monoGrid.Cells.FirstOrDefault(static row => row.Data.consortcount > 0) is { } first)
            monoGrid.moveToVerticalRate(
                MathF.Min(1, (content.LocalRect.Top - first.wnd.Rect.BoundsIn(content).Top) / (content.Height - view.Height)));
    }

    [Click] static void btnEffect() => new GQueueConsortHaloList().Open();
}

public sealed class GGUIMonoConsortManualMarriedItem : _TKVCNVMonoGridItem
{
    public _TKVCNVMonoContainerWnd<GGUIMonoConsortManualMarriedCardItem> monoGrid;
    public Label txtPosName, txtPosNum, txtEffect, txtCondition;
    public Image imgCrown;
    public List<SceneObject> noConsortShow = [], noConsortHide = [];
    public Color noConsortColor = Color.White, consortColor = Color.White;
}

[Window]
public sealed partial class GGUIWndConsortManualMarriedItem : ListCell<ConsortPosHaloData, GGUIMonoConsortManualMarriedItem>
{
    [Part] Container<ConsortInfo, GGUIWndConsortManualMarriedCardItem> monoGrid;

    protected override void Show(ConsortPosHaloData data)
    {
        var rank = data.consortPosRefObj;
        var isHeld = data.consortcount > 0;
        // Filters the roster by this row's rank, so an unheld rank gets an empty grid.
        monoGrid.Show(PlayerConsortComponent.instance.Sorted(ConsortInfo.sortByIntimacy, rank.id));
        wnd.imgCrown.Show(rank.crown_icon);
        // Shows the rank's own halo_value, whether or not anyone holds it, while the total above
        // the list adds up actualAddition.
        wnd.txtEffect.Say("#1_win_consort_cultivate_baby", rank.halo_value);
        wnd.txtCondition.Say(rank.up_con_desc);
        wnd.txtPosName.Say(rank.name);
        wnd.txtPosNum.Text = $"[{data.consortcount}]";
        wnd.noConsortShow.ShowIf(!isHeld);
        wnd.noConsortHide.ShowIf(isHeld);
        // The four labels share one colour, chosen by whether the rank has a holder.
        KVCNVCommon.setUIObjColor(
            [wnd.txtEffect, wnd.txtPosName, wnd.txtPosNum, wnd.txtCondition],
            isHeld ? wnd.consortColor : wnd.noConsortColor);
    }
}

public sealed class GGUIMonoConsortManualMarriedCardItem : ConsortManualCardMono
{
    public Label txtIntimacy, txtChm;
}

[Window]
public sealed partial class GGUIWndConsortManualMarriedCardItem : ListCell<ConsortInfo, GGUIMonoConsortManualMarriedCardItem>
{
    protected override void Show(ConsortInfo consort)
    {
        wnd.Show(consort.consortRefObj);
        wnd.txtIntimacy.Text = $"{consort.Intimacy}";
        wnd.txtChm.Text = $"{consort.charm}";
    }

    /// <summary>
    /// Opens the view from the share data made of this consort, not the window in which they are
    /// raised.
    /// </summary>
    [Click] void btnInfo() => new GQueueAddNodeChatShareConsort(Data.ToShare().Info).Open();
}
