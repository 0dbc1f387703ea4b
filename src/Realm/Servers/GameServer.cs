using System.Text.Json;

namespace Realm.Servers;

/// <summary>Where the game is played: admits whom the login server sends, and takes back who lost the connection.</summary>
sealed class GameServer(LocalRealm realm) : Server(realm)
{
    const long CodeLifeMs = 60_000;

    readonly Dictionary<string, Admission> _admissions = [];
    readonly Dictionary<string, Session> _sessions = [];

    sealed record Admission(long Account, int Server, long UntilMs);

    /// <summary>Of what a client tells of itself.</summary>
    sealed record ClientFacts(EZRLanguage? language);

    /// <returns>The code with which the account may enter, once and soon.</returns>
    public string Admit(long account, int server)
    {
        foreach (var (old, admission) in _admissions.ToArray())
            if (admission.UntilMs < Time.UtcMs)
                _admissions.Remove(old);
        var code = Accounts.NewCode();
        _admissions[code] = new Admission(account, server, Time.UtcMs + CodeLifeMs);
        return code;
    }

    protected override async Task Serve(Line line, C2S_BasicClientVerifyInfo greeting)
    {
        var word = greeting.userPassword ?? "";
        var session = greeting.clientType == 0 ? Enter(greeting.userName, word, greeting.customMsg ?? "") : Resume(greeting.userName, word);
        if (session == null)
            return;
        Welcome(line);
        await session.Live(line);
    }

    Session? Enter(string account, string code, string facts)
    {
        if (!_admissions.TryGetValue(code, out var admission) || $"{admission.Account}" != account || admission.UntilMs < Time.UtcMs)
            return null;
        var player = Realm.Players.Of(admission.Account, admission.Server);
        player.Session?.End();
        // Before the session, so that nothing is pushed to a client that is about to ask for it all.
        Realm.Calendar.CatchUp();
        Realm.Turns.Try("a player's return", () =>
        {
            player.Renew();
            player.Raise(new PlayerReturns());
        });
        // A connection that breaks before the client knows its key leaves the code as good as unused.
        var tongue = LanguageOf(facts) is { } language ? Realm.TongueOf(language) : Realm.OwnTongue;
        var session = new Session(player, tongue, () => _admissions.Remove(code));
        _sessions[session.Key] = session;
        return player.Session = session;
    }

    public void Forget(Session session) => _sessions.Remove(session.Key);

    Session? Resume(string account, string key) =>
        _sessions.TryGetValue(key, out var session) && $"{session.Player.Account}" == account ? session : null;

    static EZRLanguage? LanguageOf(string facts)
    {
        try
        {
            return JsonSerializer.Deserialize<ClientFacts>(facts)?.language;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
