namespace Client.UI;

/// <summary>
/// Shows figures on a stage, which it holds until it or its window is hidden: ask again each time the window shows. Every
/// <c>onAllDone</c> comes once, also when there is nothing to show.
/// </summary>
[Window]
public sealed partial class GGUIWndCommonBodyTdShow : _A_GGUI_SubWnd<GGUIMonoCommonBodyTdShow>
{
    BorrowedStage _stage = null!;
    bool _pauseBlur;

    public ShowcaseMgr showcaseMgr => _stage.Stage;
    public RTCameraController rtCameraController => _stage.Camera;
    public bool isUseRenderTexSetting => _stage.Size != null;

    /// <summary>Kept for an owner that draws it behind the figures; this control doesn't.</summary>
    public GTextureIndex? bgTexture { get; private set; }

    public Camera? getCamera() => showcaseMgr.useCamera;

    /// <summary>A player, by the rows of the fashion and the face.</summary>
    public void showWnd(long fashionId, long faceId, Action? onAllDone = null) =>
        showWnd(
            GRefdataCoreMgr.instance.playerFashionRefCore.getRef(fashionId),
            GRefdataCoreMgr.instance.playerChooseActorRefCore.getRef(faceId),
            onAllDone);

    public void showWnd(PlayerFashionRefObj? fashionRef, PlayerChooseActorRefObj? faceRef, Action? onAllDone = null)
    {
        if (getGameObj() == null)
            Log.Error("wnd不存在");
        if (fashionRef == null || faceRef == null)
        {
            onAllDone?.Invoke();
            return;
        }
        var figure = new PlayerFigure(fashionRef, faceRef);
        showWnd(null, figure.Actors, onActorDone: figure.Take, onAllDone: onAllDone);
    }

    /// <summary>Loads a player and the place for a window that is to show them later, so that both are there at once.</summary>
    public void Prepare(long fashionId, long faceId)
    {
        var tables = GRefdataCoreMgr.instance;
        if (tables.playerFashionRefCore.getRef(fashionId) is not { } fashion
            || tables.playerChooseActorRefCore.getRef(faceId) is not { } face)
            return;
        Prepare(new PlayerFigure(fashion, face).Actors);
    }

    /// <summary>The same for anybody.</summary>
    public void Prepare(IReadOnlyList<GActorIndex?> actors)
    {
        var stage = ShowcaseMgr.getAvailableInstance();
        stage.putCameraAt(null, wnd.td_show_stage, actors, onAllDone: _ => stage.hideAll());
    }

    public void showWnd(CommonAssetPathInfo? propAsset, Action? onAllDone = null) =>
        showWnd(null, null, ListOf(propAsset), onAllDone: onAllDone);

    public void showWnd(
        GActorIndex? actorIndex, CommonAssetPathInfo? propAsset = null, _IAddInputDealer? inputDealer = null,
        Action<SceneObject>? templateDealer = null, Action<SceneObject, GActorIndex>? onActorDone = null, Action? onAllDone = null) =>
        showWnd(null, ListOf(actorIndex), ListOf(propAsset), inputDealer, templateDealer, onActorDone, onAllDone);

    public void showWnd(IReadOnlyList<GActorIndex?> actorIndexList, CommonAssetPathInfo? propAsset, Action? onAllDone = null) =>
        showWnd(null, actorIndexList, ListOf(propAsset), onAllDone: onAllDone);

    public void showWnd(
        IReadOnlyList<GActorIndex?> actorIndexList, IReadOnlyList<CommonAssetPathInfo?>? propAssetList = null, Action? onAllDone = null) =>
        showWnd(null, actorIndexList, propAssetList, onAllDone: onAllDone);

    public void showWndByMonoConfig() => showWnd(wnd.td_show_stage, wnd.actor_list, wnd.prop_list);

    /// <summary>What isn't named is as the template says.</summary>
    /// <param name="inputDealer">With the main camera it takes the touches, instead of the one that lets figures be tapped.</param>
    public void showWnd(
        GActorIndex? templateIndex,
        IReadOnlyList<GActorIndex?>? actorIndexList,
        IReadOnlyList<CommonAssetPathInfo?>? propAssetList = null,
        _IAddInputDealer? inputDealer = null,
        Action<SceneObject>? templateDealer = null,
        Action<SceneObject, GActorIndex>? onActorDone = null,
        Action? onAllDone = null)
    {
        if (getGameObj() == null)
        {
            onAllDone?.Invoke();
            return;
        }
        _ = showWnd();
        _stage.Show(
            templateIndex.isValid() ? templateIndex : wnd.td_show_stage, actorIndexList ?? wnd.actor_list,
            wnd.isShowProp ? propAssetList ?? wnd.prop_list : null, wnd.camera_index, Done, onActorDone, templateDealer, inputDealer);

        void Done(bool isComplete)
        {
            if (isComplete && _pauseBlur)
            {
                _pauseBlur = false;
                _stage.HeldCamera?.pauseBlur();
            }
            onAllDone?.Invoke();
        }
    }

    public void playEnterAnimation() => showcaseMgr.playTemplateAnimation_SwitchState_Enter();
    public void playQuitAnimation() => showcaseMgr.playTemplateAnimation_SwitchState_Quit();

    public void moveActor(
        GActorIndex actorIndex, int moveActorPlaceholderIndex,
        int targetActorPlaceholderIndex, float moveTime, Action? onComplete = null) =>
        showcaseMgr.moveActor(actorIndex, moveActorPlaceholderIndex, targetActorPlaceholderIndex, moveTime, onComplete);

    /// <summary>Makes the picture soft, if it has a camera of its own.</summary>
    public void enableBlur(float blurSpreadSize, int blurInterations, int downSampleNum)
    {
        if (getGameObj() == null || wnd.cameraType != EShowcaseCameraType.RTCamera)
            return;
        _pauseBlur = false;
        rtCameraController.enableBlur(blurSpreadSize, blurInterations, downSampleNum);
        _stage.ShowPicture();
    }

    /// <summary>The same, and the picture stands still once the next show is complete.</summary>
    public void enableBlurOnce(float blurSpreadSize, int blurInterations, int downSampleNum)
    {
        enableBlur(blurSpreadSize, blurInterations, downSampleNum);
        _pauseBlur = true;
    }

    public void disableBlur()
    {
        _stage.HeldCamera?.disableBlur();
        _stage.ShowPicture();
    }

    /// <summary>Sets the picture's size for the next camera, until that is hidden. Without this it is as fine as its frame needs.</summary>
    public void setRenderTextureSetting(RenderTextureDescriptor descriptor) => _stage.Size = descriptor;

    public void setBgTexture(GTextureIndex? index) => bgTexture = index ?? bgTexture;

    protected override void _onWndInitDone()
    {
        _stage = new BorrowedStage(wnd.cameraType, wnd.imageBodyAndBG);
        if (wnd.cameraType == EShowcaseCameraType.MainCamera)
            KVCNVCommon.setGameObjDisable(wnd.imageBodyAndBG);
        else if (wnd.cameraType == EShowcaseCameraType.RTCamera && wnd.imageBodyAndBG == null)
            Log.Error("GGUIMonoCommonBodyTdShow的cameraType为RTCamera，但是imageBodyAndBG为空，请检查");
    }

    protected override void _onHideWnd() => _stage.GiveBack();

    // It may have been filled for a window that was never shown.
    protected override void _onDiscard() => _stage.GiveBack();

    static T[]? ListOf<T>(T? one) where T : class => one == null ? null : [one];
}
