/*
 * Chooses by the arguments what to run: playing a score, printing a report, or packing and then
 * perhaps checking the content.
 */
using Pack;
using Pack.Checks;
using Pack.Drawing;
using Pack.Sounds;

// The form in which a build takes a line for an error. It shows no other.
AppDomain.CurrentDomain.UnhandledException += static (_, crash) => Console.Error.WriteLine(
    $"content: error: {((Exception)crash.ExceptionObject).GetBaseException().Message.ReplaceLineEndings(" ")}");

if (args is ["--play", var score, var wave])
    return SoundMaker.Write(score, wave);
var tree = WorkTree.Find();
// The two reports need no packing. They stand before the general "--check" below, which would take
// "--numbers" for a name.
if (args is ["--check", "--numbers"])
{
    NumberSpaces.Write(tree, Console.Out);
    return 0;
}
if (args is ["--check", "--saves"])
    return SaveCheck.Write(tree, Console.Out);
if (Packer.Run(tree) is not 0 and var failed)
    return failed;
ProgramIcon.Write(tree);
// Here names may be empty, as "--check" alone also matches.
if (args is not ["--check", .. var names])
    return 0;
Client.Registration.Register(new Protocol.Registry());
return ContentCheck.Run(tree, names, Console.Out);
