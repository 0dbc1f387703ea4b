/*
 * Draws a met consort, both for the cards of the list and for the full page.
 * MetConsortMono.Describe holds the shared part: the married, double and can-marry marks, the
 * name, the intimacy and the liking bar. A card adds the choice between a taken and an empty slot;
 * setShowData decides it, then calls Describe and refreshMeetCost. Liking and intimacy messages
 * redraw only the shared part, and the list calls refreshMeetCost when the price changes. Clicks
 * go out through onClickMetButton or open the consort's page.
 */
using Client.Features.Consorts;

namespace Client.Features.Visits;

/// <summary>How a met consort stands with the player, on a card as on their page.</summary>
public class MetConsortMono : _A_GGUI_BasicUIWndMono
{
    public Label txtName, txtLikingProcess, txtIntimacy;
    public Slider sldLiking;
    public GGUIMonoCommonCostItem monoCostItem;
    public List<SceneObject> marriedShowList = [], unmarriedshowList = [], listDoubleShow = [], canLoveShow = [];

    /// <param name="met">Null shows nothing of it.</param>
    public void Describe(VisitMetConsort? met)
    {
        // Both patterns need a consort, so with null the married and the unmarried marks are
        // hidden alike.
        marriedShowList.ShowIf(met is { Own: not null });
        unmarriedshowList.ShowIf(met is { Own: null });
        listDoubleShow.ShowIf(met is { isDouble: true });
        canLoveShow.ShowIf(met?.isCanLove() == true);
        // The marks above are already set by now, while the labels and the slider keep their old
        // contents. A card hides its taken state in that case.
        if (met?.consortRefObj is not { } row)
            return;
        var liking = PlayerConsortComponent.instance.getUnlockConsortLiking(row.id);
        txtName.Text = met.consortName;
        txtIntimacy.Text = $"{met.Own?.Intimacy ?? 0}";
        txtLikingProcess.Say("#1_num_depart_num", liking, row.merry_need_love);
        // The cast keeps the division from being a whole-number one: 30 of 120 gives 0.25. A need
        // of 0 is counted as 1, which avoids dividing by zero.
        sldLiking.Value = (float)liking / Math.Max(1, row.merry_need_love);
    }
}

public sealed class GGUIMonoVisitMetConsortItem : MetConsortMono
{
    /// <summary>From 1.</summary>
    public int slotId;

    public Image icon, imgFlower;
    public SceneObject btnMeet, btnFan, btnOpenDetail;
    public List<SceneObject> emptyShow = [], takenShow = [], hasFreeMeetShow = [], hasFreeMeetHide = [];
}

/// <summary>A slot: somebody who was met, or the offer of a meeting.</summary>
[Window]
public sealed partial class GGUIWndVisitMetConsortItem : _A_GGUI_SubWnd<GGUIMonoVisitMetConsortItem>
{
    [Part] GGUIWndCommonCostItem monoCostItem;

    public VisitMetConsort? metConsort { get; private set; }

    /// <summary>Gets the slot's id.</summary>
    public Action<int>? onClickMetButton { get; init; }

    public void setShowData(VisitMetConsort? met)
    {
        // A consort without a table row is treated as nobody, so the slot turns empty instead of
        // half filled. The click on the details then gets null too.
        metConsort = met?.consortRefObj == null ? null : met;
        wnd.emptyShow.ShowIf(metConsort == null);
        wnd.takenShow.ShowIf(metConsort != null);
        wnd.icon.Show(metConsort?.consortRefObj?.image_all_body);
        wnd.imgFlower.Show(metConsort?.Flower?.spt_icon);
        Describe();
        refreshMeetCost();
    }

    public void refreshMeetCost()
    {
        var visit = PlayerVisitComponent.instance;
        wnd.hasFreeMeetShow.ShowIf(visit.remainFreeMetTimes > 0);
        wnd.hasFreeMeetHide.ShowIf(visit.remainFreeMetTimes == 0);
        // The price shows only on an empty slot, and only once the free meetings are used up.
        monoCostItem.Show(visit.remainFreeMetTimes == 0 && metConsort == null ? visit.meetCost : null);
    }

    [Listen(WinMsgType.ON_CONSORT_INTIMACY_CHANGE), Listen(WinMsgType.ON_CONSORT_LIKING_CHG)]
    void Describe() => wnd.Describe(metConsort);

    /// <summary>
    /// Either button asks for a meeting in this slot; the list decides in Meet what comes of it.
    /// </summary>
    [Click, Click("btnFan")] void btnMeet() => onClickMetButton?.Invoke(wnd.slotId);
    [Click] void btnOpenDetail() => GUIAddSceneVisitMetConsortInfo.Open(metConsort);
}
