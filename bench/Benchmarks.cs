/*
 * Runs the benchmarks of this assembly, either with the arguments handed on unchanged or, with
 * --quick, under a short configuration of its own. The quick path takes its flag out of the
 * arguments, lets the switcher run, and turns each report into one line of the table. Format picks
 * the unit of the median.
 */
using BenchmarkDotNet.Configs;
using BenchmarkDotNet.Diagnosers;
using BenchmarkDotNet.Jobs;
using BenchmarkDotNet.Loggers;
using BenchmarkDotNet.Running;
using BenchmarkDotNet.Toolchains.InProcess.NoEmit;
using Perfolizer.Horology;

namespace Bench;

/// <summary>
/// Runs the classes of this project. With --quick it measures in this process, in seconds instead of minutes, and prints one
/// table.
/// </summary>
static class Benchmarks
{
    public static void Run(string[] args)
    {
        var switcher = BenchmarkSwitcher.FromAssembly(typeof(WindowBench).Assembly);
        if (!args.Contains("--quick"))
        {
            switcher.Run(args);
            return;
        }
        var job = Job.ShortRun.WithIterationTime(TimeInterval.FromMilliseconds(100))
            .WithToolchain(new InProcessNoEmitToolchain(logOutput: false));
        // With an empty config and a logger that drops everything, the console shows the table
        // alone.
        var quick = ManualConfig.CreateEmpty().AddLogger(NullLogger.Instance).AddJob(job).AddDiagnoser(MemoryDiagnoser.Default);
        var filter = args.Where(static arg => arg != "--quick").ToArray();
        Console.WriteLine($"{"",-56}{"median",12}{"allocated",14}");
        // Without a filter the switcher would ask at the console which classes to run, so the
        // pattern for all of them is passed.
        foreach (var report in switcher.Run(filter.Length > 0 ? filter : ["--filter", "*"], quick)
                .SelectMany(static summary => summary.Reports))
        {
            var one = report.BenchmarkCase;
            var parameters = string.Join(' ', one.Parameters.Items.Select(static item => item.Value));
            var name = $"{one.Descriptor.Type.Name}.{one.Descriptor.WorkloadMethod.Name} {parameters}";
            var time = report.ResultStatistics is { } result ? Format(result.Median) : "failed";
            Console.WriteLine($"{name,-56}{time,12}{report.GcStats.GetBytesAllocatedPerOperation(one) ?? 0,12:#,0} B");
        }
    }

    /// <summary>
    /// The limits are exclusive: 999 gives "999.0 ns" and 1000 gives "1.0 µs".
    /// </summary>
    static string Format(double nanoseconds) => nanoseconds switch
    {
        < 1e3 => $"{nanoseconds:0.0} ns",
        < 1e6 => $"{nanoseconds / 1e3:0.0} µs",
        _ => $"{nanoseconds / 1e6:0.0} ms",
    };
}
