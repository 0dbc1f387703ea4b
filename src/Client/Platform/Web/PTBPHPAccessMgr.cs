namespace Client.Platform;

using LoginCallback = Action<EPTBPHPLoginVerifyCallBackType, PHPLoginCallBackData?>;

/// <summary>
/// The signed requests to the operators' web service. Of each kind one is on its way at a time; the task ends when the callback has run.
/// </summary>
public sealed class PTBPHPAccessMgr : PTBSingleton<PTBPHPAccessMgr>
{
    readonly PTBPHPLoginVerify _byToken = new(isEncrypted: false), _byGuest = new(isEncrypted: true);
    readonly PTBPHPGetGameOrderId _orders = new();

    public Task reqLoginBySDKToken(
        EPTBAppLoginPlatformType _loginType,
        EPTBPHPLoginOperationType _operationType,
        string? _sdkAppId,
        PTBPHPGameDataObjectByLoginPostData? _loginPostData,
        PTBPHPGameDataObjectByPlayerInfo? _gamePleyerInfo,
        string? _sdkLoginJsonstr,
        LoginCallback? _callback) =>
        _byToken.login(_loginType, _operationType, _sdkAppId, _loginPostData, _gamePleyerInfo, _sdkLoginJsonstr, _callback);

    public Task reqLoginByGuest(
        EPTBAppLoginPlatformType _loginType,
        EPTBPHPLoginOperationType _operationType,
        string? _sdkAppId,
        PTBPHPGameDataObjectByLoginPostData? _loginPostData,
        PTBPHPGameDataObjectByPlayerInfo? _gamePleyerInfo,
        string? _sdkLoginJsonstr,
        LoginCallback? _callback) =>
        _byGuest.login(_loginType, _operationType, _sdkAppId, _loginPostData, _gamePleyerInfo, _sdkLoginJsonstr, _callback);

    /// <param name="_callback">Gets the order's id, and what the platform wants to have with the payment.</param>
    public Task reqGameOrderId(
        string? _sdkAppId, PTBPHPGameDataObjectByOrderIdPostData? _orderPostData, PTBPHPGetGameOrderIdBySDKExtData? _sdkExtData,
        Action<EPTBGetGameOrderIdCallBackType, string?, string?>? _callback) =>
        _orders.getGameOrderId(_sdkAppId, _orderPostData, _sdkExtData, _callback);
}
