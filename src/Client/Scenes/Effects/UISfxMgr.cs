namespace Client.Scenes;

/// <summary>
/// Plays effects under a node of a window or an object of the 3D world: by their row in the table, with its time and sound,
/// or by their index. <c>onLoaded</c> always comes once, with null after a failure; <c>playComplete</c> follows a failure at
/// once, and else comes when the effect's time is up, if it has one. Windows use <see cref="ScopeEffects"/>.
/// </summary>
public sealed class UISfxMgr : PTBSingleton<UISfxMgr>
{
    readonly UISfxGoCache_CacheMgr _pools = new("uiSfx_Root");
    readonly List<GSfxIndex> _played = [];

    public UISfxMgr() => QXMemoryMgr.instance.LowMemory += () => clearFreeCache(0);

    public void playUISfx(long sfxRefId, Transform? parent, Action<UISfxObj?>? onLoaded = null, Action? playComplete = null) =>
        playUISfx<UISfxObj, UISfxMono>(sfxRefId, parent, onLoaded, playComplete);

    public void playUISfx(GSfxIndex? sfxIndex, Transform? parent, Action<UISfxObj?>? onLoaded = null, Action? playComplete = null) =>
        playUISfx<UISfxObj, UISfxMono>(sfxIndex, parent, onLoaded, playComplete);

    public void playUISfx<TObj, TMono>(long sfxRefId, Transform? parent, Action<TObj?>? onLoaded = null, Action? playComplete = null)
        where TObj : BaseUISfxObj<TMono>, new() where TMono : UISfxMono
    {
        var row = GRefdataCoreMgr.instance.sfxRefCore.getRef(sfxRefId);
        Play<TObj, TMono>(row?.sfx_index, row, parent, onLoaded, playComplete);
    }

    public void playUISfx<TObj, TMono>(GSfxIndex? sfxIndex, Transform? parent, Action<TObj?>? onLoaded = null, Action? playComplete = null)
        where TObj : BaseUISfxObj<TMono>, new() where TMono : UISfxMono =>
        Play<TObj, TMono>(sfxIndex, null, parent, onLoaded, playComplete);

    public void pushBackCacheItem(GSfxIndex? sfxIndex, UISfxMono? go)
    {
        if (sfxIndex is null || !go.Exists())
            return;
        go.resetSfx();
        _pools.pushBackItem(sfxIndex, go.Object);
    }

    /// <summary>Destroys the pools of effects that aren't playing, the longest unused first, until no more than so many are left.</summary>
    public void clearFreeCache(int holdCount)
    {
        var free = _played.Where(index => _pools.getUseCount(index) == 0).OrderBy(_pools.getCacheTime);
        foreach (var index in free.Take(_played.Count - holdCount).ToList())
        {
            _pools.discard(index);
            _played.Remove(index);
        }
    }

    void Play<TObj, TMono>(GSfxIndex? index, SfxRefObj? row, Transform? parent, Action<TObj?>? onLoaded, Action? playComplete)
        where TObj : BaseUISfxObj<TMono>, new() where TMono : UISfxMono
    {
        if (index is null || !index.isValid() || !parent.Exists())
        {
            Fail();
            return;
        }
        _pools.popItem(index, (_, made) =>
        {
            if (!_played.Contains(index))
                _played.Add(index);
            if (made?.Get<TMono>() is not { } mono || !parent.Exists() || !IsAtHome(made, parent))
            {
                _pools.pushBackItem(index, made);
                Fail();
                return;
            }
            var effect = new TObj();
            effect.init(this, mono, index);
            mono.Transform.PutOn(parent);
            mono.Unpark();
            mono.setEnable();
            var duration = row is { duration_ms: >= 0 } ? row.duration_ms : mono.duration;
            var place = mono.Transform.Position;
            if (duration >= 0)
                KVMonoTaskMgr.instance.addMonoTask(new UISfxMonitorTask(effect, playComplete), duration / 1000.0);
            onLoaded?.Invoke(effect);
            if (row != null)
                PlayerAudioMgr.instance.playOneShotClip(row.audio_id, null, place);
        });

        void Fail()
        {
            onLoaded?.Invoke(null);
            playComplete?.Invoke();
        }
    }

    static bool IsAtHome(SceneObject effect, Transform parent)
    {
        if (effect.Transform is UIRect == parent is UIRect)
            return true;
        Log.Error(
            $"{effect.Name} is made for {(parent is UIRect ? "the 3D world" : "the canvas")} and can't be seen under {parent.Object.Path}");
        return false;
    }

    sealed class UISfxMonitorTask(_IUISfxObj effect, Action? playComplete) : _IKVBaseMonoTask
    {
        public void deal()
        {
            if (playComplete != null)
                Log.Guard("the end of an effect", playComplete);
            effect.discard();
        }
    }
}
