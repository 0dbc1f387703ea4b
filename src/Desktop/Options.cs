/*
 * Turns the command line into one object that the rest of the program reads. Parse takes the words
 * from a queue, one option at a time, and then refuses combinations that don't fit together.
 * HasPlayer, IsGame, IsWalk and LogPath are worked out at each reading from what was parsed. Data
 * alone can be set from outside: Game gives a walk without a folder a temporary one, which also
 * turns HasData and changes LogPath. Bad input ends in an ArgumentException, whose message Program
 * shows.
 */
namespace Desktop;

/// <summary>What the command line asks for.</summary>
sealed class Options
{
    /// <summary>
    /// Printed by Program ahead of the help for the driver and the realm. Nothing ties it to the
    /// switch in Parse, so a new option has to be written in both.
    /// </summary>
    public const string Help = """
        ./play                    opens the game
        ./play --player NAME      goes straight into the city; the local realm makes account and character if needed
        ./play --drive FILE       plays by the lines of a file, or of the standard input for -;
                                  a FILE.walk begins with nothing saved, unless --data is given, and fails on an error in the log
        ./play --gallery [NAME]   shows every window and control with sample data, or those of that name (A,B for two);
                                  Features.Arena are the arena's windows as the game opens them
                                  (--headless checks them, --sheet FILE.png writes them in each language on FILE-1.png
                                  and so on)
        ./play --scene SET/NAME   shows a place of content/scenes, such as sample/courtyard: drag turns, the wheel zooms,
                                  V softens the picture, C shows it in a window; inside_city and the like show a place
                                  as the player sees it

        ./play --realm            runs only the local realm, for the games that are started with the same --data

        --headless                without a screen, faster than real time
        --data DIR                where saves are kept, by default .data beside this script;
                                  a published game has PalacesAndClans in the user's data folder;
                                  games with one folder share its settings, too: the language is the one chosen last
        --size WIDTHxHEIGHT       of the window
        --platform [socket]       signs in as this device's guest, through a stand-in for a platform; it may serve behind a socket
        --tutorial, --no-tutorial with or without the clerk's lessons; without them is usual with --drive and --player
        --messages                writes into the log what goes to the servers and comes from them
        --debug                   tells the player of faults that otherwise only the log knows
        --show-log                writes a detailed log, and shows it in red over the game
        """;

    /// <summary>
    /// Null while neither --tutorial nor --no-tutorial was given, so that Tutorial can tell a
    /// missing choice from a no.
    /// </summary>
    bool? _tutorial;

    public string? Drive { get; private set; }
    public string? Player { get; private set; }
    public bool Headless { get; private set; }
    public bool AsksForHelp { get; private set; }
    public bool Messages { get; private set; }
    public bool Debug { get; private set; }
    /// <summary>
    /// An explicit choice wins. Otherwise lessons are on only if neither --drive nor --player was
    /// given.
    /// </summary>
    public bool Tutorial => _tutorial ?? (Drive == null && Player == null);
    public bool ShowsLog { get; private set; }

    /// <summary>Players sign in through the stand-in for a platform, and not by their names.</summary>
    public bool Platform { get; private set; }

    /// <summary>
    /// Set anew by each --platform, and true only if the word socket follows it directly.
    /// </summary>
    public bool PlatformBehindSocket { get; private set; }

    /// <summary>Only the local realm.</summary>
    public bool Realm { get; private set; }

    /// <summary>A game has started this realm: it ends with the last one.</summary>
    public bool ForGames { get; private set; }

    /// <summary>Somebody sits at the window, and not a script.</summary>
    public bool HasPlayer => !Headless && Drive == null && Sheet == null && !Realm && !AsksForHelp;

    /// <summary>Null for none, empty for all of it.</summary>
    public string? Gallery { get; private set; }

    /// <summary>The game itself, and nothing that is shown in its place.</summary>
    public bool IsGame => Gallery == null && Scene == null;

    /// <summary>
    /// Parse lets this stand only together with Gallery and without Headless. It also makes
    /// HasPlayer false, since the pictures are written without anybody at the window.
    /// </summary>
    public string? Sheet { get; private set; }
    public string? Scene { get; private set; }
    /// <summary>
    /// Reading never sets the backing field: until a folder is given, the usual one is sought at
    /// each reading and HasData stays false. That is how Game knows that a walk still needs a
    /// temporary folder.
    /// </summary>
    public string Data { get => field ?? UsualData(); set
    {
        field = value;
        HasData = true;
    } }
    public bool HasData { get; private set; }
    /// <summary>
    /// Goes by the end of the name alone, so lines from standard input, where Drive is "-", are
    /// never a walk. Without --drive the comparison of null with true gives false.
    /// </summary>
    public bool IsWalk => Drive?.EndsWith(".walk") == true;

