/*
 * Keeps whether the player has bought the growth fund, and the ids of the steps drawn on its free
 * and its paid side. Init sends a request, whose reply replaces all three values and marks the
 * component as ready. Later pushes add single ids or set the purchase flag, and name the window
 * message that follows. getFundState combines these values with the player's level, and both the
 * badge count and the page's scroll target rest on it.
 */
namespace Client.Features.Welfare;

/// <summary>How a step stands. Once the fund is bought, only its paid side counts.</summary>
public enum EGrowthFundRewardState { UN_REACH, FREE_REACH, PAY_REACH, FREE_DRAW, PAY_DRAW }

/// <summary>Whether the player has bought the fund, and which of its steps have paid.</summary>
[PlayerComponent(EPlayerCompType.GROWTH_FUND, "growthFundComp")]
public sealed partial class PlayerGrowthFundComponent : _AZRBasicPlayerComponent
{
    List<long> _drawnFree = [], _drawnPaid = [];

    public bool hasPay { get; private set; }

    [Badge(10047, WinMsgType.ON_GROWTH_FUND_DRAW, WinMsgType.ON_GROWTH_FUND_PAY, WinMsgType.CUSTOM_RELOAD)]
    int Due => GRefdataCoreMgr.instance.growthFundRefCore.refList
        .Count(step => getFundState(step.id, step.condition) is EGrowthFundRewardState.FREE_REACH or EGrowthFundRewardState.PAY_REACH);

    public EGrowthFundRewardState getFundState(long fundId, long level)
    {
        // The level is tested first, so a step above it reads UN_REACH whatever the lists hold. A
        // step for level 20 opens at exactly 20.
        if (ZRPlayer.instance.playerInfo[EPlayerParam.LEVEL] < level)
            return EGrowthFundRewardState.UN_REACH;
        // Buying the fund switches the list that counts: a step at FREE_DRAW becomes PAY_REACH,
        // and stays so until its id is in the paid list.
        if (hasPay)
            return _drawnPaid.Contains(fundId) ? EGrowthFundRewardState.PAY_DRAW : EGrowthFundRewardState.PAY_REACH;
        return HasDrawnFree(fundId) ? EGrowthFundRewardState.FREE_DRAW : EGrowthFundRewardState.FREE_REACH;
    }

    public bool HasDrawnFree(long fundId) => _drawnFree.Contains(fundId);

    /// <summary>
    /// The level plays no part here, and an empty table counts as all drawn.
    /// </summary>
    public bool isAllDraw() =>
        GRefdataCoreMgr.instance.growthFundRefCore.refList.TrueForAll(step => (hasPay ? _drawnPaid : _drawnFree).Contains(step.id));

    public void reqGrowthFund() => Send(new GC2GS_002_050_ReqGrowthFund());
    public void reqDrawFundReward(long fundId) => Send(new GC2GS_053_001_ReqDrawFundReward(fundId));

    public void clear()
    {
        hasPay = false;
        _drawnFree = [];
        _drawnPaid = [];
    }

    [Handles]
    public void RetGrowthFund(GS2GC_002_050_RetGrowthFund msg)
    {
        hasPay = msg.hasPay;
        _drawnFree = msg.hasDrawFreeIdList;
        _drawnPaid = msg.hasDrawPayIdList;
        setInitDone();
    }

    [Handles(Then = WinMsgType.ON_GROWTH_FUND_DRAW)]
    public void OnDrawGrowthFund(GS2GC_053_050_OnDrawGrowthFund msg)
    {
        // One message can report a free draw, a paid draw or both. An id of 0 or less adds nothing
        // to its side.
        if (msg.freeFundId > 0)
            _drawnFree.Add(msg.freeFundId);
        if (msg.payFundId > 0)
            _drawnPaid.Add(msg.payFundId);
    }

    [Handles(Then = WinMsgType.ON_GROWTH_FUND_PAY)] public void OnGrowthFundPay(GS2GC_053_051_OnGrowthFundPay msg) => hasPay = msg.hasPay;

    protected override void _dealInit() => reqGrowthFund();
    protected override void _discard() => clear();
}
