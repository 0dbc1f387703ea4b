/*
 * Logs in by name and password, asks to enter the game as soon as that succeeds, and keeps the
 * answer before it logs out. RealmTest.Admit lets frames pass until that answer is there.
 */
using Client.Net;
using Protocol;

namespace Tests;

/// <summary>Logs in at the login server and goes on to the game server it names.</summary>
sealed class LoginClient(int port, string name, string password)
    : _AKVBasicClient("127.0.0.1", port, 2, name, password, LoginWords.NewAccount)
{
    /// <summary>
    /// Failures and disconnects in the order they came; a login that succeeds adds nothing itself.
    /// </summary>
    public readonly List<string> Events = [];

    public PTBLS2GC_001_002_EnterGameRes? Admission { get; private set; }

    public override void receiveMes(byte[] mes)
    {
        Admission = new PTBLS2GC_001_002_EnterGameRes();
        Admission.readPackage(mes[2..]);
        logout();
    }

    public override void LoginSuc(string? customRetMsg) => sendMes(new PTBGC2LS_001_002_EnterGame(0));
    public override void InitFail() => Events.Add("init fail");
    public override void ConnectFail() => Events.Add("connect fail");
    public override void LoginFail() => Events.Add("login fail");
    public override void Disconnect(DisconnectReason reason) => Events.Add($"disconnect {reason}");
    protected override bool _onInitConnection() => true;
}
