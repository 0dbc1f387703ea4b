/*
 * Keeps the client's picture of the player's alliance: the alliance itself, their position, open
 * applications, drawn boxes and the waits that limit what they may do. _dealInit asks for the
 * membership and the explorations, and CountAnswer reports the component ready once both flags are
 * set. setPosition finds the player in the member list and then renews the applicants' badge,
 * which depends on the position's rights. Forget undoes the membership. Outside an alliance,
 * queries for lists and values give empty lists and 0.
 */
namespace Client.Features.Alliance;

public enum EAlliancePositionLimitType
{
    IS_TRANSFER_ALLIANCE, IS_DISMISS_ALLIANCE, IS_CHANGE_ALLIANCE_INFO, IS_RANDOM_JOIN, IS_REVIEW_APPLY, IS_KICK,
    IS_OPEN_DUNGEON, IS_QUIT_ALLIANCE,
    IS_ENTER_ALLIANCE_MAGAGE, IS_ENTER_ALLIANCE_SACRIFICES, IS_ENTER_ALLIANCE_MEMBER, IS_ENTER_ALLIANCE_EXCHANGE, IS_ENTER_ALLIANCE_DUNGEON,
    IS_ENTER_ALLIANCE_RANK, IS_CAMP_SETTING,
}

/// <summary>The player's alliance or the lack of one, their place in it, and the ranking of all.</summary>
[PlayerComponent(EPlayerCompType.AllIANCE, "allianceComp", EPlayerCompType.BASIC_INFO)]
public sealed partial class AllianceComponent : _AZRBasicPlayerComponent
{
    /// <summary>
    /// Set and marked as read by explicit calls, whereas a Badge attribute ties its badge to a
    /// property. Forget marks all three as read, so another one that depends on membership belongs
    /// in its list too.
    /// </summary>
    public const long ExploreBadge = 10012, FeteBadge = 10013, ApplicantsBadge = 10016;

    readonly Deadline _devoteWait = new(), _boxesClose = new(), _messagesRefill = new();
    /// <summary>
    /// CanDrawLevy turns true by the mere passing of time, so the end of this wait has to refresh
    /// the badges.
    /// </summary>
    [Deadline(End = nameof(RefreshBadges))] readonly Deadline _levyWait = new();
    [Deadline(Tick = nameof(TellRejoinWait), End = nameof(TellRejoinWait))] readonly Deadline _rejoinWait = new();
    AllianceInfo? _alliance;
    AlliancePositionRefObj? _position;
    List<long> _appliedTo = [], _drawnBoxes = [];
    int _messagesLeft;
    bool _hasMembership, _hasExplorations;

    /// <summary>The reminder that a new leader still has to choose the password; 0 once there is one.</summary>
    public long FirstPasswordId { get; private set; }

    public List<AllianceRankInfo>? Ranking { get; private set; }
    public IReadOnlyList<long> DrawnBoxes => _drawnBoxes;

    /// <summary>
    /// Without an alliance each box is compared with null, which is false, so the count is 0. With
    /// 60 points, boxes at 20, 40 and 80 and the first of them drawn, it is 1.
    /// </summary>
    [Badge(10014, WinMsgType.ON_ALLIANCE_INFO_CHANGE, WinMsgType.ON_ALLIANCE_RECEIVE_ACTIVE_REWARD)]
    int BoxesToDraw =>
        Tables.allianceActivenRefCore.refList.Count(box =>
            box.alliance_active <= _alliance?.CurActiveValue && !getActiveRewardIsDraw(box.id));

    [Badge(10085, WinMsgType.ON_ALLIANCE_LEVY_PROFIT_TIME_UPDATE)] bool CanDrawLevy => isJoinAlliance() && _levyWait.IsOver;

    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;
    static RefdataRedTipMgr Badges => RefdataRedTipMgr.instance;

    public AllianceInfo? GetAllianceInfo() => _alliance;
    public bool isJoinAlliance() => _alliance is { AllianceId: not 0 };
    public bool isAlliance(long allianceId) => _alliance?.AllianceId == allianceId;
    public bool isApplyAlliance(long allianceId) => _appliedTo.Contains(allianceId);
    public AlliancePositionRefObj? getCurPosition() => _position;
    public long GetPositionIdByType(EPositionType type) => Tables.getAlliancePositionObj(type)?.position_id ?? 0;

    /// <summary>
    /// Without a position the answer is no, before the switch is reached. A right added to the enum
    /// needs an arm here, or the last one refuses it.
    /// </summary>
    public bool getAlliancePositionLimit(EAlliancePositionLimitType right) => _position is { } may && right switch
    {
        EAlliancePositionLimitType.IS_TRANSFER_ALLIANCE => may.is_transfer_alliance,
        EAlliancePositionLimitType.IS_DISMISS_ALLIANCE => may.is_dismiss_alliance,
        EAlliancePositionLimitType.IS_CHANGE_ALLIANCE_INFO => may.is_change_alliance_info,
        EAlliancePositionLimitType.IS_RANDOM_JOIN => may.is_random_join,
        EAlliancePositionLimitType.IS_REVIEW_APPLY => may.is_review_apply,
        EAlliancePositionLimitType.IS_KICK => may.is_kick,
        EAlliancePositionLimitType.IS_OPEN_DUNGEON => may.is_open_dungeon,
        EAlliancePositionLimitType.IS_QUIT_ALLIANCE => may.is_quit_alliance,
        EAlliancePositionLimitType.IS_ENTER_ALLIANCE_MAGAGE => may.is_enter_alliance_magage,
        EAlliancePositionLimitType.IS_ENTER_ALLIANCE_SACRIFICES => may.is_enter_alliance_sacrifices,
        EAlliancePositionLimitType.IS_ENTER_ALLIANCE_MEMBER => may.is_enter_alliance_member,
        EAlliancePositionLimitType.IS_ENTER_ALLIANCE_EXCHANGE => may.is_enter_alliance_exchange,
        EAlliancePositionLimitType.IS_ENTER_ALLIANCE_DUNGEON => may.is_enter_alliance_dungeon,
        EAlliancePositionLimitType.IS_ENTER_ALLIANCE_RANK => may.is_enter_alliance_rank,
        EAlliancePositionLimitType.IS_CAMP_SETTING => may.is_camp_setting,
        _ => false
    };

