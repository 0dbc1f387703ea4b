/*
 * Draws one talent of a hero in a grid or beside its next level. TalentLine pairs the hero with
 * the talent and may look some levels ahead; the cell fills its labels, lock and badge from it.
 * Raise is what an owner's tap leads to: the window for raising the talent, or a tip naming the
 * star that unlocks it.
 */
namespace Client.Features.Heroes;

/// <summary>A hero's talent as it is, or would be so many levels higher.</summary>
public sealed record TalentLine(HeroInfo Hero, HeroTalentInfo Talent, int Ahead = 0)
{
    public bool IsUnlocked => Hero.isTalentUnlock(Talent);
    public int UnlockStar => GRefdataCoreMgr.instance.getTalentUnLockStar(Hero.id, Talent.Id);

    /// <summary>
    /// Runs lazily, so the lines are made when the grid walks through them.
    /// </summary>
    public static IEnumerable<TalentLine> Of(HeroInfo hero) => hero.talents.Select(talent => new TalentLine(hero, talent));
}

public sealed class GGUIMonoHeroTalentInfoItem : _TKVCNVMonoGridItem
{
    public Image icon, icon_bg;
    public Label txtName, txtTalentLevel, txtTalentValue, txtLockDesc;
    public SceneObject btnClick, goRedTip;
    public List<SceneObject> lockShowGoList = [], unlockShowGoList = [];
}

public sealed class GGUIMonoHeroTalentInfoItemGrid : _TKVCNVMonoContainerWnd<GGUIMonoHeroTalentInfoItem>;

[Window]
public sealed partial class GGUIWndHeroTalentInfoItem : _A_GGUI_GridItem_SWnd<GGUIMonoHeroTalentInfoItem>, IShows<TalentLine>
{
    public void Show(TalentLine line)
    {
        var talent = line.Talent;
        // Level 4 with Ahead 1 shows level 5 and its value. Lock and badge ignore Ahead and tell
        // of the talent as it is.
        var level = line.Talent.level + line.Ahead;
        wnd.icon.Show(talent.refData.spt_icon);
        wnd.icon_bg.Show(talent.refData.bg_spt_icon);
        wnd.txtName.Text = talent.name;
        wnd.txtTalentValue.Text = $"{talent.calcTalentAttrValue(level)}";
        wnd.txtTalentLevel.Say("#1_level_1", level);
        wnd.txtLockDesc.Say("#1_hero_unlock_talent_need_star", line.UnlockStar);
        wnd.lockShowGoList.ShowIf(!line.IsUnlocked);
        wnd.unlockShowGoList.ShowIf(line.IsUnlocked);
        // Heroes outside the player's roster have no node, so their badge stays off.
        wnd.goRedTip.Active = PlayerHeroComponent.instance.needShowRedTip(
            HeroBadges.RED_HERO_CARD_TALENT_ITEM_UPGRADE,
            line.Hero.id,
            talent.Id);
    }

    /// <summary>What a tap does where the hero is the player's.</summary>
    public static void Raise(TalentLine line)
    {
        if (line.IsUnlocked)
            new GQueueWndNodeHeroTalentUpConfirm(line.Talent, line.Hero).Open();
        else
            CenterTip.Show("#1_hero_unlock_talent_tips", line.UnlockStar);
    }
}
