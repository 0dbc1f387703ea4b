/*
 * Plays each request type it is given against the realm's rules for two players, and fails on any
 * finding of the witness or any logged error. The constructor moves the clock on, admits both
 * players and prepares the examples; Watch then joins a Forger, which makes requests, to a
 * Witness, which deals them and judges what they did. Nothing may be sent before Watch, for both
 * are null until then. Each round BeginDay changes the players' state and logs them in, then
 * Attack sends guesses, spoilt requests and examples, and keeps granted ones as models. A second
 * test plants faulty rules to prove that the witness notices them.
 */
using Protocol;
using Realm;
using Realm.Core;
using Realm.Features.Children;
using Realm.Shared;
using Tables;

namespace Tests;

/// <summary>A rich player sends the realm every request that it has a rule for: likely ones, spoilt ones, and each twice.</summary>
public sealed partial class HostileTests : RuleTest
{
    /// <summary>
    /// A type never granted gets up to Guesses tries a round, one granted before only a single try;
    /// Spoilings counts the spoilt ones for each type with fields.
    /// </summary>
    const int Guesses = 12, Spoilings = 4;

    /// <summary>Words for the console that bring what many rules need and no item gives, such as children and banquets.</summary>
    static readonly string[] s_fittings =
    [
        "baby", "grown 11", "grown 13", "grown 21", "grown 23", "suitor", "banns", "box", "cards 1 RARE3 10", "decree 3801 5 9 5",
        "inlaws 13", "toast", "feast MARRIAGE 3", "guest 1",
    ];

    /// <summary>By turns without an alliance, a member, and its leader.</summary>
    static readonly string[][] s_standings = [["disband"], ["enlist 1"], ["enlist 1", "inherit"]];

    readonly Player _lin, _mei;
    /// <summary>
    /// Makers, not requests: each runs anew when asked, because the state it reads changes between
    /// rounds, and it may throw.
    /// </summary>
    readonly Dictionary<Type, Func<_IKVProtocolStructure>> _examples;
    Witness _witness = null!;
    Forger _forger = null!;

    public HostileTests()
    {
        // Items can change before Watch has made the witness; such changes are dropped.
        On<Player, ItemChanged>((player, change) => _witness?.Hear(player, change));
        Realm.ObeysAll = false;
        Realm.Dice = new Random(1);
        Realm.Clock.MoveOn(Realm.Clock.MsToNextWeek);
        var server = Admit().serverId;
        _lin = Realm.Players.Of(1, server);
        _mei = Realm.Players.Of(2, server);
        _examples = InTheirState();
    }

    /// <summary>Other seeds and more rounds search further.</summary>
    [Theory]
    [InlineData(1, 5)]
    public void Every_request_is_refused_or_harmless(int seed, int rounds)
    {
        var rules = LocalRealm.Declared();
        Realm.Dice = new Random(seed);
        // The realm, the forger and the shuffling of requests all draw from this one source, so
        // the seed steers them together.
        var dice = Realm.Dice;
        var requests = Requests(rules);
        // Kept over all rounds, so what was granted on one day is a model for spoiling on the
        // next.
        var granted = new Dictionary<Type, _IKVProtocolStructure>();
        Watch(rules, dice);

        var logged = Logged(() =>
        {
            Equip(_lin, "Lin", money: 1_000_000_000, items: 900);
            Equip(_mei, "Mei", money: 100, items: 2);
            for (var round = 0; round < rounds; round++)
            {
                BeginDay(round, requests);
                // In their own order lists come before what needs their ids.
                Attack(round % 2 == 0 ? requests : requests.OrderBy(_ => dice.Next()), granted);
            }
        });

        List<string> faults =
        [
            .. _witness.Findings.Select(static one => $"{one.Key}: {one.Value}"),
            .. logged.Where(static line => line.StartsWith("Error")),
        ];
        Assert.True(faults.Count == 0, string.Join('\n', faults));
        var refused = requests.Except(granted.Keys).Select(static type => type.Name);
        // More than nine tenths must have been granted at least once; 205 requests give 205 * 9 /
        // 10 = 184, so 185 are needed. Without this a run in which everything is refused would
        // pass.
        Assert.True(
            granted.Count > requests.Count * 9 / 10,
            $"too little was tried, for these were always refused: {string.Join(' ', refused)}");
    }

