/*
 * Tests the socket link between game and host by playing the host on a real loopback connection.
 * Meet connects the two in either role, and Await runs frames until a given call has been noted in
 * Calls. Answer then reads the game's frames on another thread and replies to them in turn, while
 * the test's own thread makes blocking calls into the game's services. A frame is a four-byte
 * big-endian length and a JSON body, whose RequestData is again JSON written as a text.
 */
using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using Client.Platform.Bridge;

namespace Tests.Platform;

/// <summary>The game against a host that is written out here, byte by byte.</summary>
public sealed class SocketTests : PumpTest
{
    /// <summary>
    /// Port 0 lets the system choose a free port, which can be read only after Start.
    /// </summary>
    readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    NetworkStream _wire = null!;
    int _port;

    /// <summary>
    /// In role 0 the game connects to the listener here. In the other role the game listens, and
    /// its port is learnt through ControllerGetter before this side connects. Patience is given in
    /// seconds.
    /// </summary>
    void Meet(int role = 0, double patience = 30)
    {
        _listener.Start();
        SDK.Rpc(
            new TcpParams
            {
                Type = role,
                Port = role == 0 ? ((IPEndPoint)_listener.LocalEndpoint).Port : 0,
                Patience = TimeSpan.FromSeconds(patience),
                ControllerGetter = controller => _port = controller.Port,
                OnConnected = Call("connected"),
                OnDisconnected = _ => Calls.Add("gone"),
            });
        _wire = (role == 0 ? _listener.AcceptTcpClient() : new TcpClient("127.0.0.1", _port)).GetStream();
        Await("connected");
    }

    /// <summary>The sockets take their time, whatever the game's clock says.</summary>
    void Await(string call) => Assert.True(SpinWait.SpinUntil(() =>
    {
        // One frame in which no game time passes, so that waiting for a socket does not move the
        // game's clock.
        Frames(1, 0);
        return Calls.Contains(call);
    }, 30_000), call);

    (int Id, string Message) Read()
    {
        // ReadExactly waits for the full count, since a single read may bring only part of a
        // frame.
        var head = new byte[4];
        _wire.ReadExactly(head);
        var body = new byte[BinaryPrimitives.ReadInt32BigEndian(head)];
        _wire.ReadExactly(body);
        var pack = JsonNode.Parse(body)!;
        return (
            (int)pack["MessageId"]!,
            string.Join(' ', JsonNode.Parse((string)pack["RequestData"]!)!.AsObject().Select(static one => $"{one.Key}={one.Value}")));
    }

    /// <summary>
    /// Only the two low bytes of the length are filled in, so a text may have up to 65535
    /// characters: 300 of them give 0, 0, 1, 44. ASCII keeps one byte to a character.
    /// </summary>
    static byte[] Frame(string text) => [0, 0, (byte)(text.Length >> 8), (byte)text.Length, .. Encoding.ASCII.GetBytes(text)];
    static byte[] Frame(int id, object message) =>
        Frame(JsonSerializer.Serialize(new { MessageId = id, RequestData = JsonSerializer.Serialize(message) }));
    static byte[] Return(int id, string value = ScriptedHost.Object) => Frame(id, new { type = "return", value });

    /// <summary>Answers one frame after the other, on a thread of its own.</summary>
    Task<List<string>> Answer(params byte[]?[] answers) => Task.Factory.StartNew(() => answers.Select(answer =>
    {
        // Each answer uses up one frame from the game. Null closes the connection, and an empty
        // array sends nothing but still counts the frame as read. An array may also hold several
        // frames, which then arrive together.
        var (id, message) = Read();
        if (answer == null)
            _wire.Dispose();
        // The length arrives in two pieces.
        foreach (var piece in answer is { Length: > 2 } ? [answer[..2], answer[2..]] : (byte[][])[])
            _wire.Write(piece);
        return $"{id} {message}";
    }).ToList(), TaskCreationOptions.LongRunning);

