using System.Numerics;
using System.Security.Cryptography;

namespace Client.Core;

/// <summary>The framework's small helpers: named values, time tags, bits, hexadecimal texts, scene objects.</summary>
public static class KVCommon
{
    /// <summary>The member of that name or number; the first one, with an error in the log, where there is none.</summary>
    public static T EnumParse<T>(string? value, bool ignoreCase = true) where T : struct, Enum
    {
        if (!Enum.TryParse<T>(value, ignoreCase, out var member) && !string.IsNullOrEmpty(value))
            Log.Error($"Enum [{typeof(T).Name}] Parse err value: {value}");
        return member;
    }

    public static int getEnumCount<T>() where T : struct, Enum => Enum.GetValues<T>().Length;

    public static int getNowTimeSec() => (int)(Time.UtcMs / 1000);
    public static long getNowTimeMill() => Time.UtcMs;

    /// <summary>Seconds since 1970 of a calendar time, whatever its zone.</summary>
    public static int getTimeSec(DateTime date) => (int)(getTimeMill(date) / 1000);

    public static long getTimeMill(DateTime date) => (date.Ticks - DateTime.UnixEpoch.Ticks) / TimeSpan.TicksPerMillisecond;

    public static DateTime getDateTimeByTimeTag(int seconds) => getDateTimeByTimeTag(seconds * 1000L);

    public static DateTime getDateTimeByTimeTag(long milliseconds) => new(DateTime.UnixEpoch.AddMilliseconds(milliseconds).Ticks);

    /// <summary>The local time as in 20261231235959.</summary>
    public static long getNowTimeTagS()
    {
        var now = TimeUtil.Now;
        return TimeUtil.getTimeByYYYYMM(now) * 1000000L + now.Hour * 10000 + now.Minute * 100 + now.Second;
    }

    /// <summary>The day as in 20261231, where days begin at that hour.</summary>
    public static int getDayTagByHourSplit(DateTime time, int hour) => TimeUtil.getTimeByYYYYMM(time.Hour < hour ? time.AddDays(-1) : time);

    public static byte setByteTag(byte value, int position, bool isTrue) =>
        (byte)(isTrue ? value | 1 << position : value & ~(1 << position));

    public static bool getByteTag(byte value, int position) => (value & 1 << position) != 0;

    /// <summary>Two numbers as one key, the first in the upper half; the second must not be negative.</summary>
    public static long mergeInt(int upper, int lower) => (long)upper << 32 | (long)lower;

    /// <summary>Two lower-case digits a byte.</summary>
    public static string getHexString(byte[] bytes) => Convert.ToHexStringLower(bytes);

    public static byte[] getHexBytes(string text) => Convert.FromHexString(text);

    /// <summary>Fit for keys: nobody can foretell them.</summary>
    public static byte[] getRndHexBytes(int count) => RandomNumberGenerator.GetBytes(count);

    public static string getRndDexStr(int length) => RandomNumberGenerator.GetHexString(length, lowercase: true);

    public static void setTransformForward(Transform transform, Vector3 forward)
    {
        if (forward.X == 0)
            forward.X = 0.001f;
        if (forward.Z == 0)
            forward.Z = 0.001f;
        transform.Rotation = Angles.Look(forward, Vector3.UnitY);
    }

    public static void moveTransformToFirst(Component? part) => moveTransformToIndex(part, 0);
    public static void moveTransformToLast(Component? part) => moveTransformToIndex(part, int.MaxValue);

    public static void moveTransformToIndex(Component? part, int index)
    {
        if (part.Exists())
            part.Transform.SiblingIndex = index;
    }

    /// <summary>Destroys the scene object, or that of the component.</summary>
    public static void releaseGameObj(Entity? entity)
    {
        if (entity.Exists())
            (entity as SceneObject ?? (entity as Component)?.Object)?.Destroy();
    }
}
