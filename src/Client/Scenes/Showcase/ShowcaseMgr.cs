using System.Numerics;

namespace Client.Scenes;

/// <summary>
/// A stage that a window borrows to show figures and props in a set. Whoever takes one has it until it is hidden; windows
/// present and hide through <see cref="ShowcaseUtil"/>.
/// </summary>
public sealed partial class ShowcaseMgr
{
    const int UsualCount = 4;

    static readonly Static<List<ShowcaseMgr>> s_pool = new(static () => []);

    readonly int _rootIndex;
    readonly ShowcaseTemplateLoadMgr _sets = new();
    readonly ShowcaseActorListLoadMgr _actors = new();
    readonly ShowcasePropListLoadMgr _props = new();
    _IShowcaseCameraController? _camera;
    int _cameraPosIndex = -1;

    ShowcaseMgr(int rootIndex) => _rootIndex = rootIndex;

    /// <summary>Somebody who is to be shown is still on the way.</summary>
    public static bool IsFilling => s_pool.Value.Exists(static stage => stage._show is { IsEnded: false });

    public bool inUse { get; private set; }
    public Camera? useCamera => _camera?.controlCamera;
    public ShowcaseTemplateMono? templateMono => _sets.nowLoadObj?.loadedObj;
    public bool isLoaded => templateMono != null && _actors.nowLoadObj?.isLoaded == true && _props.nowLoadObj?.isLoaded == true;

    public static ShowcaseMgr getAvailableInstance()
    {
        var pool = s_pool.Value;
        Trace("", $" getAvailableInstance: {string.Join(" : ", pool.Select(static (stage, i) => $"{i}:{stage.inUse}"))}");
        if (pool.Count >= UsualCount)
            Log.Error($"ShowcaseMgr数量大于等于4，请检查！ {pool.Count}");
        var free = pool.Find(static stage => !stage.inUse);
        if (free == null)
        {
            free = new ShowcaseMgr(pool.Count);
            pool.Add(free);
        }
        free.inUse = true;
        return free;
    }

    /// <summary>Destroys all stages with their sets, figures and props.</summary>
    public static void discardAllShowcaseMgr()
    {
        Trace("", " discardAllShowcaseMgr");
        ShowcaseUtil.ForgetView();
        foreach (var stage in s_pool.Value.ToArray())
        {
            if (stage.inUse)
                Log.Error("Showcase还在使用的时候就被Discard了，可能是使用的地方没有回收");
            stage.discard();
        }
        s_pool.Value.Clear();
        ShowcaseActorListLoadMgr.DestroyPools();
    }

    /// <summary>Loads the scene ahead of the first window, and gives the stage back unless it presents by then.</summary>
    /// <param name="completeCall">Told whether the stage has a place there.</param>
    public async void warmUp(Action<bool>? completeCall = null)
    {
        Trace("warmUp");
        var root = await GTDAddSceneShowcase.instance.GetRoot(_rootIndex);
        inUse = _show != null;
        completeCall?.Invoke(root != null);
    }

    public async void setRootPosition(Vector3 position)
    {
        Trace("setRootPosition");
        (await GTDAddSceneShowcase.instance.GetRoot(_rootIndex))?.Position = position;
    }

    /// <summary>Takes everything down, also what is still on its way, and gives the stage back.</summary>
    public void hideAll()
    {
        Trace("hideAll");
        var show = _show;
        _show = null;
        _cameraPosIndex = -1;
        EndMoves();
        _actors.hideAll();
        _props.hideAll();
        _sets.hideAll();
        // By now the camera of an earlier window may be somebody else's.
        if (show != null)
            _camera?.disableShowcaseCamera();
        inUse = false;
        show?.End(false);
    }

    void discard()
    {
        Trace("discard");
        hideAll();
        _props.DestroyPools();
        _sets.DestroyAll();
    }

    void Trace(string text) => Trace($"{_rootIndex}", text);

    static void Trace(string stage, string text)
    {
        if (_AKVMonoMain.instance?.showDebugOutput == true)
            Log.Debug($"【{Time.Frame}】[Showcase{stage}]{text}");
    }

    public override string ToString() => $"[{_rootIndex}], {_sets}, {_actors}, {_props}";
}
