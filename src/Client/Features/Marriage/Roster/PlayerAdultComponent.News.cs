namespace Client.Features.Marriage;

// What has become of the children's proposals. The server keeps it until the player has seen it.
partial class PlayerAdultComponent
{
    readonly HashSet<long> _celebrated = [];

    /// <summary>The failures that the player has seen, and the server may still tell.</summary>
    readonly HashSet<(long Adult, EAdultAllianceFailEnum Why, string Target)> _heard = [];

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

    public void reqRemoveAllianceRequest()
    {
        Send(new GC2GS_020_014_ReqRemoveAllianceFailRequest());
        _heard.UnionWith(Failures.Select(Key));
        Failures = [];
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
        Failures = msg.allianceFailList.FindAll(one => !_heard.Contains(Key(one)));
        WinMsg.SendMsg(WinMsgType.ON_ADULT_ALLIANCE_FAIL_LIST_RET, msg);
    }

    [Handles] internal void OnFailuresForgotten(GS2GC_020_014_RetRemoveAllianceFailRequest msg) => _heard.Clear();

    static (long, EAdultAllianceFailEnum, string) Key(Common_AllianceFailInfo failure) =>
        (failure.adultId, failure.failType, failure.targetAdultName);
}
