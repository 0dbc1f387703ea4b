/*
 * Looks for text in the wrong language among all that the realm sends to a player. SpendEvening
 * fills a player's day with chat, visitors, a fight and a feast; ForeignTo then asks for whatever
 * can be asked, unpacks the messages heard so far and returns the texts that Foreign takes for
 * another language. Reword turns a closed world into one of before, with plain text in a single
 * language, so that the tests can open it again and see it converted.
 */
using System.Text.RegularExpressions;
using Microsoft.Data.Sqlite;
using Protocol;
using Realm;
using Realm.Core;
using Realm.Features.Marriage;

namespace Tests;

public sealed partial class TongueTests : PlayerTest
{
    /// <summary>
    /// What players type themselves stays in their own language for everybody, so the search has to
    /// let it pass.
    /// </summary>
    static readonly string[] s_typed = ["Rose", "阿梅", "Good evening!", "晚上好！"];

    /// <summary>Whatever needs no more than to be asked for, as most lists do. They stay in their alliances.</summary>
    static readonly List<_IKVProtocolStructure> s_questions =
    [
        .. HostileTests.Requests(LocalRealm.Declared())
            .Where(static type => type.GetFields().All(static field => field.IsStatic) && type != typeof(GC2GS_023_010_ReqQuitAlliance))
            .Select(static type => (_IKVProtocolStructure)Activator.CreateInstance(type)!),
    ];

    /// <summary>Words for the realm that bring others into their day.</summary>
    static readonly string[] s_company =
    [
        "enlist 1", "inlaws 13", "grown 11", "toast", "suitor", "banns", "feast MARRIAGE 3", "box", "squad 10", "give BAG_ITEM 6003 1",
    ];

    [Fact]
    public void Everybody_reads_only_their_own_language()
    {
        var rose = Join("Rose", 60, EZRLanguage.EN_US);
        var mei = Join("阿梅", 60, EZRLanguage.ZH_CN);
        // Both listen before the evening begins, or they would miss its lines. ToList makes the
        // logins happen here; a lazy query would make them later, and again at each use.
        var chats = new[] { rose, mei }.Select(Listen).ToList();
        SpendEvening(rose, "Good evening!");
        SpendEvening(mei, "晚上好！");
        Wait(300);
        // Passes the turn of the day and of the week, so that what the realm says then is searched
        // as well.
        Realm.Clock.MoveOn(Realm.Clock.MsToNextWeek);

        Assert.Empty(ForeignTo(rose, EZRLanguage.EN_US));
        Assert.Empty(ForeignTo(mei, EZRLanguage.ZH_CN));
        // An empty result below means something only if enough was said.
        Assert.All(chats, static chat => Assert.True(chat.Lines.Count > 5));
        Assert.Empty(chats[0].Lines.SelectMany(static line => Foreign.In(line, EZRLanguage.EN_US, s_typed)));
        Assert.Empty(chats[1].Lines.SelectMany(static line => Foreign.In(line, EZRLanguage.ZH_CN, s_typed)));

        // Who chooses another language logs in anew.
        Assert.Empty(ForeignTo(Join("Rose", language: EZRLanguage.ZH_CN), EZRLanguage.ZH_CN));
    }

    [Fact]
    public void What_earlier_versions_kept_in_one_language_is_read_in_the_other()
    {
        SpendEvening(Join("Rose", 60), "Good evening!");
        Wait(300);
        // The realm has to let go of its file before Reword changes it, and a new one must open it
        // to convert it.
        Realm.Dispose();
        Reword(Realm.TongueOf(EZRLanguage.ZH_CN));
        Realm = new LocalRealm(Folder);
        var foreign = ForeignTo(Join("Rose"), EZRLanguage.EN_US);
        Assert.True(foreign.Count == 0, string.Join('\n', foreign));
    }

    [Fact]
    public void An_account_of_before_is_found_though_one_of_the_realms_people_has_its_name()
    {
        // Fetched while the realm is open. The account takes the very name that Reword will then
        // write for one of the realm's people, so the saved text no longer tells the two apart by
        // language.
        var chinese = Realm.TongueOf(EZRLanguage.ZH_CN);
        var name = chinese.Say(Realm.People.Of(1001)[0].Name);
        var account = Admit(name).accountId;
        Realm.Dispose();
        Reword(chinese);
        Realm = new LocalRealm(Folder);
        Assert.Equal(account, Admit(name).accountId);
    }

