/*
 * Picks the window for a consort and fills the locked one. ConsortCard.Open asks the roster first:
 * a consort the player has goes to the share card, any other row to the locked view. The queue
 * node hands that row to setShowData, which keeps it and fills the labels; the body and the later
 * click on the hero read the kept row.
 */
using Client.Features.Chat;

namespace Client.Features.Consorts;

[Binding("gui/game_gui.qpk", "win_lock_consort_view")]
public sealed class GGUIMonoLockConsortView : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, goHero;
    public GGUIMonoCommonBodyTdShow monoTdShow;
    public Label txtName, txtIntimacy, txtDesc, txtUnlockTip, txtHeroName, txtImpression, txtCharm;
    public Image txtHeroIcon;
}

static class ConsortCard
{
    /// <summary>The player's own consort as the others see them; one who isn't theirs, with how they are met.</summary>
    public static void Open(ConsortRefObj? row)
    {
        // A null row asks for id 0, so if the roster has nobody under that id, neither branch runs
        // and nothing opens.
        if (PlayerConsortComponent.instance.getConsortInfo(row?.id ?? 0) is { } own)
            new GQueueAddNodeChatShareConsort(own.ToShare().Info).Open();
        else if (row != null)
            new GQueueAddNodeLockConsortView(row).Open();
    }
}

/// <summary>A consort who isn't the player's yet, and how they are met.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndLockConsortView : _A_GGUI_Wnd<GGUIMonoLockConsortView>
{
    [Part] GGUIWndCommonBodyTdShow monoTdShow;

    ConsortRefObj _row = null!;

    [Node("GQueueAddNodeLockConsortView", Type = EZRUIQueueNodeType.MAIN, NeedAutoRemove = true, isOnlyUINode = false)]
    public void setShowData(ConsortRefObj consortRef)
    {
        _row = consortRef;
        var hero = GRefdataCoreMgr.instance.heroRefCore.getRef(consortRef.hero_id);
        wnd.txtName.Say(consortRef.consort_name);
        wnd.txtDesc.Say(consortRef.desc);
        wnd.txtUnlockTip.Say(consortRef.unlock_desc);
        wnd.txtIntimacy.Say("#1_share_select_consort_intimacy", consortRef.init_intimacy);
        wnd.txtCharm.Say("#1_consort_charm", consortRef.init_charm);
        // Intimacy and charm above are the row's starting values; this figure is looked up in the
        // player's component by the consort's id.
        wnd.txtImpression.Say("#1_consort_impression", PlayerConsortComponent.instance.getUnlockConsortLiking(consortRef.id));
        // Without a matching hero row the hero control is hidden, and the icon and name get null
        // and an empty text.
        wnd.goHero.Active = hero != null;
        wnd.txtHeroIcon.Show(hero?.spt_icon_small);
        wnd.txtHeroName.Say(hero?.hero_name ?? "");
        // A window whose scope has ended gets its labels but not its body.
        if (!scope.IsEnded)
            _onShowWndQX();
    }

    protected override void _onShowWndQX() => monoTdShow.showWnd(_row.td_show, _row.bg_prefab);

    [Click] void goHero() => BoundHero.Preview(_row.id);
}
