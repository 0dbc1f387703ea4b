/*
 * Counts the game's time on the attachment's own object and discards the attachment once lifeTime
 * is reached; a lifeTime of 0 ends it at the first update.
 */
namespace Client.Actors;

/// <summary>Ends an attachment after its time.</summary>
public sealed class KVAdditionObjTimer : Behaviour, IUpdate
{
    [NotField] public KVCreatureAdditionObj? additionObj;

    /// <summary>In seconds of the game's time.</summary>
    [NotField] public float lifeTime;

    public float aliveTime { get; private set; }

    internal static void Add(KVCreatureAdditionObj addition, float lifeTime)
    {
        var timer = addition.go!.Add<KVAdditionObjTimer>();
        timer.additionObj = addition;
        timer.lifeTime = lifeTime;
    }

    protected override void OnStart() => aliveTime = 0;

    public void Update()
    {
        aliveTime += (float)Time.Delta;
        // If this is reached again, discard finds go already null and destroys nothing more.
        if (lifeTime <= aliveTime)
            additionObj?.discard();
    }
}
