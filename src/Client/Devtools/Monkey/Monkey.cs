using System.Collections;

namespace Client.Devtools;

/// <summary>
/// A player without a plan, on a line that fails. It knows no feature: it takes whatever the screen offers, the untried first.
/// What goes wrong is told with the steps before it, and the play goes on, so that one run finds many faults.
/// </summary>
sealed partial class Monkey(Driver driver, string player, int seed)
{
    const int Remembered = 20;

    /// <summary>After so many steps it must find back to the city, and after so many visits it logs in again.</summary>
    const int StepsOfVisit = 40, VisitsOfLogin = 8;

    readonly Random _dice = new(seed);
    readonly Queue<string> _trail = [];
    readonly Dictionary<string, string> _faults = [];
    int _step;

    public IEnumerator Play(int steps)
    {
        driver.Background = () => string.Join("\n\n", _faults.Values.Append($"At the end:{Trail}"));
        yield return Tell($"dice {seed}");
        yield return Settle();
        yield return Compare("at the start");
        for (_step = 1; _step <= steps; _step++)
        {
            if (!QXGame.instance.isRealEnterGame || _step % (StepsOfVisit * VisitsOfLogin) == 0)
                yield return LogIn();
            else if (_step % StepsOfVisit == 0)
                yield return Visit();
            else
                yield return _dice.Next(100) < 4 ? MakeTrouble() : Act();
            yield return Pause();
            yield return AwaitNotices();
            Inspect();
        }
        yield return Calm();
        Inspect();
        Report(steps);
        if (_faults.Count > 0)
            throw new DriverFault($"{_faults.Count} faults");
        driver.Background = null;
    }

    /// <summary>Now faster than any window opens, now with time for an answer.</summary>
    IEnumerator Pause() => driver.Do($"frames {Any(0, 0, 2, 6, 15, 15, 30)}");

    string Trail => string.Concat(_trail.Select(static step => $"\n    {step}"));

    T Any<T>(params IReadOnlyList<T> choices) => choices[_dice.Next(choices.Count)];

    IEnumerator Do(string line, string? aim = null)
    {
        Note(aim == null ? line : $"{line}  # {aim}");
        return driver.Do(line);
    }

    void Note(string step)
    {
        _trail.Enqueue($"{_step}: {step}");
        if (_trail.Count > Remembered)
            _trail.Dequeue();
    }

    /// <summary>Of faults that differ only in their numbers the first is kept.</summary>
    void Found(string fault) =>
        _faults.TryAdd(string.Concat(fault.Where(static letter => !char.IsAsciiDigit(letter))), $"{fault}\n  after:{Trail}");
}
