namespace Client.Scenes;

/// <summary>The sets of one stage, of which one stands at a time.</summary>
sealed class ShowcaseTemplateLoadMgr : QXReplaceLoadObjMgr<GActorIndex, ShowcaseTemplateLoadObj>
{
    readonly HashSet<ShowcaseTemplateLoadObj> _known = [];

    public void hideAll() => discard();

    /// <summary>Destroys all sets, also those that are kept for another time.</summary>
    public void DestroyAll()
    {
        discard();
        foreach (var set in _known)
            set.End();
    }

    protected override void _initLoadObj(ShowcaseTemplateLoadObj next) => _known.Add(next);

    public override string ToString() => $"{nowKey}";
}

/// <summary>One set of one stage.</summary>
sealed class ShowcaseTemplateLoadObj : QXLoadObj<GActorIndex>
{
    readonly KVResObjSingleContainer _copy = new();
    readonly HashSet<IShowCaseObj> _children = [];
    bool _isOver;

    /// <summary>Null also when it has gone with its scene.</summary>
    public ShowcaseTemplateMono? loadedObj { get => field.Exists() ? field : null; private set; }

    /// <summary>What stands in the set, and has to be taken out before that is destroyed.</summary>
    public void addChild(IShowCaseObj? showCaseObj)
    {
        if (showCaseObj != null)
            _children.Add(showCaseObj);
    }

    /// <summary>Destroys it for good. One that is still on its way goes as soon as it has come.</summary>
    public void End()
    {
        _isOver = true;
        Destroy();
    }

    void Destroy()
    {
        foreach (var child in _children)
            child.recycle(loadedObj?.Transform);
        _children.Clear();
        _copy.discard();
        loadedObj = null;
    }

    protected override void _loadOp()
    {
        if (loadedObj != null)
        {
            _setLoadDone();
            return;
        }
        GActorPrefabResObjCore.instance.loadObj(key, handle =>
        {
            var isThere = handle.loadedInfo.obj != null;
            var made = isThere ? handle.createObj(_copy) : null;
            loadedObj = made?.Get<ShowcaseTemplateMono>();
            if (loadedObj == null)
            {
                Log.Error(
                    !isThere ? $"_m_templateIndex id 错误{key}"
                    : made == null ? "Template创建失败"
                    : "加载的template上，没有ShowcaseTemplateRegisterSingleMono");
                Destroy();
            }
            _setLoadDone();
        });
    }

    protected override void _discard()
    {
        if (!_isOver && loadedObj is { discardTemplateWhenHide: false } kept)
            kept.Object.Active = false;
        else
            Destroy();
    }

    public override string ToString() => loadedObj == null ? "0" : "1";
}

/// <summary>Figures or props that stand in a set.</summary>
interface IShowCaseObj
{
    /// <summary>Gives back at once what stands in that set, whoever still asks for it.</summary>
    void recycle(Transform? set);
}