    static List<string> Heard(Task<List<string>> host) => host.Result;

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_call_and_a_release_are_frames_that_hosts_know_whoever_listens(int role)
    {
        Meet(role);
        // The first reply begins with a body that is no JSON and an answer to number 77, which
        // nobody asked for. The game must pass over both and still find the answer to 1.
        var host = Answer([.. Frame("no JSON"), .. Return(77), .. Return(1)], Return(2, "\"moon-gate\""), []);
        var log = Logged(() => Assert.Equal("moon-gate", SDK.GetService<IAccountService>().GetUserToken()));
        // Nothing holds the service object after the call, so its finalizer can run, and the frame
        // that follows sends the release seen as message 3.
        GC.Collect();
        GC.WaitForPendingFinalizers();
        // Its answer never comes.
        Frames();
        Assert.Equal(
            [
                """1 type=invoke ref=-1 func=findService args=["\"AccountService\"","\"\""]""",
                "2 type=invoke ref=5 func=getUserToken args=[]",
                "3 type=unref ref=5",
            ],
            Heard(host));
        // The token has crossed the wire, but must not turn up in the log.
        Assert.DoesNotContain(log, static line => line.Contains("moon-gate"));
        if (role == 1)
            Assert.Throws<SocketException>(() => new TcpClient("127.0.0.1", _port));
    }

    /// <summary>
    /// The host either hangs up or sends a length that cannot be met: 7F FF FF FF is 2147483647
    /// bytes, and 80 00 00 00 is negative as a signed number.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData(new byte[] { 0x7F, 0xFF, 0xFF, 0xFF })]
    [InlineData(new byte[] { 0x80, 0, 0, 0 })]
    public void A_host_that_dies_or_lies_fails_the_call_and_all_that_is_awaited(byte[]? lastWords)
    {
        Meet();
        // The first three answers serve findService, Bind and Await. The last words meet
        // GetUserToken, and the call after it finds the connection already lost.
        _ = Answer(Return(1), Return(2), Return(3), lastWords);
        var accounts = SDK.GetService<IAccountService>();
        var binding = accounts.Bind("google");
        binding.Await(Awaiter.Create<TovelVoid>(_ => Calls.Add("bound"), _ => Calls.Add("failed")));
        Assert.Throws<IOException>(accounts.GetUserToken);
        Assert.Throws<IOException>(accounts.GetCurrentLoginType);
        Await("gone");
        Assert.Equal(["connected", "failed", "gone"], Calls);
        // The awaiter handed to the host must be dropped too, or the game would keep it for a host
        // that is gone.
        Assert.Empty(SDK.Bridge!.ReferenceManager.Numbers);
    }

    [Fact]
    public void The_hosts_calls_run_on_the_main_thread_where_they_may_call_back()
    {
        Meet();
        // Together with the second answer come two calls on the game's object 1. GetHashCode
        // exists on every .NET object but is not among the methods offered to the host, so it is
        // only logged; "call" runs the monitor.
        _ = Answer(Return(1), [.. Return(2), .. Calling("GetHashCode"), .. Calling("call")], Return(3, "True"));
        var device = SDK.GetService<IDeviceService>();
        // The monitor asks the host a question of its own while the host's call is being handled,
        // and the third answer has to get through to it.
        device.SetMemoryWarningMonitor(() => Calls.Add($"{World.Main.IsCurrent} {device.IsNotchScreen()}"));
        Assert.Contains(Logged(() => Await("True True")), static line => line.Contains("Method:GetHashCode expected"));

        static byte[] Calling(string func) => Frame(0, new { type = "invoke", @ref = 1, func, args = "[]" });
    }

    [Fact]
    public void A_silent_host_gives_the_default_and_one_on_another_machine_is_refused()
    {
        Meet(patience: 0.05);
        // The service is made straight from its JSON, as findService would find no answer here.
        // After 0.05 seconds without a reply the call returns 0 instead of throwing.
        Assert.Equal(
            0,
            ((IDeviceService)SDK.Bridge!.Converter.StringToValue(typeof(IDeviceService), ScriptedHost.Object)!).GetCPUMaxFrequency());
        Assert.Throws<ArgumentException>(static () => SDK.Rpc(new TcpParams { Type = 1, Ip = "0.0.0.0" }));
    }

    public override void Dispose()
    {
        base.Dispose();
        _wire.Dispose();
        _listener.Dispose();
    }
}
