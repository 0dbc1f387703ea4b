using System.Collections;

namespace Client.Devtools;

/// <summary>Opens every window of the gallery twice, and finds the frame of each that took the most work.</summary>
sealed class WindowTimes(Driver driver)
{
    /// <summary>Long enough for a window to come in, or to go.</summary>
    const int Frames = 30;

    const int Shown = 25;

    /// <summary>What all windows share comes with this one. A player has it from the login and the city.</summary>
    const string Familiar = "SampleTabsNode";

    /// <summary>Seconds that a frame may take when a window opens for the first time, and again.</summary>
    const double First = 3 / 60.0, Again = 1 / 60.0;

    double _longest;

    public IEnumerator Measure(DriverWords words)
    {
        var part = words.HasMore ? words.Take("a part of the names") : "";
        words.End();
        var times = new List<(string Name, double First, double Again)>();
        var pages = GalleryPage.Find(part);
        var close = GalleryPage.Find(Familiar)[0].Open();
        yield return Pass();
        yield return Leave(close);
        World.Current.Drawing += Watch;
        foreach (var page in pages.Where(static page => page.IsReal))
        {
            driver.Allow(60);
            var longest = new double[2];
            for (var i = 0; i < 2; i++)
            {
                _longest = 0;
                close = page.Open();
                yield return Pass();
                longest[i] = _longest;
                yield return Leave(close);
            }
            times.Add((page.Name, longest[0], longest[1]));
        }
        World.Current.Drawing -= Watch;
        var longFirst = times.Count(static one => one.First > First);
        var longAgain = times.Count(static one => one.Again > Again);
        driver.Output.WriteLine($"{times.Count} windows; too long are {longFirst} at first, {longAgain} again");
        var slowest = times.OrderByDescending(static one => Math.Max(one.First / First, one.Again / Again));
        foreach (var (name, first, again) in slowest.Take(Shown))
            driver.Output.WriteLine($"{name,-48}{first * 1000,8:0.0} ms{again * 1000,8:0.0} ms");
    }

    /// <summary>Also closes the notices that have waited for the window to go, as a player would.</summary>
    static IEnumerator Leave(Action close)
    {
        close();
        yield return Pass();
        while (ZRGUIQueueMgr.instance._lastNode is { isRootNode: false } notice)
        {
            ZRGUIQueueMgr.instance.forceCloseNode(notice);
            yield return Pass();
        }
    }

    static IEnumerator Pass()
    {
        for (var i = 0; i < Frames; i++)
            yield return null;
    }

    /// <summary>Notes the work of the frame before.</summary>
    void Watch() => _longest = Math.Max(_longest, World.Current.Cost);
}
