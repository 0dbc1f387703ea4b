/*
 * Shows a battle skill: its effect at the given star on top, and below it a row for each level in
 * the skill table. Levels are matched with stars by number, so one star value decides the text on
 * top and which rows count as passed, current or locked.
 */
namespace Client.Features.Heroes;

[Binding("gui/game_gui.qpk", "win_hero_skill_detail")]
public sealed class GGUIMonoHeroSkillDetail : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public GGUIMonoStar monoStar;
    public Label skillName, skillDesc;
    public Image curSkillIcon;
    public _TKVCNVMonoContainerWnd<GGUIMonoHeroSkillItem> monoSkillGrid;
}

/// <summary>A hero's battle skill at each of its levels, which are his stars.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndHeroSkillDetail : _A_GGUI_Wnd<GGUIMonoHeroSkillDetail>
{
    [Part] Container<(ArenaSkillRefObj, int), GGUIWndHeroSkillItem> monoSkillGrid;

    [Node("GQueueWndNodeHeroSkillDetail", NeedAutoRemove = true)]
    public void setInfo(HeroRefObj hero, int star)
    {
        var levels = GRefdataCoreMgr.instance.arenaSkillRefCore.refList.FindAll(row => row.skill_id == hero.skill_id);
        // Without a row for this star an empty one stands in, so the lines below need no null
        // checks; the list still shows the levels that exist.
        var now = levels.Find(row => row.skill_lvl == star) ?? new();
        wnd.monoStar.showStar(star);
        wnd.curSkillIcon.Show(now.spt_icon);
        wnd.skillName.Say(now.skill_name);
        wnd.skillDesc.Say("#2_cur_effect_desc", Text(now.skill_desc, now.desc_args));
        // Each row carries the star as well, since a cell needs it to tell where its level stands.
        monoSkillGrid.Show(levels.Select(row => (row, star)));
    }
}

partial class GQueueWndNodeHeroSkillDetail
{
    /// <summary>
    /// One of the player's heroes is shown at the star he has reached; a bare table row, as for a
    /// hero not owned, at the star written in that row.
    /// </summary>
    public GQueueWndNodeHeroSkillDetail(HeroInfo hero) : this(hero.heroRef, hero.star) { }
    public GQueueWndNodeHeroSkillDetail(HeroRefObj hero) : this(hero, hero.star) { }
}

public sealed class GGUIMonoHeroSkillItem : _TKVCNVMonoGridItem
{
    public GGUIMonoStar monoStar;
    public Label curDesc;
    public Color defaultColor, curLevelColor, lockColor;
    public List<SceneObject> lockShowGoList = [];
}

[Window]
public sealed partial class GGUIWndHeroSkillItem : ListCell<(ArenaSkillRefObj Row, int Reached), GGUIMonoHeroSkillItem>
{
    protected override void Show((ArenaSkillRefObj Row, int Reached) data)
    {
        // Levels still to go. With star 3 reached, level 2 gives -1 and the default colour, level
        // 3 gives 0 and the current one, and level 5 gives 2, which greys its stars and shows the
        // lock.
        var ahead = data.Row.skill_lvl - data.Reached;
        wnd.monoStar.showStar(data.Row.skill_lvl);
        wnd.monoStar.starList.ForEach(star => star.Get<Image>().Grey(ahead > 0));
        wnd.curDesc.Text = Text(data.Row.skill_desc, data.Row.desc_args);
        wnd.lockShowGoList.ShowIf(ahead > 0);
        var color = ahead switch
        {
            < 0 => wnd.defaultColor,
            0 => wnd.curLevelColor,
            _ => wnd.lockColor,
        };
        KVCNVCommon.setUIObjColor(wnd.curDesc, color);
    }
}
