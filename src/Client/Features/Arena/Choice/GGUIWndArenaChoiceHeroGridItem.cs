/*
 * Fills one cell of the hero list and opens a tip about the hero's arena skill. Show writes what
 * follows from the hero alone, while the window that owns the grid adds the pick through Mark.
 * btnPVP passes the cell's skill to the tip window, which shows its text and its level in stars.
 */
using Client.Features.Heroes;

namespace Client.Features.Arena;

public sealed class GGUIMonoArenaChoiceHeroGridItem : _TKVCNVMonoGridItem
{
    public SceneObject btnSelect, goMarkSelect, btnPVP;
    public Image icon, icon_title, imgJobIcon, imgPvpIcon;
    public Label txtHeroLevel, txtName, txtPower;
}

[Window]
public sealed partial class GGUIWndArenaChoiceHeroGridItem : ListCell<HeroInfo, GGUIMonoArenaChoiceHeroGridItem>
{
    /// <summary>
    /// Set from outside, as the cell knows its hero but not the selection.
    /// </summary>
    public void Mark(bool isPicked) => wnd.goMarkSelect.Active = isPicked;

    protected override void Show(HeroInfo hero)
    {
        wnd.txtName.Text = hero.heroName;
        wnd.txtHeroLevel.Text = $"{hero.level}";
        // A bonus below 1 gets no suffix; 500 goes into the text as 5.
        wnd.txtPower.Text = $"{hero.power}{(hero.powerPer < 1 ? "" : Text("#1_power_per_add", hero.powerPer / 100))}";
        wnd.imgJobIcon.Show(hero.heroClassRefObj?.spt_icon);
        wnd.icon.Show(hero.heroRef.spt_icon_mid);
        wnd.icon_title.Show(hero.titleRef == null ? null : hero.qualityRefObj?.icon_picture);
        // A hero without a skill row is still listed: the gap is logged, and btnPVP then does
        // nothing.
        wnd.imgPvpIcon.Show(hero.Skill?.spt_icon);
        if (hero.Skill == null)
            Log.Error($"there is no arena skill {hero.heroRef.skill_id} of level {hero.star}");
    }

    [Click]
    void btnPVP()
    {
        if (Data.Skill is { } skill)
            new GQueueArenaSkillPressTip(skill).Open();
    }
}

[Binding("gui/game_gui.qpk", "win_arena_skill_press_tip")]
public sealed class GGUIMonoArenaSkillPressTip : _A_GGUI_BasicUIWndMono
{
    public Image imgIcon;
    public Label txtName, txtDesc;
    public List<SceneObject> goStartList = [];
}

/// <summary>What a hero's skill does in the ring.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndArenaSkillPressTip : _A_GGUI_Wnd<GGUIMonoArenaSkillPressTip>
{
    [Node("GQueueArenaSkillPressTip", NeedAutoRemove = true)]
    public void setDataAndShow(ArenaSkillRefObj refObj)
    {
        wnd.imgIcon.Show(refObj.spt_icon);
        wnd.txtName.Say(refObj.skill_name);
        wnd.txtDesc.Text = Text(refObj.skill_desc, refObj.desc_args);
        // Positions count from zero, so level 3 lights 0, 1 and 2 and turns the rest off.
        foreach (var (at, star) in wnd.goStartList.Index())
            star.Active = at < refObj.skill_lvl;
    }
}
