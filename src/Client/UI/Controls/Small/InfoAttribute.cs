namespace Client.UI;

public enum InfoType { Info, Warning, Error }

/// <summary>A remark on a field of a binding for those who write its templates. It does nothing in the game.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class InfoAttribute(string content, InfoType type = InfoType.Info) : Attribute
{
    public string content { get; } = content;
    public InfoType type { get; } = type;
}
