namespace Engine;

public enum LogLevel { Debug, Info, Warning, Error }

/// <summary>Where the engine reports what goes wrong; the game decides where the lines end up.</summary>
public static class Log
{
    public static event Action<LogLevel, string>? Written;

    static Log() => Written += (level, text) =>
    {
        if (level >= LogLevel.Warning)
            Console.Error.WriteLine(text);
    };

    public static void Debug(string text) => Written?.Invoke(LogLevel.Debug, text);
    public static void Info(string text) => Written?.Invoke(LogLevel.Info, text);
    public static void Warning(string text) => Written?.Invoke(LogLevel.Warning, text);
    public static void Error(string text) => Written?.Invoke(LogLevel.Error, text);
    public static void Error(string where, Exception fault) => Error($"{where}: {fault}");

    /// <summary>Runs foreign code: what it throws is logged and goes no further.</summary>
    public static bool Guard(string where, Action action)
    {
        try
        {
            action();
            return true;
        }
        catch (Exception fault)
        {
            Error(where, fault);
            return false;
        }
    }
}
