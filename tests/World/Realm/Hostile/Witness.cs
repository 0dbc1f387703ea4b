using System.Reflection;
using System.Text.Json;
using System.Text.RegularExpressions;
using Protocol;
using Realm;
using Realm.Core;
using Realm.Shared;

namespace Tests;

/// <summary>Hands requests to their rules as the game server does, sees all that they do, and notes what must not be.</summary>
sealed partial class Witness : KVBasicProtocolDispather
{
    /// <summary>What gives for nothing so often in a row would do so for ever.</summary>
    const int MostGifts = 60;

    /// <summary>The stored classes that only their owner's requests may change.</summary>
    static readonly string[] s_holdings =
    [
        "BagFile", "HeroFile", "TrainingFile", "ConsortFile", "NurseryFile", "TribeFile", "HuntingFile", "StoryFile",
    ];

    /// <summary>By the tests.</summary>
    static readonly string[] s_typed = [.. Forger.Typed, "Hall", "Newcomer", "Good evening"];

    static readonly JsonSerializerOptions s_json = new() { IncludeFields = true };

    readonly LocalRealm _realm;
    readonly Player[] _players;
    readonly List<(long Owner, object Value)> _saved = [];
    readonly List<(Player Whose, ItemChanged Change)> _changes = [];
    readonly List<_IKVProtocolStructure> _told = [];
    Exception? _fault;

    /// <param name="learn">Gets all that is said to the players.</param>
    public Witness(LocalRealm realm, Registry rules, Action<_IKVProtocolStructure> learn, params Player[] players)
        : base(rules, Route.GC2GS)
    {
        _realm = realm;
        _players = players;
        realm.Store.Saved += (owner, value) => _saved.Add((owner, value));
        foreach (var player in players)
            player.Pushed += message =>
            {
                // Throws for what is too long to be sent.
                message.makeFullPackage();
                _told.Add(message);
                NoteForeign(message);
                learn(message);
            };
    }

    /// <summary>The first case of each fault of each request.</summary>
    public SortedDictionary<string, string> Findings { get; } = [];

    /// <summary>Answers and pushes since the last request began.</summary>
    public IReadOnlyList<_IKVProtocolStructure> Told => _told;

    bool IsGift => _changes.Exists(static one => one.Change.Count > 0) && !_changes.Exists(static one => one.Change.Count < 0);

    public static bool IsCount(FieldInfo field) => Count().IsMatch(field.Name);

    public static bool IsError(_IKVProtocolStructure answer) =>
        answer.GetType().GetFields()
            .Any(field => field.Name is "errCode" or "err" or "errorCode" && field.GetValue(answer) is int and not 0);

    public void Hear(Player player, ItemChanged change) => _changes.Add((player, change));

    /// <returns>It was granted the first time.</returns>
    public bool SendTwice(Player player, _IKVProtocolStructure request)
    {
        var isGranted = Send(player, request);
        var wasGift = IsGift;
        // At first a rule may have set up what it looked at.
        if (!Send(player, request) && _saved.Count > 0)
            Note(request, "refused, but changes", _saved[0].Value.GetType().Name);
        if (wasGift && IsGift && Claim().IsMatch(request.GetType().Name))
            Note(request, "pays twice", _changes[0].Change);
        for (var gifts = 0; IsGift; Send(player, request))
            if (++gifts == MostGifts)
            {
                Note(request, "gives without end", _changes[0].Change);
                break;
            }
        return isGranted;
    }

