/*
 * Makes loaded actors and lets time pass for them, so that a test can give an order, run some
 * frames and ask for the result. Make waits with Until, which runs frames until its condition
 * holds, and enters the actor in the list that Fight updates. MoveOf reads the move from what the
 * model shows, not from the state of the actor.
 */
using Engine;
using Protocol;
using Tables;

namespace Tests;

/// <summary>Base of the tests of actors, with the models that the game has packed.</summary>
public abstract class ActorTest : PumpTest
{
    /// <summary>
    /// A disposed actor stays here and goes on being updated.
    /// </summary>
    readonly List<QXActor> _actors = [];

    protected static GActorIndex Index(int main, int sub = 1) => new() { mainId = main, subId = sub };

    protected QXActor Make(EModelType type = EModelType.MODEL_3D_GPUSKIN, GActorIndex? index = null)
    {
        var actor = new QXActor(
            7,
            type,
            index
                ?? Index(
                    type switch
                    {
                        EModelType.MODEL_2D => 1003,
                        EModelType.MODEL_3D => 1001,
                        _ => 1000,
                    }),
            100,
            2,
            1,
            0.5f);
        Until(() => actor.isLoaded);
        actor.SetMoveSpeed(5);
        _actors.Add(actor);
        return actor;
    }

    protected void Until(Func<bool> isMet)
    {
        var loop = new FrameLoop();
        for (var patience = new Patience(); !isMet(); loop.RunFrame())
            patience.Check();
    }

    /// <summary>Lets frames pass as a battle does.</summary>
    protected void Fight(double seconds)
    {
        for (var i = 0; i < Math.Round(seconds * 60); i++)
        {
            _actors.ForEach(static actor => actor.update(1 / 60f));
            _actors.ForEach(static actor => actor.lateUpdate(1 / 60f));
            Frames();
        }
    }

    /// <summary>The name of the move that is seen.</summary>
    protected static string MoveOf(QXActor actor)
    {
        var model = actor.getModelTransform()!.Object;
        // Without exactly one figure the model is taken for a flat one: a sprite named run1_03
        // gives run1, and without its last character run.
        if (model.GetInChildren<Figure>() is not [{ Current.Frame: var frame } figure])
            return model.FindInChildren("body")!.Get<Billboard>()!.Sprite!.Name.Split('_')[0][..^1];
        // This needs clips in rising order of their first frames: the last that starts at or
        // before the frame is the one shown.
        return figure.Rig!.Clips.Last(clip => clip.FirstFrame <= frame).Clip.Name;
    }
}
