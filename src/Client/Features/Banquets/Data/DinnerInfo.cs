/*
 * Holds the client's state of a banquet, and the shorter entry by which other players' banquets
 * are listed. A server message fills DinnerInfo through updateInfo, which replaces share flags,
 * hosts and guests and then calls onDinnerChg for the totals. Later news of a single guest can go
 * through onDinnerChg alone. Both steps leave the guests sorted, so readers need not sort them.
 * The object is changed in place, so its holders see later updates.
 */
using static Client.Features.Banquets.GGUIWndDinnerUtil;

namespace Client.Features.Banquets;

/// <summary>A banquet: the player's own, or one that is looked at.</summary>
public sealed class DinnerInfo(long id, EDinnerOpenType openType, bool canSettle = false)
{
    readonly List<DinnerJoinerInfo> _joiners = [];
    List<DinnerOwnerInfo> _owners = [];
    bool _isServerShared, _isAllianceShared;

    public DinnerInfo(Common_DinnerInfo told) : this(told.id, told.openType) => updateInfo(told);

    public long id { get; } = id;
    public EDinnerOpenType OpenType => openType;
    public DinnerRefObj? refObj => Refs.dinnerRefCore.getRef((long)openType);
    public bool canSettle { get; set; } = canSettle;
    public Deadline End { get; } = new();
    public long remainMs => End.LeftMs;
    public long remainSec => End.LeftSeconds;
    public int dinnerScore { get; private set; }
    public int dinnerCoin { get; private set; }
    public int popularity { get; private set; }
    public long senderID { get; private set; }

    /// <summary>The player's seat has a game that is still to be played. It opens once for each time that the server tells so.</summary>
    public bool IsGameDue { get; set; }

    /// <summary>The latest first.</summary>
    public IReadOnlyList<DinnerJoinerInfo> Joiners => _joiners;

    public int joinerCount => _joiners.Count;
    public bool isOwner => _owners.Exists(static one => one.IsMe);
    public string ownerShowName => _owners.Names();
    /// <summary>
    /// The first host who is not the player. At a banquet of others that is simply the first host.
    /// </summary>
    public string marriagePlayerName => _owners.Find(static one => !one.IsMe)?.cname ?? "";
    public string dinnerSerialId => $"{_owners.FirstOrDefault()?.cId}";

    public string shareTip
    {
        get
        {
            string?[] channels =
            [
                _isServerShared ? Text("#1_dinner_ServerShared_channel") : null,
                _isAllianceShared ? Text("#1_dinner_AllienceShared_channel") : null,
            ];
            // OfType drops the null of an unset flag. An empty list of channels gives an empty
            // tip, not a sentence with a gap.
            return Listed(channels.OfType<string>()) is not "" and var names ? Text("#1_dinner_ServerShared_tips", names) : "";
        }
    }

    public DinnerJoinerInfo? getDinnerPlayerInfo(Predicate<DinnerJoinerInfo> predicate) => _joiners.Find(predicate);
    /// <summary>
    /// Appends to the caller's own list and does nothing if that is null; without a predicate it
    /// adds all guests.
    /// </summary>
    public void AddRangeJoinPlayer(List<DinnerJoinerInfo>? list, Predicate<DinnerJoinerInfo>? predicate = null) =>
        list?.AddRange(_joiners.FindAll(predicate ?? (static _ => true)));
    public bool isJoiner(long cid) => _joiners.Exists(one => one.cId == cid);

    /// <summary>A mere visitor, neither host nor seated.</summary>
    public bool isGuest(long cid) => !isJoiner(cid) && !_owners.Exists(one => one.cId == cid);

    public bool isAlliance() => _owners.Exists(static one => one.IsAlly);
    public void setRemainMs(long ms) => End.Start(ms);
    public void updatePopularity(int value) => popularity = value;

    /// <summary>
    /// Leaves id, OpenType and canSettle as they are, so the message must be about this same
    /// banquet.
    /// </summary>
    public void updateInfo(Common_DinnerInfo told)
    {
        _isServerShared = told.usShared;
        _isAllianceShared = told.allianceShared;
        _owners = DinnerOwnerInfo.AllOf(told.ownerList);
        senderID = told.sender;
        _joiners.Clear();
        _joiners.AddRange(told.joinerList.Select(static one => new DinnerJoinerInfo(one)).Order());
        IsGameDue = _joiners.Exists(static one => one is { IsMe: true, HasGame: true });
        // The guests are already in place, so null is passed for the joiner and only the totals
        // are set.
        onDinnerChg(null, told.dinnerScore, told.dinnerCoin, told.popularity);
        setRemainMs(told.remainMs);
    }

    public void onDinnerChg(Common_DinnerJoinerInfo? joiner, int score, int coins, int newPopularity)
    {
        // A guest who is seated already is not added again, so a repeated message makes no double
        // and does not renew the old entry either. The totals below are taken in every case.
        if (joiner is { cid: > 0 } && !isJoiner(joiner.cid))
        {
            _joiners.Add(new(joiner));
            _joiners.Sort();
        }
        dinnerScore = score;
        dinnerCoin = coins;
        popularity = newPopularity;
    }
}

/// <summary>Another's banquet, as the hall tells of it.</summary>
public sealed class DinnerMessenger(Common_DinnerMessenger told) : IComparable<DinnerMessenger>
{
    readonly List<DinnerOwnerInfo> _owners = DinnerOwnerInfo.AllOf(told.ownerList);

    public long dinnerId => told.id;
    public EDinnerOpenType dinnerOpenType => told.openType;
    public string hostName => _owners.Names();
    public bool isAlliance => _owners.Exists(static one => one.IsAlly);

    /// <summary>
    /// False sorts before true, so an ascending sort puts allied banquets last.
    /// </summary>
    public int CompareTo(DinnerMessenger? other) => isAlliance.CompareTo(other?.isAlliance);
}
