/*
 * Declares the calls that the game can make to the platform, and in IPushListener the ones that
 * come back. SDK hands the service interfaces to CrossHolder, and GetService gives an object for
 * one of them and, if named, one provider. A call with a plain result holds up its caller until
 * the answer is there, while an IAwaitable brings the result or the failure later. The names are
 * matched as text on the host's side, so renaming a method here breaks the call without a compile
 * error.
 */
using System.Text.Json.Nodes;
using Client.Platform.Bridge;

namespace Client.Platform;

// What the host offers. It knows a service by the name without the I, and a method by the name with a small first letter.

public interface IAccountService
{
    IAwaitable<List<string>?> GetBindingList();
    IAwaitable<AccountInfo?> QuickRegister();
    IAwaitable<TovelVoid> AccountRegister(AccountInfo info);
    IAwaitable<TovelVoid> Login(AccountInfo info);
    IAwaitable<TovelVoid> Bind(string platform);
    string? GetUserToken();
    string? GetCurrentLoginType();
    IAwaitable<TovelVoid> TokenLogin();
    int GetUserType();
    IAwaitable<string?> UnBind(string platform);
}

public interface IAdService
{
    IAwaitable<TovelVoid> GetStatus();
    IAwaitable<TovelVoid> Show(string adName);
}

public interface IDeviceService
{
    void HideBar();
    string? GetQxDeviceId();
    string? GetDeviceType();
    string? GetDeviceOs();
    string? GetOsVersion();
    string? GetNetworkType();
    string? GetDeviceLanguage();
    bool IsStorageEnough(long fileSize);
    bool IsNotchScreen();
    void CopyClipboard(string data);
    string? PasteClipboard();
    QxMemory? GetCurrentMemory();
    void SetMemoryWarningMonitor(Action warningMonitor);
    void Exit();
    long GetCPUMaxFrequency();
    long GetCPUMinFrequency();
    string? GetNetworkCode();
    bool IsPermissionGranted(List<string> permissions);
    void RequestPermission(List<string> permissions, Action<TovelBool?> callback);
    string? GetDeviceCountryCode();
}

public interface IEngineLogService
{
    void Log(string log);
    void LogCrash(string crash);
}

public interface IEventService
{
    void SendEvent(string eventName, JsonObject? data);
}

public interface IFAQService
{
    void ShowFAQ(FAQInfo info);
}

public interface IGatewayService
{
    IAwaitable<GatewayRespondInfo?> Distribute(GatewayRequestInfo info);
    IAwaitable<GatewayRespondInfo?> DistributeTo(GatewayRequestInfo info, string regionName);
    IAwaitable<List<string>?> GetRegionList();
    IAwaitable<TovelVoid> ChooseRegion(string region);
    RegionInfo? GetCurrentRegion();
}

public interface ILoginService
{
    IAwaitable<string?> Login();
}

public interface IMandateService
{
    IAwaitable<string?> GetOffGameAnnounce();
    void LoadHotUpdate();
}

public interface IMonitorService
{
    void DoMonitor(string trackName, string trackId, JsonObject? data);
}

public interface INetService
{
    IAwaitable<HttpReturnInfo?> HttpPost(HttpRequestInfo info);
    IAwaitable<HttpReturnInfo?> HttpGet(HttpRequestInfo info);
    IAwaitable<TovelVoid> Download(DownloadInfo downloadInfo, Action<Func<int>> onProcess);
    IAwaitable<Try<TovelBool, DownloadError>?> cdnDownload(DownloadInfo downloadInfo, Action<Func<DownloadProgress>> onProcess);
}

public interface INotifyService
{
    string? Observe(Action<string, string, JsonObject?> listener);
    void Remove(string identify);
}

public interface IPackageService
{
    List<string>? GetLoginServiceProviders();
    List<string>? GetShareServiceProviders();
    List<string>? GetPayServiceProviders();
    List<string>? GetServiceProviders(string service);
    bool IsQxAccountAvailable();
    IAwaitable<string?> GetVersionInfo();
    bool IsServiceExists(string serviceName, string extra);
    IAwaitable<TovelVoid> InitializeSDK();
    void SetEngineLanguage(string lang);
    void SetGDPRPermission(bool accept);
    IAwaitable<List<string>?> GetPackageLanguageList();
    string? GetRetailId();
    string? GetAppKey();
    bool ProvideExitUI();
    string? GetPluginConfig(string pluginName);
}

public interface IPayService
{
    /// <summary>
    /// The host's name for this method differs from the one here, so the usual naming rule can't
    /// find it.
    /// </summary>
    [NativeProxy("getProductLocalPrice")]
    List<ProductLocalizePrice>? getProductLocalizePrice();

    IAwaitable<string?> Pay(ClientProduct p, Role r, JsonObject? payload);
    IAwaitable<TovelBool?> CheckUnconsumedOrder(string productId);
    IAwaitable<string?> ConsumeOrder(string productId);
}

public interface IPluginUniqueService
{
    Dictionary<string, string>? GetPluginExtraInfo();
}

public interface IPushService
{
    void ConnectPush(JsonObject? info, IPushListener pushListener);
    void DisconnectPush();
}

/// <summary>Is the game's, and called by the host.</summary>
public interface IPushListener
{
    void onConnect();
    void onDisconnect();
    void onRespond(string ret);
}

public interface IShareService
{
    IAwaitable<string?> Share(ShareInfo shareInfo);
}

public interface IStaffService
{
    void ShowStaffWindow(StaffInfo info);
}
