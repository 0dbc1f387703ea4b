/*
 * Loads the hotfix module and then the Mendor patches. _initScriptor takes the first module that
 * loads: the saved one if its address is the one offered, a download, the saved one whatever its
 * address, and last the one in the streaming assets. Each success passes through _onDllInitDone,
 * which binds the module and calls its entry type. The shared state is lastHotfixDllVersion, the
 * address of the saved module: it is stored only after a fresh copy has initialised without fault,
 * and cleared on failures, so that the next start downloads again.
 */
namespace Client.App;

/// <summary>The code that can be replaced without a new client. Whatever fails here, the start goes on.</summary>
partial class Startup
{
    const string ModuleName = "QXHotfix", SavedPatches = "__" + MendorMgr.FileName;

    /// <summary>
    /// Machine time of the last trace line. It is 0 before the first, whose text therefore shows no
    /// duration.
    /// </summary>
    double _scriptsBegan;

    static KVHotfixMgr_Scriptor_Global Module => KVHotfixMgr_Scriptor_Global.instance;

    /// <summary>Whether the saved module is the one that is offered.</summary>
    static bool checkHotfixVersion() =>
        Config.getHotfixUrl() is { Length: > 0 } address && Config.isDownloadSuc && GameSetting.instance.lastHotfixDllVersion == address;

    /// <summary>Whether a configuration has arrived and names none.</summary>
    static bool IsWithdrawn(string address) => Config.isDownloadSuc && address == "";

    async Task _initScriptor()
    {
        TraceTime("[Hotfix] Start load");
        World.Current.Closing += PackageGate.instance.Survived;
        var loader = QXGame.instance.initScriptorMgr($"__{ModuleName}.dll", $"__{ModuleName}.pdb");
        if (checkHotfixVersion())
        {
            if (Load(1301, "开始读取本地Scriptor", "读取本地Scriptor", loader.tryLoadLocalSavedDll))
                return;
            // The saved module did not load, so its address is forgotten; otherwise the next start
            // would try it first again.
            GameSetting.instance.clearLastHotfixDllVersion();
        }
        // An empty address in a configuration that has arrived withdraws the module: the saved
        // copy is dropped and only the streaming one is left to try. If no configuration arrived,
        // the saved copy stays and may still be loaded.
        if (IsWithdrawn(Config.getHotfixUrl()))
            loader.Forget();
        // Without a key nothing from outside would run.
        else if (PackageGate.Key != ""
            && (await _startHotfixDownload(loader) || Load(1307, "开始加载上一次缓存Scriptor", "加载上一次缓存Scriptor", loader.tryLoadLocalSavedDll)))
            return;
        if (Load(1310, "开始加载本地streaming Scriptor原始文件", "加载本地streaming Scriptor原始文件", loader.tryLoadLocalStreamingDll))
            return;
        GameSetting.instance.clearLastHotfixDllVersion();
        Report(1316, "FAILED: 4初始化Scriptor失败");
        TraceTime("[Hotfix] Load failed");
    }

    async Task<bool> _startHotfixDownload(KVHotfixMgr_Scriptor loader)
    {
        Report(1304, "开始下载Scriptor");
        var file = SettingFunc.getHotfixUpdateURL(Config.getHotfixUrl()) is { Length: > 0 } folder ? $"{folder}/{ModuleName}" : null;
        // Also called without a folder, then with an empty address for the module; the loader's
        // callbacks decide the outcome either way.
        var isLoaded = await Outcome(
            (done, failed) => loader.startDownload(file == null ? "" : file + ".dll", file + ".pdb", done, failed));
        Report(isLoaded ? 1305 : 1306, isLoaded ? "下载Scriptor成功" : "FAILED: 下载Scriptor失败");
        if (isLoaded)
        {
            // The address is remembered only if the loader says that its saved copy is fresh.
            _onDllInitDone(isOffered: loader.IsFreshSaved);
            // The module counts as loaded only after this, and the next steps ask whether it does.
            var counts = new TaskCompletionSource();
            loader.regLoadDone(counts.SetResult);
            await counts.Task;
        }
        return isLoaded;
    }

