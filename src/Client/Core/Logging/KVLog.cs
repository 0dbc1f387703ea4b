/*
 * Passes each named level to showLog, which drops, prefixes and routes the line to the engine's
 * log.
 */
namespace Client.Core;

/// <summary>
/// The numbers are compared, here and in Debug.Trace, so their order matters: a threshold of
/// WARNING lets 40, 50 and 60 through.
/// </summary>
public enum KVLogLevel { VERBOSE = 10, DEBUG = 20, SYS_OUT = 30, WARNING = 40, ERROR = 50, CRUSH = 60 }

/// <summary>The framework's log. Lines below the level of the global settings are dropped.</summary>
public static class KVLog
{
    public static void Verbose(string text) => showLog(KVLogLevel.VERBOSE, text);
    public static void Debug(string text) => showLog(KVLogLevel.DEBUG, text);
    public static void Sys(string text) => showLog(KVLogLevel.SYS_OUT, text);
    public static void Warning(string text) => showLog(KVLogLevel.WARNING, text);
    public static void Error(string text) => showLog(KVLogLevel.ERROR, text);
    public static void Crush(string text) => showLog(KVLogLevel.CRUSH, text);

    public static void showLog(KVLogLevel level, string text)
    {
        if (level < KVSOGlobalSetting.Instance.logLevel)
            return;
        text = $"KVLog - [ {level} ] {text}";
        // CRUSH is written as an error too; the levels below WARNING all become info, told apart
        // only by the prefix.
        if (level >= KVLogLevel.ERROR)
            Log.Error(text);
        else if (level == KVLogLevel.WARNING)
            Log.Warning(text);
        else
            Log.Info(text);
    }
}