    public bool Send(Player player, _IKVProtocolStructure request)
    {
        _saved.Clear();
        _changes.Clear();
        _told.Clear();
        _fault = null;
        var purses = OthersMoney(player);
        var refusal = _realm.Turns.Try(request.GetType().Name, () => Refusal.Unless(DealProtocol(player, request.makeFullPackage())));
        if (_fault is not (null or Refusal))
            Note(request, "throws", string.Join('\n', $"{_fault}".Split('\n').Take(5)));
        if (refusal != null)
        {
            _changes.Clear();
            return false;
        }
        var isGranted = !_told.Exists(answer =>
            answer.getMainOrder() == request.getMainOrder() && answer.getSubOrder() == request.getSubOrder() && IsError(answer));
        Judge(player, request, isGranted);
        var left = OthersMoney(player);
        foreach (var lost in purses.Where(one => left.GetValueOrDefault(one.Key) < one.Value))
            Note(request, "takes from another", lost.Key);
        return isGranted;
    }

    protected override void OnFault(string where, Exception fault) => _fault = fault;

    /// <summary>Without devotion, of which one loses a share when turned out of an alliance.</summary>
    Dictionary<(long, ECurrency), long> OthersMoney(Player player) => (
        from other in _players
        where other != player
        from money in _realm.Store.Peek<PlayerFile>(other.Cid).Currencies
        where money.Key != ECurrency.ALLIANCE_DEVOTE
        select ((other.Cid, money.Key), money.Value)).ToDictionary();

    void Judge(Player player, _IKVProtocolStructure request, bool isGranted)
    {
        foreach (var (whose, change) in _changes)
            if (whose != player && change is { Count: < 0, Type: not EItemType.CURRENCY })
                Note(request, "takes from another", change);
            else if (!isGranted)
                Note(request, "refused, but changes", change);
            else if (change.Count > 0 && HasWildCount(request))
                Note(request, "gives for a wild count", change);
        foreach (var (owner, value) in _saved)
        {
            // A wedding or a refund brings the other something.
            if (owner != player.Cid && s_holdings.Contains(value.GetType().Name) && !_changes.Exists(one => one.Whose.Cid == owner))
                Note(request, "touches another's", value.GetType().Name);
            if (NegativeAmount().Match(JsonSerializer.Serialize(value, s_json)) is { Success: true } amount)
                Note(value.GetType().Name, "holds a negative amount", $"{amount} after {request.GetType().Name} {request}");
        }
    }

    /// <summary>The realm's own words must be there in each language, wherever they come from.</summary>
    void NoteForeign(_IKVProtocolStructure message)
    {
        // These are packed for their reader.
        if (message is GS2GC_021_064_OnArenaBattleResult or GS2GC_025_021_RetMsgHistroyList)
            return;
        foreach (var text in Foreign.Texts(message))
            foreach (var language in (EZRLanguage[])[EZRLanguage.EN_US, EZRLanguage.ZH_CN])
                if (Foreign.IsForeign(_realm.TongueOf(language).Say(text), language, s_typed))
                    Note(message.GetType().Name, $"isn't in {language}", text);
    }

    static bool HasWildCount(object request) =>
        request.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance)
            .Any(field =>
                field.GetValue(request) switch
                {
                    IEnumerable<_IKVProtocolStructure> records => records.Any(HasWildCount),
                    (int or long) and var number => IsCount(field) && Convert.ToInt64(number) is <= 0 or >= int.MaxValue,
                    _ => false,
                });

    void Note(_IKVProtocolStructure request, string fault, object detail) => Note(request.GetType().Name, fault, $"{detail} for {request}");

    void Note(string what, string fault, string detail) => Findings.TryAdd($"{what} {fault}", detail[..Math.Min(detail.Length, 900)]);

    [GeneratedRegex("(count|num|times)$", RegexOptions.IgnoreCase)]
    private static partial Regex Count();

    [GeneratedRegex("Take|Gain|Draw|Reward|Done|Finish|Complete|Settle")]
    private static partial Regex Claim();

    /// <summary>Ids, flags and changes are no amounts.</summary>
    [GeneratedRegex("""(?<!\\)"[a-z]\w*(?<!id|flags|setting|chg)":-\d+""", RegexOptions.IgnoreCase)]
    private static partial Regex NegativeAmount();
}
