/*
 * Sends an attack and plays out what follows: a refusal, a result, or a kill by someone else.
 * _onClickAttack locks the heroes and remembers the party, and _onAttackRefused chooses it again.
 * A result waits for the last arrow and then shows either a reward, after which the fight goes on,
 * or the victory, whose last notice leaves the fight. Whoever didn't strike the final blow is told
 * of the kill by _onWorldBossKilled.
 */
using static Client.Features.Hunting.Hunt;

namespace Client.Features.Hunting;

// An attack, and the ways in which the fight ends.
partial class GGUIWndHuntingWorldBoss
{
    /// <summary>The seconds that the last arrow is given.</summary>
    const double ResultDelay = 2;

    /// <summary>The same, and those in which the boss falls.</summary>
    public const double KillDelay = ResultDelay + 1.6;

    List<long> _sent = [];

    void _onClickAttack(List<long> party)
    {
        if (party.Count == 0)
            CenterTip.Show("#1_hunting_no_choose_hero");
        else if (Siege.WorldBossInfo is not { hpCur: > 0 })
            CenterTip.Show("#1_hunting_world_boss_end");
        else
        {
            _heroes.setCanClick(false);
            _sent = party;
            Siege.reqAttackBoss(party);
            Clearing.huntingbossMgr?.changeState(EHuntingBossState.Attack);
        }
    }

    void _onAttackRefused()
    {
        Clearing.huntingbossMgr?.changeState(EHuntingBossState.Start);
        _sent.ForEach(_heroes.addSelectHero);
        _refreshGrid();
    }

    async Task _onHuntingWorldBossResult(GS2GC_026_055_OnBatchAttackResult result)
    {
        if (!Siege.AskForRanking())
            return;
        // Both are noted before the wait, since the boss may change and the window may close in
        // the meantime.
        var (bossName, visit) = (Siege.WorldBossName, scope);
        // Waits on the component's scope and not the window's, so that the result is still told
        // after the window has gone.
        await Siege.scope.Wait(result.isKilled ? KillDelay : ResultDelay);
        if (visit.IsEnded)
        {
            PlayerHuntingWorldBossComponent.TellResult(bossName, result);
            return;
        }
        _poll?.End();
        if (result.isKilled)
            Celebrate(bossName, result);
        else
        {
            await scope.Visit(new GQueueAddNodeHuntingWorldBossReward(bossName, result.totalDmg, result.gainShopScore));
            _setFirstHero();
            // Looked up again here, because the boss may have fallen to others during the waits.
            if (Siege.WorldBossInfo is { hpCur: > 0 })
                _startUpdateTask();
        }
    }

    /// <summary>The victory, the pet's ascent if there is one, and then the way out.</summary>
    void Celebrate(string bossName, GS2GC_026_055_OnBatchAttackResult result)
    {
        _refreshSlider(0);
        _AZRUIQueueBaseNode victory = new GQueueAddNodeHuntingWorldBossWin(bossName, result.gainShopScore, result.itemList);
        // With a pet in the fight, two notices follow and only the second leaves; without one, the
        // victory is itself the last.
        var last = Siege.FightingPet is { } pet ? new GQueueAddNodeHuntingWorldBossToBeWorldBoss(pet) : victory;
        ZRUINoticeMgr.instance.addDealer(new WorldBossNotice(victory, isLast: last == victory) { IsLocal = true });
        if (last != victory)
            ZRUINoticeMgr.instance.addDealer(new WorldBossNotice(last, isLast: true) { IsLocal = true });
    }

    void _onWorldBossKilled()
    {
        _poll?.End();
        // The killer is left out, because the result of that attack leads to Celebrate.
        if (Siege.IsKiller || Siege.WorldBossInfo is not { } boss)
            return;
        wnd.goHuntingHeroList.Active = false;
        _refreshSlider(0);
        Clearing.ClearSceneData();
        var notices = ZRUINoticeMgr.instance;
        var visit = scope;
        // The window may close before the notice's turn comes, so visit is checked when the node
        // is made.
        notices.addDealer(new NodeNotice(() => visit.IsEnded ? null : new GQueueAddNodeHuntingWorldBossKilledTip()) { IsLocal = true });
        var killer = new NodeNotice(() => visit.IsEnded ? null : new GQueueAddNodeHuntingWorldBossKiller(boss)) { IsLocal = true };
        notices.dealTryPopNotice(() => notices.addDealer(killer));
    }

    /// <param name="isLast">The fight is left before the next notice opens.</param>
    sealed class WorldBossNotice(_AZRUIQueueBaseNode node, bool isLast) : NodeNotice(() => node)
    {
        protected internal override void _onDealerDone()
        {
            if (isLast)
                GQueueAddNodeHuntingWorldBoss.Leave();
        }
    }
}
