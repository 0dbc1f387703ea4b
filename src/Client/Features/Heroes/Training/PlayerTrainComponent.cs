/*
 * Holds the player's slots and turns the server's messages about them into events for the pages. A
 * request changes no slot by itself; the list changes when a message is handled. initSlotList
 * replaces it as a whole, while the later messages add or update one slot. The badge is refreshed
 * after each of these and also twice a second, because a slot finishes by the clock without a
 * message.
 */
namespace Client.Features.Heroes;

/// <summary>The player's training slots, as the server tells of them.</summary>
[PlayerComponent(EPlayerCompType.TRAIN, "trainComp")]
public sealed partial class PlayerTrainComponent : _AZRBasicPlayerComponent
{
    const double CheckSeconds = 0.5, BuyingSeconds = 1;

    readonly List<TrainSlot> _slots = [];
    /// <summary>
    /// Carries the repeated badge check. clear ends it, so a second list from the server doesn't
    /// leave two checks running.
    /// </summary>
    Scope? _checks;

    public event Action<TrainSlot>? OnTrainSlotChged, OnGainNewSlot;
    public event Action<List<Common_TrainSuccResult>>? OnTrainResult;

    public IReadOnlyList<TrainSlot> Slots => _slots;
    public int SlotCount => _slots.Count;
    /// <summary>
    /// A finished slot counts as used until its hero is collected.
    /// </summary>
    public int UsedSlotCount => _slots.Count(static slot => slot.heroId > 0);

    /// <summary>A purchase is on its way.</summary>
    public bool isBuyingSlot { get; set; }

    /// <summary>
    /// True for an empty slot and for a finished one, as both wait for the player.
    /// </summary>
    [Badge(10035)] bool HasIdleSlot => _slots.Exists(static slot => slot.State != ETrainButtonState.training);

    public override long getValue(EPlayerValueType type) => type == EPlayerValueType.TRAIN_SLOT_COUNT ? SlotCount : 0;

    public TrainSlot? lookupSlot(int slotId) => _slots.Find(slot => slot.slotId == slotId);

    /// <summary>The slot of the hero; for 0 the first empty one.</summary>
    public TrainSlot? lookupSlotByHeroId(long heroId) => _slots.Find(slot => slot.heroId == heroId);

    public void enumTainSlots(List<TrainSlot> list) => list.AddRange(_slots);
    public bool checkHasAnyFinishedSlot() => _slots.Exists(static slot => slot.State == ETrainButtonState.finished);

    public void reqTrainSlotList() => Send(new GC2GS_013_001_ReqTainList());
    public void reqTrainOne(int slotId, long heroInfoId) => Send(new GC2GS_013_002_ReqSingleTrain(slotId, heroInfoId));
    public void multiTrain(List<long> heroList) => Send(new GC2GS_013_003_ReqMultiTrain(heroList));
    public void reqFinishOne(int slotId) => Send(new GC2GS_013_004_ReqSingleFinish(slotId));
    public void reqFinishAll() => Send(new GC2GS_013_005_ReqMultiFinish());

    /// <summary>
    /// isBuyingSlot holds the player in the yard until the new slot is shown. It falls after one
    /// second even if no reply comes, so he can't be locked in.
    /// </summary>
    public void reqBuySlot() => scope.Run(async () =>
    {
        Send(new GC2GS_013_006_ReqBuySlot());
        isBuyingSlot = true;
        await scope.Wait(BuyingSeconds);
        isBuyingSlot = false;
    });

    public void onTrainResult(List<Common_TrainSuccResult> results) => OnTrainResult?.Invoke(results);

    public void clear()
    {
        _slots.Clear();
        _checks?.End();
    }

    [Handles]
    public void initSlotList(GS2GC_013_001_RetTainList msg)
    {
        clear();
        _slots.AddRange(msg.slots.Select(static slot => new TrainSlot(slot)));
        RefreshBadges();
        _checks = scope.Inner();
        _checks.Every(CheckSeconds, RefreshBadges);
    }

    [Handles]
    public void onGainNewSlot(GS2GC_013_050_OnAddNewTrainSlot msg)
    {
        _slots.Add(new TrainSlot(msg.slot));
        // The slot is in the list before the event goes out, as listeners read SlotCount anew.
        OnGainNewSlot?.Invoke(_slots[^1]);
        RefreshBadges();
    }

    [Handles]
    public void onTrainSlotChged(GS2GC_013_051_OnTrainSlotChged msg)
    {
        // A change to a slot that isn't in the list is dropped.
        if (lookupSlot(msg.slot.slotId) is not { } slot)
            return;
        slot.update(msg.slot);
        OnTrainSlotChged?.Invoke(slot);
        RefreshBadges();
    }

    [Handles]
    public void retSingleFinish(GS2GC_013_004_RetSingleFinish msg)
    {
        // Without results there is neither an event nor a tip.
        if (msg.results.Count == 0)
            return;
        onTrainResult(msg.results);
        CenterTip.Show("#1_train_succ");
    }

    [Handles]
    public void retMultiFinish(GS2GC_013_005_RetMultiFinish msg) => scope.Run(async () =>
    {
        if (msg.results.Count == 0)
            return;
        await scope.NextFrame();
        new GQueueTrainSuccPopup(msg.results).Open();
        onTrainResult(msg.results);
    });

    /// <summary>
    /// "&amp;=" can lower the flag but not raise it. An error ends the wait at once; a success
    /// leaves it to the glide or the timer, and a late reply can't set it again.
    /// </summary>
    [Handles(OnError = true)]
    public void retBuySlot(GS2GC_013_006_RetBuySlot msg) => isBuyingSlot &= msg.errCode == 0;

    // The login doesn't wait for the list.
    protected override void _dealInit()
    {
        // The old slots go first, so none of them is seen while the new list is on its way.
        clear();
        reqTrainSlotList();
        setInitDone();
    }

    protected override void _discard() => clear();
}
