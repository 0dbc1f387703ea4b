namespace Realm.Features.Profile;

[Belonging(EItemType.ICON), Belonging(EItemType.ICON_BGK), Belonging(EItemType.GEAR)]
[Belonging(EItemType.FASHION), Belonging(EItemType.MEDAL), Belonging(EItemType.SCENE)]
sealed class LookBelonging : Belonging
{
    public override bool CanPay => false;

    public override long Count(Player player, long id) => player.HasLook(Type, id) ? 1 : 0;

    public override void Change(Player player, long id, long count) => player.AddLook(Type, id, checked((int)count));
}
