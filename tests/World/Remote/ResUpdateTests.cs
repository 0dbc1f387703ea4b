/*
 * Registers three cores with one monitor and checks that sizes are summed first, that loading then
 * runs core by core, and that progress is told over the whole.
 */
using Client.Remote;

namespace Tests.Remote;

public sealed class ResUpdateTests : ResourceTest
{
    [Fact]
    public void Cores_load_one_after_another_and_tell_one_progress()
    {
        var monitor = new ResUpdateMonitor((loaded, unzipped, total, _) => Calls.Add($"{loaded}/{unzipped}/{total}"));
        var first = monitor.regCoreInfo(Core("a", 100));
        // A core that never asks for a size adds nothing to the total and must not block the
        // others.
        monitor.regCoreInfo((_, _) => Task.FromResult(0));
        monitor.regCoreInfo(Core("b", 300));
        Assert.Equal(400, Wait(monitor.calTotalSize()));
        // Each core is held at its question for now, so 100 + 300 is known before any has loaded.
        Assert.Empty(Calls);
        Assert.False(first.isDone);
        Assert.Equal(2, Wait(monitor.startDownload()));
        // The first core counts with its full 100 once it is over, though it told 50: hence 100 +
        // 50 and 100 + 40 for the second.
        Assert.Equal(["a", "50/40/400", "b", "150/140/400"], Calls);
    }

    /// <summary>One bundle of each can't be had.</summary>
    Func<Action<long, long, long, bool>, Func<long, Task<bool>>, Task<int>> Core(string name, long size) => async (process, ask) =>
    {
        await ask(size);
        Calls.Add(name);
        process(50, 40, size, true);
        await Task.Yield();
        return 1;
    };
}
