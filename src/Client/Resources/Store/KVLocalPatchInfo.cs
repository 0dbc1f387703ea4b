using System.Globalization;
using System.Text;

namespace Client.Resources;

/// <summary>
/// The bundles that updates have brought: a folder with a list of them. Its first line is the version of the whole, each
/// other one a bundle as in "ui/main.qpk:HASH:12:40960", that is path, hash, version and size.
/// </summary>
public sealed class KVLocalPatchInfo : IDisposable
{
    const string ListName = "__kv_patch.info", FormerListName = "__kv_patch.tmp", DownloadFolder = "_tmp";

    /// <summary>Seconds in which changes gather.</summary>
    const double SaveDelay = 5;

    const int RetryCount = 3;

    readonly Dictionary<string, KVAssetBundleVersionInfo> _infos = new(StringComparer.OrdinalIgnoreCase);
    readonly Lock _writing = new();
    Task? _init;
    bool _isChanged;
    long _lastSave, _lastWritten;

    /// <param name="path">The name of the folder.</param>
    public KVLocalPatchInfo(string path)
    {
        patchPath = path;
        patchLocalFullPath = Path.Combine(Folders.Data, path);
        assetBundleLoadMgr = new KVLocalAssetBundleLoadMgr(RetryCount, patchLocalFullPath);
    }

    public string patchPath { get; }
    public string patchLocalFullPath { get; }

    /// <summary>Of the whole.</summary>
    public long resourceVersion { get; private set; }

    public KVLocalAssetBundleLoadMgr assetBundleLoadMgr { get; }

    string ListFile => Path.Combine(patchLocalFullPath, ListName);

    /// <summary>Reads the list, once.</summary>
    public Task init() => _init ??= Init();

    async Task Init()
    {
        string[] lines = [];
        using (World.Current.Main.Busy())
            try
            {
                lines = await Task.Run(ReadLines);
            }
            catch (Exception fault)
            {
                Log.Error($"Open Patch Info Error!\n Message: {fault.Message}");
            }
        foreach (var line in lines.Select(static line => line.Trim()))
            if (line != "" && !Enter(line))
                Log.Error($"Create Patch Versin Info Error!\n Message: '{line}'");
        Log.Info($"Patch : {patchPath} Init Done!");
    }

    public KVAssetBundleVersionInfo? getAssetPatchVersionInfo(string assetPath) => _infos.GetValueOrDefault(assetPath);

    public IReadOnlyCollection<KVAssetBundleVersionInfo> getAllAssetPatchInfoList() => _infos.Values;

    /// <summary>False, without a call, if the store doesn't have it.</summary>
    public bool loadAsset(string path, bool isNecessary, _assetDownloadedDelegate? done, _assetDownloadedDelegate? late)
    {
        if (!_infos.ContainsKey(path))
            return false;
        assetBundleLoadMgr.addLoadAssetInfo(path, isNecessary, done, late);
        return true;
    }

    /// <summary>Where the bundle is downloaded to; null for a path that isn't one.</summary>
    public string? getTempDownloadLocalFile(KVAssetBundleVersionInfo info) =>
        BundlePath.Check(info.assetPath) is { } path ? Path.Combine(patchLocalFullPath, DownloadFolder, path + ".tmp") : null;

    /// <summary>Takes over the file. If that fails, which is logged, the old copy stays.</summary>
    public Task<bool> addUnCompressPatchFileInfo(KVAssetBundleVersionInfo info, string srcFilePath) =>
        Add(info, target => File.Move(srcFilePath, target, overwrite: true));

    /// <summary>Unpacks the bundle that the archive holds, which stays. If that fails, which is logged, the old copy stays too.</summary>
    public Task<bool> addLZMAPatchFileInfo(KVAssetBundleVersionInfo info, string srcFilePath) => Add(info, target =>
    {
        var folder = getTempDownloadLocalFile(info) + ".out";
        try
        {
            if (!KVLZMACommon.DecompressFileLZMA(srcFilePath, folder))
                throw new InvalidDataException("the archive can't be unpacked");
            File.Move(Path.Combine(folder, Path.GetFileName(target)), target, overwrite: true);
        }
        finally
        {
            if (Directory.Exists(folder))
                Directory.Delete(folder, recursive: true);
        }
    });

