/*
 * Animates what stands on a stage. Clip calls pass through WithSet, which hands them to the
 * current show's SetStands, so one made while the set loads runs once Fill fires that. Moves of
 * figures and camera don't wait: without a set the former complete at once and the latter are
 * dropped. putCameraAt and hideAll cut figure moves short through EndMoves.
 */
namespace Client.Scenes;

/// <summary>What moves on a stage: the clips of its set, figures from place to place, and the camera.</summary>
public sealed partial class ShowcaseMgr
{
    const float CameraSeconds = 0.5f, CameraGainSeconds = 0.1f;

    /// <summary>
    /// The latest move per figure; an entry outlasts its move, until another replaces it or
    /// EndMoves clears it.
    /// </summary>
    readonly Dictionary<SceneObject, Tween> _moves = [];

    /// <summary>These five wait for the set. Backwards a clip starts at its first second, however long it is.</summary>
    public void playTemplateAnimation(string animName, bool playForward)
    {
        Trace("playTemplateAnimation");
        WithSet($"playTemplateAnimation({animName})", set =>
        {
            // Without a clip player this is null, not false, so nothing is logged.
            if (set.templateAnimation?.Play(animName, playForward ? 1 : -1, from: playForward ? 0 : 1) == false)
                Log.Error("playTemplateAnimation里找不到动画:" + animName);
        });
    }

    public void resetTemplateAnimation(string animName)
    {
        Trace("resetTemplateAnimation");
        WithSet($"resetTemplateAnimation({animName})", set =>
        {
            if (set.templateAnimation?.Rewind(animName) == false)
                Log.Error("resetTemplateAnimation里找不到动画:" + animName);
        });
    }

    public void playTemplateAnimation_SwitchState_Enter() =>
        WithSet("playTemplateAnimation_SwitchState_Enter()", set => playTemplateAnimation(set.templateSwitchStateAnimationName, true));

    public void playTemplateAnimation_SwitchState_Quit() =>
        WithSet("playTemplateAnimation_SwitchState_Quit()", set => playTemplateAnimation(set.templateSwitchStateAnimationName, false));

    public void resetTemplateAnimation_SwitchState() =>
        WithSet("resetTemplateAnimation_SwitchState()", set => resetTemplateAnimation(set.templateSwitchStateAnimationName));

    /// <param name="onComplete">At once if the figure isn't at that place or there is no such other, and when the move is
    /// cut short.</param>
    public void moveActor(
        GActorIndex actorIndex, int moveActorPlaceholderIndex, int targetActorPlaceholderIndex, float moveTime, Action? onComplete = null)
    {
        Trace($"moveActor, {actorIndex}, {moveActorPlaceholderIndex}");
        var places = templateMono?.actorPlaceholders ?? [];
        // The figure changes parent only on arrival: during a move from 0 to 2 it is still found
        // under 0, afterwards under 2.
        if (places.ElementAtOrDefault(moveActorPlaceholderIndex)?.Object.Find(NameOf(actorIndex)) is not { } actor
            || places.ElementAtOrDefault(targetActorPlaceholderIndex) is not { } target)
        {
            onComplete?.Invoke();
            return;
        }
        // The new move is stored before the old one is killed, since killing runs a caller's
        // onComplete, which may move this figure again. In the other order that inner move would
        // be overwritten here and never killed.
        var before = _moves.GetValueOrDefault(actor);
        _moves[actor] = Tween.Move(actor.Transform, target.Position, moveTime)
            .OnComplete(() => actor.Transform.SetParent(target)).OnKill(() => onComplete?.Invoke());
        before?.Kill();
    }

    /// <summary>Glides to another camera place of the set.</summary>
    public void moveCameraTo(KVCameraController? cameraController, int index)
    {
        Trace("moveCameraTo");
        // Raw indexes are compared: with three places, 4 means place 1, yet going from 1 to 4
        // passes.
        if (cameraController?.controlCamera == null || templateMono is not { } set || index == _cameraPosIndex)
            return;
        _cameraPosIndex = index;
        if (set.getCameraPlaceholder(index) is not { Transform: var place, cameraData: var data })
            return;
        cameraController.resetStaticExtraController();
        cameraController.setCameraPosTransMoveTo(1, place.Position, CameraSeconds, CameraGainSeconds);
        cameraController.setCameraFocusTransMoveTo(1, place.Position + place.Forward, CameraSeconds, CameraGainSeconds);
        cameraController.setCameraFieldOfViewTransMoveTo(1, data.fieldOfView, CameraSeconds, CameraGainSeconds);
    }

    /// <summary>
    /// The action stays with the show that is current at the call; if that is replaced or fails
    /// before its set stands, it never runs.
    /// </summary>
    void WithSet(string operation, Action<ShowcaseTemplateMono> action)
    {
        if (_show == null)
            Log.Error(operation + "前，需要先调用putCameraAt");
        _show?.SetStands.When(() =>
        {
            if (templateMono is { } set)
                action(set);
        });
    }

    void EndMoves()
    {
        // Copied and cleared first, because killing runs callbacks that may call moveActor and add
        // entries, which must stay registered.
        var moves = _moves.Values.ToList();
        _moves.Clear();
        moves.ForEach(static move => move.Kill());
    }
}
