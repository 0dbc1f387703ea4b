/*
 * Passes account, login and region requests to the platform's services. Requests that finish later
 * go through Awaited, which checks that the platform is ready, waits for the answer and then runs
 * one callback; those that answer at once go through Direct, which returns null when it can't ask.
 * initSDK must have succeeded before any of them reaches a service.
 */
namespace Client.Platform;

// Accounts, signing in, and regions.
partial class QXSDKMgr
{
    /// <summary>
    /// Looked up anew at each use, and only inside the lambdas, so the lookup comes after the
    /// readiness check and a fault in it is logged like one of the call itself.
    /// </summary>
    static IAccountService Accounts => SDK.GetService<IAccountService>();
    static IGatewayService Gateway => SDK.GetService<IGatewayService>();

    /// <summary>
    /// The request takes the password first and the name second, the reverse of this method. Both
    /// are strings, so a swap would still compile.
    /// </summary>
    public void accountRegister(string userName, string passWord, Action? onSucceed, Action? onFailed) =>
        Awaited("账户手动注册", null, () => Accounts.AccountRegister(new(passWord, userName)), onSucceed, onFailed, mark: "=");

    public void quickRegister(Action<AccountInfo?>? onSucceed, Action? onFailed) =>
        Awaited("账户快速注册", "result", () => Accounts.QuickRegister(), onSucceed, onFailed);

    /// <summary>
    /// With a null label the success line holds only the operation's name, and no result gets into
    /// the log.
    /// </summary>
    public void accountLogin(string userName, string passWord, Action? onSucceed, Action? onFailed) =>
        Awaited("账户登录", null, () => Accounts.Login(new(passWord, userName)), onSucceed, onFailed);

    /// <summary>
    /// The list is a collection, so Text writes it to the log as JSON.
    /// </summary>
    public void getBindingList(Action<List<string>?>? onSucceed, Action? onFailed) =>
        Awaited("查询绑定的社交账号列表", "result", () => Accounts.GetBindingList(), onSucceed, onFailed);

    public void bindFacebook(Action? onSucceed, Action? onFailed) =>
        Awaited("绑定facebook账号", null, () => Accounts.Bind("facebook"), onSucceed, onFailed);
    public void bindGoogle(Action? onSucceed, Action? onFailed) =>
        Awaited("绑定谷歌账号", null, () => Accounts.Bind("google"), onSucceed, onFailed);
    /// <summary>
    /// Binding names differ from login names: this is "vkontakte" here but "vk" in loginByVk, and
    /// Game Center is "apple" here but "gamecenter" in loginByGameCenter.
    /// </summary>
    public void bindVk(Action? onSucceed, Action? onFailed) =>
        Awaited("绑定vk账号", null, () => Accounts.Bind("vkontakte"), onSucceed, onFailed);
    public void bindGameCenter(Action? onSucceed, Action? onFailed) =>
        Awaited("绑定gameCenter账号", null, () => Accounts.Bind("apple"), onSucceed, onFailed);

    /// <summary>
    /// The name goes to the service as it comes, with no mapping from the login names.
    /// </summary>
    public void unBind(string platform, Action? onSucceed, Action? onFailed) =>
        Awaited("解绑第三⽅平台", null, () => Accounts.UnBind(platform), onSucceed, onFailed);

    public void loginByDeviceId(Action? onSucceed, Action? onFailed) =>
        Awaited("设备号登录", null, () => Provider("device").Login(), onSucceed, onFailed);
    public void loginByFacebook(Action? onSucceed, Action? onFailed) =>
        Awaited("facebook登录", null, () => Provider("facebook").Login(), onSucceed, onFailed);
    public void loginByGoogle(Action? onSucceed, Action? onFailed) =>
        Awaited("谷歌登录", null, () => Provider("google").Login(), onSucceed, onFailed);
    public void loginByVk(Action? onSucceed, Action? onFailed) => Awaited("vk登录", null, () => Provider("vk").Login(), onSucceed, onFailed);
    public void loginByGameCenter(Action? onSucceed, Action? onFailed) =>
        Awaited("gameCenter登录", null, () => Provider("gamecenter").Login(), onSucceed, onFailed);

    /// <summary>What the login server takes in the place of name and password.</summary>
    public string? getUserToken() => Direct("获取用户的token信息", null, () => Accounts.GetUserToken());

    /// <summary>Logs in with the token that the platform still has. Nothing tells how that ends.</summary>
    public void tokenLogin() => Direct("通过已有token的方式登录", () => Accounts.TokenLogin());

    /// <summary>
    /// Null may mean that the platform isn't used, isn't ready or failed, as well as that it named
    /// no type.
    /// </summary>
    public string? getCurrentLoginType() => Direct("获取当前用户的登录类型", "currentLoginType", () => Accounts.GetCurrentLoginType());

    public void distribute(GatewayRequestInfo info, Action<GatewayRespondInfo?>? onSucceed, Action? onFailed) =>
        Awaited("网络请求", "result", () => Gateway.Distribute(info), onSucceed, onFailed);

    /// <summary>
    /// Unlike distribute, this tells the caller only that the request succeeded; the answer itself
    /// goes to the log alone.
    /// </summary>
    public void distributeTo(GatewayRequestInfo info, string regionName, Action? onSucceed, Action? onFailed) =>
        Awaited("向当前大区进行请求", "result", () => Gateway.DistributeTo(info, regionName), onSucceed, onFailed);

    /// <summary>Fails without a list.</summary>
    public void getAreaList(Action<List<string>>? onSucceed, Action? onFailed) =>
        Awaited("获取大区列表", null, () => Gateway.GetRegionList(), areas => onSucceed?.Invoke(areas!), onFailed,
            static areas => areas!.Select(static (area, i) => $"获取大区列表成功{i}  result:{area}"));

    public void chooseArea(string region, Action? onSucceed, Action? onFailed) =>
        Awaited("选择大区", "result", () => Gateway.ChooseRegion(region), onSucceed, onFailed);

    /// <summary>Null where no platform tells one.</summary>
    public RegionInfo? getCurrentArea() => Direct("获取当前大区", null, () => Gateway.GetCurrentRegion(), done: static area =>
    {
        // No area counts as an error in the log, though the call itself went through. The null
        // returned below then keeps Direct from writing a success line as well.
        if (area == null)
            _showSDKLogError("getCurrentArea 获取当前大区失败 result = null");
        return area == null ? null : $"获取当前大区成功 RegionName:{area.RegionName}   RegionId:{area.RegionId}";
    });

    /// <summary>
    /// Login services share one interface and are told apart by this name alone.
    /// </summary>
    static ILoginService Provider(string name) => SDK.GetService<ILoginService>(name);
}
