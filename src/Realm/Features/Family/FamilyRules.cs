/*
 * Answers two requests from the player's FamilyFile: one for the children, one for the adults
 * together with proposals, marriages and LastLoveMs. Both handlers only read, and the second adds
 * the time left until midnight by the player's clock.
 */
namespace Realm.Features.Family;

/// <summary>Children, and the grown ones whom others ask for.</summary>
static class FamilyRules
{
    internal sealed class FamilyFile
    {
        public List<Common_Child> Children = [];
        public List<Common_AdultInfo> Adults = [];
        public List<Common_AdultAllianceInfo> Marriages = [];
        public List<Common_ToMeReqInfo> Proposals = [];
        public long LastLoveMs { get; set; }
    }

    [Handles]
    internal static GS2GC_002_011_RetChildrenList Children(GC2GS_002_011_ReqChildrenList request, Player player) =>
        new(player.Get<FamilyFile>().Children);

    [Handles]
    internal static GS2GC_002_013_RetAllianceList Adults(GC2GS_002_013_ReqAdultList request, Player player)
    {
        var file = player.Get<FamilyFile>();
        return new(0, file.Proposals, file.Adults, file.Marriages, file.LastLoveMs, 0, player.Clock.MsToMidnight);
    }
}
