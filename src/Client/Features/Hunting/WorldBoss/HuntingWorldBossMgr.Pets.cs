using System.Numerics;
using static Client.Features.Hunting.Hunt;

namespace Client.Features.Hunting;

// The player's pet, and those of the others.
partial class HuntingWorldBossMgr
{
    const int PET_COUNT = 4;
    const float OTHER_PET_ATTACK_TIME = 1.5f, Reach = 0.45f;

    readonly List<int> _freeStands = [.. Enumerable.Range(0, PET_COUNT)];
    HuntingActor? _pet;

    /// <summary>The player's comes as grown as they know it. Of the others' it isn't told how far they have grown.</summary>
    void _onInitPet()
    {
        _pet?.discard();
        _pet = Siege.FightingPet is { } pet ? HuntingActor.On(EHuntingBossPosType.PET, pet.ActorId) : null;
    }

    /// <summary>The pet runs at the boss and bites for as long as the attack lasts.</summary>
    async Task _onEnterAttack()
    {
        if (_pet is not { } pet)
            return;
        await _scope.Until(() => pet.isLoaded);
        var home = Places.getTDPosByType(EHuntingBossPosType.PET);
        Run(pet, Vector3.Lerp(home, BossPlace, Reach));
        await _scope.Until(() => pet.actorView?.State != EHuntingActorState.Move);
        if (State == EHuntingBossState.Attack)
            _boss.changeAttackState(once: true);
        while (State == EHuntingBossState.Attack)
        {
            pet.changeAttackState(once: true);
            await _scope.NextFrame();
        }
        await _scope.Wait(0.5);
        if (State != EHuntingBossState.Attack)
            Run(pet, home);
    }

    void _onHuntingBossOtherPetShow(List<Common_WorldBossAttack> attacks)
    {
        foreach (var (at, attack) in attacks.Where(static one => !ZRPlayer.instance.isPlayerSelf(one.attackerCid)).Take(PET_COUNT).Index())
            _scope.Run(() => Leap(attack, at + BattleUtils.Between(0, 0.5f * at)));
    }

    /// <summary>One that finds no free stand isn't seen.</summary>
    async Task Leap(Common_WorldBossAttack attack, float delay)
    {
        await _scope.Wait(delay);
        if (_freeStands.Count == 0 || Rows.huntingPetRefCore.getRef(attack.attackerPet) is not { } row)
            return;
        var stand = _freeStands[Random.Shared.Next(_freeStands.Count)];
        _freeStands.Remove(stand);
        var pet = HuntingActor.On(EHuntingBossPosType.PET1 + stand, row.battle_pet_actor_id, pet =>
        {
            pet.actorView!.setDestDirection(BossPlace);
            pet.changeAttackState(once: false);
            WinMsg.SendMsg(WinMsgType.ON_HUNTING_BOSS_DAMAGE_SHOW, attack.damage, pet.pos);
            WinMsg.SendMsg(WinMsgType.ON_HUNTING_BOSS_NAME_SHOW, attack.attackerName ?? "", pet.pos);
        });
        try
        {
            await _scope.Wait(OTHER_PET_ATTACK_TIME);
        }
        finally
        {
            pet.discard();
            _freeStands.Add(stand);
        }
    }
}
