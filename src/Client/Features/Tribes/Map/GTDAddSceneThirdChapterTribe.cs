/*
 * Runs the tribe map as a scene: it makes the drag and zoom input, moves the camera, and refreshes
 * or clears the map manager as the scene is entered or left. The refresh waits for the manager's
 * base setup, and the camera position is stored on leaving so that focusToLastPoint can return to
 * it. Input may be switched before its dealer exists, as the wish is kept and applied when the
 * dealer is made.
 */
using System.Numerics;

namespace Client.Features.Tribes;

/// <summary>The map of the domains, which can be dragged and zoomed.</summary>
[View(ETDSceneType.CHAPTER_TRIBE)]
public sealed partial class GTDAddSceneThirdChapterTribe : _A_CmnLoadAdditionMainTDScene
{
    const float FocusTime = 0.15f, FocusAccTime = 0.1f;

    Vector3 _lastCameraPos;
    bool _isInputEnabled = true, _looksAtFront;

    /// <summary>Null before the map has been seen.</summary>
    public MoveAndClickInputDealer? InputDealer { get; private set; }

    public void setNeedRefreshTDCamera(bool flag) => _looksAtFront = flag;
    public void enableInput() => SetInput(true);
    public void disableInput() => SetInput(false);
    public void focusToLastPoint() => InputDealer?.setCameraPos(_lastCameraPos);

    public void focusToPoint(Transform? target, Action? onComplete)
    {
        // The callback runs even when there is nothing to move, since the map's show awaits it and
        // would otherwise stand still.
        if (target == null || InputDealer == null)
            onComplete?.Invoke();
        else
            InputDealer.SmoothMoveFocusTo(GroundBehind(target), FocusTime, FocusAccTime, onComplete);
    }

    public void focusToPointDirectly(Transform? target)
    {
        if (target != null)
            InputDealer?.setCameraPos(GroundBehind(target));
    }

    protected override _IDefaultInputDealer getSceneInputerDealer(TDSceneRefObj row) =>
        InputDealer = new StableMoveAndClickInputDealer(row, enableScale: true) { enable = _isInputEnabled };

    protected override void onSwitchEnterScene() => GTDThirdChapterTribeMgr.instance.regBaseInitDoneFunc(() =>
    {
        GTDThirdChapterTribeMgr.instance.refresh(_looksAtFront);
        PTBCameraController.instance.frameCheck();
    });

    protected override void onSwitchQuitScene()
    {
        GTDThirdChapterTribeMgr.instance.clear();
        _lastCameraPos = InputDealer?.cameraPos ?? _lastCameraPos;
    }

    void SetInput(bool isEnabled)
    {
        _isInputEnabled = isEnabled;
        InputDealer?.enable = isEnabled;
    }

    /// <summary>
    /// Follows the sight from the target to height 0, so that the target itself is looked at. At
    /// height 4 with sight (0, -0.8, 0.6) the factor is 5 and the point lies 3 further along z.
    /// Without a camera, or with a level sight, it is the target's own position.
    /// </summary>
    static Vector3 GroundBehind(Transform target) =>
        PTBCameraController.instance.controlCamera?.Transform.Forward is { Y: not 0 } sight
            ? target.Position + sight * (target.Position.Y / MathF.Abs(sight.Y))
            : target.Position;
}
