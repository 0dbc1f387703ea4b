namespace Client.Remote;

/// <summary>Brings the script module into its domain, once: the saved copy, a fresh download or the packaged copy.</summary>
public sealed class KVHotfixMgr_Scriptor
{
    const string Damaged = "dll格式错误，加载失败\n{0}", CopyFailed = "拷贝热更文件时发生错误:\n{0}", LoadedAlready = "已经加载完成Dll的时候尝试加载本地保存的dll！";

    readonly PackageFiles _module, _symbols;
    readonly StateEvent _loaded = new();
    bool _isDealing;

    KVHotfixMgr_Scriptor(string dllSaveName, string pdbSaveName)
    {
        _module = new(PackageKind.Module, dllSaveName, "hotfix");
        _symbols = new(PackageKind.Module, pdbSaveName, "hotfix");
    }

    public static ScriptDomain g_AppDomain => KVHotfixMgr_Scriptor_Global.g_AppDomain;

    /// <summary>The saved copy is what was downloaded just now.</summary>
    public bool IsFreshSaved { get; private set; }

    public static KVHotfixMgr_Scriptor createScriptorMgr(string dllSaveName, string pdbSaveName) => new(dllSaveName, pdbSaveName);

    /// <param name="pdbUrl">The symbols are kept for those who read a crash; the module runs without them.</param>
    public async void startDownload(string dllUrl, string pdbUrl, Action? sucDelegate, Action? failDelegate)
    {
        if (IsBusy(LoadedAlready, "在加载过程中尝试进行加载操作！"))
            return;
        if (dllUrl == "")
        {
            failDelegate?.Invoke();
            return;
        }
        _isDealing = true;
        var arrived = await Task.WhenAll(_module.Download(dllUrl), PackageFiles.Fetch(pdbUrl, _symbols.Fresh));
        var isLoaded = arrived[0] && Load(_module.Fresh, Damaged);
        // One that runs but can't be saved stays the only one.
        IsFreshSaved = isLoaded && _module.Keep(CopyFailed);
        if (IsFreshSaved && arrived[1])
            _symbols.Keep(CopyFailed);
        _isDealing = false;
        End(isLoaded, sucDelegate, failDelegate);
    }

    public bool tryLoadLocalSavedDll(Action? sucDelegate, Action? failDelegate) =>
        !IsBusy(LoadedAlready, "在加载过程中尝试尝试加载本地保存的dll！") && End(Load(_module.Saved, Damaged), sucDelegate, failDelegate);

    public bool tryLoadLocalStreamingDll(Action? sucDelegate, Action? failDelegate) =>
        !IsBusy("已经加载完成Dll的时候尝试加载本地Streaming的dll！", "在加载过程中尝试尝试加载本地Streaming的dll！")
        && End(Load(_module.Packaged, "dll或pdb格式错误，加载失败\n{0}"), sucDelegate, failDelegate);

    /// <summary>No module is offered any more.</summary>
    public void Forget()
    {
        _module.Forget();
        _symbols.Forget();
    }

    public void regLoadDone(Action? onLoadDone) => _loaded.When(onLoadDone);

    public void setLoadDone()
    {
        if (!_loaded.Holds)
            _loaded.Fire();
    }

    bool Load(string path, string damaged) => _module.Install(path, static bytes => g_AppDomain.LoadAssembly(bytes), damaged);

    bool IsBusy(string isLoaded, string isDealing)
    {
        if (_loaded.Holds || _isDealing)
            Debug.LogError(_loaded.Holds ? isLoaded : isDealing);
        return _loaded.Holds || _isDealing;
    }

    bool End(bool isLoaded, Action? succeeded, Action? failed)
    {
        (isLoaded ? succeeded : failed)?.Invoke();
        if (isLoaded)
            setLoadDone();
        return isLoaded;
    }
}
