namespace Tables;

/// <summary>A formula over the state of a player, worked out strictly from left to right.</summary>
public sealed class PlayerVariableGroupObj : VariableTree<PlayerVariableGroupObj, PlayerVariableObj>, ICellValue
{
    static readonly ExpressionLog s_log = new("Variable", "");

    public EVariableCalType calType;

    protected override int Joint { set => calType = (EVariableCalType)value; }

    /// <summary>Null for an empty text.</summary>
    public static PlayerVariableGroupObj? readVariableGroup(string? text, string context)
    {
        if (string.IsNullOrEmpty(text))
            return null;
        var group = new PlayerVariableGroupObj();
        if (!ExpressionText.IsTooDeep(text))
            group.Read(text, 1, new ExpressionLog("Variable", context));
        return group;
    }

    public bool hasVariable() => variableObj is { variableType: not EPlayerVariableType.NONE } || childGroupList.Count > 0;

    public void ParseFromString(ReadOnlySpan<char> text)
    {
        if (!ExpressionText.IsTooDeep(text))
            Read(text, 1, s_log);
    }

    public long CalculateVariableResult(PlayerContext context)
    {
        if (childGroupList.Count > 0)
            return CalculateVariableResult(childGroupList, context);
        if (variableObj != null)
            return variableObj.Value(context);
        if (IsRead)
            Faults.Report("variableObj解析失败，返回0");
        return 0;
    }

    public static long CalculateVariableResult(List<PlayerVariableGroupObj> groups, PlayerContext context)
    {
        var result = 0L;
        foreach (var group in groups)
        {
            var value = group.CalculateVariableResult(context);
            result = group.calType switch
            {
                EVariableCalType.SUB => result - value,
                EVariableCalType.MUL => result * value,
                // The smallest number has no opposite, and dividing it by -1 would end the program.
                EVariableCalType.DIV => value switch { 0 => 0, -1 => -result, _ => result / value },
                EVariableCalType.MAX => Math.Max(result, value),
                EVariableCalType.MIN => Math.Min(result, value),
                _ => result + value
            };
        }
        return result;
    }

    protected override PlayerVariableObj? ReadLeaf(ReadOnlySpan<char> text) => PlayerVariableObj.readVariable(text);
}

/// <summary>A single value: its kind and its arguments, which are read when it is first asked.</summary>
public sealed class PlayerVariableObj
{
    Func<PlayerContext, long>? _value;
    bool _isRead;

    public EPlayerVariableType variableType;
    public string infoStr = "";

    /// <summary>Null, with a report, where the text is none.</summary>
    public static PlayerVariableObj? readVariable(ReadOnlySpan<char> text)
    {
        var end = text.IndexOf('@');
        var type = Cell.Member<EPlayerVariableType>(end < 0 ? text : text[..end]);
        if (type != EPlayerVariableType.NONE)
            return new PlayerVariableObj { variableType = type, infoStr = end < 0 ? "" : Cell.Text(text[(end + 1)..]) };
        Faults.Report($"PlayerVariableObj.readVariable() err, _str:【{text}】");
        return null;
    }

    /// <summary>Reads values between "*"; null if one of them is none.</summary>
    public static List<PlayerVariableObj>? readVariablList(string text)
    {
        var list = text.Split('*').Select(static one => readVariable(one)).OfType<PlayerVariableObj>().ToList();
        if (list.Count > text.Count(static letter => letter == '*'))
            return list;
        Faults.Report($"PlayerVariableObj.readVariablList() err, _str:【{text}】");
        return null;
    }

    /// <summary>0 if the arguments are wrong. What a kind throws reaches the caller.</summary>
    public long Value(PlayerContext context)
    {
        if (Prepare(context.Kinds) is not { } value || !context.Enter())
            return 0;
        try
        {
            return value(context);
        }
        finally
        {
            context.Leave();
        }
    }

    /// <summary>Reads the arguments, once. Null, with a report, if they are wrong.</summary>
    public Func<PlayerContext, long>? Prepare(Registry kinds)
    {
        if (_isRead)
            return _value;
        _isRead = true;
        try
        {
            if (kinds.Find<VariableKind>((long)variableType) is not { } kind)
                Faults.Report($"EPlayerVariableType里没有枚举：{variableType}");
            else
                _value = kind.Read(infoStr);
        }
        catch (FormatException fault)
        {
            Faults.Report($"Variable【{variableType}】【{infoStr}】解析过程中，发生异常：\n{fault.Message}");
        }
        if (_value == null)
            Faults.Report($"计算公式数据读取失败:{variableType}:{infoStr}");
        return _value;
    }

    public override string ToString() => $"{variableType}@{infoStr}";
}
