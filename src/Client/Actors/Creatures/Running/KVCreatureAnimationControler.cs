/*
 * Makes the animation sessions of one creature and keeps them until nothing of them is seen. A
 * session starts in the dictionary under its serial; removal disables it and moves it to the
 * second list, where it stays while its clips fade. checkAnimationDisableList has to be called
 * again and again to let go of those that are done.
 */
namespace Client.Actors;

/// <summary>The sessions of one creature: those that live, and those that still fade. Without an animation none is made.</summary>
public sealed class KVCreatureAnimationControler(_AKVBasicCreatureControl parent)
{
    readonly Dictionary<int, KVCreatureAnimationSession> _sessions = [];
    readonly List<KVCreatureAnimationSession> _disabled = [];
    int _serialize = 1;

    public int getAnimationSerialize() => _serialize++;
    public KVCreatureAnimationSession? getAnimationSession(int serialize) => _sessions.GetValueOrDefault(serialize);

    public KVCreatureAnimationSession? addAnimation(KVSOBaseAnimationInfo? animationInfo, float playSpeed) =>
        animationInfo == null ? null : Begin(new KVCreatureAnimationSession(parent, getAnimationSerialize(), animationInfo, playSpeed));

    public KVCreatureMoveStateAnimationSession? addMoveStateAnimation(
        _AKVBaseCharacterMoveState? moveState, KVSOBaseAnimationInfo? animationInfo, float playSpeed) =>
        moveState == null || animationInfo == null
            ? null
            : Begin(new KVCreatureMoveStateAnimationSession(moveState, getAnimationSerialize(), animationInfo, playSpeed));

    public KVCreatureActionAnimationSession? addActionAnimation(
        KVSOBaseAnimationInfo? animationInfo,
        KVBaseCreatureActionObj parentActionObj) =>
        animationInfo == null
            ? null
            : Begin(new KVCreatureActionAnimationSession(parent, getAnimationSerialize(), animationInfo, parentActionObj));

    /// <summary>
    /// Serials count up from 1, so the 0 that stands for no session matches none.
    /// </summary>
    public void removeAnimation(KVCreatureAnimationSession? session) => removeAnimation(session?.getSerialize() ?? 0);

    public void removeAnimation(int serialize)
    {
        // Taken out before its last events run, so one of them that removes the same session again
        // ends here.
        if (!_sessions.Remove(serialize, out var session))
            return;
        session.disableAnimation();
        _disabled.Add(session);
    }

    /// <summary>
    /// The check also takes faded clips out of the mixer, so without it they would stay there at no
    /// weight.
    /// </summary>
    public void checkAnimationDisableList() => _disabled.RemoveAll(static session => session.checkAnimationUseless());

    public void discard()
    {
        // Fading sessions are included, as their clips still have states in the mixer.
        foreach (var session in _sessions.Values.Concat(_disabled))
            session.discard();
        _sessions.Clear();
        _disabled.Clear();
    }

    T Begin<T>(T session) where T : KVCreatureAnimationSession
    {
        // The clips and events are set up before the session can be found by its serial.
        session.initAnimationList();
        _sessions[session.getSerialize()] = session;
        return session;
    }
}
