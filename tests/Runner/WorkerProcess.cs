/*
 * Sends one question at a time to the input of a child process and reads its output up to a line
 * with the answer prefix; other lines, and those of the error stream, go to a log that failures
 * quote. Ask starts the process when there is none. When the child ends, breaks the pipe or stays
 * silent too long, Ask removes it and returns null, which List turns into an exception and Run
 * into a failed outcome.
 */
using System.Diagnostics;
using System.Text;
using System.Text.Json;

namespace Runner;

/// <summary>A <see cref="Worker"/> seen from outside. It starts when it is first asked, and again after a test has ended it.</summary>
sealed class WorkerProcess(string assembly) : IDisposable
{
    /// <summary>
    /// Counts anew for each line, so a test that goes on printing isn't cut off.
    /// </summary>
    static readonly TimeSpan s_patience = TimeSpan.FromMinutes(10);

    /// <summary>
    /// The error stream is read on another thread, so Note locks this before it writes.
    /// </summary>
    readonly StringBuilder _printed = new();
    Process? _process;

    public async Task<List<Case>> List() =>
        await Ask<List<Case>>(Worker.List) ?? throw new InvalidOperationException($"The tests of {assembly} can't be listed:\n{_printed}");

    /// <summary>A failure brings what the log wrote meanwhile, which often tells the cause.</summary>
    public async Task<Outcome> Run(Case one)
    {
        var outcome = await Ask<Outcome>(one.Code) ?? new Outcome(0, 0, [one.Name], 0);
        lock (_printed)
            return outcome with { Failures = outcome.Failures.ConvertAll(failure => $"{failure}\n{_printed}") };
    }

    async Task<T?> Ask<T>(string question) where T : class
    {
        var process = _process ??= Start();
        lock (_printed)
            _printed.Clear();
        try
        {
            await process.StandardInput.WriteLineAsync(question);
            while (await process.StandardOutput.ReadLineAsync().WaitAsync(s_patience) is { } line)
                if (line.StartsWith(Worker.Answer))
                    return JsonSerializer.Deserialize<T>(line[Worker.Answer.Length..]);
                else
                    Note(line);
            // The output has ended without an answer; the exit code can be read only once the
            // process has ended.
            await process.WaitForExitAsync().WaitAsync(s_patience);
            Note($"Its process ended with code {process.ExitCode}.");
        }
        catch (Exception fault) when (fault is TimeoutException or IOException)
        {
            Note(fault.Message);
        }
        // After a timeout the child may still run, and its late answer would be taken for that of
        // the next question.
        process.Kill(entireProcessTree: true);
        process.Dispose();
        _process = null;
        return null;
    }

    Process Start()
    {
        var tests = Path.GetFullPath(assembly);
        var folder = Path.GetDirectoryName(tests)!;
        // The runner starts with the settings and dependencies of the tests, so that it can load
        // their assembly by name.
        string[] arguments =
        [
            "exec",
            "--runtimeconfig",
            Path.ChangeExtension(tests, "runtimeconfig.json"),
            "--depsfile",
            Path.ChangeExtension(tests, "deps.json"),
            Path.Combine(folder, "Runner.dll"),
            Worker.Option,
            Path.GetFileNameWithoutExtension(tests),
        ];
        var process = Process.Start(new ProcessStartInfo("dotnet", arguments)
        {
            WorkingDirectory = folder, RedirectStandardInput = true, RedirectStandardOutput = true, RedirectStandardError = true,
        })!;
        process.ErrorDataReceived += (_, error) => Note(error.Data);
        process.BeginErrorReadLine();
        return process;
    }

    void Note(string? line)
    {
        lock (_printed)
            _printed.AppendLine(line);
    }

    /// <summary>A worker ends with its input.</summary>
    public void Dispose()
    {
        _process?.StandardInput.Close();
        _process?.Dispose();
    }
}
