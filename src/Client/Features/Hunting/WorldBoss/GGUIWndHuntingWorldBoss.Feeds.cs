/*
 * Shows the fight without a stage: loadWorldBossActor puts up the boss, and two repeating feeds
 * read the list of attacks at their own pace. Each feed has its own position in _attacks, so one
 * doesn't use up what the other has yet to read.
 */
using static Client.Features.Hunting.Hunt;

namespace Client.Features.Hunting;

// For a fight without a stage: the boss merely stands there, and the hits of others are told from their list.
partial class GGUIWndHuntingWorldBoss
{
    List<Common_WorldBossAttack> _attacks = [];
    /// <summary>
    /// Positions in _attacks of the next unread entry. Entries taken from the front would shift the
    /// rest and make both feeds skip some.
    /// </summary>
    int _damageRead, _attackerRead;
    Scope? _damageFeed, _attackerFeed;
    HuntingActor? _standingBoss;

    public void loadWorldBossActor()
    {
        // The old boss goes before the row is looked up, so none stands there if the row is
        // missing.
        _standingBoss?.discard();
        _standingBoss = null;
        if (Rows.huntingPetRefCore.getRef(Siege.BossId) is not { } pet)
            return;
        _standingBoss = HuntingActor.On(EHuntingBossPosType.WORLD_BOSS_POS, pet.variation_actor_id);
        if (Siege.WorldBossInfo is { } boss)
            scope.Run(() => _setInfo(boss));
    }

    public void _startDamageUpdateTask()
    {
        // Ends the earlier feed first, or two would advance the same position and the hits would
        // run at double pace.
        _damageFeed?.End();
        _damageFeed = scope.Inner();
        _damageFeed.Every(1, _refreshDamage);
    }

    public void _startActorUpdateTask()
    {
        _attackerFeed?.End();
        _attackerFeed = scope.Inner();
        _attackerFeed.Every(1, _refreshPetActor);
    }

    public void _showPlayerItemWnd(Transform? place, string? name)
    {
        if (place != null && !string.IsNullOrEmpty(name))
            _onShowPlayerName(name, place.Position);
    }

    void _refreshDamage()
    {
        // Past the end of the list this is null and the position stays, so a later entry is still
        // read. Three unread attacks take three calls.
        if (_attacks.ElementAtOrDefault(_damageRead) is not { } attack)
            return;
        _damageRead++;
        _refreshSlider(attack.hpLeft);
        // The player's own hits move the slider but show no damage here.
        if (!ZRPlayer.instance.isPlayerSelf(attack.attackerCid))
            _onShowDamage(attack.damage, HuntingBossPositionMgr.instance.getTDPosByType(EHuntingBossPosType.WORLD_BOSS_POS));
    }

    /// <summary>Passes over the player's own attacks.</summary>
    void _refreshPetActor() =>
        _attackerRead += _attacks.Skip(_attackerRead)
            .TakeWhile(static attack => ZRPlayer.instance.isPlayerSelf(attack.attackerCid))
            .Count();
}
