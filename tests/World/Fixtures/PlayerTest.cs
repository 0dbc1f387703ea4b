using Protocol;
using Realm.Core;
using Tables;

namespace Tests;

/// <summary>
/// Base of the tests of a feature's rules and components: a client without windows, on a realm, and others who play there.
/// </summary>
public abstract class PlayerTest : RealmTest
{
    readonly List<Guest> _guests = [];

    protected PlayerTest()
    {
        ZRGSProtocolDispather.Use(Declared.Registry);
        GRefdataCoreMgr.instance.InitAllRefCore(null);
        Frames(2);
    }

    protected static ZRPlayer Me => ZRPlayer.instance;

    /// <summary>The player as the realm knows them.</summary>
    protected Player There => Realm.Players.Find(Me.cid)!;

    /// <summary>Logs in, with the story told so that it stays out of the way, and loads all components.</summary>
    /// <param name="level">Also gives the player a character of that name; without it they are as the realm has them.</param>
    protected void Enter(string name = "Lin", int? level = null)
    {
        // Made here, the character would bring the player into the city, whose windows open whenever they are ready.
        if (level != null)
            Join(name, level.Value).logout();
        LogIn(name);
        NewRedTipMgr.instance.init(1);
        RefdataRedTipMgr.instance.initRefdataRedTipMgr();
        ZRGSClientListener.sendMsgByLog(new GC2GS_004_002_ReqGmCommand("plot 0"));
        Assert.True(Load(), Me.compMgr.getAllUnInitComp());
    }

    /// <summary>Another player comes online.</summary>
    protected Guest Join(string name = "Mei", int level = 1, EZRLanguage language = EZRLanguage.EN_US)
    {
        var admission = Admit(name);
        var guest = new Guest(admission, Realm.Players, isMet => Until(isMet), $$"""{"language":{{(int)language}}}""");
        _guests.Add(guest);
        guest.login();
        guest.Await<GS2GC_001_020_RetReconnectInfo>();
        // The level first: what it brings to one without a character comes without a word.
        guest.Send(new GC2GS_004_002_ReqGmCommand($"param LEVEL {level}"));
        if (guest.There.Name == "")
            guest.Send(new GC2GS_004_001_ReqInitPlayerChar(name, 1, "", 1));
        guest.Await<GS2GC_004_002_RetGmCommand>();
        Until(() => guest.There.Name != "");
        return guest;
    }

    protected bool Load()
    {
        var loading = Me.compMgr.initMustComp();
        Until(() => loading.IsCompleted);
        return loading.Result;
    }

    public override void Dispose()
    {
        _guests.ForEach(static guest => guest.logout());
        base.Dispose();
    }
}
