/*
 * Turns a cell such as "12:3" into two numbers and, for sprites and textures, into the bundle path
 * and object name they stand for. readIndex reports bad text through Faults and does not throw.
 * The subclasses build their names from the numbers at each call, so a new read needs no refresh.
 * Equality and hash codes follow the same changeable numbers.
 */
using System.Globalization;

namespace Tables;

/// <summary>Two numbers that name an art resource, written as in "12:3"; both are 0 for none.</summary>
public class KVBasicResIndexInfo : ICellValue, IEquatable<KVBasicResIndexInfo>
{
    public int mainId;
    public int subId;

    /// <summary>Reads "12:3", "12_3" or "12||3". A part that is wrong or missing is reported and keeps its number.</summary>
    public void readIndex(ReadOnlySpan<char> text, string columnName)
    {
        // Empty pieces are dropped, so "12:" has one part and is reported as lacking its sub id. A
        // third part is ignored.
        var parts = text.ToString().Split(["||", ":", "_"], StringSplitOptions.RemoveEmptyEntries);
        if (parts.Length == 0)
            return;
        if (!int.TryParse(parts[0], CultureInfo.InvariantCulture, out var main))
        {
            Faults.Report($"index main id格式错误：{parts[0]} columnName: {columnName}");
            return;
        }
        // Stored before the second part is looked at, so "12:x" still sets mainId to 12 and leaves
        // subId as it was.
        mainId = main;
        if (parts.Length == 1)
            Faults.Report($"没有配置 sub id! columnName: {columnName}");
        else if (int.TryParse(parts[1], CultureInfo.InvariantCulture, out var sub))
            subId = sub;
        else
            Faults.Report($"index sub id格式错误：{parts[1]} columnName: {columnName}");
    }

    public void ParseFromString(ReadOnlySpan<char> text) => readIndex(text, "");

    /// <summary>
    /// The exact type counts too: a sprite 12:3 does not equal a texture 12:3, as they name
    /// different objects.
    /// </summary>
    public bool Equals(KVBasicResIndexInfo? other) =>
        other is not null && other.GetType() == GetType() && (other.mainId, other.subId) == (mainId, subId);

    public override bool Equals(object? other) => Equals(other as KVBasicResIndexInfo);

    /// <summary>
    /// 12:3 gives 1200003. Do not change the numbers while the object is a key in a dictionary or
    /// set, or it will not be found again.
    /// </summary>
    public override int GetHashCode() => subId + mainId * 100000;

    public override string ToString() => $"{mainId}:{subId}";

    /// <summary>
    /// Compares the numbers alone and copes with null: two nulls are equal, but null differs from
    /// 0:0.
    /// </summary>
    public static bool operator ==(KVBasicResIndexInfo? a, KVBasicResIndexInfo? b) => a?.mainId == b?.mainId && a?.subId == b?.subId;
    public static bool operator !=(KVBasicResIndexInfo? a, KVBasicResIndexInfo? b) => !(a == b);
}

/// <summary>An index that knows which bundle and which object in it its numbers name.</summary>
public abstract class BasicResIndexInfo : KVBasicResIndexInfo
{
    public abstract string assetPath { get; }
    public abstract string objName { get; }

    public bool enable() => mainId != 0 || subId != 0;
    /// <summary>
    /// For a sprite 12:3 this is "sprites/spt_12.qpk/spt_12_3".
    /// </summary>
    public string makeIndexName() => assetPath + "/" + objName;
}

public sealed class GSpriteIndex : BasicResIndexInfo
{
    public override string assetPath => $"sprites/spt_{mainId}.qpk";
    public override string objName => $"spt_{mainId}_{subId}";
}

public sealed class GTextureIndex : BasicResIndexInfo
{
    public override string assetPath => $"textures/tex_{mainId}.qpk";
    public override string objName => $"tex_{mainId}_{subId}";
}
