/*
 * Has a login confirmed by the web service. The method login gives its local function Verify to
 * the inherited Run, which admits one request at a time for each instance and then calls the
 * callback. Verify refuses incomplete input, encodes and signs the texts and posts them, and Read
 * judges the answer. With isEncrypted the login text is RSA-encrypted as well.
 */
using System.Security.Cryptography;
using System.Text.Json;
using Client.Platform.Bridge;
using static Client.Platform.EPTBPHPLoginVerifyCallBackType;

namespace Client.Platform;

using Outcome = (EPTBPHPLoginVerifyCallBackType Type, PHPLoginCallBackData? Data);

/// <summary>Has the web service check what a platform's login gave.</summary>
/// <param name="isEncrypted">A guest's text is all that opens his account, so only the service may read it.</param>
sealed class PTBPHPLoginVerify(bool isEncrypted) : SignedRequest<Outcome>
{
    public Task login(
        EPTBAppLoginPlatformType type, EPTBPHPLoginOperationType operation, string? appId, PTBPHPGameDataObjectByLoginPostData? settings,
        PTBPHPGameDataObjectByPlayerInfo? player, string? sdkText, Action<EPTBPHPLoginVerifyCallBackType, PHPLoginCallBackData?>? callback)
    {
        return Run(nameof(login), Verify, (LOGINING, null), "调用login接口失败,上一次登录操作还没完成，请等待",
            callback == null ? null : outcome => callback(outcome.Type, outcome.Data));

        async Task<Outcome> Verify()
        {
            if (operation == EPTBPHPLoginOperationType.NONE)
                return Refuse("_operationType is NONE");
            if (settings == null)
                return Refuse("_loginPostData is null");
            // Catches both a missing player object and one that was made without info.
            if (player?.getPlayerInfoJsonStr() is not { } playerText)
                return Refuse("_gamePleyerInfo is null");
            if (string.IsNullOrEmpty(sdkText))
                return Refuse("_sdkLoginJsonstr is null");
            var info = Encode(playerText);
            // Encoding comes before encryption and lengthens the text, as a quote becomes "%22".
            // PKCS#1 padding takes 11 bytes of the key's size, so a 2048-bit key has room for 245
            // bytes of encoded text.
            var data = isEncrypted ? Encrypt(Encode(sdkText), settings.rsaPublicKey) : Encode(sdkText);
            if (data == null)
                return Refuse("rsaPublicKey can't encrypt _sdkLoginJsonstr");
            // Signs the encoded texts, joined in this order without separators; a null appId adds
            // nothing. Post encodes each value once more, so decoding the form once gives back
            // exactly what was signed.
            var sign = Sign(data + info + appId + settings.loginSignKey);
            return Read(
                await Post(settings.loginSignUrl, [("login_data", data), ("player_info", info), ("sign_type", "MD5"), ("sign", sign)]),
                type);
        }
    }

    static Outcome Refuse(string reason)
    {
        Log.Error($"调用login接口失败,{reason}");
        return (API_FAIL, null);
    }

    /// <returns>Null without a key, or for a text that is too long for it.</returns>
    static string? Encrypt(string text, string publicKey)
    {
        // Three faults end as null and so as API_FAIL: a key that isn't Base64, a missing or
        // unusable key, and a failed encryption.
        try
        {
            using var tool = new PTBPHPAccessToolByRSACryptoService("", publicKey);
            // Base64 can hold '+', '/' and '=', which are encoded here as "%2B", "%2F" and "%3D".
            return Encode(tool.encrypt(text));
        }
        catch (Exception fault) when (fault is CryptographicException or InvalidOperationException or FormatException)
        {
            return null;
        }
    }

    static Outcome Read(string reply, EPTBAppLoginPlatformType type)
    {
        if (reply == "")
            return (POST_DATA_FAIL, null);
        try
        {
            var data = BridgeJson.Read<PHPLoginCallBackData>(reply) ?? throw new JsonException();
            // The JSON reader skips this field, so it has to come from the request.
            data.loginType = type;
            // A refused login still hands over the data, so the callback can read its state and
            // msg.
            return (data.state == Granted ? LOGIN_SUC : LOGIN_FAIL, data);
        }
        catch (JsonException)
        {
            return (POST_DATA_EXCEPTION, null);
        }
    }
}
