using System.Numerics;

namespace Client.Features.Consorts;

[Binding("gui/game_gui.qpk", "win_consort_body_show")]
public sealed class GGUIMonoConsortBodyShow : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoCommonBodyTdShow monoTdShow;
}

/// <summary>One consort in their room, behind whichever screen has asked last.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndConsortBodyShow : _A_GGUI_Wnd<GGUIMonoConsortBodyShow>
{
    [Part] GGUIWndCommonBodyTdShow monoTdShow;

    /// <summary>Null while it is hidden.</summary>
    public ConsortInfo? Consort { get; private set; }

    UIRect Picture => wnd.monoTdShow.Rect;

    /// <summary>Shows the window too.</summary>
    public void setInfo(ConsortInfo? consortInfo, Action<SceneObject, GActorIndex>? actorDone = null, Action? actionDone = null)
    {
        if (consortInfo == null || !isLoaded)
        {
            actionDone?.Invoke();
            return;
        }
        _ = showWnd();
        Consort = consortInfo;
        monoTdShow.showWnd(consortInfo.consortRefObj.td_show, consortInfo.consortRefObj.bg_prefab, onActorDone: actorDone, onAllDone: actionDone);
    }

    public Camera? getCamera() => Consort == null ? null : monoTdShow.getCamera();

    /// <summary>Where a place of the figure is seen; null while they aren't there.</summary>
    public Vector3? Find(long consortId, EConsortObjectPosType place) =>
        Consort?.id == consortId && getCamera() is { } camera && ConsortObjectPosMgr.instance.getUIPosByID(consortId, place, camera, Picture) is var at && at != Vector3.Zero
            ? at : null;

    protected override void _onWndInitDoneQX() => Picture.Object.Add<Touches>().Touched = Touch;
    protected override void _onHideWndQX() => Consort = null;
    protected override void _doQuitNode() { }

    void Touch(Vector2 pixels)
    {
        var area = Picture.LocalRect;
        if (getCamera() is { } camera && Rays.Cast(camera.ViewportRay((Picture.FromScreen(pixels) - area.Min) / area.Size), out var hit, distance: camera.Far))
            hit.Object.GetInParents<_ATDClickMono>()?.onClick();
    }

    /// <summary>The figure is only a picture here, which the world's input never meets.</summary>
    sealed class Touches : Behaviour, IPointerClick
    {
        public Action<Vector2>? Touched { get; set; }

        void IPointerClick.OnClick(PointerEvent pointer) => Touched?.Invoke(pointer.Position);
    }
}
