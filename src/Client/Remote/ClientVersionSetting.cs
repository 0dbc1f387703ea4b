/*
 * Provides the packed client version through one shared instance; if the asset can't be loaded, an
 * error is logged and an empty setting stands in, so readers must expect ClientVersionInfo to be
 * null.
 */
namespace Client.Remote;

/// <summary>The client's own version, as it was packed.</summary>
public sealed class ClientVersionSetting
{
    public const string objName = "client_version_setting";

    static readonly Static<ClientVersionSetting> s_instance = new(Load);

    public QXClientInfo? ClientVersionInfo;

    public static ClientVersionSetting instance => s_instance.Value;

    static ClientVersionSetting Load()
    {
        if (SettingAsset.Load<ClientVersionSetting>(objName) is { } setting)
            return setting;
        Log.Error($"There is no clientVersionSetting file at {objName}");
        return new();
    }
}