    /// <param name="code">The next two tell how it went.</param>
    bool Load(int code, string begins, string what, Func<Action?, Action?, bool> load)
    {
        Report(code, begins);
        // The result is what load returns; the callbacks only report and initialise. Code 1307
        // begins, 1308 tells of success and 1309 of failure. A module from the disk never changes
        // the remembered address.
        return load(() =>
        {
            Report(code + 1, $"{what}成功");
            _onDllInitDone(isOffered: false);
        }, () => Report(code + 2, $"FAILED: {what}失败"));
    }

    /// <param name="isOffered">The saved copy has just come from the configured address, and needn't be fetched again.</param>
    void _onDllInitDone(bool isOffered)
    {
        TraceTime("[Hotfix] Loaded, cost time :{0} ms");
        TraceTime("[Hotfix] Start initialize");
        // The single & runs all three calls even if an earlier one fails, while the address is
        // stored only if all succeed.
        if (Call(1, "开始注册热更绑定", "", Module.appDomain.Bind)
                & Call(2, "开始初始化热更init", "Init Hotfix init Error!!! ", static () =>
                    Module.dealStaticFunc(KVHotfixMgr_Scriptor_Global.EntryType, "init"))
                & Call(3, "开始初始化热更setSCVersion", "Init Hotfix setSCVersion Error!!! ", static () =>
                    Module.dealStaticFunc(KVHotfixMgr_Scriptor_Global.EntryType, "setSCVersion"))
            && isOffered)
            GameSetting.instance.lastHotfixDllVersion = Config.getHotfixUrl();
        GameLuaMgr.instance.DropUnasked();
        TraceTime("[Hotfix] Initialize done, cost time :{0} ms");
    }

    bool Call(int number, string begins, string fails, Action call)
    {
        // Calls 1 to 3 begin as 1313 to 1315; they share 1316 for failures, where the text carries
        // the number.
        Report(1312 + number, begins);
        try
        {
            call();
            return true;
        }
        catch (Exception fault)
        {
            // The fault stays here, so Try does not see it and the step is not repeated; clearing
            // the address keeps this module from being taken as current at the next start.
            GameSetting.instance.clearLastHotfixDllVersion();
            Report(1316, $"FAILED: {number}初始化Scriptor失败{fault.Message}");
            Debug.LogError(fails + fault);
            return false;
        }
    }

    async Task _initMendor()
    {
        TraceTime("[Mendor] Start load");
        if (SettingFunc.getMendorUpdateURL(Config.getMendorUrl()) is not { Length: > 0 } folder)
        {
            Report(1401, "无需加载Mendor");
            TraceTime("[Mendor] No patch needs loading");
            // Saved patches are dropped only if the configuration has arrived and names none;
            // after a failed download they stay.
            if (IsWithdrawn(Config.getMendorUrl()))
                MendorMgr.Forget(SavedPatches);
            return;
        }
        Report(1402, "开始加载Mendor");
        var ended = new TaskCompletionSource<bool>();
        MendorMgr.instance.startLoad(
            $"{folder}/{MendorMgr.FileName}",
            SavedPatches,
            () => Report(1403, "加载Mendor成功"),
            () => Report(1404, "FAILED: 加载Mendor失败"));
        // The two callbacks above only report. This one brings the result that the step waits for,
        // and false is recorded without a fault, so the start goes on.
        MendorMgr.instance.regLoadDone(ended.SetResult);
        QXGame.instance.IsMendorLoadDone = await ended.Task;
        TraceTime(ended.Task.Result ? "[Mendor] Initialize done, cost time :{0} ms" : "[Mendor] Load failed");
    }

    /// <param name="text">Has the milliseconds since the line before in place of {0}.</param>
    void TraceTime(string text)
    {
        // Whole milliseconds, cut and not rounded: 0.0129 s gives 12. A text without {0} just
        // ignores the number.
        Debug.Trace($"【{Time.Frame}】{string.Format(text, (long)((Time.Machine - _scriptsBegan) * 1000))}");
        _scriptsBegan = Time.Machine;
    }
}
