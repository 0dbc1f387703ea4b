namespace Realm.Features.Draw;

/// <summary>Who has drawn whom lately, players and the realm's people alike. Of ten heroes the best is named.</summary>
static class DrawLog
{
    const int PeopleDrawEverySeconds = 30, FirstLines = 8;

    internal sealed class DrawLogFile
    {
        public List<Common_HeroRollLog> Lines = [];
        public long LastSerial;
    }

    /// <summary>The newest line that the player's client has.</summary>
    internal sealed class DrawLogMark
    {
        public long Serial;
    }

    public static void LogDraw(this LocalRealm realm, string name, HeroRefObj hero, EHeroRollType type)
    {
        var log = realm.Store.Get<DrawLogFile>();
        log.Lines.Add(new(hero.id, name, type, ++log.LastSerial));
        log.Lines.RemoveRange(0, Math.Max(0, log.Lines.Count - (realm.Tables.general?.hero_roll_log_limit ?? 0)));
    }

    /// <summary>All lines, for a client that has none. In a new realm some of its people draw first, or there would be none.</summary>
    public static List<Common_HeroRollLog> WholeDrawLog(this Player player)
    {
        for (var line = player.Realm.Store.Peek<DrawLogFile>().LastSerial; line < FirstLines; line++)
            LetSomebodyDraw(player.Realm, player.Server);
        player.Get<DrawLogMark>().Serial = 0;
        return player.UntoldLines();
    }

    /// <summary>A client stores its newest line again if that is repeated.</summary>
    [Handles]
    internal static GS2GC_048_004_RetRollHeroLogList News(GC2GS_048_004_ReqRollHeroLogList request, Player player) =>
        new(0, player.UntoldLines());

    [On]
    internal static void Bustle(LocalRealm realm, Pulse pulse)
    {
        if (pulse.Every(PeopleDrawEverySeconds) && realm.Players.Online is [var witness, ..])
            LetSomebodyDraw(realm, witness.Server);
    }

    static List<Common_HeroRollLog> UntoldLines(this Player player)
    {
        var log = player.Realm.Store.Peek<DrawLogFile>();
        var mark = player.Get<DrawLogMark>();
        var lines = log.Lines.FindAll(line => line.serailId > mark.Serial);
        mark.Serial = log.LastSerial;
        return lines;
    }

    // With dice of their own, so that a player's luck doesn't depend on when they draw.
    static void LetSomebodyDraw(LocalRealm realm, int server)
    {
        var dice = Person.DiceOf(realm.Store.Peek<DrawLogFile>().LastSerial, "draw");
        var type = DrawRules.HighPool.IsOpen(realm.Clock) && dice.Next(2) == 0 ? EHeroRollType.HIGH_CHANGE : EHeroRollType.LOW_CHANGE;
        if (realm.Tables.heroRollRefCore.getRef((long)type) is { } roll && dice.PickHero(realm.Tables, roll, long.MaxValue) is { } hero)
            realm.LogDraw(dice.Pick(realm.People.Of(server))!.Name, hero, type);
    }
}
