using System.Globalization;
using System.Text.Json;

namespace Client.Remote;

/// <summary>Functions that the game's operators can switch off. The numbers are those of their web service.</summary>
public enum EPTBPHPGameFunctionId
{
    NONE, GF_BATTLE_VOICE, GF_GIFTCODE, GF_ACTIVITY, GF_VERSIONCHECK, GF_RECHARGESHOP, GF_IOSCOUNTRYLOGIN, GF_RECHARGEFUNCTION, GF_SHARE,
    GF_SHARE_PRINT,
}

/// <summary>Which functions are on. All are until the web service says otherwise.</summary>
public sealed class PHPGameFunctionConfigMgr : PTBSingleton<PHPGameFunctionConfigMgr>
{
    const string REQADDRESS = "/Source/index/type/103";

    IReadOnlyList<GameFunctionObj> _functions = [];

    /// <summary>The latest list has come and could be read.</summary>
    public bool isDownloadSuc { get; private set; }

    public bool isEnable(EPTBPHPGameFunctionId function) => isEnable((int)function);
    public bool isEnable(int function) => _functions.FirstOrDefault(one => one.gameFunctionId == function)?.isEnable != false;

    /// <param name="service">The address of the web service; without one nothing is asked.</param>
    /// <returns>Whether the switches are those of the service now.</returns>
    public async Task<bool> reqDownloadPHPGameFunctionConfig(string? service)
    {
        isDownloadSuc = false;
        if (!CDNConfigMgr.instance.isDownloadSuc)
            Log.Error("ptbPHPConfigMgr 没有下载成功，无法下载该配置");
        else if (string.IsNullOrEmpty(service))
            return false;
        else if (await Ask(service) is { } answer)
            onDownloadPHPGameFunctionConfigSuc(answer);
        else
            Log.Error("Http Post请求失败");
        return isDownloadSuc;
    }

    /// <summary>A service that answers nonsense is being worked on: the player is asked to come back later.</summary>
    public void onDownloadPHPGameFunctionConfigSuc(string answer)
    {
        isDownloadSuc = analysisgData(answer);
        if (isDownloadSuc)
            return;
        Log.Error("下载PHP游戏功能开关配置失败,解析失败 ");
        Alert.Show("#0_sever_still_close", "#1_confirm", World.Current.End);
    }

    /// <summary>Reads a list such as <c>[{"id": 7, "st": "0"}]</c>; what has no state is on.</summary>
    /// <returns>False for what can't be read, which changes nothing.</returns>
    public bool analysisgData(string answer)
    {
        try
        {
            using var list = JsonDocument.Parse(answer);
            _functions = [.. list.RootElement.EnumerateArray().Where(static one => Number(one, "id") != null)
                .Select(static one => new GameFunctionObj(Number(one, "id")!.Value, Number(one, "st") is null or 1))];
            return true;
        }
        catch (Exception fault) when (fault is JsonException or FormatException or OverflowException or InvalidOperationException)
        {
            Log.Error($"解析PHP游戏功能开关配置数据异常，php return str:{answer} - {fault.Message}");
            return false;
        }
    }

    static Task<string?> Ask(string service) => PTBPHPAccessToolByHttpPost.instance.CreatePostHttpResponse(
        service + REQADDRESS, [new("platform", $"{CDNConfigMgr.instance.getPlatformId()}"), new("systemType", SystemType)]);

    static string SystemType => PTBSDKDataMgr.instance.deviceOSTye switch
    {
        EPTBDeviceOSType.IOS => "ios",
        EPTBDeviceOSType.PC => "standalone",
        _ => "android",
    };

    /// <summary>Written as a number or as a text.</summary>
    static int? Number(JsonElement one, string name) =>
        one.ValueKind == JsonValueKind.Object && one.TryGetProperty(name, out var value) && value.ValueKind != JsonValueKind.Null
            ? int.Parse(value.ToString(), CultureInfo.InvariantCulture) : null;
}
