namespace Client.UI;

/// <summary>
/// Shows in one place whatever picture it is told, and holds it only as long: the newest wish counts, and what was shown
/// before is given back. What has never been seen isn't loaded.
/// </summary>
public abstract class PictureHolder<T> : Behaviour where T : Asset
{
    readonly KVResObjSingleContainer _held = new();
    (int MainId, int SubId) _shown, _wanted;
    bool _isAsked;

    /// <summary>Grows with every wish.</summary>
    public int opSerialize { get; private set; }

    protected abstract _ATKVObjCore<T> Core { get; }
    /// <summary>Null is the usual one.</summary>
    protected abstract Material? Look { set; }

    /// <summary>Without a picture nothing is seen.</summary>
    protected abstract void Put(T? picture);

    /// <summary>The wanted picture has to be loaded first.</summary>
    protected virtual void OnWaiting() { }

    public void setTexture(KVBasicResIndexInfo? index)
    {
        if (index is not null)
            setTexture(index.mainId, index.subId);
    }

    /// <summary>0 and 0 name no picture: then nothing is seen.</summary>
    public void setTexture(int mainId, int subId)
    {
        if ((mainId, subId) == default)
        {
            discardTexture();
            return;
        }
        opSerialize++;
        if (_wanted == (mainId, subId))
            return;
        // What is there already ends the wait for another one.
        _wanted = _shown == (mainId, subId) ? default : (mainId, subId);
        _isAsked = false;
        if (IsRunning)
            Ask();
    }

    /// <summary>Gives the picture back; one that is still on its way isn't shown.</summary>
    public void discardTexture()
    {
        Trace("discardTexture");
        opSerialize++;
        _wanted = default;
        discardShowTexture();
    }

    /// <summary>Gives only the shown picture back; the next one may be on its way.</summary>
    public void discardShowTexture()
    {
        Trace("discardShowTexture");
        _shown = default;
        Put(null);
        _held.discard();
    }

    public void gray() => Look = Material.Grey;
    public void disGray() => Look = null;

    public void showWnd() => Object.Active = true;

    public void hideWnd()
    {
        discardTexture();
        Object.Active = false;
    }

    public void discard()
    {
        Trace("discard");
        discardTexture();
        disGray();
    }

    protected override void OnEnable() => Ask();
    protected override void OnDestroy() => discardTexture();

    void Trace(string what) => Debug.Trace(KVLogLevel.VERBOSE, $"[UITexture][{GetType().Name}] {what}.");

    void Ask()
    {
        if (_isAsked || _wanted == default)
            return;
        _isAsked = true;
        var asked = _wanted;
        Core.loadObj(asked.MainId, asked.SubId, handle =>
        {
            if (_wanted != asked)
                return;
            _shown = asked;
            _wanted = default;
            Put(handle.createObj(_held));
        });
        if (_wanted == asked)
            OnWaiting();
    }
}
