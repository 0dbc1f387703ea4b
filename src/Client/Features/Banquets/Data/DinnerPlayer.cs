/*
 * Turns the server's records of hosts, guests and troublemakers into one base record that lists,
 * heads and private chat can show. The base takes plain values through its constructor, while the
 * derived records here keep their message as Told and read the rest from it when asked. Icons and
 * ways of joining are looked up in the Refs tables by id, and the lookups allow for a missing
 * entry.
 */
using Client.Features.Chat;
using Client.Features.Social;
using static Client.Features.Banquets.GGUIWndDinnerUtil;

namespace Client.Features.Banquets;

public interface _IDinnerApplyFriendPlayerShow
{
    long cId { get; }
    string cname { get; }
    GSpriteIndex? icon { get; }
    GSpriteIndex? iconBg { get; }
    string alliance { get; }
    string joinDate { get; }
    long nationPower { get; }
    int vipLevel { get; }

    bool isFriend();
}

public interface _IDinnerPrivateChatPlayer
{
    long cId { get; }
    string cname { get; }
    long iconId { get; }
    long iconBgId { get; }
    int vipLevel { get; }
    int serverId { get; }
    bool isUnread { get; }
    long level { get; }
    long gearId { get; }
    int gearLevel { get; }

    /// <summary>
    /// A default interface method, so a DinnerPlayer must be seen as _IDinnerPrivateChatPlayer to
    /// call it. The values are passed by position and must keep the order of Common_ChatUserInfo.
    /// </summary>
    ChatMsgPlayerInfo ToPartner() =>
        new(new Common_ChatUserInfo(cId, cname, iconId, iconBgId, vipLevel, serverId, isUnread, level, gearId, gearLevel));
}

/// <summary>Somebody at a banquet.</summary>
public abstract record DinnerPlayer(
    long cId, string cname, long iconId, long iconBgId, string alliance,
    long nationPower, int vipLevel, long level = 0, long gearId = 0, int gearLevel = 0)
    : _IDinnerApplyFriendPlayerShow, _IDinnerPrivateChatPlayer
{
    public GSpriteIndex? icon => Refs.playerIconCore.getRef(iconId)?.spt_icon;
    public GSpriteIndex? iconBg => Refs.playerIconBgkCore.getRef(iconBgId)?.spt_icon;
    /// <summary>
    /// Empty unless a derived record knows when its player came, as DinnerJoinerInfo does.
    /// </summary>
    public virtual string joinDate => "";
    public int serverId => ZRGCommon.getServerIdByCId(cId);
    public bool isUnread => false;
    public bool IsMe => cId == ZRPlayer.instance.cid;

    public bool isFriend() => PlayerFriendComponent.instance.isFriend(cId);
    public void ShowIn(GGUIWndPlayerIcon head) => head.setPlayerInfo(iconId, iconBgId, vipLevel);
}

public sealed record DinnerOwnerInfo(Common_DinnerOwnerInfo Told)
    : DinnerPlayer(
        Told.cid, Told.cname, Told.iconId, Told.iconBgkId, Told.allianceName,
        Told.nationPower, Told.vipLvl, Told.lvl, Told.gearId, Told.gearLvl)
{
    public long allianceId => Told.allianceId;
    /// <summary>
    /// Without the test for 0, a host and a player who both have no alliance would count as allies.
    /// </summary>
    public bool IsAlly => allianceId != 0 && allianceId == ZRPlayer.instance.allianceId;

    public static List<DinnerOwnerInfo> AllOf(List<Common_DinnerOwnerInfo> told) => told.ConvertAll(static one => new DinnerOwnerInfo(one));
}

public sealed record DinnerJoinerInfo(Common_DinnerJoinerInfo Told, long LuckyCId = 0)
    : DinnerPlayer(
        Told.cid,
        Told.cname,
        Told.iconId,
        Told.iconBgkId,
        Told.allianceName,
        Told.nationPower,
        Told.vipLvl,
        Told.lvl,
        Told.gearId,
        Told.gearLvl),
        IComparable<DinnerJoinerInfo>
{
    public int seatIndex => Told.seatIdx;
    public long joinMs => Told.joinMs;
    public DinnerJoinRefObj? joinRefObj => Refs.dinnerJoinRefCore.getRef(Told.joinId);
    /// <summary>
    /// An unknown join id gives NONE, so such a guest does not count as a troublemaker.
    /// </summary>
    public EDinnerJoinType JoinType => joinRefObj?.join_type ?? EDinnerJoinType.NONE;
    public bool IsTrouble => JoinType == EDinnerJoinType.TROUBLE;
    /// <summary>
    /// Due to a guest who did not come for trouble and has not played yet. DinnerInfo.updateInfo
    /// reads this for the player's own seat to set IsGameDue.
    /// </summary>
    public bool HasGame => !IsTrouble && Told.playCount == 0;
    /// <summary>
    /// LuckyCId stays 0 unless a settlement passes it in, and the lower bound keeps that 0 from
    /// matching anybody.
    /// </summary>
    public bool isLuckyPlayer => LuckyCId >= 1 && LuckyCId == cId;
    public override string joinDate => TimeUtil.DateTime2StringMDHM(TimeUtil.FromUTCMilliseconds(joinMs));

    /// <summary>How they came, in words.</summary>
    public string Deed => joinRefObj is { } way ? Text(way.join_record_desc, way.join_record_desc_args) : "";

    /// <summary>They hold a banquet of their own.</summary>
    public bool hasDinner { get; set; }

    /// <summary>The latest first.</summary>
    public int CompareTo(DinnerJoinerInfo? other) => other?.joinMs.CompareTo(joinMs) ?? -1;
}

/// <summary>Somebody who made trouble at a banquet of the player.</summary>
public sealed record DinnerRecordPlayer(Common_DinnerRecordPlayerInfo Told)
    : DinnerPlayer(Told.cid, Told.cname, Told.iconId, Told.iconBgkId, Told.allianceName, Told.nationPower, Told.vipLvl), _IDinnerDateShow
{
    /// <summary>The one that they hold now; 0 for none.</summary>
    public long dinnerId => Told.curDinnerId;

    public DinnerJoinRefObj? joinRefObj => Refs.dinnerJoinRefCore.getRef(Told.joinId);
    /// <summary>
    /// The moment of joining, not of opening. recordDate and recordTime of _IDinnerDateShow make
    /// their texts from it.
    /// </summary>
    public long DateMs => Told.joinMs;
}
