/*
 * Lets tribes be granted like items: Change founds one that the player lacks, whatever the count,
 * and leaves one already owned as it is.
 */
namespace Realm.Features.Tribes;

[Belonging(EItemType.TRIBE)]
sealed class TribeBelonging : Belonging
{
    public override bool CanPay => false;

    public override long Count(Player player, long id) => player.Tribes().Count(tribe => tribe.tribeId == id);

    public override void Change(Player player, long id, long count)
    {
        if (Count(player, id) == 0)
            player.Recount(changed: player.Found(player.Tables.tribeRefCore.Row(id)));
    }
}
