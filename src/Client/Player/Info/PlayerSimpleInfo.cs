/*
 * Copies what a window shows of a player into read-only properties, so that somebody else and the
 * logged-in player can be shown by the same code. One constructor reads a server message, the
 * other gathers the values from ZRPlayer, PlayerInfo and PlayerInfoComponent. Later changes of the
 * player don't reach an existing object; a new one has to be built.
 */
namespace Client.Player;

/// <summary>A player as others see them, at one moment.</summary>
public sealed class PlayerSimpleInfo : _IPlayerBaseInfo
{
    /// <summary>Somebody else, as the server tells of them.</summary>
    public PlayerSimpleInfo(Common_OtherPlayerInfo other)
    {
        // Text that the server leaves out becomes empty here, so name and allianceName aren't
        // null.
        cid = other.cid;
        name = other.name ?? "";
        level = other.lvl;
        vipLevel = other.vipLvl;
        feats = other.feats;
        allianceName = other.allianceName ?? "";
        allianceId = other.allianceId;
        intimacy = other.intimacy;
        nationPower = other.nationPower;
        strSum = other.strSum;
        intSum = other.intSum;
        polSum = other.polSum;
        chmSum = other.chmSum;
        heroNum = other.heroSum;
        consortNum = other.consortSum;
        actorId = other.actorId;
        iconId = other.iconId;
        iconBgkId = other.iconBgkId;
        chapterId = other.chapterId;
        chapterPointId = other.chapterPointId;
        GearId = other.gearId;
        GearLevel = other.gearLevel;
        FashionId = other.fashionId;
        usTypeId = other.usTypeId;
        privateData = other.privateSetting;
        // A missing list becomes an empty one, since null is kept for the own player. Quality
        // outweighs level: quality 3 at level 1 comes before quality 2 at level 9. The lower id
        // decides between equals, which keeps the order stable from one answer to the next.
        gearInfoList = [.. (other.gearListData?.gearList ?? []).Select(static gear => new GearInfo(gear))
            .OrderByDescending(static gear => gear.Quality).ThenByDescending(static gear => gear.Level).ThenBy(static gear => gear.GearId)];
    }

    /// <summary>The player who is logged in.</summary>
    public PlayerSimpleInfo(PlayerInfo info)
    {
        // usTypeId and gearInfoList aren't set in this constructor and stay 0 and null.
        var player = ZRPlayer.instance;
        // Members with a default body in the interface, such as allianceName, can be reached only
        // through the interface type where the class doesn't declare them itself.
        var own = (_IPlayerBaseInfo)player;
        cid = own.cid;
        name = own.name;
        level = own.level;
        vipLevel = own.vipLevel;
        feats = own.feats;
        allianceName = own.allianceName;
        allianceId = own.allianceId;
        intimacy = own.intimacy;
        nationPower = own.nationPower;
        strSum = own.strSum;
        intSum = own.intSum;
        polSum = own.polSum;
        chmSum = own.chmSum;
        heroNum = own.heroNum;
        consortNum = own.consortNum;
        actorId = player.actorId;
        // The id is taken from the row in the tables, so an icon without a row gives 0.
        iconId = info.curIconRef?.id ?? 0;
        iconBgkId = info.curIconBgkRef?.id ?? 0;
        chapterId = own.chapterId;
        chapterPointId = own.chapterPointId;
        GearId = info[EPlayerParam.GEAR];
        FashionId = info[EPlayerParam.FASHIONID];
        // Holds switches that were changed but not saved yet, as setPrivateSettingActivate alters
        // the mask at once.
        privateData = player.playerInfoComp.PrivateSetting;
        // Reads the GearId property, so it has to come after its assignment above.
        GearLevel = (int)player.playerInfoComp.getGearLevelById(GearId);
    }

    public long cid { get; }
    public string name { get; }
    public int level { get; }
    public int vipLevel { get; }
    public string allianceName { get; }
    public long allianceId { get; }
    public long intimacy { get; }
    public long nationPower { get; }
    public long strSum { get; }
    public long intSum { get; }
    public long polSum { get; }
    public long chmSum { get; }
    public int heroNum { get; }
    public int consortNum { get; }
    public long chapterId { get; }
    public long chapterPointId { get; }
    public long feats { get; }
    public long actorId { get; }
    public long iconId { get; }
    public long iconBgkId { get; }
    public long GearId { get; }
    public int GearLevel { get; }
    public long FashionId { get; }

    /// <summary>The kind of the other player's server.</summary>
    public int usTypeId { get; }

    /// <summary>A bit for each thing that the player doesn't show.</summary>
    public long privateData { get; }

    /// <summary>The other player's titles, the finest first; null for the own ones, which the player's record holds.</summary>
    public List<GearInfo>? gearInfoList { get; }
}
