/*
 * Lets the player pick heroes for a raid, up to the limit in the general settings, and compares
 * their summed power with the power needed. Clicks change a list of the window's own, after which
 * cells and sums are drawn again. The choice reaches the opener through the callback when it is
 * confirmed; closing the window otherwise leaves the opener's choice as it was.
 */
using Client.Features.Heroes;

namespace Client.Features.Explore;

[Binding("gui/game_gui.qpk", "win_alliance_explore_attack_select_hero")]
public sealed class GGUIMonoAllianceAttackHeroSelect : GGUIMonoExploreHeroPicker
{
    public SceneObject btnsure;
    public Label txtCount, txtPowerAddition;
    public GGUIMonoExplorePower monoPower;
}

/// <summary>Chooses the heroes for a raid.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndAllianceAttackHeroSelect : ExploreHeroPicker<GGUIMonoAllianceAttackHeroSelect>
{
    Action<List<HeroInfo>>? _confirmed;
    List<HeroInfo> _chosen = [];
    long _needPower;

    static long Most => GRefdataCoreMgr.instance.general!.alliance_attack_hero_count_limit;

    [Node("GQueueAllianceExploreAttackHeroSelect", View = EZRUIQueueUIViewType.ALLIANCE)]
    public void setInfo(Action<List<HeroInfo>>? selectHeroAction, long needPower, IEnumerable<HeroInfo> selectHeroList)
    {
        _confirmed = selectHeroAction;
        _needPower = needPower;
        // A copy, so that clicks here don't change the opener's list before the choice is
        // confirmed.
        _chosen = [.. selectHeroList];
        wnd.txtPowerAddition.SayBlessing(EAllianceBlessType.FIRE, "#1_attack_power_add");
        ShowSum();
    }

    /// <summary>
    /// Cells keep no mark of their own: it is worked out from _chosen whenever they are drawn. A
    /// hero whose attackLeftTime is still running counts as resting.
    /// </summary>
    protected override void Mark(GGUIWndAllianceExploreHeroSelectItem cell, HeroInfo hero) =>
        cell.Mark(_chosen.Contains(hero), rests: !hero.attackLeftTime.IsOver);

    protected override void onClickSelectItem(HeroInfo hero)
    {
        // Removal is tested before the limit, so a hero can still be taken out when the choice is
        // full.
        if (_chosen.Contains(hero))
            _chosen.Remove(hero);
        else if (_chosen.Count >= Most)
            CenterTip.Show("#1_hero_max_num_3");
        else
            _chosen.Add(hero);
        // Needed after every click, since the cells learn of a changed choice by being drawn
        // again.
        Heroes.forceRefreshAllItem();
        ShowSum();
    }

    [Click]
    void btnsure()
    {
        _confirmed?.Invoke(_chosen);
        _doQuitNode();
    }

    void ShowSum()
    {
        wnd.txtCount.Text = $"{_chosen.Count}/{Most}";
        wnd.monoPower.Show(_chosen.Sum(static hero => hero.power), _needPower);
    }
}
