namespace Client.Core;

/// <summary>The settings that come with the game, by name.</summary>
public static class SettingAsset
{
    public static T? Load<T>(string name) where T : class => Bundle.Find<DataAsset>("settings/settings.qpk", name)?.As<T>();
}
