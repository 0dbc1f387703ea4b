/*
 * Keeps one slot's hero and the moment his training ends. The server sends the seconds left, and
 * update turns them into an end time, from which RemainSec and State are worked out at each call.
 * No event tells of the end, so callers have to ask again.
 */
namespace Client.Features.Heroes;

/// <summary>A place in the training yard. Its time runs on the wall clock.</summary>
public sealed class TrainSlot
{
    long _endSec;

    public TrainSlot(Common_TrainSlot slot)
    {
        slotId = slot.slotId;
        update(slot);
    }

    /// <summary>Counted from 1.</summary>
    public int slotId { get; }

    public long heroId { get; private set; }
    public HeroRefObj? heroRef { get; private set; }
    public int RemainSec => (int)Math.Max(0, _endSec - KVCommon.getNowTimeSec());

    public ETrainButtonState State
    {
        get
        {
            // Asked first, because an empty slot with no time left would otherwise pass for
            // finished.
            if (heroId < 1)
                return ETrainButtonState.empty;
            return RemainSec > 0 ? ETrainButtonState.training : ETrainButtonState.finished;
        }
    }

    public void update(Common_TrainSlot slot)
    {
        heroRef = GRefdataCoreMgr.instance.heroRefCore.getRef(slot.heroId);
        heroId = slot.heroId;
        // At second 1000 with 90 left, the end is 1090. At 1030 RemainSec gives 60, and from 1090
        // on 0.
        _endSec = (long)KVCommon.getNowTimeSec() + slot.remainSec;
    }
}

public enum ETrainButtonState { empty, training, finished }
