/*
 * Opens the preview of a function when the effect for a click on a locked one is played. The
 * function is mapped to its building, to which the preview window then leads the camera.
 */
namespace Client.Features.City;

static class CityEffects
{
    [Effect]
    internal static void C_UI_CLICK_FUNC_LOCK(EFunctionType function)
    {
        // Without unlock info nothing opens. Without a building the window still opens, but its
        // camera stays where it is.
        if (ZRPlayer.instance.funcUnlockComp.getFuncUnlockInfo(function) is { } info)
            new GQueueAddNodeFunctionPreview(info, CityBuildingPosMgr.instance.getBuildingPosMono(BuildingOf(function))).Open();
    }

    /// <summary>Heroes come from the domains; what has no building of its own is NONE.</summary>
    static ECityBuilding BuildingOf(EFunctionType function) => function switch
    {
        EFunctionType.CONSORT => ECityBuilding.HAREM,
        EFunctionType.HERO => ECityBuilding.TRIBE,
        EFunctionType.ALLIANCE => ECityBuilding.ALLIANCE,
        EFunctionType.ARENA => ECityBuilding.ARENA,
        EFunctionType.BAZAAR => ECityBuilding.BAZAAR,
        EFunctionType.CHAPTER => ECityBuilding.CHAPTER,
        EFunctionType.CHILD => ECityBuilding.CHILD,
        EFunctionType.DINNER => ECityBuilding.DINNER,
        EFunctionType.HUNTING => ECityBuilding.HUNTING,
        _ => ECityBuilding.NONE,
    };
}
