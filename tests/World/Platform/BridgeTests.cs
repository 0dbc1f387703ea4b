/*
 * Tests the bridge on which engine and host call each other, with a ScriptedHost in place of a
 * real one. The host notes what it is asked in Asked and replies from Answers; in the other
 * direction a test calls objects lent to the host by their number. Such calls wait for the pump,
 * so their effects show only after Frames. The last tests take the pump and the task chains by
 * themselves.
 */
using System.Text.Json.Nodes;
using Client.Platform.Bridge;

namespace Tests.Platform;

public sealed class BridgeTests : PumpTest
{
    readonly ScriptedHost _host;

    /// <summary>
    /// A field initialiser would run before the constructor of PumpTest; here the host is made
    /// after it.
    /// </summary>
    public BridgeTests() => _host = new();

    static DefaultConverter Converter => SDK.Bridge!.Converter;

    /// <summary>
    /// Wipe is public but not part of IPushListener, so the host must not reach it. onDisconnect
    /// throws to show that a fault in a callback doesn't stop the calls behind it.
    /// </summary>
    sealed class Listener(List<string> calls) : IPushListener
    {
        public void onConnect() => calls.Add("connected");
        public void onDisconnect() => throw new InvalidOperationException("on purpose");
        public void onRespond(string ret) => calls.Add($"told {ret ?? "nothing"}");
        public void Wipe() => calls.Add("wiped");
    }

    [Fact]
    public void Values_cross_in_the_forms_that_hosts_know()
    {
        (object Value, string Text)[] written =
        [
            ("abc", "\"abc\""),
            (7, "7"),
            (1048576L, "1048576"),
            (true, "True"),
            ('A', "A"),
            (new TovelBool(true), """{"Value":true}"""),
            (new List<string> { "a" }, """["a"]"""),
            (new AccountInfo("pw", "Lin"), """{"password":"pw","account":"Lin"}"""),
            (new HttpRequestInfo(), """{"url":null,"method":"POST","header":null,"body":""}"""),
            (
                new GatewayRequestInfo(Header: new() { ["Key"] = "v" }),
                """{"body":null,"header":{"Key":"v"},"servicePath":null,"httpPath":null,"isOneWay":false}"""),
            (
                new FAQInfo(),
                """
                {"staffFlag":"0","uid":"","roleName":"","roleId":"","serverId":"",
                "vip":"","recharge":"","language":"","title":"","showId":""}
                """.Replace("\n", "")),
        ];
        // The forms are not the same both ways: a character is written as itself but read from its
        // number, so 'A' goes out as A and comes in as 65.
        Assert.All(written, one => Assert.Equal(one.Text, Converter.ValueToString(one.Value.GetType(), one.Value)));
        (string? Text, object Value)[] read =
        [
            (null, 0),
            ("tRUE", true),
            ("65", 'A'),
            ("true", new TovelBool(true)),
            ("""{"Value":true}""", new TovelBool(true)),
            ("""{"regionId":3,"regionName":"east","more":1}""", new RegionInfo("east", 3)),
            ("""{"name":"east"}""", new RegionInfo()),
            (
                """{"val":false,"err":{"reason":1,"info":"x"}}""",
                new Try<TovelBool, DownloadError>(false, new(DownloadError.Reason.FAILED, "x"))),
        ];
        // Reading is lenient: null gives an int its zero, the case of true doesn't matter, an
        // unknown member is ignored, and a member that isn't there leaves the default.
        Assert.All(read, one => Assert.Equal(one.Value, Converter.StringToValue(one.Value.GetType(), one.Text)));
        // A string must come in quotes; bare text is refused and not taken as it is.
        Assert.Equal("ToSingleObject", Assert.Throws<ConvertEx>(() => Converter.StringToValue(typeof(string), "abc")).Message);
    }

    [Theory]
    [InlineData("""{"code":3,"msg":"x","sdkCode":7}""", "x", 3, 7)]
    [InlineData("abc", "NativeEx 未知错误", 0, 0)]
    [InlineData(null, "NativeEx 未知错误", 0, 0)]
    public void A_failure_of_the_host_reaches_the_caller(string? error, string message, int code, int sdkCode)
    {
        // The error decides, though a result stands beside it. If it can't be read as JSON, or is
        // null, the call still fails, with a general message and both codes at 0.
        _host.Answers["getProductLocalPrice"] = ("[]", error);
        var fault = Assert.Throws<NativeEx>(() => SDK.GetService<IPayService>("google").getProductLocalizePrice());
        Assert.Equal((message, code, sdkCode), (fault.Message, fault.Code, fault.SdkCode));
        Assert.Contains(
            "not in Dict;Dict's Length is 21",
            Assert.Throws<KeyNotFoundException>(() => SDK.GetService<IPushListener>()).Message);
        // The second service isn't registered, so its lookup failed on this side: the host was
        // asked only to find the pay service and then, under the number 5 it gave, for the prices.
        Assert.Equal(["""-1 findService("PayService", "google")""", "5 getProductLocalPrice()"], _host.Asked);
    }

