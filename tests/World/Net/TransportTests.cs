/*
 * Runs small servers on a local port and checks how the client's own transport treats them: the
 * login over TLS, the query of an HTTP request and the watch on the network. The servers run as
 * tasks in real time, while the client moves on only with the frames. Await therefore does both,
 * sleeping a little and running a frame in turn.
 */
using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using System.Text;
using Client.Net;
using Engine;

namespace Tests;

/// <summary>Connections to servers that are none of the realm's.</summary>
public sealed class TransportTests : PumpTest
{
    /// <summary>
    /// Port 0 lets the system choose a free port. The real number is known only once the listener
    /// has started, which the constructor sees to.
    /// </summary>
    readonly TcpListener _listener = new(IPAddress.Loopback, 0);

    public TransportTests() => _listener.Start();

    int Port => ((IPEndPoint)_listener.LocalEndpoint).Port;

    /// <summary>
    /// Keeps the latest callback as a word in Event, so that a test can wait for the first outcome
    /// and compare it.
    /// </summary>
    sealed class Client(int port, X509Certificate2? trusted) : _AKVBasicClient("localhost", port, 0, "u", "secret", "")
    {
        public string Event = "";

        /// <summary>
        /// Asks for TLS even on the local machine, so that the check of the certificate can be
        /// tested without another host.
        /// </summary>
        protected override bool NeedsTls(IPAddress server) => true;

        protected override SslClientAuthenticationOptions TlsOptions
        {
            get
            {
                var options = base.TlsOptions;
                if (trusted != null)
                {
                    // Makes the given certificate the only root for this client. It is self-signed
                    // and no authority keeps a list of revoked ones for it, so revocation isn't
                    // checked. Without a trusted certificate the base options stay as they are and
                    // refuse the server.
                    options.CertificateChainPolicy = new()
                    {
                        TrustMode = X509ChainTrustMode.CustomRootTrust,
                        RevocationMode = X509RevocationMode.NoCheck,
                    };
                    options.CertificateChainPolicy.CustomTrustStore.Add(trusted);
                }
                return options;
            }
        }

        public override void receiveMes(byte[] mes) { }
        public override void InitFail() => Event = "init fail";
        public override void ConnectFail() => Event = "connect fail";
        public override void LoginFail() => Event = "login fail";
        public override void Disconnect(DisconnectReason reason) => Event = "disconnect";
        public override void LoginSuc(string? customRetMsg) => Event = "login";
        protected override bool _onInitConnection() => true;
    }

    static void Await(Func<bool> isMet)
    {
        // Gives up after 2000 rounds of at least a millisecond each; the assertion below then
        // fails instead of the test hanging.
        for (var i = 0; i < 2000 && !isMet(); i++)
        {
            Thread.Sleep(1);
            Frames(seconds: 0.001);
        }
        Assert.True(isMet());
    }

    [Theory]
    [InlineData(true, "login")]
    [InlineData(false, "connect fail")]
    public void Beyond_this_machine_only_a_trusted_server_reads_the_password(bool isTrusted, string outcome)
    {
        using var key = RSA.Create(2048);
        var request = new CertificateRequest("CN=localhost", key, HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1);
        var names = new SubjectAlternativeNameBuilder();
        // The name has to be the host that the client connects to, or even a trusted certificate
        // would be refused.
        names.AddDnsName("localhost");
        request.CertificateExtensions.Add(names.Build());
        // Valid from 1970 for 200 years, so the result doesn't depend on the day of the test.
        using var certificate = request.CreateSelfSigned(DateTimeOffset.UnixEpoch, DateTimeOffset.UnixEpoch.AddYears(200));
        var heard = "";
        var serving = Task.Run(async () =>
        {
            using var socket = await _listener.AcceptSocketAsync();
            await using var stream = new SslStream(new NetworkStream(socket));
            await stream.AuthenticateAsServerAsync(certificate);
            var greeting = new byte[100];
            var length = await stream.ReadAsync(greeting);
            await stream.WriteAsync(new byte[] { 0, 0, 0, 10, 0, 0, 0, 0, 0, 0, 0, 5, 0, 0 });
            heard = Encoding.ASCII.GetString(greeting, 0, length);
            // Holds the connection open until the client logs out; otherwise the end of the task
            // could turn the login into a disconnect.
            stream.ReadByte();
        });
        var client = new Client(Port, isTrusted ? certificate : null);
        client.login();
        Await(() => client.Event != "");
        Assert.Equal(outcome, client.Event);
        client.logout();
        // A refused handshake may end the task with an exception. It still counts as completed,
        // and heard then stays empty.
        Await(() => serving.IsCompleted);
        Assert.Equal(isTrusted, heard.Contains("secret"));
    }

    [Fact]
    public void A_query_is_asked_as_it_was_meant()
    {
        string? asked = null;
        // Get returns only with the answer, so the server has to run beside it and be started
        // first.
        _ = Task.Run(async () =>
        {
            using var socket = await _listener.AcceptTcpClientAsync();
            using var reader = new StreamReader(socket.GetStream());
            asked = await reader.ReadLineAsync();
            await socket.GetStream().WriteAsync("HTTP/1.1 200 OK\r\nContent-Length: 2\r\n\r\nok"u8.ToArray());
        });
        // The signs & and = inside a value would split the query, so they become %26 and %3D;
        // other scripts go as UTF-8 bytes, 林 as %E6%9E%97.
        using var answer = QXHttp.Get($"http://127.0.0.1:{Port}/gift", new Dictionary<string, string> { ["code"] = "a&b=c", ["名"] = "林" });
        Assert.Equal(HttpStatusCode.OK, answer!.StatusCode);
        Assert.Equal("GET /gift?code=a%26b%3Dc&%E5%90%8D=%E6%9E%97 HTTP/1.1", asked);
        // An empty address and a scheme other than HTTP give null instead of an exception.
        Assert.Null(QXHttp.Get(""));
        Assert.Null(QXHttp.Get("file:///etc/passwd"));
    }

    [Fact]
    public void A_change_of_the_network_is_told_once_to_the_latest_listener()
    {
        var device = (HeadlessDevice)World.Device;
        KVNetworkCheck.instance.startCheck(0.5, (_, _) => Calls.Add("replaced"));
        // Takes the place of the first listener, whose word "replaced" must not turn up in Calls.
        KVNetworkCheck.instance.startCheck(0.5, (last, now) => Calls.Add($"{last} to {now}"));
        foreach (var state in (Reachability[])[Reachability.None, Reachability.LocalArea])
        {
            device.Network = state;
            // Each state lasts for many frames but is told only when it begins.
            Frames(120);
        }
        Assert.Equal(["LocalArea to None", "None to LocalArea"], Calls);
    }

    public override void Dispose()
    {
        _listener.Dispose();
        base.Dispose();
    }
}
