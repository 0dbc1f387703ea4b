namespace Client.App;

/// <summary>The framework's settings that come with the game.</summary>
public sealed class KVSOGlobalSetting
{
    static readonly Static<KVSOGlobalSetting> s_instance = new(static () => new());

    public KVLogLevel logLevel = KVLogLevel.WARNING;

    public static KVSOGlobalSetting Instance => s_instance.Value;
}
