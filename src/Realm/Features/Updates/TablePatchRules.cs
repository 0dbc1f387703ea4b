namespace Realm.Features.Updates;

static class TablePatchRules
{
    [Handles]
    internal static GS2GC_003_036_RetPatchTableList List(GC2GS_003_036_ReqPatchTableList request, Player player) =>
        new(player.Realm.TablePatches);

    /// <summary>Sent with each login, since clients don't ask for it.</summary>
    [On]
    internal static void Tell(Player player, PlayerLoads news) =>
        player.Push(new GS2GC_003_057_OnPatchTableListChged(player.Realm.TablePatches));
}
