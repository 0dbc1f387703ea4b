using System.Text;

namespace Client.Remote;

/// <summary>The scripts of the game's own resources.</summary>
public sealed class GameLuaMgr() : KVLuaManager(GameResCore.instance)
{
    /// <summary>Holds each script, and its seal as another object.</summary>
    public const string BundlePath = "lua/scripts.qpk";

    public static GameLuaMgr instance => PTBSingleton<GameLuaMgr>.instance;
}

/// <summary>Finds and runs the Lua scripts that have come with the resources of a core. Without a core it runs nothing.</summary>
public class KVLuaManager
{
    readonly _AKVResourceCore? _resCore;
    readonly List<KVLuaInstance> _named = [];
    KVLuaInstance? _general;
    Scope? _ticks;
    bool _isAsked;

    public KVLuaManager(_AKVResourceCore? resCore) => (_resCore, _general) = (resCore, new("", this));

    string? Folder => _resCore?._patchInfo is { } store ? Path.Combine(store.patchLocalFullPath, "__kvLua") : null;

    public bool HasScript(string luaName) => Folder != null && Seal.IsPlainName(luaName) && File.Exists(Path.Combine(Folder, luaName));

    public ScriptTable? createGenearlLuaTable() => _general?.createEnvTable();

    public object?[]? execGeneralLua(string luaStr, string chunkName = "chunk", ScriptTable? env = null) =>
        _resCore == null ? null : _general?.doLua(luaStr, chunkName, env);

    /// <param name="doneDelegate">Always called: with what the script returns, or with null if it is missing, refused or faulty.</param>
    public void doGeneralLua(
        string luaName, bool isNoExistWarning, Action<object?[]?>? doneDelegate, string chunkName = "chunk", ScriptTable? env = null)
    {
        object?[]? results = null;
        var exists = HasScript(luaName);
        if (exists)
            Log.Guard($"the script {luaName}", () =>
            {
                var script = PackageGate.instance.Admit(PackageKind.Script, luaName, Path.Combine(Folder!, luaName));
                PackageGate.instance.Accept(script);
                results = execGeneralLua(Encoding.UTF8.GetString(script.Bytes).TrimStart('\uFEFF'), chunkName, env);
            });
        else if (isNoExistWarning)
            KVLog.Error($"Load Lua: {luaName} Fail!");
        doneDelegate?.Invoke(results);
        if (!exists && isNoExistWarning)
            Debug.LogError($"lua file not exist{luaName} Error!");
    }

    /// <summary>Puts the scripts of a bundle in place of all that are there. After a failure those stay.</summary>
    public async void initLuaAsset(string abName, Action<bool>? doneDelegate)
    {
        _isAsked = true;
        var isDone = false;
        if (Folder is { } folder && await _resCore!.loadAsset(abName) is { } bundle)
            Log.Guard(abName, () =>
            {
                Swap(folder, [.. bundle.loadAllObjs().OfType<DataAsset>()]);
                isDone = true;
            });
        if (!isDone)
            Debug.LogError($"Init res: {abName} Error!!!");
        doneDelegate?.Invoke(isDone);
    }

    /// <summary>Scripts that nobody asks for in this run were left by a module that is gone, and could never be withdrawn.</summary>
    public void DropUnasked()
    {
        if (!_isAsked && Folder is { } folder && Directory.Exists(folder))
            Log.Guard("the old scripts", () => Directory.Delete(folder, recursive: true));
    }

    public KVLuaInstance _getAndCreateLuaInstance(string instanceName)
    {
        if (Find(instanceName) is not { } instance)
        {
            instance = new(instanceName.Trim().ToLowerInvariant(), this);
            _named.Add(instance);
        }
        return instance;
    }

    public void disposeLuaEnv(string instanceName)
    {
        if (Find(instanceName) is not { } instance)
            return;
        instance.discard();
        _named.Remove(instance);
    }

    public void tick()
    {
        _general?.tick();
        foreach (var instance in _named)
            instance.tick();
    }

    /// <summary>The named instances stay.</summary>
    public void discard()
    {
        (_ticks ??= new()).End();
        _general?.discard();
        _general = null;
    }

    /// <summary>Frames cost nothing until there is a script.</summary>
    internal void BeginTicks()
    {
        if (_ticks == null)
        {
            _ticks = new();
            _ticks.EveryFrame(tick);
        }
    }

    KVLuaInstance? Find(string name) => _named.Find(instance => instance.tag.Equals(name.Trim(), StringComparison.OrdinalIgnoreCase));

    static void Swap(string folder, List<DataAsset> files)
    {
        if (files.Find(static file => !Seal.IsPlainName(file.Name)) is { } stray)
            throw new InvalidDataException($"'{stray.Name}' is no name of a script");
        var fresh = folder + ".new";
        var old = folder + ".old";
        foreach (var left in Array.FindAll([fresh, old], Directory.Exists))
            Directory.Delete(left, recursive: true);
        Directory.CreateDirectory(fresh);
        foreach (var file in files)
            SafeFile.Write(Path.Combine(fresh, file.Name), file.Bytes);
        if (Directory.Exists(folder))
            Directory.Move(folder, old);
        Directory.Move(fresh, folder);
    }
}
