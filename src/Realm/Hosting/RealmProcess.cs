using System.Runtime.InteropServices;

namespace Realm.Hosting;

/// <summary>A realm as a process of its own.</summary>
public static class RealmProcess
{
    /// <summary>Seconds that a game which started the realm has to join it.</summary>
    const double FirstGameTime = 30;

    const int ClaimTries = 20, ClaimPauseMs = 100;

    /// <param name="folder">For the world, and for the file that tells games where the realm is.</param>
    /// <param name="endsWithGames">Ends when the last game has gone.</param>
    /// <returns>False where a realm runs in the folder already.</returns>
    public static bool Run(string folder, bool endsWithGames)
    {
        Directory.CreateDirectory(folder);
        using var claim = Claim(folder);
        if (claim == null)
            return false;
        Folders.Use(folder);
        using var log = LogFile.Open("realm");
        Faults.Log = Log.Error;
        World.Open(new HeadlessDevice { IsTimed = true });
        var main = World.Current.Main;
        var isEnding = false;
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);

        // Games that have outlived the last realm look for this one in its place.
        var last = RealmAddress.Read(folder);
        using var realm = new LocalRealm(folder, outlastsPower: true, last?.LoginPort ?? 0);
        using var commands = new CommandServer(realm);
        var content = RealmContent.Start(realm, Uri.TryCreate(last?.Content, UriKind.Absolute, out var address) ? address.Port : 0).GetAwaiter().GetResult();
        new RealmAddress(Environment.ProcessId, realm.LoginPort, content.Address, commands.Port, commands.Key, realm.Publisher.PublicKey).Write(folder);
        main.Run(() => isEnding || realm.IsBroken || endsWithGames && commands.Games == 0 && (commands.HadGames || Time.Real > FirstGameTime));
        // Where it stays, the games know that the realm was not meant to end.
        if (!realm.IsBroken)
            RealmAddress.Remove(folder);
        return true;

        void End(PosixSignalContext signal)
        {
            signal.Cancel = true;
            // The console's interrupt reaches the game's realm too, on which others may still play.
            isEnding |= !endsWithGames;
        }
    }

    static FileStream? Claim(string folder)
    {
        // One whose last game has just gone is about to end, and the next game must not be left without any.
        for (var i = 0; i < ClaimTries; i++)
            try
            {
                return new FileStream(Path.Combine(folder, "realm.lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException)
            {
                Thread.Sleep(ClaimPauseMs);
            }
        return null;
    }
}
