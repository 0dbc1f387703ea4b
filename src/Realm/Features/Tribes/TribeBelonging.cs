namespace Realm.Features.Tribes;

[Belonging(EItemType.TRIBE)]
sealed class TribeBelonging : Belonging
{
    public override bool CanPay => false;

    public override long Count(Player player, long id) => player.Tribes().Count(tribe => tribe.tribeId == id);

    public override void Change(Player player, long id, long count)
    {
        if (Count(player, id) > 0)
            return;
        var tribe = new Common_TribeInfo { tribeId = player.Tables.tribeRefCore.Row(id).id, tribeLevel = 1 };
        player.Tribes().Add(tribe);
        player.Push(new GS2GC_018_050_OnTribeChg(tribe, false));
    }
}
