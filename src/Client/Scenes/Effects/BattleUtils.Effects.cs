/*
 * Plays UI effects for an actor and discards each one when that actor is disposed of.
 */
namespace Client.Actors;

partial class BattleUtils
{
    public static void playerActorSFX(QXActor? actor, GSfxIndex? sfxIndex, Transform? parent) =>
        playerActorSFXAction(actor, sfxIndex, parent, null);

    /// <summary>Plays an effect that ends at the latest with the actor.</summary>
    public static void playerActorSFXAction(QXActor? actor, GSfxIndex? sfxIndex, Transform? parent, Action<UISfxObj>? action)
    {
        if (actor == null || !sfxIndex.isValid() || parent == null)
            return;
        UISfxMgr.instance.playUISfx(sfxIndex, parent, effect =>
        {
            if (effect == null)
                return;
            // The effect may be delivered after a wait, so the actor that was checked at the start
            // is looked at again here.
            if (actor.hasDiscard)
                effect.discard();
            actor.OnDispose += _ => effect.discard();
            action?.Invoke(effect);
        });
    }
}
