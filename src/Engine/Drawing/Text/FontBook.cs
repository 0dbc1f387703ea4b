using System.Text;
using SkiaSharp;

namespace Engine;

/// <summary>A glyph of a face; the advance is a fraction of the font's size and never hinted.</summary>
readonly record struct Glyph(FontFace Face, ushort Index, float Advance);

/// <summary>The faces in use, and which of them has a character.</summary>
sealed class FontBook : IDisposable
{
    /// <summary>Characters that several languages share are drawn as in mainland China.</summary>
    static readonly string[] s_languages = ["zh-CN"];

    // For texts that are drawn before there is a theme.
    readonly Dictionary<string, IReadOnlyList<string>> _roles = new()
    {
        ["body"] = ["Noto Sans CJK SC", "Noto Sans SC", "Source Han Sans SC", "PingFang SC", "Microsoft YaHei UI", "Microsoft YaHei"],
    };

    readonly Dictionary<(string Role, bool Bold, bool Italic), FontSet> _sets = [];
    readonly Dictionary<(IntPtr Typeface, bool Bold, bool Italic), FontFace> _faces = [];
    IReadOnlyDictionary<Rune, Sprite> _pictures = new Dictionary<Rune, Sprite>();
    bool _hasWarned;

    /// <summary>False where the system has no font at all, so that texts stay unseen.</summary>
    public static bool IsAnyInstalled => SKFontManager.Default.FontFamilyCount > 0;

    public Shaper Shaper { get; } = new();

    /// <summary>Grows when texts must be set again.</summary>
    public int Version { get; private set; } = 1;

    public void Use(string role, IReadOnlyList<string> families)
    {
        _roles[role] = families;
        Renew();
    }

    public void Use(IReadOnlyDictionary<Rune, Sprite> pictures)
    {
        _pictures = pictures;
        Renew();
    }

    /// <summary>Null for a character that fonts draw.</summary>
    public Sprite? PictureOf(int rune) => _pictures.GetValueOrDefault(new Rune(rune));

    public FontSet Find(string? role, bool bold, bool italic)
    {
        var key = (role ?? "body", bold, italic);
        if (_sets.TryGetValue(key, out var known))
            return known;
        var style = new SKFontStyle(bold ? SKFontStyleWeight.Bold : SKFontStyleWeight.Normal, SKFontStyleWidth.Normal,
            italic ? SKFontStyleSlant.Italic : SKFontStyleSlant.Upright);
        var families = _roles.GetValueOrDefault(key.Item1) ?? _roles.GetValueOrDefault("body") ?? [];
        var faces = new List<FontFace>();
        foreach (var family in families)
            if (SKFontManager.Default.MatchFamily(family, style) is { } typeface)
                faces.Add(Face(typeface, bold, italic));
        return _sets[key] = new FontSet(this, faces, style);
    }

    /// <summary>Any installed face that has the character.</summary>
    public FontFace? FindAny(int rune, SKFontStyle style, string? family)
    {
        var typeface = SKFontManager.Default.MatchCharacter(family, style, s_languages, rune);
        if (typeface == null && !IsAnyInstalled && !_hasWarned)
        {
            _hasWarned = true;
            Log.Warning("no font is installed: texts stay unseen");
        }
        return typeface == null ? null : Face(typeface, style.Weight > 500, style.Slant != SKFontStyleSlant.Upright);
    }

    void Renew()
    {
        _sets.Clear();
        Version++;
    }

    FontFace Face(SKTypeface typeface, bool bold, bool italic)
    {
        var key = (typeface.Handle, bold, italic);
        if (!_faces.TryGetValue(key, out var face))
            _faces[key] = face = new FontFace(typeface, _faces.Count, bold, italic);
        return face;
    }

    public void Dispose()
    {
        foreach (var face in _faces.Values)
            face.Dispose();
        Shaper.Dispose();
    }
}
