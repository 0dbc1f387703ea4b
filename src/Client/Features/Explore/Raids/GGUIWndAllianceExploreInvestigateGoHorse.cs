using Client.Features.Alliance;

namespace Client.Features.Explore;

[Binding("gui/game_gui.qpk", "prefab_go_horse")]
public sealed class GGUIMonoAllianceExploreInvestigateItem : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnSelect;
    public Label txtExploreLevel, txtAllianceName;
    public Slider hpSlider;
    public List<SceneObject> goNormalList = [], goProtectList = [];
}

/// <summary>A rider in the pass, who stands for a cart.</summary>
[Window]
public sealed partial class GGUIWndAllianceExploreInvestigateGoHorse : _A_GGUI_PrefabSubWnd<GGUIMonoAllianceExploreInvestigateItem>
{
    AllianceTargetTeamInfo _team = null!;

    public void setInfo(AllianceTargetTeamInfo? team)
    {
        this.ShowIf(team?.ExploreLevelRefObj != null);
        if (team?.ExploreLevelRefObj is not { } row)
            return;
        _team = team;
        wnd.txtExploreLevel.Text = $"{row.explore_level}";
        wnd.hpSlider.Value = (float)team.Hp / ExploreStrength.Bar;
        wnd.txtAllianceName.ShowName(team.AllianceName);
        wnd.goNormalList.ShowIf(team.Hp > 0);
        wnd.goProtectList.ShowIf(team.Hp < 1);
    }

    [Click]
    void btnSelect()
    {
        if (_team.Hp < 1)
            CenterTip.Show("#1_alliance_explore_tag_no_reward_tips");
        else
            new GQueueAllianceExploreInvestigateAttack(_team).Open();
    }
}
