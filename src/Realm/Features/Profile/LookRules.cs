/*
 * Answers the client's requests about looks: lists of what the player has, putting one on, and
 * ending one whose time is over. The lists go through All, which writes each look with the time it
 * has left. The changes go through Wear, which checks that the player has the look and returns a
 * reason instead of throwing. The refreshes leave the check of the time to EndLook.
 */
namespace Realm.Features.Profile;

/// <summary>What the player wears and shows, and the marks of honour.</summary>
static class LookRules
{
    /// <summary>
    /// TellTimes calls this too, with an empty request, so the answer must not depend on what the
    /// request holds.
    /// </summary>
    [Handles]
    internal static GS2GC_002_006_RetGearList Gears(GC2GS_002_006_ReqGearList request, Player player) =>
        new(All(player, EItemType.GEAR, Looks.ToGear));

    [Handles]
    internal static GS2GC_002_036_RetFashionList Fashions(GC2GS_002_036_ReqFashionList request, Player player) =>
        new(All(player, EItemType.FASHION, Looks.ToFashion));

    /// <summary>
    /// The last feat reward goes along because LookFile holds it beside the looks.
    /// </summary>
    [Handles]
    internal static GS2GC_002_044_RetMedalList Medals(GC2GS_002_044_ReqMedalList request, Player player) =>
        new(All(player, EItemType.MEDAL, Looks.ToMedal), player.Get<Looks.LookFile>().LastFeatReward);

    [Handles]
    internal static GS2GC_002_045_RetSceneList Scenes(GC2GS_002_045_ReqSceneList request, Player player) =>
        new(All(player, EItemType.SCENE, Looks.ToScene));

    [Handles]
    internal static GS2GC_002_046_RetIconList Icons(GC2GS_002_046_ReqIconList request, Player player) =>
        new(All(player, EItemType.ICON, Looks.ToIcon));

    [Handles]
    internal static GS2GC_002_047_RetIconBgkList IconFrames(GC2GS_002_047_ReqIconBgkList request, Player player) =>
        new(All(player, EItemType.ICON_BGK, Looks.ToFrame));

    [Handles]
    internal static GS2GC_004_006_RetChgIcon ChangeIcon(GC2GS_004_006_ReqChgIcon request, Player player) =>
        new(Wear(player, EItemType.ICON, request.iconId));

    [Handles]
    internal static GS2GC_004_013_RetChgIconBgk ChangeFrame(GC2GS_004_013_ReqChgIconBgk request, Player player) =>
        new(Wear(player, EItemType.ICON_BGK, request.iconBgkId));

    /// <summary>Who wants to wear no title asks for 0.</summary>
    [Handles]
    internal static GS2GC_004_014_RetChgGear ChangeGear(GC2GS_004_014_ReqChgGear request, Player player) =>
        new(Wear(player, EItemType.GEAR, request.gearId));

    [Handles]
    internal static GS2GC_004_017_RetChgFashion ChangeFashion(GC2GS_004_017_ReqChgFashion request, Player player) =>
        new(Wear(player, EItemType.FASHION, request.fashionId));

    /// <summary>
    /// The answer is 0 even if the title still has time, since EndLook then returns without a
    /// change.
    /// </summary>
    [Handles]
    internal static GS2GC_004_018_RetRefreshGear RefreshGear(GC2GS_004_018_ReqRefreshGear request, Player player)
    {
        player.EndLook(EItemType.GEAR, request.geardId);
        return new(0);
    }

    [Handles]
    internal static GS2GC_004_019_RetRefreshFashion RefreshFashion(GC2GS_004_019_ReqRefreshFashion request, Player player)
    {
        player.EndLook(EItemType.FASHION, request.fashionId);
        return new(0);
    }

    /// <summary>
    /// A face that comes with clothes isn't kept in Gained but worked out from them, so it ends
    /// with the clothes and not here.
    /// </summary>
    [Handles]
    internal static GS2GC_004_022_RetRefreshIcon RefreshIcon(GC2GS_004_022_ReqRefreshIcon request, Player player)
    {
        player.EndLook(EItemType.ICON, request.iconId);
        return new(0);
    }

    [Handles]
    internal static GS2GC_004_023_RetRefreshIconBgk RefreshFrame(GC2GS_004_023_ReqRefreshIconBgk request, Player player)
    {
        player.EndLook(EItemType.ICON_BGK, request.iconBgkId);
        return new(0);
    }

    /// <summary>
    /// A look whose time is over is listed with 0 left until EndLook removes it; one that stays has
    /// -1.
    /// </summary>
    static List<T> All<T>(Player player, EItemType type, Func<Looks.Look, RealmClock, T> write) =>
        [.. player.LooksOf(type).Select(look => write(look, player.Clock))];

    static int Wear(Player player, EItemType type, long id)
    {
        // Only a title can be taken off with 0. The other types always need a look that the player
        // has and whose time isn't over.
        if (!(id == 0 && type == EItemType.GEAR) && !player.HasLook(type, id))
            return Refusal.NotOwned;
        player.SetParam(Looks.WornBy(type), id);
        return 0;
    }
}
