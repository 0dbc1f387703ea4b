using System.Collections;

namespace Engine;

/// <summary>Runs before the frame is drawn, in the order of <see cref="Behaviour.Order"/>.</summary>
public interface IUpdate { void Update(); }

/// <summary>Runs after all updates.</summary>
public interface ILateUpdate { void LateUpdate(); }

/// <summary>
/// A component with callbacks. An object's parents are told before it: create (once, when first active), enable,
/// start (before the first update), disable, destroy. What one callback throws is logged and stops no other.
/// </summary>
public abstract class Behaviour : Component
{
    bool _enabled = true;

    [Field]
    public bool Enabled
    {
        get => _enabled;
        set
        {
            if (_enabled == value)
                return;
            _enabled = value;
            if (Object != null)
                Refresh();
        }
    }

    /// <summary>Lower runs first; see <see cref="FrameOrder"/>. Read once, when the behaviour is enabled.</summary>
    public virtual int Order => FrameOrder.Normal;

    /// <summary>Enabled, on an object that is active with all its parents.</summary>
    public bool IsRunning { get; private set; }

    internal bool Created { get; private set; }
    internal bool Started { get; private set; }

    protected virtual void OnCreate() { }
    protected virtual void OnEnable() { }
    protected virtual void OnStart() { }
    protected virtual void OnDisable() { }
    protected virtual void OnDestroy() { }

    /// <summary>
    /// Steps through the routine once a frame, until it ends or this behaviour's object is destroyed.
    /// It may yield null (next frame), a <see cref="Wait"/>, or another routine.
    /// </summary>
    public Routine StartRoutine(IEnumerator steps) => World.Current.Routines.Start(this, steps);

    internal void Refresh()
    {
        var running = _enabled && Object.ActiveInHierarchy && !IsDestroyed;
        if (running && !Created)
        {
            Created = true;
            Call(nameof(OnCreate), static b => b.OnCreate());
            running = _enabled && Object.ActiveInHierarchy && !IsDestroyed;
        }
        if (running == IsRunning)
            return;
        IsRunning = running;
        if (running)
        {
            World.Current.Updates.Add(this);
            Call(nameof(OnEnable), static b => b.OnEnable());
        }
        else
        {
            World.Current.Updates.Remove(this);
            Call(nameof(OnDisable), static b => b.OnDisable());
        }
    }

    internal void Start()
    {
        Started = true;
        Call(nameof(OnStart), static b => b.OnStart());
    }

    internal void Destroy()
    {
        if (IsDestroyed)
            return;
        MarkDestroyed();
        Refresh();
        if (Created)
            Call(nameof(OnDestroy), static b => b.OnDestroy());
    }

    internal void Call(string callback, Action<Behaviour> action)
    {
        try
        {
            action(this);
        }
        catch (Exception fault)
        {
            Log.Error($"{Object.Path} {GetType().Name}.{callback}", fault);
        }
    }
}
