namespace Client.App;

/// <summary>
/// The entry object: the one behaviour through which the engine drives the game. It brings up the framework's services,
/// then its subclass, which the game supplies. Any fault is logged and told to the subclass; the next frame runs as usual.
/// </summary>
public abstract class _AKVMonoMain : Behaviour, IUpdate
{
    static long s_serial;

    /// <summary>The one that has started; a second one does nothing.</summary>
    public static _AKVMonoMain? instance { get; private set; }

    /// <summary>Writes the framework's lines for its developers.</summary>
    [Field] public bool showDebugOutput { get; set; }

    /// <summary>Logs each task that the pump runs.</summary>
    [Field] public bool showTaskOutput { get; set; }

    /// <summary>Logs the tasks that hold up a frame.</summary>
    [Field] public bool isMonitorTaskTime { get; set; }

    public override int Order => FrameOrder.Input;

    /// <summary>A number that no other object of this process has.</summary>
    public static long newObjSerialzie() => s_serial++;

    public abstract int curVersionNum { get; }
    public abstract void onUnknowErrorOccurred(Exception fault);

    protected abstract void _onStart();
    protected abstract void _onUpdate();

    protected override void OnStart()
    {
        if (instance != null)
        {
            Log.Error("Multiple _AKVMonoMain Mono!!!");
            return;
        }
        instance = this;
        Statics.Register(static () => (instance, s_serial) = (null, 0));
        Guard("Start", static main =>
        {
            if (main.Object.Get<KVMonoTaskMono>() == null)
                main.Object.Add<KVMonoTaskMono>();
            if (main.Object.Get<KVMonoCoroutineDealer>() == null)
                main.Object.Add<KVMonoCoroutineDealer>();
            main._onStart();
        });
    }

    public void Update()
    {
        if (instance == this)
            Guard("Update", static main => main._onUpdate());
    }

    void Guard(string phase, Action<_AKVMonoMain> action)
    {
        try
        {
            action(this);
        }
        catch (Exception fault)
        {
            Log.Error($"MonoMain {phase} has Exception:\n{fault}");
            onUnknowErrorOccurred(fault);
        }
    }
}
