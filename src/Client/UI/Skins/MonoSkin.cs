namespace Client.UI;

/// <summary>A skin that a script finds by its tag.</summary>
[TemplateComponent]
public sealed class MonoSkin : GUIMonoSkin
{
    /// <summary>Without one it stays unknown.</summary>
    public string monoTag = "";

    protected override void OnCreate()
    {
        base.OnCreate();
        if (monoTag != "")
            MonoSkinMgr.instance.monoSkinAwake(this);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        if (monoTag != "")
            MonoSkinMgr.instance.monoSkinOnDestroy(this);
    }
}

/// <summary>Pairs skins and scripts of one tag, whichever comes first.</summary>
public sealed class MonoSkinMgr : PTBSingleton<MonoSkinMgr>
{
    readonly Dictionary<string, _AMonoSkin> _scripts = [];
    readonly Dictionary<string, MonoSkin> _skins = [];

    public void monoSkinAwake(MonoSkin mono)
    {
        if (_skins.TryAdd(mono.monoTag, mono))
            _scripts.GetValueOrDefault(mono.monoTag)?.init(mono);
        else
            Log.Error("【MonoSkinMgr】重复MonoSkin的Tag：" + mono.monoTag);
    }

    /// <summary>Its script goes with it. A second one of the tag, which was refused, takes nothing along.</summary>
    public void monoSkinOnDestroy(MonoSkin mono)
    {
        if (_skins.GetValueOrDefault(mono.monoTag) == mono && _skins.Remove(mono.monoTag))
            discardLogicScript(mono.monoTag);
    }

    public void initLogicScript(string tag, _AMonoSkin logicScript)
    {
        if (!_scripts.TryAdd(tag, logicScript))
            Log.Error("【MonoSkinMgr】重复regLogicScript了：" + tag);
        if (_skins.TryGetValue(tag, out var skin))
            logicScript.init(skin);
    }

    public void discardLogicScript(string tag)
    {
        if (_scripts.Remove(tag, out var script))
            script.discard();
    }
}

/// <summary>Gives a tagged skin its behaviour.</summary>
public abstract class _AMonoSkin
{
    Action? _waiting;

    public MonoSkin? mono { get; private set; }
    public bool isAvailable => mono.Exists();
    public bool isInited { get; private set; }

    public void init(MonoSkin mono)
    {
        if (isInited)
            return;
        this.mono = mono;
        onInit();
        _setInited();
    }

    public void regInitDelegate(Action? initDelegate)
    {
        if (isInited)
            initDelegate?.Invoke();
        else
            _waiting += initDelegate;
    }

    /// <summary>It may be paired again afterwards.</summary>
    public void discard()
    {
        if (!isInited)
            return;
        onDiscard();
        isInited = false;
        _waiting = null;
        mono = null;
    }

    protected void _setInited()
    {
        if (isInited)
            return;
        var waiting = _waiting;
        isInited = true;
        _waiting = null;
        waiting?.Invoke();
    }

    protected abstract void onInit();
    protected abstract void onDiscard();
}
