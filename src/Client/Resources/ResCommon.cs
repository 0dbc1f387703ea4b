namespace Client.Resources;

/// <summary>Layers of the 3D world, and sets of named values that texts list.</summary>
public static class ResCommon
{
    public const int LAYER_TRIGGER = 10, LAYER_UNIT = 11, LAYER_UNIT_SHADOW = 12, LAYER_SCENE = 14, LAYER_GROUND = 15, LAYER_IGNORE = 20;
    public const int MASK_SCENE = 1 << LAYER_SCENE, MASK_GROUND = 1 << LAYER_GROUND;

    /// <summary>Every relation, and every way to move: what an empty text means for them.</summary>
    public const long MASK_RELATION_ALL = 0b11110, MASK_MOVE_TYPE_ALL = 0b110;

    /// <summary>One bit for each member that the text names, as in "SELF$ENEMY" or "0;3".</summary>
    public static long readBitValue<T>(string? text, long whenEmpty = 0) where T : struct, Enum
    {
        if (string.IsNullOrEmpty(text))
            return whenEmpty;
        var mask = 0L;
        foreach (var name in text.Split(['$', ';', ':'], StringSplitOptions.RemoveEmptyEntries))
            mask |= 1L << Convert.ToInt32(KVCommon.EnumParse<T>(name));
        return mask;
    }
}
