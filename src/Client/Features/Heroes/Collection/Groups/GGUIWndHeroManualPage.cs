/*
 * Lists the hero groups of the tables, each with its name, progress, members and reward button.
 * The page gives the table's list to its container; each row then builds its members with
 * GroupMember.Of and passes its group on to the button. A gained hero fills the list again, which
 * brings counts and grey faces up to date.
 */
namespace Client.Features.Heroes;

[Binding("gui/game_gui.qpk", "hero_list_page_manual")]
public sealed class GGUIMonoHeroManualPage : _A_GGUI_BasicUIWndMono
{
    public _TKVCNVMonoContainerWnd<GGUIMonoHeroGroupListItem> groupItemList;
}

/// <summary>All heroes, group by group.</summary>
[Window]
public sealed partial class GGUIWndHeroManualPage : _A_GGUI_PrefabSubWnd<GGUIMonoHeroManualPage>
{
    [Part] Container<HeroGroupRefObj, GGUIWndHeroGroupListItem> groupItemList;

    [Listen(WinMsgType.ON_HERO_GAIN_NEW)]
    protected override void _onShowWndQX() => groupItemList.Show(GRefdataCoreMgr.instance.heroGroupRefCore.refList, keepsPlace: true);
}

public sealed class GGUIMonoHeroGroupListItem : _TKVCNVMonoGridItem
{
    public Label txtName, txtProcess;
    public _TKVCNVMonoContainerWnd<GGUIMonoHeroGroupHeroItem> heroList;
    public GGUIMonoHeroGroupRewardButton monoRewardButton;
}

[Window]
public sealed partial class GGUIWndHeroGroupListItem : ListCell<HeroGroupRefObj, GGUIMonoHeroGroupListItem>
{
    [Part] Container<GroupMember, GGUIWndHeroGroupHeroItem> heroList;
    [Part] GGUIWndHeroGroupRewardButton monoRewardButton;

    protected override void Show(HeroGroupRefObj group)
    {
        wnd.txtName.Say(group.name);
        // Counts the ids of the group, so two unlocked heroes of five read (2/5). An id without a
        // hero row still counts in the total, though Members leaves it out of the faces.
        wnd.txtProcess.Text = $"({group.need_id_list.Count(PlayerHeroComponent.instance.isHeroUnlock)}/{group.need_id_list.Count})";
        heroList.Show(GroupMember.Of(group, showsOwnedStar: true));
        monoRewardButton.setInfo(group);
    }

    [Click(nameof(heroList))]
    void Preview(GroupMember member)
    {
        // Goes through the list scene, which keeps the preview loaded between heroes; the cell's
        // own static Preview opens the plain preview node instead.
        if (member.Row.is_open)
            GUIAddSceneHeroList.instance.showHeroPreview(member.Row);
        else
            CenterTip.Show("#1_hero_group_list_lock_tips");
    }
}
