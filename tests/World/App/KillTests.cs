/*
 * Kills 200 child processes while they save, then reads what each left in its own folder. The
 * settings must be one complete sample, and the store of bundles must pass SavedBundles.IsWhole.
 */
using System.Diagnostics;
using Client.Resources;
using Engine;

namespace Tests.App;

public sealed class KillTests : WorldTest
{
    [Fact]
    public void Whenever_the_process_is_killed_the_old_or_the_new_state_is_there()
    {
        const int Kills = 200;
        var root = Folders.Data;
        Parallel.For(0, Kills, new ParallelOptions { MaxDegreeOfParallelism = 8 }, i =>
        {
            var start = new ProcessStartInfo("dotnet", [typeof(Program).Assembly.Location, "save", Path.Combine(root, $"{i}")])
                { RedirectStandardOutput = true };
            using var process = Process.Start(start)!;
            // Waiting for the first line of output keeps the kill from landing while the child is
            // still starting.
            process.StandardOutput.ReadLine();
            // Spreads the kills over delays of 0 to 39 ms.
            Thread.Sleep(i % 40);
            process.Kill();
            process.WaitForExit();
        });
        for (var i = 0; i < Kills; i++)
        {
            Folders.Use(Path.Combine(root, $"{i}"));
            var settings = new SavedText();
            settings.init();
            // The first letter tells which sample to expect. The fallback "default" fails too,
            // since its d asks for 100,000 times d.
            Assert.True(
                settings.Text == SavedText.Sample(settings.Text[0] - 'a'),
                $"kill {i} left neither the old settings nor the new ones");
            var store = new KVLocalPatchInfo("game");
            for (var read = store.init(); !read.IsCompleted;)
                Frames();
            Assert.True(SavedBundles.IsWhole(store), $"kill {i} left neither the old list of bundles nor the new one");
        }
        Directory.Delete(root, recursive: true);
    }
}
