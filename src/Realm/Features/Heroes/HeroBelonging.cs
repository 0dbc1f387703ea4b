/*
 * Lets heroes be given like items: a new one joins the player, one already owned becomes its row's
 * switch items times the count, and none can be paid with.
 */
namespace Realm.Features.Heroes;

[Belonging(EItemType.HERO)]
sealed class HeroBelonging : Belonging
{
    public override bool CanPay => false;

    public override long Count(Player player, long id) => player.Heroes().Count(hero => hero.heroId == id);

    public override void Change(Player player, long id, long count) => player.AddHero(id);

    /// <summary>As when one is drawn again.</summary>
    public override IEnumerable<CommonCostItem>? Becomes(Player player, long id, long count) =>
        Count(player, id) > 0 ? player.Tables.heroRefCore.Row(id).switch_item_list.Times(count) : null;
}
