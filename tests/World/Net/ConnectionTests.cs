/*
 * Breaks, freezes and stops the connection between client and realm and checks what the player
 * notices. LogIn opens the connection, Send asks for a numbered push, and Pushed collects the
 * numbers that arrive. Player.Seen holds the notices in order, where those starting with # are
 * errors. Time is that of the frames, so waits of many seconds don't take as long in reality.
 */
using System.Net;
using System.Net.Sockets;
using Client.Net;
using Engine;
using Realm.Servers;

namespace Tests;

public sealed class ConnectionTests : RealmTest
{
    [Fact]
    public void A_player_logs_in_and_is_answered()
    {
        LogIn();
        Send(7);
        Until(() => Pushed.Count > 0);
        Assert.Equal([7], Pushed);
        Assert.True(ZRGSClientListener.instance!.isLogined);
        Assert.DoesNotContain(" 0 ", new NetMeter().Read(1).Split(';')[0]);
    }

    [Fact]
    public void Who_was_away_for_long_has_to_log_in_anew()
    {
        LogIn();
        const string TooLong = "#1_offline_over_limit_time";
        // The limit lies between 29 and 31 minutes. After the first absence, the game must have
        // connected again before the second one starts.
        BeAway(minutes: 29);
        Wait(3);
        Assert.DoesNotContain(TooLong, Player.Seen);
        BeAway(minutes: 31);
        Until(() => Player.Seen.Contains(TooLong));

        void BeAway(int minutes)
        {
            // The cut comes before the clock moves, so that the minutes count as absence and not
            // as time spent connected.
            Realm.Cut();
            Wait(0.2);
            Realm.Clock.MoveOn(minutes * 60_000);
        }
    }

    [Fact]
    public void Whatever_breaks_every_request_arrives_once_and_in_order()
    {
        LogIn();
        // The hours that this takes pass in fewer frames.
        World.FrameRate = 10;
        // A fixed seed gives the same run of breaks each time, so a failure can be repeated.
        var random = new Random(1);
        var trouble = Realm.Trouble;
        var sent = 0;
        while (trouble.Breaks < 1000)
        {
            var breaks = trouble.Breaks;
            // One connection in four drips. Next leaves out its upper bound, so a break comes
            // after 1 to 299 bytes when the count is even and after 1 to 1499 when it is odd;
            // about one in twenty freezes instead of being cut.
            trouble.IsDripping = random.Next(4) == 0;
            // Every other one while the next connection is greeted.
            trouble.BreakAfter(random.Next(1, breaks % 2 == 0 ? 300 : 1500), random.Next(20) == 0 ? Break.Freeze : Break.Cut);
            while (trouble.Breaks == breaks)
            {
                for (var requests = random.Next(5); requests > 0; requests--)
                    Send(++sent);
                Wait(random.NextDouble());
                Assert.DoesNotContain(Player.Seen, static one => one.StartsWith('#'));
            }
        }
        Realm.Trouble.BreakAfter(-1, Break.Cut);
        Until(() => Pushed.Count >= sent);
        // All have arrived by now; the further wait gives a request that was sent twice the time
        // to show up.
        Wait(20);
        Assert.Equal(Enumerable.Range(1, sent).Select(static one => (long)one), Pushed);
        Assert.DoesNotContain(Player.Seen, static one => one.StartsWith('#'));
    }

    [Fact]
    public void However_early_the_connection_breaks_the_game_begins()
    {
        // Moves the break through the first 400 bytes in twenty steps. The number of bytes is also
        // the number of the request, so each pass waits for its own.
        for (var bytes = 20; bytes <= 400; bytes += 20)
        {
            var admission = Admit();
            var steps = ZRGSClientListener.loginStepCounter;
            var request = bytes;
            // The step counter is shared by all logins, so it is reset before this pass registers
            // what to do once the login is done.
            steps.resetAll();
            steps.chgTotalStepCount(1);
            steps.regAllDoneDelegate(() => Send(request));
            Realm.Trouble.BreakAfter(bytes, Break.Cut);
            ZRGSClientListener.login(admission.gateServerIp, admission.gateServerPort, admission.accountId, admission.checkCode);
            Until(() => Pushed.Contains(request));
            Realm.Trouble.Mend();
        }
        Assert.DoesNotContain(Player.Seen, static one => one.StartsWith('#'));
    }

