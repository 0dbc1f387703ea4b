namespace Client.Resources;

/// <summary>One loadable object, whatever the key. Loading it again replaces what it holds, unless others use it too.</summary>
public class QXSingleLoadObjMgr<T1, T2> where T2 : QXLoadObj<T1>, new()
{
    /// <summary>Made by the first load, and kept.</summary>
    public T2? nowLoadObj { get; private set; }

    public virtual void load(T1? key, Action? done = null)
    {
        if (key == null)
            return;
        nowLoadObj?.discard();
        nowLoadObj ??= new T2();
        nowLoadObj.setLoadKey(key);
        nowLoadObj.load(done);
    }

    public void regLoadDoneDelegate(Action? done) => nowLoadObj?.regLoadDoneDelegate(done);
    public void unregLoadDoneDelegate(Action? done) => nowLoadObj?.unregLoadDoneDelegate(done);
    public void forceDiscard() => nowLoadObj?.forceDiscard();

    public void discard()
    {
        nowLoadObj?.discard();
        _discardSelf();
    }

    protected virtual void _discardSelf() { }
}
