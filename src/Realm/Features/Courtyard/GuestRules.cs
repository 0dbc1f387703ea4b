/*
 * Lists the consorts of others that a player may invite, and takes one as guest for an activity.
 * Both ways build the offers anew with OffersOf and leave out those that Hosts finds at the
 * player's own places. Inviting another player's consort also starts a visit in that owner's file
 * through Lend.
 */
using Realm.Features.Consorts;

namespace Realm.Features.Courtyard;

/// <summary>The dear consorts of others, whom a player may invite.</summary>
static class GuestRules
{
    const int OfferedByPeople = 10;
    [Reason] const int GuestGone = 14105;

    /// <summary>The consorts of other players, and those of some of the realm's people, who change each day.</summary>
    [Handles]
    internal static GS2GC_050_008_RetOtherConferConsortList List(GC2GS_050_008_ReqOtherConferConsortList request, Player player)
    {
        var people = player.Realm.People.Of(player.Server).ToArray();
        // Shuffled in place, hence the array of their own.
        player.ToPerson().Dice($"guests {player.Realm.Calendar.Age}").Shuffle(people);
        var players = player.Realm.People.WithPlayers(player.Server).Where(one => one.Player != null && one.Cid != player.Cid);
        // Hosted guests are left out after the ten are taken, so fewer than ten of the people's
        // consorts may remain.
        return new([.. people.Take(OfferedByPeople).Concat(players).SelectMany(OffersOf).Where(offer => !player.Hosts(offer))]);
    }

    /// <summary>The guest as the realm knows them. Another player's is away from then on, and earns for them.</summary>
    public static Common_CyActivityOtherConsortConfer Invite(
        this Player player,
        Common_CyActivityOtherConsortConferReq wanted,
        YardSite site)
    {
        var owner = player.Realm.People.Find(wanted.cid);
        Refusal.Unless(owner != null && owner.Cid != player.Cid && Person.ServerOf(owner.Cid) == player.Server);
        // Checked again, since the guest may have been revoked or invited elsewhere after the list
        // was sent.
        var guest = OffersOf(owner).Find(one => one.consortId == wanted.consortId && !player.Hosts(one)) ?? throw new Refusal(GuestGone);
        // The visit ends with the activity, so site.EndMs must be set before this call. The
        // realm's people have no Player, and nothing is recorded for them.
        owner.Player?.Lend(guest.consortId, new(player.Name, IsWithPlayer: true, site.Activity, site.EndMs));
        guest.status = EConsortConferStatus.DOING;
        return guest;
    }

    static bool Hosts(this Player player, Common_CyActivityOtherConsortConfer guest) =>
        player.Sites().Exists(site => (site.Guest.cid, site.Guest.consortId) == (guest.cid, guest.consortId));

    static List<Common_CyActivityOtherConsortConfer> OffersOf(Person owner)
    {
        if (owner.Player is { } player)
            return
            [
                .. from one in player.Consorts()
                where one.isConfer && !player.IsWithPlayer(one.consortId)
                select Offer(one.consortId, one.chm),
            ];
        // Invite finds a listed guest by drawing again, so the draws must give the same result
        // each time; keep the key and the order of the draws.
        var dice = owner.Dice("dear consort");
        // At level 10 the power is about 50.1 and the factor runs from 0.8 to just under 1.4, so
        // 40 to 70 is added to init_charm.
        return dice.Pick(owner.Realm.Tables.consortRefCore.refList) is { } row
            ? [Offer(row.id, row.init_charm + (long)(Math.Pow(owner.Level, 1.7) * (0.8 + 0.6 * dice.NextDouble())))]
            : [];

        Common_CyActivityOtherConsortConfer Offer(long consort, long charm) =>
            new(owner.Cid, consort, charm, EConsortConferStatus.IDLE, owner.Name);
    }
}
