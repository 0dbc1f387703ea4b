namespace Client.Remote;

/// <summary>Tells the game's operators how far players get in the start, the login and the first minutes.</summary>
public sealed class EvenTrackingListener : PTBSingleton<EvenTrackingListener>
{
    /// <summary>After so many failures in a row only a heartbeat asks whether the service is back.</summary>
    const int retryCount = 10;

    /// <summary>Seconds between two tries: at first, and at most.</summary>
    const double ShortPause = 0.5, LongPause = 10;

    /// <summary>Seconds for the report that is on its way when the game ends.</summary>
    const double LastPause = 1;

    readonly Scope _scope = new();
    bool _isSending, _isPosting, _isEnding;

    static EvenTrackingDataMgr Data => EvenTrackingDataMgr.instance;

    /// <param name="useSDK">Adds what the platform knows of the device.</param>
    public void sendStepReport(long stepId, string? extend, bool useSDK)
    {
        Log.Info($"[step {stepId}] {extend}");
        Data.addData(EvenTrackingData.makeStepReportData(stepId, extend, useSDK));
    }

    /// <summary>Told once for each installation, so one that still waits is enough.</summary>
    public void sendActivateReport(string? extend, bool useSDK)
    {
        if (!Data.Waiting.Any(static record => record.type == EEvenTrackDataType.ACTIVATE_REPORT))
            Data.addData(EvenTrackingData.makeActivateReportData(extend, useSDK));
    }

    /// <summary>Sends what waits. Without an address or while reports are switched off it goes on waiting.</summary>
    public void Start()
    {
        if (!_isSending)
            _scope.Run(Send);
    }

    /// <summary>Sends no more, but learns whether the report that is on its way arrives.</summary>
    internal void End()
    {
        _isEnding = true;
        var end = Time.Machine + LastPause;
        if (_isPosting)
            World.Current.Main.Run(() => !_isSending || Time.Machine > end);
    }

    async Task Send()
    {
        _isSending = true;
        try
        {
            for (var failures = 0; !_isEnding && Next() is { } record && Address(failures) is { } address;)
            {
                var isProbe = failures > retryCount;
                var outcome = await Post(address, isProbe ? EvenTrackingData.makeHeartBeatData() : record);
                if (outcome == TrackingOutcome.Failed)
                {
                    if (_isEnding)
                        return;
                    await _scope.Wait(Math.Min(ShortPause * Math.Pow(2, failures++), LongPause));
                    continue;
                }
                failures = 0;
                if (isProbe)
                    continue;
                Data.removeData(record);
                if (record.type == EEvenTrackDataType.ACTIVATE_REPORT && outcome == TrackingOutcome.Arrived)
                    GameSetting.instance.isSendActivate = true;
            }
        }
        finally
        {
            _isSending = false;
        }
    }

    async Task<TrackingOutcome> Post(string address, EvenTrackingTypeData record)
    {
        record.sign();
        _isPosting = true;
        try
        {
            return await EvenTrackingPost.reqPostMsg($"{address}/api/game_trace/{Endpoint(record.type)}", record);
        }
        finally
        {
            _isPosting = false;
        }
    }

    static string Endpoint(EEvenTrackDataType type) => type switch
    {
        EEvenTrackDataType.ACTIVATE_REPORT => "activate_report",
        EEvenTrackDataType.HEART_BEAT => "heartbeat",
        _ => "step_report",
    };

    /// <summary>The oldest report that may be sent now. The one of the first start goes out even while steps are not reported.</summary>
    static EvenTrackingTypeData? Next() => Data.Waiting.FirstOrDefault(static record =>
        record.type == EEvenTrackDataType.ACTIVATE_REPORT ? !GameSetting.instance.isSendActivate : CDNConfigMgr.instance.getIsOpenPHPAD());

    /// <summary>The configured one, now or in the last run, and that of the platform: by turns as long as none answers.</summary>
    static string? Address(int failures)
    {
        var addresses = new[] { CDNConfigMgr.instance.getPHPADUrl(), GameSetting.instance.phpADUrl, CDNConfigMgr.PlatInfo?.phpADDefaultURL }
            .Where(static one => !string.IsNullOrEmpty(one)).Distinct().ToList();
        return addresses.Count == 0 ? null : addresses[failures % addresses.Count];
    }
}
