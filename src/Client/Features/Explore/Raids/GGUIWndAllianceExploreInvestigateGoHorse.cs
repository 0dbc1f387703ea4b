using Client.Features.Alliance;

namespace Client.Features.Explore;

[Binding("gui/game_gui.qpk", "prefab_go_horse")]
public sealed class GGUIMonoAllianceExploreInvestigateItem : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnSelect;
    public Label txtExploreLevel, txtAllianceName;
    public Slider hpSlider;
    public Image imgCart, imgRaided;
    public List<SceneObject> goNormalList = [], goProtectList = [];
}

/// <summary>A cart on the road over the pass.</summary>
/// <param name="bend">Of the road, from 1: at each stands another cart.</param>
[Window]
public sealed partial class GGUIWndAllianceExploreInvestigateGoHorse(SceneObject place, int bend)
    : _A_GGUI_PrefabSubWnd<GGUIMonoAllianceExploreInvestigateItem>(place)
{
    /// <summary>The pictures of carts, and by how much the number of one that was raided is higher.</summary>
    const int Carts = 430, Raided = 10;

    AllianceTargetTeamInfo _team = null!;

    protected override void _onWndInitDoneQX()
    {
        wnd.imgCart.Show(new GSpriteIndex { mainId = Carts, subId = bend });
        wnd.imgRaided.Show(new GSpriteIndex { mainId = Carts, subId = bend + Raided });
    }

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
