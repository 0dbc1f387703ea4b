namespace Client.Player;

// What others may see of the player, whom the player doesn't want to hear, the bound account and the steps of merit.
partial class PlayerInfoComponent
{
    readonly List<Common_ShieldPlayer> _shielded = [];
    long _savedSetting;
    bool _hasBind, _hasTakeReward;

    /// <summary>A bit for each thing that others may not see.</summary>
    public long PrivateSetting { get; private set; }

    /// <summary>0 for none.</summary>
    public long lastDrawFeatStepReward { get; private set; }

    public bool isPrivateSettingActivate(int type) => (PrivateSetting >> type & 1) != 0;

    /// <summary>Others see the change once it is saved.</summary>
    public void setPrivateSettingActivate(int type, bool isActivate) =>
        PrivateSetting = isActivate ? PrivateSetting | 1L << type : PrivateSetting & ~(1L << type);

    public void savePrivateSetting() => reqSetPrivateSetting(PrivateSetting);
    public void reqSetPrivateSetting(long settingByte) => Send(new GC2GS_004_020_ReqSetPrivateSetting(settingByte));

    public void reqShieldList() => Send(new GC2GS_037_001_ReqShieldList());
    public Task<bool> reqShieldPlayer(long cid) => Ask(new GC2GS_037_002_ReqShieldPlayer(cid));
    public Task<bool> reqRemoveShield(long cid) => Ask(new GC2GS_037_003_ReqRemoveShield(cid));
    public long getShieldPlayerCount() => _shielded.Count;

    /// <summary>Whether the player doesn't want to hear of them.</summary>
    public bool checkPlayerShield(long cid) => _shielded.Exists(one => one.cid == cid);

    /// <summary>Fills the list with them.</summary>
    public void addRangeShieldPlayerList(List<Common_ShieldPlayer> list)
    {
        list.Clear();
        list.AddRange(_shielded);
    }

    /// <param name="stateId">1: the account is bound to one of a platform; 2: the reward for that has been taken; 3: there
    /// is nothing to bind it to.</param>
    public bool isBind(long stateId) => stateId switch
    {
        1 => _hasBind,
        2 => _hasTakeReward,
        3 => CDNConfigMgr.instance.cdnLoginConfig.loginTypeList?.Exists(static type => type != CDNConfigMgr.Device) != true,
        _ => false
    };

    public void reqAccuntBindInfo() => Send(new GC2GS_004_016_ReqAccuntBindInfo());
    public void reqTakeBindReward() => Send(new GC2GS_004_015_ReqTakeBindReward());

    /// <summary>The account has been bound just now.</summary>
    public void bindSucceed()
    {
        _hasBind = true;
        WinMsg.SendMsg(WinMsgType.ON_BIND_SUCCEED);
    }

    /// <summary>The next step whose reward can be taken; 0 after the last.</summary>
    public long getCurFeatStepReward()
    {
        var steps = Tables.playerFeatsRewardRefCore.refList;
        return steps.ElementAtOrDefault(steps.FindIndex(step => step.id == lastDrawFeatStepReward) + 1)?.id ?? 0;
    }

    public void reqGainFeatStepReward(long id) => Send(new GC2GS_004_021_ReqGainFeatStepReward(id));

    [Handles(OnError = true)]
    internal void OnSettingSaved(GS2GC_004_020_RetSetPrivateSetting msg)
    {
        if (msg.errCode == 0)
            _savedSetting = PrivateSetting;
        else
            PrivateSetting = _savedSetting;
    }

    [Handles(Then = WinMsgType.ON_GET_SHIELD_LIST)]
    internal void retShieldList(GS2GC_037_001_RetShieldList msg)
    {
        _shielded.Clear();
        _shielded.AddRange(msg.shieldList);
    }

    [Handles(Then = WinMsgType.ON_REMOVE_SHIELD)]
    internal void onRemoveShield(GS2GC_037_050_OnRemoveShield msg) => _shielded.RemoveAll(one => one.cid == msg.cid);

    [Handles(Then = WinMsgType.ON_ADD_SHIELD)]
    internal void onAddShield(GS2GC_037_051_OnAddShield msg) => _shielded.Add(msg.shieldItem);

    [Handles]
    internal void retGetBindInfo(GS2GC_004_016_RetAccountBindInfo msg)
    {
        _hasBind = msg.hasBind;
        _hasTakeReward = msg.hasTakeReward;
    }

    [Handles(Then = WinMsgType.ON_BIND_TAKEREWARD)]
    internal void retGetBindReward(GS2GC_004_015_RetTakeBindReward msg)
    {
        _hasTakeReward = true;
        WinMsg.SendMsg(WinMsgType.CUSTOM_RELOAD);
    }

    [Handles]
    internal void retMedalList(GS2GC_002_044_RetMedalList msg) => lastDrawFeatStepReward = msg.lastDrawFeatStepReward;

    [Handles]
    internal void onFeatStepRewardChg(GS2GC_004_072_OnFeatStepRewardChg msg)
    {
        lastDrawFeatStepReward = msg.refId;
        WinMsg.SendMsg(WinMsgType.ON_LAST_DRAW_FEAT_STEP_CHANGE, msg.refId);
    }

    [Handles(Then = WinMsgType.ON_GAIN_FEAT_STEP_REWARD)]
    internal static void retGainFeatStepReward(GS2GC_004_021_RetGainFeatStepReward msg) { }
}
