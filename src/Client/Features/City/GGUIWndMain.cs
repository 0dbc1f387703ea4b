using Client.Features.Activities;
using Client.Features.Profile;
using Client.Features.Tutorial;

namespace Client.Features.City;

[Binding("gui/game_gui.qpk", "win_main")]
public sealed class GGUIMonoMain : _A_GGUI_BasicUIWndMono
{
    public List<GGUIMonoMainBuilding> building_follower_list = [];
}

/// <summary>What floats over a building of the city.</summary>
public sealed class GGUIMonoMainBuilding
{
    public ECityBuilding building_type;
    public UIRect? follow_root;

    /// <summary>Seen only while the building is.</summary>
    public SceneObject? show_root;
}

/// <summary>The names of the buildings over the city. When the player comes back to it, what has waited is told.</summary>
[Window(EKVUIWndLayer.GAME_WORLD_UI)]
public sealed partial class GGUIWndMain : _A_GGUI_Wnd<GGUIMonoMain>
{
    /// <summary>What a tutorial points at, on the canvas; empty if the building has no marker.</summary>
    public Rect getUIRectBuildingWnd(ECityBuilding building)
    {
        if (!isLoaded || wnd.building_follower_list.Find(one => one.building_type == building)?.follow_root is not { } root)
            return default;
        return new Rect(root.Position.X - root.Width / 2, root.Position.Y - root.Height / 2, root.Width, root.Height);
    }

    protected override void _onWndInitDoneQX()
    {
        wnd.Object.Add<BuildingFollower>().Markers = wnd.building_follower_list;
        foreach (var marker in wnd.building_follower_list)
            OnClick(marker.follow_root?.Object, () => Enter(marker.building_type));
    }

    protected override void _onShowWndQX()
    {
        ZRPlayer.instance.questsTipComp.checkAndShowTip();
        CommonActivityComponent.instance.checkItemListTip();
        ZRPlayer.instance.powerTipComp.checkAndShowTip();
        NoticeDealer_PlayerAutoLevelUp.Check();
        ZRUINoticeMgr.instance.Resume();
        scope.FollowParams(static param =>
        {
            if (param == EPlayerParam.LEVEL)
                NoticeDealer_PlayerAutoLevelUp.Check();
        });
        // From now on; what the login has changed waits for the next return.
        ZRPlayer.instance.questsTipComp.isCanShowTip = PlayerTutorialComponent.instance.allForceDone;
        ZRPlayer.instance.powerTipComp.isCanShowTip = true;
        ZRPlayer.instance.funcUnlockComp.onHasNewFuncUnlock += _onHasNewFuncUnlock;
        ZRPlayer.instance.funcUnlockComp.checkNewFuncUnlock();
    }

    protected override void _onHideWndQX() => ZRPlayer.instance.funcUnlockComp.onHasNewFuncUnlock -= _onHasNewFuncUnlock;

    /// <summary>The player hears of it at once, before the story's next talk can begin.</summary>
    static void _onHasNewFuncUnlock()
    {
        NoticeDealer_PlayerAutoLevelUp.Check();
        ZRPlayer.instance.funcUnlockComp.checkNewFuncUnlock();
        ZRUINoticeMgr.instance.dealTryPopNotice();
    }

    /// <summary>Enters the building as if it had been tapped itself.</summary>
    static void Enter(ECityBuilding building) =>
        CityBuildingPosMgr.instance.getBuildingPosMono(building)?.Object.GetInParents<_ATDClickMono>()?.onClick();
}
