namespace Tables;

/// <summary>A template in a bundle, written as in "gui/game_gui:win_bag".</summary>
public class CommonAssetPathInfo : ICellValue, IEquatable<CommonAssetPathInfo>
{
    const string Extension = ".qpk";

    public string assetPath = "";
    public string wndObjName = "";

    public CommonAssetPathInfo() { }
    public CommonAssetPathInfo(string assetPath, string wndObjName) => (this.assetPath, this.wndObjName) = (assetPath, wndObjName);

    /// <summary>What is reported as missing.</summary>
    protected virtual string What => "对象名";

    public bool enable => assetPath != "" && wndObjName != "";

    public string makeIndexName() => $"{assetPath}/{wndObjName}";

    /// <summary>Null for a text without the name of a template.</summary>
    public static CommonAssetPathInfo? readFromStr(ReadOnlySpan<char> text)
    {
        var info = new CommonAssetPathInfo();
        if (!text.IsEmpty)
            info.readIndex(text, "");
        return info.enable ? info : null;
    }

    /// <summary>Reads what stands between "|" or ";".</summary>
    public static List<CommonAssetPathInfo> readList(ReadOnlySpan<char> text) => Cell.Values<CommonAssetPathInfo>(text);

    public static List<CommonAssetPathInfo> MakeListFromString(ReadOnlySpan<char> text) => readList(text);

    public void ParseFromString(ReadOnlySpan<char> text) => readIndex(text, "");

    /// <summary>Changes nothing, with a report, where the text doesn't name both.</summary>
    public void readIndex(ReadOnlySpan<char> text, string columnName)
    {
        var parts = new Parts(text);
        if (parts.Count < 2)
        {
            Faults.Report($"没有配置 {What}! columnName: {columnName}");
            return;
        }
        assetPath = Cell.Text(parts.Text());
        wndObjName = Cell.Text(parts.Text());
        if (!assetPath.EndsWith(Extension, StringComparison.Ordinal))
            assetPath = Cell.Text(assetPath + Extension);
    }

    public bool Equals(CommonAssetPathInfo? other) => other is not null && (assetPath, wndObjName) == (other.assetPath, other.wndObjName);
    public override bool Equals(object? other) => Equals(other as CommonAssetPathInfo);
    public override int GetHashCode() => HashCode.Combine(assetPath, wndObjName);
    public override string ToString() => $"{assetPath}:{wndObjName}";

    public static bool operator ==(CommonAssetPathInfo? a, CommonAssetPathInfo? b) => Equals(a, b);
    public static bool operator !=(CommonAssetPathInfo? a, CommonAssetPathInfo? b) => !Equals(a, b);
}

public static class CommonAssetPathInfoExtension
{
    public static bool isValid(this CommonAssetPathInfo? info) => info is { enable: true };
}

/// <summary>A template that a battle shows as a notice.</summary>
public sealed class ZRBattleSpecialNoticeInfo : CommonAssetPathInfo
{
    protected override string What => "特殊提示窗口对象名";

    /// <summary>One that is wrong stays in its place, empty.</summary>
    public static List<ZRBattleSpecialNoticeInfo> readSpecialNoticeInfoList(ReadOnlySpan<char> text) =>
        Cell.Values<ZRBattleSpecialNoticeInfo>(text);

    public static new List<ZRBattleSpecialNoticeInfo> MakeListFromString(ReadOnlySpan<char> text) => readSpecialNoticeInfoList(text);
}

/// <summary>A window of the tutorial that a battle shows.</summary>
public sealed class PTBBattleTutorialLevelInfo : CommonAssetPathInfo
{
    protected override string What => "教程窗口对象名";

    public static List<PTBBattleTutorialLevelInfo> readSpecialNoticeInfoList(ReadOnlySpan<char> text) =>
        Cell.Values<PTBBattleTutorialLevelInfo>(text);

    public void setValue(string assetPath, string objName)
    {
        this.assetPath = assetPath;
        wndObjName = objName;
    }
}

/// <summary>A face that a player shows in a battle.</summary>
public sealed class PTBBattleFaceResPathInfo : CommonAssetPathInfo
{
    public static List<PTBBattleFaceResPathInfo> readSpecialNoticeInfoList(ReadOnlySpan<char> text) =>
        Cell.Values<PTBBattleFaceResPathInfo>(text);
}
