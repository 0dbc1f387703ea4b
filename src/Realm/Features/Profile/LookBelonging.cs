/*
 * Lets looks be counted and given like other items. Count and Becomes read what the player has,
 * and Change gives through AddLook. A title's item id is a row of one level, so it is turned into
 * the title's own id first.
 */
namespace Realm.Features.Profile;

[Belonging(EItemType.ICON), Belonging(EItemType.ICON_BGK), Belonging(EItemType.GEAR)]
[Belonging(EItemType.FASHION), Belonging(EItemType.MEDAL), Belonging(EItemType.SCENE)]
sealed class LookBelonging : Belonging
{
    public override bool CanPay => false;

    public override long Count(Player player, long id) => player.HasLook(Type, id) ? 1 : 0;

    /// <summary>What the player has for good isn't given again.</summary>
    public override IEnumerable<CommonCostItem>? Becomes(Player player, long id, long count)
    {
        var tables = player.Tables;
        var (look, level) = Type switch
        {
            EItemType.GEAR => (tables.playerGearRefCore.Row(id).gear_id, tables.playerGearRefCore.Row(id).level),
            EItemType.MEDAL => (id, tables.getPlayerMedalRefObj(id, int.MaxValue)?.level ?? 1),
            _ => (id, 1),
        };
        // A look with an end yields null, and so does a title of a higher level than the player's.
        return player.LooksOf(Type).Any(own => own.Id == look && own.EndMs == 0 && own.Level >= level) ? [] : null;
    }

    /// <summary>
    /// A title held at level 2 and given as level 5 rises by 3. Held at 6 it rises by 0, but
    /// AddLook still renews its time.
    /// </summary>
    public override void Change(Player player, long id, long count)
    {
        // As an item a title is the row of one of its levels; a lower one takes nothing away.
        if (Type == EItemType.GEAR && player.Tables.playerGearRefCore.Row(id) is var row)
            player.AddLook(
                Type,
                row.gear_id,
                Math.Max(0, (int)row.level - (player.LooksOf(Type).FirstOrDefault(look => look.Id == row.gear_id)?.Level ?? 0)));
        else
            player.AddLook(Type, id, checked((int)count));
        if (Type == EItemType.FASHION)
            player.SetParam(EPlayerParam.FASHIONID, id);
    }
}
