/*
 * Sets Read as FieldValues.Others when the module loads, so a type that implements ICellValue
 * parses its own text from a template.
 */
using System.Runtime.CompilerServices;

namespace Client.UI;

/// <summary>Lets templates write the values that tables write in their cells, such as "gui/game_gui.qpk:win_bag".</summary>
static class TemplateCells
{
#pragma warning disable CA2255 // the types are known as soon as the game's code is there
    [ModuleInitializer]
    internal static void Use() => FieldValues.Others = Read;
#pragma warning restore CA2255

    static object? Read(Type type, string text)
    {
        if (!typeof(ICellValue).IsAssignableFrom(type))
            return null;
        var value = (ICellValue)Activator.CreateInstance(type)!;
        string? fault = null;
        // Faults reported during the parse are collected here; the first becomes the message of
        // the FormatException, later ones are dropped.
        using (Faults.Collect(said => fault ??= said))
            value.ParseFromString(text);
        return fault == null ? value : throw new FormatException(fault);
    }
}
