/*
 * Tests how a player's components load, depend on one another, fail and are discarded. The first
 * test registers probes that only note when they ask and when they go, and the test itself decides
 * when each one is done or has failed. The second follows a real component, the player's records,
 * from its queued request through the server's answer to the conditions and variables that read
 * it.
 */
using Client.App;
using Client.Net;
using Client.Player;
using Client.UI;
using Protocol;
using Tables;

namespace Tests;

public sealed class ComponentTests : WorldTest, _IKVProtocolDealer
{
    /// <summary>
    /// Static because the nested probes write to it without knowing the test; the constructor
    /// empties it, as xUnit makes a new instance for every test.
    /// </summary>
    static readonly List<string> s_told = [];

    public ComponentTests() => s_told.Clear();

    /// <summary>
    /// Asking does not finish a probe: it stays uninitialised until setInitDone or setInitFail is
    /// called on it. The types in "after" are those it waits for.
    /// </summary>
    abstract class Probe(EPlayerCompType type, params EPlayerCompType[] after) : _AZRBasicPlayerComponent
    {
        public override EPlayerCompType compType => type;
        public override IReadOnlyList<EPlayerCompType> dependCompList => after;
        protected override void _dealInit() => s_told.Add($"{type} asks");
        protected override void _discard() => s_told.Add($"{type} gone");
    }

    sealed class Consorts() : Probe(EPlayerCompType.CONSORT);
    /// <summary>
    /// CITY is never registered in this test, so a dependency that is absent must not keep CHILD
    /// from asking.
    /// </summary>
    sealed class Children() : Probe(EPlayerCompType.CHILD, EPlayerCompType.CONSORT, EPlayerCompType.CITY);
    sealed class Heroes() : Probe(EPlayerCompType.HERO);

    /// <summary>Null while it runs.</summary>
    static bool? Result(Task<bool> loading) => loading.IsCompleted ? loading.Result : null;

    [Fact]
    public void Components_load_in_waves_and_a_failure_holds_up_none()
    {
        var player = new ZRPlayerComponentMgr();
        var children = new Children();
        var consorts = new Consorts();
        var heroes = new Heroes();
        player.regComp(children);
        player.regComp(consorts);
        player.regComp(heroes);
        var all = player.initMustComp();
        // HERO and CONSORT depend on nothing and ask at once, in an order that is not that of
        // registration. CHILD has to wait.
        Assert.Equal(["HERO asks", "CONSORT asks"], s_told);
        // A failure ends the waiting for CONSORT, yet it stays on the list of the uninitialised.
        consorts.setInitFail();
        Frames();
        Assert.Equal("HERO & CONSORT & CHILD", player.getAllUnInitComp());
        heroes.setInitDone();
        Frames();
        Assert.Equal("CHILD asks", s_told[^1]);
        // The whole load is still running here because CHILD is. Once CHILD is done it ends with
        // false, as CONSORT had failed.
        Assert.Null(Result(all));
        children.setInitDone();
        Frames();
        Assert.False(Result(all));
        Assert.Equal("CONSORT", player.getAllUnInitComp());

        // Only that one asks again.
        s_told.Clear();
        all = player.initMustComp();
        Assert.Equal(["CONSORT asks"], s_told);
        consorts.setInitDone();
        Frames();
        Assert.True(Result(all));

        player.discard();
        // Discarding reaches CONSORT too, which needed two attempts, and afterwards the manager no
        // longer finds its components.
        Assert.Equal(["HERO gone", "CONSORT gone", "CHILD gone"], s_told[^3..]);
        Assert.Null(player.getComp(EPlayerCompType.HERO));
    }

    [Fact]
    public void A_declared_component_asks_is_filled_and_answers_conditions()
    {
        WinMsg.RegisterMsgAct(WinMsgType.ON_QUESTS_INIT, static () => s_told.Add("told"));
        var login = PlayerRecordComponent.instance.init();
        // It waits for a connection.
        Assert.Equal(new GC2GS_002_030_ReqRecordList().makeFullPackage(), Assert.Single(ZRGSMsgDealer.instance.getNeedSendBackMsg(0)));

        // The answer goes through the dispatcher as a full package, the way a received message
        // would, with this test as its dealer.
        var answer = new GS2GC_002_030_RetRecordList([new Common_RecordInfo(ERecordValueType.PLAYER_LOGIN, 12)]);
        Assert.True(ZRGSProtocolDispather.instance.DealProtocol(this, answer.makeFullPackage()));
        Frames();
        Assert.True(login.IsCompleted);
        Assert.Equal(["told"], s_told);
        var context = ZRPlayer.instance.context;
        Assert.True(PlayerConditionGroupObj.readConditionGroupList("CS_RECORD:PLAYER_LOGIN:12", "").IsEnable(context));
        // The variable adds the record to itself, 12 + 12 = 24, so both the lookup and the sum are
        // checked.
        var twice = PlayerVariableGroupObj.readVariableGroup("CS_RECORD@PLAYER_LOGIN+CS_RECORD@PLAYER_LOGIN", "")!;
        Assert.Equal(24, twice.CalculateVariableResult(context));

        // The reset must leave no values behind: the component now reached through instance reads
        // 0.
        ZRPlayer.resetZRPlayer();
        Assert.Equal(0, PlayerRecordComponent.instance.getValue(ERecordValueType.PLAYER_LOGIN));
    }
}
