/*
 * Wraps the server's record of one player so that the lists of friends, applicants and blocked
 * players share one type. The properties read through to whichever record is held, so setData
 * changes what a row shows while the object keeps its place in its list. ToPartner turns the same
 * data into the form a private chat is opened with.
 */
using Client.Features.Chat;

namespace Client.Features.Social;

/// <summary>Somebody among the friends, the applicants or the blocked.</summary>
public sealed class FriendInfo(Common_FriendBaseInfo info)
{
    Common_FriendBaseInfo _info = info;

    public long cid => _info.cid;
    public string name => _info.name;
    public long icon => _info.icon;
    public long iconBkg => _info.iconBkg;
    public int vipLevel => _info.vipLevel;
    public long nationPower => _info.nationPower;
    public string guildName => _info.guildName;

    /// <summary>Seconds since they left; 0 while they are online.</summary>
    public int lastLogoutTime => _info.lastLogoutTime;

    /// <summary>
    /// Written into the held record, so a mark cleared here can come back with the next setData.
    /// </summary>
    public bool isNew { get => _info.isNew; set => _info.isNew = value; }
    public long level => _info.lvl;
    public long gearId => _info.gearId;
    public int gearLevel => _info.gearLvl;

    /// <summary>Those who are online first, then by power.</summary>
    public static int sortByOfflineTime(FriendInfo a, FriendInfo b) =>
        (a.lastLogoutTime != 0, b.nationPower).CompareTo((b.lastLogoutTime != 0, a.nationPower));

    /// <summary>
    /// The server id is the player's own, as the record is not asked for one.
    /// </summary>
    public ChatMsgPlayerInfo ToPartner(bool isUnread = false) =>
        new(
            new Common_ChatUserInfo(
                cid, name, icon, iconBkg, vipLevel, ZRPlayer.instance.playerInfo.ServerId, isUnread, level, gearId, gearLevel));

    public void setData(Common_FriendBaseInfo data) => _info = data;
}
