namespace Tables;

/// <summary>Something that the client does when told so by a table: "KIND:arguments".</summary>
public sealed class PlayerEffectSerializeInfo : ICellValue
{
    Action<PlayerContext>? _effect;
    bool _isRead;

    public EPlayerEffectType effect_type;
    public string? effect_info_str;

    /// <summary>Reads effects between ";". Null for an empty text.</summary>
    public static List<PlayerEffectSerializeInfo>? readEffectList(string? text) =>
        string.IsNullOrEmpty(text) ? null : MakeListFromString(text);

    /// <summary>Null for an empty text.</summary>
    public static PlayerEffectSerializeInfo? readEffect(string? text) =>
        string.IsNullOrEmpty(text) ? null : Cell.Value<PlayerEffectSerializeInfo>(text);

    public static List<PlayerEffectSerializeInfo> MakeListFromString(ReadOnlySpan<char> text)
    {
        if (text.IsEmpty)
            return [];
        var list = new List<PlayerEffectSerializeInfo>(text.Count(';') + 1);
        foreach (var part in text.Split(';'))
            list.Add(Cell.Value<PlayerEffectSerializeInfo>(text[part]));
        return list;
    }

    public void ParseFromString(ReadOnlySpan<char> text)
    {
        var end = text.IndexOf(':');
        effect_type = Cell.Member<EPlayerEffectType>(end < 0 ? text : text[..end]);
        effect_info_str = end < 0 ? null : Cell.Text(text[(end + 1)..]);
    }

    /// <summary>Starts them all in their order; none waits for the one before it.</summary>
    public static void dealEffect(List<PlayerEffectSerializeInfo>? effects, PlayerContext context)
    {
        for (var i = 0; i < effects?.Count; i++)
            effects[i].dealEffect(context);
    }

    public void dealEffect(PlayerContext context)
    {
        if (Prepare(context.Kinds) is not { } effect || !context.Enter())
            return;
        try
        {
            context.Watcher?.Invoke(this);
            effect(context);
        }
        finally
        {
            context.Leave();
        }
    }

    /// <summary>Reads the arguments, once. Null, with a report, if they are wrong or only the server knows the kind.</summary>
    public Action<PlayerContext>? Prepare(Registry kinds)
    {
        if (_isRead)
            return _effect;
        _isRead = true;
        try
        {
            _effect = kinds.Find<EffectKind>((long)effect_type)?.Read(effect_info_str);
        }
        catch (FormatException fault)
        {
            Faults.Report(fault.Message);
        }
        if (_effect == null)
            Faults.Report($"效果没有读取成功: {effect_type}:{effect_info_str}");
        return _effect;
    }

    public override string ToString() => $"{effect_type}:{effect_info_str}";
}
