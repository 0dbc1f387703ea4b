namespace Engine;

/// <summary>
/// Writes the log to a file, with time and level. The file of the run before, or what grew too long, is kept beside it. Where
/// the system lets nobody move what another game still writes, this one writes "client.2.log".
/// </summary>
public sealed class LogFile : IDisposable
{
    const int MostFiles = 9;

    readonly Lock _gate = new();
    readonly string _path;
    readonly LogLevel _level;
    readonly long _maxLength;
    StreamWriter? _file;

    LogFile(string path, LogLevel level, long maxLength)
    {
        _path = path;
        _level = level;
        _maxLength = maxLength;
        _file = Begin();
        Log.Written += Write;
    }

    /// <summary>Begins a log in the data folder, or none where no file can be made.</summary>
    /// <param name="level">Lines below it are left out.</param>
    /// <param name="maxLength">Of the file, in bytes.</param>
    public static LogFile? Open(string name, LogLevel level = LogLevel.Info, long maxLength = 8 << 20)
    {
        try
        {
            var folder = Directory.CreateDirectory(Path.Combine(Folders.Data, "logs")).FullName;
            return new LogFile(Path.Combine(folder, name + ".log"), level, maxLength);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"There is no log file: {fault.Message}");
            return null;
        }
    }

    public void Dispose()
    {
        Log.Written -= Write;
        lock (_gate)
        {
            _file?.Dispose();
            _file = null;
        }
    }

    StreamWriter Begin(int number = 1)
    {
        try
        {
            return Begin(number == 1 ? _path : Path.ChangeExtension(_path, $".{number}.log"));
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException && number < MostFiles)
        {
            return Begin(number + 1);
        }
    }

    static StreamWriter Begin(string path)
    {
        if (File.Exists(path))
            File.Move(path, Path.ChangeExtension(path, ".old.log"), overwrite: true);
        // Another game on the folder may move it aside, and go on writing its own in this place.
        var options = new FileStreamOptions
        {
            Mode = FileMode.CreateNew, Access = FileAccess.Write, Share = FileShare.Read | FileShare.Delete,
        };
        // As saves are, it is for its owner only.
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        return new StreamWriter(new FileStream(path, options)) { AutoFlush = true };
    }

    void Write(LogLevel level, string text)
    {
        if (level < _level)
            return;
        lock (_gate)
            try
            {
                _file?.WriteLine($"{DateTime.UnixEpoch.AddMilliseconds(Time.UtcMs):yyyy-MM-dd HH:mm:ss.fff} {level} {text}");
                if (_file?.BaseStream.Length > _maxLength)
                {
                    _file.Dispose();
                    _file = Begin();
                }
            }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
            {
                // The disk is full: the game goes on without a log.
                _file = null;
            }
    }
}
