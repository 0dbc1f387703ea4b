using System.Numerics;

namespace Client.Scenes;

/// <summary>What the gestures do in a place of the 3D world. Those it doesn't name do nothing.</summary>
public interface _IDefaultInputDealer
{
    void onUpdate() { }
    void onPress(SceneObject? go, TouchInfo touchInfo) { }
    void onUnPress(SceneObject? go, TouchInfo touchInfo) { }
    void OnDragStart(SceneObject? go, TouchInfo touchInfo, float pressToDragTime) { }
    void OnDrag(SceneObject? go, Vector2 delta, TouchInfo touchInfo) { }
    void OnDragEnd(SceneObject? go, TouchInfo touchInfo) { }
    void OnClick(SceneObject? go, TouchInfo touchInfo) { }
    void OnScaleChg(float changeValue) { }
    void OnHold(SceneObject? go, TouchInfo touchInfo, float holdingTime) { }
    void OnEnter() { }
    void OnExit() { }
}

/// <summary>Hears the gestures first; those that it answers with true go no further.</summary>
public interface _IAddInputDealer
{
    bool onUpdate() => false;
    bool onPress(SceneObject? go, TouchInfo touchInfo) => false;
    bool onUnPress(SceneObject? go, TouchInfo touchInfo) => false;
    bool OnDragStart(SceneObject? go, TouchInfo touchInfo, float pressToDragTime) => false;
    bool OnDrag(SceneObject? go, Vector2 delta, TouchInfo touchInfo) => false;
    bool OnDragEnd(SceneObject? go, TouchInfo touchInfo) => false;
    bool OnClick(SceneObject? go, TouchInfo touchInfo) => false;

    /// <param name="changeValue">Positive as the fingers close, unlike for the other dealers.</param>
    bool OnScaleChg(float changeValue) => false;
    bool OnHold(SceneObject? go, TouchInfo touchInfo, float holdingTime) => false;
    void OnEnter() { }
    void OnExit() { }
}
