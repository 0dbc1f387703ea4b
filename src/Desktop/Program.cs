using Desktop;
using Engine;

try
{
    var options = Options.Parse(args);
    if (options.AsksForHelp)
    {
        Console.WriteLine($"{Options.Help}\nLines for the driver:\n{Driver.Help}");
        return 0;
    }
    return options.Realm ? RealmOfGame.RunAlone(options) : Game.Run(options);
}
catch (ArgumentException fault)
{
    Console.Error.WriteLine(fault.Message);
    return 2;
}
