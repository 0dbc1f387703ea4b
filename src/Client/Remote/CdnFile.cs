using System.Text.Json;
using System.Text.RegularExpressions;

namespace Client.Remote;

/// <summary>Reads single files of the content network.</summary>
static partial class CdnFile
{
    // It becomes part of an address.
    [GeneratedRegex(@"^(?!.*\.\.)[A-Za-z0-9._-]+$")]
    private static partial Regex Name { get; }

    /// <returns>Null if there is none.</returns>
    public static async Task<string?> ReadText(string folder, string name)
    {
        if (Name.IsMatch(name))
            return await PTBPHPAccessToolByHttpGet.instance.CreateGetHttpResponse($"{folder}/{name}.txt", _isApplicationJsonMode: true);
        Log.Error($"[CDN] '{name}' is no name of a file");
        return null;
    }

    /// <param name="describe">Makes the line of the log from what is wrong with the text.</param>
    /// <returns>Null if it can't be read.</returns>
    public static T? Parse<T>(string text, Func<string, string> describe) where T : class
    {
        try
        {
            return JsonSerializer.Deserialize<T>(text, RecordJson.Options);
        }
        catch (JsonException fault)
        {
            Log.Error(describe(fault.Message));
            return null;
        }
    }
}
