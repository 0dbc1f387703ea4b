namespace Client.Core;

/// <summary>The framework's settings. Those that come with the game replace these.</summary>
public sealed class KVSOGlobalSetting
{
    const string AssetName = "KVGlobalSetting";

    static readonly Static<KVSOGlobalSetting> s_instance = new(Load);

    /// <summary>Lines of the framework's log below it are dropped.</summary>
    public KVLogLevel logLevel = KVLogLevel.WARNING;

    /// <summary>Whether figures throw shadows: 0 off, 1 on, 2 from both sides, 3 as shadows only.</summary>
    public int shadowCastingMode = 3;

    /// <summary>How far a figure must be off the ground to stop falling, and to begin.</summary>
    public float stopDropHeight = 0.2f, judgeDropHeight = 0.5f;

    public static KVSOGlobalSetting Instance => s_instance.Value;

    static KVSOGlobalSetting Load()
    {
        if (SettingAsset.Load<KVSOGlobalSetting>(AssetName) is { } settings)
            return settings;
        Log.Error($"There is not global setting file at '{AssetName}'");
        return new();
    }
}
