namespace Client.Player;

/// <summary>A player as others see them, at one moment.</summary>
public sealed class PlayerSimpleInfo : _IPlayerBaseInfo
{
    /// <summary>Somebody else, as the server tells of them.</summary>
    public PlayerSimpleInfo(Common_OtherPlayerInfo other)
    {
        (cid, name, level, vipLevel, feats) = (other.cid, other.name ?? "", other.lvl, other.vipLvl, other.feats);
        (allianceName, allianceId, intimacy, nationPower) = (other.allianceName ?? "", other.allianceId, other.intimacy, other.nationPower);
        (strSum, intSum, polSum, chmSum, heroNum, consortNum) = (other.strSum, other.intSum, other.polSum, other.chmSum, other.heroSum, other.consortSum);
        (actorId, iconId, iconBgkId, chapterId, chapterPointId) = (other.actorId, other.iconId, other.iconBgkId, other.chapterId, other.chapterPointId);
        (GearId, GearLevel, FashionId, usTypeId, privateData) = (other.gearId, other.gearLevel, other.fashionId, other.usTypeId, other.privateSetting);
        gearInfoList = [.. (other.gearListData?.gearList ?? []).Select(static gear => new GearInfo(gear))
            .OrderByDescending(static gear => gear.Quality).ThenByDescending(static gear => gear.Level).ThenBy(static gear => gear.GearId)];
    }

    /// <summary>The player who is logged in.</summary>
    public PlayerSimpleInfo(PlayerInfo info)
    {
        var player = ZRPlayer.instance;
        var own = (_IPlayerBaseInfo)player;
        (cid, name, level, vipLevel, feats) = (own.cid, own.name, own.level, own.vipLevel, own.feats);
        (allianceName, allianceId, intimacy, nationPower) = (own.allianceName, own.allianceId, own.intimacy, own.nationPower);
        (strSum, intSum, polSum, chmSum, heroNum, consortNum) = (own.strSum, own.intSum, own.polSum, own.chmSum, own.heroNum, own.consortNum);
        (actorId, iconId, iconBgkId) = (player.actorId, info.curIconRef?.id ?? 0, info.curIconBgkRef?.id ?? 0);
        (chapterId, chapterPointId) = (own.chapterId, own.chapterPointId);
        (GearId, FashionId, privateData) = (info[EPlayerParam.GEAR], info[EPlayerParam.FASHIONID], player.playerInfoComp.PrivateSetting);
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
