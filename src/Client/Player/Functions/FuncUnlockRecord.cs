using System.Globalization;

namespace Client.Player;

/// <summary>A function that this account has reached, and whether the player has yet to be told.</summary>
public sealed class FuncUnlockRecord
{
    const char Separator = '-', ListSeparator = '|';

    public EFunctionType type;
    public bool needPopUp;

    /// <returns>Null for a text that says nothing of the kind.</returns>
    public static FuncUnlockRecord? parseFormStr(string text)
    {
        if (text.Split(Separator, StringSplitOptions.RemoveEmptyEntries) is [var name, var isDue, ..]
            && int.TryParse(isDue, CultureInfo.InvariantCulture, out var number))
            return new FuncUnlockRecord { type = KVCommon.EnumParse<EFunctionType>(name), needPopUp = number != 0 };
        Log.Warning("没有配置 对象名!");
        return null;
    }

    public static List<FuncUnlockRecord> readList(string text) =>
        [.. text.Split(ListSeparator, StringSplitOptions.RemoveEmptyEntries).Select(parseFormStr).OfType<FuncUnlockRecord>()];

    public static string Write(IEnumerable<FuncUnlockRecord> records) => string.Join(ListSeparator, records);

    public override string ToString() => $"{type}{Separator}{(needPopUp ? 1 : 0)}";
}
