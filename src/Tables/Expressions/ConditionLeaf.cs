namespace Tables;

/// <summary>A single condition: its kind and its arguments, which are read when it is first asked.</summary>
public abstract class ConditionLeaf
{
    Func<PlayerContext, bool>? _test;
    bool _isRead;

    public string infoStr = "";

    public abstract bool IsNone { get; }

    /// <summary>Null, with a report, where the text is none.</summary>
    public static T? Read<T>(ReadOnlySpan<char> text, string context) where T : ConditionLeaf, new()
    {
        var end = text.IndexOf(':');
        var leaf = new T();
        if (end <= 0)
            Faults.Report($"{context}空的条件字符串:{text}");
        else
            leaf.SetKind(text[..end]);
        if (leaf.IsNone)
        {
            if (end > 0)
                Faults.Report($"错误的条件类型:{text}, err:{context}");
            return null;
        }
        leaf.infoStr = Cell.Text(text[(end + 1)..]);
        return leaf;
    }

    /// <summary>A fault counts as not fulfilled.</summary>
    public bool IsEnable(PlayerContext context)
    {
        if (Prepare(context.Kinds) is not { } test || !context.Enter())
            return false;
        try
        {
            return test(context);
        }
        catch (Exception fault)
        {
            Faults.Report($"{this}.isEnable has unhandled exception: \n{fault}");
            return false;
        }
        finally
        {
            context.Leave();
        }
    }

    /// <summary>Reads the arguments, once. Null, with a report, if they are wrong.</summary>
    public Func<PlayerContext, bool>? Prepare(Registry kinds)
    {
        if (_isRead)
            return _test;
        _isRead = true;
        try
        {
            return _test = Build(kinds);
        }
        catch (FormatException fault)
        {
            Faults.Report($"Condition【{this}】解析过程中，发生异常：\n{fault.Message}");
            return null;
        }
    }

    protected abstract void SetKind(ReadOnlySpan<char> name);
    protected abstract Func<PlayerContext, bool>? Build(Registry kinds);
}
