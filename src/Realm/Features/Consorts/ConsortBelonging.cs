/*
 * Makes consorts countable and givable like other belongings, though never a means of payment.
 */
namespace Realm.Features.Consorts;

[Belonging(EItemType.CONSORT)]
sealed class ConsortBelonging : Belonging
{
    /// <summary>Of what a consort likes most, for one who is there already.</summary>
    const int Gifts = 5;

    public override bool CanPay => false;

    public override long Count(Player player, long id) => player.Consorts().Count(one => one.consortId == id);

    public override void Change(Player player, long id, long count) => player.AddConsort(id);

    /// <summary>
    /// One who is there already turns into items instead: given twice, that makes 10. Null means
    /// that the consort itself comes.
    /// </summary>
    public override IEnumerable<CommonCostItem>? Becomes(Player player, long id, long count) => Count(player, id) > 0
        ? [new CommonCostItem(EItemType.BAG_ITEM, player.Tables.consortRefCore.Row(id).like_very, Gifts).Times(count)]
        : null;
}
