/*
 * Starts a realm on a temporary folder and lets the client log in there: first at the login
 * server, which gives an admission, then with that at the game server. Until drives it all by
 * running frames, since client and realm move on the same clock, and the other waits are built on
 * it. The connection screen is replaced by one that writes down what it is told. Derived classes
 * may put another realm in place on the same folder.
 */
using Client.Net;
using Engine;
using Protocol;
using Realm;

namespace Tests;

/// <summary>Base of the tests that play on a realm in this process, which shares its clock.</summary>
public abstract class RealmTest : PumpTest
{
    protected sealed class Screen : ConnectionScreen
    {
        public readonly List<string> Seen = [];
        public readonly List<double> Failures = [];
        public string ClientFacts = "{}";

        public override string HandshakeText => ClientFacts;

        public override bool IsReconnecting
        {
            get;
            set
            {
                // Notes changes, not calls: true, true, false gives "reconnecting", "connected",
                // and a first false gives nothing.
                if (field != value)
                    Seen.Add(value ? "reconnecting" : "connected");
                field = value;
            }
        }

        public override void GiveUp(string textKey) => Seen.Add(textKey);
        /// <summary>
        /// Keeps the moment instead of the text, so that a test can measure the time between
        /// reports.
        /// </summary>
        public override void Report(int step, string text) => Failures.Add(Time.Real);
    }

    protected readonly string Folder = Directory.CreateTempSubdirectory("palace-realm-").FullName;
    protected readonly Screen Player = new();

    /// <summary>The values of the player's parameters, as the realm has pushed them.</summary>
    protected readonly List<long> Pushed = [];

    readonly FrameLoop _loop;

    protected RealmTest()
    {
        _loop = new FrameLoop();
        Realm = new LocalRealm(Folder);
        ConnectionScreen.Use(Player);
        var handlers = new Registry();
        handlers.Add(GS2GC_004_054_OnPlayerParamUpdated.Number, new SubDealer(body =>
            Pushed.Add(body.Read(new GS2GC_004_054_OnPlayerParamUpdated()).paramValue)));
        ZRGSProtocolDispather.Use(handlers);
    }

    protected LocalRealm Realm
    {
        get;
        // Every realm set here obeys all orders, also one that a restart has made. The former one
        // isn't disposed here; the caller does that first, as both use the same folder.
        set
        {
            field = value;
            field.ObeysAll = true;
        }
    }

    protected PTBLS2GC_001_002_EnterGameRes Admit(string name = "Lin", string password = "secret")
    {
        var client = new LoginClient(Realm.LoginPort, name, password);
        client.login();
        // A refused login leaves Admission null, so the test then fails in Until instead of
        // getting null back.
        Until(() => client.Admission != null);
        return client.Admission!;
    }

    /// <summary>The whole way, until the game server has greeted the player.</summary>
    protected PTBLS2GC_001_002_EnterGameRes LogIn(string name = "Lin", string password = "secret")
    {
        var admission = Admit(name, password);
        var steps = ZRGSClientListener.loginStepCounter;
        // Cleared before the login, or steps done by an earlier one could end the wait below at
        // once.
        steps.resetAll();
        steps.chgTotalStepCount(1);
        ZRGSClientListener.login(admission.gateServerIp, admission.gateServerPort, admission.accountId, admission.checkCode);
        Until(() => steps.isAllStepDone);
        return admission;
    }

    /// <summary>Something of every feature, for all who play.</summary>
    protected void Enrich()
    {
        foreach (var order in (string[])
        [
            "squad 60", "give HERO 105 1", "give CONSORT 201 1", "give CONSORT 203 1", "court 201 INTIMACY 500", "baby", "baby", "grown 13",
            "inlaws 13", "enlist 1", "give BAG_ITEM 1001 12", "chapter 206", "near 3033 START 1", "time +2s", "did PLAYER_WIN 3",
            "did ARENA_FIGHT 6", "give ACTIVITY_SCORE 3001 600", "buff 1 86400", "story HERO 105 2", "settle GENERAL_NPOWER",
            "feast MARRIAGE 3", "toast", "banns", "suitor", "liking 204 50", "quarrel 1", "caravan", "box", "cards 1 RARE3 10", "pour 3",
        ])
            Realm.Obey(order.Split(' '));
    }

    protected static void Send(long value) =>
        ZRGSClientListener.sendMsgByLog(new GC2GS_004_008_ReqSetParam((int)EPlayerParam.SETTING_FLAGS, value));

    /// <summary>
    /// Two limits apply. The seconds count on the game's clock; patience counts the machine's time
    /// while that clock stands still, and is renewed whenever it moves. A condition that already
    /// holds runs no frame of the loop, but loading is still finished.
    /// </summary>
    protected void Until(Func<bool> isMet, double seconds = 60)
    {
        var end = Time.Real + seconds;
        var last = Time.Real;
        var patience = new Patience("virtual time stands still");
        while (!isMet())
        {
            if (Time.Real > last)
            {
                last = Time.Real;
                patience.Renew();
            }
            Assert.True(Time.Real < end, "it takes too long");
            patience.Check();
            _loop.RunFrame();
        }
        // Each player has a connection of their own, and some hear of it a moment later.
        FinishLoading(calmFrames: 2, seconds: 0);
    }

    protected void Wait(double seconds)
    {
        var end = Time.Real + seconds;
        // The extra second keeps the limit behind the goal: a wait of 0.1 ends at 0.1, while Until
        // would fail at 1.1.
        Until(() => Time.Real >= end, seconds + 1);
    }

    public override void Dispose()
    {
        // The realm keeps its database in the folder, so it has to close before the folder is
        // deleted.
        Realm.Dispose();
        base.Dispose();
        Directory.Delete(Folder, recursive: true);
    }
}
