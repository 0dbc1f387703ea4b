using System.Runtime.InteropServices;

namespace Realm.Hosting;

/// <summary>A realm as a process of its own.</summary>
public static class RealmProcess
{
    /// <summary>Seconds that a game which started the realm has to join it.</summary>
    const double FirstGameTime = 30;

    const int ClaimTries = 20, ClaimPauseMs = 100;

    /// <param name="folder">For the world, and for the file that tells games where the realm is.</param>
    /// <param name="build">The program's.</param>
    /// <param name="endsWithGames">Ends when the last game has gone.</param>
    /// <param name="onReady">Games can join.</param>
    /// <returns>False where a realm runs in the folder already.</returns>
    public static bool Run(string folder, string build, bool endsWithGames, Action onReady)
    {
        using var world = Claim(folder);
        if (world == null)
            return false;
        Folders.Use(folder);
        using var log = LogFile.Open("realm");
        Faults.Log = Log.Error;
        World.Open(new HeadlessDevice { IsTimed = true });
        var isEnding = false;
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);

        using var host = new HostedRealm(world, build, outlastsPower: true);
        onReady();
        World.Current.Main.Run(() =>
            isEnding || host.Realm.IsBroken || endsWithGames && host.Games == 0 && (host.HadGames || Time.Real > FirstGameTime));
        host.IsToBeReplaced = host.Realm.IsBroken;
        return true;

        void End(PosixSignalContext signal)
        {
            signal.Cancel = true;
            // The console's interrupt reaches the game's realm too, on which others may still play.
            isEnding |= !endsWithGames || signal.Signal == PosixSignal.SIGTERM;
        }
    }

    static WorldLock? Claim(string folder)
    {
        // One whose last game has just gone is about to end, and the next game must not be left without any.
        for (var i = 0; i < ClaimTries; i++)
        {
            if (WorldLock.TryTake(folder) is { } world)
                return world;
            Thread.Sleep(ClaimPauseMs);
        }
        return null;
    }
}
