/*
 * Tests the way of a message from its bytes through the registry to a handler, and what happens
 * when that fails. The test class passes itself as the dealer, and its Dispatcher writes faults
 * into the same log as the handlers, so one list shows both in order. xUnit makes a new instance
 * for each test, so neither log nor registry is shared between them.
 */
using Protocol;

namespace Tests;

public sealed class DispatchTests : _IKVProtocolDealer
{
    readonly List<string> _log = [];
    readonly Registry _registry = new();

    [Fact]
    public void A_message_reaches_its_handler_and_a_fault_stops_no_other()
    {
        On(GS2GC_007_002_RetHeroLevelUp.Number, body => _log.Add($"{body.Read(new GS2GC_007_002_RetHeroLevelUp()).heroId}"));
        // The same pair of numbers, 7 and 2, in the other direction. Its words are missing from
        // the expected log, so the two must not be mixed up.
        On(GC2GS_007_002_ReqHeroLevelUp.Number, body => _log.Add("meant for the server"));
        // The body is read first and its text becomes the exception's message, which shows that a
        // fault in handling is told apart from one in reading.
        On(GS2GC_041_006_RetRejectFriendApp.Number, body => throw new($"{body.Read(new GS2GC_041_006_RetRejectFriendApp())}"));
        var dispatcher = new Dispatcher(_registry, _log);

        Assert.True(dispatcher.DealProtocol(this, new GS2GC_007_002_RetHeroLevelUp { heroId = 5 }.makeFullPackage()));
        // Only the two numbers of the message, without a body: the handler is found, but its read
        // fails.
        Assert.False(dispatcher.DealProtocol(this, [7, 2]));
        Assert.False(dispatcher.DealProtocol(this, new GS2GC_041_006_RetRejectFriendApp(3).makeFullPackage()));
        // Nobody handles this one. It returns false but leaves no line, so four failed calls give
        // three faults in the log.
        Assert.False(dispatcher.DealProtocol(this, new GS2GC_007_050_OnHeroLevelChged().makeFullPackage()));
        Assert.False(dispatcher.DealProtocol(this, []));
        // The same dispatcher must still deliver after all those failures.
        Assert.True(dispatcher.DealProtocol(this, new GS2GC_007_002_RetHeroLevelUp { heroId = 6 }.makeFullPackage()));
        Assert.Equal(
            [
                "5", "Reading Protocol: 7 - 2 Error! GS2GC_007_002_RetHeroLevelUp: a first field of 4 bytes where 0 are left",
                "Handling Protocol: 41 - 6 {errCode:3, }", "Reading Protocol: Error! a message of 0 bytes", "6"
            ], _log);
    }

    [Fact]
    public void An_error_code_ends_the_handling_unless_the_method_wants_it()
    {
        // The sample brings its own ServerError, whose Show logs a code other than 0 and returns
        // true for it. That makes visible for each handler whether the error was shown and whether
        // the method ran.
        var sample = new Generated("""
            using Protocol;
            public static class Game
            {
                public static List<string> Log = [];
                [Handles] internal static void on(GS2GC_034_002_RetUpgradeMiracle m) => Log.Add("upgraded");
                [Handles(OnError = true)] internal static void on(GS2GC_005_001_RetAchieveDone m) => Log.Add("done");
                [Handles(OwnErrors = true)] internal static void on(GS2GC_041_009_RetClearFriendNew m) => Log.Add("cleared");
            }
            namespace Client.Net
            {
                static class ServerError
                {
                    public static bool Show(int code)
                    {
                        if (code != 0)
                            Game.Log.Add($"error {code}");
                        return code != 0;
                    }
                }
            }
            """).Load();
        // Register is static, hence no target. It fills the registry that the dispatcher below
        // reads.
        sample.GetType("Sample.Registration")!.GetMethod("Register")!.Invoke(null, [_registry]);
        var dispatcher = new Dispatcher(_registry, _log);
        foreach (var code in new[] { 0, 7 })
        {
            dispatcher.DealProtocol(this, new GS2GC_034_002_RetUpgradeMiracle { errCode = code }.makeFullPackage());
            dispatcher.DealProtocol(this, new GS2GC_005_001_RetAchieveDone { errCode = code }.makeFullPackage());
            dispatcher.DealProtocol(this, new GS2GC_041_009_RetClearFriendNew { errCode = code }.makeFullPackage());
        }
        // Faults would land here, while the sample's handlers write to Game.Log.
        Assert.Empty(_log);
        // Code 0 runs all three. With 7 the plain handler gives only "error 7", OnError gives the
        // error and then "done", and OwnErrors gives "cleared" without showing the error.
        Assert.Equal(
            ["upgraded", "done", "cleared", "error 7", "error 7", "done", "cleared"],
            (List<string>)sample.GetType("Game")!.GetField("Log")!.GetValue(null)!);
    }

    void On(long number, Action<ReceivedBody> deal) => _registry.Add(number, new SubDealer(deal));

    /// <summary>
    /// Takes the direction from server to client, which is why the GC2GS handler above stays
    /// silent.
    /// </summary>
    sealed class Dispatcher(Registry registry, List<string> log) : KVBasicProtocolDispather(registry, Route.GS2GC)
    {
        protected override void OnFault(string where, Exception fault) => log.Add($"{where} {fault.Message}");
    }
}
