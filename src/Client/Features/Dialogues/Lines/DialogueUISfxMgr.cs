namespace Client.Features.Dialogues;

/// <summary>Plays effects over the dialogue that was opened first, one at a time.</summary>
public sealed class DialogueUISfxMgr : PTBSingleton<DialogueUISfxMgr>
{
    readonly OrderedDictionary<Transform, UISfxObj?> _parents = [];

    public void regUISfxTrans(Transform? uiSfxTrans)
    {
        if (uiSfxTrans != null)
            _parents.TryAdd(uiSfxTrans, null);
    }

    public void unregUISfxTrans(Transform? uiSfxTrans)
    {
        if (uiSfxTrans != null && _parents.Remove(uiSfxTrans, out var playing))
            playing?.discard();
    }

    public void playUISfx(long sfxRefId)
    {
        if (_parents.Keys.FirstOrDefault(static one => one.Exists()) is not { } parent)
            return;
        UISfxMgr.instance.playUISfx(sfxRefId, parent, effect =>
        {
            if (effect == null)
                return;
            // The window may have closed while it was loading.
            if (_parents.TryGetValue(parent, out var old))
                _parents[parent] = effect;
            else
                old = effect;
            old?.discard();
        });
    }
}
