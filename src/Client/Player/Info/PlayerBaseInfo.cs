namespace Client.Player;

/// <summary>Who the player is, and the figures that the server keeps of them.</summary>
public class PlayerBaseInfo
{
    public static readonly int g_PlayerParamTypeCount = Enum.GetValues<EPlayerParam>().Length;

    readonly long[] _params = new long[g_PlayerParamTypeCount];

    public long CID { get; protected set; }
    public string AccountId { get; protected set; } = "";
    public int ServerId { get; protected set; }
    public int PhysicalServerID { get; protected set; }
    public string ServerName { get; protected set; } = "";
    public string PlayerName { get; protected set; } = "";

    /// <summary>What the rank, the VIP level and the like add to the player's properties.</summary>
    public PlayerPropertyContainer playerPropertyContainer { get; } = new();

    /// <summary>The player's four attributes.</summary>
    public BasicPropertyContainer bpcPropContaine { get; } = new();

    /// <summary>The face; null for none.</summary>
    public PlayerIconRefObj? curIconRef => Tables.playerIconCore.getRef(this[EPlayerParam.ICON]);

    /// <summary>The picture of the face. The default one is that of the player's figure.</summary>
    public GSpriteIndex? curIcon => curIconRef is { icon_type: EPlayerIconType.DEFAULT }
        ? Tables.playerInitImageCore.getRef(this[EPlayerParam.PLAYER_CHAR_ID])?.icon
        : curIconRef?.spt_icon;

    /// <summary>The frame around it; the usual one for who has chosen none.</summary>
    public PlayerIconBgkRefObj? curIconBgkRef => Tables.playerIconBgkCore.getRef(this[EPlayerParam.ICON_BGK]) ?? DefaultFrame;
    public GSpriteIndex? curIconBgk => curIconBgkRef?.spt_icon;
    public GSpriteIndex? defaultIconBgk => DefaultFrame?.spt_icon;

    protected static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    static PlayerIconBgkRefObj? DefaultFrame => Tables.playerIconBgkCore.getRef(Tables.general?.default_player_icon_bgk ?? 0);

    /// <summary>0 for what nobody has told.</summary>
    public long this[EPlayerParam param]
    {
        get => Has((int)param) ? _params[(int)param] : 0;
        protected set => _params[(int)param] = value;
    }

    public long getValue(EPlayerParam param) => this[param];

    public virtual void clear()
    {
        Array.Clear(_params);
        CID = 0;
        ServerId = 0;
        AccountId = "";
        ServerName = "";
        PlayerName = "";
    }

    public virtual void updateAttrs(List<long>? attrs)
    {
        for (var i = 0; i < attrs?.Count; i++)
            bpcPropContaine.setValue(i, attrs[i]);
    }

    protected static bool Has(int param) => (uint)param < g_PlayerParamTypeCount;
}
