/*
 * Measures the cost of a message in batches: answered by a local realm, answered and saved,
 * committed to a bare SQLite file, and framed in memory. LogIn has to come first: it starts the
 * realm in a temporary folder, lets a Guest obtain the admission, and logs the game's own client
 * in with it. The two answered benchmarks send a whole batch and then run frames until as many
 * messages have arrived. Every wait goes through Until, which drives the shared frame loop.
 */
using BenchmarkDotNet.Attributes;
using Client.App;
using Client.Core;
using Client.Net;
using Engine;
using Microsoft.Data.Sqlite;
using Protocol;
using Realm;

namespace Bench;

/// <summary>
/// Messages by the thousand, the cost of each one. Ten thousand times that is what as many messages a second take.
/// </summary>
[MemoryDiagnoser]
public class ConnectionBench
{
    /// <summary>
    /// Used both as the loop count and as OperationsPerInvoke, by which the measured time is
    /// divided. If the two differed, the result would no longer be the cost of one message.
    /// </summary>
    const int Messages = 10_000;

    readonly string _folder = Directory.CreateTempSubdirectory("palace-bench-").FullName;
    readonly FrameBuffer _buffer = new();
    readonly KVProtocolBuf _wire = new();
    FrameLoop _loop = null!;
    LocalRealm _realm = null!;

    sealed class Main : _AKVMonoMain
    {
        public override int curVersionNum => 0;
        /// <summary>
        /// Rethrown so that an error surfaces instead of being measured.
        /// </summary>
        public override void onUnknowErrorOccurred(Exception fault) => throw fault;
        protected override void _onStart() { }
        protected override void _onUpdate() { }
    }

    /// <summary>
    /// Goes only as far as the admission: a successful login sends the request to enter the game,
    /// and the message that comes back is read as the answer.
    /// </summary>
    sealed class Guest(int port) : _AKVBasicClient("127.0.0.1", port, 0, "bench", "secret", LoginWords.NewAccount)
    {
        public PTBLS2GC_001_002_EnterGameRes? Admission;

        public override void receiveMes(byte[] mes)
        {
            Admission = new();
            // The body begins after two leading bytes, the same two that Framed skips with
            // setPosition(2).
            Admission.readPackage(mes[2..]);
        }
        public override void LoginSuc(string? customRetMsg) => sendMes(new PTBGC2LS_001_002_EnterGame(0));
        public override void InitFail() { }
        public override void ConnectFail() { }
        public override void LoginFail() { }
        public override void Disconnect(DisconnectReason reason) { }
        protected override bool _onInitConnection() => true;
    }

    [GlobalSetup]
    public void LogIn()
    {
        Statics.Reset();
        new SceneObject("main").Add<Main>();
        _loop = new FrameLoop();
        _realm = new LocalRealm(_folder);
        var guest = new Guest(_realm.LoginPort);
        guest.login();
        Until(() => guest.Admission != null);
        guest.logout();
        // Port, account and check code all come from the guest's admission, so this login cannot
        // start before it has arrived.
        ZRGSClientListener.login("127.0.0.1", guest.Admission!.gateServerPort, guest.Admission.accountId, guest.Admission.checkCode);
        Until(static () => ZRGSClientListener.ReloginKey != null);
    }

    [GlobalCleanup]
    public void End()
    {
        // The realm works in this folder, so it is shut down before the folder is deleted.
        _realm.Dispose();
        Statics.Reset();
        Directory.Delete(_folder, recursive: true);
    }

    /// <summary>There and back: the game's part and the realm's, with serials and acknowledgements both ways.</summary>
    [Benchmark(OperationsPerInvoke = Messages)]
    public void Answered()
    {
        // The counter is not set back between calls, so the target is relative: from 25,000 the
        // wait ends at 35,000 or more.
        var received = ZRGSMsgDealer.instance.getReceivedMsgCount;
        for (var i = 0; i < Messages; i++)
            ZRGSClientListener.sendMsgByLog(new GC2GS_004_016_ReqAccuntBindInfo());
        Until(() => ZRGSMsgDealer.instance.getReceivedMsgCount >= received + Messages);
    }

    /// <summary>The same for a request that changes something. What it takes more is the commit.</summary>
    [Benchmark(OperationsPerInvoke = Messages)]
    public void AnsweredAndSaved()
    {
        var received = ZRGSMsgDealer.instance.getReceivedMsgCount;
        // The number sent differs from one request to the next, so that each one brings a change.
        for (var i = 0; i < Messages; i++)
            ZRGSClientListener.sendMsgByLog(new GC2GS_004_020_ReqSetPrivateSetting(i));
        Until(() => ZRGSMsgDealer.instance.getReceivedMsgCount >= received + Messages);
    }

    /// <summary>The least that a commit can cost: one row of a player's size, with the realm's settings.</summary>
    [Benchmark(OperationsPerInvoke = Messages)]
    public void BareTransaction()
    {
        // Without pooling, disposing the connection really closes the file, which End later
        // deletes.
        using var file = new SqliteConnection($"Data Source={Path.Combine(_folder, "bare.db")};Pooling=false");
        file.Open();
        new SqliteCommand(
            "PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL; CREATE TABLE IF NOT EXISTS value (id INTEGER PRIMARY KEY, value BLOB)",
            file).ExecuteNonQuery();
        // No transaction is opened around the loop, so each execution commits by itself. The fixed
        // id keeps the table at one row.
        using var write = new SqliteCommand("INSERT OR REPLACE INTO value VALUES (1, ?1)", file);
        var row = new byte[200];
        write.Parameters.AddWithValue("?1", row);
        for (var i = 0; i < Messages; i++)
        {
            // The parameter refers to this array, so changing a byte is enough to write new
            // content.
            row[0]++;
            write.ExecuteNonQuery();
        }
    }

    /// <summary>Written as a frame, cut from the stream and read again, without a connection.</summary>
    [Benchmark(OperationsPerInvoke = Messages)]
    public void Framed()
    {
        for (var i = 0; i < Messages; i++)
        {
            _wire.resetPosition();
            // The size is known only once the message is written, so the start is kept and handed
            // to endSize afterwards.
            var start = _wire.beginSize();
            new GC2GS_004_008_ReqSetParam(40, i).makeFullPackage(_wire);
            _wire.endSize(start);
            _wire.Written.CopyTo(_buffer.Room().Span);
            _buffer.Add(_wire.getCurPos());
            var body = new KVProtocolBuf(_buffer.Take()!);
            body.setPosition(2);
            new GC2GS_004_008_ReqSetParam().readPackage(body);
        }
    }

    void Until(Func<bool> isMet)
    {
        // The condition is checked before each frame; if it is already met, no frame runs.
        while (!isMet())
            _loop.RunFrame();
    }
}
