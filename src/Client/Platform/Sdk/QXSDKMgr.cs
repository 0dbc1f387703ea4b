using System.Collections;
using System.Runtime.CompilerServices;
using Client.Platform.Bridge;

namespace Client.Platform;

/// <summary>
/// All that the game asks of the platform it runs on: accounts, device, tracking, payments. No failure reaches a caller:
/// where the platform isn't used, isn't ready or fails, that is logged, and he gets a default or his failure callback.
/// </summary>
public sealed partial class QXSDKMgr : PTBSingleton<QXSDKMgr>
{
    const string Marker = "QXSDK-------------------------";

    /// <summary>Seconds that the host has to get ready, and for what may wait for the player's password.</summary>
    const double StartPatience = 20, Patience = 180;

    /// <summary>Whether this build logs in through the platform; the entry object tells it.</summary>
    public bool isUseSDK { get; set; }

    /// <summary>What succeeds is logged too.</summary>
    public bool isShowSDKLog { get; set; }

    public bool isInitSDK { get; private set; }

    /// <summary>One of the callbacks runs: at once where the platform isn't used, and otherwise in a later pass.</summary>
    public async void initSDK(Action? onSucceed, Action? onFailed)
    {
        if (!isUseSDK)
        {
            _showSDKLog("未使用SDK");
            Call(onFailed);
            return;
        }
        var hasBegun = false;
        try
        {
            // The program may have chosen another way already.
            if (SDK.Bridge == null)
                SDK.Android();
            var start = Package.InitializeSDK();
            hasBegun = true;
            await start.Within(StartPatience);
            _showSDKLog("initSDK 初始化SDK成功");
            isInitSDK = true;
            QXTask.doInUpdate(onSucceed);
        }
        catch (Exception fault)
        {
            _showSDKLogError($"initSDK {(hasBegun ? 1 : 2)}初始化SDK失败 e:{fault}");
            isInitSDK &= hasBegun;
            QXTask.doInUpdate(onFailed);
        }
    }

    void _showSDKLog(string text)
    {
        if (isShowSDKLog || _AKVMonoMain.instance is { showDebugOutput: true })
            Log.Info(Marker + text);
    }

    static void _showSDKLogError(string text) => Log.Error(Marker + text);

    /// <summary>An operation that answers at once.</summary>
    /// <param name="done">The line for its result, after the name; by default what it does, and the result behind its label.</param>
    /// <param name="failed">Stands between the name and a fault.</param>
    T? Direct<T>(
        string what, string? label, Func<T?> ask, T? otherwise = default, Func<T?, string?>? done = null, string? failed = null,
        bool needsInit = true, [CallerMemberName] string name = "")
    {
        if (!IsReady(name, needsInit))
            return otherwise;
        try
        {
            var result = ask();
            if ((done == null ? Success(what, label, result) : done(result)) is { } line)
                _showSDKLog($"{name} {line}");
            return result;
        }
        catch (Exception fault)
        {
            _showSDKLogError($"{name} {failed ?? what + "失败 e:"}{fault}");
            return otherwise;
        }
    }

    /// <summary>The same without a result.</summary>
    /// <param name="done">Null for the usual line, empty for none.</param>
    /// <returns>Whether the host took it.</returns>
    bool Direct(string what, Action tell, string? done = null, string? failed = null, [CallerMemberName] string name = "") =>
        Direct(
            what,
            null,
            () =>
            {
                tell();
                return true;
            },
            false,
            _ => done == "" ? null : done ?? Success(what, null, null),
            failed,
            name: name);

    /// <summary>An operation that finishes later. Exactly one of its callbacks runs.</summary>
    /// <param name="done">The lines for its result, if not the usual one.</param>
    /// <param name="mark">Stands before the line of a failure.</param>
    async void Awaited<T>(
        string what, string? label, Func<IAwaitable<T>> ask, Action<T>? onSucceed, Action? onFailed,
        Func<T, IEnumerable<string>>? done = null, string mark = "", [CallerMemberName] string name = "")
    {
        var outcome = onFailed;
        try
        {
            if (IsReady(name))
            {
                var result = await ask().Within(Patience);
                foreach (var line in done?.Invoke(result) ?? [Success(what, label, result)])
                    _showSDKLog($"{name} {line}");
                outcome = () => onSucceed?.Invoke(result);
            }
        }
        catch (Exception fault)
        {
            _showSDKLogError($"{mark}{name} {what}失败 e:{fault}");
        }
        Call(outcome, name);
    }

    /// <summary>The same for a caller who wants no result.</summary>
    void Awaited<T>(
        string what, string? label, Func<IAwaitable<T>> ask, Action? onSucceed, Action? onFailed,
        string mark = "", [CallerMemberName] string name = "") =>
        Awaited(what, label, ask, _ => onSucceed?.Invoke(), onFailed, null, mark, name);

    bool IsReady(string name, bool needsInit = true)
    {
        if (!isUseSDK)
            _showSDKLog("未使用SDK");
        else if (needsInit && !isInitSDK)
            _showSDKLogError($"{name} SDK未初始化");
        else
            return true;
        return false;
    }

    static void Call(Action? callback, [CallerMemberName] string name = "") => Log.Guard(Marker + name, () => callback?.Invoke());

    static string Success(string what, string? label, object? value) => label == null ? $"{what}成功" : $"{what}成功 {label}:{Text(value)}";

    static string Text(object? value) => value is ICollection ? BridgeJson.Write(value) : $"{value}";
}
