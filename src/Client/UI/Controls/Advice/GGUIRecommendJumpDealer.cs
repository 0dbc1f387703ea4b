namespace Client.UI;

/// <summary>Base of the pieces of advice: each knows whether it would help now, and leads to where the player can follow it.</summary>
public abstract class GGUIRecommendJumpDealer : IComparable<GGUIRecommendJumpDealer>
{
    Action? _onBeforeJump;
    bool _isRecommend, _canRecommend;

    public GGUIRecommendJumpData? data { get; private set; }
    public int recommondWeight => data?.recommondWeight ?? 0;

    /// <summary>Where the player can follow the advice. Nobody is advised what isn't open yet.</summary>
    protected virtual EMainNodeEffectOp LeadsTo => EMainNodeEffectOp.NONE;

    public bool Helps => QXGame.instance.IsWayOpen(LeadsTo) && isCanRecommond();

    public abstract bool isCanRecommond();

    /// <summary>The best come first, and last those without a place.</summary>
    public int CompareTo(GGUIRecommendJumpDealer? other) => other == null ? -1 : other.Standing.CompareTo(Standing);

    (bool, bool, int) Standing => (data != null, _isRecommend, data?.sortWeight ?? 0);

    public void refresh(bool isRecommend, bool canRecommend)
    {
        if (data == null)
            return;
        _isRecommend = isRecommend;
        _canRecommend = canRecommend;
        // What stands in two lists is seen if one of them says so.
        KVCNVCommon.setGameObjEnable(isRecommend ? data.listRecommendHide : data.listRecommendShow, false);
        KVCNVCommon.setGameObjEnable(canRecommend ? data.listCanRecommendHide : data.listCanRecommendShow, false);
        KVCNVCommon.setGameObjEnable(isRecommend ? data.listRecommendShow : data.listRecommendHide, true);
        KVCNVCommon.setGameObjEnable(canRecommend ? data.listCanRecommendShow : data.listCanRecommendHide, true);
        data.listCantRecommendGray.ForEach(graphic => graphic.Grey(!canRecommend));
        onRefresh();
    }

    public void setSort(int index) => data?.transRoot?.SiblingIndex = index;

    public void setOnBeforeJumpAction(Action? onBeforeJump) => _onBeforeJump = onBeforeJump;

    public void discard()
    {
        _onBeforeJump = null;
        KVCNVCommon.uncombineBtnClick(data?.btnJump, _onBtnJumpClick);
        onDiscard();
    }

    internal void Attach(GGUIRecommendJumpData? place)
    {
        data = place;
        onInitDone();
        KVCNVCommon.combineBtnClick(data?.btnJump, _onBtnJumpClick);
    }

    /// <param name="onBeforeJump">To be run before the player is led away.</param>
    /// <param name="canRecommend">As it was at the last refresh.</param>
    protected virtual void onBtnJumpClick(Action? onBeforeJump, bool canRecommend)
    {
        if (QXGame.instance.IsWayOpen(LeadsTo))
            onBeforeJump?.Invoke();
        QXGame.instance.enterUIMainNodeShow(LeadsTo);
    }

    protected virtual void onInitDone() { }
    protected virtual void onRefresh() { }
    protected virtual void onDiscard() { }

    /// <summary>Writes the line that tells how things stand, if its place has one.</summary>
    protected void Describe(string key, params object?[] arguments) =>
        (data as GGUICustomDescRecommendJumpData)?.txtCustomDesc?.Text = Text(key, arguments);

    /// <summary>The same with the first three of these names.</summary>
    protected void Describe(string key, IEnumerable<string> names)
    {
        var said = Listed(names.Take(3));
        if (said == "")
            Describe("#1_recommend_nothing");
        else
            Describe(key, said);
    }

    void _onBtnJumpClick() => onBtnJumpClick(_onBeforeJump, _canRecommend);
}
