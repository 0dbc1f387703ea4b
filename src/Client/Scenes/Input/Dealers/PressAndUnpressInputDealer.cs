/*
 * Passes press, drag start and release on to the _ATDPressDragStartMono that GetInParents finds
 * for the object, after the base dealer has had the gesture.
 */
namespace Client.Scenes;

/// <summary>Also tells things that a finger is on them.</summary>
public sealed class PressAndUnpressInputDealer(TDSceneRefObj? sceneRef, bool enableScale) : MoveAndClickInputDealer(sceneRef, enableScale)
{
    _ATDPressDragStartMono? _pressed;

    public override void onPress(SceneObject? go, TouchInfo touchInfo)
    {
        base.onPress(go, touchInfo);
        // Ends what an earlier press left in _pressed before the new one is looked up; a null go
        // leaves _pressed null.
        LetGo();
        _pressed = Find(go);
        _pressed?.onPress();
    }

    public override void onUnPress(SceneObject? go, TouchInfo touchInfo)
    {
        base.onUnPress(go, touchInfo);
        Find(go)?.onUnPress();
    }

    public override void OnDragStart(SceneObject? go, TouchInfo touchInfo, float pressToDragTime)
    {
        base.OnDragStart(go, touchInfo, pressToDragTime);
        Find(go)?.onDragStart();
    }

    public override void OnExit()
    {
        // A dealer that was replaced hears no later release, so _pressed gets its onUnPress here.
        LetGo();
        base.OnExit();
    }

    void LetGo()
    {
        if (_pressed.Exists())
            _pressed.onUnPress();
        _pressed = null;
    }

    static _ATDPressDragStartMono? Find(SceneObject? go) => go?.GetInParents<_ATDPressDragStartMono>();
}
