/*
 * Gives commands for moving a player in and out of an alliance and up to its lead. They go through
 * the alliance's own methods, and Expel names the leader as the one who acts.
 */
namespace Realm.Features.Alliance;

static class AllianceCommands
{
    [Command("puts them into an alliance without a word; 1 is the strongest that has room")]
    internal static void Enlist(Player player, int place)
    {
        Refusal.Unless(player.Alliance() == null, AllianceError.AlreadyMember);
        // Place counts from 1, so 1 takes index 0. A 0 or a place beyond the last finds none and
        // is refused as Unknown.
        var alliance = player.Realm.EditAlliances(player.Server)
            .Where(static one => one.HasRoom)
            .OrderByDescending(static one => one.Power)
            .ElementAtOrDefault(place - 1);
        Refusal.Unless(alliance != null, AllianceError.Unknown);
        alliance.Admit(player.ToPerson());
    }

    [Command("lets their alliance's leader turn them out")]
    internal static void Expel(Player player)
    {
        // The condition is false for the leader, who would otherwise be turning themselves out.
        var (alliance, me) = player.AsMember(static may => may.position_type != EPositionType.LEADER);
        alliance.Dismiss(me, alliance.Who(alliance.Leader));
    }

    [Command("dissolves their alliance")]
    internal static void Disband(Player player) => player.Alliance()?.Dissolve();

    [Command("lets their alliance's leader hand it over to them")]
    internal static void Inherit(Player player)
    {
        var (alliance, me) = player.AsMember(static may => may.position_type != EPositionType.LEADER);
        alliance.HandOver(me);
    }
}
