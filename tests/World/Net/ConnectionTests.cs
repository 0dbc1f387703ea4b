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
    }

    [Fact]
    public void Whatever_breaks_every_request_arrives_once_and_in_order()
    {
        LogIn();
        var random = new Random(1);
        var trouble = Realm.Trouble;
        var sent = 0;
        while (trouble.Breaks < 1000)
        {
            var breaks = trouble.Breaks;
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
        Wait(20);
        Assert.Equal(Enumerable.Range(1, sent).Select(static one => (long)one), Pushed);
        Assert.DoesNotContain(Player.Seen, static one => one.StartsWith('#'));
    }
}
