/*
 * Asks the web service for an order's id and for a value that the platform's SDK gets with the
 * payment. getGameOrderId hands Ask to the inherited Run, which lets one request through at a time
 * and passes the outcome to the callback. Ask builds the form, signs it and posts it, and Read
 * turns the answer into an outcome.
 */
using System.Text.Json;
using Client.Platform.Bridge;
using static Client.Platform.EPTBGetGameOrderIdCallBackType;

namespace Client.Platform;

using Outcome = (EPTBGetGameOrderIdCallBackType Type, string? OrderId, string? SdkValue);

/// <summary>Gets the number of an order from the web service, before it is paid.</summary>
sealed class PTBPHPGetGameOrderId : SignedRequest<Outcome>
{
    /// <summary>
    /// These are sent but left out of the signature. Any other field put into the form before the
    /// signing is signed too.
    /// </summary>
    static readonly string[] s_unsigned = ["RechargeUSPrice", "gameextinfo", "sdkextend"];

    /// <summary>
    /// A missing state stays null and so never counts as granted. The other two are raw elements,
    /// so that Text can tell a missing one.
    /// </summary>
    sealed record Reply(int? state, JsonElement cporderid, JsonElement sdkvalue);

    public Task getGameOrderId(
        string? appId, PTBPHPGameDataObjectByOrderIdPostData? order, PTBPHPGetGameOrderIdBySDKExtData? extension,
        Action<EPTBGetGameOrderIdCallBackType, string?, string?>? callback) =>
        Run(nameof(getGameOrderId), () => Ask(appId, order, extension), (GETING, null, null), "调用getGameOrderId接口失败,上一次操作还没完成，请等待",
            callback == null ? null : outcome => callback(outcome.Type, outcome.OrderId, outcome.SdkValue));

    static async Task<Outcome> Ask(string? appId, PTBPHPGameDataObjectByOrderIdPostData? order, PTBPHPGetGameOrderIdBySDKExtData? extension)
    {
        if (order == null)
            return Fail(API_FAIL, "调用getGameOrderId接口失败,_orderPostData is null");
        List<(string Key, string? Value)> form =
        [
            ("adfrom", order.adfrom1), ("gameid", order.gameId), ("app_id", appId), ("uid", order.accountId), ("cid", order.playerId),
            ("amount", order.rmbMoney), ("RechargeUSPrice", order.usMoney), ("crystal", order.currency), ("server_id", order.serverId),
            ("quantity", order.num), ("productid", order.gameProductId), ("carrier", order.carrier), ("platform", order.platformId),
            ("adfrom2", order.adfrom2), ("sdkproductid", order.sdkProductId), ("gameextinfo", order.gameExtInfo),
        ];
        if (extension != null)
            form.Add(("sdkextend", extension.getSDKExtDataJsonStr()));
        // The signature depends on the order of the keys, not on that of the list above: "adfrom",
        // "adfrom2", "amount", "app_id" and so on. Ordinal comparison keeps the machine's language
        // out of it.
        var signed = form.Where(static one => !s_unsigned.Contains(one.Key)).OrderBy(static one => one.Key, StringComparer.Ordinal);
        // The key follows the last value without a '&'. A null value is signed as "name=". The
        // sign is added last, so it doesn't sign itself.
        form.Add(("sign", Sign(string.Join('&', signed.Select(static one => $"{one.Key}={Encode(one.Value)}")) + order.rechargeSignKey)));
        return Read(await Post(order.rechargeSignUrl, form));
    }

    static Outcome Read(string text)
    {
        if (text == "")
            return (POST_DATA_FAIL, null, null);
        try
        {
            // The JSON text "null" reads as no object, and the throw sends it the way of a
            // malformed answer.
            var reply = BridgeJson.Read<Reply>(text) ?? throw new JsonException();
            return reply.state == Granted ? (SUC, Text(reply.cporderid), Text(reply.sdkvalue)) : Fail(FAIL, "解析PHP回调的游戏订单号数据失败");
        }
        catch (Exception fault) when (fault is JsonException or InvalidOperationException)
        {
            return Fail(FAIL, "解析PHP回调的游戏订单号数据异常");
        }
    }

    /// <summary>
    /// Missing and null both become "". A number makes GetString throw InvalidOperationException,
    /// which Read turns into FAIL.
    /// </summary>
    static string Text(JsonElement value) => value.ValueKind == JsonValueKind.Undefined ? "" : value.GetString() ?? "";

    static Outcome Fail(EPTBGetGameOrderIdCallBackType type, string line)
    {
        Log.Error(line);
        return (type, null, null);
    }
}
