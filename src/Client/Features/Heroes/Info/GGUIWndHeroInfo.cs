/*
 * Main window of a hero's page: the figure, the header and the tabs on which he is raised, with
 * red tips and buttons to related dialogs. The hero shown is held by GUIAddSceneHeroInfo, and this
 * window both reads and replaces him there. Showing the window picks a tab and then calls Present,
 * which sets up what depends on who the hero is; Refresh handles what changes while he stays on
 * view, and is called again by many messages. Rises in attributes float up one by one, and a
 * gained level plays an animation on the figure.
 */
using Client.Features.Dialogues;
using Client.Features.Tribes;

namespace Client.Features.Heroes;

public enum EHeroInfoTabType { NONE, DETAIL, TALENT, EQUIP, ADDITION, HALO, GIVEN }

[Binding("gui/game_gui.qpk", "win_hero_info")]
public sealed class GGUIMonoHeroInfo : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnUpStar, btnTalk, btnStage, btnGroup, btnHeroList, btnAddition, btnEnterInfo, btnQuitStage;
    public GGUIMonoHeroHeader monoHeader;
    public GGUIMonoHeroSpec monoSpec;
    public GGUIMonoCommonBodyTdShow monoTdShow;
    public TabsMono<EHeroInfoTabType> monoTabs;
    public UIRect pageParent;
    public SceneObject goTalentRedTip, goEquipRedTip, goHaloRedTip, redGoTalk, redGoStage;
    public List<SceneObject> hasHaloShow = [], hasAdditionShow = [], canStarUpGoList = [];

    /// <summary>Seen while there is a next star.</summary>
    public List<SceneObject> starMaxShowGoList = [];
    public GGUIMonoStrTip monoNumTip;

    /// <summary>Clears the view of the figure.</summary>
    public ClipPlayer enterAnimation;
    public string enterAnimationName = "", upSucAnimName = "";
    public float crossFadeTime;
}

