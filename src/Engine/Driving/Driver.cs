using System.Collections;

namespace Engine;

/// <summary>
/// Plays by lines such as "click win_bag/btnClose", one after another, through the same input as a player. A line
/// that can't be done within its time ends the run. Used by tests, for screenshots and for demonstrations.
/// </summary>
public sealed partial class Driver : IInputSource, IDisposable
{
    const double UsualTime = 30;

    /// <summary>Without any progress of virtual time, something waits for an answer that never comes.</summary>
    const double LongestStandstill = 60;

    readonly World _world = World.Current;
    readonly TextReader _lines;
    readonly TextWriter _output;
    readonly List<string> _log = [];
    Task<string?>? _reading;
    MainThread.BusyToken? _readingToken;
    readonly Stack<IEnumerator> _steps = new();
    string _line = "";
    int _lineNumber;
    string _awaited = "";
    double _deadline, _lastVirtual, _standstillSince;

    public Driver(TextReader lines, TextWriter output)
    {
        (_lines, _output) = (lines, output);
        Log.Written += Remember;
        _world.Hand = this;
    }

    /// <summary>All lines are done, or one of them failed.</summary>
    public bool IsDone { get; private set; }

    /// <summary>Why the run ended early; null if it didn't.</summary>
    public string? Fault { get; private set; }

    /// <summary>Obeys the lines that begin with "realm"; null where no local realm runs.</summary>
    public Func<string[], Task<string>>? Realm { get; set; }

    /// <summary>Obeys the lines at once, letting frames pass, and throws if one fails.</summary>
    public static string Run(string lines)
    {
        var output = new StringWriter();
        using var driver = new Driver(new StringReader(lines), output);
        var loop = new FrameLoop();
        while (!driver.IsDone && !World.Current.IsEnding)
            loop.RunFrame();
        return driver.Fault == null ? output.ToString() : throw new DriverFault(driver.Fault);
    }

    public void Play(Input input)
    {
        _input = input;
        try
        {
            // What needs no frame to pass is done within this one.
            while (!IsDone && (_steps.Count > 0 || TakeLine()))
            {
                CheckTime();
                var step = _steps.Peek();
                if (!step.MoveNext())
                    _steps.Pop();
                else if (step.Current is IEnumerator inner)
                    _steps.Push(inner);
                else
                    break;
            }
        }
        catch (Exception fault)
        {
            Fail(fault is DriverFault ? fault.Message : fault.ToString());
        }
        MovePointers();
    }

    /// <summary>To be called after the game has ended by itself: what is left to do can't be done any more.</summary>
    public void End()
    {
        try
        {
            if (IsDone || _awaited.Length == 0 && (!TakeLine() || _line == "quit"))
                IsDone = true;
            else
                throw new DriverFault("the game has ended");
        }
        catch (DriverFault fault)
        {
            Fail(fault.Message);
        }
    }

    public void Dispose()
    {
        Log.Written -= Remember;
        _readingToken?.Dispose();
        if (_world.Hand == this)
            _world.Hand = null;
    }

    bool TakeLine()
    {
        _reading ??= _lines.ReadLineAsync();
        if (!_reading.IsCompleted)
        {
            // Whoever writes the lines may think for as long as it takes: virtual time waits.
            _readingToken ??= _world.Main.Busy();
            return false;
        }
        _readingToken?.Dispose();
        _readingToken = null;
        var line = _reading.GetAwaiter().GetResult();
        _reading = null;
        if (line == null)
        {
            IsDone = true;
            return false;
        }
        _line = line.Trim();
        _lineNumber++;
        var words = new DriverWords(line);
        if (!words.HasMore)
            return TakeLine();
        var seconds = words.TakeIf("within") ? words.Number("the time") : UsualTime;
        (_deadline, _standstillSince, _awaited) = (Time.Real + seconds, Time.Machine, "");
        var name = words.Take("what to do");
        if (!s_commands.TryGetValue(name, out var command))
            throw new DriverFault($"'{name}' is none of {string.Join(", ", s_commands.Keys)}");
        _steps.Push(command(this, words));
        return true;
    }

    void CheckTime()
    {
        if (Time.Real > _deadline)
            throw new DriverFault(_awaited.Length > 0 ? _awaited : "takes too long");
        if (Time.Real > _lastVirtual)
            (_lastVirtual, _standstillSince) = (Time.Real, Time.Machine);
        else if (Time.Machine - _standstillSince > LongestStandstill)
            throw new DriverFault("a socket, a download or a worker doesn't end");
    }

    /// <summary>Lets frames pass until the test is met; the text tells what was missing when time runs out.</summary>
    IEnumerator Until(Func<bool> isMet, Func<string> missing)
    {
        while (!isMet())
        {
            _awaited = missing();
            yield return null;
        }
        _awaited = "";
    }

    void Fail(string reason) => (Fault, IsDone) = ($"line {_lineNumber}: {_line}: {reason}", true);

    void Remember(LogLevel level, string text)
    {
        lock (_log)
            _log.Add($"{level}: {text}");
    }
}
