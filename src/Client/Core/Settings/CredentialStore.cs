using System.Diagnostics;

namespace Client.Core;

/// <summary>
/// Remembered passwords and tokens, by name, kept in the desktop's keyring and out of the log. Where there is no keyring,
/// or nothing is drawn, they are forgotten with the process.
/// </summary>
public sealed class CredentialStore : PTBSingleton<CredentialStore>
{
    const string Tool = "secret-tool";
    const int TimeoutMs = 3000;

    readonly Dictionary<string, string> _secrets = [];

    /// <summary>The keyring can be read. While it can't, nothing that belongs to what is in it may be overwritten.</summary>
    public bool IsOpen { get; private set; } = World.Current.Device.HasScreen;

    public string this[string name]
    {
        get => _secrets.TryGetValue(name, out var known) ? known : _secrets[name] = Hide(Run("lookup", name) ?? "");
        set
        {
            if (value == this[name])
                return;
            _secrets[name] = Hide(value);
            if (value == "")
                Run("clear", name);
            else
                Run("store", name, value);
        }
    }

    static string Hide(string secret)
    {
        foreach (var line in secret.Split('\n'))
            Log.Hide(line);
        return secret;
    }

    /// <returns>What the tool wrote; null where it failed or is missing.</returns>
    string? Run(string verb, string name, string? secret = null)
    {
        if (!IsOpen)
            return null;
        var start = new ProcessStartInfo(Tool)
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        start.ArgumentList.Add(verb);
        if (secret != null)
            start.ArgumentList.Add("--label=Palaces and Clans");
        foreach (var word in (string[])["application", "palaces-and-clans", "folder", Folders.Data, "name", name])
            start.ArgumentList.Add(word);
        try
        {
            using var tool = Process.Start(start)!;
            // The secret goes through the pipe: other users can read a process's arguments.
            tool.StandardInput.Write(secret);
            tool.StandardInput.Close();
            var output = tool.StandardOutput.ReadToEndAsync();
            var complaint = tool.StandardError.ReadToEndAsync();
            if (!tool.WaitForExit(TimeoutMs))
            {
                tool.Kill();
                throw new TimeoutException("it doesn't answer");
            }
            if (tool.ExitCode == 0)
                return output.Result;
            // What isn't there is no reason for a complaint.
            if (complaint.Result != "")
                throw new IOException(complaint.Result.Trim());
        }
        catch (Exception fault)
        {
            IsOpen = false;
            Log.Info($"No keyring, passwords are not remembered: {fault.Message}");
        }
        return null;
    }
}
