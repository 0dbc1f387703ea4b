namespace Client.App;

partial class QXGame
{
    /// <summary>
    /// Looks whether there are newer resources than the start has found. Only a start brings them in, so the player is asked
    /// to begin anew; the task then doesn't end.
    /// </summary>
    public async Task checkGameResUpdate()
    {
        var (config, reports) = (CDNConfigMgr.instance, EvenTrackingListener.instance);
        if (config.getCdnUrl() == null)
        {
            if (config.getGameResUrl() is { Length: > 0 } configured)
                await realCheckGameResUpdate(SettingFunc.getGameResUpdateURL(configured));
            return;
        }
        if (await Startup.Outcome(config.checkCdnGameResUpdateUrl))
        {
            reports.sendStepReport(721, $"设置最终使用的REScdn:{config.UseGameResUrl}", true);
            await realCheckGameResUpdate(config.UseGameResUrl);
            return;
        }
        reports.sendStepReport(722, "全部资源CDN都挂了", true);
        await StartBox.Quit(TextTranslate.instance.getLanguage("#0_connect_fail_tip"));
    }

    static async Task realCheckGameResUpdate(string url)
    {
        if (await GameResCore.instance.getUpdateSize(url) > 0)
            await StartBox.Quit(TextTranslate.instance.getLanguage("#1_new_res"));
    }
}
