namespace Realm.Features.Profile;

/// <summary>What one player sees of another, or of the realm's own people.</summary>
static class PeopleRules
{
    [Handles]
    internal static GS2GC_003_014_RetPlayerBaseInfoList Base(GC2GS_003_014_ReqPlayerBaseInfoList request, Player player) =>
        new([.. request.cidList.Select(player.Realm.People.Find).OfType<Person>().Select(static one =>
            new Common_PlayerBaseInfo(one.Cid, one.Level, one.Name, one.Icon, one.IconFrame, one.VipLevel))]);

    /// <summary>An unknown player is answered with level 0, by which the client knows it.</summary>
    [Handles]
    internal static GS2GC_003_006_RetOtherPlayerInfo Profile(GC2GS_003_006_ReqOtherPlayerInfo request, Player player) =>
        new(player.Realm.People.Find(request.targetCid)?.Profile().Veiled() ?? new() { cid = request.targetCid });
}
