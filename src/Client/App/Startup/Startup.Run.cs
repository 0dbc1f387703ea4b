/*
 * Works through a table of steps, one after the other. The public Run starts the main table; the
 * private one repeats each step until Try returns true, and _initRemoteConfigAsync calls it again
 * for its own table. Try moves the loading bar, reports the beginning, awaits the step and turns
 * an exception into a log line, a report and a message to the player. Both tables share _times and
 * _last, from which the slowest steps are logged at the end.
 */
namespace Client.App;

partial class Startup
{
    const string Failure = "初始化过程有错误: ", CDNFailure = "初始化CDN过程有错误: ";

    /// <summary>How long each step took since the one before it, in seconds.</summary>
    readonly List<(string Name, double Seconds)> _times = [];
    /// <summary>
    /// Moves on only when a step succeeds, so a step's time includes its failed attempts and the
    /// player's answers. After nested steps, the outer one is charged only with what follows the
    /// last of them.
    /// </summary>
    double _last = Time.Machine;

    public async void Run()
    {
        // Many steps take well below a millisecond: players would wait for frames and not for the game.
        World.Current.IsHurried = true;
        await Run(Steps, Failure);
        // Sorting has to come first: TakeWhile stops at the first step below a millisecond.
        var slowest = _times
            .OrderByDescending(static step => step.Seconds)
            .TakeWhile(static step => step.Seconds >= 0.001)
            .Select(static step => $"{step.Name} {step.Seconds * 1000:0}");
        Log.Info($"[start] {Time.Machine * 1000:0} ms to the login, of which {string.Join(", ", slowest)}");
    }

    static void _setLoadingPercent(float process, string? processTipKey, bool isDone) =>
        GStageLogin.instance.setLaunchGameProcess(process, processTipKey, isDone);

    void Report(int code, string text) => EvenTrackingListener.instance.sendStepReport(code, text, _hasSDK);

    /// <param name="heading">Begins what the player reads after a failure.</param>
    async Task Run(IReadOnlyList<StartStep> steps, string heading)
    {
        foreach (var step in steps)
            while (!await Try(step, heading))
                Log.Info("The player tries it again");
    }

    async Task<bool> Try(StartStep step, string heading)
    {
        // Null leaves the bar as it is; only a progress of 1 marks the loading as done.
        if (step.Progress is { } progress)
            Log.Guard("the loading screen", () => _setLoadingPercent(progress, step.Tip, progress >= 1));
        if (step.Begins != null)
            Report(step.Code, step.Begins);
        try
        {
            await step.Run();
            _times.Add((step.Name, Time.Machine - _last));
            _last = Time.Machine;
            return true;
        }
        catch (Exception fault)
        {
            if (World.Current.IsEnding)
                await StartBox.End();
            var known = fault as StartFault;
            Log.Error($"{heading}{(known == null ? fault : known.Message)}");
            // A failure has the code after that of its step: 750 fails as 751. Steps without a
            // code report none.
            if (step.Code > 0)
                Report(step.Code + 1, $"FAILED: {step.Fails}{(known == null ? fault.Message : known.Detail)}");
            // Returning true makes Run go on to the next step although this one failed.
            if (!step.IsVital)
                return true;
            // Awaited before returning false, so the next attempt waits for the player.
            await StartBox.TellFailure(heading, known ?? new StartFault(StartBox.Explain(step.Fails)));
            return false;
        }
    }
}
