/*
 * Holds an alliance's stored state and turns it into the messages players see. Leader, power,
 * level row and players are worked out anew from Members and the tables on each use, so they can't
 * fall out of step with the fields. Tell and its variants push to the players who are online,
 * unless Quietly has silenced them, whereas Log writes to the channel regardless. The Realm
 * property must be set before nearly anything else here works; Alliances does that whenever it
 * hands alliances out.
 */
using Realm.Features.Chat;
using Realm.Features.Social;

namespace Realm.Features.Alliance;

sealed class Member
{
    /// <summary>
    /// DevotedDay is the number of the day of the last devotion, compared with Clock.Day; 0 stands
    /// for none. Times ending in Ms are clock times, not durations.
    /// </summary>
    public long Cid, JoinMs, Devotion, DevotedDay;
    public EPositionType Position = EPositionType.NORMAL;
    public SortedDictionary<EAllianceBlessType, long> Deeds = [];

    /// <summary>As the others were last told.</summary>
    public bool IsOnline;
}

/// <summary>An alliance as it is kept. It changes through its methods, which tell those of its members who are there.</summary>
sealed partial class AllianceFile
{
    /// <summary>
    /// EditsToday grows with each edit of the texts and is zeroed at midnight by
    /// AllianceLife.PassDay. NextTransferMs is a point in time, and 0 leaves nothing to wait for.
    /// </summary>
    public long Id, Flag, FoundedMs, NextTransferMs, Level = 1, Exp, Heat, LastWeekHeat, Activity, EditsToday;
    public string Name = "", Contact = "", Slogan = "", Notice = "";
    public bool IsFreeToJoin;

    /// <summary>None until a new leader has chosen one.</summary>
    public AlliancePassword? Password;

    public List<Member> Members = [];

    /// <summary>When each has applied.</summary>
    public Dictionary<long, long> Applicants = [];

    /// <summary>
    /// An item that was never offered has no entry; ToInfo reads that as 0.
    /// </summary>
    public SortedDictionary<EAllianceFeteItemType, int> Offered = [];
    public List<Common_AllianceTaskValueInfo> Blessings = [];

    /// <summary>
    /// Read by Tell alone, so Log and direct pushes to a player still go out while it is set.
    /// </summary>
    bool _isQuiet;

    internal LocalRealm Realm { get; set; } = null!;
    internal GRefdataCoreMgr Tables => Realm.Tables;
    /// <summary>
    /// A level beyond the table uses the last row: with ten rows, level 11 has the limits of the
    /// tenth.
    /// </summary>
    internal AllianceLevelRefObj LevelRow => Tables.allianceLevelRefCore.getRef(Level) ?? Tables.allianceLevelRefCore.refList[^1];
    internal AllianceFlameLevelRefObj Flame => Tables.getAllianceFlameLevel(Heat)!;
    internal bool HasRoom => Members.Count < LevelRow.member_limit;
    /// <summary>
    /// The smallest position leads; between equals, the one earlier in the list. An alliance
    /// without members gives null, so callers need at least one.
    /// </summary>
    internal Member Leader => Members.MinBy(static one => one.Position)!;
    internal long Power => Members.Sum(one => Who(one).Power);

    /// <summary>The members who aren't of the realm's own people.</summary>
    internal List<Player> Players => [.. Members.Select(one => Realm.Players.Find(one.Cid)).OfType<Player>()];

    public Member? Find(long cid) => Members.Find(one => one.Cid == cid);
    /// <summary>
    /// Expects each member to be known to the realm's people. There is no check for one who isn't.
    /// </summary>
    public Person Who(Member member) => Realm.People.Find(member.Cid)!;
    public AlliancePositionRefObj Rights(Member member) => Tables.getAlliancePositionObj(member.Position)!;

    /// <summary>
    /// NORMAL has no limit. Otherwise one seat must be free: with two seats and one holder the
    /// answer is yes, with two holders no. Somebody who already sits there is counted as well.
    /// </summary>
    public bool HasSeat(EPositionType position) => position == EPositionType.NORMAL
        || Members.Count(one => one.Position == position) < LevelRow.Seats(Tables.getAlliancePositionObj(position)!.position_id);

