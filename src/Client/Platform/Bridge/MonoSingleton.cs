namespace Client.Platform.Bridge;

/// <summary>A behaviour of which one lives in the process, on an object that belongs to no scene.</summary>
public abstract class MonoSingleton<T> : Behaviour where T : MonoSingleton<T>, new()
{
    static readonly Static<T> s_instance = new(static () => new SceneObject($"MonoSingleton<{typeof(T).Name}>").Add<T>());

    public static T Instance => s_instance.Value;

    protected override void OnCreate()
    {
        if (s_instance.Exists)
            Object.Destroy();
        else
            s_instance.Use((T)this);
    }
}
