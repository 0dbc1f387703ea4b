namespace Client.Core;

/// <summary>Calls a delegate where there is one, and says whether there was.</summary>
public static class FuncOrActionOrEventExtension
{
    public static bool InvokeGracefully(this Action? action)
    {
        action?.Invoke();
        return action != null;
    }

    public static bool InvokeGracefully<T>(this Action<T>? action, T argument)
    {
        action?.Invoke(argument);
        return action != null;
    }

    public static bool InvokeGracefully(this Delegate? action, params object?[] arguments)
    {
        action?.DynamicInvoke(arguments);
        return action != null;
    }
}
