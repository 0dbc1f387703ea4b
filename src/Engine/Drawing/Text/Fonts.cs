using System.Text;

namespace Engine;

/// <summary>The fonts that the theme chose for its roles, such as "body" and "title".</summary>
public static class Fonts
{
    static readonly Static<FontBook> s_book = new(() => new FontBook());

    internal static FontBook Book => s_book.Value;

    /// <summary>
    /// Sets the families of a role, the most wanted first, for every system in one list: a character is taken from
    /// the first installed family that has it, else from whatever the system has.
    /// </summary>
    public static void Use(string role, params IReadOnlyList<string> families) => Book.Use(role, families);

    /// <summary>Draws these characters as pictures in every text, in place of any font's; they replace those of the last call.</summary>
    public static void UsePictures(IReadOnlyDictionary<Rune, Sprite> pictures) => Book.Use(pictures);
}
