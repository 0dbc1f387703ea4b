using System.Diagnostics;
using System.Numerics;

namespace Client.Core;

/// <summary>The game's log: every line bears a tag that tells it from the engine's own.</summary>
public static class Debug
{
    const string LogPrefix = "[QXLog]";

    public static bool isDebugBuild =>
#if DEBUG
        true;
#else
        false;
#endif

    public static void Log(object? message) => Engine.Log.Info(LogPrefix + message);
    public static void LogWarning(object? message) => Engine.Log.Warning(LogPrefix + message);
    public static void LogError(object? message) => Engine.Log.Error(LogPrefix + message);

    public static void LogFormat(string format, params object?[] arguments) => Log(string.Format(format, arguments));
    public static void LogWarningFormat(string format, params object?[] arguments) => LogWarning(string.Format(format, arguments));
    public static void LogErrorFormat(string format, params object?[] arguments) => LogError(string.Format(format, arguments));

    public static void LogException(Exception fault) => Engine.Log.Error(fault.ToString());

    /// <summary>Whether lines for the framework's developers are written.</summary>
    public static bool IsTracing => _AKVMonoMain.instance?.showDebugOutput ?? false;

    /// <summary>Writes such a line, with the frame and a tag in front.</summary>
    public static void Trace(string tag, TraceText text)
    {
        if (IsTracing)
            Engine.Log.Info($"【{Time.Frame}】[{tag}] {text.Take()}");
    }

    /// <summary>The same with the tag in the text.</summary>
    public static void Trace(TraceText text)
    {
        if (IsTracing)
            Engine.Log.Info($"【{Time.Frame}】{text.Take()}");
    }

    /// <summary>The same for a line that the framework's settings may find too trifling.</summary>
    public static void Trace(KVLogLevel level, string tag, TraceText text)
    {
        if (IsTracing && level >= KVSOGlobalSetting.Instance.logLevel)
            Trace(tag, text);
    }

    public static void Trace(KVLogLevel level, TraceText text)
    {
        if (IsTracing && level >= KVSOGlobalSetting.Instance.logLevel)
            Trace(text);
    }

    /// <param name="duration">Seconds; 0 for one frame.</param>
    public static void DrawLine(Vector3 start, Vector3 end, Color? color = null, float duration = 0, bool depthTest = true) =>
        DebugLines.Current.Add(start, end, color ?? Color.White, duration, depthTest);

    public static void DrawRay(Vector3 start, Vector3 direction, Color? color = null, float duration = 0, bool depthTest = true) =>
        DrawLine(start, start + direction, color, duration, depthTest);

    public static void Break() => Debugger.Break();
}
