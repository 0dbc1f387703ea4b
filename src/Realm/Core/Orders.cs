namespace Realm.Core;

/// <summary>Runs what was declared with <see cref="CommandAttribute"/>.</summary>
static class Orders
{
    public static string Help(Registry rules) =>
        string.Join('\n', rules.All<RealmCommand>().Select(static one => $"{one.Usage, -15}  {one.Help}"));

    /// <summary>Within the present turn.</summary>
    /// <param name="players">Whom a command for a player is meant for.</param>
    /// <returns>What there is to say about it; null for words that mean nothing.</returns>
    /// <exception cref="Refusal">The arguments are wrong, or the command refuses.</exception>
    public static string? Obey(LocalRealm realm, List<Player> players, string[] words)
    {
        if (words is not [var word, .. var rest]
            || realm.Rules.All<RealmCommand>().FirstOrDefault(one => word.Equals(one.Word, StringComparison.OrdinalIgnoreCase))
                is not { } command)
            return null;
        if (command.IsForPlayer && players.Count == 0)
            throw new Refusal(Refusal.Nobody, "nobody plays now");
        using var strict = Faults.Collect(static text => throw new FormatException(text));
        var given = string.Join(' ', rest);
        try
        {
            return command.IsForPlayer
                ? string.Join('\n', players.Select(player => command.Run(realm, player.Context, given))).Trim()
                : command.Run(realm, null!, given);
        }
        catch (FormatException fault)
        {
            throw new Refusal(Refusal.Senseless, $"{command.Usage}: {fault.Message}");
        }
    }
}
