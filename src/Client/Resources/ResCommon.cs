namespace Client.Resources;

/// <summary>Layers of the 3D world, and sets of named values that texts list.</summary>
public static class ResCommon
{
    public const int LAYER_TRIGGER = 10,
        LAYER_UNIT = 11,
        LAYER_UNIT_SHADOW = 12,
        LAYER_SCENE = 14,
        LAYER_GROUND = 15,
        LAYER_IGNORE = Camera.HiddenLayer;
    public const int MASK_SCENE = 1 << LAYER_SCENE, MASK_GROUND = 1 << LAYER_GROUND;

    /// <summary>Every relation, and every way to move: what an empty text means for them.</summary>
    public const long MASK_RELATION_ALL = 0b11110, MASK_MOVE_TYPE_ALL = 0b110;

    public static long readRelationBitValue(string? text) => readBitValue<EPTBRelationType>(text, MASK_RELATION_ALL);
    public static long readMoveTypeBitValue(string? text) => readBitValue<EPTBMoveType>(text, MASK_MOVE_TYPE_ALL);
    public static long readMoveTypeBitValue(string[] names, int start) =>
        start < names.Length ? readBits<EPTBMoveType>(names.Skip(start)) : MASK_MOVE_TYPE_ALL;

    public static long readQualityBitValue(string? text) => readBitValue<EZRQuality>(text);
    public static long readDayOfWeekBitValue(string? text) => readBitValue<DayOfWeek>(text);
    public static long readActorTypeValue(string? text) => readBitValue<EZRActorType>(text);
    public static long readControlType(string? text) => readBitValue<EPTBControlState>(text);

    /// <summary>An empty text has always meant light armour or none: its mask is that of the ways to move.</summary>
    public static long readArmorTypeBitValue(string? text) => readBitValue<EZRDefenseType>(text, MASK_MOVE_TYPE_ALL);

    /// <summary>One bit for each member that the text names, as in "SELF$ENEMY" or "0;3".</summary>
    public static long readBitValue<T>(string? text, long whenEmpty = 0) where T : struct, Enum =>
        string.IsNullOrEmpty(text) ? whenEmpty : readBits<T>(text.Split(['$', ';', ':'], StringSplitOptions.RemoveEmptyEntries));

    /// <summary>An empty or unknown name counts as the member 0.</summary>
    public static long readBits<T>(IEnumerable<string> names) where T : struct, Enum =>
        names.Aggregate(0L, static (mask, name) => mask | 1L << Convert.ToInt32(KVCommon.EnumParse<T>(name)));
}
