using System.Text.RegularExpressions;

namespace Engine;

/// <summary>
/// Values that a file leaves out and that would do harm if they stayed empty: clear colours, clips and templates without
/// a name.
/// </summary>
static partial class FieldDefaults
{
    /// <summary>Where templates are that nobody says more of.</summary>
    const string Bundle = "gui/game_gui.qpk";

    public static void Fill(object binding, FieldPlan plan)
    {
        foreach (var field in plan.Fields)
            if (field.Type == typeof(Color) && field.Get(binding) is Color { A: 0 })
                field.Set(binding, ColorFor(field.Name));
            else if (field.Type == typeof(string)
                && field.Get(binding) is null or ""
                && (ClipFor(field.Name) ?? TemplateFor(field.Name)) is { } text)
                field.Set(binding, text);
            else if (!field.Type.IsValueType && field.Type != typeof(string) && field.Get(binding) == null
                && TemplateFor(field.Name) is { } template)
                field.Set(binding, FieldValues.Others?.Invoke(field.Type, template));
    }

    static Color ColorFor(string name)
    {
        var color = "ivory";
        if (Matches(name, "not|lack|bad|warn|short"))
            color = "bad";
        else if (Matches(name, "enough|good|full"))
            color = "good";
        else if (Matches(name, "gr[ae]y|lock"))
            color = "sand";
        return Theme.Current.TryColor(color, out var found) ? found : Color.White;
    }

    /// <summary>Every window and animated part has the clip "show", so that whoever waits for it goes on.</summary>
    static string? ClipFor(string name) => Matches(name, "ani(m|mation|mator)?(state)?name$") ? "show" : null;

    /// <summary>"pathMailTip" is the template mail_tip.</summary>
    static string? TemplateFor(string name)
    {
        var rest = PathMarks().Replace(name, "");
        return rest == name || rest == "" ? null : $"{Bundle}:{string.Join('_', FieldKinds.WordsOf(rest))}";
    }

    static bool Matches(string name, string pattern) => FieldKinds.Matches(name, "(?i)" + pattern);

    [GeneratedRegex("^path|(Asset)?Path$|Asset$")]
    private static partial Regex PathMarks();
}