/// <summary>A hero in person, over the tabs on which he is raised.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndHeroInfo : _A_GGUI_Wnd<GGUIMonoHeroInfo>
{
    const double TipSpacing = 0.2;

    [Part] GGUIWndHeroHeader monoHeader;
    [Part] GGUIWndHeroSpec monoSpec;
    [Part] GGUIWndCommonBodyTdShow monoTdShow;
    [Part] FloatingTips<GGUIWndStrTip> monoNumTip;
    [Part] Tabs<EHeroInfoTabType> monoTabs;
    [TabPage(EHeroInfoTabType.DETAIL)] GGUIWndHeroDetailPage _detail;
    [TabPage(EHeroInfoTabType.TALENT)] GGUIWndHeroTalentPage _talents;
    [TabPage(EHeroInfoTabType.EQUIP)] GGUIWndHeroEquipPage _equipment;
    [TabPage(EHeroInfoTabType.HALO)] GGUIWndHeroHaloPage _halos;
    [TabPage(EHeroInfoTabType.GIVEN)] GGUIWndHeroGivenPage _gifts;

    /// <summary>
    /// Once set it stays for later showings, since NONE never replaces it; while it is NONE, a
    /// showing keeps the selected tab unless a roll back asked for the default.
    /// </summary>
    EHeroInfoTabType _target;
    bool _startsAnew, _isEnlarged;
    double _nextTip;

    static HeroInfo Hero => GUIAddSceneHeroInfo.instance.heroInfo;
    static PlayerHeroComponent Roster => PlayerHeroComponent.instance;

    /// <summary>The tab of every showing from now on.</summary>
    public void setTargetView(EHeroInfoTabType tab) => _target = tab == EHeroInfoTabType.NONE ? _target : tab;

    /// <summary>The next showing begins on the default tab.</summary>
    public void onDoUIRollBack() => _startsAnew = true;

    /// <summary>
    /// The scene sends this message before it stores the new hero, so the comparison still sees the
    /// old one. Picking the hero already on view does nothing and leaves an enlarged view as it is.
    /// </summary>
    [Listen(WinMsgType.ON_HERO_QUICK_SELECT_HERO)]
    public void setNewHeroInfo(HeroInfo hero)
    {
        if (hero == Hero)
            return;
        GUIAddSceneHeroInfo.instance.heroInfo = hero;
        Present();
    }

    protected override void _onShowWndQX()
    {
        // A target tab wins over the default. The flag is cleared in both cases, so a roll back
        // affects just the next showing.
        if (_target != EHeroInfoTabType.NONE)
            monoTabs.Select(_target);
        else if (_startsAnew)
            SelectDefault();
        _startsAnew = false;
        Present();
    }

    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.DoUIRollBackByEsc();

    void Present()
    {
        // The halo tab is offered only for a hero who has one, so this has to follow each change
        // of hero.
        monoTabs.Offer(EHeroInfoTabType.HALO, Hero.isHasHalo);
        Roster.setReadedNotForceRedTip(HeroBadges.RED_HERO_CARD, Hero.id);
        // The flag and the clip are reset together: a new hero starts in the normal view, and the
        // next toggle must enlarge it.
        _isEnlarged = false;
        wnd.enterAnimation.Rewind(wnd.enterAnimationName);
        monoTdShow.setBgTexture(Hero.heroRef.bg_loading);
        monoTdShow.showWnd(Hero.heroRef.td_show, Hero.heroRef.hero_info_bg_prefab);
        monoSpec.setInfo(Hero.heroRef.spec_list);
        wnd.hasHaloShow.ShowIf(Hero.isHasHalo);
        wnd.hasAdditionShow.ShowIf(Hero.isHasAddition);
        Refresh();
    }

    /// <summary>
    /// Holds just the parts that these messages can change. The figure and its background stay in
    /// Present, so a change in the bag doesn't load them again.
    /// </summary>
    [Listen(WinMsgType.ON_HERO_TITLE_CHANG), Listen(WinMsgType.ON_HERO_ATTR_CHANGE), Listen(WinMsgType.ON_HERO_STAR_UP_RET)]
    [Listen(WinMsgType.ON_RED_TIP_CHANGE), Listen(WinMsgType.ON_STAGE_DIALOGUE_GET), Listen(WinMsgType.ON_HERO_EQUIP_CHANG)]
    [Listen(WinMsgType.ON_BAG_ITEM_ADD), Listen(WinMsgType.ON_BAG_ITEM_REMOVE), Listen(WinMsgType.ON_BAG_ITEM_UPDATE)]
    void Refresh()
    {
        monoHeader.Show(Hero);
        wnd.starMaxShowGoList.ShowIf(Hero.NextHeroClassStarRefObj != null);
        wnd.canStarUpGoList.ShowIf(Hero.isCanStarUp);
        wnd.goTalentRedTip.Active = Roster.needShowRedTip(HeroBadges.RED_HERO_CARD_TALENT_PAGE, Hero.id);
        wnd.goEquipRedTip.Active = Hero.canUpgradeEquips;
        wnd.goHaloRedTip.Active = Roster.needShowRedTip(HeroBadges.RED_HERO_CARD_HALO_PAGE, Hero.id);
        wnd.redGoTalk.Active = PlayerDialogueComponent.instance.hasOpenedDialogue(EDialogueNpcEnum.HERO, Hero.id);
        wnd.redGoStage.Active = Hero.haveUnEndDialogue;
    }

    [Listen(WinMsgType.ON_HERO_INFO_SET_DEFAULT_TAB)]
    void SelectDefault() => monoTabs.Select(wnd.monoTabs.tabDefaultShow);

    /// <summary>Rises that come together float up one after the other.</summary>
    [Listen(WinMsgType.ON_HERO_ATTR_ADD)]
    void Float(HeroAttrChgInfo rise) => scope.Run(async () =>
    {
        // A rise of another hero, who isn't on view, is dropped.
        if (rise.heroId != Hero.id)
            return;
        // By the clock of their clips, which a slow frame holds back.
        await scope.Until(() => Time.Now >= _nextTip);
        // Moved on before the tip is shown, so the next rise has to wait: if two come at 10.0, the
        // first shows at once and sets 10.2, and the second is held until then.
        _nextTip = Time.Now + TipSpacing;
        monoNumTip.Show()?.setTipData(GainShows.GainText(Text(AttrLine.Of(rise.attrType).Name), rise.value));
    });

    /// <summary>
    /// Gold that fills only part of a level also brings an answer, with both levels equal; the
    /// animation is kept for a real rise.
    /// </summary>
    [Listen(WinMsgType.ON_RET_HERO_LEVEL_CHANGE)]
    void Cheer(GS2GC_007_002_RetHeroLevelUp answer)
    {
        if (answer.heroId == Hero.id && answer.oriLevel < answer.curLevel)
            AnimationRegisterCenter.instance.doAnimatorCrossFadePlay(Hero.heroRef.global_id, wnd.upSucAnimName, wnd.crossFadeTime);
    }

    [Click("btnEnterInfo", Toggles = true), Click("btnQuitStage")]
    void ToggleView()
    {
        _isEnlarged = !_isEnlarged;
        // One clip serves both ways: forward from 0 to clear the view, and at speed -1 from its
        // end to bring everything back. Started from 0, the backward run would have nothing to
        // play.
        wnd.enterAnimation.Play(
            wnd.enterAnimationName,
            _isEnlarged ? 1 : -1,
            _isEnlarged ? 0 : wnd.enterAnimation.LengthOf(wnd.enterAnimationName));
        // While the view is enlarged the back key undoes that first; the condition is a function,
        // so it is read when needed and not fixed here.
        scope.TakeBackKey(ToggleView, () => _isEnlarged);
        if (_isEnlarged)
            monoTdShow.playEnterAnimation();
        else
            monoTdShow.playQuitAnimation();
    }

    [Click]
    void btnUpStar()
    {
        // With no next star there is nothing to confirm, so a tip takes the place of the dialog.
        if (Hero.nextHeroStarUpRefObj == null)
            CenterTip.Show("#1_hero_star_max");
        else
            new GQueueWndNodeHeroStarUpDetai().Open();
    }

    [Click] void btnHeroList() => GUIAddSceneHeroInfo.instance.showHeroQuickSelectList();
    [Click] void btnTalk() => new GQueueAddNodeTribeHeroGreet(Hero).Open();
    [Click] void btnStage() => new GQueueAddNodeHeroStory(Hero).Open();
    [Click] void btnAddition() => new GQueueWndNodeHeroPropertyDetail().Open();
    [Click] void btnGroup() => new GQueueAddNodeHeroGroup(Hero.heroRef).Open();
}
