namespace Realm.Features.Heroes;

[Belonging(EItemType.HERO)]
sealed class HeroBelonging : Belonging
{
    public override bool CanPay => false;

    public override long Count(Player player, long id) => player.Heroes().Count(hero => hero.heroId == id);

    public override void Change(Player player, long id, long count) => player.AddHero(id);
}
