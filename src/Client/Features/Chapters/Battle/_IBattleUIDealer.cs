using Client.Features.Heroes;

namespace Client.Features.Chapters;

/// <summary>All that a battle knows of its windows.</summary>
public interface _IBattleUIDealer
{
    // What outlasts a battle: the points whose boss has been introduced and for which the player was told that nobody can fight,
    // the hero who is chosen, and whether the advice to train has been given.
    long curEnterPlayedPointId { get; set; }
    long nobodyCanFightPlayedPointId { get; set; }
    long curSelectedHeroId { get; set; }
    long operationStep { get; set; }

    void showArmyBattleUI(
        ChapterPointRefObj pointRefObj, long maxPlayerArmyNum, Func<long> getCurPlayerArmyNum,
        Func<long> getCurEnemyArmyNum, Func<bool> getIsIdle, Action onSkip, Action onAttack);

    void refreshArmyBattleUI(ChapterPointRefObj pointRefObj);

    void showBossBattleUI(
        ChapterPointRefObj pointRef, Action<long> onSelectHero, Action onAttack, Func<bool> getCanAttack,
        out Action<long>? selectHero, out Action<long>? bossBloodInit, out Action<long>? takeDamage);

    /// <param name="onMiracleTrigged">Told the soldiers that a miracle adds.</param>
    void showArmyBattleWin(
        ChapterPointRefObj pointRef, ChapterFightResultInfo resultInfo, Action<long>? onMiracleTrigged, Action? onCloseFunc);
    void showBossBattleWin(ChapterPointRefObj pointRef, ChapterFightResultInfo resultInfo, Action? onCloseFunc);
    void showBattleLose(Action? onCloseFunc);
    void showBattleBossVS(ChapterPointRefObj pointRef, Action onCloseFunc);

    /// <summary>False if it has led the player out of the battle instead.</summary>
    bool checkCanContinue();

    void openHeroTrainWnd(Action onContinue);
    void openFightRequest(HeroInfo? heroInfo, Action onAttack, Func<bool> getCanAttack);
    void openNobodyCanFight(ChapterAppearenceRefObj? enemyRef);
}
