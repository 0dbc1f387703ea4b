/*
 * Adds and removes handlers for clicks, presses, holds, drags and hovering on scene objects at run
 * time. Each pair of methods picks an event on one of four listener components, and Listen puts
 * that component on the object if it is missing. Press, enter, exit, down and up share one pointer
 * listener, while clicks, holds and drags have one each. A handler is found again by delegate
 * equality, so the caller must remove it with the same method and target it was added with.
 */
using System.Numerics;

namespace Client.UI;

/// <summary>
/// Lets things of windows hear the player that no declaration names, such as those made while the window is open. What
/// is added twice is called twice, and taken away once at a time.
/// </summary>
public static partial class KVCNVCommon
{
    /// <param name="triggerEventAgain">What lies around it hears the click too.</param>
    /// <param name="oneClickPerFrame">Not after another click of the same frame. The last call on an object decides both.</param>
    public static void combineBtnClick(SceneObject? target, Action handler, bool triggerEventAgain = false, bool oneClickPerFrame = true) =>
        Listen<KVCNVEventTriggerListener>(target, listener =>
        {
            // Both settings belong to the listener, not to the handler, so they also change how
            // handlers added earlier are called.
            listener.PassesOn = triggerEventAgain;
            listener.IsOnePerFrame = oneClickPerFrame;
            listener.Clicked += handler;
        });

    public static void uncombineBtnClick(SceneObject? target, Action handler)
    {
        // Looks for a listener without adding one, since an object that has none has nothing to
        // remove.
        if (target?.Get<KVCNVEventTriggerListener>() is not { } listener)
            return;
        // Both settings go back to the listener's defaults, also when other click handlers remain
        // on it.
        listener.PassesOn = false;
        listener.IsOnePerFrame = true;
        // Removing a handler that was never added does nothing. A lambda written anew at this call
        // is a different delegate, so keep the one that was added.
        listener.Clicked -= handler;
    }

    /// <param name="handler">Told whether it is pressed now.</param>
    /// <param name="triggerEventAgain">What lies around it hears press and release too.</param>
    public static void combineBtnPress(SceneObject? target, Action<bool, PointerEvent> handler, bool triggerEventAgain = false) =>
        Point(target, listener =>
        {
            // Kept apart from the setting for clicks, which lives on another component. It holds
            // for the whole pointer listener, so it also decides whether presses heard through
            // combinePointerDown are passed on.
            listener.PassesOn = triggerEventAgain;
            listener.PressChanged += handler;
        });

    public static void uncombineBtnPress(SceneObject? target, Action<bool, PointerEvent> handler) => Point(target, listener =>
    {
        listener.PassesOn = false;
        listener.PressChanged -= handler;
    });

    /// <summary>
    /// Held carries no pointer, so the handler learns only that the hold happened. A click whose
    /// pointer is marked as held is ignored by KVCNVEventTriggerListener, so one gesture doesn't
    /// run both handlers.
    /// </summary>
    public static void combineBtnLongPress(SceneObject? target, Action handler) =>
        Listen<KVCNVEventHoldListener>(target, listener => listener.Held += handler);
    public static void uncombineBtnLongPress(SceneObject? target, Action handler) =>
        Listen<KVCNVEventHoldListener>(target, listener => listener.Held -= handler);

    public static void combineBeginDrag(SceneObject? target, Action<PointerEvent> handler) =>
        Drag(target, listener => listener.Began += handler);
    public static void uncombineBeginDrag(SceneObject? target, Action<PointerEvent> handler) =>
        Drag(target, listener => listener.Began -= handler);
    public static void combineDrag(SceneObject? target, Action<PointerEvent> handler) =>
        Drag(target, listener => listener.Dragged += handler);
    public static void uncombineDrag(SceneObject? target, Action<PointerEvent> handler) =>
        Drag(target, listener => listener.Dragged -= handler);
    /// <summary>
    /// Moved is raised right after Dragged in the same drag step and carries only the pointer's
    /// Delta. On one object, handlers from combineDrag therefore run before these.
    /// </summary>
    public static void combineMove(SceneObject? target, Action<Vector2> handler) => Drag(target, listener => listener.Moved += handler);
    public static void uncombineMove(SceneObject? target, Action<Vector2> handler) => Drag(target, listener => listener.Moved -= handler);
    public static void combineEndDrag(SceneObject? target, Action<PointerEvent> handler) =>
        Drag(target, listener => listener.Ended += handler);
    public static void uncombineEndDrag(SceneObject? target, Action<PointerEvent> handler) =>
        Drag(target, listener => listener.Ended -= handler);

    public static void combinePointerEnter(SceneObject? target, Action<PointerEvent> handler) =>
        Point(target, listener => listener.Entered += handler);
    public static void uncombinePointerEnter(SceneObject? target, Action<PointerEvent> handler) =>
        Point(target, listener => listener.Entered -= handler);
    public static void combinePointerExit(SceneObject? target, Action<PointerEvent> handler) =>
        Point(target, listener => listener.Exited += handler);
    public static void uncombinePointerExit(SceneObject? target, Action<PointerEvent> handler) =>
        Point(target, listener => listener.Exited -= handler);
    /// <summary>
    /// Pressed is raised before PressChanged, so these handlers run before those from
    /// combineBtnPress on the same object. Release keeps the same order.
    /// </summary>
    public static void combinePointerDown(SceneObject? target, Action<PointerEvent> handler) =>
        Point(target, listener => listener.Pressed += handler);
    public static void uncombinePointerDown(SceneObject? target, Action<PointerEvent> handler) =>
        Point(target, listener => listener.Pressed -= handler);
    public static void combinePointerUp(SceneObject? target, Action<PointerEvent> handler) =>
        Point(target, listener => listener.Released += handler);
    public static void uncombinePointerUp(SceneObject? target, Action<PointerEvent> handler) =>
        Point(target, listener => listener.Released -= handler);

    /// <summary>
    /// Point and Drag only fix the listener type, so that the compiler can infer it for the lambdas
    /// above.
    /// </summary>
    static void Point(SceneObject? target, Action<KVCNVEventPointerListener> change) => Listen(target, change);
    static void Drag(SceneObject? target, Action<KVCNVEventDragListener> change) => Listen(target, change);

    /// <summary>
    /// Where the target is null or no longer exists, the change is never run. Adding and removing
    /// rely on AddMissingComponent giving the same listener for the same object, or a handler could
    /// not be found again.
    /// </summary>
    static void Listen<T>(SceneObject? target, Action<T> change) where T : Behaviour, new()
    {
        if (target.Exists())
            change(target.AddMissingComponent<T>());
    }
}
