/*
 * Keeps the player's invite code and the boxes taken, and decides which invite rewards can be
 * claimed. Scores and counts live in the player's parameters, so the rules here are worked out at
 * each read instead of stored. Requests go out through the req methods, and the handlers store the
 * replies, raise the events for the windows and refresh the red badge. The badge also follows the
 * parameters by a watch set at initialisation.
 */
namespace Client.Features.Social;

/// <summary>The player's code for inviting others, and what of its rewards has been taken.</summary>
[PlayerComponent(EPlayerCompType.INVITE, "inviteComp")]
public sealed partial class PlayerInviteComponent : _AZRBasicPlayerComponent
{
    const long Badge = 10050;

    /// <summary>
    /// Replaced as a whole by each server message, so a reference got from getTakenBoxList does not
    /// follow later changes.
    /// </summary>
    List<long> _takenBoxes = [];

    public event Action? OnBoxListChged, OnAcceptedInvite;

    /// <summary>
    /// What the invite page draws from. INVITER_CID does not affect the badge but is needed for the
    /// accept button.
    /// </summary>
    public static EPlayerParam[] Params =>
        [EPlayerParam.INVITE_SCORE, EPlayerParam.INVITER_CID, EPlayerParam.INVITED_NUM, EPlayerParam.INVITED_LAST_TAKE_ID];

    public string InviteKey { get; private set; } = "";

    public InviteNumRewardRefObj? NextTier => calNextTakeRef(Player[EPlayerParam.INVITED_LAST_TAKE_ID]);
    /// <summary>
    /// With no tier left the comparison is against null and yields false. With a need of 5, 5
    /// invited is enough.
    /// </summary>
    public bool CanTakeTier => Player[EPlayerParam.INVITED_NUM] >= NextTier?.need_num;

    static PlayerInfo Player => ZRPlayer.instance.playerInfo;

    public List<long> getTakenBoxList() => _takenBoxes;
    public bool checkHasTakeBox(long refId) => _takenBoxes.Contains(refId);
    public bool CanTake(InviteBoxRefObj box) => Player[EPlayerParam.INVITE_SCORE] >= box.need_score && !checkHasTakeBox(box.id);
    public InviteNumRewardRefObj? calNextTakeRef(long takenId) => GRefdataCoreMgr.instance.NextInviteTier(takenId);

    public void reqInviteInfo() => Send(new GC2GS_028_001_ReqInviteInfo());
    public void reqAcceptInvite(string key) => Send(new GC2GS_028_002_ReqAcceptInvite(key));
    public void reqTakeBox(long refId) => Send(new GC2GS_028_003_ReqTakeInviteBox(refId));
    public void reqTakeInviteNumReward() => Send(new GC2GS_028_004_ReqTakeInviteNumReward());

    /// <summary>
    /// The count is 1 or 0, however many rewards wait.
    /// </summary>
    public void updateRedTip() =>
        RefdataRedTipMgr.instance.setCountByRefRedTipId(
            Badge,
            CanTakeTier || GRefdataCoreMgr.instance.inviteBoxRefCore.refList.Exists(CanTake) ? 1 : 0);

    [Handles]
    internal void RetInviteInfo(GS2GC_028_001_RetInviteInfo msg)
    {
        InviteKey = msg.inviteKey;
        _takenBoxes = msg.takenBoxList;
        updateRedTip();
    }

    /// <summary>
    /// Nothing is stored from the reply; the inviter reaches the page as a player parameter.
    /// </summary>
    [Handles] internal void OnAccepted(GS2GC_028_002_RetAcceptInvite msg) => OnAcceptedInvite?.Invoke();

    [Handles]
    internal void onTakenBoxListChged(GS2GC_028_050_OnTakenBoxListChged msg)
    {
        // Stored before the event and the badge, since both read the new list.
        _takenBoxes = msg.rewardBoxList;
        OnBoxListChged?.Invoke();
        updateRedTip();
    }

    protected override void _dealInit()
    {
        // Initialisation does not wait for the answer, so InviteKey stays empty until
        // RetInviteInfo has run.
        reqInviteInfo();
        Player.Watch(scope, updateRedTip, Params);
        setInitDone();
    }
}
