namespace Client.Features.Chat;

/// <summary>
/// Who wrote a line, or with whom the player talks. Lists of other features make one from a
/// <see cref="Common_ChatUserInfo"/>.
/// </summary>
public sealed class ChatMsgPlayerInfo
{
    Common_ChatUserInfo _user = new();

    public ChatMsgPlayerInfo(Common_ChatUserInfo? user) => updateInfo(user);

    public ChatMsgPlayerInfo(PlayerSimpleInfo one) : this(
        new Common_ChatUserInfo(
            one.cid, one.name, one.iconId, one.iconBgkId, one.vipLevel,
            ZRGCommon.getServerIdByCId(one.cid), false, one.level, one.GearId, one.GearLevel))
    {
    }

    /// <summary>The player as they are now.</summary>
    public static ChatMsgPlayerInfo Self => new(new PlayerSimpleInfo(ZRPlayer.instance.playerInfo));

    public long cid => _user.cid;
    public string name => (_user.cname ?? "").InWords();
    public long iconId => _user.icon;
    public long iconBgId => _user.iconBgk != 0 ? _user.iconBgk : GRefdataCoreMgr.instance.general?.default_player_icon_bgk ?? 0;
    public int vipLevel => _user.vipLvl;
    public int serverId => _user.serverId;
    public long level => _user.lvl;
    public long gearId => _user.gearId;
    public int gearLevel => _user.gearLvl;

    /// <summary>Of a partner: the conversation has lines that the player hasn't seen.</summary>
    public bool unread => _user.unread;

    public void updateInfo(Common_ChatUserInfo? user) => _user = user == null ? _user : Copy(user);
    public void setUnread(bool value) => _user.unread = value;
    public Common_ChatUserInfo toChatUserInfo() => Copy(_user);

    static Common_ChatUserInfo Copy(Common_ChatUserInfo user) =>
        new(user.cid, user.cname, user.icon, user.iconBgk, user.vipLvl, user.serverId, user.unread, user.lvl, user.gearId, user.gearLvl);

    [Sample] internal static ChatMsgPlayerInfo Sample() => new(new Common_ChatUserInfo(70001, "Shen Yunxi", 1, 1, 3, 1, false, 24, 1, 1));
}
