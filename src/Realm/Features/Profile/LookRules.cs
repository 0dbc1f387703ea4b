namespace Realm.Features.Profile;

/// <summary>What the player wears and shows, and the marks of honour.</summary>
static class LookRules
{
    const int NotOwned = 9022;

    internal sealed class LookFile
    {
        public List<Common_GearInfo> Gears = [];
        public List<Common_FashionInfo> Fashions = [];
        public List<Common_MedalInfo> Medals = [];
        public List<Common_SceneInfo> Scenes = [];
        public List<Common_IconInfo> Icons = [];
        public List<Common_IconBgkInfo> IconFrames = [];
        public long LastFeatReward { get; set; }
    }

    [Handles]
    internal static GS2GC_002_006_RetGearList Gears(GC2GS_002_006_ReqGearList request, Player player) => new(player.Get<LookFile>().Gears);

    [Handles]
    internal static GS2GC_002_036_RetFashionList Fashions(GC2GS_002_036_ReqFashionList request, Player player) =>
        new(player.Get<LookFile>().Fashions);

    [Handles]
    internal static GS2GC_002_044_RetMedalList Medals(GC2GS_002_044_ReqMedalList request, Player player) =>
        new(player.Get<LookFile>().Medals, player.Get<LookFile>().LastFeatReward);

    [Handles]
    internal static GS2GC_002_045_RetSceneList Scenes(GC2GS_002_045_ReqSceneList request, Player player) => new(player.Get<LookFile>().Scenes);

    [Handles]
    internal static GS2GC_002_046_RetIconList Icons(GC2GS_002_046_ReqIconList request, Player player) => new(player.Get<LookFile>().Icons);

    [Handles]
    internal static GS2GC_002_047_RetIconBgkList IconFrames(GC2GS_002_047_ReqIconBgkList request, Player player) =>
        new(player.Get<LookFile>().IconFrames);

    /// <summary>The faces that players are born with, and those they gained.</summary>
    [Handles]
    internal static GS2GC_004_006_RetChgIcon ChangeIcon(GC2GS_004_006_ReqChgIcon request, Player player) => new(Wear(
        player, EPlayerParam.ICON, request.iconId,
        player.Realm.Tables.playerIconCore.getRef(request.iconId)?.icon_type == EPlayerIconType.BORN
            || player.Get<LookFile>().Icons.Exists(icon => icon.iconId == request.iconId)));

    /// <summary>The frame of the player's rank, and those gained.</summary>
    [Handles]
    internal static GS2GC_004_013_RetChgIconBgk ChangeFrame(GC2GS_004_013_ReqChgIconBgk request, Player player) => new(Wear(
        player, EPlayerParam.ICON_BGK, request.iconBgkId,
        player.Realm.Tables.playerLevelMap.getRef(player.Param(EPlayerParam.LEVEL))?.player_icon_bgk_id >= request.iconBgkId
            || player.Get<LookFile>().IconFrames.Exists(frame => frame.iconBgkId == request.iconBgkId)));

    [Handles]
    internal static GS2GC_004_014_RetChgGear ChangeGear(GC2GS_004_014_ReqChgGear request, Player player) => new(Wear(
        player, EPlayerParam.GEAR, request.gearId, request.gearId == 0 || player.Get<LookFile>().Gears.Exists(gear => gear.gearId == request.gearId)));

    [Handles]
    internal static GS2GC_004_017_RetChgFashion ChangeFashion(GC2GS_004_017_ReqChgFashion request, Player player) => new(Wear(
        player, EPlayerParam.FASHIONID, request.fashionId,
        player.Get<LookFile>().Fashions.Exists(fashion => fashion.fasionId == request.fashionId)));

    static int Wear(Player player, EPlayerParam param, long id, bool isOwned)
    {
        if (!isOwned)
            return NotOwned;
        player.SetParam(param, id);
        return 0;
    }
}
