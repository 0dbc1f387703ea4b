namespace Client.Features.Marriage;

// What has become of the children's proposals. The server keeps it until the player has seen it.
partial class PlayerAdultComponent
{
    readonly HashSet<long> _celebrated = [];

    /// <summary>So many of the failures that the server still tells has the player seen, from the first on.</summary>
    int _heard;

    /// <summary>Not seen yet.</summary>
    public List<Common_AdultAllianceInfo> Weddings { get; private set; } = [];
    public List<Common_AllianceFailInfo> Failures { get; private set; } = [];

    public void AskForNews()
    {
        reqAllianceSucList();
        reqAllianceFailList();
    }

    public void reqAllianceSucList() => Send(new GC2GS_020_001_ReqAllianceSucList());
    public void reqAllianceFailList() => Send(new GC2GS_020_002_ReqAllianceFailList());

    public void reqRemoveAllianceSuc(long adultId)
    {
        Send(new GC2GS_020_017_ReqRemoveAllianceSuc(adultId));
        _celebrated.Add(adultId);
        Weddings.RemoveAll(one => one.adultId == adultId);
        WinMsg.SendMsg(WinMsgType.ON_ADULT_ALLIANCE_SUC_DIALOG, adultId);
    }

    /// <param name="seen">So many that the player has just seen. The server forgets only all at once, and so after the last.</param>
    public void reqRemoveAllianceRequest(int seen)
    {
        _heard += Math.Min(seen, Failures.Count);
        Failures = [.. Failures.Skip(seen)];
        if (Failures.Count == 0)
            Send(new GC2GS_020_014_ReqRemoveAllianceFailRequest());
    }

    /// <summary>For the pages from which a child would otherwise vanish without a word. Weddings come first.</summary>
    public void TellNews()
    {
        if (Weddings.Count + Failures.Count > 0)
            ZRUINoticeMgr.instance.addDealer(new NodeNotice(() =>
                Weddings.Count > 0 ? new GQueueAdultMarrySucList([.. Weddings], null, null)
                : Failures.Count > 0 ? new GQueueAdultMarryFailList([.. Failures])
                : null));
    }

    [Handles]
    internal void OnWeddings(GS2GC_020_001_RetAllianceSucList msg)
    {
        Weddings = msg.allianceSucList.FindAll(one => !_celebrated.Contains(one.adultId));
        WinMsg.SendMsg(WinMsgType.ON_ADULT_ALLIANCE_SUC_LIST_RET, msg);
    }

    [Handles]
    internal void OnFailures(GS2GC_020_002_RetAllianceFailList msg)
    {
        _heard = Math.Min(_heard, msg.allianceFailList.Count);
        Failures = msg.allianceFailList[_heard..];
        WinMsg.SendMsg(WinMsgType.ON_ADULT_ALLIANCE_FAIL_LIST_RET, msg);
    }

    [Handles] internal void OnFailuresForgotten(GS2GC_020_014_RetRemoveAllianceFailRequest msg) => _heard = 0;
}
