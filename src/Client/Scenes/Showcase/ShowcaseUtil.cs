namespace Client.Scenes;

public enum EShowcaseCameraType { Any, MainCamera, RTCamera }

/// <summary>
/// How windows use a stage: in a picture of its own, or with the main camera in place of the view. The arguments are those of
/// <see cref="ShowcaseMgr.putCameraAt"/>; without a stage nothing happens.
/// </summary>
public static class ShowcaseUtil
{
    static readonly Static<BorrowedView> s_view = new(static () => new());

    /// <summary>Shared by all who bring none of their own.</summary>
    public static ShowcaseInputDealer inputDealer { get; } = new();

    /// <returns>The camera's picture, which fills as the stage does; null without a stage or a camera.</returns>
    public static Texture? putRTCameraAt(
        ShowcaseMgr? mgr, RTCameraController? camera, GActorIndex? template,
        IReadOnlyList<GActorIndex?>? actorIndexList, IReadOnlyList<CommonAssetPathInfo?>? propIndexList = null, int cameraIndex = 0,
        Action<SceneObject>? templateDealer = null, Action<SceneObject, GActorIndex>? actorDealer = null,
        Action<SceneObject>? propDealer = null, Action<Camera>? cameraDealer = null, Action<bool>? onAllDone = null)
    {
        if (mgr == null || camera == null)
            return null;
        mgr.putCameraAt(
            camera, template, actorIndexList, propIndexList, cameraIndex, templateDealer, actorDealer, propDealer, cameraDealer, onAllDone);
        return camera.renderTexture;
    }

    public static Texture? putRTCameraAt(
        ShowcaseMgr? mgr, RTCameraController? camera, GActorIndex? template,
        GActorIndex? actorIndex, IReadOnlyList<CommonAssetPathInfo?>? propIndexList = null, int cameraIndex = 0,
        Action<SceneObject>? templateDealer = null, Action<SceneObject, GActorIndex>? actorDealer = null,
        Action<SceneObject>? propDealer = null, Action<Camera>? cameraDealer = null, Action<bool>? onAllDone = null) =>
        putRTCameraAt(
            mgr, camera, template, [actorIndex], propIndexList, cameraIndex,
            templateDealer, actorDealer, propDealer, cameraDealer, onAllDone);

    public static void putMainCameraAt(
        ShowcaseMgr? mgr,
        GActorIndex? template,
        IReadOnlyList<GActorIndex?>? actorIndexList,
        IReadOnlyList<CommonAssetPathInfo?>? propIndexList = null,
        int cameraIndex = 0,
        Action<SceneObject>? templateDealer = null,
        Action<SceneObject, GActorIndex>? actorDealer = null,
        Action<SceneObject>? propDealer = null,
        Action<Camera>? cameraDealer = null,
        Action<bool>? onAllDone = null,
        _IAddInputDealer? inputDealer = null)
    {
        if (mgr == null)
            return;
        s_view.Value.Borrow(mgr);
        InputListener.instance.setInputObj(GameInputListener.instance);
        GameInputListener.instance.setAdditionInputDealer(inputDealer ?? ShowcaseUtil.inputDealer);
        mgr.putCameraAt(
            PTBCameraController.instance, template, actorIndexList, propIndexList, cameraIndex,
            templateDealer, actorDealer, propDealer, cameraDealer, onAllDone);
    }

    public static void putMainCameraAt(
        ShowcaseMgr? mgr,
        GActorIndex? template,
        GActorIndex? actorIndex,
        IReadOnlyList<CommonAssetPathInfo?>? propIndexList = null,
        int cameraIndex = 0,
        Action<SceneObject>? templateDealer = null,
        Action<SceneObject, GActorIndex>? actorDealer = null,
        Action<SceneObject>? propDealer = null,
        Action<Camera>? cameraDealer = null,
        Action<bool>? onAllDone = null,
        _IAddInputDealer? inputDealer = null) =>
        putMainCameraAt(
            mgr, template, [actorIndex], propIndexList, cameraIndex, templateDealer,
            actorDealer, propDealer, cameraDealer, onAllDone, inputDealer);

    /// <summary>For what greets whoever is shown: ends once nobody is on the way any more.</summary>
    public static Task Filled(Scope life) => life.Until(static () => !ShowcaseMgr.IsFilling);

    /// <summary>Gives the stage back. After the main camera's last stage, the view that was seen before returns.</summary>
    public static void hideShowcaseMgr(ShowcaseMgr? mgr, EShowcaseCameraType cameraType)
    {
        if (mgr == null)
            return;
        if (cameraType == EShowcaseCameraType.MainCamera)
            GameInputListener.instance.setAdditionInputDealer(null);
        mgr.hideAll();
        s_view.Value.Return(mgr);
    }

    /// <summary>Two empty lists are the same only if they are one.</summary>
    public static bool isIndexListEqual<T>(IReadOnlyList<T>? indexList1, IReadOnlyList<T>? indexList2) =>
        indexList1 == indexList2 || indexList1 is { Count: > 0 } && indexList2 != null && indexList1.SequenceEqual(indexList2);

    internal static void ForgetView() => s_view.Use(new BorrowedView());
}

/// <summary>Lets things on a stage be tapped, and nothing else.</summary>
public sealed class ShowcaseInputDealer : _IAddInputDealer
{
    public bool OnClick(SceneObject? go, TouchInfo touchInfo)
    {
        go?.GetInParents<_ATDClickMono>()?.onClick();
        return true;
    }
}
