namespace Client.Core;

partial class QXGame
{
    /// <summary>
    /// Looks for newer files than those that the game has begun with. Where there are some it has to begin again; otherwise
    /// the login goes on.
    /// </summary>
    public void checkGameResUpdate()
    {
        var login = _login;
        login.Run(async () =>
        {
            var config = CDNConfigMgr.instance;
            if (!await login.Of(FindResources(config)))
            {
                if (!await login.Of(StartBox.Choose(Text("#0_connect_fail_tip"), "#1_quit", "#1_retry")))
                    await StartBox.End();
                checkGameResUpdate();
                return;
            }
            if (config.UseGameResUrl != "" && await login.Of(realCheckGameResUpdate(config.UseGameResUrl)))
                MesMgr.instance.showOneBtnMes(Text("#1_new_res"), Text("#1_confirm"), World.Current.End);
            else
                GStageLogin.instance.onReqGameBeforeNoticeData();
        });
    }

    static async Task<bool> FindResources(CDNConfigMgr config)
    {
        if (!await config.FollowServers())
            return false;
        var isFound = new TaskCompletionSource<bool>();
        config.checkCdnGameResUpdateUrl(() => isFound.SetResult(true), () => isFound.SetResult(false));
        return await isFound.Task;
    }

    /// <returns>Whether the files there are others than those that are known.</returns>
    static async Task<bool> realCheckGameResUpdate(string url)
    {
        var there = new KVRemoteAssetBundleLoadMgr(1, 0, url);
        await there.initVersionSet();
        return there.Versions.versionNum is not 0 and var version && version != GameResCore.instance.remoteVersionNum;
    }
}
