/*
 * Reads how long each test took the last time, lets a first worker list the cases, keeps those
 * whose name holds one of the words, cuts them into batches and has several workers empty one
 * shared queue. Outcomes gather in a queue and times in a table, which is written back for the
 * next run. The semaphore comes from outside and is shared with the other suites, so it limits the
 * workers of them together.
 */
using System.Collections.Concurrent;
using System.Text.Json;

namespace Runner;

/// <summary>Deals the tests of one assembly out to workers, the slowest first, by what each took the last time.</summary>
sealed class Suite(string assembly, SemaphoreSlim cores)
{
    /// <summary>In seconds. A process has to compile all that it runs, so a class stays together unless it is slow.</summary>
    const double Unknown = 0.2, Batch = 2, WorthAProcess = 4;

    readonly string _timesFile = Path.ChangeExtension(assembly, "times");
    readonly ConcurrentQueue<Outcome> _outcomes = [];
    ConcurrentDictionary<string, double> _times = [];

    public async Task<IEnumerable<Outcome>> Run(string[] words, int processes)
    {
        _times = ReadTimes();
        var first = new WorkerProcess(assembly);
        var cases = (await first.List()).FindAll(one =>
            words.Length == 0 || words.Any(word => one.Name.Contains(word, StringComparison.OrdinalIgnoreCase)));
        var batches = new ConcurrentQueue<List<Case>>(Batches(cases).OrderByDescending(batch => batch.Sum(TimeOf)));
        // Cases of 10 seconds in sum make 10 / 4, cut to 2 workers; a sum below 4 still gets one.
        var count = Math.Clamp((int)(cases.Sum(TimeOf) / WorthAProcess), 1, processes);
        await Task.WhenAll(Enumerable.Range(0, count).Select(i => Work(i == 0 ? first : new WorkerProcess(assembly), batches)));
        // Cases left out by the words keep the times read at the start, as the whole table is
        // written.
        await File.WriteAllTextAsync(_timesFile, JsonSerializer.Serialize(_times));
        return _outcomes;
    }

    async Task Work(WorkerProcess worker, ConcurrentQueue<List<Case>> batches)
    {
        // The process of a later worker starts with its first case, hence only once a core is
        // free.
        await cores.WaitAsync();
        using (worker)
            while (batches.TryDequeue(out var batch))
                foreach (var one in batch)
                {
                    var outcome = await worker.Run(one);
                    _outcomes.Enqueue(outcome);
                    _times[one.Name] = outcome.Seconds;
                    outcome.Failures.ForEach(static failure => Console.WriteLine($"FAILED {failure}\n"));
                }
        cores.Release();
    }

    IEnumerable<List<Case>> Batches(List<Case> cases)
    {
        foreach (var ofClass in cases.GroupBy(static one => one.Class))
        {
            List<Case> batch = [];
            foreach (var one in ofClass)
            {
                // The first case is taken whatever its length, so one that needs more than 2
                // seconds gets a batch and no batch is empty.
                if (batch.Count > 0 && batch.Sum(TimeOf) + TimeOf(one) > Batch)
                {
                    yield return batch;
                    batch = [];
                }
                batch.Add(one);
            }
            yield return batch;
        }
    }

    double TimeOf(Case one) => _times.GetValueOrDefault(one.Name, Unknown);

    ConcurrentDictionary<string, double> ReadTimes()
    {
        try
        {
            return JsonSerializer.Deserialize<ConcurrentDictionary<string, double>>(File.ReadAllText(_timesFile)) ?? [];
        }
        catch (Exception fault) when (fault is IOException or JsonException)
        {
            // Without usable times each case counts as 0.2 seconds.
            return [];
        }
    }
}
