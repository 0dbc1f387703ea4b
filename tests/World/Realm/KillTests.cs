/*
 * Checks that a killed realm loses no answered request and stores none by halves. Each pass starts
 * the realm on the same folder, logs in and compares the number in the player's name with the
 * plaques left, then sends renamings and kills the process while some are unanswered. The next
 * pass judges that kill, so answered and sent carry over as the bounds of what may have been
 * stored.
 */
using System.Diagnostics;
using System.Net.Sockets;
using Desktop;
using Protocol;
using Realm.Hosting;

namespace Tests;

/// <summary>A realm's process is killed while a player renames herself as fast as she can; each name costs a plaque.</summary>
public sealed class KillTests : IDisposable
{
    /// <summary>
    /// Ahead is how many renamings may be under way unanswered.
    /// </summary>
    const int Plaque = 9501, Plaques = 1_000_000, Ahead = 4;

    /// <summary>Each takes a start of the realm. <c>KILLS=200 ./test KillTests</c> is the long run.</summary>
    static readonly int s_kills = int.Parse(Environment.GetEnvironmentVariable("KILLS") ?? "8");

    readonly string _folder = Directory.CreateTempSubdirectory("palace-realm-").FullName;
    /// <summary>
    /// The process started last, which is the one that Kill ends.
    /// </summary>
    Process? _realm;

    [Fact]
    public async Task Every_answered_request_is_there_afterwards_and_none_is_half_done()
    {
        var answered = 0;
        var sent = 0;
        for (var kill = 0; kill <= s_kills; kill++)
        {
            // Kills 4, 12, 20 and so on are preceded by one within 400 ms of a start, so that
            // starting up is interrupted as well.
            if (kill % 8 == 4)
            {
                Start();
                await Task.Delay(Random.Shared.Next(400));
                await Kill();
            }
            using var link = await RealmLink.Join(_folder, Build.Stamp, Start);
            using var player = await Enter(link.Address.LoginPort);
            if (kill == 0)
            {
                await player.Ask(new GC2GS_004_001_ReqInitPlayerChar("Lin 0", 1, "", 1), new GS2GC_004_001_RetInitPlayerChar());
                await link.Tell(["give", "BAG_ITEM", $"{Plaque}", $"{Plaques}"]);
            }
            // "Lin 57" gives 57, the number of renamings stored.
            var done = int.Parse((await player.Ask(new GC2GS_002_001_ReqPlayerInfo(), new GS2GC_002_001_RetPlayerInfo())).cname[4..]);
            var bag = await player.Ask(new GC2GS_002_007_ReqBagItemList(), new GS2GC_002_007_RetBagItemList());
            // With 10 answered and 13 sent, anything from 10 to 13 is right: the unanswered ones
            // may or may not have been stored.
            Assert.InRange(done, answered, sent);
            // Name and price must be stored together: 57 renamings leave 999,943 plaques.
            Assert.Equal(Plaques - done, bag.bagItemList.Single(static item => item.itemId == Plaque).count);
            Assert.False(Directory.Exists(Path.Combine(_folder, "damaged")));

            // Lost names are sent again, so both bounds restart from what was stored.
            answered = done;
            sent = done;
            for (var last = done + Random.Shared.Next(1, 40); answered < last; answered++)
            {
                // From 10 answered it sends 11 to 14, then one more for each answer; when the loop
                // ends, three are still unanswered.
                while (sent < answered + Ahead)
                    player.Request(new GC2GS_004_005_ReqChgName($"Lin {++sent}"));
                Assert.Equal(0, (await player.Await(new GS2GC_004_005_RetChgName())).errCode);
            }
            // Half of the time there is no pause, otherwise a short random one, so the kill
            // strikes at varying moments.
            Thread.SpinWait(Random.Shared.Next(2) * Random.Shared.Next(20_000));
            await Kill();
        }
    }

    public void Dispose()
    {
        // The process must have ended before its folder is deleted.
        Kill().Wait();
        Directory.Delete(_folder, recursive: true);
    }

    Process Start() => _realm = RealmProcessTests.Start(_folder);

    Task Kill()
    {
        _realm?.Kill();
        return _realm?.WaitForExitAsync() ?? Task.CompletedTask;
    }

    /// <summary>
    /// The login connection closes on return; the game connection is left open and belongs to the
    /// caller.
    /// </summary>
    static async Task<Wire> Enter(int loginPort)
    {
        using var login = await Wire.Open(loginPort, new(2, "Lin", "secret", LoginWords.NewAccount));
        login.Send(new PTBGC2LS_001_002_EnterGame(0));
        var admission = await login.Await(new PTBLS2GC_001_002_EnterGameRes());
        var game = await Wire.Open(admission.gateServerPort, new(0, admission.accountId, admission.checkCode, ""));
        game.Send(new GC2GS_001_020_ReconnectInfo(0));
        return game;
    }

    /// <summary>The least of a client, without the virtual clock that the real one would bring.</summary>
    sealed class Wire : IDisposable
    {
        readonly FrameStream _frames = new();
        int _serial;

        /// <summary>
        /// The first frame read after the greeting is dropped, so Await never sees it.
        /// </summary>
        public static async Task<Wire> Open(int port, C2S_BasicClientVerifyInfo greeting)
        {
            var wire = new Wire();
            wire._frames.Open(new TcpClient("127.0.0.1", port) { NoDelay = true }.GetStream(), greeting.makePackage());
            await wire.Read();
            return wire;
        }

        public void Send(_IKVProtocolStructure message) => _frames.Send(message);
        /// <summary>
        /// Wraps the request with a serial number that starts at 1 for each connection.
        /// </summary>
        public void Request(_IKVProtocolStructure request) =>
            Send(new GC2GS_001_022_SendSerializeMsg(++_serial, request.makeFullPackage()));

        public Task<T> Ask<T>(_IKVProtocolStructure request, T answer) where T : _IKVProtocolStructure
        {
            Request(request);
            return Await(answer);
        }

        /// <summary>
        /// Fills and returns the message it was given. Frames of other kinds are discarded, so
        /// answers must be awaited in the order they arrive.
        /// </summary>
        public async Task<T> Await<T>(T message) where T : _IKVProtocolStructure
        {
            while (true)
            {
                var frame = await Read();
                var wrapper = new GS2GC_001_022_SendSerializeMsg();
                // An answer may come bare or inside a wrapper; a wrapped one is compared by its
                // inner bytes.
                if (Fill(message, Fill(wrapper, frame) ? wrapper.msg! : frame))
                    return message;
            }
        }

        public void Dispose() => _frames.Dispose();

        /// <summary>
        /// The first two bytes are the main and sub numbers, and the body follows.
        /// </summary>
        static bool Fill(_IKVProtocolStructure message, byte[] frame)
        {
            if (frame[0] != message.getMainOrder() || frame[1] != message.getSubOrder())
                return false;
            message.readPackage(frame[2..]);
            return true;
        }

        /// <summary>
        /// A silent realm fails the test after 60 seconds instead of hanging it.
        /// </summary>
        async Task<byte[]> Read() =>
            await _frames.Read().AsTask().WaitAsync(TimeSpan.FromSeconds(60)) ?? throw new IOException("the realm has hung up");
    }
}
