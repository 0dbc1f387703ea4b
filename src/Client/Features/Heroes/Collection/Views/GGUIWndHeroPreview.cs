/*
 * Previews a hero from his table row, with tabs for talents, group, halos and story. setInfo
 * stores the row; _onShowWndQX then builds a temporary HeroInfo from it and gives each page either
 * the row or that HeroInfo. The player's own data decides only the mark for an owned hero, the
 * persuade button and the grey of group members. A tap on another member in the group page opens
 * the preview of that one.
 */
using Client.Features.Tribes;

namespace Client.Features.Heroes;

public enum EHeroPreviewTabType { NONE, TALENT, GROUP, HALO, STORY }

[Binding("gui/game_gui.qpk", "win_hero_preview")]
public sealed class GGUIMonoHeroPreview : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnSkillDetail, btnPersuade;
    public Image iconMask;
    public Color colorMask;
    public GGUIMonoHeroStand monoStand;
    public TabsMono<EHeroPreviewTabType> monoTabs;
    public UIRect pageParent;
    public List<SceneObject> gotHeroShow = [];
}

/// <summary>A hero as the tables describe him, whether the player has him or not.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndHeroPreview : _A_GGUI_Wnd<GGUIMonoHeroPreview>
{
    [Part] GGUIWndHeroStand monoStand;
    [Part] Tabs<EHeroPreviewTabType> monoTabs;
    [TabPage(EHeroPreviewTabType.TALENT)] GGUIWndHeroViewTalentPage _talents;
    [TabPage(EHeroPreviewTabType.GROUP)] GGUIWndHeroPreviewGroupPage _group;
    [TabPage(EHeroPreviewTabType.HALO)] GGUIWndHeroViewHaloPage _halos;
    [TabPage(EHeroPreviewTabType.STORY)] GGUIWndHeroPreviewStoryPage _story;

    /// <summary>
    /// setInfo has to run before the window is shown, since the showing and both clicks read this
    /// without a null test.
    /// </summary>
    HeroRefObj _hero = null!;

    /// <param name="isCoverOtherWnd">What lies behind it is dark already.</param>
    [Node("GQueueAddNodeHeroPreview", Type = EZRUIQueueNodeType.MAIN, NeedEnterLastNode = true, isOnlyUINode = false)]
    public void setInfo(HeroRefObj refObj, bool isCoverOtherWnd)
    {
        _hero = refObj;
        // Alpha 0 keeps the background from being darkened twice; otherwise the mask takes the
        // alpha of colorMask.
        KVCNVCommon.setUIObjAlpha(wnd.iconMask, isCoverOtherWnd ? 0 : wnd.colorMask.A);
        // A window that is already up gets no new showing for the next hero, so it is refilled
        // here. If the scope has ended, the coming showing does the filling.
        if (!scope.IsEnded)
            _onShowWndQX();
    }

    /// <summary>
    /// The same window under a node of its own, which GUIAddSceneHeroList.showHeroPreview opens.
    /// </summary>
    [Node("GQueueAddNodeHeroPreviewFromHeroMaual", Type = EZRUIQueueNodeType.MAIN, NeedEnterLastNode = true, isOnlyUINode = false)]
    public void setInfoFromManual(HeroRefObj refObj) => setInfo(refObj, isCoverOtherWnd: false);

    protected override void _onShowWndQX()
    {
        // Built from the row and not taken from the roster, so that pages which need a HeroInfo
        // show the hero's starting star and talents, even if the player has raised his own.
        var fresh = new HeroInfo(_hero);
        fresh.setHeroStar(_hero.star);
        // Each talent is put at the starting level of the general table, or at 1 when that table
        // is missing.
        foreach (var talent in fresh.talents)
            talent.level = GRefdataCoreMgr.instance.general?.hero_talent_level_init ?? 1;
        monoStand.Show(_hero, fresh.heroName, _hero.star);
        wnd.gotHeroShow.ShowIf(PlayerHeroComponent.instance.isHeroUnlock(_hero.id));
        wnd.btnPersuade.Active = PlayerTribeComponent.instance.CanPersuade(_hero);
        // The total is the row's own talent_v, not a sum over the talents set above.
        _talents.setShowData(new(fresh, Text("#1_total_talent_:", _hero.talent_v)));
        _group.setShowData(_hero);
        _halos.setShowData(fresh);
        _story.setShowData(_hero);
        // The halo page is filled in any case; only its tab depends on whether the hero has a
        // halo.
        monoTabs.Offer(EHeroPreviewTabType.HALO, _hero.isHasHalo());
    }

    [Click] void btnSkillDetail() => new GQueueWndNodeHeroSkillDetail(_hero, _hero.star).Open();
    [Click] void btnPersuade() => new GQueueAddNodeTribeHeroPersuade(_hero).Open();
}

[Binding("gui/game_gui.qpk", "hero_preview_group")]
public sealed class GGUIMonoHeroPreviewGroupPage : _A_GGUI_BasicUIWndMono
{
    public _TKVCNVMonoContainerWnd<GGUIMonoHeroGroupHeroItem> monoHeroContainer;
    public _TKVCNVMonoContainerWnd<GGUIMonoHeroGroupEffectItem> monoGroupEffectContainer;
}

[Window]
public sealed partial class GGUIWndHeroPreviewGroupPage : HeroViewPage<HeroRefObj, GGUIMonoHeroPreviewGroupPage>
{
    [Part] Container<GroupMember, GGUIWndHeroGroupHeroItem> monoHeroContainer;
    [Part] Container<HeroGroupSubRefObj, GGUIWndHeroGroupEffectItem> monoGroupEffectContainer;

    protected override void Show(HeroRefObj hero)
    {
        // Stars come from the rows even for owned members, in keeping with the rest of the
        // preview. The grey still tells which of them the player has.
        monoHeroContainer.Show(GroupMember.Of(hero.Group, showsOwnedStar: false));
        monoGroupEffectContainer.Show(hero.Group?.effect_list ?? []);
    }

    [Click(nameof(monoHeroContainer))]
    void Preview(GroupMember member)
    {
        // Tapping the hero already on view does nothing, which avoids stacking a second preview of
        // him.
        if (member.Row != Data)
            GGUIWndHeroGroupHeroItem.Preview(member);
    }
}

[Binding("gui/game_gui.qpk", "hero_preview_story")]
public sealed class GGUIMonoHeroPreviewStoryPage : _A_GGUI_BasicUIWndMono
{
    public Label txtStory;
}

[Window]
public sealed partial class GGUIWndHeroPreviewStoryPage : HeroViewPage<HeroRefObj, GGUIMonoHeroPreviewStoryPage>
{
    protected override void Show(HeroRefObj hero) => wnd.txtStory.Say(hero.desc);
}
