namespace Client.Core;

/// <summary>The texts of one database.</summary>
public interface _ILanguageSqliteInterface
{
    string GetLanguage(string key);
    string getLanguage(string key, object?[] args);
}

/// <summary>What a player wrote, such as a name: an argument that is never taken for a key.</summary>
public readonly record struct PlainText(string Text)
{
    public override string ToString() => Text;
}

/// <summary>Finds the text of a key. Keys begin with "#"; until a database is there, a key stands for itself.</summary>
public sealed class TextTranslate : PTBSingleton<TextTranslate>
{
    _ILanguageSqliteInterface? _source;

    /// <summary>Takes all texts from this database from now on.</summary>
    public void regTranslateObj(_ILanguageSqliteInterface source) => _source = source;

    public string getLanguage(string key) => _source?.GetLanguage(key) ?? key;

    public string getLanguage(string key, IEnumerable<string> args) => getLanguage(key, args.ToArray<object?>());

    /// <summary>
    /// Puts the arguments in place of {0}, {1} and so on; those that are keys themselves as their texts. What players wrote
    /// belongs into a <see cref="PlainText"/>.
    /// </summary>
    public string getLanguage(string key, params object?[] args)
    {
        if (_source == null || args.Length == 0)
            return getLanguage(key);
        try
        {
            return _source.getLanguage(
                key,
                Array.ConvertAll(args, arg => arg is string text && Texts.IsKey(text) ? getLanguage(text) : arg));
        }
        catch (Exception fault)
        {
            Debug.LogError($"getLanguage出现错误  _langKey：{key}， Exception: {fault}");
            return key;
        }
    }
}
