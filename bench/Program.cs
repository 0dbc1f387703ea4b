using Bench;
using BenchmarkDotNet.Columns;
using BenchmarkDotNet.Configs;
using BenchmarkDotNet.Diagnosers;
using BenchmarkDotNet.Exporters;
using BenchmarkDotNet.Jobs;
using BenchmarkDotNet.Loggers;
using BenchmarkDotNet.Running;
using BenchmarkDotNet.Toolchains.InProcess.NoEmit;

// --quick measures in this process, in seconds instead of minutes, and prints nothing but one table.
var switcher = BenchmarkSwitcher.FromAssembly(typeof(StartBench).Assembly);
if (!args.Contains("--quick"))
{
    switcher.Run(args);
    return;
}
string[] filter = ["--filter", "*"];
var others = args.Where(arg => arg != "--quick").ToArray();
var quick = ManualConfig.CreateEmpty()
    .AddLogger(NullLogger.Instance)
    .AddJob(Job.ShortRun.WithToolchain(new InProcessNoEmitToolchain(logOutput: false)))
    .AddDiagnoser(MemoryDiagnoser.Default)
    .AddColumnProvider(DefaultColumnProviders.Descriptor, DefaultColumnProviders.Params, DefaultColumnProviders.Metrics)
    .AddColumn(StatisticColumn.Median)
    .WithOptions(ConfigOptions.JoinSummary);
foreach (var summary in switcher.Run(others.Length > 0 ? others : filter, quick))
    MarkdownExporter.Console.ExportToLog(summary, ConsoleLogger.Default);
