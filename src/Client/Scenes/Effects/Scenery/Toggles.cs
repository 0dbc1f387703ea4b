/*
 * Lets objects in a scene react together once enough senders are in sight. A sender adds its
 * instance id to a named switch when enabled and takes it away when disabled; the switch compares
 * the number of ids with its threshold and raises an event when the result flips; listeners pass
 * that on to their children. Senders and listeners know only the name, and the static manager
 * connects them.
 */
namespace Client.Scenes;

/// <summary>On while so many different keys are counted, or more.</summary>
public sealed class RAF_SFX_Toggle(int switchValue)
{
    /// <summary>
    /// A set, so adding the same key twice counts once, and one removal takes it away.
    /// </summary>
    readonly HashSet<int> _keys = [];
    bool _isOn;

    public event Action<bool>? OnStateChange;

    public void switchAdd(int key)
    {
        _keys.Add(key);
        sendOrder();
    }

    public void switchSubtract(int key)
    {
        _keys.Remove(key);
        sendOrder();
    }

    /// <summary>Tells only of a change.</summary>
    public void sendOrder()
    {
        // The comparison of the count binds first. With a threshold of 2, the first key changes
        // nothing, the second switches on, and removing either switches off.
        if (_isOn == _keys.Count >= switchValue)
            return;
        _isOn = !_isOn;
        OnStateChange?.Invoke(_isOn);
    }
}

/// <summary>All such switches, by their names.</summary>
public static class RAF_SFX_ToggleManager
{
    public const string RAIN_HIT_TOGGLE = "RainHitToggle";

    /// <summary>
    /// Switches are made only here, so a new name needs an entry in this table; for others Find
    /// logs an error and the call does nothing.
    /// </summary>
    static readonly Static<Dictionary<string, RAF_SFX_Toggle>> s_toggles = new(static () => new() { [RAIN_HIT_TOGGLE] = new(2) });

    public static void regToggleStateChange(string name, Action<bool> callback) => Find(name)?.OnStateChange += callback;
    public static void unregToggleStateChange(string name, Action<bool> callback) => Find(name)?.OnStateChange -= callback;
    public static void addToggleCount(string name, int key) => Find(name)?.switchAdd(key);
    public static void SubtractToggleCount(string name, int key) => Find(name)?.switchSubtract(key);

    static RAF_SFX_Toggle? Find(string name)
    {
        if (!s_toggles.Value.TryGetValue(name, out var toggle))
            Log.Error("没找到开关，请初始化中构造对应名字的开关：" + name);
        return toggle;
    }
}

/// <summary>Counts for a switch while it is seen.</summary>
[TemplateComponent]
public sealed class RAF_SFX_ExtraCardEffectSender : Behaviour
{
    [Field] public string ToggleName = "";

    protected override void OnEnable() => Send(RAF_SFX_ToggleManager.addToggleCount);
    protected override void OnDisable() => Send(RAF_SFX_ToggleManager.SubtractToggleCount);

    void Send(Action<string, int> count)
    {
        if (ToggleName == "")
            Log.Error($"RAF_SFX_ExtraCardEffectSender配置错误:{ToggleName}, {Object.Name}");
        else
            count(ToggleName, InstanceId);
    }
}

/// <summary>Shows and hides its children when a switch changes.</summary>
[TemplateComponent]
public sealed class RAF_SFX_ExtraCardEffectListener : Behaviour
{
    [Field] public string ToggleName = "";

    protected override void OnEnable() => RAF_SFX_ToggleManager.regToggleStateChange(ToggleName, Show);
    protected override void OnDisable() => RAF_SFX_ToggleManager.unregToggleStateChange(ToggleName, Show);

    void Show(bool isOn)
    {
        // Its own object stays active, since switching that off would run OnDisable and unregister
        // the callback that has to show the children again.
        foreach (var child in Transform.Children.ToArray())
            child.Object.Active = isOn;
    }
}