    /// <summary>True if the file lies there already, as after a run that ended before it was listed.</summary>
    public async Task<bool> Recover(KVAssetBundleVersionInfo info)
    {
        if (FileOf(info.assetPath) is not { } path || new FileInfo(path) is not { Exists: true } file || file.Length != info.fileSize)
            return false;
        using var busy = World.Current.Main.Busy();
        var isIntact = await Task.Run(() =>
        {
            using var content = file.OpenRead();
            return info.IsOf(content);
        });
        if (isIntact)
            List(info);
        return isIntact;
    }

    public void removePatchAsset(string assetPath)
    {
        if (_infos.Remove(assetPath) && FileOf(assetPath) is { } file)
            Log.Guard(assetPath, () => File.Delete(file));
        assetBundleLoadMgr.unregAssetBundle(assetPath);
        SetChanged();
    }

    /// <summary>Writes the list. False, after an error in the log, if that fails; the former list is then still there.</summary>
    public async Task<bool> savePatchInfo()
    {
        // What has not been read yet must not be replaced by an empty list.
        if (_init is not { IsCompleted: true })
        {
            Log.Error("Try save patch Info while still not inited!");
            return false;
        }
        Log.Info($"Start Save Patch : {patchPath} Info Version : {resourceVersion}");
        _isChanged = false;
        var number = ++_lastSave;
        var text = MakeText();
        using var busy = World.Current.Main.Busy();
        try
        {
            await Task.Run(() => Write(number, text));
            return true;
        }
        catch (Exception fault)
        {
            Log.Error($"{ListFile} can't be written", fault);
            return false;
        }
    }

    /// <summary>Leaves nothing unsaved.</summary>
    public void Dispose()
    {
        if (_isChanged || _lastWritten < _lastSave)
            Log.Guard(ListFile, () => Write(++_lastSave, MakeText()));
    }

    /// <summary>The place of a bundle; null for a path that isn't one.</summary>
    string? FileOf(string path) => BundlePath.Check(path) is { } plain ? Path.Combine(patchLocalFullPath, plain) : null;

    async Task<bool> Add(KVAssetBundleVersionInfo info, Action<string> put)
    {
        using var busy = World.Current.Main.Busy();
        try
        {
            var target = FileOf(info.assetPath) ?? throw new ArgumentException("this is no path of a bundle");
            await Task.Run(() =>
            {
                Directory.CreateDirectory(Path.GetDirectoryName(target)!);
                put(target);
            });
        }
        catch (Exception fault)
        {
            Log.Error($"{info.assetPath} can't be stored", fault);
            return false;
        }
        List(info);
        return true;
    }

    void List(KVAssetBundleVersionInfo info)
    {
        _infos[info.assetPath] = info;
        assetBundleLoadMgr.unregAssetBundle(info.assetPath);
        SetChanged();
    }

    void SetChanged()
    {
        if (!_isChanged)
            QXTask.doInUpdate(() =>
            {
                if (_isChanged)
                    _ = savePatchInfo();
            }, SaveDelay);
        _isChanged = true;
    }

    string[] ReadLines()
    {
        Directory.CreateDirectory(patchLocalFullPath);
        var former = Path.Combine(patchLocalFullPath, FormerListName);
        if (!File.Exists(ListFile) && File.Exists(former))
            File.Move(former, ListFile);
        return File.Exists(ListFile) ? File.ReadAllLines(ListFile) : [];
    }

    /// <summary>False for what makes no sense, or names a file that isn't there.</summary>
    bool Enter(string line)
    {
        if (line.Split(':') is [var path, var hash, var version, var size, ..])
            return FileOf(path) is { } file && File.Exists(file)
                && long.TryParse(version, CultureInfo.InvariantCulture, out var number)
                && long.TryParse(size, CultureInfo.InvariantCulture, out var bytes)
                && _infos.TryAdd(path, new KVAssetBundleVersionInfo(path, hash, number, bytes));
        if (!long.TryParse(line, CultureInfo.InvariantCulture, out var whole))
            return false;
        resourceVersion = whole;
        return true;
    }

    string MakeText()
    {
        var text = new StringBuilder().Append(resourceVersion).Append('\n');
        foreach (var info in _infos.Values)
            text.Append($"{info.assetPath}:{info.hashTag}:{info.versionNum}:{info.fileSize}\n");
        return text.ToString();
    }

    // A later text may be written by an earlier worker.
    void Write(long number, string text)
    {
        lock (_writing)
        {
            if (number < _lastWritten)
                return;
            SafeFile.Write(ListFile, text);
            _lastWritten = number;
        }
    }
}