    [Fact]
    public void The_host_calls_only_what_it_was_lent_and_only_until_it_releases_that()
    {
        // Lending the listener gives it the number 1, under which the host calls it below.
        SDK.GetService<IPushService>().ConnectPush(new JsonObject { ["Id"] = 1 }, new Listener(Calls));
        Assert.Equal("""5 connectPush({"Id":1}, {"__ref":1,"__type":"engine"})""", _host.Asked[^1]);
        foreach (var func in (string[])["Wipe", "wipe", "GetType", "onDisconnect", "onRespond"])
            _host.Call(1, func);
        _host.Call(1, "onRespond", "\"a\"", "\"too many\"");
        _host.Call(1, "onRespond", "\"b\"");
        _host.Release(1);
        _host.Call(1, "onConnect");
        // The calls run here, in the order they were made, so 'b' still arrives although the
        // release was already queued. The six errors are the first four names of the loop, the
        // call with two arguments and the one after the release; onRespond without an argument
        // gets null.
        var errors = Logged(() => Frames()).FindAll(static line => line.StartsWith("Error"));
        Assert.Equal(["told nothing", "told b"], Calls);
        Assert.Equal(6, errors.Count);
        Assert.Contains("Method:Wipe expected", errors[0]);
        Assert.Contains("objRef: 1 not found!", errors[^1]);
    }

    [Fact]
    public void Functions_cross_in_both_directions()
    {
        _host.Answers["call"] = ("42", "");
        SDK.GetService<INetService>().Download(new(), progress => Calls.Add($"{progress()}%"));
        // A lent function answers only to 'call', so this one leaves no trace. The next passes a
        // function of the host, number 9, and reading the progress asks the host for it: 42.
        _host.Call(ScriptedHost.Latest, "DynamicInvoke");
        _host.Call(ScriptedHost.Latest, "call", """{"__ref":9,"__type":"native"}""");
        Frames();
        Assert.Equal(["42%"], Calls);
        // The reverse case: a reference of the host, number 5, becomes a delegate whose arguments
        // are written out and whose answer is read as the return type.
        Assert.Equal(
            42,
            ((Func<bool, string?, int>)Converter.StringToValue(typeof(Func<bool, string?, int>), ScriptedHost.Object)!)(true, null));
        ((Action<int>)Converter.StringToValue(typeof(Action<int>), ScriptedHost.Object)!)(7);
        Assert.Equal(["9 call()", "5 call(True, null)", "5 call(7)"], _host.Asked[^3..]);
    }

    [Fact]
    public void The_pump_runs_what_a_pass_adds_in_the_next_and_outlives_a_fault()
    {
        var pump = RunOnMainThread.Instance;
        var turns = 0;
        pump.Once(static () => throw new InvalidOperationException("on purpose"));
        pump.Once(() => pump.Once(Call("added")));
        // What Add takes runs once a pass until it returns true. So turns ends at 2, although four
        // passes go by.
        pump.Add(() => ++turns == 2);
        Frames();
        // The inner action was added during this pass and has to wait for the next; otherwise an
        // action that adds itself again would never let a pass end.
        Assert.Empty(Calls);
        Frames(3);
        Assert.Equal(("added", 2), (Assert.Single(Calls), turns));
        // A second pump stays idle, or each queued action could run twice.
        Assert.False(new SceneObject("second").Add<RunOnMainThread>().IsRunning);
        Assert.Same(pump, RunOnMainThread.Instance);
    }

    [Fact]
    public void A_chain_begins_when_it_is_awaited_and_gives_one_outcome_each_time()
    {
        var chain = Tasker.Create(SDK.GetService<ILoginService>().Login())
            .Map(static name => name!.Length)
            .DoOnError(static _ => Tasker.Success(-1));
        Assert.DoesNotContain(_host.Asked, static line => line.Contains("await"));
        // The callback notes the 3 and then throws, which must not bring on the failure callback
        // as well.
        chain.Await(length => throw new InvalidOperationException($"{Note(length)}"), _ => Calls.Add("failed"));
        _host.Call(ScriptedHost.Latest, "onSubscribe", ScriptedHost.Object);
        // The first outcome counts; the two calls below come too late and change nothing. They
        // must stand before the second Await, since Latest then means its callback.
        _host.Call(ScriptedHost.Latest, "onSuccess", "\"Lin\"");
        _host.Call(ScriptedHost.Latest, "onSuccess", "\"again\"");
        _host.Call(ScriptedHost.Latest, "onError", "{}");
        // Awaiting the same chain again starts it anew. This time the host reports an error, which
        // DoOnError turns into a success with -1.
        chain.Await(length => Note(length), _ => Calls.Add("failed"));
        _host.Call(ScriptedHost.Latest, "onError", "{}");
        Frames();
        Assert.Equal(["3", "-1"], Calls);

        var fault = new InvalidOperationException();
        // Nothing here needs the host or the pump, so the task is complete at once. The exception
        // thrown inside DoOnError takes the place of the IOException and arrives as the same
        // object.
        var awaiter = Tasker.Just(5).TaskMap(_ => Tasker.Error<int>(new IOException())).DoOnError(_ => throw fault).ToTask().GetAwaiter();
        Assert.True(awaiter.IsCompleted);
        Assert.Same(fault, Assert.Throws<InvalidOperationException>(() => awaiter.GetResult()));

        int Note(int length)
        {
            Calls.Add($"{length}");
            return length;
        }
    }
}
