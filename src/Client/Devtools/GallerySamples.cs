/*
 * Puts sample content into a window that was made from its template alone. Fill first multiplies
 * the hidden cells of each scroll view and then writes into the empty labels, choosing the text by
 * the label's name.
 */
namespace Client.Devtools;

/// <summary>Fills what the game would fill: empty texts and lists.</summary>
static class GallerySamples
{
    const int CellCount = 8;

    public static void Fill(SceneObject window)
    {
        foreach (var scroll in window.GetInChildren<ScrollView>(includeInactive: true))
            if (scroll.Content.Exists())
                FillList(scroll.Content.Object);
        // Runs after the lists, so that labels in the new cells are filled too. Labels inside an
        // input field are left empty.
        foreach (var label in window.GetInChildren<Label>(includeInactive: true))
            if (label.Text.Length == 0 && label.Object.GetInParents<InputField>() == null)
                FillText(label);
    }

    /// <summary>A list begins with hidden prototypes of its cells.</summary>
    static void FillList(SceneObject content)
    {
        // The list is fixed by ToList before any cloning, since the clones become children of the
        // same content. The prototypes themselves stay hidden.
        foreach (var prototype in content.Transform.Children.Select(child => child.Object).Where(child => !child.Active).ToList())
            for (var i = 0; i < CellCount; i++)
                prototype.Clone(content).Active = true;
    }

    static void FillText(Label label)
    {
        // The first match wins, so the order counts: txtCountdown also holds Count but gets a
        // time, and txtLevelName gets a number rather than a name.
        var text = label.Object.Name switch
        {
            // A label that nobody names is a count on an icon.
            "label" => "12",
            var name when Has(name, "Time", "Countdown") => "12:34:56",
            var name when Has(name, "Num", "Count", "Cost", "Price", "Level", "Power", "Value") => "12,800",
            var name when Has(name, "Desc", "Content", "Tips", "Message", "Rule") => "#gallery_text",
            var name when Has(name, "Name", "Title") => "#gallery_name",
            _ => "#gallery_word",
        };
        label.Text = text;
        if (Texts.IsKey(text))
            label.Object.Add<LocalText>().Key = text;
    }

    static bool Has(string name, params ReadOnlySpan<string> parts)
    {
        foreach (var part in parts)
            if (name.Contains(part, StringComparison.Ordinal))
                return true;
        return false;
    }
}
