/*
 * Fills a card from one ConsortInfo, with names and pictures looked up in this client's tables.
 * setShowData keeps the consort and draws it at once while the scope runs, and _onShowWndQX draws
 * from the same field, so either may come first.
 */
namespace Client.Features.Chat;

[Binding("gui/game_gui.qpk", "win_share_consort")]
public sealed class GGUIMonoChatShareConsort : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, goHero;
    public GGUIMonoCommonBodyTdShow monoTdShow;
    public Image imgPos, imgHero;
    public Label txtName, txtPos, txtHeroName, txtIntimacy, txtCharm, txtChildCount, txtDesc;
}

/// <summary>A consort's card: the figure before its backdrop, with crown and numbers.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndChatShareConsort : _A_GGUI_Wnd<GGUIMonoChatShareConsort>
{
    [Part] GGUIWndCommonBodyTdShow monoTdShow;

    ShareChatContent.ConsortInfo? _consort;

    [Node("GQueueAddNodeChatShareConsort", NeedAutoRemove = true, isOnlyUINode = false)]
    public void setShowData(ShareChatContent.ConsortInfo consortInfo)
    {
        _consort = consortInfo;
        if (!scope.IsEnded)
            _onShowWndQX();
    }

    protected override void _onShowWndQX()
    {
        // Without data yet the card is left alone. The row may be null even when the consort
        // isn't, hence the null checks below.
        if (_consort is not { baseRef: var row } consort)
            return;
        wnd.txtName.Text = Text(consort.name);
        wnd.txtDesc.Text = Text(row?.desc);
        wnd.txtChildCount.Text = Text("#1_share_select_consort_son_count", consort.sonCount);
        wnd.txtIntimacy.Text = Text("#1_share_select_consort_intimacy", consort.intimacy);
        wnd.txtCharm.Text = Text("#1_consort_charm", consort.Charm);
        wnd.txtPos.Text = Text(consort.posRef?.name);
        wnd.imgPos.Show(consort.posRef?.crown_icon);
        // A missing row leads to a lookup of hero 0; if no hero is found, his whole block is
        // hidden.
        var hero = GRefdataCoreMgr.instance.heroRefCore.getRef(row?.hero_id ?? 0);
        wnd.goHero.Active = hero != null;
        wnd.imgHero.Show(hero?.spt_icon_small);
        wnd.txtHeroName.Text = Text(hero?.hero_name);
        if (row != null)
            monoTdShow.showWnd(row.td_show, row.bg_prefab);
    }
}
