/*
 * Sorts the objects in a window's binding by field name, once at construction, into those seen
 * while it is on and those seen while it is off; Mark then only switches the two groups. ClickArea
 * needs no instance.
 */
using System.Text.RegularExpressions;

namespace Client.UI;

/// <summary>What a list uses of a cell or header without its help, found by the names in its binding.</summary>
sealed partial class CellParts
{
    /// <summary>
    /// Tried in this order, so the earlier name wins where a cell has several.
    /// </summary>
    static readonly string[] s_clicked = ["btnSelect", "btnSelece", "btnClick", "btnOnClick", "clickBtn"];

    readonly Window _cell;
    readonly List<SceneObject> _on = [], _off = [];

    public CellParts(Window cell)
    {
        _cell = cell;
        var binding = cell.getGameObj()!.Get<_AKVBasicUIWndMono>()!;
        foreach (var field in FieldPlan.Of(binding.GetType()).Fields)
            if (On().IsMatch(field.Name))
                _on.AddRange(ObjectsOf(field.Get(binding)));
            else if (Off().IsMatch(field.Name))
                _off.AddRange(ObjectsOf(field.Get(binding)));

        // A null field, or one of another type, adds nothing.
        static List<SceneObject> ObjectsOf(object? mark) =>
            mark switch { SceneObject one => [one], List<SceneObject> several => several, _ => [] };
    }

    public static SceneObject ClickArea(SceneObject cell) =>
        s_clicked.Select(cell.FindInChildren).FirstOrDefault(static found => found != null) ?? cell;

    /// <summary>
    /// The cell's own setSelected runs last, so it can override what the groups were set to.
    /// </summary>
    public void Mark(bool isOn)
    {
        foreach (var one in _on)
            one.Active = isOn;
        foreach (var one in _off)
            one.Active = !isOn;
        (_cell as IShowsSelection)?.setSelected(isOn);
    }

    /// <summary>
    /// Only highlight must be the whole name: goSelectBg matches, highlightBg doesn't.
    /// </summary>
    [GeneratedRegex("^(goSelect|selectShow|selectGo|isOnShow|highlight$)")]
    private static partial Regex On();

    [GeneratedRegex("^(goUn[sS]elect|un[sS]electShow|isOffShow)")]
    private static partial Regex Off();
}
