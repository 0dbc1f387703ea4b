using System.Numerics;

namespace Engine;

public enum LogLevel { Debug, Info, Warning, Error }

/// <summary>Where the engine reports what goes wrong; the game decides where the lines end up.</summary>
public static class Log
{
    /// <summary>A fault is written out so often, and after that only counted.</summary>
    const int MostAlike = 3;
    const int MostRemembered = 1000;

    static readonly HashSet<string> s_secrets = [];
    static readonly Static<Dictionary<string, int>> s_faults = new(() => []);

    public static event Action<LogLevel, string>? Written;

    /// <summary>Warnings and errors also go to the console.</summary>
    public static bool IsOnConsole { get; set; } = true;

    static Log() => Written += static (level, text) =>
    {
        if (IsOnConsole && level >= LogLevel.Warning)
            Console.Error.WriteLine(text);
    };

    public static void Debug(string text) => Write(LogLevel.Debug, text);
    public static void Info(string text) => Write(LogLevel.Info, text);
    public static void Warning(string text) => Write(LogLevel.Warning, text);
    public static void Error(string text) => Write(LogLevel.Error, text);

    /// <summary>One that comes back in every frame leaves room for all others.</summary>
    public static void Error(string where, Exception fault)
    {
        var text = $"{where}: {fault}";
        var times = Count(text);
        if (times <= MostAlike)
            Error(text);
        else if (BitOperations.IsPow2(times))
            Error($"{where}: {fault.GetType().Name} {times} times by now");
    }

    /// <summary>Writes "***" wherever a line would hold this password, token or key.</summary>
    public static void Hide(string secret)
    {
        // Shorter ones would black out half of every line.
        if (secret.Length >= 4)
            lock (s_secrets)
                s_secrets.Add(secret);
    }

    /// <summary>The text as the log would have it.</summary>
    public static string WithoutSecrets(string text)
    {
        lock (s_secrets)
            foreach (var secret in s_secrets)
                text = text.Replace(secret, "***");
        return text;
    }

    /// <summary>Hears warnings and errors in place of the console, until it is disposed.</summary>
    public static IDisposable Collect(Action<string> hear) => new Collection(hear);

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

    /// <summary>Tells every listener of an event; what one throws keeps nothing from the others.</summary>
    public static void GuardEach(string what, Action? listeners)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            Guard(what, listener);
    }

    sealed class Collection : IDisposable
    {
        readonly Lock _gate = new();
        readonly Action<string> _hear;
        readonly bool _wasOnConsole = IsOnConsole;

        public Collection(Action<string> hear)
        {
            _hear = hear;
            IsOnConsole = false;
            Written += Hear;
        }

        public void Dispose()
        {
            Written -= Hear;
            IsOnConsole = _wasOnConsole;
        }

        void Hear(LogLevel level, string text)
        {
            if (level < LogLevel.Warning)
                return;
            lock (_gate)
                _hear(text);
        }
    }

    static int Count(string fault)
    {
        var faults = s_faults.Value;
        lock (faults)
        {
            if (faults.Count > MostRemembered)
                faults.Clear();
            return faults[fault] = faults.GetValueOrDefault(fault) + 1;
        }
    }

    static void Write(LogLevel level, string text)
    {
        text = WithoutSecrets(text);
        foreach (var listener in Delegate.EnumerateInvocationList(Written))
            try
            {
                listener(level, text);
            }
            catch (Exception fault)
            {
                Console.Error.WriteLine($"a listener of the log failed: {fault}");
            }
    }
}
