namespace Client.Rules;

/// <summary>What the guide of a battle does.</summary>
[RuleFamily(typeof(EPTBTutorialEffectType), "effectType", "readEffectInfo", "readVariable")]
public abstract partial class _APTBTutorialEffectInfo;

public sealed class PTBTutorialEffectSerializeInfo
    : EffectHolder<PTBTutorialEffectSerializeInfo, EPTBTutorialEffectType, _APTBTutorialEffectInfo>
{
    public static PTBTutorialEffectSerializeInfo? readEffect(string? text) => string.IsNullOrEmpty(text) ? null : Read(text);

    /// <summary>Every item stays, and one that is wrong says so when it is asked for.</summary>
    public static List<PTBTutorialEffectSerializeInfo>? readEffectList(string? text) =>
        string.IsNullOrEmpty(text) ? null : [.. text.Split(';').Select(Read)];

    static PTBTutorialEffectSerializeInfo Read(string item) =>
        item.Split(':', 2) is [var keyword, var text] ? Make(keyword, text) : Make(item, null);
}
