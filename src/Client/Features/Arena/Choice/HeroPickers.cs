using Client.Features.Heroes;

namespace Client.Features.Arena;

/// <summary>The faces of those who may fight, and the figures of the one who is chosen.</summary>
public sealed class GGUIMonoArenaSelectHeroBar : _A_GGUI_BasicUIWndMono
{
    public List<SceneObject> emptyShowList = [], hasShowList = [];
    public GGUIMonoHeadSelectGrid monoHeadSelectGrid;
    public Label txtName, txtLevel, txtTalent, txtAtrribute;
    public SceneObject btnChoose;
}

/// <summary>Lets the player pick one hero. It stands in a window, or as a bar after a line of a grid.</summary>
[Window]
public sealed partial class GGUIWndArenaSelectHeroBar : _A_GGUI_SubWnd<GGUIMonoArenaSelectHeroBar>
{
    [Part] GGUIWndHeadSelectGrid monoHeadSelectGrid;
    HeroInfo? _hero;
    Action<HeroInfo>? _chosen;

    public GUIRectTransformGridBar gridBarCtrl => field ??= new(wnd.Object.Rect, isAfterLineBar: true);

    /// <param name="mayFight">Who may take a challenge, if nothing else is asked.</param>
    public void setShowData(long curSelectId, Action<HeroInfo>? onSelectFunc, Func<long, bool>? mayFight = null)
    {
        _hero = ZRPlayer.instance.heroComp.getHeroInfo(curSelectId);
        _chosen = onSelectFunc;
        var heroes = PlayerArenaComponent.Fighters(
            HeroInfo.sortByAttrValueDscending,
            mayFight ?? PlayerArenaComponent.instance.checkHeroCanDailyChallengeAttack);
        wnd.emptyShowList.ShowIf(heroes.Count == 0);
        wnd.hasShowList.ShowIf(heroes.Count > 0);
        monoHeadSelectGrid.addShowData(heroes, (_hero ?? heroes.FirstOrDefault())?.id ?? 0);
    }

    protected override void _onWndInitDone() => monoHeadSelectGrid.onSelectIdChg += Show;

    void Show(long id)
    {
        _hero = ZRPlayer.instance.heroComp.getHeroInfo(id);
        if (_hero is not { } hero)
            return;
        wnd.txtName.Text = hero.heroName;
        wnd.txtLevel.Say("#1_level", hero.level);
        wnd.txtTalent.Say("#1_hero_talent_value", hero.talentSkillAttr);
        wnd.txtAtrribute.Say("#1_hero_attribute_value", hero.totalAttrValue.ToLargeString());
    }

    [Click]
    void btnChoose()
    {
        if (_hero != null)
            _chosen?.Invoke(_hero);
    }
}

[Binding("gui/game_gui.qpk", "prefab_arena_dispatch_list")]
public sealed class GGUIMonoArenaPrepareHeroSelect : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoArenaSelectHeroBar monoBar;
}

/// <summary>The same for a ranked fight, as a window that closes with the choice.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndArenaPrepareHeroSelect : _A_GGUI_Wnd<GGUIMonoArenaPrepareHeroSelect>
{
    [Part] GGUIWndArenaSelectHeroBar monoBar;

    [Node("GQueueAddNodeArenaAttackPrepareHeroSelect", NeedAutoRemove = true)]
    public void setShowData(long curSelectHero, Action<HeroInfo>? onSelectFunc) => monoBar.setShowData(curSelectHero, hero =>
    {
        _doQuitNode();
        onSelectFunc?.Invoke(hero);
    }, PlayerArenaComponent.instance.checkHeroCanDailyRankFightAttack);
}
