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
        monoTdShow.showWnd(
            consortInfo.consortRefObj.td_show, consortInfo.consortRefObj.bg_prefab, onActorDone: actorDone, onAllDone: actionDone);
    }

    public Camera? getCamera() => Consort == null ? null : monoTdShow.getCamera();

    /// <summary>Where a place of the figure is seen; null while they aren't there.</summary>
    public Vector3? Find(long consortId, EConsortObjectPosType place) =>
        Consort?.id == consortId
        && getCamera() is { } camera
        && ConsortObjectPosMgr.instance.getUIPosByID(consortId, place, camera, Picture) is var at
        && at != Vector3.Zero
            ? at
            : null;

    protected override void _onHideWndQX() => Consort = null;
    protected override void _doQuitNode() { }
}
