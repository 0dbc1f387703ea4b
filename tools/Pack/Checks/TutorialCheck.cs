/*
 * Checks tutorials from two sides, the guide windows and the tables of lessons and edges, and adds
 * what doesn't fit to the shared faults. Run first builds each guide window for a moment and goes
 * through its steps, which also gathers the ids of the lessons that guides mark as done. Only then
 * can it hold the table rows against those ids, against the names of the guides and against the
 * graph of views that the edges form. Without a table "tutorial" it does nothing.
 */
using Client.Core;
using Client.Features.Tutorial;
using Engine;
using Protocol;
using Tables;

namespace Pack.Checks;

/// <summary>Reads all that guides name, and looks for lessons that can't be reached or would never end.</summary>
sealed class TutorialCheck(WorkTree tree, ICollection<Fault> faults)
{
    /// <summary>
    /// Ids of lessons that a guide marks as done on both its ways out. Check fills it guide by
    /// guide and Run reads it afterwards, so an id looked up before the last guide is checked could
    /// seem unmarked.
    /// </summary>
    readonly HashSet<long> _marked = [];

    /// <summary>The names of the nodes of each window.</summary>
    readonly Dictionary<string, HashSet<string>> _nodes = [];

    public void Run(IReadOnlyList<WindowTemplate> windows)
    {
        var files = TableMaker.Files(tree);
        if (!files.Contains("tutorial"))
            return;
        // Keyed as "bundle:name", the form that the path in a row's "tutorial_info" must take to
        // be found here. Two guides with the same bundle and name would make ToDictionary throw.
        var guides = windows.Where(static window => window.NamedBinding == typeof(GGUIMonoTutorialWnd))
            .ToDictionary(static guide => $"{guide.Bundle}:{guide.Name}");
        // Has to come before the loop over the lessons, which relies on the ids that this gathers.
        foreach (var guide in guides.Values)
            Check(guide, name => windows.FirstOrDefault(window => window.Name == name));
        var edges = new TableFile(tree, files["tutorial_edge"]).Rows;
        var graph = new ViewGraph(
            edges.Select(static row => new TutorialEdgeRefObj { start_node = View(row, "start_node"), end_node = View(row, "end_node") }));
        var lessons = new TableFile(tree, files["tutorial"]).Rows;
        foreach (var row in lessons.Concat(edges)
            .Where(row => !guides.ContainsKey($"{CommonAssetPathInfo.readFromStr(row.Cells["tutorial_info"])}")))
            Report(row, $"there is no guide {row.Cells["tutorial_info"]}");
        foreach (var row in lessons)
        {
            if (!long.TryParse(row.Cells["id"], out var id) || !_marked.Contains(id))
                Report(row, "no guide marks it done");
            // The player may be at any view when a lesson begins, so a way to its end view is
            // sought from each view of the graph, and from CITY even if no edge touches it.
            // Take(1) keeps a lost view from giving one fault for each start. Rows with "TRUE" in
            // "is_weak" are exempt.
            var view = View(row, "end_node");
            if (row.Cells.GetValueOrDefault("is_weak") != "TRUE")
                foreach (var start in graph.Views.Append(ENodeUIView.CITY)
                    .Distinct()
                    .Where(start => start != view && graph._findPath(start, view) == null)
                    .Take(1))
                    Report(row, $"no edges lead from {start} to {view}");
        }
    }

    /// <summary>
    /// A missing cell or an unknown name gives the default view instead of a fault.
    /// </summary>
    static ENodeUIView View(TableFile.Row row, string column) =>
        Enum.TryParse<ENodeUIView>(row.Cells.GetValueOrDefault(column), out var view) ? view : default;

    void Report(TableFile.Row row, string text) => faults.Add(new Fault(row.Place.File, row.Place.Number, text));

