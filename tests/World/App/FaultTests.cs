/*
 * Follows a fault to its two ends: an exception in a click handler is logged and kept in
 * Entry.Faults, and a crash text goes to a file once CrashReport has been opened.
 */
using Engine;

namespace Tests.App;

/// <summary>Where faults end up.</summary>
public sealed class FaultTests : PumpTest
{
    [Fact]
    public void A_fault_of_a_click_reaches_the_entry_object()
    {
        var button = new SceneObject("button", UIRoot.Current.Object);
        KVCNVCommon.combineBtnClick(button, static () => throw new InvalidOperationException("on purpose"));
        Assert.Contains(
            "KVCNVEventTriggerListener OnPointerClick has Exception:",
            Assert.Single(Logged(() => UIRoot.Current.Events.Click(button))));
        Assert.Equal("on purpose", Assert.Single(Entry.Faults).Message);
    }

    [Fact]
    public void A_crash_leaves_a_file_without_secrets_only_if_that_is_switched_on()
    {
        var file = Path.Combine(Folders.Data, "logs", "crash.txt");
        // Without a call of Open, Write makes no file.
        CrashReport.instance.Write("early");
        Assert.False(File.Exists(file));
        // The text has to be hidden before the report is written, as Write then puts *** in its
        // place.
        Log.Hide("moon-gate-7");
        CrashReport.instance.Open("12", "1.2.3");
        CrashReport.instance.Write("lost moon-gate-7");
        Assert.EndsWith("channel 12\nversion 1.2.3\nuser NoLogin\n\nlost ***\n", File.ReadAllText(file));
    }
}
