namespace Client.Resources;

/// <summary>A loadable object made of two methods, for what has another base already.</summary>
public sealed class SharedLoad(Func<Task> make, Action release) : _AKVBasicLoadObj
{
    protected override async void _loadOp()
    {
        try
        {
            await make();
        }
        catch (Exception fault)
        {
            Log.Error($"loading {this}", fault);
        }
        _setLoadDone();
    }

    protected override void _discard() => release();

    public override string ToString() => make.Target?.GetType().Name ?? "";
}
