using System.Security.Cryptography;
using System.Text;

namespace Client.Platform.StandIn;

/// <summary>
/// A random secret for this device and one for each identity, in files that only their owner can read. Not with the
/// passwords: those are forgotten where the system has no keyring, and a guest would lose his palace.
/// </summary>
public sealed class StandInSecrets
{
    const string SignInFile = "signed-in";
    const int SecretLength = 64, IdLength = 16;

    readonly string _folder = Folder;
    readonly Dictionary<string, string> _secrets = [];

    static string Folder => Path.Combine(Folders.Data, "platform");

    /// <summary>The type that the player has signed in with; null for none.</summary>
    internal string? SignedIn
    {
        get => Read(SignInFile) is { } type && StandInAccounts.Types.Values.Contains(type) ? type : null;
        set => SafeFile.Write(Path.Combine(_folder, SignInFile), value ?? "", isPrivate: true);
    }

    /// <summary>Tells this device from others, and nothing about it.</summary>
    internal string DeviceId =>
        Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes("id " + Secret(AccountWords.Guest))))[..IdLength];

    /// <summary>Makes the next guest a new one. The identities stay: they stand for accounts elsewhere.</summary>
    public static void ForgetDevice()
    {
        if (!Directory.Exists(Folder))
            return;
        File.Delete(Path.Combine(Folder, AccountWords.Guest));
        File.Delete(Path.Combine(Folder, SignInFile));
    }

    internal string Token(string type) => AccountWords.Token(type, Secret(type));

    string Secret(string type)
    {
        lock (_secrets)
        {
            if (!_secrets.TryGetValue(type, out var secret))
            {
                secret = ReadOrMake(type);
                _secrets[type] = secret;
                Log.Hide(secret);
            }
            return secret;
        }
    }

    string ReadOrMake(string type)
    {
        var path = Path.Combine(_folder, type);
        var secret = Read(type);
        if (secret is { Length: SecretLength } && secret.All(char.IsAsciiHexDigitLower))
            return secret;
        if (secret != null)
            Log.Error($"{path} holds no secret and is kept as {SafeFile.KeepAside(path)}");
        secret = RandomNumberGenerator.GetHexString(SecretLength, lowercase: true);
        SafeFile.Write(path, secret, isPrivate: true);
        return secret;
    }

    string? Read(string name) => Path.Combine(_folder, name) is var path && File.Exists(path) ? File.ReadAllText(path).Trim() : null;
}
