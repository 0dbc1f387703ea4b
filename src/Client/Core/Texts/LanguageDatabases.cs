namespace Client.Core;

/// <summary>The texts that are needed before the game's own bundles are there.</summary>
public sealed class PGUILanguageSqlite : LanguageSqliteBase
{
    public static PGUILanguageSqlite instance => PTBSingleton<PGUILanguageSqlite>.instance;

    protected override string _resPath => PlatLanuageAsset.AssetPath;
    protected override string _objName => PlatLanuageAsset.AssetObjName;
}

/// <summary>All texts of the game.</summary>
public sealed class GGUILanguageSqlite : LanguageSqliteBase
{
    public static GGUILanguageSqlite instance => PTBSingleton<GGUILanguageSqlite>.instance;
}

public sealed class PlatLanuageAsset
{
    public const string AssetPath = "language/plat_language.qpk";
    public const string AssetObjName = "plat_language";
}
