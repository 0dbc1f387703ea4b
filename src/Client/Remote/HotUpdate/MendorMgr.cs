using System.Reflection;

namespace Client.Remote;

/// <summary>Installs the method patches, once: the newest file, else the last good one, else the packaged one.</summary>
public sealed class MendorMgr : PTBSingleton<MendorMgr>
{
    public const string FileName = "Client.patch.bytes";

    const string Lost = "下载Mendor热更文件失败或损坏";

    readonly StateEvent _ended = new();
    bool _isStarted, _isInstalled;

    /// <summary>Only the first call counts.</summary>
    public async void startLoad(string byteUrl, string byteSaveName, Action? sucDelegate, Action? failDelegate)
    {
        if (_isStarted)
            return;
        _isStarted = true;
        var files = Files(byteSaveName);
        _isInstalled = PackageGate.Key != "" && await files.Download(byteUrl) && _onDllLoaded(files, files.Fresh);
        // One that runs but can't be saved stays the only one.
        if (_isInstalled)
            files.Keep("拷贝Mendor热更文件时发生错误:\n{0}");
        else
            _isInstalled = FallBack(files);
        Log.Guard("the end of the patches", () => (_isInstalled ? sucDelegate : failDelegate)?.Invoke());
        _ended.Fire();
    }

    /// <summary>No patch is offered any more.</summary>
    public static void Forget(string byteSaveName) => Files(byteSaveName).Forget();

    /// <summary>Tells whether patches run, as soon as that is known.</summary>
    public void regLoadDone(Action<bool>? onLoadDone) => _ended.When(() => onLoadDone?.Invoke(_isInstalled));

    static PackageFiles Files(string byteSaveName) => new(PackageKind.Patch, byteSaveName, "mendor");

    static bool FallBack(PackageFiles files)
    {
        Debug.LogError($"{Lost}：\n{files.Fresh}");
        return Try(files.Saved, "使用之前的Mendor热更文件", "上次下载的Mendor热更文件不存在或者也损坏了")
            || Try(files.Packaged, "使用StreamingAsset里的Mendor热更文件", "StreamingAsset找不到Mendor热更文件");

        bool Try(string path, string used, string missing)
        {
            var isInstalled = _onDllLoaded(files, path);
            Debug.LogError($"{(isInstalled ? $"{Lost}，{used}" : missing)}：\n{path}");
            return isInstalled;
        }
    }

    static bool _onDllLoaded(PackageFiles files, string byteFilePath) =>
        files.Install(byteFilePath, static bytes => MethodPatches.Install(Assembly.Load(bytes).GetTypes()), "Mendor补丁数据错误.byte，加载失败：{0}");
}
