using System.Diagnostics;

namespace Client.Core;

/// <summary>The keyring of Linux desktops, through the tool of the package libsecret-tools.</summary>
sealed class DesktopKeyring : ISecretStore
{
    const string Tool = "secret-tool";
    const int TimeoutMs = 3000;

    public string? Find(string name) => Run("lookup", name);

    public void Keep(string name, string secret)
    {
        if (secret == "")
            Run("clear", name);
        else
            Run("store", name, secret);
    }

    /// <returns>What the tool wrote; null where there is no such secret.</returns>
    static string? Run(string verb, string name, string? secret = null)
    {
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
        return complaint.Result == "" ? null : throw new IOException(complaint.Result.Trim());
    }
}
