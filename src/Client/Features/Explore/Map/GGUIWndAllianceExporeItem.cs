/*
 * Draws the sign of one level from the info handed to setData. It keeps that info and reads it
 * again at every explore update, so a change of state shows without a new call. A click opens the
 * level's details.
 */
using Client.Features.Alliance;

namespace Client.Features.Explore;

[Binding("gui/game_gui.qpk", "explore_sign")]
public sealed class GGUIMonoAllianceExploreItem : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnInfo;
    public Label txtLevel, txtName;
    public List<GGUIMonoAllianceExploreStatusGoShow> goExploreDict = [];
}

/// <summary>The sign of a level on the map, with a marker for each state.</summary>
[Window]
public sealed partial class GGUIWndAllianceExporeItem : _A_GGUI_PrefabSubWnd<GGUIMonoAllianceExploreItem>
{
    AllianceExploreInfo? _info;

    public void setData(AllianceExploreInfo? info)
    {
        // Kept before the refresh, since refreshWnd and the click both read it from here.
        _info = info;
        this.ShowIf(info != null);
        refreshWnd();
    }

    [Listen(WinMsgType.ON_ALLIANCE_EXPLORE_UPDATE)]
    public void refreshWnd()
    {
        if (_info?.ExploreLevelRefObj is not { } row)
            return;
        wnd.txtLevel.Say("#1_level_1", row.explore_level);
        wnd.txtName.Say(row.explore_name);
        refreshTabView(_info.AllianceExploreState);
    }

    public void refreshTabView(EAllianceExploreState state) => wnd.goExploreDict.Show(state);

    /// <summary>
    /// The ! leans on setData, which hides the sign when there is no info.
    /// </summary>
    [Click] void btnInfo() => new GQueueAllianceDungeonDetail(_info!).Open();
}
