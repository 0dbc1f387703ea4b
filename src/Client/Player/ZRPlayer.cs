namespace Client.Player;

/// <summary>The player who is logged in. Each feature adds its component, and what that knows to answer conditions.</summary>
public sealed partial class ZRPlayer : IPlayerState, _IPlayerBaseInfo
{
    static readonly Static<ZRPlayer> s_instance = new(static () => new());

    readonly _AZRBasicPlayerComponent[] _components;
    readonly Scope _scope = new();

    public ZRPlayer()
    {
        _components = Components();
        foreach (var component in _components)
        {
            compMgr.regComp(component);
            if (component.playerPropertyContainer is { } properties)
                playerPropertyMgr.regPropertyContainer(properties);
        }
        playerPropertyMgr.initProperties();
        _scope.EveryFrame(playerPropertyMgr.calculateChgProperties);
    }

    public static ZRPlayer instance => s_instance.Value;

    public ZRPlayerComponentMgr compMgr { get; } = new();

    /// <summary>The player's properties, summed up over what all components add. They move once a frame.</summary>
    public PlayerPropertyMgr playerPropertyMgr { get; } = new();

    /// <summary>For conditions, formulas and effects that are about this player.</summary>
    public PlayerContext context => field ??= new PlayerContext(this, GRefdataCoreMgr.instance, Declared.Registry)
    {
        Watcher = PlayerExpressions.Trace,
    };

    public PlayerInfo playerInfo => playerInfoComp.playerInfo;
    public UsServerInfo usInfo => playerInfoComp.usInfo;
    public long cid => playerInfo.CID;
    public string name => playerInfo.PlayerName;

    /// <summary>1 before the login.</summary>
    public int level => (int)(playerInfo.curLevelRef?.lv ?? 1);
    public int vipLevel => (int)playerInfoComp.getVipLevel();
    public long nationPower => playerInfo[EPlayerParam.NATION_POWER];

    /// <summary>The figure that was chosen with the name; 0 for who has none yet.</summary>
    public long actorId => playerInfo[EPlayerParam.PLAYER_CHAR_ID];
    public long feats => rescourceComp.getValue(ECurrency.FEATS);
    public long strSum => getValue(EPlayerValueType.STR);
    public long intSum => getValue(EPlayerValueType.INT);
    public long polSum => getValue(EPlayerValueType.POL);
    public long chmSum => getValue(EPlayerValueType.CHM);
    public int heroNum => (int)getValue(EPlayerValueType.HERO_COUNT);
    public int consortNum => (int)getValue(EPlayerValueType.CONSORT_COUNT);

    /// <summary>Begins anew, for another login.</summary>
    public static void resetZRPlayer()
    {
        if (s_instance.Exists)
            instance.discard();
        s_instance.Use(new ZRPlayer());
    }

    public void discard()
    {
        _scope.End();
        compMgr.discard();
    }

    /// <summary>Of features that aren't there it is 0.</summary>
    public long getValue(EPlayerValueType type)
    {
        var sum = 0L;
        foreach (var component in _components)
            sum += component.getValue(type);
        return sum;
    }

    public bool isPlayerSelf(long id) => id == cid;

    public void setPlayerName(string name)
    {
        if (playerInfo.setPlayerName(name))
            WinMsg.SendMsg(WinMsgType.ON_PLAYER_NAME_CHANGE, playerInfo);
    }

    long IPlayerState.Value(EPlayerValueType type) => getValue(type);
    long IPlayerState.Param(EPlayerParam param) => playerInfo[param];
    long IPlayerState.Property(EPlayerPropertyType property) => playerPropertyMgr.getValue(property);

    bool IPlayerState.IsBound(long reward) => playerInfoComp.isBind(reward);

    long? IPlayerState.Counter(ECounterValueType type, long id)
    {
        foreach (var component in _components)
            if (component.getCounter(type, id) is { } count)
                return count;
        return null;
    }

    long IPlayerState.Held(EItemType type, long id)
    {
        var sum = 0L;
        foreach (var component in _components)
            sum += component.getItemCount(type, id);
        return sum;
    }
}
