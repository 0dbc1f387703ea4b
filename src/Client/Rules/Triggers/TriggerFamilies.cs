namespace Client.Rules;

/// <summary>What a rule does with an actor.</summary>
[RuleFamily(typeof(EPTBAITriggerType), "triggerType", "readAITrigger", "read")]
public abstract partial class _APTBBasicAITrigger;

public sealed class PTBAITriggerObj : TriggerHolder<PTBAITriggerObj, EPTBAITriggerType, _APTBBasicAITrigger>;

/// <summary>What a rule does with the values of a scripted battle.</summary>
[RuleFamily(typeof(EPTBABTriggerType), "triggerType", "readABTrigger", "read")]
public abstract partial class _APTBBasicABTrigger;

public sealed class PTBABTriggerObj : TriggerHolder<PTBABTriggerObj, EPTBABTriggerType, _APTBBasicABTrigger>;

/// <summary>What a rule does with a team.</summary>
[RuleFamily(typeof(EPTBTeamTriggerType), "triggerType", "readAITrigger", "read")]
public abstract partial class _APTBBasicTeamTrigger;

public sealed class PTBTeamTriggerObj : TriggerHolder<PTBTeamTriggerObj, EPTBTeamTriggerType, _APTBBasicTeamTrigger>;

/// <summary>What a rule does at a place.</summary>
[RuleFamily(typeof(EPTBPosEffectType), "effectType", "readEffectInfo", "readVariable")]
public abstract partial class _APTBPosEffectInfo;

public sealed class PTBPosEffectSerializeInfo : EffectHolder<PTBPosEffectSerializeInfo, EPTBPosEffectType, _APTBPosEffectInfo>
{
    public static PTBPosEffectSerializeInfo? readEffect(string text) => Cut(text, ':');

    /// <summary>An item without ":" is left out.</summary>
    public static List<PTBPosEffectSerializeInfo> readEffectList(string text) =>
        [.. from item in text.Split(';') let parts = item.Split(':', 2) where parts.Length == 2 select Make(parts[0], parts[1])];
}