    [Fact]
    public void A_stopped_realm_is_sought_six_times_and_reported_once()
    {
        LogIn();
        Realm.Stop();
        var start = Time.Real;
        Until(() => Player.Seen.Contains("#0_reconnect_tip"));
        Assert.Equal(["reconnecting", "connected", "#0_reconnect_tip"], Player.Seen);
        // After half a second, then with these pauses; each attempt takes as long as the least one may, and a few frames.
        double[] pauses = [0.5, 0.5, 0.5, 0.5, 3, 3];
        // Adds up the pauses so far and half a second per attempt, which gives failures at about
        // 1, 2, 3, 4, 7.5 and 11 seconds.
        var expected = pauses.Select((_, at) => pauses[..(at + 1)].Sum() + 0.5 * (at + 1));
        Assert.Equal(expected, Player.Failures.Select(time => time - start), static (a, b) => Math.Abs(a - b) < 0.5);
        // Another half minute shows that the failure is reported only once and no search goes on
        // visibly.
        Wait(30);
        Assert.Equal(3, Player.Seen.Count);

        Realm.Start();
        LogIn();
        Send(1);
        Until(() => Pushed.Count > 0);
    }

    /// <summary>Ports pass from one program to another, while callers still have the first one in mind.</summary>
    [Fact]
    public void Strangers_at_either_end_of_a_connection_dont_hold_up_time()
    {
        var port = LogIn().gateServerPort;
        using var caller = new TcpClient("127.0.0.1", port);
        caller.GetStream().Write("GET / HTTP/1.1\r\n\r\n"u8);
        Wait(1);
        Realm.Stop();
        // Takes over the realm's port but never accepts or answers, so the client that tries to
        // reconnect meets silence.
        using var other = new TcpListener(IPAddress.Loopback, port);
        other.Start();
        // Nothing is asserted: the test passes if the frames go on to the end instead of hanging.
        Wait(20);
    }

    [Theory]
    [InlineData("garble", "GS2GC_004_054", "Reading Protocol: 4 - 54 Error!")]
    [InlineData("lie", "", "a frame of 2147483647 bytes")]
    [InlineData("lose", "GS2GC_004_054", "is missing before")]
    public void What_is_damaged_leaves_one_line_and_a_working_game(string trouble, string message, string reason)
    {
        LogIn();
        // A lie about the length concerns the frame itself, so that command names no message.
        string[] words = message == "" ? [trouble] : [trouble, message];
        Realm.Obey(words);
        var lines = Logged(() =>
        {
            Send(1);
            Send(2);
            Until(() => Pushed.Contains(2));
            Wait(20);
        });
        // Exactly one line above the level of Info may appear, and it has to give the reason.
        Assert.Contains(reason, Assert.Single(lines, static line => !line.StartsWith("Info")));
        // What only the connection lost is sent again.
        Assert.Equal(trouble == "garble" ? [2L] : [1L, 2L], Pushed);
    }

    [Fact]
    public void One_heart_beats_however_often_the_connection_broke()
    {
        LogIn();
        for (var i = 0; i < 10; i++)
        {
            Realm.Cut();
            Wait(2);
        }
        // The counter is static and goes on across connections, so only the difference counts.
        // Nine or ten frames in 50 seconds is one about every five; a heart left over from each
        // break would multiply that.
        var sent = _AKVBasicClient.Counts.SentFrames;
        Wait(50);
        Assert.InRange(_AKVBasicClient.Counts.SentFrames - sent, 9, 10);

        // A frozen connection isn't closed, so only the missing answers give it away, after 10 to
        // 15.5 seconds.
        Realm.Obey(["freeze"]);
        var start = Time.Real;
        Until(() => Player.Seen[^1] == "reconnecting");
        Assert.InRange(Time.Real - start, 10, 15.5);
        Until(() => Player.Seen[^1] == "connected");
    }
}
