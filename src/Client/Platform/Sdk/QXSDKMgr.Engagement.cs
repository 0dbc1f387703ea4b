/*
 * Sends tracking events, push connections, shares, help pages and adverts to the platform, each
 * through a service of its own. What only has to be handed over goes through Direct, and what the
 * player or the host finishes later goes through Awaited. A failed tracking call is logged and
 * doesn't stop the game.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Client.Platform;

// Tracking, push, sharing, help and adverts.
partial class QXSDKMgr
{
    /// <summary>
    /// The type picks the plugin's service; its data is logged as JSON.
    /// </summary>
    public Dictionary<string, string>? getPluginExtraInfo(string type) => Direct(
        "获取插件特有接⼝数据", null, () => SDK.GetService<IPluginUniqueService>(type).GetPluginExtraInfo(),
        done: static info => $"获取插件特有接⼝数据 {Text(info)}", failed: "获取插件特有接⼝数据 e:");

    public void sendEvent(string eventName, JsonObject? data) => Direct(
        "发送游戏角色特殊事件", () => SDK.GetService<IEventService>().SendEvent(eventName, data),
        $"发送游戏角色特殊事件 eventName:{eventName}   data:{data?.ToJsonString()}");

    /// <summary>Tells all services that follow how players come along.</summary>
    /// <param name="data">Written as a JSON object.</param>
    public void doMonitor(string trackName, object data)
    {
        // Serialized once for all three services, and not at all where the platform isn't used.
        // Data that doesn't become a JSON object, such as a list, turns into null, and the events
        // go out without it.
        var json = isUseSDK ? JsonSerializer.SerializeToNode(data) as JsonObject : null;
        foreach (var type in (ReadOnlySpan<string>)["appsflyer", "facebook", "firebase"])
            doMonitor(type, trackName, "", json);
    }

    public void doMonitor(string type, string trackName, string trackId, JsonObject? data)
    {
        // Shared by the success and the failure line, so a failed event can be found in the log
        // with all its values.
        var told = $"type:{type}   trackName:{trackName}   trackId:{trackId}   data:{data?.ToJsonString()}";
        Direct(
            "事件监听", () => SDK.GetService<IMonitorService>(type).DoMonitor(trackName, trackId, data), $"事件监听 {told}", $"事件监听失败{told}e:\n");
    }

    public void connectPush(JsonObject? info, IPushListener pushListener) => Direct("连接推送", () =>
    {
        // Written before the call, so the empty done below drops the usual line, which would
        // follow at once.
        _showSDKLog("connectPush 连接推送中");
        SDK.GetService<IPushService>().ConnectPush(info, pushListener);
    }, done: "");

    public void disconnectPush() => Direct("断开推送", () => SDK.GetService<IPushService>().DisconnectPush());

    public void share(ShareInfo shareInfo, Action<string?>? onSucceed, Action? onFailed) =>
        Awaited("分享", "result", () => SDK.GetService<IShareService>().Share(shareInfo), onSucceed, onFailed);

    /// <param name="onFail">Called where the host is asked and can't show its pages.</param>
    public void showFAQ(FAQInfo? info, Action? onFail)
    {
        const string What = "显示机器人客服,显示常见问题成功";
        // Direct checks this too, but its false would then run onFail although the host was never
        // asked.
        if (!IsReady(nameof(showFAQ)))
            return;
        if (info == null)
            _showSDKLogError("showFAQ SDK未初始化");
        else if (!Direct(What, () => SDK.GetService<IFAQService>().ShowFAQ(info), $"{What} _info:{info}"))
            Call(onFail);
    }

    public void showStaffWindow(StaffInfo info) =>
        Direct("显示人工客服窗口", () => SDK.GetService<IStaffService>().ShowStaffWindow(info), $"显示人工客服窗口成功 _info:{info}");

    /// <summary>
    /// The status goes only to the log; onSucceed means that the host answered, not that an advert
    /// is ready.
    /// </summary>
    public void getAdStatus(Action? onSucceed, Action? onFailed) =>
        Awaited("获取当前广告的状态", "status", () => SDK.GetService<IAdService>().GetStatus(), onSucceed, onFailed);

    public void showAd(string adName, Action? onSucceed, Action? onFailed) =>
        Awaited("显示广告", "result", () => SDK.GetService<IAdService>().Show(adName), onSucceed, onFailed);
}
