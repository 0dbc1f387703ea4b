/*
 * Holds the figures on stage and turns requests to bring or remove one into wishes on their
 * StageDialogueActor objects. A request changes goals only; the place itself changes in actorEnter
 * and actorGoBack, which nothing here calls. The first request of a frame raises
 * onReadyStageDialogueActor at once, and the next update hands the whole list to
 * onMoveStageDialogueActor.
 */
using static Client.Features.Dialogues.EStageDialogueStanceEnum;

namespace Client.Features.Dialogues;

/// <summary>The figures of the story that is played. The moves of one frame reach the window together.</summary>
public sealed class StageDialogueActorMgr : PTBSingleton<StageDialogueActorMgr>
{
    bool _isAnnounced;

    /// <summary>Somebody is about to move; the moves follow in the next frame.</summary>
    public event Action? onReadyStageDialogueActor;
    public event Action<List<StageDialogueActor>>? onMoveStageDialogueActor;

    public List<StageDialogueActor> StageDialogueActorList { get; private set; } = [];

    static StageDialogueActorLocalSave Save => AccountSettingMgr.instance.stageDialogueActorLocalSave;

    public void clear()
    {
        // A new list, not Clear, so that one already handed to a listener keeps its figures.
        StageDialogueActorList = [];
        _isAnnounced = false;
    }
    /// <summary>
    /// Without a readable save the present list stays, so clear has to come first where a story
    /// must start empty.
    /// </summary>
    public void init(long stageDialogueId) =>
        StageDialogueActorList = Save.getStageDialogueActorInfo(stageDialogueId)?.stageDialogueActors ?? StageDialogueActorList;
    public void saveLocal(long stageDialogueId) => Save.localStageDialogueActorSaveInfo(stageDialogueId, StageDialogueActorList);
    public StageDialogueActor? getStageDialogueActor(GActorIndex actor) => StageDialogueActorList.Find(one => one.actor.Equals(actor));

    public void moveStageDialogueActorCenter(GActorIndex actor) => Bring(actor, OUTRIGHT, CENTER);
    public void moveStageDialogueActorLeft(GActorIndex actor) => Bring(actor, OUTLEFT, LEFT);
    public void moveStageDialogueActorRight(GActorIndex actor) => Bring(actor, OUTRIGHT, RIGHT);

    public void quitStageDialogueActor(GActorIndex actor)
    {
        // Who already stands at its exit place gets no wish, but the announcement below still goes
        // out.
        if (getStageDialogueActor(actor) is { } known && known.getActorStanceNow() != known.getActorStanceOut())
            known.setBack();
        showStageDialogueActor();
    }

    /// <summary>Who stands in the middle makes way. The first two places count only for a newcomer.</summary>
    public void setStageDialogueActorMove(
        GActorIndex actor, EStageDialogueStanceEnum now, EStageDialogueStanceEnum off, EStageDialogueStanceEnum go)
    {
        var mover = getStageDialogueActor(actor);
        // For a newcomer this compares null with a place, which is false, so only a known figure
        // already at its goal stops here.
        if (mover?.getActorStanceNow() == go)
            return;
        // With A in the middle, bringing B to the left sends A to the right, while bringing B to
        // the middle sends A off stage. If the mover itself stands in the middle it gets such a
        // wish too, which setEnter(go) below replaces.
        foreach (var other in StageDialogueActorList.Where(static one => one.getActorStanceNow() == CENTER && !one.isEnter && !one.isQuit))
            if (go == CENTER)
                other.setBack();
            else if (go is LEFT or RIGHT)
                other.setEnter(go == LEFT ? RIGHT : LEFT);
        if (mover == null)
        {
            mover = new(actor, now, off);
            StageDialogueActorList.Add(mover);
        }
        mover.setEnter(go);
    }

    void Bring(GActorIndex actor, EStageDialogueStanceEnum side, EStageDialogueStanceEnum go)
    {
        showStageDialogueActor();
        setStageDialogueActorMove(actor, side, side, go);
    }

    void showStageDialogueActor()
    {
        if (_isAnnounced)
            return;
        // Set before the event, so that a listener who asks for another move doesn't announce it
        // twice.
        _isAnnounced = true;
        onReadyStageDialogueActor?.Invoke();
        QXTask.doInNextUpdate(() =>
        {
            // Reset before the event, so that moves requested by a listener get a round of their
            // own in the next update.
            _isAnnounced = false;
            onMoveStageDialogueActor?.Invoke(StageDialogueActorList);
        });
    }
}