    /// <summary>
    /// Checks one guide and adds its finished lessons to _marked. The local functions share the
    /// variable "place", so a fault is put down to the step being looked at when it is told.
    /// </summary>
    void Check(WindowTemplate template, Func<string, WindowTemplate?> find)
    {
        var made = template.Make(null, out var origins);
        var guide = made.Get<GGUIMonoTutorialWnd>()!;
        // The first node stands for the whole guide until a step gives a closer place.
        var place = origins[0].Origin;
        using var collecting = Faults.Collect(Tell);
        if (guide.stepList.Count == 0)
            Tell("it has no steps");
        // A lesson counts as marked only if both the regular end and the skipping mark it: with
        // "5:6" at the end and "5" on skipping, only 5 is kept.
        _marked.UnionWith(Effects(guide.turotialEndFunc).Intersect(Effects(guide.skipTurotialEndFunc)));
        foreach (var step in guide.stepList)
        {
            // Points faults at the first object that the step enables. If it enables none, or one
            // without an origin, the place of the step before stays.
            place = origins.FirstOrDefault(one => one.Node == step.enableGo.FirstOrDefault()).Origin ?? place;
            string?[] effects =
            [
                step.stepDealFunc,
                step.clickDealFunc,
                step.leaveDealFunc,
                .. step.clickPreDealFunc.Select(static one => one.tutorialDealFunc),
                .. step.dragInfo.SelectMany(static drag =>
                    new[] { drag.dragBeginFunc, drag.dragFunc, drag.dragEndFunc, drag.dragFailureFunc }),
            ];
            // Run for the faults alone. The ids returned are dropped, so a lesson marked within a
            // step doesn't count as done.
            Array.ForEach(effects, text => Effects(text));
            foreach (var condition in step.clickPreDealFunc.Select(static one => one.tutorialCondition)
                .Append(step.until)
                .Where(static text => text != ""))
                ExpressionCheck.Read(PlayerConditionGroupObj.readConditionGroupList(condition, "stepC"));
            // Each path is a window's name followed by names of nodes, with slashes between, and
            // blanks separate the paths. A step without a spot adds nothing, as null becomes empty
            // text here.
            foreach (var path in $"{step.Spot?.node} {step.untilSeen}".Split(' ', StringSplitOptions.RemoveEmptyEntries))
                CheckNode(path.Split('/'));
            foreach (var words in step.says.Split(' ', StringSplitOptions.RemoveEmptyEntries)
                .Where(static key => Texts.Current.Find(key) == null))
                Tell($"there is no text '{words}'");
            // A step needs at least one way to end: a button, a drag, the game, a time or a
            // trigger. The fault is told only if all five are absent.
            if (step is { nextStepBtn: null, dragInfo: [], EndsByGame: false, lasts: 0, triggerType: ETutorialTriggerType.NONE })
                Tell("nothing ends this step");
            CheckRect(step.moveMaskRectStr);
        }
        made.Destroy();

        void Tell(string text) => faults.Add(new Fault(place.File, place.Line, text));

        // Gives the tutorials that they mark.
        List<long> Effects(string? text)
        {
            // Null from the reader becomes an empty list, so that a guide or step without effects
            // passes through the rest.
            var list = PlayerEffectSerializeInfo.readEffectList(text) ?? [];
            ExpressionCheck.Read(list);
            foreach (var effect in list)
                if (Declared.Registry.Find<EffectKind>((long)effect.effect_type) == null)
                    Tell($"the client has no effect {effect.effect_type}");
                else if (effect.effect_type == EPlayerEffectType.C_MOVE_FOCUS && effect.effect_info_str?.Split(',').Length != 3)
                    Tell("a focus is three numbers");
                else if (effect.effect_type == EPlayerEffectType.C_TUTORIAL_SELECT_ROAD
                    && effect.effect_info_str?.ToUpperInvariant() is not ("BASIC" or "ROAD_1" or "ROAD_2"))
                    Tell($"'{effect.effect_info_str}' is no road");
            // One effect can mark several lessons: "12:15" gives 12 and 15. A part that is no
            // number gives 0.
            return
            [
                .. list.Where(static one => one.effect_type == EPlayerEffectType.C_SET_TUTORIAL_DONE)
                    .SelectMany(static one => $"{one.effect_info_str}".Split(':'))
                    .Select(static id => long.TryParse(id, out var number) ? number : 0),
            ];
        }

        void CheckNode(string[] names)
        {
            // Only the first missing name is told. Names that start with '[' are passed over, and
            // the others are looked up among all nodes of the window, whatever their nesting.
            if (find(names[0]) is not { } window)
                Tell($"there is no window '{names[0]}'");
            else if (names.Skip(1).FirstOrDefault(name => !name.StartsWith('[') && !NodesOf(window).Contains(name)) is { } missing)
                Tell($"{names[0]} has no node '{missing}'");
        }

        void CheckRect(string text)
        {
            // A text that can't be parsed becomes a fault of this step, and the check goes on with
            // the next one.
            try
            {
                if (text != "" && _ATutorialNoticeRectDealer.readRectDealer(text)
                    is null or TutorialNoticeMainBuildingEntranceDealer { Building: ECityBuilding.NONE })
                    Tell($"'{text}' names no place");
            }
            catch (FormatException fault)
            {
                Tell(fault.Message);
            }
        }
    }

    /// <summary>
    /// Building a window is the costly part, so the names are kept by window name for later paths.
    /// They are copied out before the window is destroyed.
    /// </summary>
    HashSet<string> NodesOf(WindowTemplate window)
    {
        if (_nodes.TryGetValue(window.Name, out var known))
            return known;
        var root = window.Make(null, out var made);
        known = _nodes[window.Name] = [.. made.Select(static one => one.Node.Name)];
        root.Destroy();
        return known;
    }
}
