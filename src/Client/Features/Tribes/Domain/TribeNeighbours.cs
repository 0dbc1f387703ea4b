/*
 * Answers questions about tribes for the player state, account settings, effects, heroes and
 * consorts, by adding members to their partial classes. Most of the work is delegation: lookups
 * read PlayerTribeComponent's tribes and levy, and effects are passed on to the tribe window that
 * plays them. An answer is therefore as current as that component, and the hero and consort
 * lookups find nothing until its tribes are built.
 */
using Client.Features.Tribes;

// What other parts of the game ask of the tribes.

namespace Client.Player
{
    partial class ZRPlayer
    {
        bool IPlayerState.HasTribe(long id) => tribeComp.isTribeUnlock(id);
        /// <summary>
        /// Null says that the tribe is unknown, while a known one answers 0 for value types that
        /// getValue does not handle.
        /// </summary>
        long? IPlayerState.Tribe(long id, ETribeValueType type) => tribeComp.getTribeInfo(id)?.getValue(type);
        long? IPlayerState.Building(long tribe, int index, ETribeBuildingValueType type) =>
            tribeComp.getTribeInfo(tribe)?.getBuildingInfoInfoByIndex(index)?.getValue(type);

        /// <summary>
        /// The range matters for LEVEL alone: with 5 to 10, owned tribes at levels 3, 6 and 9 count
        /// as 2. A type without a case counts every tribe, owned or not.
        /// </summary>
        long IPlayerState.Tribes(ETribeValueType type, PTBLongRange range) => tribeComp.countTribe(tribe => type switch
        {
            ETribeValueType.DISPATCH => tribe.hasDispatchHero(),
            ETribeValueType.IS_UNLOCK => tribe.hasGot,
            ETribeValueType.LEVEL => tribe.hasGot && range.inRange(tribe.level),
            _ => true
        });

        /// <summary>
        /// Inverts CurrencyOf by trying the levied kinds, which relies on ECurrency listing gold,
        /// food and soldiers in the same order as ELevyType.
        /// </summary>
        long IPlayerState.LevyPerMinute(ECurrency currency) =>
            tribeComp.levyInfo.PerMinute[Array.Find(Levy.Kinds, kind => Levy.CurrencyOf(kind) == currency)];
    }
}

namespace Client.Login
{
    partial class AccountSettingMgr
    {
        public TribeLocalSave tribeLocalSave => Open(static id => new TribeLocalSave(id));
    }
}

namespace Client.UI
{
    partial class FeatureEffects
    {
        static partial void PlayLevyShow(long seconds, long gold, long food, long soldiers) =>
            GGUIWndThirdChapterTribe.instance.PlayLevyShow(seconds, gold, food, soldiers);
        static partial void SelectTribeHero(long hero) => GGUIWndTribeDispatchHero.instance.dealPlayerEffect_C_SELECT_TRIBE_HERO_SHOW(hero);
        static partial void DispatchTribeHero(long tribe, long hero) =>
            GGUIWndTribeDispatchHero.instance.dealPlayerEffect_C_SELECT_TRIBE_HERO(tribe, hero);
    }

    partial class SpecialEffects
    {
        static partial void C_OPEN_TRIBE_HERO_LIST() => GGUIWndTribeDetail.instance.dealPlayerEffect_C_SPECIAL_C_OPEN_TRIBE_HERO_LIST();
        static partial void C_BUILD_TRIBE() => GGUIWndTribeDetailUnlockPlot.instance.dealPlayerEffect_C_SPECIAL_C_BUILD_TRIBE();
    }
}

namespace Client.Features.Heroes
{
    partial class HeroInfo
    {
        /// <summary>The tribe that he comes from, whoever holds it.</summary>
        public TribeInfo? getHeroTribe() => PlayerTribeComponent.instance.tribes.LastOrDefault(tribe => tribe.tribeRef.hero_id == id);

        /// <summary>
        /// Follows the table, so it is true even while the player does not own the tribe.
        /// </summary>
        public bool isHasAddition => getHeroTribe() != null;
    }
}

namespace Client.Features.Consorts
{
    partial class ConsortInfo
    {
        /// <summary>The tribe that they come from, whoever holds it.</summary>
        public TribeInfo? getTribeInfo() => PlayerTribeComponent.instance.tribes.LastOrDefault(tribe => tribe.tribeRef.consort_id == id);
    }
}
