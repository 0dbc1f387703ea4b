namespace Client.Features.Heroes;

/// <param name="Owned">Null while the player lacks him.</param>
public sealed record GroupMember(HeroRefObj Row, HeroInfo? Owned, int Star)
{
    /// <param name="showsOwnedStar">Otherwise all have the stars of their rows.</param>
    public static IEnumerable<GroupMember> Of(HeroGroupRefObj? team, bool showsOwnedStar) =>
        from row in team?.Members ?? []
        let owned = PlayerHeroComponent.instance.getHeroInfo(row.id)
        select new GroupMember(row, owned, showsOwnedStar && owned != null ? owned.star : row.star);
}

public sealed class GGUIMonoHeroGroupHeroItem : _TKVCNVMonoGridItem
{
    public Image imgIcon, imgIconBgk;
    public Label txtName;
    public GGUIMonoStar monoStar;
    public GGUIMonoHeroClassIcon monoClassIcon;
    public List<Graphic> grayControl = [];
    public List<SceneObject> lockShowGoList = [], lockHideGoList = [];

    /// <summary>Seen for a hero whom nobody can get yet.</summary>
    public List<SceneObject> unopenShow = [];
}

/// <summary>A member of a group, grey until the player has him.</summary>
[Window]
public sealed partial class GGUIWndHeroGroupHeroItem : ListCell<GroupMember, GGUIMonoHeroGroupHeroItem>
{
    protected override void Show(GroupMember member)
    {
        var row = member.Row;
        var isOwned = member.Owned != null;
        wnd.imgIcon.Show(row.spt_icon_small);
        wnd.imgIconBgk.Show(GRefdataCoreMgr.instance.getQuality(EQualityClass.HERO, row.quality)?.icon_picture_2);
        wnd.txtName.Say(row.hero_name);
        wnd.monoStar.showStar(member.Star);
        wnd.monoClassIcon.Show(row);
        wnd.grayControl.ForEach(graphic => graphic.Grey(!isOwned || !row.is_open));
        wnd.lockShowGoList.ShowIf(!isOwned);
        wnd.lockHideGoList.ShowIf(isOwned);
        wnd.unopenShow.ShowIf(!row.is_open);
    }

    /// <summary>What a tap does: it leads to the member.</summary>
    public static void Preview(GroupMember member)
    {
        if (member.Row.is_open)
            new GQueueAddNodeHeroPreview(member.Row, isCoverOtherWnd: false).Open();
        else
            CenterTip.Show("#1_hero_group_list_lock_tips");
    }
}
