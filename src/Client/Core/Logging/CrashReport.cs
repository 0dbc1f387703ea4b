namespace Client.Core;

/// <summary>Writes a file beside the log when the game crashes, for the player to hand in. Nothing leaves the machine.</summary>
public sealed class CrashReport : PTBSingleton<CrashReport>, IDisposable
{
    string? _file, _build;

    public string UserId { get; set; } = "NoLogin";

    /// <summary>Until this is called, a crash leaves no file.</summary>
    public void Open(string channel, string version)
    {
        if (_file == null)
            AppDomain.CurrentDomain.UnhandledException += OnCrash;
        _file = Path.Combine(Folders.Data, "logs", "crash.txt");
        _build = $"channel {channel}\nversion {version}";
    }

    public void Write(object fault)
    {
        if (_file != null)
            SafeFile.Write(
                _file,
                Log.WithoutSecrets($"{DateTime.UnixEpoch.AddMilliseconds(Time.UtcMs):u}\n{_build}\nuser {UserId}\n\n{fault}\n"));
    }

    public void Dispose() => AppDomain.CurrentDomain.UnhandledException -= OnCrash;

    void OnCrash(object sender, UnhandledExceptionEventArgs crash) => Log.Guard("the crash report", () => Write(crash.ExceptionObject));
}
