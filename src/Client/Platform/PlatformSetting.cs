namespace Client.Platform;

/// <summary>What the game's operators share with their web service. A build without such a service has none of it.</summary>
public sealed class PlatformSetting
{
    static readonly Static<PlatformSetting> s_instance = new(static () => SettingAsset.Load<PlatformSetting>("platform_setting") ?? new());

    public string loginSignKey = "", rechargeSignKey = "", rsaPublicKey = "";

    /// <summary>The package in which the operators hand the game out themselves.</summary>
    public string ownPackageName = "";

    public static PlatformSetting instance => s_instance.Value;
}
