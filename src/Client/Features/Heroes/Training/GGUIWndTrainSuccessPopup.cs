/*
 * Lists what the heroes gained when all slots were collected at once. initData takes the server's
 * results, drops those of heroes who aren't unlocked and hands the rest to the container, which
 * has a cell for each. A cell joins its result with the hero's name and icon and with the critical
 * values of his new skill level.
 */
namespace Client.Features.Heroes;

[Binding("gui/game_gui.qpk", "win_hero_training_success")]
public sealed class GGUIMonoTrainSuccPopup : _A_GGUI_BasicUIWndMono
{
    public _TKVCNVMonoContainerWnd<GGUIMonoTrainSuccItem> mono_hero_list_grid;
    public SceneObject btnClose;
}

/// <summary>What each hero has gained, after all slots were collected at once.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndTrainSuccessPopup : _A_GGUI_Wnd<GGUIMonoTrainSuccPopup>
{
    [Part(Interval = 0.15)] Container<Common_TrainSuccResult, GGUIWndTrainSuccItem> mono_hero_list_grid;

    [Node("GQueueTrainSuccPopup")]
    public void initData(List<Common_TrainSuccResult> results) =>
        mono_hero_list_grid.Show(results.Where(static result => PlayerHeroComponent.instance.isHeroUnlock(result.heroId)));

    [Sample]
    internal static Common_TrainSuccResult Sample() => new(1, HeroSamples.Hero().id, 2, 3, 120, 80, new());
}

public sealed class GGUIMonoTrainSuccItem : _TKVCNVMonoGridItem
{
    public Image imgIcon;
    public Label txtHeroName, txtOldLevel, txtNewLevel, txtCritalRate, txtCritialDmg, txtSkillExp, txtTalenExp;
}

[Window]
public sealed partial class GGUIWndTrainSuccItem : ListCell<Common_TrainSuccResult, GGUIMonoTrainSuccItem>
{
    protected override void Show(Common_TrainSuccResult result)
    {
        // The filter in initData is what allows the "!": a result for a hero who isn't unlocked
        // must not get this far.
        var hero = PlayerHeroComponent.instance.getHeroInfo(result.heroId)!;
        wnd.imgIcon.Show(hero.getHeadIcon());
        wnd.txtHeroName.Text = hero.heroName;
        wnd.txtOldLevel.Say("#1train_hero_old_skill_level:lv{0}", result.fromSkillLvl);
        wnd.txtNewLevel.Say("#1train_hero_new_skill_level:lv{0}", result.toSkillLvl);
        wnd.txtSkillExp.Text = result.gainSkillExp.ToLargeString();
        // The first value of the miracle is added to the talent gain: 80 with a miracle of 20
        // shows 100. Without a miracle, or with an empty one, it stays 80.
        wnd.txtTalenExp.Text = (result.gainTalentExp + (result.miracle?.value.FirstOrDefault() ?? 0)).ToLargeString();
        // These are the full values at the level reached, not the gain. Without a row both labels
        // are emptied.
        var skill = GRefdataCoreMgr.instance.heroSkillLevelRefCore.getRef(result.toSkillLvl);
        // The table counts in hundredths of a percent, so 2500 is shown as 25%.
        wnd.txtCritalRate.Text = skill == null ? "" : Text("#1train_skill_critical_rate:{0}%", skill.crit_chance_value / 100);
        wnd.txtCritialDmg.Text = skill == null ? "" : Text("#1train_skill_critical_dmg:{0}%", skill.crit_dmg_value / 100);
    }
}