    public void Tell(_IKVProtocolStructure push) => Tell(() => push);
    /// <summary>
    /// Passes a function rather than a finished message, so that ToInfo, which goes through all
    /// members for their power, runs only if somebody listens.
    /// </summary>
    public void TellInfo() => Tell(() => new GS2GC_023_050_OnUpdateAllianceInfo(ToInfo()));
    public void TellOf(Member member) => Tell(() => new GS2GC_023_056_OnRefreshMember(ToInfo(member)));

    /// <summary>For many changes after which the members are told everything anew.</summary>
    public void Quietly(Action changes)
    {
        // Mustn't be nested: the inner call would end the silence of the outer one.
        _isQuiet = true;
        try
        {
            changes();
        }
        finally
        {
            // Runs even when the changes throw; otherwise the alliance would stay silent for good.
            _isQuiet = false;
        }
    }

    /// <summary>
    /// Needs a leader, so at least one member. What is left is never negative: with three edits a
    /// day and five made, it shows 0, and so does a transfer time already past.
    /// </summary>
    public Common_AllianceInfo ToInfo() => new(
        Id,
        Name,
        Contact,
        Who(Leader).Name,
        Slogan,
        Notice,
        Level,
        Exp,
        Power,
        0,
        FoundedMs,
        Flag,
        IsFreeToJoin,
        Members.Count,
        Offered.GetValueOrDefault(EAllianceFeteItemType.ARROW),
        Offered.GetValueOrDefault(EAllianceFeteItemType.SILK),
        Offered.GetValueOrDefault(EAllianceFeteItemType.GRAIN),
        LastWeekHeat,
        Heat,
        Tables.allianceTaskTypeRefCore.refList.ConvertAll(task => Blessing(task.task_type)),
        Activity,
        Math.Max(0, Tables.general!.alliance_edit_info_count - EditsToday),
        Realm.Clock.MsToMidnight,
        Math.Max(0, NextTransferMs - Realm.Clock.NowMs));

    public Common_AllianceRankInfo ToCard() =>
        new(Id, Name, Slogan, Who(Leader).Name, Power, Level, Flag, Members.Count, Contact, Flame.level);

    public Common_AllianceMember ToInfo(Member member)
    {
        var who = Who(member);
        return new(
            who.Cid,
            who.Name,
            who.Power,
            who.Icon,
            Rights(member).position_id,
            AwayMs(who),
            member.Devotion,
            who.Level,
            who.VipLevel,
            member.JoinMs,
            member.DevotedDay == Realm.Clock.Day,
            [.. member.Deeds.Select(static one => new Common_AllianceMemberCompleteInfo(one.Key, one.Value))]);
    }

    /// <summary>
    /// Only for somebody in Applicants; the lookup of the time throws for anyone else.
    /// </summary>
    public Common_AllianceApplyInfo ToApplication(long cid)
    {
        var who = Realm.People.Find(cid)!;
        return new(cid, who.Name, who.Power, who.Icon, AwayMs(who), who.Level, who.VipLevel, Applicants[cid]);
    }

    /// <summary>Writes a line into the alliance's channel, if anybody can read it.</summary>
    public void Log(EAllianceLogMsgType type, List<string> words, params List<Common_AllianceItem> gains)
    {
        // Counts players who are away too, since they can read the channel later. The line is
        // posted in the leader's name, whoever caused it.
        if (Players.Count > 0)
            Who(Leader)
                .Post(
                    ChatRules.AllianceChannel(Id),
                    Words.Of(EMsgType.TEXT, new Common_MsgAlliance(type, words, gains)),
                    EMsgFlag.ALLIANCE);
    }

    void Tell(Func<_IKVProtocolStructure> make)
    {
        // The list pattern asks for at least one listener, and only then is make called, once, so
        // that all listeners get the same message. The last test always holds and merely names the
        // result.
        if (!_isQuiet && Players.FindAll(static player => player.IsOnline) is [_, ..] listeners && make() is var push)
            listeners.ForEach(player => player.Push(push));
    }

    /// <summary>
    /// Turns seconds into milliseconds, and gives -1 for one who isn't away.
    /// </summary>
    static long AwayMs(Person who) => who.SecondsAway() is > 0 and var seconds ? seconds * Period.Second : -1;
}
