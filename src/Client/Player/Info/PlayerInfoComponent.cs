namespace Client.Player;

/// <summary>The player's name, rank, VIP level and looks.</summary>
[PlayerComponent(EPlayerCompType.BASIC_INFO, "playerInfoComp", EPlayerCompType.RESOURCE)]
public sealed partial class PlayerInfoComponent : _AZRBasicPlayerComponent
{
    const long VipRewards = 10061, LevelUp = 10083;

    /// <summary>What the start, the rank and the VIP level have added to the player's properties.</summary>
    readonly PlayerPropertyModifier?[] _bonuses = new PlayerPropertyModifier?[3];
    int _lastLevel;

    public PlayerInfo playerInfo { get; } = new();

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

    /// <summary>The rank at the last call, so that each change is told once.</summary>
    public int getPlayerLastLevel()
    {
        var last = _lastLevel;
        _lastLevel = (int)playerInfo[EPlayerParam.LEVEL];
        return last;
    }

    protected override void _dealInit() => ZRGSClientListener.sendMsgByLog(new GC2GS_002_001_ReqPlayerInfo());

    protected override void _onInitDone()
    {
        getPlayerLastLevel();
        playerInfo.onPlayerParamChanged += (param, _, _) =>
        {
            if (param == EPlayerParam.LEVEL)
                Refresh();
        };
    }

    protected override void _discard() => playerInfo.clear();

    [Handles]
    public void init(GS2GC_002_001_RetPlayerInfo msg)
    {
        GameSetting.instance.setCurrentAccountId(msg.accountId ?? "");
        playerInfo.setData(msg);
        RewardedVipLvl = msg.rewardedVipLvl;
        Refresh();
        setInitDone();
        CheckVersion(msg.refdataVersion ?? "");
    }

    [Handles]
    public void updatePlayerParam(GS2GC_004_054_OnPlayerParamUpdated msg) => playerInfo.updatePlayerParam(msg.index, msg.paramValue);

    [Handles]
    public void retChgName(GS2GC_004_055_OnPlayerNameUpdated msg) => retChgName(msg.playerName);

    public void retChgName(string? newName)
    {
        if (newName == null)
            return;
        ZRPlayer.instance.setPlayerName(newName);
        CenterTip.Show("#1_player_rename_suc");
        onNameChg?.Invoke(newName);
    }

    /// <summary>Exchanges the bonuses of the former rank and VIP level for those of now, and lights what can be done.</summary>
    void Refresh()
    {
        var vipLevel = getVipLevel();
        Grant(0, Tables.general?.player_property);
        Grant(1, playerInfo.curLevelRef?.player_property);
        Grant(2, Tables.vipRefCore.getRef(vipLevel)?.player_property);
        var rewards = 0;
        Tables.vipRefCore.dealAllRef(row =>
        {
            if (row.is_show && row.vip_lvl <= vipLevel && !isGetVipReward((int)row.vip_lvl))
                rewards++;
        });
        RefdataRedTipMgr.instance.setCountByRefRedTipId(VipRewards, rewards);
        var canRise = playerInfo.nextLevelRef?.exp <= PlayerResourceComponent.instance.getValue(ECurrency.EXP);
        RefdataRedTipMgr.instance.setCountByRefRedTipId(LevelUp, canRise ? 1 : 0);

        void Grant(int slot, PlayerPropertyModifier? bonus)
        {
            playerPropertyContainer.removeModifier(_bonuses[slot]);
            playerPropertyContainer.addModifier(_bonuses[slot] = bonus);
        }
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
    }

    static void CheckVersion(string server)
    {
        var own = Tables.general?.refdata_version ?? "";
        if (own == server)
            return;
        Log.Error($"refdata数据版本不一致[{own}]:[{server}]");
        var texts = TextTranslate.instance;
        MesMgr.instance.showOneBtnMes(texts.getLanguage("#1_refdata_version_err"), texts.getLanguage("#1_ok"));
    }
}
