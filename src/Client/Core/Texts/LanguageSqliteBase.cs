/*
 * Turns keys into texts of the current language, read from a SQLite database that a bundle
 * delivers as bytes. initDB comes first: it opens the connection, then hooks FindText into
 * Texts.Current and OnSetting into the settings. Lookups pass through Get or FindText to Find,
 * which answers from languageMap and lets Read query on a miss; Complete then puts in line breaks
 * and the player's name. A change of the language setting empties the map.
 */
using System.Globalization;
using Microsoft.Data.Sqlite;

namespace Client.Core;

/// <summary>
/// The texts of a packed database, one table a language. It is only read; each key is asked for once until the language changes.
/// </summary>
public abstract class LanguageSqliteBase : _ILanguageSqliteInterface, IDisposable
{
    const string PluralMark = "#replace_N[", PluralEnd = "]#", Self = "{#self}";

    /// <summary>
    /// Its keys don't carry the language, so rows of the former language would be served if it
    /// weren't emptied on a change.
    /// </summary>
    readonly Dictionary<string, LanguageObj> languageMap = [];
    SqliteConnection? _connection;

    /// <summary>False if there is no database: keys then stand for themselves.</summary>
    public bool IsOpen => _connection != null;

    protected virtual string _resPath => "language/language.qpk";
    protected virtual string _objName => "language";

    /// <summary>Opens the database and serves all texts from it. The call always comes, also without a database.</summary>
    public async void initDB(Action? completeCall = null)
    {
        DataAsset? asset = null;
        try
        {
            if (Bundle.Find(_resPath) is { } bundle)
                asset = await bundle.LoadAsync<DataAsset>(_objName);
            Open(asset);
        }
        catch (Exception fault)
        {
            Log.Error($"texts of {_resPath}", fault);
        }
        TextTranslate.instance.regTranslateObj(this);
        Texts.Current.Use(FindText);
        // Removing first keeps a single subscription when initDB runs again.
        GameSetting.instance.Changed -= OnSetting;
        GameSetting.instance.Changed += OnSetting;
        if (completeCall != null)
            Log.Guard(nameof(initDB), completeCall);
    }

    public string GetLanguage(string? key) => Get(key, static name => name);

    public string getLanguage(string langKey, object?[]? args)
    {
        // Without arguments nothing is formatted, so braces in the text stay as they are.
        if (args is not { Length: > 0 })
            return GetLanguage(langKey);
        // The name passes through string.Format, so its braces are doubled: "a{b" goes in as
        // "a{{b" and comes out as "a{b".
        var text = Get(langKey, static name => name.Replace("{", "{{").Replace("}", "}}"));
        if (GameSetting.instance.getCurrentLanguage() == EZRLanguage.RU_RU && text.Contains(PluralMark))
            text = replaceRU_RU(text, args);
        try
        {
            return string.Format(CultureInfo.InvariantCulture, text, args);
        }
        catch (FormatException)
        {
            Debug.LogError($"字符串格式化错误, 参数数量: {args.Length}\t_langKey:  {langKey}\t字符串： {text}");
            return GetLanguage(langKey);
        }
    }

    /// <summary>
    /// Chooses the form that a number asks for: "{0} #replace_N[год,года,лет]#" names those for one, for two to four and for more.
    /// </summary>
    public string replaceRU_RU(string lang, object?[] args)
    {
        try
        {
            // With 3 for {0}, the summary's example has its mark at 4 and the nearest braces
            // before it at 0 and 2; index 0 gives count 3, form 1, and "{0} года" remains for
            // string.Format to fill.
            while (lang.IndexOf(PluralMark, StringComparison.Ordinal) is >= 0 and var start)
            {
                var end = lang.IndexOf(PluralEnd, start, StringComparison.Ordinal);
                var close = lang.LastIndexOf('}', start);
                var open = lang.LastIndexOf('{', close);
                var index = int.Parse(lang.AsSpan(open + 1, close - open - 1), CultureInfo.InvariantCulture);
                var count = int.Parse(Convert.ToString(args[index], CultureInfo.InvariantCulture)!, CultureInfo.InvariantCulture);
                var forms = lang[(start + PluralMark.Length)..end].Replace("\"", "").Split(',');
                var form = count switch { < 2 => 0, < 5 => 1, _ => 2 };
                lang = lang[..start] + forms[form] + lang[(end + PluralEnd.Length)..];
            }
        }
        catch (Exception fault) when (fault is FormatException or ArgumentException or IndexOutOfRangeException or OverflowException)
        {
            Debug.LogError("俄语解析失败: " + lang);
        }
        // After a failure this holds what earlier rounds replaced, with the failing mark still in
        // it.
        return lang;
    }

