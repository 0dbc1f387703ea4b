namespace Realm.Features.Social;

/// <summary>Friends and those one would rather not hear of.</summary>
static class SocialRules
{
    internal sealed class SocialFile
    {
        public List<long> Friends = [], Applicants = [], Blocked = [], Shielded = [];
        public string InviteKey = "";
        public List<long> TakenInviteBoxes = [];
    }

    [Handles]
    internal static GS2GC_041_001_RetFriendList Friends(GC2GS_041_001_ReqFriendList request, Player player) =>
        new(Entries(player, player.Get<SocialFile>().Friends));

    [Handles]
    internal static GS2GC_041_002_RetFriendAppList Applicants(GC2GS_041_002_ReqFriendAppList request, Player player) =>
        new(Entries(player, player.Get<SocialFile>().Applicants));

    [Handles]
    internal static GS2GC_043_001_RetBlackList Blocked(GC2GS_043_001_ReqBlackList request, Player player) =>
        new(Entries(player, player.Get<SocialFile>().Blocked));

    [Handles]
    internal static GS2GC_037_001_RetShieldList Shielded(GC2GS_037_001_ReqShieldList request, Player player) =>
        new([.. player.Get<SocialFile>().Shielded.Select(player.Realm.People.Find).OfType<Person>().Select(ToShielded)]);

    [Handles]
    internal static GS2GC_037_002_RetShieldPlayer Shield(GC2GS_037_002_ReqShieldPlayer request, Player player)
    {
        var shielded = player.Get<SocialFile>().Shielded;
        if (player.Realm.People.Find(request.cid) is not { } one || one.Cid == player.Cid)
            return new(Refusal.Nobody);
        if (!shielded.Contains(one.Cid))
        {
            shielded.Add(one.Cid);
            player.Push(new GS2GC_037_051_OnAddShield(ToShielded(one)));
        }
        return new(0);
    }

    [Handles]
    internal static GS2GC_037_003_RetRemoveShield Unshield(GC2GS_037_003_ReqRemoveShield request, Player player)
    {
        if (player.Get<SocialFile>().Shielded.Remove(request.cid))
            player.Push(new GS2GC_037_050_OnRemoveShield(request.cid));
        return new(0);
    }

    [Handles]
    internal static GS2GC_028_001_RetInviteInfo Invitations(GC2GS_028_001_ReqInviteInfo request, Player player)
    {
        var file = player.Get<SocialFile>();
        if (file.InviteKey == "")
            file.InviteKey = Accounts.NewCode()[..8].ToUpperInvariant();
        return new(file.InviteKey, file.TakenInviteBoxes);
    }

    static Common_ShieldPlayer ToShielded(Person one) => new(one.Cid, one.Name, one.Server.Id, one.Server.Name, one.IconFrame, one.Icon, one.Power, one.VipLevel);

    static List<Common_FriendBaseInfo> Entries(Player player, List<long> cids) =>
        [.. cids.Select(player.Realm.People.Find).OfType<Person>().Select(static one => new Common_FriendBaseInfo
        {
            cid = one.Cid, name = one.Name, icon = one.Icon, iconBkg = one.IconFrame, vipLevel = one.VipLevel, nationPower = one.Power, lvl = one.Level,
        })];
}
