namespace Realm.Features.Banquets;

/// <summary>The banquets that the player gives and attends; none at first.</summary>
static class BanquetRules
{
    [Handles]
    internal static GS2GC_002_014_RetDinner Info(GC2GS_002_014_ReqDinner request, Player player) =>
        new() { remainDinnerGemRecoverMs = player.Clock.MsToMidnight };

    [Handles]
    internal static GS2GC_022_047_RetUnreadCount Unread(GC2GS_022_047_ReqUnreadCount request) => new();
}
