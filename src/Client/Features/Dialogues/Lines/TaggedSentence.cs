namespace Client.Features.Dialogues;

public enum EStageDialogueTextType { BOLD, ITALIC, COLOR, BOLDEND, ITALICEND, COLOREND }

/// <summary>A mark of style that goes into the text at its place, once the typing has come to where its span starts.</summary>
public sealed record StageDialogueTextInfo(int Start, int Place, string Mark)
{
    public EStageDialogueTextType Type { get; set; }

    public string deal(string text, int length) =>
        text != "" && length >= Start ? text.Insert(Math.Min(Place, Math.Min(length, text.Length)), Mark) : text;
}

/// <summary>What happens at a place of a sentence, once.</summary>
public sealed record StageDialogueEffectInfo(int Place, List<PlayerEffectSerializeInfo> Effects)
{
    bool _isDealt;

    public void deal(int length = int.MaxValue)
    {
        if (_isDealt || length < Place)
            return;
        _isDealt = true;
        PlayerEffectSerializeInfo.dealEffect(Effects);
    }
}

/// <summary>
/// A sentence taken apart: its words, its styles (b, i, color=#RRGGBB, color:R:G:B) and its effects, where
/// &lt;shake:500&gt; is C_DLG_SHAKE:500. A bracket that begins no tag is text, and so is an escaped one in a player's name.
/// </summary>
public sealed class TaggedSentence
{
    static readonly string s_escaped = TextMarks.Escape("<");

    readonly Action<string> _report;

    public TaggedSentence(string text, Action<string> report)
    {
        _report = report;
        for (var at = text.IndexOf('<'); at >= 0; at = text.IndexOf('<', at))
            if (text.IndexOfAny(['<', '>'], at + 1) is > 0 and var end && text[end] == '>' && !text.AsSpan(at).StartsWith(s_escaped))
            {
                Read(text[(at + 1)..end], at);
                text = text.Remove(at, end - at + 1);
            }
            else
                at++;
        Plain = text;
    }

    public string Plain { get; }
    public List<StageDialogueTextInfo> Styles { get; } = [];
    public List<StageDialogueEffectInfo> Effects { get; } = [];

    /// <summary>All its words with their styles.</summary>
    public string Styled => Dress(Plain, Plain.Length);

    /// <summary>Puts the styles into what has been typed. A span that is half typed is closed.</summary>
    public string Dress(string typed, int length) => Enumerable.Reverse(Styles).Aggregate(typed, (text, style) => style.deal(text, length));

    void Read(string tag, int at)
    {
        switch (tag)
        {
            case "b": Open(EStageDialogueTextType.BOLD, "<b>"); break;
            case "i": Open(EStageDialogueTextType.ITALIC, "<i>"); break;
            case "/b": Close(EStageDialogueTextType.BOLD, EStageDialogueTextType.BOLDEND); break;
            case "/i": Close(EStageDialogueTextType.ITALIC, EStageDialogueTextType.ITALICEND); break;
            case "/color": Close(EStageDialogueTextType.COLOR, EStageDialogueTextType.COLOREND); break;
            case ['c', 'o', 'l', 'o', 'r', '=', _, .. var hex]: Open(EStageDialogueTextType.COLOR, $"<color=#{hex}>"); break;
            case ['c', 'o', 'l', 'o', 'r', _, .. var numbers]:
                if (numbers.Split(';', ':') is [var r, var g, var b, ..]
                    && int.TryParse(r, out var red)
                    && int.TryParse(g, out var green)
                    && int.TryParse(b, out var blue))
                    Open(EStageDialogueTextType.COLOR, $"<color=#{red:X2}{green:X2}{blue:X2}FF>");
                else
                    _report("对话文字效果<color:255:0:0> 内，rgb颜色配置错误");
                break;
            default: ReadEffect(tag, at); break;
        }

        void Open(EStageDialogueTextType type, string mark) => Styles.Add(new(at, at, mark) { Type = type });

        void Close(EStageDialogueTextType type, EStageDialogueTextType closed)
        {
            if (Styles.FindLast(style => style.Type == type) is not { } opening)
                return;
            opening.Type = closed;
            Styles.Add(new(opening.Start, at, $"<{tag}>") { Type = closed });
        }
    }

    void ReadEffect(string tag, int at)
    {
        if (tag.Split(':') is not [var name, var value, ..])
        {
            _report($"对话文字效果{tag}配置错误");
            return;
        }
        var kind = "C_DLG_" + name.ToUpperInvariant();
        if (Enum.IsDefined(typeof(EPlayerEffectType), kind))
            Effects.Add(new(at, PlayerEffectSerializeInfo.readEffectList($"{kind}:{value}")!));
        else
            _report($"{kind}:{value} error!");
    }
}
