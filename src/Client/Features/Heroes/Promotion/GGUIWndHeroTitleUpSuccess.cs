/*
 * Reports a new title beside the former one, with the talent experience that it brought. The
 * server's reply carries both title ids, and setInfo looks up their rows, so the window needs no
 * hero. GGUIMonoHeroTitleItem draws one title and serves the confirm window as well.
 */
namespace Client.Features.Heroes;

/// <summary>A title with the limits that it sets. Without a row it isn't seen.</summary>
public sealed class GGUIMonoHeroTitleItem : _A_GGUI_BasicUIWndMono
{
    public Image icon;
    public Label txtName, txtLevelLimit, txtTalentLevelLimit;

    public void Show(HeroTitleRefObj? title)
    {
        // The fields are still written for a null title; they become empty, so no old limits
        // remain on the hidden item.
        Object.Active = title != null;
        icon.Show(title?.spt_icon);
        txtName.Say(title?.title_name ?? "");
        txtLevelLimit.Text = $"{title?.level_limit}";
        txtTalentLevelLimit.Text = $"{title?.talent_level_limit}";
    }
}

[Binding("gui/game_gui.qpk", "win_hero_title_up_success")]
public sealed class GGUIMonoHeroTitleUpSuccess : GGUIMonoHeroResult
{
    public GGUIMonoHeroTitleItem monoLeftTitle, monoRightTitle;
    public Label txtHeroTalentExpReward;
}

[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndHeroTitleUpSuccess : HeroResultWnd<GGUIMonoHeroTitleUpSuccess>
{
    [Node("GQueueWndNodeHeroTitleUpSuccess", NeedAutoRemove = true)]
    public void setInfo(long srcTitle, long curTitle)
    {
        var titles = GRefdataCoreMgr.instance.heroTitleRefCore;
        wnd.monoLeftTitle.Show(titles.getRef(srcTitle));
        wnd.monoRightTitle.Show(titles.getRef(curTitle));
        // The reward belongs to the title reached, not the one left, and reads 0 if that title has
        // no row.
        wnd.txtHeroTalentExpReward.Text = $"{titles.getRef(curTitle)?.gain_talent_exp ?? 0}";
    }

    [Handles]
    internal static void OnPromoted(GS2GC_007_003_RetHeroTitlelUp msg) =>
        new GQueueWndNodeHeroTitleUpSuccess(msg.srcTitle, msg.curTitle).Open();
}
