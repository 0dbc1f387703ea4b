/*
 * Compares the unlock conditions of ways that lead to the same place, and the levels at which
 * players are sent there. Add takes a built scene and looks at its doors; Run reads the tables and
 * needs nothing from Add. Both rest on one path: a jump gives a function, the function a row of
 * func_unlock, and that row a condition in simp_unlock. For quests, QuestRoad supplies the lowest
 * level a player may have on arrival.
 */
using System.Globalization;
using Client.Core;
using Client.Features.City;
using Client.UI;
using Engine;
using Protocol;
using Realm.Features.Activities;
using Tables;

namespace Pack.Checks;

/// <summary>
/// A door of the city, a jump and a way to an item must open together if they lead to the same place, and a quest or a timed reward may
/// lead only to what is open by then.
/// </summary>
sealed class LockCheck(WorkTree tree, ICollection<Fault> faults)
{
    /// <summary>
    /// AlwaysOpen stands in where no lock is found and has the form of a real condition, so LevelIn
    /// reads level 1 from it.
    /// </summary>
    const string AlwaysOpen = "CS_V:LVL:1:-1", Diligence = "SYSTEM_ITEM-1:";

    readonly Dictionary<string, TableFile.Row> _conditions = TableMaker.RowsByKey(tree, "simp_unlock");
    readonly Dictionary<string, TableFile.Row> _functions = TableMaker.RowsByKey(tree, "func_unlock");

    public void Add(SceneObject made, string file)
    {
        foreach (var door in made.GetInChildren<CityEntrance>(includeInactive: true))
            if (QXGame.FunctionOf(door.leadsTo) is var function && function != door.function)
            {
                // FindIndex counts from 0 and gives -1 for no match, so line + 1 is the line in
                // the file, or 0 if the text isn't there.
                var line = Array.FindIndex(File.ReadAllLines(Path.Combine(tree.Root, file)), text =>
                    text.Contains($"leadsTo=\"{door.leadsTo}\""));
                faults.Add(new Fault(file, line + 1, $"this door asks for {door.function}, and a jump to {door.leadsTo} for {function}"));
            }
    }

    public void Run()
    {
        // Keys of func_unlock are names of functions; those that are also names of a registered
        // jump are compared here.
        foreach (var (name, row) in _functions)
            if (Enum.TryParse<EMainNodeEffectOp>(name, out var place) && Declared.Registry.Find<JumpTarget>((long)place) != null)
                Compare(row, place);
        foreach (var row in TableMaker.Rows(tree, "access"))
            if (PlaceOf(row) is { } place)
                Compare(row, place);
        foreach (var level in TableMaker.Rows(tree, "player_level"))
            CheckNews(level);
        var road = new QuestRoad(tree);
        // The same level passes: a place that opens at 5 is a fault for a quest reached at 4, not
        // at 5.
        foreach (var (quest, level) in road.Walk("plot_quests", "next_id").Concat(road.Walk("main_quests", "next_quests_id")))
            if (PlaceOf(quest) is { } place && LevelFor(place) > level)
                Report(quest, $"{place} opens at level {LevelFor(place)}, and who comes to this quest may be at {level}");
        // "is var" matches whatever comes and just names the two levels; the comparison at the end
        // decides.
        foreach (var reward in TableMaker.Rows(tree, "time_limit_reward"))
            if (PlaceOf(reward) is { } place && LevelFor(place) is var opens && LevelFor(reward) is var level && opens > level)
                Report(reward, $"{place} opens at level {opens}, and this reward is offered from level {level} on");
        CheckErrands(road);
    }

