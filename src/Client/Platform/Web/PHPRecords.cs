/*
 * Holds what goes into the login and order requests and what comes back. The enums name the
 * operation and the way a request ended, the two post data classes carry a caller's values, and
 * two small classes write the player's facts and an order's extras as JSON. PTBPHPLoginVerify
 * signs the player's JSON along with the login text, and PTBPHPGetGameOrderId copies the order's
 * values into its form. PHPLoginCallBackData goes the other way and is read from the service's
 * answer.
 */
using Client.Platform.Bridge;

namespace Client.Platform;

// What the signed requests to the operators' web service are made of, and how they end. Keys are the settings' unless a
// caller has his own.

public enum EPTBPHPLoginOperationType { NONE, LOGIN, REGISTERED, BIND, UNBIND, FORCEBIND, RESETGUESTLOGIN }

/// <summary>
/// PTBPHPLoginVerify gives API_FAIL when it refuses the input before sending, LOGINING while
/// another request runs, POST_DATA_FAIL for an empty answer and POST_DATA_EXCEPTION for one that
/// isn't readable JSON.
/// </summary>
public enum EPTBPHPLoginVerifyCallBackType
{
    NONE, LOGIN_SUC, BIND_SUC, POST_DATA_FAIL, LOGIN_FAIL, BIND_FAIL, FORCE_BIND_FAIL, LOGINING, API_FAIL,
    SDK_LOGIN_FAIL, POST_DATA_EXCEPTION,
}

/// <summary>
/// Unlike at login, FAIL covers both an answer whose state isn't the granted one and an answer that
/// can't be read.
/// </summary>
public enum EPTBGetGameOrderIdCallBackType { NONE, SUC, FAIL, GETING, API_FAIL, POST_DATA_FAIL }

public sealed class PTBPHPGameDataObjectByLoginPostData
{
    /// <summary>
    /// Read from the settings when the object is made, so a later change of the settings doesn't
    /// reach it.
    /// </summary>
    public string loginSignKey { get; init; } = PlatformSetting.instance.loginSignKey;
    public string rsaPublicKey { get; init; } = PlatformSetting.instance.rsaPublicKey;
    public string? loginSignUrl { get; init; }
    public int platformId { get; init; }
    public int gameId { get; init; }
    public string? carrier { get; init; }
    public string? channal { get; init; }
    public string? adfrom1 { get; init; }
    public string? adfrom2 { get; init; }
    public string? sdkAdfrom { get; init; }
}

public sealed class PTBPHPGameDataObjectByOrderIdPostData
{
    public string? adfrom1, adfrom2, gameId, carrier, platformId, rechargeCallBackUrl, rechargeSignUrl;
    public string? rechargeSignKey = PlatformSetting.instance.rechargeSignKey;
    public string? accountId, playerId, rmbMoney, usMoney, currency, serverId, num, gameProductId, gameProductName, sdkProductId,
        gameExtInfo;
}

public sealed record PTBPHPGameDataObjectByPlayerInfoOBJ(
    int operation, string? carrier, int platform, string? adfrom, string? adfrom2, int gameid,
    string? adid, string? udid, string? os, string? device, string? mac, string? ip, string? sdkadfrom);

public sealed class PTBPHPGameDataObjectByPlayerInfo(PTBPHPGameDataObjectByPlayerInfoOBJ? info)
{
    /// <summary>
    /// The one _udid fills both adid and udid.
    /// </summary>
    public static PTBPHPGameDataObjectByPlayerInfo makeData(
        EPTBPHPLoginOperationType _loginOperationType, string? _carrier, int _platformId,
        int _gameId, string? _adfrom1, string? _adfrom2, string? _udid, string? _sdkAdfrom) =>
        new(
            new(
                (int)_loginOperationType, _carrier, _platformId, _adfrom1, _adfrom2,
                _gameId, _udid, _udid, "pc", "pc", "pcmacaddress", "pcip", _sdkAdfrom));

    /// <summary>
    /// Null when there is no info, which login refuses with API_FAIL.
    /// </summary>
    public string? getPlayerInfoJsonStr() => info == null ? null : BridgeJson.Write(info);
}

/// <summary>What a platform wants to be told with an order.</summary>
public sealed class PTBPHPGetGameOrderIdBySDKExtData(string sdkType)
{
    /// <summary>
    /// The key "type" is taken from the start, so addData("type", ...) throws.
    /// </summary>
    readonly OrderedDictionary<string, string> _parameters = new() { ["type"] = sdkType };

    /// <exception cref="ArgumentException">The key is there already.</exception>
    public void addData(string _key, string _value) => _parameters.Add(_key, _value);

    public string getSDKExtDataJsonStr() => BridgeJson.Write(_parameters);
}

public sealed class PHPLoginCallBackData
{
    /// <summary>That of the request; the answer doesn't repeat it.</summary>
    [System.Text.Json.Serialization.JsonIgnore]
    public EPTBAppLoginPlatformType loginType;

    public int state, id;
    public string? msg, token, player_info;
}
