/*
 * Sorts the fields of a binding into kinds by type first, and by name where one type serves
 * several purposes. Of is the way in: it looks at lists, then at single types, and hands bindings,
 * labels, buttons and scene objects on to helpers that test the name against patterns. The first
 * test that matches wins, so their order is part of the rules. Case counts in the patterns unless
 * one starts with "(?i)", as those of FieldDefaults do. They share one cache of compiled patterns.
 */
using System.Text;
using System.Collections.Concurrent;
using System.Text.RegularExpressions;

namespace Engine;

/// <summary>What a field of a binding stands for on the screen.</summary>
enum FieldKind
{
    /// <summary>
    /// Also the fallback for types that no test in Of knows, such as numbers, strings and colours.
    /// </summary>
    Value,
    Anchor,
    Figure,
    Name,
    Text,
    Content,
    Image,
    Backdrop,
    Tabs,
    List,
    /// <summary>
    /// A list of bindings; Entries is a list of records that hold a binding, Group one of scene
    /// objects.
    /// </summary>
    Several,
    Entries,
    Part,
    Scroll,
    Slider,
    Input,
    Toggle,
    Button,
    Whole,
    Dot,
    Empty,
    Selected,
    Locked,
    Mark,
    Group,
    Player,
}

/// <summary>Tells a field's kind from its type, and where that says little, from its name.</summary>
static partial class FieldKinds
{
    static readonly ConcurrentDictionary<string, Regex> s_patterns = new();

    public static FieldKind Of(PlannedField field)
    {
        var name = field.Name;
        var type = field.Type;
        // Element gives back the type itself unless it is an array or a List, so a difference
        // means a list.
        if (Expander.Element(type) is { } item && item != type)
            return OfItems(item);
        if (type.IsSubclassOf(typeof(Binding)))
            return OfBinding(name);
        if (type == typeof(Label))
            return OfText(name);
        // "Back" counts anywhere in the name: both "imgBg" and "imgBackpack" are backdrops, while
        // "bg" stays an image.
        if (type == typeof(Image) || type == typeof(RawImage))
            return Matches(name, "Bgk?$|Picture$|Back") ? FieldKind.Backdrop : FieldKind.Image;
        if (type == typeof(Button))
            return OfButton(name);
        if (type == typeof(ScrollView))
            return FieldKind.Scroll;
        if (type == typeof(Slider))
            return FieldKind.Slider;
        if (type == typeof(InputField))
            return FieldKind.Input;
        if (type == typeof(Toggle))
            return FieldKind.Toggle;
        if (type == typeof(ClipPlayer))
            return FieldKind.Player;
        if (type == typeof(SceneObject))
            return OfObject(name);
        return typeof(Component).IsAssignableFrom(type) ? FieldKind.Anchor : FieldKind.Value;
    }

    /// <summary>The first binding among the fields of a record: what is seen of it.</summary>
    public static PlannedField? PartOf(Type record) =>
        record.IsClass && record != typeof(string) && !record.IsSubclassOf(typeof(Entity)) && !record.IsSubclassOf(typeof(Asset))
            ? FieldPlan.Of(record).Fields.FirstOrDefault(static field => field.Type.IsSubclassOf(typeof(Binding)))
            : null;

    /// <summary>The words of a field's name without the prefix that tells its kind: "btnGetReward" is get, reward.</summary>
    public static string[] WordsOf(string field)
    {
        // "imgHPBar2" gives img, hp, bar, 2, and then loses its prefix.
        var words = Words().Matches(field).Select(match => match.Value.ToLowerInvariant()).ToList();
        if (words.Count > 1
            && words[0] is "btn" or "txt" or "tex" or "img" or "go" or "mono" or "sld" or "trans" or "input" or "toggle" or "label")
            words.RemoveAt(0);
        // The count is checked anew, so one word always survives: "goShowList" becomes show, but
        // "goList" stays list.
        if (words.Count > 1 && words[^1] is "btn" or "label" or "obj" or "txt" or "show" or "grid" or "container" or "list")
            words.RemoveAt(words.Count - 1);
        return [.. words];
    }

    static FieldKind OfItems(Type item)
    {
        if (item.IsSubclassOf(typeof(Binding)))
            return FieldKind.Several;
        if (item == typeof(SceneObject))
            return FieldKind.Group;
        return PartOf(item) != null ? FieldKind.Entries : FieldKind.Value;
    }

    static FieldKind OfBinding(string name)
    {
        if (Matches(name, "Td|Actor|Body"))
            return FieldKind.Figure;
        // Tested before the lists, so "monoTabList" is Tabs.
        if (Matches(name, "Tab"))
            return FieldKind.Tabs;
        return Matches(name, "Grid|Container|List") ? FieldKind.List : FieldKind.Part;
    }

    static FieldKind OfObject(string name)
    {
        // Belongs to the frame; one without it has no veil.
        if (name == "mask")
            return FieldKind.Value;
        // Comes before the buttons, which makes "btnBuyLabel" a text.
        if (Matches(name, "^(txt|tex)|Label$"))
            return OfText(name);
        if (Matches(name, "^(btn|clickBtn)|Btn$"))
            return OfButton(name);
        if (Matches(name, "^(img|icon)|Icon$"))
            return FieldKind.Image;
        // "goRed" must be the whole name, otherwise "goRedeem" would be a dot.
        if (Matches(name, "RedTip|^goRed$|RedDot"))
            return FieldKind.Dot;
        if (Matches(name, "^goNone|^none|goNull|Empty"))
            return FieldKind.Empty;
        if (Matches(name, "^goSelect|SelectGo|^isSelect"))
            return FieldKind.Selected;
        if (Matches(name, "^goLock|LockGo"))
            return FieldKind.Locked;
        return Matches(name, "^trans|^rect|Parent$|Pos$|Root$|Point") ? FieldKind.Anchor : FieldKind.Mark;
    }

    static FieldKind OfText(string name)
    {
        // The ending decides before the words below do: "txtTipsName" is a Name, though it
        // contains "Tips".
        if (Matches(name, "Name$|Title$"))
            return FieldKind.Name;
        if (Matches(name, "Desc|Content|Tips?$|Message|Rule|Intro|Dialogue"))
            return FieldKind.Content;
        return FieldKind.Text;
    }

    /// <summary>
    /// Only these exact names make the whole thing clickable; "btnClickBuy" is an ordinary button.
    /// </summary>
    static FieldKind OfButton(string name) => name is "btnSelect" or "btnClick" or "clickBtn" ? FieldKind.Whole : FieldKind.Button;

    /// <summary>Keeps every pattern: the runtime remembers only 15, and to read one anew takes as long as 50 names.</summary>
    public static bool Matches(string name, string pattern) =>
        s_patterns.GetOrAdd(pattern, static text => new Regex(text, RegexOptions.CultureInvariant)).IsMatch(name);

    /// <summary>
    /// The lookahead leaves the last capital of a run to the word that it begins.
    /// </summary>
    [GeneratedRegex("[A-Z]?[a-z]+|[A-Z]+(?![a-z])|[0-9]+")]
    private static partial Regex Words();
}
