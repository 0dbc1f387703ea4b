namespace Client.Scenes;

/// <summary>The view that has made way for stages with the main camera.</summary>
sealed class BorrowedView
{
    readonly HashSet<ShowcaseMgr> _stages = [];
    _A_AdditionMainTDScene? _view;
    (float Near, float Far)? _depth;

    public void Borrow(ShowcaseMgr stage)
    {
        if (_stages.Count == 0)
            _depth = PTBCameraController.instance.controlCamera is { } camera ? (camera.Near, camera.Far) : null;
        _stages.Add(stage);
        _view = GTDSceneMain.instance.Latest ?? _view;
        GTDSceneMain.instance.enterView_None();
    }

    public void Return(ShowcaseMgr stage)
    {
        if (!_stages.Remove(stage) || _stages.Count > 0)
            return;
        var view = _view;
        _view = null;
        var views = GTDSceneMain.instance;
        // A view that names no depths of its own keeps those that the camera has.
        if (views.Current == null && PTBCameraController.instance.controlCamera is { } camera && _depth is { } depth)
            (camera.Near, camera.Far) = depth;
        // The player may be on the way to another place by now.
        if (view != null && views is { Latest: null, isEntered: true })
            _ = views.enterView(view);
    }
}
