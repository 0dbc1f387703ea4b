using Microsoft.Data.Sqlite;
using Protocol;
using Realm;
using Realm.Core;

namespace Tests;

/// <summary>Base of the tests that talk to the realm's rules without the client's components.</summary>
public abstract class RuleTest : RealmTest
{
    readonly List<Hearer> _hearers = [];

    protected RuleTest()
    {
        var messages = new Registry();
        var handlers = new Registry();
        Protocol.Registration.Register(messages);
        foreach (var (number, group) in messages.Numbered<MessageGroup>()
            .Where(static one => one.Number >> 8 == (int)Route.GS2GC && (byte)one.Number > 1))
            foreach (var sub in Enumerable.Range(0, 256).Where(sub => group.Make((byte)sub) != null))
                handlers.Add((number << 8) + sub, new SubDealer(body => Heard.Add(body.Read(group.Make((byte)sub)!))));
        ZRGSProtocolDispather.Use(handlers);
    }

    /// <summary>Every message of the game server, in its order.</summary>
    protected List<_IKVProtocolStructure> Heard { get; } = [];

    /// <summary>Logs in, and forgets the pushes of the new day.</summary>
    protected Player Enter(string name = "Lin", int level = 1)
    {
        LogIn(name);
        var cid = Ask<GS2GC_002_001_RetPlayerInfo>(new GC2GS_002_001_ReqPlayerInfo()).cid;
        if (level > 1)
            Ask<GS2GC_004_002_RetGmCommand>(new GC2GS_004_002_ReqGmCommand($"param LEVEL {level}"));
        Heard.Clear();
        return Realm.Players.Find(cid)!;
    }

    protected T Ask<T>(_IKVProtocolStructure request) where T : _IKVProtocolStructure
    {
        var from = Heard.Count;
        ZRGSClientListener.sendMsgByLog(request);
        Until(() => Heard.FindIndex(from, IsAnswer) >= 0);
        return (T)Heard[Heard.FindIndex(from, IsAnswer)];

        bool IsAnswer(_IKVProtocolStructure message) =>
            (message.getMainOrder(), message.getSubOrder()) == (request.getMainOrder(), request.getSubOrder());
    }

    protected int ErrorOf(_IKVProtocolStructure request) => ((dynamic)Ask<_IKVProtocolStructure>(request)).errCode;

    /// <summary>Those of a kind that have come, or are on their way.</summary>
    protected List<T> Pushes<T>()
    {
        Wait(0.1);
        return [.. Heard.OfType<T>()];
    }

    /// <summary>Gives the realm one more rule, for which it is started anew.</summary>
    protected void On<TSubject, TNews>(Action<TSubject, TNews> rule)
    {
        _hearers.Add(new Hearer(typeof(TSubject), typeof(TNews), (subject, news) =>
        {
            rule((TSubject)subject, (TNews)news);
            return 0;
        }));
        Restart();
    }

    /// <summary>Asks or changes the world's file behind the realm's back.</summary>
    protected object? Sql(string text)
    {
        using var file = new SqliteConnection($"Data Source={Path.Combine(Folder, "realm.db")};Pooling=false");
        file.Open();
        using var command = new SqliteCommand(text, file);
        return command.ExecuteScalar();
    }

    /// <summary>The world has been saved by a version from before all upgrades.</summary>
    protected void Upgrade(Action? meanwhile = null) => Restart(() =>
    {
        Sql("PRAGMA user_version = 1");
        meanwhile?.Invoke();
    });

    protected void Restart(Action? meanwhile = null)
    {
        Realm.Dispose();
        meanwhile?.Invoke();
        Realm = new LocalRealm(Folder, declare: rules => _hearers.ForEach(rules.Add));
    }
}
