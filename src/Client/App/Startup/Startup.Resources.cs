/*
 * Connects the client to the remote resources and downloads what has changed.
 * _initAllResCoreLoadMgrAsync must run first: it sets _hasRemoteRes, by which
 * _resCoreUpdateAllResAsync decides whether there is anything to download from. During the
 * download the monitor calls _onDownloadingGameRes, which moves the loading bar and reports
 * milestones. Without a remote source, damaged files end in a fault, as nothing here could replace
 * them.
 */
using System.Globalization;
using System.Text;

namespace Client.App;

/// <summary>Brings the game's resources up to date, as far as there is anywhere to get them from.</summary>
partial class Startup
{
    /// <summary>
    /// The same numbers as the progress of _resCoreUpdateAllResAsync and of the step after it in
    /// Steps; change them together, or the bar jumps.
    /// </summary>
    const float UpdateBegins = 0.7f, UpdateEnds = 0.8f;

    /// <summary>Of the room that the download takes: it is stored beside what it replaces.</summary>
    const double RoomNeeded = 1.5;

    /// <summary>
    /// Must stand in rising order, as the reporting loop stops at the first part not yet reached.
    /// </summary>
    static readonly (double Part, int Code)[] s_milestones = [(0.25, 800), (0.5, 805), (0.75, 810)];

    /// <summary>
    /// Index of the next milestone to report. It is not reset when the step is tried again, so none
    /// is reported twice.
    /// </summary>
    int _milestone;
    bool _hasRemoteRes;

    async Task _initAllResCoreLoadMgrAsync()
    {
        // An empty UseGameResUrl after a successful check is no failure: the client then goes on
        // without remote resources.
        if (!await Outcome(Config.checkCdnGameResUpdateUrl) ||
            Config.UseGameResUrl != "" && !await GameResCore.instance.initRemoteResLoadMgr(Config.UseGameResUrl))
            throw new StartFault(Text("#0_connect_fail_tip"), mayPass: true);
        _hasRemoteRes = Config.UseGameResUrl != "";
    }

    async Task _resCoreUpdateAllResAsync()
    {
        var isDamaged = await _damagedGame > 0;
        if (_hasRemoteRes)
        {
            var monitor = new ResUpdateMonitor(_onDownloadingGameRes);
            monitor.regCoreInfo(GameResCore.instance.updateAllRes);
            if (await monitor.calTotalSize() is > 0 and var size)
                await AskToDownload(size);
            // Also called when the size is 0; only the questions to the player are left out then.
            var failures = await monitor.startDownload();
            Log.Info($"GameRes download done, failCount: {failures}");
            if (failures > 0)
                throw new StartFault(Text("#1_res_update_fail", failures), mayPass: true);
        }
        else if (isDamaged)
        {
            throw new StartFault("游戏文件已损坏，请重新安装。");
        }
        Report(815, "资源更新完成");
    }

    static async Task AskToDownload(long size)
    {
        var device = World.Current.Device;
        // A download of 200 MB asks for 300 MB of free storage.
        if (size * RoomNeeded > device.FreeStorage)
            await StartBox.Quit(Text("#0_memory_not_enough_clear"));
        if (device.Network == Reachability.CarrierData)
            await StartBox.Tell(Text("#1_update_resource_non_wifi", FileSize(size)), "#1_confirm");
    }

    void _onDownloadingGameRes(long loaded, long unzipped, long total, bool isDownloading)
    {
        // Nothing can be divided by a total of 0, so the bar stays where it is.
        if (total == 0)
            return;
        var part = Math.Clamp((double)loaded / total, 0, 1);
        // With 30 of 40 MB loaded, part is 0.75 and progress 0.775, shown as 77.50%.
        var progress = UpdateBegins + (UpdateEnds - UpdateBegins) * (float)part;
        var loading = PUIAddSceneLoading.instance;
        loading.setProcess(progress, string.Create(CultureInfo.InvariantCulture, $"{progress * 100:f2}%"));
        loading.setLoadingTxt($"{Text("#1_game_res_downloading")} {FileSize(loaded)}/{FileSize(total)}");
        // A loop, because one call may pass several milestones: a first call at 0.6 reports 800
        // and 805.
        for (; _milestone < s_milestones.Length && part >= s_milestones[_milestone].Part; _milestone++)
            Report(s_milestones[_milestone].Code, $"资源更新{s_milestones[_milestone].Part * 100}%");
    }

    static string FileSize(long bytes)
    {
        var text = new StringBuilder();
        ZRGCommon.appendFileSize(bytes, text);
        return text.ToString().TrimEnd();
    }
}
