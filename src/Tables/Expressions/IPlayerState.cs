namespace Tables;

/// <summary>
/// What conditions and formulas ask about a player. The client and the realm answer with what they know; each feature
/// adds its own answers, and what nobody answers is 0 or not there.
/// </summary>
public interface IPlayerState
{
    long Value(EPlayerValueType type) => 0;
    long Param(EPlayerParam param) => 0;
    long Property(EPlayerPropertyType property) => 0;
    long Record(ERecordValueType record) => 0;
    long Battle(EBattleValueType type) => 0;

    /// <summary>0 without an alliance.</summary>
    long Alliance(EPlayerAllianceValueType type) => 0;
    long Alliance(EAllianceValueType type) => 0;

    long BuffLayers(long buff) => 0;
    long BuffSeconds(long buff) => 0;

    /// <summary>How many of the item the player has, without what may stand in for it.</summary>
    long Held(EItemType type, long id) => 0;

    /// <summary>How many of the bag's item the player has used; null if there never was one.</summary>
    long? Used(long bagItem) => null;
    long UsedOf(PTBLongRange bagItems) => 0;

    /// <summary>Null if the player has no such hero.</summary>
    long? Hero(long id, EHeroValueType type) => null;

    /// <summary>Those whose value lies in the range, or all without a type; of all heroes if the list is empty.</summary>
    long Heroes(EHeroValueType type, PTBLongRange range, IReadOnlyList<long> ids) => 0;

    long? Consort(long id, EConsortValueType type) => null;
    long Consorts(EConsortValueType type, PTBLongRange range) => 0;
    long Children(EChildValueType type, PTBLongRange range) => 0;

    bool HasTribe(long id) => false;

    /// <summary>Also of a tribe that isn't the player's yet.</summary>
    long? Tribe(long id, ETribeValueType type) => null;
    long? Building(long tribe, int index, ETribeBuildingValueType type) => null;

    /// <summary>Those that a hero governs, those that are the player's, those of a level; for any other type all there are.</summary>
    long Tribes(ETribeValueType type, PTBLongRange range) => 0;

    /// <summary>What the levy brings in a minute.</summary>
    long LevyPerMinute(ECurrency currency) => 0;

    /// <summary>How far a quest or the like has come; null if it isn't the player's now.</summary>
    long? Counter(ECounterValueType type, long id) => null;

    /// <summary>Of the banquet that the player holds now; null for none.</summary>
    EDinnerOpenType? Banquet => null;

    bool IsActivityRunning(long id) => false;
    bool IsTutorialDone(long id) => false;
    bool IsSevenDayFinished(long id) => false;
    bool IsBound(long reward) => false;
    bool IsAllUnlocked => false;
}
