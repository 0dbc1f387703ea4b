using Realm.Features.Profile;

namespace Pack.Checks;

/// <summary>
/// All that players can wear must come to them: with a level, among the prizes of a table, or for a gift code that a text tells.
/// </summary>
sealed class LookCheck(WorkTree tree, TextBook texts)
{
    static readonly HashSet<string> s_looks = ["fashion", "gear", "medal", "player_icon_bgk", "player_scene"];

    /// <summary>Of a look and each reward that holds it; 0 where a row gives it without one.</summary>
    readonly HashSet<(string Table, long Id, long Reward)> _gifts = [];
    readonly HashSet<long> _rewards = [0];

    /// <summary>A cell names a row of a table.</summary>
    /// <param name="reward">Which the cell belongs to, if any.</param>
    public void Add(string table, long id, long reward)
    {
        if (s_looks.Contains(table))
            _gifts.Add((table, id, reward));
        else if (table == "reward" && reward == 0)
            _rewards.Add(id);
    }

    public void Run(ICollection<Fault> faults)
    {
        foreach (var (code, gift) in GiftRules.Codes)
            if (texts.Tells(code))
                _rewards.Add(gift.Reward);
        foreach (var table in s_looks)
            foreach (var row in TableMaker.Rows(tree, table))
                if (!_gifts.Any(gift => gift.Table == table && $"{gift.Id}" == row.Cells["id"] && _rewards.Contains(gift.Reward)))
                    faults.Add(new Fault(
                        row.Place.File, row.Place.Number, "nobody can get this: no level, no prize and no gift code that a text tells"));
    }
}
