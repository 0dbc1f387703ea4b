/*
 * Holds the two tables that drive the start; Run takes them from top to bottom and Try reads each
 * entry. A null progress leaves the loading bar alone, and a null text sends no report at the
 * beginning, though a failure is still reported under the code plus one. The order matters:
 * _initRemoteConfigAsync runs the second table and must precede the resource steps,
 * _initAllResCoreLoadMgrAsync sets what _resCoreUpdateAllResAsync reads, and _initScriptor and
 * _initMendor need the addresses from the downloaded configuration. Progress should only rise, and
 * 1 ends the loading.
 */
namespace Client.App;

/// <summary>
/// The way from the first picture to the login screen. What the steps do stands in the other files of this class, in the
/// order of the table.
/// </summary>
sealed partial class Startup(QXMainCameraMono main)
{
    /// <summary>The platform can be asked about the device.</summary>
    bool _hasSDK;

    //  progress  step                          code  it begins                            it fails
    IReadOnlyList<StartStep> Steps =>
    [
        new(null,  _initSplashBg),
        new(0,     _initGameSetting,             150, null,                                "无法初始化程序参数"),
        new(null,  _initDebug,                    10, "开始初始化调试信息",                  "无法初始化调试信息"),
        new(null,  _initSDK,                      50, "开始始化SDK"),
        new(null,  _checkPermission,              75, "开始检查所需的权限"),
        new(0.01f, _initProgramParam,            100, "开始初始化程序参数",                  "无法初始化程序参数"),
        new(0.04f, _initResCoresAsync,           200, "开始初始化3个ResCore",               "平台资源没有初始化，请检查StreamingAsset里是否有plat文件夹"),
        new(0.10f, _initPLanguageAsync,          250, "开始初始化平台资源",                  "初始化平台翻译表数据库失败"),
        new(0.11f, _initAudio,                   300, "开始初始化音效",                      "无法初始化音效"),
        new(0.15f, _initStageLoginAsync,         350, "开始初始化登陆场景",                  "无法初始化登陆场景"),
        new(0.16f, _checkNetWork,                400, "开始校验网络",                        "无法校验网络"),
        new(null,  Pass,                         450, "开始设置监听网络的任务（登录前）"),
        new(0.25f, _initRemoteConfigAsync),
        new(null,  _checkClientResVersion,       700, "开始检查客户端与服务端资源版本是否一致", "无法检查客户端与服务端资源版本是否一致"),
        new(0.50f, _initAllResCoreLoadMgrAsync,  720, "开始初始化RES_CORE"),
        new(0.70f, _resCoreUpdateAllResAsync,    750, "开始更新资源",                        "无法更新资源"),
        new(0.80f, _warmupAllShaders,           1000, "开始加载Shader") { Tip = "#1_load_shader" },
        new(0.82f, _loadCommonInfoAsync,        1050, "开始初始化CommonInfo",                "无法初始化CommonInfo"),
        new(0.83f, _initQualityLevel,           1100, "开始初始化Quality",                   "无法初始化Quality"),
        new(0.89f, _initGameCommonInfoAsync,    1150, "开始加载通用AB包",                    "无法加载通用AB包") { Tip = "#1_load_common_ab" },
        new(0.90f, _initDialogDbAsync,          1200, "开始初始化配置数据",                  "_initDialogDbAsync无法初始化配置数据"),
        new(0.91f, _initGRefdataAsync,          1200, null,                                "_initGRefdataAsync无法初始化配置数据"),
        new(0.92f, _initGLanguageAsync,         1200, null,                                "_initGLanguageAsync无法初始化配置数据"),
        new(0.93f, _initBasicUIAsync,           1250, "开始初始化基础UI",                    "无法初始化基础UI"),
        new(0.94f, _initScriptor,               1300, "开始初始化Scriptor"),
        new(0.95f, _initMendor,                 1400, "开始初始化Mendor"),
        new(0.96f, Pass,                        1500, "开始初始化字体"),
        new(0.97f, _initAudioMixer),
        new(0.98f, _loadNoticeAsync,            1550, "开始获取游戏前公告"),
        new(0.99f, _warmTDScene,                1600, "开始预热3D场景",                      "无法预热3D场景"),
        new(1,     _closeLoading),
        new(null,  _showNoticeAsync,            1650, "开始显示游戏前公告"),
        new(null,  _unloadUnusedAssets),
        new(null,  _showLogin,                  1700, "开始登录流程",                        "无法登录流程"),
    ];

    /// <summary>This platform has nothing to do there, but its operators count the players who come so far.</summary>
    static void Pass() { }

    /// <summary>
    /// Run inside _initRemoteConfigAsync, so its progress has to stay between that step's 0.25 and
    /// the 0.50 of _initAllResCoreLoadMgrAsync, and its codes between 450 and 700. Each step leans
    /// on those before it: the configuration is requested after the CDN address is set up,
    /// _checkClientUpdate refuses to work unless that configuration has been downloaded, and the
    /// last two requests pass the areaId that _initAreaIdAsync asks for. Leave a gap after each
    /// code, since code plus one stands for its failure: 600 fails as 601.
    /// </summary>
    IReadOnlyList<StartStep> RemoteSteps =>
    [
        new(null,  _initCDNUrlAsync,               500, "开始获取CDN地址",                    "无法获取CDN地址"),
        new(0.30f, _initClientConfigFromCDNAsync,  550, "开始从CDN获取最新的Common客户端配置",  "下载客户端配置失败"),
        new(0.31f, _checkClientUpdate,             570, "开始检查客户端更新",                  "无法检查客户端更新，CDN配置未下载成功"),
        new(0.35f, _initAreaIdAsync,               600, "开始获取分区Id",                     "初始化分区ID失败"),
        new(0.40f, _initLoginServerUrlAsync,       650, "开始从CDN获取最新的login_server配置",  "无法从CDN获取最新的login_server配置,获取配置默认的ip失败"),
        new(0.45f, _initClientPlatformConfigAsync),
        new(0.46f, Pass),
    ];
}
