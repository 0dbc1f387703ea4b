/*
 * Builds the JSON text that GameScreen gives the connection as its handshake.
 */
using System.Text.Json;

namespace Client.Core;

partial class QXGame
{
    const string System = "android";

    /// <summary>What the game server is told of the client, as JSON, with each connection.</summary>
    public string initJsonData()
    {
        var version = ClientVersionSetting.instance.ClientVersionInfo?.clientId ?? "";
        var platform = QXSDKMgr.instance;
        // The property names become the JSON keys as they stand, so renaming one changes what is
        // sent. What the platform doesn't know goes out as an empty text, or as region 0, not as
        // null.
        return JsonSerializer.Serialize(new
        {
            language = (int)GameSetting.instance.getCurrentLanguage(),
            ver = version,
            version,
            adfrom = System,
            adfrom2 = System,
            adid = platform.getDeviceId() ?? "",
            nation = platform.getDeviceCountryCode() ?? "",
            deviceId = platform.getDeviceId() ?? "",
            deviceType = platform.getDeviceType() ?? "",
            deviceOs = platform.getDeviceOs() ?? "",
            appKey = platform.getAppkey() ?? "",
            logicalRegionId = platform.getCurrentArea()?.RegionId ?? 0,
        });
    }
}
