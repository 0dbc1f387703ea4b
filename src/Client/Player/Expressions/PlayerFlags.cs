/*
 * Tests and changes switches packed into one number, where the numeric value of an enum member is
 * the position of its bit. The tests look only at the number they are given. The setters go
 * through PlayerInfoComponent.SetFlag, which sends the changed number to the server, so a number
 * that the caller already holds stays as it was.
 */
namespace Client.Config;

// Switches of the player.
partial class ZRGCommon
{
    /// <param name="value">All of them, a bit each.</param>
    public static bool isFlagOpen(ESettingFlags flag, long value) => HasBit(value, (int)flag);
    public static bool isDailyFlagOpen(EDailyFlag flag, long value) => HasBit(value, (int)flag);

    /// <summary>Asks the server for the change.</summary>
    public static void setFlagValue(ESettingFlags flag, bool isOn) =>
        PlayerInfoComponent.instance.SetFlag(EPlayerParam.SETTING_FLAGS, (int)flag, isOn);
    public static void setDailyFlagValue(EDailyFlag flag, bool isOn) =>
        PlayerInfoComponent.instance.SetFlag(EPlayerParam.DAILY_FLAGS, (int)flag, isOn);

    // Tables hold sets of such values as numbers too.
    public static bool IsQuality(EZRQuality value, int set) => HasBit(set, (int)value);
    public static bool IsActorType(EZRActorType value, int set) => HasBit(set, (int)value);
    public static bool isActorTag(EZRActorTag value, int set) => HasBit(set, (int)value);
    public static bool isActorAtkTarType(EZRAtkTarType value, int set) => HasBit(set, (int)value);
    public static bool isMissionDungeonType(EZRMissionDungeonType value, byte set) => HasBit(set, (int)value);
    public static bool isHeroAttrType(EBasicAttr value, byte set) => HasBit(set, (int)value);
    public static bool IsDayOfWeek(DayOfWeek value, int set) => HasBit(set, (int)value);

    /// <summary>
    /// For set 5 (binary 101), bit 2 gives 5 &gt;&gt; 2 = 1, so true; bit 1 gives 2, whose lowest
    /// bit is 0, so false.
    /// </summary>
    static bool HasBit(long set, int bit) => (set >> bit & 1) != 0;
}

/// <summary>
/// The order matters, as it sets the bits: GROUND counts 1 in a set, AIR 2, both 3.
/// </summary>
public enum EZRAtkTarType { GROUND, AIR }

public enum EZRMissionDungeonType { NONE, HANG_UP, BOSS }