    /// <summary>Who has read the first chapter of the story finds enough open errands for all boxes of the day.</summary>
    void CheckErrands(QuestRoad road)
    {
        // Groups keep the order of the road, so the second one is the second chapter, and the
        // level at its first quest is what the first chapter brings at the least. With a single
        // chapter it is level 1.
        var chapters = road.Walk("plot_quests", "next_id").GroupBy(static one => one.Quest.Cells.GetValueOrDefault("chapter_name"));
        var level = chapters.ElementAtOrDefault(1)?.First().Level ?? 1;
        // An errand without a place to go to counts as open. Of "SYSTEM_ITEM-1:20" the part after
        // the prefix, 20, is added; other items of the list don't count.
        var worth = TableMaker.Rows(tree, "daily_quests").Where(errand => PlaceOf(errand) is not { } place || LevelFor(place) <= level)
            .SelectMany(static errand => errand.Cells["item_list"].Split('|'))
            .Where(static item => item.StartsWith(Diligence))
            .Sum(static item => Number(item[Diligence.Length..]));
        foreach (var box in TableMaker.Rows(tree, "active_box").Where(box => Number(box.Cells["min_value"]) > worth))
            Report(box, $"it asks for {box.Cells["min_value"]}, and the errands that are open at level {level} bring {worth}");
    }

    /// <summary>A level names just what opens with it.</summary>
    void CheckNews(TableFile.Row level)
    {
        var named = level.Cells.GetValueOrDefault("unlock_system_args", "").Split(';', StringSplitOptions.RemoveEmptyEntries);
        // Functions without a lock are left out, or level 1 would have to name them all. For level
        // 7 the condition must be exactly CS_V:LVL:7:-1.
        var opened =
            from function in _functions.Values
            where LockOf(function) is not AlwaysOpen and var condition && condition == $"CS_V:LVL:{level.Cells["lv"]}:-1"
            select function.Cells["name"];
        // Compares as sets, so order and repeated names don't matter.
        if (!opened.ToHashSet().SetEquals(named))
            Report(level, $"it names {string.Join(", ", named)}, but opens {string.Join(", ", opened)}");
    }

    /// <summary>
    /// Compares the whole text of the conditions, not just their levels.
    /// </summary>
    void Compare(TableFile.Row row, EMainNodeEffectOp place)
    {
        if (LockOf(row) != LockOf(place))
            Report(row, $"it opens with {LockOf(row)}, but a jump to {place} with {LockOf(place)}");
    }

    void Report(TableFile.Row row, string text) => faults.Add(new Fault(row.Place.File, row.Place.Number, text));

    string LockOf(EMainNodeEffectOp place) => LockOf(QXGame.FunctionOf(place));

    string LockOf(EFunctionType function) => _functions.TryGetValue($"{function}", out var row) ? LockOf(row) : AlwaysOpen;

    /// <summary>
    /// Takes rows of func_unlock as well as of access, since both name their condition in
    /// simple_unlock_id. A missing or unknown id means open from the start.
    /// </summary>
    string LockOf(TableFile.Row row) =>
        _conditions.TryGetValue(row.Cells.GetValueOrDefault("simple_unlock_id", ""), out var condition)
            ? condition.Cells["condition_info"]
            : AlwaysOpen;

    int LevelFor(EMainNodeEffectOp place) => LevelIn(LockOf(place));

    /// <summary>
    /// The reward needs its own function and what its line in the Timetable needs, so the highest
    /// level counts. The appended function also keeps Max from meeting an empty list.
    /// </summary>
    int LevelFor(TableFile.Row timedReward) =>
        Timetable.All.Where(one => $"{one.Id}" == timedReward.Cells["id"])
            .Select(one => one.Needs)
            .Append(EFunctionType.TIME_LIMIT_REWARD)
            .Max(function => LevelIn(LockOf(function)));

    /// <summary>
    /// "CS_V:LVL:7:-1" gives 7. A condition of another kind gives 1, so it holds nothing back in
    /// the comparisons of levels.
    /// </summary>
    static int LevelIn(string condition) => condition.Split(':') is [_, "LVL", var level, ..] ? (int)Number(level) : 1;

    static long Number(string text) => long.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>
    /// Takes the second part between colons. Without one, or with a name that is no jump, the
    /// result is null and the row leads nowhere.
    /// </summary>
    static EMainNodeEffectOp? PlaceOf(TableFile.Row row) =>
        row.Cells.GetValueOrDefault("go_to", "").Split(':') is [_, var name, ..] && Enum.TryParse(name, out EMainNodeEffectOp place)
            ? place
            : null;
}
