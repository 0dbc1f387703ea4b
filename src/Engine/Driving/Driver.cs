using System.Collections;

namespace Engine;

/// <summary>
/// Plays by lines such as "click win_bag/btnClose", one after another, through the same input as a player. A line
/// that can't be done within its time ends the run. Used by tests, for screenshots and for demonstrations.
/// </summary>
public sealed partial class Driver : IInputSource, IDisposable
{
    const double UsualTime = 30;

    /// <summary>A second isn't over before so many frames: a busy machine gets less done in it.</summary>
    const int SlowestRate = 20;

    /// <summary>Without any progress of virtual time, something waits for an answer that never comes.</summary>
    const double LongestStandstill = 60;

    /// <summary>What counts of a frame that waits. Where many programs share the machine, it takes longer.</summary>
    const double LongestTurn = 0.01;

    readonly World _world = World.Current;
    readonly TextReader _lines;
    readonly List<string> _log = [], _errors = [];
    readonly Dictionary<string, Func<Driver, DriverWords, IEnumerator>> _commands = new(s_commands);
    Task<string?>? _reading;
    readonly Stack<IEnumerator> _steps = new();
    string _line = "";
    string _awaited = "";
    long _deadlineFrame;
    double _deadline, _lastVirtual, _standstill, _lastTurn = Time.Machine;

    public Driver(TextReader lines, TextWriter output)
    {
        _lines = lines;
        Output = output;
        Log.Written += Remember;
        _world.Hand = this;
    }

    /// <summary>For what a line was asked to tell.</summary>
    public TextWriter Output { get; }

    /// <summary>All lines are done, or one of them failed.</summary>
    public bool IsDone { get; private set; }

    /// <summary>Why the run ended early; null if it didn't.</summary>
    public string? Fault { get; private set; }

    /// <summary>The run has ended with "restart": the remaining lines are for the next one.</summary>
    public bool Restarts { get; private set; }

    /// <summary>Of the last line that was read.</summary>
    public int LineNumber { get; set; }

    /// <summary>
    /// The lines are a test: an error in the log that no line has asked for fails it, and headless it does without its
    /// pictures.
    /// </summary>
    public bool IsWalk { get; init; }

    /// <summary>Somebody reads the answers while they type: what is refused is told, and the next line follows.</summary>
    public bool IsTyped { get; init; }

    /// <summary>A line that was typed couldn't be done, or the realm has refused it.</summary>
    public bool WasRefused { get; private set; }

    /// <summary>Obeys the lines that begin with "realm"; null where no local realm runs.</summary>
    public Func<string[], Task<string>>? Realm { get; set; }

    /// <summary>The last that the game told the player since they touched it. It may be why a line fails.</summary>
    public string Told { get; set; } = "";

    /// <summary>What a long line adds to the reason if it fails, such as how it got there; null once it is done.</summary>
    public Func<string>? Background { get; set; }

    /// <summary>Follows each line, such as a second try.</summary>
    public Func<string, IEnumerator>? Afterwards { get; set; }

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

    /// <summary>Teaches it a line that only the game understands. What the step yields is done first; null lets a frame pass.</summary>
    public void Add(string name, Func<DriverWords, IEnumerator> step) => _commands[name] = (_, words) => step(words);

    /// <summary>Obeys this line before it reads the next.</summary>
    public void Begin(string line)
    {
        Allow(UsualTime);
        _line = line;
        _steps.Push(Do(line));
    }

    /// <summary>A line as a part of another step, with a time of its own.</summary>
    public IEnumerator Do(string line)
    {
        var words = new DriverWords(line);
        Allow(words.TakeIf("within") ? words.Number("the time") : UsualTime);
        var name = words.Take("what to do");
        if (!_commands.TryGetValue(name, out var command))
        {
            Refuse($"'{name}' is none of {string.Join(", ", _commands.Keys)}");
            yield break;
        }
        yield return command(this, words);
        if (Afterwards != null)
            yield return Afterwards(line);
    }