    /// <summary>
    /// Each planted rule must be reported under its own fault within a hundred tries, else the
    /// witness is blind to that fault.
    /// </summary>
    [Fact]
    public void Faulty_rules_are_found()
    {
        (string Fault, Action<long> Rule)[] planted =
        [
            ("throws", static count => Convert.ToUInt64(count)),
            ("gives without end", _ => _lin.Add(ECurrency.GOLD, 1)),
            ("pays twice", _ => _lin.Add(ECurrency.GOLD, 1)),
            ("takes from another", _ => _mei.Pay(ECurrency.GOLD, 1)),
            ("touches another's", _ => _mei.Children().Add(new())),
            ("refused, but changes", _ =>
                _lin.Push(new GS2GC_039_002_RetTakeActivityAchieveReward(++_lin.File().PrivateSetting, 0, Refusal.NotYet))),
            ("gives for a wild count", count =>
            {
                // A count of 3 costs 30, but -5 gives Math.Max(1, -50) and costs only 1. As
                // something is always paid, it doesn't count as a gift.
                _lin.Pay(ECurrency.GOLD, Math.Max(1, count * 10));
                _lin.Add(ECurrency.FOOD, 1);
            }),
            ("holds a negative amount", count => _lin.File().Currencies[ECurrency.GOLD] = count),
        ];
        var rules = new Registry();
        var at = 0;
        // The rule reads the index when it is called, so moving the index on swaps the fault
        // without registering anything again.
        rules.Add(
            GC2GS_006_003_ReqBagItemCombine.Number,
            new SubDealer(body => planted[at].Rule(body.Read(new GC2GS_006_003_ReqBagItemCombine()).count)));
        // A second request is needed: "pays twice" is noted only for names that speak of claiming,
        // and the planted refusal counts only as an answer with the request's own numbers, 39 and
        // 2.
        rules.Add(GC2GS_039_002_ReqTakeActivityAchieveReward.Number, new SubDealer(_ => planted[at].Rule(1)));
        Watch(rules, new Random(1));
        for (; at < planted.Length; at++)
        {
            _witness.Findings.Clear();
            // Spoiling is left to chance, so a fault that needs a negative count may take several
            // tries.
            for (var tries = 0; tries < 100 && !_witness.Findings.Keys.Any(IsPlanted); tries++)
                Requests(rules).ForEach(type => _witness.SendTwice(_lin, _forger.Spoil(_forger.Guess(type))));
            Assert.True(_witness.Findings.Keys.Any(IsPlanted), planted[at].Fault);
        }

        // A finding's key is the request's or stored class's name followed by the fault, so only
        // its end is compared.
        bool IsPlanted(string finding) => finding.EndsWith(planted[at].Fault);
    }

    /// <summary>All of the game server's but those of the connection itself.</summary>
    internal static List<Type> Requests(Registry rules) =>
    [
        .. from rule in rules.Numbered<SubDealer>()
           let main = (byte)(rule.Number >> 8)
           where rule.Number >> 16 == (long)Route.GC2GS && main != 1
           select MessageGroup.NewMessage(Declared.Registry, Route.GC2GS, main, (byte)rule.Number)!.GetType()
    ];

    /// <summary>
    /// The forger comes first, since the witness passes it all that the players are told. Call this
    /// once for a realm: the witness subscribes to the store and the players, and nothing
    /// unsubscribes it.
    /// </summary>
    void Watch(Registry rules, Random dice)
    {
        _forger = new Forger(dice, Realm.Tables, _lin.Cid, _mei.Cid);
        _witness = new Witness(Realm, rules, _forger.Learn, _lin, _mei);
    }

