/*
 * Moves the figures of a story on and off its stage. The calls of moveStageDialogueActor form a
 * chain through _moving: each waits for the one before, has the stage show everyone, and then lets
 * the figures walk. Its waits belong to the _telling scope that was current at the call, so ending
 * that scope stops the walks. _showBgAndNpc brings on the opening cast, and OnMove makes the later
 * moves while the typing of the sentence is held.
 */
using System.Numerics;

namespace Client.Features.Dialogues;

// How the figures of a story come and go.
partial class GGUIWndStageDialogue
{
    const float TurnTime = 0.2f;

    /// <summary>
    /// Filled by the stage as it shows the figures, and read by Walk to find the object to turn.
    /// </summary>
    readonly Dictionary<GActorIndex, SceneObject> _figures = [];

    /// <summary>Walks follow each other, also where the player taps faster than they go.</summary>
    Task _moving = Task.CompletedTask;

    /// <summary>Those who leave walk first, then those who come.</summary>
    public Task moveStageDialogueActor(List<StageDialogueActor> actors, CommonAssetPathInfo? propAsset)
    {
        var before = _moving;
        // Kept from the time of the call, because a reset may put a new scope in _telling while
        // this walk still waits for its turn.
        var telling = _telling;
        return _moving = Move();

        async Task Move()
        {
            await telling.Of(before);
            // One slot for each stance, with the number of the stance as its index, so these
            // numbers must stay below the count of stances. If two actors have the same stance,
            // the later one takes the slot.
            var places = new GActorIndex?[Enum.GetValues<EStageDialogueStanceEnum>().Length];
            var isChanged = propAsset != BgAssetNow;
            // Those who leave get a slot as well, since they must stand on the stage to walk off
            // it.
            foreach (var actor in actors.Where(static one => one.isEnter || one.isQuit || one.isActorPresent()))
            {
                places[(int)actor.getActorStanceNow()] = actor.actor;
                isChanged |= actor.isActorBreak() | actor.isEnter | actor.isQuit;
            }
            // With the same backdrop and nobody coming, leaving or breaking, the stage isn't shown
            // anew and the chain goes on at once.
            if (!isChanged || Stage == null)
                return;
            _setBgAssetNow(propAsset);
            // The walks must wait for onAllDone, because _figures is only complete by then.
            await Until(done =>
                Stage.showWnd(
                    null,
                    places,
                    propAsset == null ? null : [propAsset],
                    onActorDone: (figure, index) => _figures[index] = figure,
                    onAllDone: done));
            // ConvertAll starts all the walks at once, so those who leave go together. Arguments
            // are evaluated from left to right, so the stance to start from is read before
            // actorGoBack gives the one to end at.
            await Task.WhenAll(
                actors.FindAll(static one => one.isQuit).ConvertAll(one => Walk(one.actor, one.getActorStanceNow(), one.actorGoBack())));
            await Task.WhenAll(
                actors.FindAll(static one => one.isEnter).ConvertAll(one => Walk(one.actor, one.getActorStanceNow(), one.actorEnter())));
        }

        async Task Walk(GActorIndex actor, EStageDialogueStanceEnum from, EStageDialogueStanceEnum to)
        {
            // Null if the stage has handed over no such figure. Pose then does nothing, but the
            // stage is still asked to move the actor.
            var figure = _figures.GetValueOrDefault(actor);
            // A walk from stance 0 to 1 faces 90 degrees, one from 1 to 0 faces -90.
            Pose(figure, "walk", to > from ? 90 : -90);
            await Until(done => Stage!.moveActor(actor, (int)from, (int)to, wnd.moveTime, done));
            Pose(figure, "Start", null);
        }

        async Task Until(Action<Action> begin)
        {
            // TrySetResult lets the stage report more than once without an error.
            var done = new TaskCompletionSource();
            begin(() => done.TrySetResult());
            await telling.Of(done.Task);
            // A stage that is taken down says that it is done too.
            telling.Token.ThrowIfCancellationRequested();
        }
    }

    protected override void _showBgAndNpc(List<GActorIndex> actorIndexList, CommonAssetPathInfo? propAsset, Action? onAllDone) =>
        _telling.Run(async () =>
        {
            var cast = StageDialogueActorMgr.instance;
            var telling = _telling;
            // The cast is changed only after the walks under way, since a waiting walk reads the
            // stances of its actors when its turn comes.
            await telling.Of(_moving);
            // One figure comes from the right to the centre, two come from either side. With an
            // empty list the cast stays as it is and the backdrop may still change. With three or
            // more nothing is moved, yet onAllDone follows.
            if (actorIndexList is [var only])
                cast.setStageDialogueActorMove(
                    only, EStageDialogueStanceEnum.OUTRIGHT, EStageDialogueStanceEnum.OUTRIGHT, EStageDialogueStanceEnum.CENTER);
            else if (actorIndexList is [var left, var right])
            {
                cast.setStageDialogueActorMove(
                    left, EStageDialogueStanceEnum.OUTLEFT, EStageDialogueStanceEnum.OUTLEFT, EStageDialogueStanceEnum.LEFT);
                cast.setStageDialogueActorMove(
                    right, EStageDialogueStanceEnum.OUTRIGHT, EStageDialogueStanceEnum.OUTRIGHT, EStageDialogueStanceEnum.RIGHT);
            }
            if (actorIndexList.Count < 3)
                await moveStageDialogueActor(cast.StageDialogueActorList, propAsset);
            if (!telling.IsEnded)
                onAllDone?.Invoke();
        });

    /// <param name="heading">In degrees; without one it faces as its place does.</param>
    void Pose(SceneObject? figure, string move, float? heading)
    {
        if (!figure.Exists())
            return;
        figure.Get<ShowcaseActorMono>()?.actorAnimator?.CrossFade(move, TurnTime);
        var place = figure.Transform.Parent!.Rotation;
        // The heading is meant in the world, but the figure turns within its place, so the
        // rotation of the place is taken off first. In a place that is itself turned by 90
        // degrees, a heading of 90 leaves no turn.
        var turn = heading is { } degrees
            ? Quaternion.Inverse(place) * Quaternion.CreateFromYawPitchRoll(float.DegreesToRadians(degrees), 0, 0)
            : Quaternion.Identity;
        Tween.Turn(figure.Transform, turn, TurnTime).In(_telling);
    }

    /// <summary>
    /// Passing the present backdrop keeps it as it is. The wait belongs to the sentence, so it ends
    /// when the sentence is left behind.
    /// </summary>
    void OnMove(List<StageDialogueActor> actors) =>
        _telling.Run(() => PauseFor(sentence => sentence.Of(moveStageDialogueActor(actors, BgAssetNow))));
}
