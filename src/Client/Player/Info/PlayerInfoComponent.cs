namespace Client.Player;

/// <summary>The player's name, rank, VIP level and looks.</summary>
[PlayerComponent(EPlayerCompType.BASIC_INFO, "playerInfoComp", EPlayerCompType.RESOURCE)]
public sealed partial class PlayerInfoComponent : _AZRBasicPlayerComponent
{
    const long DaySeconds = 86_400;

    /// <summary>What the start, the rank and the VIP level have added to the player's properties.</summary>
    readonly PlayerPropertyModifier?[] _bonuses = new PlayerPropertyModifier?[3];
    LevelSetting _levels = new(0);
    long _today;
    double _dayEnd;

    public PlayerInfo playerInfo { get; } = new();
    public UsServerInfo usInfo { get; } = new();

    /// <summary>Told the new name, also when the server repeats it.</summary>
    public Action<string>? onNameChg { get; set; }

    /// <summary>A bit for each VIP level whose reward was taken.</summary>
    public long RewardedVipLvl { get; private set; }

    public override PlayerPropertyContainer playerPropertyContainer => playerInfo.playerPropertyContainer;

    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    public override long getValue(EPlayerValueType type) => type switch
    {
        EPlayerValueType.LVL => playerInfo[EPlayerParam.LEVEL],
        EPlayerValueType.VIP_LVL => getVipLevel(),
        EPlayerValueType.STR => playerInfo.bpcPropContaine.getValue(EBasicAttr.STR),
        EPlayerValueType.INT => playerInfo.bpcPropContaine.getValue(EBasicAttr.INT),
        EPlayerValueType.POL => playerInfo.bpcPropContaine.getValue(EBasicAttr.POL),
        EPlayerValueType.CHM => playerInfo.bpcPropContaine.getValue(EBasicAttr.CHM),
        _ => 0
    };

    public long getVipLevel() => getVipLevelByExp(PlayerResourceComponent.instance.getValue(ECurrency.VIP_EXP));

    public static long getVipLevelByExp(long exp)
    {
        var level = 0L;
        Tables.vipRefCore.dealAllRef(row =>
        {
            if (row.vip_exp <= exp)
                level = Math.Max(level, row.vip_lvl);
        });
        return level;
    }

    public bool isGetVipReward(int vipLevel) => (RewardedVipLvl >> vipLevel & 1) != 0;

    /// <summary>The player has risen since the last call of <see cref="getPlayerLastLevel"/>, perhaps before the game was closed.</summary>
    public bool HasNewLevel => _levels.Told > 0 && _levels.Told < playerInfo[EPlayerParam.LEVEL];

    /// <summary>The rank at the last call, so that each change is told once.</summary>
    public int getPlayerLastLevel()
    {
        var last = _levels.Told;
        _levels.Tell((int)playerInfo[EPlayerParam.LEVEL]);
        return last;
    }

    /// <summary>The player hasn't heard of what came after that level yet.</summary>
    public void TellAgainFrom(int level) => _levels.Tell(level);

    /// <summary>When the server's day began, in milliseconds since 1970.</summary>
    public long getTodayServerTime() => _today;

    protected override void _dealInit()
    {
        reqShieldList();
        reqPlayerInfo();
        reqAccuntBindInfo();
    }

    protected override void _onInitDone()
    {
        reqGearList();
        reqFashionList();
        reqSceneList();
        reqMedalList();
        reqIconBgkList();
        reqIconList();
        _levels = new LevelSetting(playerInfo.CID);
        _levels.init();
        // Who comes from another device has been told there. One who is lower than before is in a new world.
        if (!HasNewLevel)
            getPlayerLastLevel();
        scope.Every(1, () =>
        {
            CheckLooks();
            CheckDay();
        });
        playerInfo.onPlayerParamChanged += (param, _, level) =>
        {
            if (param != EPlayerParam.LEVEL)
                return;
            Refresh();
            if (level == 2)
                QXSDKMgr.instance.doMonitor("af_level_2", new { isRepeat = false, role_id = $"{playerInfo.CID}", level_value = "2" });
        };
    }

    protected override void _discard() => playerInfo.clear();

