namespace Client.Scenes;

/// <summary>
/// The 3D world of the game itself, with its places. Each feature adds the way to its own, here or as the
/// <see cref="PageAttribute.View"/> of a page.
/// </summary>
public sealed partial class GTDSceneMain() : _AKVBasicScene(TypeId)
{
    public const int TypeId = _A_TDScene.TypeId;

    readonly Switcher<_A_AdditionMainTDScene> _views = new();

    public static GTDSceneMain instance => PTBSingleton<GTDSceneMain>.instance;

    /// <summary>The place that is seen.</summary>
    public _A_AdditionMainTDScene? Current => _views.Current;

    /// <summary>The place that was asked for last; it may still be on its way.</summary>
    public _A_AdditionMainTDScene? Latest => _views.Latest;

    /// <summary>Ends once the place is seen; with false if it can't be had, or a later request took over.</summary>
    public async Task<bool> enterView(_A_AdditionMainTDScene view)
    {
        var request = Ask(view);
        await request.Loaded;
        return request.Show();
    }

    public Task<bool> enterView_City() => enterView(GTDAddSceneCity.instance);
    public Task<bool> enterView_InsideCity() => enterView(GTDAddSceneInsideCity.instance);

    /// <summary>Without one all stays as it is.</summary>
    public Task<bool> enterView_CustomView(GTDAddSceneCustom? additionScene) =>
        additionScene == null ? Task.FromResult(false) : enterView(additionScene);

    /// <summary>No place is seen; they stay loaded.</summary>
    public Task enterView_None()
    {
        Debug.Trace($"[TD_SCENE] enterView_None , {_views.Requests}");
        return _views.Switch(null);
    }

    /// <summary>It is seen, or was asked for last.</summary>
    public bool isCurAdditionTDScene(_A_AdditionMainTDScene? scene) => scene != null && (scene == Current || scene == _views.Latest);

    /// <summary>Gets a place ready, to be shown together with something else.</summary>
    public Switcher<_A_AdditionMainTDScene>.Request Ask(_A_AdditionMainTDScene view)
    {
        enterScene();
        var request = _views.Ask(view);
        Debug.Trace($"[TD_SCENE]_showAndHideOtherAddScene({view}), {request.Number}");
        return request;
    }

    protected override void _onEnterScene() => setSceneInited();
    protected override void _onQuitScene() => _views.Clear();
}
