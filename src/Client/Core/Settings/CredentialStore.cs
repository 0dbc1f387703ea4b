namespace Client.Core;

/// <summary>
/// Remembered passwords and tokens, by name, kept by the system for its user and out of the log. Where it can't,
/// or nothing is drawn, they are forgotten with the process.
/// </summary>
public sealed class CredentialStore : PTBSingleton<CredentialStore>
{
    readonly Dictionary<string, string> _secrets = [];
    readonly ISecretStore _store =
        OperatingSystem.IsWindows() ? new WindowsCredentials() : OperatingSystem.IsMacOS() ? new MacKeychain() : new DesktopKeyring();

    /// <summary>The system's store can be read. While it can't, nothing that belongs to what is in it may be overwritten.</summary>
    public bool IsOpen { get; private set; } = World.Current.Device.HasScreen;

    public string this[string name]
    {
        get
        {
            if (!_secrets.TryGetValue(name, out var secret))
            {
                Ask(() => secret = _store.Find(name));
                _secrets[name] = secret = Hide(secret ?? "");
            }
            return secret;
        }
        set
        {
            if (value == this[name])
                return;
            _secrets[name] = Hide(value);
            Ask(() => _store.Keep(name, value));
        }
    }

    static string Hide(string secret)
    {
        foreach (var line in secret.Split('\n'))
            Log.Hide(line);
        return secret;
    }

    void Ask(Action ask)
    {
        if (!IsOpen)
            return;
        try
        {
            ask();
        }
        catch (Exception fault)
        {
            IsOpen = false;
            Log.Info($"The system keeps no secrets, so passwords are not remembered: {fault.Message}");
        }
    }
}
