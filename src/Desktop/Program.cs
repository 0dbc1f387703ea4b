/*
 * Parses the command line, then prints the help, runs the realm alone or plays the game, and
 * returns the exit code. Faults that the user can mend arrive as two kinds of exception and end in
 * a complaint.
 */
using Client.Devtools;
using Desktop;
using Engine;
using Realm;

try
{
    var options = Options.Parse(args);
    Terminal.HasPlayer = options.HasPlayer;
    if (!options.HasPlayer)
        Terminal.Join();
    if (options.AsksForHelp)
    {
        Console.WriteLine(
            $"{Options.Help}\nLines for the driver:\n{Driver.Help}\n{GameLines.Help}\n\nWords for the realm:\n{LocalRealm.Help}");
        return 0;
    }
    if (options.Realm)
        return RealmOfGame.RunAlone(options);
    // Read before Game.Run, which points Data at a temporary folder for a walk without one;
    // afterwards LogPath would name a file that is gone.
    var log = options.LogPath;
    var code = Game.Run(options, Console.Error);
    if (options.IsWalk)
        Console.WriteLine($"{options.Drive} {(code == 0 ? "passed" : "failed")}; its log is {log}");
    return code;
}
catch (Exception fault) when (fault is ArgumentException or PlatformNotSupportedException)
{
    Terminal.Complain(fault.Message);
    return Terminal.Refused;
}
