using System.Collections;

namespace Client.Devtools;

/// <summary>
/// The driver as a player whom the realm refuses each thing once, and who tries again. So any walk shows whether its windows can
/// be used after a refusal.
/// </summary>
sealed class SecondTries(Driver driver)
{
    /// <summary>What the realm says then.</summary>
    const int RuleFailed = 9002;

    /// <summary>So many lines back a player knows how they came to a dialog that has closed.</summary>
    const int Remembered = 6;

    readonly List<string> _lines = [];
    bool _hasBegun, _isRefused;
    int _pages;

    static int Pages => ZRGUIQueueMgr.instance.Nodes.Count;

    public IEnumerator Begin(DriverWords words)
    {
        words.End();
        ServerError.Heard += () => _isRefused |= ServerError.Last == RuleFailed;
        driver.Afterwards = GoOn;
        yield break;
    }

    IEnumerator GoOn(string line)
    {
        if (!QXGame.instance.isRealEnterGame)
            yield break;
        if (!_hasBegun)
        {
            _hasBegun = true;
            yield return driver.Do("realm refuse");
        }
        var pages = _pages;
        if (line.Split(' ')[0] is "click" or "type" or "key")
        {
            _lines.Add(line);
            yield return driver.Do("frames 12");
            if (_isRefused)
                yield return TryAgain(pages);
        }
        _pages = Pages;
    }

    /// <summary>Repeats the last line. Where the way there has closed, it begins with the last step that can still be done.</summary>
    /// <param name="pages">So many were open before. What has opened without its content is left first.</param>
    IEnumerator TryAgain(int pages)
    {
        _isRefused = false;
        var lines = _lines.TakeLast(Remembered).ToList();
        // A window may need a moment until it is ready again, and what decides for good has to be seen.
        yield return driver.Do("frames 180");
        while (Pages > pages && !CanDo(lines[^1]))
        {
            yield return driver.Do("key Escape");
            yield return driver.Do("frames 40");
        }
        var first = lines.FindLastIndex(CanDo);
        Log.Info($"Refused after \"{lines[^1]}\", trying again from {(first < 0 ? "nowhere" : lines[first])}");
        foreach (var line in first < 0 ? [] : lines[first..])
            yield return driver.Do(line);
    }

    static bool CanDo(string line) => line.Split(' ') is ["click", var place] && Driver.Reaches(place);
}
