/*
 * Pairs a key with its text; the two-argument constructor trims and lower-cases the key, the
 * initialisers don't.
 */
namespace Client.Core;

/// <summary>A row of a language's table.</summary>
public sealed record LanguageObj
{
    public LanguageObj() { }

    public LanguageObj(string id, string text) => (Id, Langugae) = (id.Trim().ToLowerInvariant(), text);

    public string Id { get; init; } = "";
    public string Langugae { get; init; } = "";
}
