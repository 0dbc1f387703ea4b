using Runner;

// Tests of the world share its statics, so they can run side by side only in processes of their own.
if (args is [Worker.Option, var name])
    return Worker.Serve(name);

var processes =
    int.TryParse(Environment.GetEnvironmentVariable("TEST_PROCESSES"), out var most) && most > 0 ? most : Environment.ProcessorCount;
var isAssembly = args.ToLookup(static arg => arg.EndsWith(".dll"));
using var cores = new SemaphoreSlim(processes);
var suites = isAssembly[true].Select(assembly => new Suite(assembly, cores).Run([.. isAssembly[false]], processes));
var sum = (await Task.WhenAll(suites)).SelectMany(static outcomes => outcomes).ToList();
var passed = sum.Sum(static one => one.Passed);
var failed = sum.Sum(static one => one.Failures.Count);
var skipped = sum.Sum(static one => one.Skipped);
Console.WriteLine(passed + failed + skipped == 0
    ? $"There is no test whose name holds {string.Join(" or ", isAssembly[false])}"
    : $"{passed} passed, {failed} failed, {skipped} skipped");
return failed == 0 && passed > 0 ? 0 : 1;