    public IEnumerable<AllianceMemberInfo> getAllianceMemberList() => _alliance?.MemberList ?? [];
    public IEnumerable<AllianceApplyInfo> getAllianceApplyerList() => _alliance?.ReqList ?? [];
    public IEnumerable<Common_AllianceTaskValueInfo> getAlliancetaskList() => _alliance?.AllianceTaskValueInfoList ?? [];
    public long getAllianceInfoValue(EPlayerAllianceValueType type) => _alliance?.getValue(type) ?? 0;
    public long getAllianceInfoValue(EAllianceValueType type) => _alliance?.getValue(type) ?? 0;
    public Common_AllianceTaskValueInfo? GetBlessInfo(EAllianceBlessType type) => _alliance?.getAllianceTaskInfo(type);
    public long GetBlessCount(EAllianceBlessType type) => GetBlessInfo(type)?.completeCount ?? 0;

    public bool getActiveRewardIsDraw(long id) => _drawnBoxes.Contains(id);
    public bool GetIsDevote() => !_devoteWait.IsOver;
    public int getSendMsgLeftCount() => _messagesLeft;

    /// <summary>Seconds until the player may join again.</summary>
    public long getLeftJoinTime() => _rejoinWait.LeftSeconds;

    /// <summary>Seconds until the flame's share of the levy can be drawn; -1 if there is no wait.</summary>
    public long getLevyProfitTime() => _levyWait.IsRunning ? _levyWait.LeftSeconds : -1;

    /// <summary>
    /// The wait has no callback, so the count is refilled only by calling this once it is over; do
    /// so before reading getSendMsgLeftCount. Without a position there is no quota to take and the
    /// old count stays.
    /// </summary>
    public void checkAllianceMsgLeftTime()
    {
        if (_messagesRefill.IsOver && _position != null)
            _messagesLeft = _position.send_msg_count;
    }

    /// <summary>
    /// Also works on demand. Once the list is cleared, each box that the points still cover counts
    /// in BoxesToDraw again.
    /// </summary>
    public void checkRewardClearLeftTime()
    {
        if (_boxesClose.IsOver)
            _drawnBoxes.Clear();
    }

    protected override void _dealInit()
    {
        Send(new GC2GS_002_015_ReqAllianceInfo());
        Send(new GC2GS_002_029_ReqAllianceExplore());
    }

    /// <summary>
    /// The flag comes by reference so that both answers can share this method, in whichever order
    /// they arrive. The first finds the other flag still false and stops there.
    /// </summary>
    void CountAnswer(ref bool isIn)
    {
        isIn = true;
        if (_hasMembership && _hasExplorations)
            setInitDone();
    }

    void TellRejoinWait() => WinMsg.SendMsg(WinMsgType.ON_ALLIANCE_LEFT_JOIN_TIME_CHANGE, getLeftJoinTime());

    /// <summary>
    /// Takes the position from the list of members. A player who is no longer in it keeps theirs until they are told that they have
    /// left.
    /// </summary>
    void setPosition()
    {
        if (_alliance?.GetMemberInfo(ZRPlayer.instance.cid) is { } me)
            _position = me.AlliancePositionRefObj;
        setApplyMemberRed();
    }

    void setApplyMemberRed()
    {
        // The tag is the time of the last applicant in the list, not the highest one: after 100
        // and 250 it is 250. Without the right to review, or with an empty or missing list, the
        // badge is marked as read.
        if (getAlliancePositionLimit(EAlliancePositionLimitType.IS_REVIEW_APPLY) && _alliance?.ReqList is [.., var last])
            Badges.setTagByRefRedTipId(ApplicantsBadge, last.ApplyTime);
        else
            Badges.setReadByRefRedTipId(ApplicantsBadge);
    }

    /// <summary>
    /// The tag is taken from the server's day, so it has to be set anew when the day changes.
    /// </summary>
    [Listen(WinMsgType.ON_AFTER_A_DAY)]
    void setFeteLoginRed()
    {
        if (isJoinAlliance())
            Badges.setTagByRefRedTipId(FeteBadge, ZRPlayer.instance.playerInfoComp.getTodayServerTime());
        else
            Badges.setReadByRefRedTipId(FeteBadge);
    }

    void Forget()
    {
        // Read before the alliance is cleared, as isJoinAlliance is false afterwards. It keeps
        // LeadOut from running for a player who was in no alliance.
        var wasMember = isJoinAlliance();
        _alliance = null;
        _position = null;
        foreach (var badge in (long[])[ApplicantsBadge, FeteBadge, ExploreBadge])
            Badges.setReadByRefRedTipId(badge);
        RefreshBadges();
        if (wasMember)
            AllianceViews.LeadOut();
    }
}
