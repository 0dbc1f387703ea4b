/*
 * Asks the platform about the device and the game's package, and passes it a few settings. Nearly
 * all of it goes through Direct, so a caller gets the type's default (null, 0 or false) where the
 * platform isn't used, isn't ready or throws, and can't tell that from a real answer of the same
 * value. Permission requests and the package's language list answer later, through Awaited and its
 * callbacks.
 */
using Client.Platform.Bridge;

namespace Client.Platform;

// The machine, and the package that the game came in.
partial class QXSDKMgr
{
    static IDeviceService Device => SDK.GetService<IDeviceService>();
    /// <summary>
    /// initSDK starts the platform through this service, so it has to be available before isInitSDK
    /// is set.
    /// </summary>
    static IPackageService Package => SDK.GetService<IPackageService>();

    public string? getNetworkType() => Direct("获取当前的网络类型", "networkType", () => Device.GetNetworkType());
    public string? getDeviceLanguage() => Direct("获取当前系统语言", "currentLanguage", () => Device.GetDeviceLanguage());

    /// <summary>The first reports of a start need it before the platform is ready.</summary>
    public string? getDeviceId() => Direct("获取android端的设备id", "deviceId", () => Device.GetQxDeviceId(), needsInit: false);

    public string? getDeviceType() => Direct("获取设备型号", "deviceType", () => Device.GetDeviceType());
    /// <summary>
    /// The label is null because the line made here already holds the result.
    /// </summary>
    public string? getDeviceOs() => Direct("获取系统类型", null, () => Device.GetDeviceOs(), done: static os => $"获取系统类型 deviceOs:{os}");
    public string? getOsVersion() => Direct("获取系统版本号", "osVersion", () => Device.GetOsVersion());
    /// <summary>
    /// False also where the platform can't be asked, so it doesn't prove that space is short.
    /// </summary>
    public bool isStorageEnough(long fileSize) => Direct("判断当前存储空间是否大于给定的大小", "isStorageEnough", () => Device.IsStorageEnough(fileSize));
    public bool isNotchScreen() => Direct("判断是否为刘海屏", "isNotchScreen", () => Device.IsNotchScreen());

    // A clipboard often holds a password.
    public void copyClipboard(string data) => Direct("复制数据到剪切板", () => Device.CopyClipboard(data), "复制数据到剪切板成功 _data:***");
    /// <summary>
    /// The caller gets the whole text; only the log line is masked.
    /// </summary>
    public string? pasteClipboard() =>
        Direct("粘贴当前剪切板的内容", null, () => Device.PasteClipboard(), done: static _ => "粘贴当前剪切板的内容成功 result:***");

    /// <summary>
    /// Does nothing but log where the platform isn't ready, so a caller can't count on the game
    /// ending here.
    /// </summary>
    public void exit() => Direct("退出应用", () => Device.Exit());
    public QxMemory? getCurrentMemory() => Direct("获取应用当前内存信息", "result", () => Device.GetCurrentMemory());
    /// <summary>
    /// Direct covers only the registration; a warning that comes later runs the callback outside
    /// its try block.
    /// </summary>
    public void setMemoryWarningMonitor(Action warningMonitor) => Direct("设置内存警告监听", () => Device.SetMemoryWarningMonitor(warningMonitor));
    public void hideBar() => Direct("隐藏状态栏", () => Device.HideBar());
    /// <summary>
    /// 0 stands for an unknown frequency, here and in getCPUMinFrequency.
    /// </summary>
    public long getCPUMaxFrequency() => Direct("获取cpu最大频率", "result", () => Device.GetCPUMaxFrequency());
    public long getCPUMinFrequency() => Direct("获取cpu最小频率", "result", () => Device.GetCPUMinFrequency());
    public string? getNetworkCode() => Direct("获取网络代码", "result", () => Device.GetNetworkCode());
    public string? getDeviceCountryCode() =>
        Direct("获取国家码", null, () => Device.GetDeviceCountryCode(), done: static code => $"获取国家码成功 result：{code}");

    /// <summary>True where nobody answers: nobody forbids anything there.</summary>
    public bool isPermissionGranted(List<string> permissionList) =>
        Direct("判断给定权限列表是否已经授权", "result", () => Device.IsPermissionGranted(permissionList), otherwise: true);

    /// <param name="callback">Is told no where the platform can't be asked, or doesn't answer.</param>
    public void requestPermission(List<string> permissionList, Action<TovelBool?>? callback) =>
        Awaited("动态申请所需要的权限列表", null, () => Awaitable.Create<TovelBool?>(answer =>
        {
            // Awaited calls this lambda only once the platform is ready, so the line shows that
            // the host is really being asked. The empty list passed as done then leaves out the
            // usual success line.
            _showSDKLog("requestPermission 动态申请所需要的权限列表");
            // The host's answer, yes or no, ends the wait as a success and reaches the callback as
            // it is. If none comes within Patience, 180 seconds, the failure path tells the
            // callback false.
            Device.RequestPermission(permissionList, answer.OnSuccess);
        }), callback, () => callback?.Invoke(false), static _ => []);

    /// <summary>
    /// Null, and not an empty list, where the platform can't be asked; the same holds for the other
    /// provider lists.
    /// </summary>
    public List<string>? getLoginServiceProviders() => Direct("获取可用的登录类型列表", "result", () => Package.GetLoginServiceProviders());
    public List<string>? getShareServiceProviders() => Direct("获取可用的分享类型列表", "result", () => Package.GetShareServiceProviders());
    public List<string>? getPayServiceProviders() => Direct("获取可用的支付类型列表", "result", () => Package.GetPayServiceProviders());
    public List<string>? getServiceProviders(string service) =>
        Direct("获取某个服务提供的所有服务类型", "result", () => Package.GetServiceProviders(service));
    public bool isQxAccountAvailable() => Direct("获取该包是否提供qx账号系统服务", "result", () => Package.IsQxAccountAvailable());
    public bool isServiceExists(string serviceName, string extra) =>
        Direct("检测是否存在某个服务", "result", () => Package.IsServiceExists(serviceName, extra));

    /// <summary>
    /// The success text is built before the call, but written only if the host took the setting.
    /// </summary>
    public void setGDPRPermission(bool accept) =>
        Direct("设置是否接受欧洲GDPR协议", () => Package.SetGDPRPermission(accept), $"设置是否接受欧洲GDPR协议成功 _accept:{accept}");

    public void setEngineLanguage(string lang) =>
        Direct("设置客户端当前使用的语言", () => Package.SetEngineLanguage(lang), $"设置客户端当前使用的语言成功 _lang:{lang}");

    /// <summary>
    /// Unlike the provider lists, this answer comes later and so needs callbacks.
    /// </summary>
    public void getPackageLanguageList(Action<List<string>?>? onSucceed, Action? onFailed) =>
        Awaited("获取线上版本信息", "result", () => Package.GetPackageLanguageList(), onSucceed, onFailed);

    public string? getRetailId() => Direct("获取渠道id", "result", () => Package.GetRetailId());
    public string? getAppkey() => Direct("获取app key", "result", () => Package.GetAppKey());
    /// <summary>
    /// False where the platform can't be asked, as if it had no exit page.
    /// </summary>
    public bool provideExitUI() => Direct("获取SDK是否提供退出界面", "result", () => Package.ProvideExitUI());
}