    /// <summary>Gives the running step this time from now on.</summary>
    public void Allow(double seconds)
    {
        _deadline = Time.Real + seconds;
        _deadlineFrame = Time.Frame + (long)(seconds * SlowestRate);
        _standstill = 0;
        _awaited = "";
    }

    public void Play(Input input)
    {
        _input = input;
        var now = Time.Machine;
        _standstill += Math.Min(now - _lastTurn, LongestTurn);
        _lastTurn = now;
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
            var reason = fault is DriverFault or FormatException ? fault.Message : fault.ToString();
            if (IsTyped && _steps.Count > 0)
                GiveUp(reason);
            else
                Fail(reason);
        }
        MovePointers();
    }

    /// <summary>To be called after the game has ended by itself: what is left to do can't be done any more.</summary>
    public void End()
    {
        try
        {
            if (IsDone || _awaited.Length == 0 && Background == null && (!TakeLine() || _line is "quit" or "restart"))
            {
                IsDone = true;
                Restarts = Restarts || _line == "restart";
            }
            else
                throw new DriverFault("the game has ended");
        }
        catch (DriverFault fault)
        {
            Fail(fault.Message);
        }
        lock (_log)
            if (IsWalk && _errors.Count > 0)
                Fault = string.Join('\n', Fault == null ? _errors : _errors.Prepend(Fault));
    }

    public void Dispose()
    {
        Log.Written -= Remember;
        if (_world.Hand == this)
            _world.Hand = null;
    }

    bool TakeLine()
    {
        _reading ??= ReadLine();
        if (!_reading.IsCompleted)
            return false;
        var line = _reading.GetAwaiter().GetResult();
        _reading = null;
        if (line == null)
        {
            IsDone = true;
            return false;
        }
        LineNumber++;
        if (!new DriverWords(line).HasMore)
            return TakeLine();
        Begin(line.Trim());
        return true;
    }

    /// <summary>Whoever writes the lines may think for as long as it takes: virtual time waits.</summary>
    async Task<string?> ReadLine()
    {
        using var busy = _world.Main.Busy();
        return await _lines.ReadLineAsync();
    }

    void CheckTime()
    {
        if (Time.Real > _deadline && Time.Frame >= _deadlineFrame)
            throw new DriverFault(_awaited.Length > 0 ? _awaited : "takes too long");
        if (Time.Real > _lastVirtual)
        {
            _lastVirtual = Time.Real;
            _standstill = 0;
        }
        else if (_standstill > LongestStandstill)
            throw new DriverFault("a socket, a download or a worker doesn't end");
    }

    /// <summary>Lets frames pass until the test is met; the text tells what was missing when time runs out.</summary>
    public IEnumerator Until(Func<bool> isMet, Func<string> missing)
    {
        while (!isMet())
        {
            _awaited = missing();
            yield return null;
        }
        _awaited = "";
    }

    /// <summary>The errors that were logged so far, for a line that judges them itself.</summary>
    public string[] TakeErrors()
    {
        lock (_log)
        {
            string[] errors = [.. _errors];
            _errors.Clear();
            return errors;
        }
    }

    void Refuse(string reason)
    {
        if (!IsTyped)
            throw new DriverFault(reason);
        WasRefused = true;
        Output.WriteLine(reason);
    }

    /// <summary>Only this line fails: whoever types can try another.</summary>
    void GiveUp(string reason)
    {
        Refuse(Explain(reason));
        _steps.Clear();
        _awaited = "";
        Background = null;
    }

    void Fail(string reason)
    {
        Fault = $"line {LineNumber}: {_line}: {Explain(reason)}";
        IsDone = true;
    }

    string Explain(string reason)
    {
        var told = Told == "" ? "" : $"; the player was told: {Told}";
        var background = Background == null ? "" : $"\n\n{Background()}";
        return reason + told + background;
    }

    void Remember(LogLevel level, string text)
    {
        lock (_log)
        {
            _log.Add($"{level}: {text}");
            if (level == LogLevel.Error)
                _errors.Add($"line {LineNumber}: {_line}: an error was logged: {text}");
        }
    }
}
