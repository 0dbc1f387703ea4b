namespace Client.App;

/// <summary>Offers players a newer client, or insists on it.</summary>
public sealed class ClientVersionUpdateMgr : PTBSingleton<ClientVersionUpdateMgr>
{
    static CDNLoginConfig Config => CDNConfigMgr.instance.cdnLoginConfig;

    /// <summary>As in "0.6.52.0".</summary>
    static string Newest => Config.newClientVersion.Replace('_', '.');

    /// <summary>Asks where there is a newer client than this one.</summary>
    /// <param name="updateFinish">Called when the player may go on with this one.</param>
    public async void checkClientVersion(Action? updateFinish)
    {
        if (Newest != "" && Config.newClientUpdateUrl != "" && Newest != PTBSDKDataMgr.instance.clientVersion?.Replace('_', '.'))
            await Ask();
        updateFinish?.Invoke();
    }

    /// <summary>Asks as the policy for this client wants it. Who wants the new one is asked again when he is back.</summary>
    /// <param name="report">Gets the steps, with their numbers.</param>
    internal static async Task Ask(Action<int, string>? report = null)
    {
        while (!await MayGoOn(report))
            WebAddress.Open(Config.newClientUpdateUrl);
    }

    static async Task<bool> MayGoOn(Action<int, string>? report)
    {
        switch (Config.clientUpdateType)
        {
            case EClientUpdateType.FORCE:
                report?.Invoke(573, "检查客户端更新-强制更新");
                await StartBox.Tell(Text("#1_forced_update_client_version_tip", Newest), "#1_forced_update");
                report?.Invoke(574, "强制更新-玩家点击更新");
                return false;
            case EClientUpdateType.PROMPT:
                report?.Invoke(575, "检查客户端更新-非强制更新");
                var wants = await StartBox.Choose(
                    Text("#1_prompt_update_client_version_tip", Newest), "#1_prompt_update_cancel", "#1_prompt_update_ok");
                report?.Invoke(wants ? 576 : 577, wants ? "非强制更新-玩家点击更新" : "非强制更新-玩家点击不更新");
                return !wants;
            default:
                report?.Invoke(572, "检查客户端更新-无需更新");
                return true;
        }
    }
}
