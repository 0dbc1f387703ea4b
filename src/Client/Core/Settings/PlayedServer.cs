namespace Client.Core;

/// <summary>
/// Where an account was played last, of the servers behind one address. All are kept in one text, with entries such as
/// "10.0.0.1&7&Lin&Jade%20Terrace"; those of older versions end after the number.
/// </summary>
sealed record PlayedServer(string Address, int Id, string Account, string Name)
{
    public static PlayedServer? Find(string? text, string address, string account) =>
        Read(text ?? "").Find(server => server.Address == address && server.Account == account);

    /// <returns>The text with this entry in place of the last one of the account there.</returns>
    public static string Add(string text, PlayedServer played)
    {
        var servers = Read(text);
        var at = servers.FindIndex(server => server.Address == played.Address && server.Account == played.Account);
        if (at < 0)
            servers.Add(played);
        else
            servers[at] = played;
        return Write(servers);
    }

    /// <summary>Gives the entries that name no account to this one.</summary>
    public static string Claim(string text, string account, string name) =>
        Write(Read(text).Select(server => server.Account == "" ? server with { Account = account, Name = name } : server));

    /// <summary>Forgets an account.</summary>
    public static string Remove(string text, string account) => Write(Read(text).Where(server => server.Account != account));

    static List<PlayedServer> Read(string text)
    {
        var servers = new List<PlayedServer>();
        foreach (var entry in text.Split(';', StringSplitOptions.RemoveEmptyEntries))
            if (entry.Split('&') is [var address, var number, .. var who] && int.TryParse(number, out var id))
                servers.Add(who is [var account, var name]
                    ? new(address, id, Uri.UnescapeDataString(account), Uri.UnescapeDataString(name))
                    : new(address, id, "", ""));
        return servers;
    }

    static string Write(IEnumerable<PlayedServer> servers) => string.Join(';', servers.Select(static server => server.Account == ""
        ? $"{server.Address}&{server.Id}"
        : $"{server.Address}&{server.Id}&{Uri.EscapeDataString(server.Account)}&{Uri.EscapeDataString(server.Name)}"));
}
