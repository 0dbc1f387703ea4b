/*
 * Two small windows explain a skill or a talent of a hero, each filled by the setInfo of its queue
 * node. Both look the entry up first and, when there is none, quit the node before any label is
 * written.
 */
namespace Client.Features.Heroes;

[Binding("gui/game_gui.qpk", "win_hero_pvp_skill_tooltip")]
public sealed class GGUIMonoHeroPVPSkillToolTip : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public Label skillName, skillDesc;
}

/// <summary>A hero's skill in the arena, at his star.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndHeroPVPSkillToolTip : _A_GGUI_Wnd<GGUIMonoHeroPVPSkillToolTip>
{
    [Node("GQueueAddNodeHeroPVPSkillToolTip", View = EZRUIQueueUIViewType.NONE, NeedAutoRemove = true)]
    public void setInfo(HeroInfo heroInfo)
    {
        // Skill can be null, in which case the ids and the star that led to it are logged and the
        // window closes.
        if (heroInfo.Skill is not { } skill)
        {
            Log.Error($"找不到ArenaSkillRefObj, heroId: {heroInfo.id}\t\tskillId:  {heroInfo.heroRef.skill_id}\t\tstar:  {heroInfo.star}");
            _doQuitNode();
            return;
        }
        wnd.skillName.Say(skill.skill_name);
        wnd.skillDesc.Say(skill.skill_desc, [.. skill.desc_args]);
    }
}

[Binding("gui/game_gui.qpk", "win_hero_talent_skill_tooltip")]
public sealed class GGUIMonoHeroTalentSkillToolTip : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public Label txtName, txtCurLevel, txtCurValue, txtNextLevel, txtNextValue;
}

/// <summary>The talent that a star of a hero unlocks, now and a level higher.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndHeroTalentSkillToolTip : _A_GGUI_Wnd<GGUIMonoHeroTalentSkillToolTip>
{
    [Node("GQueueAddNodeHeroTalentSkillToolTip", View = EZRUIQueueUIViewType.NONE, NeedAutoRemove = true)]
    public void setInfo(HeroInfo hero, int star)
    {
        // These checks only say in the log why a talent may be missing, and neither returns. The
        // second runs only if the first finds nothing wrong; whether the window stays open rests
        // on TalentOfStar alone.
        if (GRefdataCoreMgr.instance.getHeroStarUpRefObj(hero.heroRef.quality, star) is not { unlock_index_list.Count: > 0 })
            Log.Error(
                "heroStarUpRefObj == null || heroStarUpRefObj.unlock_index_list == null || heroStarUpRefObj.unlock_index_list.Count == 0");
        else if (hero.heroRef.talent_id_list.Count == 0)
            Log.Error("_heroInfo.heroRef.talent_id_list == null ||  _heroInfo.heroRef.talent_id_list.Count == 0");
        if (hero.TalentOfStar(star) is not { } talent)
        {
            _doQuitNode();
            return;
        }
        wnd.txtName.Say(talent.refData.talent_name);
        wnd.txtCurLevel.Text = Text("#1_level_1", talent.level);
        wnd.txtCurValue.Text = $"{talent.talentAttrValue}";
        wnd.txtNextLevel.Text = Text("#1_level_1", talent.level + 1);
        // The current value is read from the talent, while the next is computed for level + 1: at
        // level 4 the lines show levels 4 and 5.
        wnd.txtNextValue.Text = $"{talent.calcTalentAttrValue(talent.level + 1)}";
    }
}
