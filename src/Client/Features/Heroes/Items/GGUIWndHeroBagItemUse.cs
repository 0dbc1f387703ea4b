using Client.Features.Bag;

namespace Client.Features.Heroes;

[Binding("gui/game_gui.qpk", "bag_item_use_hero")]
public sealed class GGUIMonoHeroBagItemUse : GGUIMonoNormalItemUse
{
    public GGUIMonoHeadSelectGrid monoHeadSelectGrid;
    public Label txtHeroName, txtLevel, txtProperty;
}

/// <summary>The bar in the bag from which an item is given to a hero. The strongest is picked until the player taps another.</summary>
[Window]
public sealed partial class GGUIWndHeroBagItemUse : GGUIWndNormalItemUse<GGUIMonoHeroBagItemUse>
{
    [Part] GGUIWndHeadSelectGrid monoHeadSelectGrid;

    HeroInfo? _picked;

    protected override void _onWndInitDoneQX() => monoHeadSelectGrid.onSelectIdChg += id =>
    {
        _picked = PlayerHeroComponent.instance.getHeroInfo(id);
        Describe();
    };

    protected override void _onHideWnd() => _picked = null;

    protected override void _refreshView(BagItemRefObj row)
    {
        var heroes = PlayerHeroComponent.instance.Sorted(HeroInfo.sortByAttrValueDscending);
        wnd.monoHeadSelectGrid.Object.Active = heroes.Count > 0;
        monoHeadSelectGrid.addShowData(heroes, (_picked ?? heroes.FirstOrDefault())?.id ?? 0);
        base._refreshView(row);
    }

    protected override void _onUseBtnClick(BagItem item, int count)
    {
        if (_picked != null)
            PlayerBagComponent.instance.useItemForHero(_picked.id, item, count);
    }

    /// <summary>Of the picked hero, the one figure that the item raises.</summary>
    [Listen(WinMsgType.ON_HERO_ATTR_CHANGE), Listen(WinMsgType.ON_HERO_SKILL_CHANGE), Listen(WinMsgType.ON_HERO_TALENT_EXP_CHANGE)]
    void Describe()
    {
        if (_picked is not { skillInfo: var skill } hero || Item == null)
            return;
        wnd.txtHeroName.Text = hero.heroName;
        wnd.txtLevel.Say("#1_level", hero.level);
        switch (Item.itemForHeroRefObj?.effect_type)
        {
            case null: Debug.LogError($"没有配置物品{Item.itemId}对应的对大臣使用的配置"); break;
            case EHeroEffectType.ADD_TALENT_EXP: wnd.txtProperty.Say("#1_hero_talent_exp", hero.talentExp); break;
            case EHeroEffectType.ADD_SKILL_EXP when skill.nextSkillLevelRef is { } next: wnd.txtProperty.Say("#1_hero_skill_exp", skill.level, skill.exp, next.need_skill_exp); break;
            case EHeroEffectType.ADD_SKILL_EXP: wnd.txtProperty.Say("#1_hero_skill_level_max", skill.level, skill.exp); break;
            default: wnd.txtProperty.Say("#1_hero_attribute_value", hero.totalAttrValue); break;
        }
    }
}
