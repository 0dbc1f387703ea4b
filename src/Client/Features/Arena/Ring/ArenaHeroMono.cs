namespace Client.Features.Arena;

/// <summary>Stands on the model of a hero in the ring.</summary>
[TemplateComponent]
public sealed class ArenaHeroMono : Behaviour
{
    [Field] public Transform? headTipPos, jumpValuePos, sfxPos, rangeAttackPos, rangeAttackHitPos;
    [Field] public Animator? animator;

    string? _lastTrigger;

    /// <summary>Sets the trigger and withdraws the last one, so that at most one waits.</summary>
    public void setAnimatorTrigger(string trigger)
    {
        if (!string.IsNullOrEmpty(_lastTrigger))
            animator?.ResetTrigger(_lastTrigger);
        _lastTrigger = trigger;
        animator?.SetTrigger(trigger);
    }

    public void setAnimatorSpeed(float speed) => animator?.Speed = speed;
}

/// <summary>Keeps the models from one match to the next.</summary>
public sealed class ArenaBattleHero_CacheMgr(string rootName)
{
    readonly ModelPools<ArenaHeroMono> _pools = new(
        rootName,
        min: 2,
        max: 8,
        static model => model.setAnimatorSpeed(1),
        kind: nameof(ArenaHeroMono));

    /// <param name="onLoaded">Gets null where there is none.</param>
    public void popItem(GActorIndex index, Action<GActorIndex?, ArenaHeroMono?> onLoaded) => _pools.Load(index, onLoaded);

    public void pushBackItem(GActorIndex index, ArenaHeroMono? model) => _pools.pushBackItem(index, model);
}