    static Chatter Listen(Guest guest)
    {
        // The code in this answer admits once, so a chatter needs an answer of its own.
        var chat = new Chatter(guest.Ask<GS2GC_002_026_RetChatConnectInfo>(new GC2GS_002_026_ReqChatConnectInfo()));
        chat.login();
        return chat;
    }

    void SpendEvening(Guest guest, string greeting)
    {
        var line = new Common_Msg { msgType = EMsgType.TEXT, content = greeting };
        guest.Send(new GC2GS_025_020_ReqSendMsg(EChatSessionType.US_SINGLE, guest.There.Server, line.makePackage()));
        foreach (var order in s_company)
            Realm.Obey(["for", $"{guest.There.Cid}", .. order.Split(' ')]);
        // Parents name their own.
        Realm.Turns.Try("names", () => guest.There.Adults().ForEach(one => one.Name = guest.There.Name));
        // The strongest of the server's people is challenged with the first four heroes of the
        // tables. The result is awaited, so that its messages are in before the feast opens.
        guest.Send(new GC2GS_021_005_ReqBeginChaseFight(
            Realm.People.Of(guest.There.Server).MaxBy(static one => one.Level)!.Cid,
            [.. Realm.Tables.heroRefCore.Keys.Take(4)]));
        guest.Await<GS2GC_021_064_OnArenaBattleResult>();
        guest.Send(new GC2GS_022_040_ReqOpenGame(EDinnerOpenType.PERSONAL, true, true));
    }

    /// <summary>Of all that they have been told, and are when they ask.</summary>
    List<string> ForeignTo(Guest guest, EZRLanguage language)
    {
        foreach (var channel in (EChatSessionType[])[EChatSessionType.US_SINGLE, EChatSessionType.ALLIANCE])
        {
            var id = guest.Ask<GS2GC_025_001_RetSession>(new GC2GS_025_001_ReqSession(channel)).sessionId;
            var request = new GC2GS_025_021_ReqMsgHistroyList(50, channel, id, 0);
            // With an empty history the search would pass without having looked at any line.
            Assert.NotEmpty(guest.Ask<GS2GC_025_021_RetMsgHistroyList>(request).msgHistoryList);
        }
        s_questions.ForEach(guest.Send);
        // Send doesn't wait for answers. This last request does, and relies on the realm answering
        // in order: once it is answered, those before it are in Heard too.
        guest.Ask<GS2GC_002_001_RetPlayerInfo>(new GC2GS_002_001_ReqPlayerInfo());
        return
        [
            .. from package in guest.Heard
               let message = MessageGroup.NewMessage(Declared.Registry, Route.GS2GC, package[0], package[1])
               where message != null
               from text in Foreign.Texts(Read(message, package))
               // Clients keep private lines as phrases.
               where Foreign.IsForeign(message is GS2GC_036_050_OnRecMsg ? Realm.TongueOf(language).Say(text) : text, language, s_typed)
               select $"{message.GetType().Name}: {text}"
        ];
    }

    /// <summary>
    /// The first two bytes are the numbers by which the message was found, and its content begins
    /// after them. Returns the same object, so that the query can go on with it.
    /// </summary>
    static _IKVProtocolStructure Read(_IKVProtocolStructure message, byte[] package)
    {
        message.readPackage(package[2..]);
        return message;
    }

    /// <summary>Keeps the world as it was before there were phrases.</summary>
    void Reword(Tongue tongue)
    {
        using var file = new SqliteConnection($"Data Source={Path.Combine(Folder, "realm.db")};Pooling=false");
        file.Open();
        file.CreateFunction("say", (string text) => tongue.Say(Mark().Replace(text, static mark => Regex.Unescape(mark.Value))));
        // The values are blobs of JSON text, hence the casts in both directions. The version is
        // set back to 1, so that the next realm takes the file for an old one and converts it.
        using var command = new SqliteCommand(
            "UPDATE value SET value = CAST(say(CAST(value AS TEXT)) AS BLOB); PRAGMA user_version = 1",
            file);
        command.ExecuteNonQuery();
    }

    /// <summary>
    /// Finds the escapes of the characters 2, 3 and 1F. Case counts, so "1f" would stay as it is.
    /// </summary>
    [GeneratedRegex(@"\\u00(02|03|1F)")]
    private static partial Regex Mark();
}
