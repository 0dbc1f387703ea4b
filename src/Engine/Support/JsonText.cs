/*
 * Parses a text, lets a callback read its root, and turns faults of syntax, kind or missing
 * properties into a FormatException that tells where they arose. Read puts the name of the whole
 * in front and List the place of the element, so nested readers build up a path. The other helpers
 * read single properties or refuse unknown ones, and rely on Read to wrap what they throw.
 */
using System.Text.Json;

namespace Engine;

/// <summary>Reads authored JSON: comments are allowed, and whatever nobody would read is a mistake.</summary>
public static class JsonText
{
    static readonly JsonDocumentOptions s_options = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    /// <param name="what">Begins the text of a fault, as in "clip show".</param>
    /// <exception cref="FormatException">Says what is wrong and where.</exception>
    public static T Read<T>(string what, string json, Func<JsonElement, T> read)
    {
        try
        {
            // Disposed as soon as read returns, so its result must not hold on to a JsonElement
            // unless that was cloned.
            using var document = JsonDocument.Parse(json, s_options);
            return read(document.RootElement);
        }
        catch (Exception fault) when (fault is JsonException or InvalidOperationException or KeyNotFoundException or FormatException)
        {
            throw new FormatException($"{what}: {fault.Message}", fault);
        }
    }

    /// <summary>The property's elements, each read on its own; none if it isn't there.</summary>
    public static List<T> List<T>(this JsonElement element, string name, Func<JsonElement, T> read)
    {
        var list = new List<T>();
        if (!element.TryGetProperty(name, out var items))
            return list;
        foreach (var item in items.EnumerateArray())
            try
            {
                list.Add(read(item));
            }
            catch (Exception fault) when (fault is InvalidOperationException or KeyNotFoundException or FormatException)
            {
                // Counts from one: if the third item fails, the list holds two and the message
                // begins with the property's name and 3.
                throw new FormatException($"{name} {list.Count + 1}: {fault.Message}", fault);
            }
        return list;
    }

    /// <summary>
    /// A JSON null counts as missing too, but a value of another kind, such as a number, throws.
    /// </summary>
    public static string Text(this JsonElement element, string name, string missing = "") =>
        element.TryGetProperty(name, out var value) ? value.GetString() ?? missing : missing;

    /// <summary>
    /// Unlike in Text, a null throws here; only an absent property gives the fallback.
    /// </summary>
    public static float Number(this JsonElement element, string name, float missing = 0) =>
        element.TryGetProperty(name, out var value) ? value.GetSingle() : missing;

    public static bool Flag(this JsonElement element, string name) =>
        element.TryGetProperty(name, out var value) && value.GetBoolean();

    public static T Named<T>(string name) where T : struct, Enum =>
        Enum.TryParse<T>(name, ignoreCase: true, out var value)
            ? value
            : throw new FormatException($"'{name}' is none of {string.Join(", ", Enum.GetNames<T>())}");

    /// <summary>Refuses every other property.</summary>
    public static void Allow(this JsonElement element, params ReadOnlySpan<string> names)
    {
        // Names are compared with case, and the first unknown one throws. Called without names, it
        // refuses any property.
        foreach (var property in element.EnumerateObject())
            if (!names.Contains(property.Name))
                throw new FormatException($"'{property.Name}' means nothing here; known are {string.Join(", ", names!)}");
    }
}
