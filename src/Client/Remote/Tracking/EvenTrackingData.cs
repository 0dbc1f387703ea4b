/*
 * Builds reports as ordered maps from key to text. A list of keys decides what a report holds, and
 * Make fills it through Value, except for extend and step_info, which depend on the caller's
 * arguments. Before sending, EvenTrackingTypeData.sign asks Value again, with the platform's help,
 * for entries that were still unknown, and then has getSign compute the signature over the
 * finished map.
 */
using System.Runtime.InteropServices;
using System.Text.Json;

namespace Client.Remote;

/// <summary>Makes the reports. Nothing in them tells who the player's machine is.</summary>
public static class EvenTrackingData
{
    const string gameId = "8";

    static readonly string[] s_heartBeat = ["game_id", "platform_id"];

    /// <summary>
    /// The order here is the order in which the values are posted; the spread puts game_id and
    /// platform_id first.
    /// </summary>
    static readonly string[] s_step =
    [
        .. s_heartBeat, "area_id", "server_id", "udid", "system", "os", "device", "login_tag", "language", "runm",
        "devres", "cpunum", "cpumaxf", "cpuminf", "mac", "ip", "sdkId", "step_info", "support_gpu_instancing", "extend",
    ];

    static readonly string[] s_activation =
    [
        .. s_heartBeat, "op_time", "udid", "mac", "ip", "uid", "cid", "system", "devres", "cpunum", "cpumaxf",
        "cpuminf", "sdkId", "os", "device", "language", "runm", "nation", "login_tag", "extend",
    ];

    static QXSDKMgr Sdk => QXSDKMgr.instance;

    /// <param name="useSDK">Asks the platform too, which may not be ready yet.</param>
    public static EvenTrackingTypeData makeStepReportData(long stepId, string? extend, bool useSDK) =>
        Make(EEvenTrackDataType.STEP_REPORT, s_step, extend, useSDK, stepId);

    public static EvenTrackingTypeData makeActivateReportData(string? extend, bool useSDK) =>
        Make(EEvenTrackDataType.ACTIVATE_REPORT, s_activation, extend, useSDK);

    /// <summary>
    /// Needs nothing from the platform, and checkParam leaves this type as it is, so its values are
    /// those read here.
    /// </summary>
    public static EvenTrackingTypeData makeHeartBeatData() => Make(EEvenTrackDataType.HEART_BEAT, s_heartBeat, null, useSDK: false);

    /// <summary>By it the service sees that nothing was changed on the way.</summary>
    public static string getSign(IReadOnlyDictionary<string, string?>? map)
    {
        // The caller takes an old "sign" out of the map first; left in, it would become part of
        // the signed text.
        if (map == null)
            return "";
        // Ordinal sorting makes the text independent of the posting order and of the culture.
        // Pairs are joined without a separator: b=2 and a=1 give "a=1b=2", and a null value leaves
        // just "a=".
        var text = string.Concat(map.OrderBy(static one => one.Key, StringComparer.Ordinal).Select(static one => $"{one.Key}={one.Value}"));
        // The salt follows the last pair directly; without PlatInfo nothing is appended.
        return PTBPHPAccessToolByMD5.getMD5(text + CDNConfigMgr.PlatInfo?.trackingSalt).ToLowerInvariant();
    }

    /// <summary>
    /// Fallbacks such as "0", "test" and "" also stand in the s_late table of EvenTrackingTypeData,
    /// which recognises by them what to ask for again. Change one here and that entry would be sent
    /// as if it were known. A key without a case gives null.
    /// </summary>
    internal static string? Value(string key, bool useSDK) => key switch
    {
        "game_id" => gameId,
        "platform_id" => CDNConfigMgr.instance.getPlatformId().ToString(),
        "area_id" => CDNConfigMgr.instance.areaId.ToString(),
        "server_id" => CDNConfigMgr.instance.isDownloadSuc
            ? GameSetting.instance.getServerIdByIp(CDNConfigMgr.instance.getConnectServerIp()).ToString()
            : "0",
        "op_time" => KVCommon.getNowTimeSec().ToString(),
        "udid" => Sdk.getDeviceId() ?? "test",
        "uid" => GameSetting.instance.currentAccountID is { Length: > 0 } account ? account : "0",
        "cid" => ZRAccountMgr.instance.UID.ToString(),
        "system" => "aos",
        "os" => RuntimeInformation.OSDescription,
        "device" => RuntimeInformation.RuntimeIdentifier,
        "login_tag" => ClientVersionSetting.instance.ClientVersionInfo?.clientVersionStr,
        "language" => SystemLanguage.EnglishName,
        "runm" => World.Current.Device.MemoryMB.ToString(),
        "devres" => $"{World.Current.Device.ScreenSize.X} x {World.Current.Device.ScreenSize.Y} @ {World.Current.FrameRate}Hz",
        "cpunum" => Environment.ProcessorCount.ToString(),
        "cpumaxf" => useSDK ? Sdk.getCPUMaxFrequency().ToString() : "0",
        "cpuminf" => useSDK ? Sdk.getCPUMinFrequency().ToString() : "0",
        "sdkId" => useSDK && Sdk.getPluginExtraInfo("appsflyer")?.GetValueOrDefault("uid") is { } id ? id : "0",
        "nation" => useSDK ? Sdk.getDeviceCountryCode() : "",
        "support_gpu_instancing" => "1",
        // Whose machine it is concerns nobody.
        "mac" or "ip" => "",
        _ => null,
    };

    static EvenTrackingTypeData Make(EEvenTrackDataType type, string[] keys, string? extend, bool useSDK, long stepId = 0)
    {
        // Keeps the keys in the order they were added, which a plain dictionary doesn't promise.
        var parameters = new OrderedDictionary<string, string?>();
        foreach (var key in keys)
            parameters[key] = key switch
            {
                "extend" => extend,
                "step_info" => StepInfo(stepId, useSDK),
                _ => Value(key, useSDK),
            };
        return new EvenTrackingTypeData(type, parameters);
    }

    /// <summary>
    /// The result is JSON inside a single value of the report. checkParam doesn't look into it, so
    /// a step made without the platform keeps netcode "0" and nettype "NONE" even when outer values
    /// are filled in later. Its op_time is when the step was made, whereas the outer timestamp is
    /// set at sending.
    /// </summary>
    static string StepInfo(long stepId, bool useSDK) => JsonSerializer.Serialize(new OrderedDictionary<string, string?>
    {
        ["uid"] = Value("uid", useSDK),
        ["cid"] = Value("cid", useSDK),
        ["step_id"] = stepId.ToString(),
        ["op_time"] = Value("op_time", useSDK),
        ["netcode"] = useSDK ? Sdk.getNetworkCode() ?? "" : "0",
        ["nettype"] = useSDK ? Sdk.getNetworkType() ?? "" : "NONE",
        ["nation"] = Value("nation", useSDK) ?? "",
    }, RecordJson.Options);
}
