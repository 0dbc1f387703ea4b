/*
 * Hosts the replay of an arena match in the 3D ring. Loading has two halves that may come in
 * either order: the scene is activated, and TDArenaBattle registers the ring; each then calls
 * TellIfLoaded. setPlayParam stores the match and its screen, and playBattle hands both to the
 * BattlePlayer, which is built on this scene. Heroes created here are kept by camp and id until
 * their Life ends. Quitting discards the player and ends the scope in which the cheers run.
 */
using System.Numerics;

namespace Client.Features.Arena;

/// <summary>The ring in which a match is replayed.</summary>
[View(ETDSceneType.ARENA_BATTLE)]
public sealed partial class GTDAddSceneArenaBattle : _A_CmnLoadAdditionMainTDScene, _ITDPlayer
{
    readonly Dictionary<HeroIndex, GTDUnitArenaHero> _heroes = [];
    FullBattle? _battle;
    _IUIPlayer? _screen;
    TDArenaBattle? _ring;
    Scope? _seen, _cheering;

    /// <summary>Raised once, when <see cref="isLoaded"/> next comes to hold.</summary>
    public event Action? onTDMonoInit;

    /// <summary>It is seen, and a match can begin.</summary>
    public bool isLoaded => _seen != null && _ring != null;

    public BattlePlayer Player => field ??= new(this);

    ArenaBattleHero_CacheMgr Models => field ??= new("ArenaBattle");

    public PlayerController getPlayerController() => new(Player);
    public void setPlayParam(FullBattle battleData, _IUIPlayer uiPlayer)
    {
        _battle = battleData;
        _screen = uiPlayer;
    }

    public void playBattle()
    {
        // Without an earlier setPlayParam this does nothing.
        if (_battle == null || _screen == null)
            return;
        Player.insertDiscData(_battle);
        Player.insertUIPlayer(_screen);
        Player.restart();
    }

    /// <summary>Runs the action at once if the ring is loaded, or else as soon as it is.</summary>
    public void WhenLoaded(Action action)
    {
        // Removing it first keeps an action that already waits from being queued twice.
        onTDMonoInit -= action;
        onTDMonoInit += action;
        TellIfLoaded();
    }

    public void setTDPlayer(TDArenaBattle? mono)
    {
        _ring = mono;
        TellIfLoaded();
    }

    public void clearTDPlayer() => _ring = null;

    public GTDUnitArenaHero? getHeroUnit(HeroIndex index) => _heroes.GetValueOrDefault(index);

    public void playSceneSfx(GTDUnitArenaHero unit, long sfxId, float delayMS, float animSpeedRate) =>
        unit.Play(sfxId, _ring?.sfxPos, delayMS, animSpeedRate);

    public void shootRangeAttack(ArenaAttackShowRangeAttackInfo row, GTDUnitArenaHero caster, GTDUnitArenaHero target)
    {
        if (row.isLegal())
            caster.After(row.delay, () =>
            {
                // Looked up after the delay, since the ring or the target's model may have gone
                // meanwhile. The flight belongs to the Life of the target, so a bullet in the air
                // does not depend on its caster.
                if (_ring?.gameRoot is { } root && caster.rangeAttackPos is { } from && target.rangeAttackHitPos is { } to)
                    new GTDUnitArenaRangeAttackBullet(row, root, from, to).Fly(target.Life);
            });
    }

    /// <summary>
    /// Counted from 0, three heroes on a row of nine anchors stand at 2, 4 and 6, and four heroes
    /// at 1, 3, 5 and 7. Without a ring the result is zero.
    /// </summary>
    public Vector3 getPlayerBattlePosByIndex(int index, int totalHeroCount) =>
        TDArenaBattle.getPosByIndex(_ring?.playerBattlePos, index, totalHeroCount);
    public Vector3 getEnemyBattlePosByIndex(int index, int totalHeroCount) =>
        TDArenaBattle.getPosByIndex(_ring?.enemyBattlePos, index, totalHeroCount);
    public Vector3 getPlayerBornPosByIndex(int index, int totalHeroCount) =>
        TDArenaBattle.getPosByIndex(_ring?.playerBornPos, index, totalHeroCount);
    public Vector3 getEnemyBornPosByIndex(int index, int totalHeroCount) =>
        TDArenaBattle.getPosByIndex(_ring?.enemyBornPos, index, totalHeroCount);

    public _IHeroPlayer? createPlayerHero(long heroRefId) => Create(new(EUnitCamp.PLAYER, heroRefId));
    public _IHeroPlayer? createEnemyHero(long heroRefId) => Create(new(EUnitCamp.ENEMY, heroRefId));

    public void onFightRoundWin()
    {
        if (_seen == null || _ring?.gameConfig is not { } config)
            return;
        // Ending the earlier cheer gives the figures their usual movement back. Otherwise Rejoice
        // would take "win" for the usual one and restore that later.
        _cheering?.End();
        var cheering = _seen.Inner();
        _cheering = cheering;
        cheering.Run(async () =>
        {
            // Leaving this block ends the scope, so the figures stop cheering once the celebration
            // time is over.
            using var _ = cheering;
            if (config.cheeredSoundDelay > 0)
                await cheering.Wait(config.cheeredSoundDelay);
            PlayerAudioMgr.instance.playClip(config.cheeredSoundId);
            Rejoice(config.crowd, cheering);
            await cheering.Wait(ArenaBattle.Config.roundOverCelebrateTime);
        });
    }

    protected override void onActivateScene()
    {
        _seen ??= new Scope();
        TellIfLoaded();
    }

    protected override void onSwitchQuitScene()
    {
        Player.discard();
        _seen?.End();
        _seen = null;
    }

    static void Rejoice(SceneObject? crowd, Scope cheering)
    {
        foreach (var figure in crowd?.GetInChildren<Figure>() ?? [])
        {
            var usual = figure.Movement;
            figure.Movement = "win";
            cheering.Token.Register(() => figure.Movement = usual);
        }
        crowd?.GetInChildren<Particles>().ForEach(static thrown => thrown.Play());
    }

    void TellIfLoaded()
    {
        if (!isLoaded)
            return;
        // Emptied before the call, or an action that itself calls WhenLoaded would set off the
        // whole list again.
        var waiting = onTDMonoInit;
        onTDMonoInit = null;
        waiting?.Invoke();
    }

    GTDUnitArenaHero? Create(HeroIndex index)
    {
        var tables = GRefdataCoreMgr.instance;
        // Without a ring, or if the row of the hero or of its class is missing, the caller gets
        // null.
        if (_ring?.gameRoot is not { } root
            || tables.heroRefCore.getRef(index.refId) is not { } row
            || tables.heroClassRefCore.getRef((long)row.class_type) is not { } kind)
            return null;
        var hero = new GTDUnitArenaHero(index.camp, row, kind, root, Models, this);
        // load puts a new scope into Life, so the removal below has to be registered after it.
        hero.load();
        // A second hero of the same camp and id is not entered, and its end does not remove the
        // entry of the first.
        if (_heroes.TryAdd(index, hero))
            hero.Life.Token.Register(() => _heroes.Remove(index));
        return hero;
    }
}
