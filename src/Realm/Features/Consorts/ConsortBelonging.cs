namespace Realm.Features.Consorts;

[Belonging(EItemType.CONSORT)]
sealed class ConsortBelonging : Belonging
{
    public override bool CanPay => false;

    public override long Count(Player player, long id) => player.Consorts().Count(one => one.consortId == id);

    public override void Change(Player player, long id, long count) => player.AddConsort(id);
}
