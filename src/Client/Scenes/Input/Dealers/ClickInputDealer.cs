using System.Numerics;

namespace Client.Scenes;

/// <summary>Base of those that leave the camera where the place has put it.</summary>
public abstract class StillCameraInputDealer(TDSceneRefObj? tdSceneRef)
{
    public void OnEnter() => PTBCameraController.instance.TakeOver(tdSceneRef?.camera_setting);
}

/// <summary>Hands taps to what they hit.</summary>
public sealed class ClickInputDealer(TDSceneRefObj? tdSceneRef) : StillCameraInputDealer(tdSceneRef), _IDefaultInputDealer
{
    public void OnClick(SceneObject? go, TouchInfo touchInfo) => go?.GetInParents<_ATDClickMono>()?.onClick();
}

/// <summary>Hands drags to what they began on.</summary>
public sealed class DragInputDealer(TDSceneRefObj? tdSceneRef) : StillCameraInputDealer(tdSceneRef), _IDefaultInputDealer
{
    public void OnDragStart(SceneObject? go, TouchInfo touchInfo, float pressToDragTime) =>
        Find(go)?.OnDragStart(go, touchInfo, pressToDragTime);
    public void OnDrag(SceneObject? go, Vector2 delta, TouchInfo touchInfo) => Find(go)?.OnDrag(go, delta, touchInfo);
    public void OnDragEnd(SceneObject? go, TouchInfo touchInfo) => Find(go)?.OnDragEnd(go, touchInfo);

    static _ATDDragMono? Find(SceneObject? go) => go?.GetInParents<_ATDDragMono>();
}