    /// <summary>To be called after a change of the language.</summary>
    public void clearLanguageMap() => languageMap.Clear();

    public void clear()
    {
        _connection?.Dispose();
        _connection = null;
    }

    public void Dispose()
    {
        clear();
        GC.SuppressFinalize(this);
    }

    void Open(DataAsset? asset)
    {
        // Closing first means that a missing asset, or one that fails to open, leaves no database,
        // and keys stand for themselves.
        clear();
        clearLanguageMap();
        if (asset != null)
            _connection = PackedDatabase.Open(asset.Bytes);
        else
            Debug.LogError("Can not find Language sqlite DB: " + _resPath);
    }

    void OnSetting(EGameSetting setting)
    {
        if (setting != EGameSetting.LANGUAGE)
            return;
        clearLanguageMap();
        Texts.Current.Refresh();
    }

    /// <summary>
    /// Unlike Get, it answers null when there is no database or no text, not the key.
    /// </summary>
    string? FindText(string key) =>
        _connection != null && Find(key).Langugae is { Length: > 0 } text ? Complete(text, static name => name) : null;

    /// <summary>
    /// Null gives "", and a text that is no key is completed as it stands. A key comes back
    /// unchanged without a database, but in lower case when it has no text.
    /// </summary>
    string Get(string? key, Func<string, string> nameForm)
    {
        if (key == null)
            return "";
        if (!Texts.IsKey(key))
            return Complete(key, nameForm);
        if (_connection == null)
            return key;
        var text = Find(key).Langugae;
        return text.Length == 0 ? key.ToLowerInvariant() : Complete(text, nameForm);
    }

    LanguageObj Find(string key)
    {
        key = key.ToLowerInvariant();
        // A miss is kept as a row with empty text, so an absent key, or one whose query failed,
        // isn't queried again until the map is cleared.
        if (!languageMap.TryGetValue(key, out var row))
            languageMap[key] = row = Read(key) ?? new LanguageObj(key, "");
        return row;
    }

    /// <summary>
    /// Needs an open connection, which Get and FindText check before calling Find.
    /// </summary>
    LanguageObj? Read(string key)
    {
        try
        {
            using var command = _connection!.CreateCommand();
            // The table's name is a member of the enumeration, never a text from outside.
            command.CommandText = $"SELECT Id, Langugae FROM {GameSetting.instance.getCurrentLanguage()} WHERE Id = $id";
            command.Parameters.AddWithValue("$id", key.Trim());
            using var reader = command.ExecuteReader();
            // A NULL text counts as no row.
            return reader.Read() && !reader.IsDBNull(1)
                ? new LanguageObj { Id = reader.GetString(0), Langugae = reader.GetString(1) }
                : null;
        }
        catch (SqliteException fault)
        {
            Debug.LogError(fault.Message);
            return null;
        }
    }

    /// <param name="nameForm">Of the player's name in this text.</param>
    static string Complete(string text, Func<string, string> nameForm)
    {
        text = text.Replace("\\n", "\n");
        // Escaping precedes nameForm, so the doubling covers braces in the escaped name too.
        return text.Contains(Self) ? text.Replace(Self, nameForm(TextMarks.Escape(CoreReaders.instance.PlayerName() ?? Self))) : text;
    }
}
