/*
 * Holds the logged-in player's parameters, names and attributes and tells listeners about them.
 * setData takes the login message: it stores everything silently, then announces the attributes,
 * each parameter and finally the whole. Later changes come through updatePlayerParam, which tells
 * only of values that differ. Both write through Store, which refuses indexes outside the array.
 * clear also drops the listeners, so they have to be added again afterwards.
 */
namespace Client.Player;

/// <summary>The record of the player who is logged in. Whoever wants to know of changes adds a listener.</summary>
public sealed class PlayerInfo : PlayerBaseInfo
{
    /// <summary>The player's rank; null before the login.</summary>
    public PlayerLevelRefObj? curLevelRef => Tables.playerLevelMap.getRef(this[EPlayerParam.LEVEL]);

    /// <summary>Null at the highest.</summary>
    public PlayerLevelRefObj? nextLevelRef => Tables.playerLevelMap.getRef(this[EPlayerParam.LEVEL] + 1);

    /// <summary>Told the old value and the new one.</summary>
    public Action<EPlayerParam, long, long>? onPlayerParamChanged { get; set; }

    /// <summary>Told each value when the server has sent them all.</summary>
    public Action<EPlayerParam, long>? onPlayerParamInited { get; set; }
    public Action? onPlayerAllParamInited { get; set; }
    public Action? onPlayerAttrsChanged { get; set; }

    public void setData(GS2GC_002_001_RetPlayerInfo msg)
    {
        CID = msg.cid;
        AccountId = msg.accountId ?? "";
        PlayerName = msg.cname ?? "";
        // Without server details the earlier ones stay.
        if (msg.usInfo is { } server)
        {
            ServerId = server.serverId;
            PhysicalServerID = server.usTypeId;
            ServerName = server.serverName ?? "";
        }
        foreach (var param in msg.playerParams)
            Store(param.paramIndex, param.value);
        // 0 means that no face is chosen, so only another id without a row is logged; loading goes
        // on either way.
        if (curIconRef == null && this[EPlayerParam.ICON] is not 0 and var icon)
            Log.Error($"服务器下发的头像id取不到头像数据 iconId：{icon}，请检查配置数据是否最新");
        if (Tables.playerIconBgkCore.getRef(this[EPlayerParam.ICON_BGK]) == null && this[EPlayerParam.ICON_BGK] is not 0 and var frame)
            Log.Error($"服务器下发的id取不到头像背景框数据 iconBgkId：{frame}，请检查配置数据是否最新");
        updateAttrs(msg.attrs);
        // Runs only after all values are stored, so a listener can read any parameter. Those that
        // the message left out are told too, with the value held here.
        for (var param = EPlayerParam.NONE; Has((int)param); param++)
            onPlayerParamInited?.Invoke(param, this[param]);
        onPlayerAllParamInited?.Invoke();
    }

    /// <returns>False for a parameter that this client doesn't know.</returns>
    public bool updatePlayerParam(int index, long value)
    {
        if (!Has(index))
            return Store(index, value);
        var param = (EPlayerParam)index;
        var old = this[(EPlayerParam)index];
        // True means that the parameter is known, not that it changed.
        if (old == value)
            return true;
        // Stored before the listeners run, so that they read the new value here; the old one
        // reaches them only as an argument.
        Store(index, value);
        onPlayerParamChanged?.Invoke(param, old, value);
        // PlayerFuncUnlockComponent listens to this and checks again what has opened.
        WinMsg.SendMsg(WinMsgType.CUSTOM_RELOAD);
        return true;
    }

    /// <summary>
    /// Each change is announced before the next is stored, so a listener may still see old values
    /// of later entries.
    /// </summary>
    public void setPlayerParam(List<Common_PlayerParam> list) => list.ForEach(param => updatePlayerParam(param.paramIndex, param.value));

    /// <returns>Whether it is another one.</returns>
    public bool setPlayerName(string name)
    {
        if (name == PlayerName)
            return false;
        PlayerName = name;
        return true;
    }

    public override void updateAttrs(List<long>? attrs)
    {
        base.updateAttrs(attrs);
        // Told even for a null list, which changes nothing.
        onPlayerAttrsChanged?.Invoke();
    }

    public override void clear()
    {
        base.clear();
        onPlayerParamChanged = null;
        onPlayerParamInited = null;
        onPlayerAllParamInited = null;
        onPlayerAttrsChanged = null;
    }

    bool Store(int index, long value)
    {
        if (!Has(index))
        {
            Log.Warning($"玩家参数更新类型数组越界～ 数组长度：{g_PlayerParamTypeCount}，index: {index}");
            return false;
        }
        this[(EPlayerParam)index] = value;
        return true;
    }
}
