using Client.Devtools;
using Desktop;
using Engine;
using Realm;

try
{
    var options = Options.Parse(args);
    if (options.AsksForHelp)
    {
        Console.WriteLine($"{Options.Help}\nLines for the driver:\n{Driver.Help}\n{GameLines.Help}\n\nWords for the realm:\n{LocalRealm.Help}");
        return 0;
    }
    return options.Realm ? RealmOfGame.RunAlone(options) : Game.Run(options, Console.Error);
}
catch (ArgumentException fault)
{
    Console.Error.WriteLine(fault.Message);
    return 2;
}
