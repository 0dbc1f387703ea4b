/*
 * Attacks the login, game and chat servers over real connections while Mei stays logged in as the
 * one who must not suffer. For each server Way finds the port and the words to get in, and a
 * Stranger sends everything from Frames as soon as it is welcomed. Each round must end in an
 * answer or a broken connection. Afterwards the log may hold no errors but protocol exceptions,
 * only Mei may be online, her holdings must be as before, and her old connection must still
 * answer.
 */
using Protocol;
using Realm.Core;

namespace Tests;

/// <summary>
/// Who is connected sends the three servers whatever they like: all messages of their own, spoilt, cut off and twice, and
/// mere bytes.
/// </summary>
public sealed class StrangerTests : RealmTest
{
    /// <summary>
    /// Keeps no content, only whether anything came back and whether the connection failed or
    /// ended. Frames go out from the welcome, so one that is never let in sends none.
    /// </summary>
    sealed class Stranger(int port, string name, string word, Action<Stranger> onWelcome)
        : _AKVBasicClient("127.0.0.1", port, 0, name, word, "")
    {
        public int Answers { get; private set; }
        public bool IsGone { get; private set; }

        public override void receiveMes(byte[] mes) => Answers++;
        public override void LoginSuc(string? customRetMsg) => onWelcome(this);
        public override void InitFail() => IsGone = true;
        public override void ConnectFail() => IsGone = true;
        public override void LoginFail() => IsGone = true;
        public override void Disconnect(DisconnectReason reason) => IsGone = true;
        protected override bool _onInitConnection() => true;
    }

    /// <summary>
    /// One seeded source for all rounds: each round gets other frames, yet a new run draws the same
    /// numbers.
    /// </summary>
    readonly Random _dice = new(1);

    [Fact]
    public void Servers_bear_whatever_a_stranger_sends()
    {
        var mei = Join("Mei");
        var held = Holdings(mei.There);
        var logged = Logged(() =>
        {
            var rounds = 0;
            // Null takes all main numbers of a route. The game server gets only main number 1, the
            // connection's own, which HostileTests leaves out.
            foreach (var (route, main) in ((Route, int?)[])[(Route.PTBGC2LS, null), (Route.GC2GS, 1), (Route.VXNGC2GS, null)])
                for (var round = 0; round < 3; round++)
                {
                    // The number rises over all routes, so each admission has a fresh name; the
                    // login route ignores it and comes as Mei.
                    var (port, name, word) = Way(route, $"Wu{++rounds}");
                    var stranger = new Stranger(port, name, word, one => Frames(route, main).ForEach(one.sendMes));
                    stranger.login();
                    Wait(2);
                    Assert.True(stranger.IsGone || stranger.Answers > 0, $"{route} is silent");
                    stranger.logout();
                }
            // Lets the servers deal with the last logout before the log and the players online are
            // checked.
            Wait(1);
        });
        // What can't be read, or can't be, is only told.
        logged.RemoveAll(static line => !line.StartsWith("Error") || line.Contains(nameof(ProtocolException)));
        Assert.True(logged.Count == 0, string.Join('\n', logged));
        Assert.Equal(["Mei"], Realm.Players.Online.Select(static player => player.Name));
        Assert.Equal(held, Holdings(mei.There));
        Assert.Equal("Mei", mei.Ask<GS2GC_002_001_RetPlayerInfo>(new GC2GS_002_001_ReqPlayerInfo()).cname);
    }

    /// <summary>
    /// The order matters: the character can be made only once the login has brought its reconnect
    /// info.
    /// </summary>
    Guest Join(string name)
    {
        var guest = new Guest(Admit(name), Realm.Players, isMet => Until(isMet));
        guest.login();
        guest.Await<GS2GC_001_020_RetReconnectInfo>();
        guest.Ask<GS2GC_004_001_RetInitPlayerChar>(new GC2GS_004_001_ReqInitPlayerChar(name, 1, "", 1));
        guest.Ask<GS2GC_002_001_RetPlayerInfo>(new GC2GS_002_001_ReqPlayerInfo());
        return guest;
    }

    /// <summary>Without the time of the last login, since a stranger who knows her password logs in as well.</summary>
    string[] Holdings(Player player) =>
        [.. Realm.Obey(["for", $"{player.Cid}", "holds"]).Split('\n').Where(static line => !line.Contains("LAST_LOGIN_DATE"))];

    /// <summary>How somebody comes to that server, as far as it lets them.</summary>
    (int Port, string Name, string Word) Way(Route route, string name)
    {
        if (route == Route.PTBGC2LS)
            return (Realm.LoginPort, "Mei", "secret");
        // The pattern always matches and only names the result; the admission is made for this
        // route alone.
        if (route == Route.GC2GS && Admit(name) is var admission)
            return (admission.gateServerPort, admission.accountId!, admission.checkCode!);
        // The way to the chat is told only inside the game, so a full player joins, asks and
        // leaves again, which keeps Mei the only one online at the end.
        var guest = Join(name);
        var chat = guest.Ask<GS2GC_002_026_RetChatConnectInfo>(new GC2GS_002_026_ReqChatConnectInfo());
        guest.logout();
        return (chat.connectPort, $"{chat.vxnUid}", chat.checkCode!);
    }

    /// <summary>
    /// The first two frames, of no byte and of one, are too short to hold a main and a sub number.
    /// </summary>
    List<byte[]> Frames(Route route, int? main)
    {
        var forger = new Forger(_dice, Realm.Tables, 1, 2);
        var frames = new List<byte[]> { Array.Empty<byte>(), new byte[] { 1 } };
        // A group's number holds the route above its low byte and the main number in it.
        foreach (var (number, group) in Declared.Registry.Numbered<MessageGroup>()
            .Where(one => one.Number >> 8 == (long)route && (main ?? (byte)one.Number) == (byte)one.Number))
            for (var sub = 0; sub < 256; sub++)
                if (group.Make((byte)sub) is { } message)
                    for (var i = 0; i < 8; i++)
                    {
                        var guess = forger.Guess(message.GetType());
                        byte[] whole = guess.makeFullPackage(), spoilt = forger.Spoil(guess).makeFullPackage();
                        // The same spoilt frame goes twice; the whole one is cut to between 2 and
                        // 9 bytes as i runs from 0 to 7, or doubled within a single frame.
                        frames.AddRange([spoilt, spoilt, whole[..Math.Min(whole.Length, 2 + i)], [.. whole, .. whole]]);
                    }
        frames.AddRange(Enumerable.Range(0, 40).Select(_ =>
        {
            var bytes = new byte[_dice.Next(2, 60)];
            _dice.NextBytes(bytes);
            return bytes;
        }));
        // The span covers the list's own storage, so this shuffles in place; the list must not
        // grow meanwhile.
        _dice.Shuffle(System.Runtime.InteropServices.CollectionsMarshal.AsSpan(frames));
        return frames;
    }
}
