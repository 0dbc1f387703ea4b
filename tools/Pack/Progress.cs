using Engine;

namespace Pack;

/// <summary>
/// Tells whoever waits at a terminal how far the packer is. A build keeps back what its programs print, so the scripts that
/// start it name their terminal.
/// </summary>
sealed class Progress(int jobs) : IDisposable
{
    const double Pause = 0.2;

    readonly Lock _gate = new();
    readonly TextWriter? _terminal = Environment.GetEnvironmentVariable("WATCHED_ON") is { Length: > 0 } path ? Open(path) : null;
    double _told = Time.Machine;
    int _done;

    public void Step()
    {
        lock (_gate)
        {
            _done++;
            if (Time.Machine < _told + Pause)
                return;
            _told = Time.Machine;
            Write($"Drawing and packing the content: {_done} of {jobs}");
        }
    }

    public void Dispose()
    {
        Write("");
        _terminal?.Dispose();
    }

    /// <summary>In place of the line before.</summary>
    void Write(string line) => _terminal?.Write($"\r{line}\e[K");

    static StreamWriter? Open(string path)
    {
        try
        {
            return new StreamWriter(path, append: true) { AutoFlush = true };
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }
}
