/*
 * Loads modules into a domain of its own and calls methods in them by name. Both load methods hand
 * Load a way to get the package admitted by PackageGate, and all work on the domain runs inside
 * Try, which turns exceptions into log entries. Callers get no sign of success or failure. After
 * Dispose there is no domain, and further calls are only logged.
 */
namespace Client.Remote;

/// <summary>A domain for further modules, apart from the game's own. Faults are logged, and never reach the caller.</summary>
public sealed class KVScriptorManager : PTBSingleton<KVScriptorManager>, IDisposable
{
    public ScriptDomain? appDomain { get; private set; } = new();

    /// <param name="name">Under which it was published.</param>
    /// <param name="seal">What was published beside it.</param>
    public void loadDll(string name, byte[]? dllBytes, byte[] seal, byte[]? pdbBytes = null)
    {
        if (dllBytes != null)
            Load("Load Dll Fail!! ", () => PackageGate.instance.Admit(PackageKind.Module, name, dllBytes, seal), pdbBytes);
    }

    public void loadDllFile(string? dllFilePath)
    {
        if (dllFilePath != null)
            Load(
                $"Load Dll: [{dllFilePath}] Fail!! ",
                () => PackageGate.instance.Admit(PackageKind.Module, Path.GetFileName(dllFilePath), dllFilePath),
                null);
    }

    public void dealAction(string? classPath, string? actionName)
    {
        if (classPath != null && actionName != null)
            Try("deal action when appdomain is null!!", $"Deal Action: [{classPath}.{actionName}] Fail!! ", domain =>
                domain.Invoke(classPath, actionName, []));
    }

    public void Dispose()
    {
        appDomain?.Dispose();
        appDomain = null;
    }

    void Load(string failed, Func<Package> admit, byte[]? symbols) => Try("Load Dll when appdomain is null!!", failed, domain =>
    {
        // The order matters: nothing is loaded before it is admitted, and Accept is reached only
        // if loading didn't throw. Admission runs in here, not in the public methods, so that its
        // exceptions are caught too.
        var package = admit();
        domain.LoadAssembly(package.Bytes, symbols);
        PackageGate.instance.Accept(package);
    });

    void Try(string noDomain, string failed, Action<ScriptDomain> work)
    {
        try
        {
            if (appDomain == null)
                KVLog.Crush(noDomain);
            else
                work(appDomain);
        }
        catch (Exception fault)
        {
            KVLog.Crush(failed + fault.Message);
        }
    }
}