    [Handles]
    internal void init(GS2GC_002_001_RetPlayerInfo msg)
    {
        Debug.Trace($"002_001返回 登录 获取玩家信息成功 成功！");
        GameSetting.instance.setCurrentAccountId(msg.accountId ?? "");
        usInfo.setInfo(msg.usInfo);
        playerInfo.setData(msg);
        RewardedVipLvl = msg.rewardedVipLvl;
        PrivateSetting = _savedSetting = msg.privateSetting;
        _today = msg.todayZeroTimeMs;
        _dayEnd = Time.Real + msg.leftNextZeroTimeMs / 1000.0;
        Refresh();
        setInitDone();
        CheckVersion(msg.refdataVersion ?? "");
    }

    [Handles(Then = WinMsgType.ON_GAIN_VIP_REWARD)]
    internal void retGainVipReward(GS2GC_004_010_RetGainVipReward msg)
    {
        RewardedVipLvl = msg.rewardedVipLvl;
        Refresh();
    }

    [Handles]
    internal void updateAttrs(GS2GC_004_058_OnPlayerAttrChged msg) => playerInfo.updateAttrs(msg.attrs);

    [Handles]
    internal void updatePlayerParam(GS2GC_004_054_OnPlayerParamUpdated msg) => playerInfo.updatePlayerParam(msg.index, msg.paramValue);

    [Handles]
    internal void retChgName(GS2GC_004_005_RetChgName msg) => retChgName(msg.cname);

    [Handles]
    internal void retChgName(GS2GC_004_055_OnPlayerNameUpdated msg) => retChgName(msg.playerName);

    public void retChgName(string? newName)
    {
        if (newName == null)
            return;
        // Who had none enters the realm, and needs no word of it.
        var isFirst = playerInfo.PlayerName == "";
        ZRPlayer.instance.setPlayerName(newName);
        if (!isFirst)
            CenterTip.Show("#1_player_rename_suc");
        onNameChg?.Invoke(newName);
    }

    [Badge(10061)]
    int VipRewardsDue => Tables.vipRefCore.makeNewAllRefList()
        .Count(row => row.is_show && row.vip_lvl <= getVipLevel() && !isGetVipReward((int)row.vip_lvl));

    [Badge(10083, WinMsgType.ON_PLAYER_RES_CHANGE)]
    bool CanRise => playerInfo.nextLevelRef?.exp <= PlayerResourceComponent.instance.getValue(ECurrency.EXP);

    /// <summary>Exchanges the bonuses of the former rank and VIP level for those of now, and lights what can be done.</summary>
    void Refresh()
    {
        var vipLevel = getVipLevel();
        Grant(0, Tables.general?.player_property);
        Grant(1, playerInfo.curLevelRef?.player_property);
        Grant(2, Tables.vipRefCore.getRef(vipLevel)?.player_property);
        RefreshBadges();

        void Grant(int slot, PlayerPropertyModifier? bonus)
        {
            playerPropertyContainer.removeModifier(_bonuses[slot]);
            _bonuses[slot] = bonus;
            playerPropertyContainer.addModifier(bonus);
        }
    }

    /// <summary>More than one day has passed if the machine slept.</summary>
    void CheckDay()
    {
        if (Time.Real < _dayEnd)
            return;
        var days = (long)((Time.Real - _dayEnd) / DaySeconds) + 1;
        _dayEnd += days * DaySeconds;
        _today += days * DaySeconds * 1000;
        WinMsg.SendMsg(WinMsgType.ON_AFTER_A_DAY);
    }

    [Listen(WinMsgType.ON_PLAYER_RES_CHANGE)]
    void _onResUpdate(ECurrency type, long oldCount, long newCount)
    {
        if (!isInitSuc || type is not (ECurrency.EXP or ECurrency.VIP_EXP))
            return;
        Refresh();
        var (old, now) = (getVipLevelByExp(oldCount), getVipLevelByExp(newCount));
        if (type == ECurrency.EXP || old == now)
            return;
        WinMsg.SendMsg(WinMsgType.ON_VIP_LEVEL_CHANGE, old, now);
        WinMsg.SendMsg(WinMsgType.CUSTOM_RELOAD);
        AnnounceVipLevel(old, now);
    }

    static partial void AnnounceVipLevel(long old, long now);

    static void CheckVersion(string server)
    {
        var own = Tables.general?.refdata_version ?? "";
        if (own == server)
            return;
        Log.Error($"refdata数据版本不一致[{own}]:[{server}]");
        Alert.Show("#1_refdata_version_err");
    }
}
