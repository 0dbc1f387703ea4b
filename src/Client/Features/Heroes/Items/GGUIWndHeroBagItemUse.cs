/*
 * Lets the player pick a hero in the bag and give him an item, while one line shows the figure
 * that the item would raise. The base class handles the picking and calls on this one for the list
 * of heroes, the giving and the description. Describe also runs after each change of a hero's
 * figures, so the line follows a gift.
 */
using Client.Features.Bag;

namespace Client.Features.Heroes;

[Binding("gui/game_gui.qpk", "bag_item_use_hero")]
public sealed class GGUIMonoHeroBagItemUse : GGUIMonoItemGift
{
    public Label txtHeroName, txtLevel, txtProperty;
}

/// <summary>The bar in the bag from which an item is given to a hero, the strongest first.</summary>
[Window]
public sealed partial class GGUIWndHeroBagItemUse : GGUIWndItemGift<GGUIMonoHeroBagItemUse, HeroInfo>
{
    protected override IReadOnlyList<HeroInfo> Takers => PlayerHeroComponent.instance.Sorted(HeroInfo.sortByAttrValueDscending);

    protected override void Give(HeroInfo hero, BagItem item, int count) =>
        PlayerBagComponent.instance.useItemForHero(hero.id, item, count);

    /// <summary>Of the picked hero, the one figure that the item raises.</summary>
    [Listen(WinMsgType.ON_HERO_ATTR_CHANGE), Listen(WinMsgType.ON_HERO_SKILL_CHANGE), Listen(WinMsgType.ON_HERO_TALENT_EXP_CHANGE)]
    protected override void Describe()
    {
        // The messages can come while no hero or no item is picked, and then there is nothing to
        // describe.
        if (Picked is not { skillInfo: var skill } hero || Item == null)
            return;
        wnd.txtHeroName.Text = hero.heroName;
        wnd.txtLevel.Say("#1_level", hero.level);
        switch (Item.itemForHeroRefObj?.effect_type)
        {
            // An item without a row for heroes is logged, and the line keeps its last text.
            case null: Debug.LogError($"没有配置物品{Item.itemId}对应的对大臣使用的配置"); break;
            case EHeroEffectType.ADD_TALENT_EXP: wnd.txtProperty.Say("#1_hero_talent_exp", hero.talentExp); break;
            // The guarded case has to stand before the plain one: it shows progress towards the
            // next level, and the plain one is left with the skill that has no next level.
            case EHeroEffectType.ADD_SKILL_EXP when skill.nextSkillLevelRef is { } next:
                wnd.txtProperty.Say("#1_hero_skill_exp", skill.level, skill.exp, next.need_skill_exp);
                break;
            case EHeroEffectType.ADD_SKILL_EXP: wnd.txtProperty.Say("#1_hero_skill_level_max", skill.level, skill.exp); break;
            default: wnd.txtProperty.Say("#1_hero_attribute_value", hero.totalAttrValue); break;
        }
    }
}
