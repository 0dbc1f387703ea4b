/*
 * Handles the deaths of actors, from the first cry to the removal of thrown enemies. Enlist ties
 * OnDead to the handler for the army's side; both handlers play their effects and end in Mourn,
 * which reports an army without living actors. An enemy also gets a Fall in _falls, which
 * StepFalls moves on every frame until it has landed, sunk and can be dismissed.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Client.Features.Chapters;

// Riders fall where they are. Enemies are thrown back into the dust, and sink into it.
partial class BattleArmy
{
    const float Flank = 2, StainSeconds = 3, CrySeconds = 0.8f;

    static readonly GSfxIndex SFX_ACTOR_DIE_GROUND_DIRT = new(200, 20001),
        SFX_ACTOR_DIE_BLOOD = new(200, 20002),
        SFX_ACTOR_DIE_GROUND_BLOOD = new(200, 20003);

    readonly List<Fall> _falls = [];
    int curAudioPlayCount;

    /// <summary>Enemies beside it are thrown towards it.</summary>
    public Transform? Center { get; set; }

    void SelfActorOnDead(QXActor actor)
    {
        BattleUtils.playerActorSFX(actor, SFX_ACTOR_DIE_BLOOD, actor.getActorViewTransform());
        if (Cry(_config.selfActorDeadAudioIds, _config.selfArmyDeadAudioMaxCount))
            Sound(_config.selfHorseDeadAudioId);
        Mourn(actor);
    }

    void EnemyActorOnDead(QXActor actor)
    {
        Cry(_config.enemyActorDeadAudioIds, _config.enemyArmyDeadAudioMaxCount);
        if (actor.getRotationTransform() is { } body)
            Throw(actor, body);
        else
            Debug.LogError("[Battle]EnemyActorDead，but rotationTsf is null");
        Mourn(actor);
    }

    void Mourn(QXActor actor)
    {
        // Counts on the actor no longer being alive when OnDead fires; otherwise the last death
        // would still find one living and the event wouldn't be raised.
        if (GetAliveActorCount() == 0)
            OnArmyAllDead?.Invoke(this);
    }

    bool Cry(long[] cries, int most)
    {
        // With a maximum of 3, the first three deaths return true and the fourth false, which also
        // silences the horse. A death is counted even if there are no cries to choose from.
        if (curAudioPlayCount >= most)
            return false;
        curAudioPlayCount++;
        if (cries.Length > 0)
            Sound(BattleUtils.Random(cries));
        return true;
    }

    /// <summary>Most fall in the same moment; heard all at once they would be one bang.</summary>
    void Sound(long audioId) => _life.Run(async () =>
    {
        await _life.Wait(BattleUtils.Between(0, CrySeconds));
        PlayerAudioMgr.instance.playClip(audioId);
    });

    void Throw(QXActor actor, Transform body)
    {
        // Without a Center the side is measured from x = 0. A side of -5 draws x from 0 to 2 and z
        // from -3 to -10, in the body's own frame; a side of 0 draws x from -2 to 2 and z from -3
        // to -12.
        var side = body.Position.X - (Center?.Position.X ?? 0);
        var way = new Vector3(
            BattleUtils.Between(side < -Flank ? 0 : -2, side > Flank ? 0 : 2),
            0,
            BattleUtils.Between(-3, MathF.Abs(side) > Flank ? -10 : -12));
        BattleUtils.getGroundPointAndNormal(body.TransformPoint(way), out var landing, out var normal);
        landing += Vector3.UnitY * 0.5f;
        // Fall reads actor.pos as the start of the flight when it is constructed, so pos must be
        // brought to where the model stands before that.
        actor.setActorPos(actor.getModelPosition());
        actor.setModelPosition(actor.pos);
        var sideways = side switch
        {
            < -Flank => EActorState.DEATH_LEFT,
            > Flank => EActorState.DEATH_RIGHT,
            _ => EActorState.DEATH,
        };
        actor.playAnimation(actor.isStateValid(sideways) ? sideways : EActorState.DEATH, actor.getVirtualDirection());
        _falls.Add(new Fall(actor, landing, normal, MathF.Abs(side) < Flank ? 1.5f : 0.5f));
    }

    void StepFalls()
    {
        // Fall is a struct that remembers its landing, so it is stepped by reference; on a copy it
        // would land anew each frame. The list mustn't change size while the span is in use, hence
        // the removal afterwards.
        foreach (ref var fall in CollectionsMarshal.AsSpan(_falls))
            if (fall.Step())
                Land(fall.Actor, fall.Normal);
            else if (fall.IsOver)
                Dismiss(fall.Actor);
        _falls.RemoveAll(static fall => fall.Actor.hasDiscard);
    }

    void Land(QXActor actor, Vector3 normal)
    {
        BattleUtils.playerActorSFX(actor, SFX_ACTOR_DIE_GROUND_DIRT, actor.getActorViewTransform());
        BattleUtils.playerActorSFXAction(actor, SFX_ACTOR_DIE_GROUND_BLOOD, actor.getActorViewTransform(), stain =>
        {
            stain.sfxMono?.Transform.Rotation = Angles.Look(Vector3.UnitZ.OnSlope(normal), normal);
            if (stain.sfxMono?.Object.Get<SFXProjectorFade>() is { } fade)
                Tween.Value(1, 0, StainSeconds, fade.setAlpha).In(_life);
        });
    }
}
