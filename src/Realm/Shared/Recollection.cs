using System.Text.Json;
using System.Text.RegularExpressions;

namespace Realm.Shared;

/// <summary>
/// Earlier versions kept what the realm says in the language of who played then. Upgrades bring it back to phrases, where it is
/// known whose words it was.
/// </summary>
static partial class Recollection
{
    const string AllianceName = "\"allianceName\":";

    /// <summary>The saying that the text is in one of the languages; the text itself where there is none.</summary>
    public static string Recall(this GRefdataCoreMgr tables, string text, params ESayingUse[] uses)
    {
        foreach (var saying in uses.SelectMany(tables.Sayings))
            foreach (var words in (string[])[saying.en, saying.zh])
                if (Regex.Match(text, $"^{Regex.Escape(words).Replace(@"\{0}", "(.+)")}$") is { Success: true } match)
                    return saying.Say(match.Groups.Values.Skip(1).Select(static value => value.Value));
        return text;
    }

    /// <summary>The names of the realm's people that no player has, by how they read.</summary>
    public static Dictionary<string, string> NamesOf(LocalRealm realm)
    {
        var phrases = People.Names(realm)
            .SelectMany(realm.Readings, static (phrase, reading) => (phrase, reading))
            .DistinctBy(static one => one.reading)
            .ToDictionary(static one => one.reading, static one => one.phrase);
        realm.Players.All.ForEach(player => phrases.Remove(player.Name));
        return phrases;
    }

    [Upgrade(7, Drops = ["EChatLineUse", "Gossip.PrivateLineDue.Use"])]
    internal static void RecallAll(LocalRealm realm)
    {
        var phrases = NamesOf(realm).ToDictionary(static one => Write(one.Key), static one => Write(one.Value));
        // Somebody's pet may be called like an alliance.
        foreach (var alliance in realm.Tables.Sayings(ESayingUse.ALLIANCE_NAME))
            foreach (var name in (string[])[alliance.en, alliance.zh])
                phrases[AllianceName + Write(name)] = AllianceName + Write(alliance.Say());
        realm.Store.Rewrite(text => SavedWords().Replace(text, words => phrases.GetValueOrDefault(words.Value, words.Value)));

        static string Write(string text) => JsonSerializer.Serialize(text, SavedText.Json);
    }

    /// <summary>With the colon behind a key: accounts and players are found by those, as they were typed.</summary>
    [GeneratedRegex("""
        (?:"allianceName":)?"(?:[^"\\]|\\.)*":?
        """)]
    private static partial Regex SavedWords();
}
