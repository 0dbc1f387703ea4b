using System.Runtime.CompilerServices;

namespace Client.App;

/// <summary>
/// A step of the start. Work that is done at once may fail without ending the start; work that is awaited may not.
/// </summary>
sealed class StartStep
{
    readonly Func<Task> _work;

    /// <param name="progress">0 to 1, shown before the step; null leaves what is shown.</param>
    /// <param name="code">Reported with what the step begins; a failure reports the next one.</param>
    /// <param name="begins">Null reports nothing at the beginning.</param>
    public StartStep(
        float? progress, Action work, int code = 0, string? begins = null,
        string fails = "", [CallerArgumentExpression(nameof(work))] string name = "")
        : this(progress, () => Do(work), false, code, begins, fails, name) { }

    public StartStep(
        float? progress, Func<Task> work, int code = 0, string? begins = null,
        string fails = "", [CallerArgumentExpression(nameof(work))] string name = "")
        : this(progress, work, true, code, begins, fails, name) { }

    StartStep(float? progress, Func<Task> work, bool isVital, int code, string? begins, string fails, string name)
    {
        _work = work;
        Progress = progress;
        IsVital = isVital;
        Code = code;
        Begins = begins;
        Fails = fails;
        Name = name;
    }

    public string Name { get; }

    public float? Progress { get; }
    public bool IsVital { get; }
    public int Code { get; }
    public string? Begins { get; }
    public string Fails { get; }

    /// <summary>The key of what the player reads meanwhile.</summary>
    public string? Tip { get; init; }

    public Task Run() => _work();

    static Task Do(Action work)
    {
        work();
        return Task.CompletedTask;
    }
}
