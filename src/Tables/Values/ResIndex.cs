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
        var main = Next(ref text);
        if (main.IsEmpty)
            return;
        if (!int.TryParse(main, CultureInfo.InvariantCulture, out var number))
        {
            Faults.Report($"index main id格式错误：{main} columnName: {columnName}");
            return;
        }
        mainId = number;
        var sub = Next(ref text);
        if (sub.IsEmpty)
            Faults.Report($"没有配置 sub id! columnName: {columnName}");
        else if (int.TryParse(sub, CultureInfo.InvariantCulture, out number))
            subId = number;
        else
            Faults.Report($"index sub id格式错误：{sub} columnName: {columnName}");
    }

    /// <summary>The part before the next mark between two; a single "|" is none.</summary>
    static ReadOnlySpan<char> Next(ref ReadOnlySpan<char> text)
    {
        text = text.TrimStart(":_");
        var end = text.IndexOfAny(':', '_');
        if (text.IndexOf("||") is >= 0 and var bars && (end < 0 || bars < end))
        {
            var before = text[..bars];
            text = text[(bars + 2)..];
            return before.IsEmpty ? Next(ref text) : before;
        }
        var part = end < 0 ? text : text[..end];
        text = text[part.Length..];
        return part;
    }

    public void ParseFromString(ReadOnlySpan<char> text) => readIndex(text, "");

    /// <summary>Reads "1:2;3:4". One that is wrong stays in its place as far as it could be read.</summary>
    public static List<T> readIndexList<T>(ReadOnlySpan<char> text, string columnName) where T : KVBasicResIndexInfo, new()
    {
        var list = new List<T>();
        foreach (var part in text.Split(';'))
            if (!text[part].IsEmpty)
            {
                var index = new T();
                index.readIndex(text[part], columnName);
                list.Add(index);
            }
        return list;
    }

    public bool Equals(KVBasicResIndexInfo? other) =>
        other is not null && other.GetType() == GetType() && (other.mainId, other.subId) == (mainId, subId);

    public override bool Equals(object? other) => Equals(other as KVBasicResIndexInfo);

    public override int GetHashCode() => subId + mainId * 100000;

    public override string ToString() => $"{mainId}:{subId}";

    public static bool operator ==(KVBasicResIndexInfo? a, KVBasicResIndexInfo? b) => a?.mainId == b?.mainId && a?.subId == b?.subId;
    public static bool operator !=(KVBasicResIndexInfo? a, KVBasicResIndexInfo? b) => !(a == b);
}

/// <summary>An index that knows which bundle and which object in it its numbers name.</summary>
public abstract class BasicResIndexInfo : KVBasicResIndexInfo
{
    string? _name;

    public abstract string assetPath { get; }
    public abstract string objName { get; }

    public bool enable() => mainId != 0 || subId != 0;

    /// <summary>Made once, as pools ask for it with every sound and effect.</summary>
    public string makeIndexName() => _name ??= assetPath + "/" + objName;
}

/// <summary>An index whose bundle has the name of its kind and first number, and whose object both numbers.</summary>
public abstract class KindIndex(string folder, string kind) : BasicResIndexInfo
{
    public sealed override string assetPath => $"{folder}/{kind}_{mainId}.qpk";
    public sealed override string objName => $"{kind}_{mainId}_{subId}";
}

public sealed class GSpriteIndex() : KindIndex("sprites", "spt");
public sealed class GTextureIndex() : KindIndex("textures", "tex");
public sealed class GHeroImageIndex() : KindIndex("textures", "tex")
{
    public GHeroImageIndex(string str, string columnName) : this() => readIndex(str, columnName);

    public static GHeroImageIndex readIndexInfo(string str, string columnName) => new(str, columnName);
    public static string getAssetPath(int mainId) => new GHeroImageIndex { mainId = mainId }.assetPath;
    public static string getObjName(int mainId, int subId) => new GHeroImageIndex { mainId = mainId, subId = subId }.objName;
}

public sealed class GActorIndex() : KindIndex("actor", "actor")
{
    public GActorIndex(int mainId, int subId) : this() => (this.mainId, this.subId) = (mainId, subId);
    public GActorIndex(string text, string columnName) : this() => readIndex(text, columnName);

    public static string getAssetPath(int mainId) => new GActorIndex(mainId, 0).assetPath;
    public static string getObjName(int mainId, int subId) => new GActorIndex(mainId, subId).objName;
}

/// <summary>An older name for the same templates.</summary>
public sealed class GModelIndex() : KindIndex("actor", "actor")
{
    public GModelIndex(string text, string columnName) : this() => readIndex(text, columnName);
}

public sealed class GSfxIndex() : KindIndex("sfx", "sfx")
{
    public GSfxIndex(int mainId, int subId) : this() => (this.mainId, this.subId) = (mainId, subId);
    public GSfxIndex(string text, string columnName) : this() => readIndex(text, columnName);

    /// <summary>Reads "1:2|3:4;5_6". Since "|" stands between two of them, it can't stand within one.</summary>
    public static List<GSfxIndex> readList(string? text)
    {
        var list = new List<GSfxIndex>();
        foreach (var part in (text ?? "").Split(['|', ';'], StringSplitOptions.RemoveEmptyEntries))
        {
            var index = new GSfxIndex();
            index.readIndex(part, "");
            list.Add(index);
        }
        return list;
    }
}

public sealed class GAudioIndex() : KindIndex("audio", "audio");
public sealed class GSceneIndex() : KindIndex("scenes", "gscene");

/// <summary>A scene that shows before the game's bundles are there.</summary>
public sealed class PSceneIndex() : KindIndex("scenes", "pscene");

/// <summary>An icon that shows before the game's bundles are there.</summary>
public sealed class PSpriteIndex() : KindIndex("p_sprites", "p_spt");

public static class ResIndexExtension
{
    public static bool isValid(this KVBasicResIndexInfo? index) => index is { mainId: >= 1 } or { subId: > 0 };
}
