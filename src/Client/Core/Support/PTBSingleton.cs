namespace Client.Core;

/// <summary>The one T of this process, made at first use.</summary>
public class PTBSingleton<T> where T : class, new()
{
    static readonly Static<T> s_instance = new(static () => new T());

    public static T instance => s_instance.Value;
}

/// <summary>The same under the name that the platform's services use.</summary>
public class Singleton<T> where T : class, new()
{
    public static T Instance => PTBSingleton<T>.instance;
}
