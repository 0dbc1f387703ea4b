/*
 * Wraps each request to the server in a small method, so that windows needn't know the messages.
 * Nearly all of them only send; the answer comes later to a Handles method of this class, which
 * changes the state and tells the windows. The change of name is awaited instead and gives a bool.
 */
namespace Client.Player;

// What windows ask of the server for the player. Changes come back as pushes.
partial class PlayerInfoComponent
{
    /// <summary>
    /// Sent by _dealInit. The answer goes to init, which fills the player's data before it calls
    /// setInitDone.
    /// </summary>
    public void reqPlayerInfo()
    {
        Debug.Trace($"GC2GS_002_001_ReqPlayerInfo");
        Send(new GC2GS_002_001_ReqPlayerInfo());
    }

    /// <summary>
    /// _onInitDone asks for this and the five lists below.
    /// </summary>
    public void reqGearList() => Send(new GC2GS_002_006_ReqGearList());
    public void reqFashionList() => Send(new GC2GS_002_036_ReqFashionList());
    public void reqSceneList() => Send(new GC2GS_002_045_ReqSceneList());
    public void reqMedalList() => Send(new GC2GS_002_044_ReqMedalList());
    public void reqIconList() => Send(new GC2GS_002_046_ReqIconList());
    public void reqIconBgkList() => Send(new GC2GS_002_047_ReqIconBgkList());

    public void reqLevelUp() => Send(new GC2GS_004_004_ReqLevelUp());
    /// <summary>
    /// The name held here stays as it was until retChgName receives the new one.
    /// </summary>
    public Task<bool> reqChgName(string playerName) => Ask(new GC2GS_004_005_ReqChgName(playerName));
    public void reqChgIcon(long iconId) => Send(new GC2GS_004_006_ReqChgIcon(iconId));
    public void reqChgIconBgk(long iconBgkId) => Send(new GC2GS_004_013_ReqChgIconBgk(iconBgkId));
    public void reqChgGear(long gearId) => Send(new GC2GS_004_014_ReqChgGear(gearId));
    public void reqChgFashion(long fashionId) => Send(new GC2GS_004_017_ReqChgFashion(fashionId));
    /// <summary>
    /// The answer replaces the whole RewardedVipLvl mask, in which level 3 is bit 3.
    /// </summary>
    public void reqGainVipReward(long vipLevel) => Send(new GC2GS_004_010_ReqGainVipReward((int)vipLevel));

    /// <param name="cdKey">As the player has typed it.</param>
    public void reqCDKeyExchange(string cdKey) => Send(new GC2GS_004_011_ReqCDKeyExchange(CDNConfigMgr.PlatInfo?.channelId ?? 0, cdKey));

    public void reqRefreshGear(long gearId) => Send(new GC2GS_004_018_ReqRefreshGear(gearId));
    public void reqRefreshFashion(long fashionId) => Send(new GC2GS_004_019_ReqRefreshFashion(fashionId));
    public void reqRefreshIcon(long iconId) => Send(new GC2GS_004_022_ReqRefreshIcon(iconId));
    public void reqRefreshIconBgk(long iconBgkId) => Send(new GC2GS_004_023_ReqRefreshIconBgk(iconBgkId));

    [Handles]
    internal static void OnLevelUp(GS2GC_004_004_RetLevelUp msg) => CenterTip.Show("#1_up_success");

    /// <summary>
    /// The body is empty because the attribute names the window message to send.
    /// </summary>
    [Handles(OnError = true, Then = WinMsgType.ON_SWITCH_FLAG)]
    internal static void OnParamSet(GS2GC_004_008_RetSetParam msg) { }
}
