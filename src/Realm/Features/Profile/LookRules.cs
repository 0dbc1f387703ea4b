namespace Realm.Features.Profile;

/// <summary>What the player wears and shows, and the marks of honour.</summary>
static class LookRules
{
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
}