    /// <param name="granted">The last of each kind that was.</param>
    void Attack(IEnumerable<Type> requests, Dictionary<Type, _IKVProtocolStructure> granted)
    {
        foreach (var type in requests)
        {
            // Mei plays too: she runs short of things, and makes offers and applications.
            _witness.SendTwice(_mei, _forger.Guess(type));
            // Without fields there is nothing to spoil and every guess is alike, so one is enough.
            var hasFields = type.GetFields().Any(static field => !field.IsStatic);
            // The spoilt ones first, while what can be had only once is still there.
            var model = Example(type) ?? granted.GetValueOrDefault(type);
            for (var i = 0; hasFields && i < Spoilings; i++)
                Send(_forger.Spoil(model ?? _forger.Guess(type)));
            // Evaluated lazily: Any below makes and sends one guess at a time and stops at the
            // first that is granted.
            var guesses = Enumerable.Range(0, !hasFields || granted.ContainsKey(type) ? 1 : Guesses).Select(_ => _forger.Guess(type));
            // The example is made again, because the spoilt requests may have changed the state it
            // was built from. Guesses follow only if there is none or it is refused.
            if (Example(type) is not { } example || !Send(example))
                _ = guesses.Any(Send);
        }

        // A spoilt request that is granted becomes the model too, replacing the earlier one.
        bool Send(_IKVProtocolStructure request)
        {
            var isGranted = _witness.SendTwice(_lin, request);
            if (isGranted)
                granted[request.GetType()] = request;
            return isGranted;
        }
    }

    /// <summary>One that chance hardly ever gets right; null where the state that it needs can't be had now.</summary>
    _IKVProtocolStructure? Example(Type type)
    {
        _IKVProtocolStructure? example = null;
        // A maker that throws leaves the example null, which callers take as having none.
        if (_examples.TryGetValue(type, out var make))
            Record.Exception(() => example = make());
        return example;
    }

    /// <summary>
    /// Standings go by the round modulo three: rounds 0 and 3 have no alliance, 1 and 4 a member, 2
    /// a leader.
    /// </summary>
    void BeginDay(int round, List<Type> requests)
    {
        foreach (var player in (Player[])[_mei, _lin])
            Try(player, s_standings[round % s_standings.Length]);
        Realm.Obey(["time", "+24h"]);
        Realm.Obey(["horn", "0"]);
        // The day begins for who is there.
        LogIn();
        foreach (var player in (Player[])[_mei, _lin])
        {
            Try(player, s_fittings);
            // What a login asks for tells the ids of all that they have.
            foreach (var type in requests.Where(static type => type.Name.StartsWith("GC2GS_002")))
                _witness.Send(player, _forger.Guess(type));
        }
    }

    /// <summary>
    /// Needs Watch to have run, as the character is made through the witness. Both players get the
    /// same kinds of things and differ only in amounts.
    /// </summary>
    void Equip(Player player, string name, long money, long items)
    {
        var tables = Realm.Tables;
        Try(player, "param LEVEL 60");
        Assert.True(_witness.Send(player, new GC2GS_004_001_ReqInitPlayerChar(name, 1, "", 1)));
        Try(player, "plot 0", "chapter 503", "squad 40");
        Try(player, tables.phpGoodsRefCore.Keys.Select(static goods => $"pay {goods}"));
        Try(player, Enum.GetValues<ERecordValueType>().Select(static deed => $"did {deed} 50"));
        // All is given in one turn, and null means that the turn wasn't refused.
        Assert.Null(Realm.Turns.Try("riches", () =>
            player.Add([
                .. Enum.GetValues<ECurrency>()
                    .Except([ECurrency.NONE, ECurrency.EXP])
                    .Select(one => new CommonCostItem(EItemType.CURRENCY, (long)one, money)),
                .. tables.bagItemCore.Keys.Select(id => new CommonCostItem(EItemType.BAG_ITEM, id, items)),
                .. tables.consortRefCore.Keys.Take(3).Select(static id => new CommonCostItem(EItemType.CONSORT, id, 1)),
                .. tables.tribeRefCore.Keys.Take(4).Select(static id => new CommonCostItem(EItemType.TRIBE, id, 1)),
            ])));
    }

    /// <summary>Words for the realm, which may find nothing to do.</summary>
    void Try(Player player, params IEnumerable<string> lines)
    {
        // "grown 11" becomes the words for, the player's Cid, grown, 11. Each line's exception is
        // swallowed on its own, so the later lines still run.
        foreach (var line in lines)
            Record.Exception(() => Realm.Obey(["for", $"{player.Cid}", .. line.Split(' ')]));
    }
}
