/*
 * Carries out text commands, already split into words, for the driver or the console. Obey matches
 * the realm's own commands first: they change Trouble, start or stop the servers, announce a
 * notice or handle packages. Whatever matches none goes through Order to Orders, for the players
 * online or for the one that "for" names. A command that fails or is unknown ends in an
 * ArgumentException, whose message CommandServer sends back as the refusal.
 */
using System.Globalization;

namespace Realm;

partial class LocalRealm
{
    /// <summary>What the realm can be told, one line each.</summary>
    public static string Help => $"""
        cut              breaks all connections
        freeze           lets nothing through the connections that stand, and tells nobody
        delay MS         answers so much later
        drip             sends every byte alone
        withhold NAME    never sends messages whose name holds this
        garble NAME      sends only the first bytes of the next such message
        lose NAME        leaves the next such message behind
        refuse           refuses each kind of request when it comes for the first time
        lie              says that the next frame is 2 GB long
        full             has no place left on the newest server for who logs in
        mend             ends all of this
        stop             closes the servers
        start            opens them again
        notice TEXT      is read by all who log in during the next day
                         a bar between spaces begins a new part, and an address shows its picture
        publish KIND FILE  signs a module, patch, script or table for all clients
        withdraw KIND [NAME]  takes it back, or all of the kind
        published        lists what is published
        for NUMBER WORDS   means one of the following for that player only; "me" is the driver's own
        {Orders.Help(Declared())}
        """;

    /// <summary>Takes console commands from everybody, and not from testers only; for tests.</summary>
    public bool ObeysAll { get; set; }

    /// <summary>Raised with what all players are to read.</summary>
    public event Action<string>? Noticed;

    /// <summary>Its day may be longer than that of the realm.</summary>
    internal NoticeFile LastNotice => Store.Peek<NoticeFile>();

    /// <summary>Called when functions have been closed or opened, before players hear of it.</summary>
    public Action? FunctionsSwitched { get; set; }

    /// <summary>Does what a line for the driver or the console says.</summary>
    /// <returns>What there is to say about it.</returns>
    /// <exception cref="ArgumentException">Nobody understands it.</exception>
    public string Obey(string[] words)
    {
        // A known word with the wrong arguments, such as "delay abc", matches no case of its own
        // and falls to the default. If Orders can't use it either, Unknown answers with its line
        // of help.
        switch (words)
        {
            case ["cut"]: Cut(); break;
            case ["freeze"]: Trouble.BreakAfter(0, Break.Freeze); break;
            // Parsed the same way on every machine, with a dot for decimals. The words are in
            // milliseconds and the field takes a thousandth of that: "delay 250" sets 0.25.
            case ["delay", var text] when double.TryParse(text, CultureInfo.InvariantCulture, out var delay):
                Trouble.Delay = delay / 1000;
                break;
            case ["drip"]: Trouble.IsDripping = true; break;
            case ["withhold", var name]: Trouble.Withheld.Add(name); break;
            case ["garble", var name]: Trouble.Garbled.Add(name); break;
            case ["lose", var name]: Trouble.Lost.Add(name); break;
            case ["refuse"]: Trouble.IsRefusing = true; break;
            case ["lie"]: Trouble.IsLying = true; break;
            case ["full"]: Trouble.FullServer = GameServers.All[^1].Id; break;
            case ["mend"]: Trouble.Mend(); break;
            case ["stop"]: Stop(); break;
            case ["start"]: Start(); break;
            case ["notice", _, ..]: Announce(string.Join(' ', words[1..])); break;
            // The words after the kind are joined again, so that a file's path may contain spaces.
            case ["publish", var kind, _, ..]: return Publish(KindOf(kind), string.Join(' ', words[2..]));
            case ["published"]: return string.Join('\n', Publisher.All.Select(static one => $"{one.Kind} {one.Name}".ToLowerInvariant()));
            // Takes no name or one. Without one, null is passed and the whole kind is withdrawn;
            // with two or more the case doesn't match.
            case ["withdraw", var kind, .. { Length: < 2 } name]: Publisher.Withdraw(KindOf(kind), name.FirstOrDefault()); break;
            // What follows the number goes straight to Order, so the cases above can't be used for
            // a single player. A number that doesn't parse falls to the default.
            case ["for", var number, _, ..] when long.TryParse(number, out var cid):
                var player = Players.Find(cid) ?? throw new ArgumentException($"nobody has the number {cid}");
                return Order(words[2..], [player]) ?? throw Unknown(words);
            default: return Order(words, Players.Online) ?? throw Unknown(words);
        }
        return "";
    }

    /// <summary>
    /// Listeners hear of the notice only once it is saved, so that clients aren't shown one that
    /// the store doesn't hold. RealmContent is such a listener and publishes the text.
    /// </summary>
    void Announce(string text) => Turns.Try("a notice", () =>
    {
        var notice = Store.Get<NoticeFile>();
        notice.Text = text;
        notice.SinceMs = Time.UtcMs;
        Turns.WhenSaved(() => Noticed?.Invoke(text));
    });

    /// <summary>Who knows the word is told what follows it, and all others which words there are.</summary>
    static ArgumentException Unknown(string[] words)
    {
        // A line of Help that starts without a space begins a command, and its first word becomes
        // the key; indented lines continue the one above. Each such word must be unique, those
        // from Orders included, or ToDictionary throws and the caller gets that error instead of
        // the help.
        var known = Help.Split('\n').Where(static line => !line.StartsWith(' ')).ToDictionary(static line => line.Split(' ')[0]);
        var text = string.Join(' ', words);
        return new ArgumentException(known.TryGetValue(words.FirstOrDefault(""), out var help)
            ? $"the realm doesn't understand '{text}': {help}"
            : $"the realm doesn't know '{text}'; it knows {string.Join(", ", known.Keys)}");
    }

    /// <summary>
    /// Runs the words as one turn for these players. Null means that Orders didn't know them, which
    /// callers turn into Unknown; a refusal from the turn is thrown with the command's words in
    /// front.
    /// </summary>
    string? Order(string[] words, List<Player> players)
    {
        string? said = null;
        var refusal = Turns.Try(string.Join(' ', words), () => said = Orders.Obey(this, players, words));
        return refusal == null ? said : throw new ArgumentException($"'{string.Join(' ', words)}': {refusal.Message}");
    }

    internal sealed class NoticeFile
    {
        public string Text = "";
        /// <summary>
        /// UTC time of the announcement. RealmContent counts the notice's one day from here, so a
        /// restarted realm doesn't prolong it.
        /// </summary>
        public long SinceMs;
    }
}
