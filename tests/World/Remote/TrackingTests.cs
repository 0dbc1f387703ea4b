/*
 * Sends reports of a player's steps to a local service and checks that each arrives once, also
 * across runs of the game. Begin and Quit play the start and the end of a run: the static state is
 * reset, while the settings folder stays and carries the unsent reports over. A run that should
 * send them again must call readFormLocal. Wait drives the frames in which sending goes on.
 */
using System.Collections.Concurrent;
using Client.App;
using Client.Platform;
using Engine;
using Realm.Cdn;

namespace Tests.Remote;

/// <summary>Reports of a player's steps.</summary>
public sealed class TrackingTests : WorldTest
{
    readonly string _folder = Directory.CreateTempSubdirectory("palace-tracking-").FullName;
    /// <summary>
    /// A concurrent queue, because the service can report from a thread other than the test's.
    /// </summary>
    readonly ConcurrentQueue<(string Kind, Dictionary<string, string?> Fields)> _reports = [];
    /// <summary>
    /// Started on the thread pool, so that blocking for the result can't hold up a continuation
    /// that wants this thread.
    /// </summary>
    readonly CdnServer _service = Task.Run(() => CdnServer.Start()).Result;
    FrameLoop _loop = null!;

    public TrackingTests()
    {
        _service.Tracking.Reported += (kind, form) =>
            _reports.Enqueue((kind, form.ToDictionary(field => field.Key, field => (string?)field.Value)));
        Begin();
        // Set after Begin, which would reset it; later runs find the address in the stored
        // settings.
        GameSetting.instance.phpADUrl = _service.Address;
    }

    [Fact]
    public void What_couldnt_be_sent_is_sent_by_the_next_run_once()
    {
        _service.Tracking.IsOff = true;
        // Separators, quotes, percent signs, line breaks and Chinese characters must survive both
        // the storing and the sending as a form.
        EvenTrackingListener.instance.sendStepReport(500, "a&b=c \"%%%\"", false);
        EvenTrackingListener.instance.sendStepReport(501, "失败 +1\n&&&", true);
        Wait(3);
        Quit();

        _service.Tracking.IsOff = false;
        Begin();
        EvenTrackingListener.instance.sendStepReport(150, "again", false);
        EvenTrackingDataMgr.instance.readFormLocal();
        Wait(3);
        // The new report comes first because it was sent before the stored ones were read.
        Assert.Equal(["again", "a&b=c \"%%%\"", "失败 +1\n&&&"], _reports.Select(static report => report.Fields["extend"]));
        Assert.All(_reports, static report =>
        {
            // The signature covers the other fields, so it is taken out before it is calculated
            // anew.
            report.Fields.Remove("sign", out var sign);
            Assert.Equal(EvenTrackingData.getSign(report.Fields), sign);
        });
        Quit();

        // A third run sends nothing more: what was read by the second is no longer stored.
        Begin();
        EvenTrackingDataMgr.instance.readFormLocal();
        Wait(3);
        Assert.Equal(3, _reports.Count);
    }

    [Fact]
    public void What_is_on_its_way_at_the_end_is_not_sent_again()
    {
        // The delay keeps the first report on its way when the run ends, while the second is still
        // waiting behind it.
        _service.Trouble.Delay = TimeSpan.FromSeconds(0.2);
        EvenTrackingListener.instance.sendStepReport(10, "on its way", false);
        EvenTrackingListener.instance.sendStepReport(50, "next", false);
        Quit();
        Begin();
        EvenTrackingDataMgr.instance.readFormLocal();
        Wait(3);
        Assert.Equal(["on its way", "next"], _reports.Select(static report => report.Fields["extend"]));
    }

    [Fact]
    public void Only_a_heartbeat_asks_whether_a_service_is_back()
    {
        var asked = 0;
        _service.Asked += _ => asked++;
        _service.Tracking.IsOff = true;
        EvenTrackingListener.instance.sendActivateReport(null, false);
        Wait(600);
        // 30 to 80 requests in 600 seconds are one every 7.5 to 20 seconds: the service is asked
        // again, but not in every frame.
        Assert.InRange(asked, 30, 80);
        _service.Tracking.IsOff = false;
        Wait(15);
        // The heartbeat gets through first, and then the report that had waited for it.
        Assert.Equal(["heartbeat", "activate_report"], _reports.Select(static report => report.Kind));
        Assert.True(GameSetting.instance.isSendActivate);
    }

    [Fact]
    public void Steps_wait_while_they_are_not_wanted()
    {
        GameSetting.instance.isOpenPHPAD = false;
        EvenTrackingListener.instance.sendStepReport(10, null, false);
        EvenTrackingListener.instance.sendActivateReport(null, false);
        Wait(3);
        // The switch holds back steps but not the activation.
        Assert.Equal(["activate_report"], _reports.Select(static report => report.Kind));
        GameSetting.instance.isOpenPHPAD = true;
        // Start picks up the step that had been held back, which makes two reports.
        EvenTrackingListener.instance.Start();
        Wait(3);
        Assert.Equal(2, _reports.Count);
    }

    [Fact]
    public void A_damaged_record_harms_no_other()
    {
        // Without an address nothing can be sent, so what was read stays in Waiting to be looked
        // at.
        GameSetting.instance.phpADUrl = "";
        GameSetting.instance.evenTrackingData = """[{"type":0}, 7, {"type":0,"parameters":{"extend":"x"}}]""";
        EvenTrackingDataMgr.instance.readFormLocal();
        // The record without parameters and the bare number are dropped, and the third is kept.
        Assert.Equal("x", Assert.Single(EvenTrackingDataMgr.instance.Waiting).parameters["extend"]);
        Assert.Equal("", GameSetting.instance.evenTrackingData);
    }

    public override void Dispose()
    {
        base.Dispose();
        // The service stops before its folder goes, and on the pool for the same reason as at its
        // start.
        Task.Run(async () => await _service.DisposeAsync()).Wait();
        Directory.Delete(_folder, recursive: true);
    }

    /// <summary>A run of the game with the settings of the last.</summary>
    void Begin()
    {
        // The reset comes first, so the new loop and the settings start without anything left in
        // memory from the last run.
        Statics.Reset();
        Folders.Use(_folder);
        _loop = new FrameLoop();
    }

    static void Quit()
    {
        // The world ends before the saving, so that what is still unsent by then is what gets
        // stored.
        World.End();
        EvenTrackingDataMgr.instance.saveDataToLocal();
    }

    void Wait(double seconds)
    {
        for (var end = Time.Real + seconds; Time.Real < end;)
            _loop.RunFrame();
    }
}