    /// <summary>Where the log stays. A walk without a folder of its own leaves nothing else.</summary>
    public string LogPath => Path.Combine(Data, "logs", $"{(IsWalk && !HasData ? Path.GetFileNameWithoutExtension(Drive) : "client")}.log");

    /// <summary>
    /// Null leaves the choice to Game.OpenWindow, which takes 540 by 960 where no player is
    /// present.
    /// </summary>
    public (int Width, int Height)? Size { get; private set; }

    /// <summary>
    /// Options may come in any order. One given twice keeps its last value, as each case simply
    /// assigns again.
    /// </summary>
    public static Options Parse(string[] args)
    {
        var options = new Options();
        var words = new Queue<string>(args);
        while (words.TryDequeue(out var word))
            switch (word)
            {
                case "--drive": options.Drive = Value(); break;
                case "--player": options.Player = Value(); break;
                case "--data": options.Data = Value(); break;
                case "--headless": options.Headless = true; break;
                case "--messages": options.Messages = true; break;
                case "--tutorial" or "--no-tutorial": options._tutorial = word == "--tutorial"; break;
                case "--debug": options.Debug = true; break;
                case "--show-log": options.ShowsLog = true; break;
                case "--platform": options.Platform = true;
                // Only the word socket is taken from the queue. Anything else stays there and is
                // read as the next option, so "--platform --debug" sets both.
                options.PlatformBehindSocket = words.TryPeek(out var way) && way == "socket" && words.TryDequeue(out _); break;
                case "--realm": options.Realm = true; break;
                // Missing from the help, since RealmOfGame.Start passes it to the realm that it
                // starts.
                case "--for-games": options.ForGames = true; break;
                // The name is optional: "--gallery --headless" leaves the next option in the queue
                // and stores an empty string, which means the whole gallery, while "--gallery A,B"
                // stores "A,B".
                case "--gallery": options.Gallery = words.TryPeek(out var next) && !next.StartsWith("--") ? words.Dequeue() : ""; break;
                case "--scene": options.Scene = Value(); break;
                case "--sheet": options.Sheet = Value(); break;
                case "--size": options.Size = ParseSize(Value()); break;
                case "--help" or "-h": options.AsksForHelp = true; break;
                default: throw new ArgumentException($"'{word}' is no option; --help tells which there are");

                // Takes the next word off the queue, so the loop never sees it as an option. The
                // captured word is still the option's own name, which the complaint needs.
                string Value() => words.TryDequeue(out var value) ? value : throw new ArgumentException($"{word} needs a value");
            }
        // Combinations are checked only after the loop, when the order of the words no longer
        // matters. The first that fails is the one reported.
        if (options.Headless && options.Sheet != null)
            throw new ArgumentException("--headless draws no --sheet");
        if (options.Headless && options.Drive == null && options.Gallery == null)
            throw new ArgumentException("--headless needs --drive or --gallery, since nobody sees the game");
        // A gallery or a scene is shown in place of the game, so there is no city for the player
        // to enter.
        if (options.Player != null && !options.IsGame)
            throw new ArgumentException("--player belongs to the game itself");
        if (options.Sheet != null && options.Gallery == null)
            throw new ArgumentException("--sheet belongs to --gallery");
        return options;
    }

    /// <summary>
    /// "720x1280" splits into two parts and gives (720, 1280). "720", "720x", "1x2x3" and "0x1280"
    /// are refused, as is a capital X, which doesn't split.
    /// </summary>
    static (int, int) ParseSize(string text)
    {
        var parts = text.Split('x');
        return
            parts.Length == 2 && int.TryParse(parts[0], out var width) && int.TryParse(parts[1], out var height) && width > 0 && height > 0
            ? (width, height)
            : throw new ArgumentException($"'{text}' is no size; write it as 720x1280");
    }

    /// <summary>
    /// DoNotVerify gives the path even if the user's data folder doesn't exist yet. Without it the
    /// answer would be empty, and the saves would land in a path relative to the current directory.
    /// </summary>
    static string UsualData() =>
        WorkTree() is { } tree
            ? Path.Combine(tree, ".data")
            : Path.Combine(
                Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
                "PalacesAndClans");

    /// <summary>Null for a published game, which has its content beside it, wherever it lies.</summary>
    static string? WorkTree()
    {
        // Asked first, so that a published game lying somewhere inside a work tree still keeps its
        // saves in the user's folder.
        if (Directory.Exists(Path.Combine(AppContext.BaseDirectory, "content")))
            return null;
        // Climbs from the program's folder to the root, where Parent is null. From /work/src/bin
        // with Palace.slnx in /work it returns /work, and UsualData makes that /work/.data.
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
            if (File.Exists(Path.Combine(folder.FullName, "Palace.slnx")))
                return folder.FullName;
        return null;
    }
}
