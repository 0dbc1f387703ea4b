namespace Realm.Features.Profile;

[Belonging(EItemType.ICON), Belonging(EItemType.ICON_BGK), Belonging(EItemType.GEAR)]
[Belonging(EItemType.FASHION), Belonging(EItemType.MEDAL), Belonging(EItemType.SCENE)]
sealed class LookBelonging : Belonging
{
    public override bool CanPay => false;

    public override long Count(Player player, long id) => player.HasLook(Type, id) ? 1 : 0;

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
