using System.Globalization;

namespace Client.UI;

/// <summary>
/// Somebody or something new of the player's own. A notice that has it for its subject is remembered until its turn comes, since
/// the game may be closed before.
/// </summary>
/// <param name="Since">The server's time of the gain; for a level, the one before it.</param>
public sealed record Arrival(EItemType Type, long Id, long Since = 0);

/// <summary>The arrivals that a player is still to be shown on this device.</summary>
sealed class ArrivalSetting(long cid) : _AKVBasicSettingInfo($"{cid}_unseen_arrivals")
{
    readonly List<Arrival> _all = [];

    public IReadOnlyList<Arrival> All => _all;

    public void Add(Arrival arrival)
    {
        if (_all.Contains(arrival))
            return;
        _all.Add(arrival);
        saveSetting();
    }

    public void Remove(Arrival arrival)
    {
        if (_all.Remove(arrival))
            saveSetting();
    }

    protected override string _makeSettingStr() =>
        string.Join('|', _all.Select(static one => string.Create(CultureInfo.InvariantCulture, $"{(int)one.Type}:{one.Id}:{one.Since}")));

    protected override void _initSettingStr(string text)
    {
        foreach (var entry in text.Split('|'))
            if (entry.Split(':') is [var type, var id, var since]
                && int.TryParse(type, CultureInfo.InvariantCulture, out var kind)
                && long.TryParse(id, CultureInfo.InvariantCulture, out var number)
                && long.TryParse(since, CultureInfo.InvariantCulture, out var time))
                _all.Add(new((EItemType)kind, number, time));
    }
}
