/*
 * Holds the player's cards as the server tells them and reports changes to panels and badges.
 * Initialising asks for the full list and starts a timer; later messages add, replace or update
 * single cards. Because a card's state also depends on the clock, FollowTime compares it with the
 * state last told and reports a difference as if a message had come.
 */
namespace Client.Features.Welfare;

/// <summary>The player's month and year cards, one of each kind at most.</summary>
[PlayerComponent(EPlayerCompType.MONTH_CARD, "monthCardComp")]
public sealed partial class PlayerMonthCardComponent : _AZRBasicPlayerComponent
{
    readonly List<MonthCardInfo> _cards = [];

    /// <summary>The first is also told when a reward comes due and when a card ends.</summary>
    public event Action<MonthCardInfo>? OnCardInfoChged, OnGainNewMonthCard;

    [Badge(10048)] bool HasMonthReward => _cards.Exists(static card => card.CardType != EMonthCardType.YEAR_CARD && card.CanTake);
    [Badge(10049)] bool HasYearReward => lookupMonthCard(EMonthCardType.YEAR_CARD)?.CanTake == true;

    public MonthCardInfo? lookupMonthCard(EMonthCardType cardType) => _cards.Find(card => card.CardType == cardType);
    /// <summary>
    /// A card counts as one item while it runs; an ended card counts as none, though it may still
    /// be in the list.
    /// </summary>
    public override long getItemCount(EItemType type, long id) =>
        type == EItemType.MONTH_CARD && lookupMonthCard((EMonthCardType)id)?.IsRunning == true ? 1 : 0;

    public void reqMonthCardList() => Send(new GC2GS_027_001_ReqMonthCardList());
    public void reqTakeDailyReward(EMonthCardType cardType) => Send(new GC2GS_027_002_ReqTakeMonthCardReward(cardType));

    public void clear() => _cards.Clear();

    [Handles]
    public void initCardInfoList(GS2GC_027_001_RetMonthCardList msg)
    {
        clear();
        _cards.AddRange(msg.cardList.Select(static told => new MonthCardInfo(told)));
        _cards.ForEach(updateRedTips);
    }

    [Handles]
    public void onGaineNewMonthCard(GS2GC_027_050_OnGainNewMonthCard msg)
    {
        var card = new MonthCardInfo(msg.cardInfo);
        // Removing the old card of that kind first keeps lookupMonthCard, which returns the first
        // match, from finding the outdated one.
        _cards.RemoveAll(old => old.CardType == card.CardType);
        _cards.Add(card);
        OnGainNewMonthCard?.Invoke(card);
        updateRedTips(card);
    }

    [Handles]
    public void onMonthCardInfoChged(GS2GC_027_051_OnMonthCardChged msg)
    {
        // A change to a kind that isn't held is ignored.
        if (lookupMonthCard(msg.cardInfo.cardType) is not { } card)
            return;
        card.update(msg.cardInfo);
        Changed(card);
    }

    protected override void _dealInit()
    {
        reqMonthCardList();
        scope.Every(1, FollowTime);
        setInitDone();
    }

    protected override void _discard() => clear();

    /// <summary>
    /// When a reward comes due, the state goes from (true, false) to (true, true) without a
    /// message, and this notices it. Handlers of OnCardInfoChged must not add or remove cards, as
    /// the list is being enumerated.
    /// </summary>
    void FollowTime()
    {
        foreach (var card in _cards)
            if (card.Told != (card.IsRunning, card.CanTake))
                Changed(card);
    }

    void Changed(MonthCardInfo card)
    {
        OnCardInfoChged?.Invoke(card);
        updateRedTips(card);
    }

    void updateRedTips(MonthCardInfo card)
    {
        // Recording the state stops FollowTime from reporting the same change at its next run.
        card.Told = (card.IsRunning, card.CanTake);
        RefreshBadges();
    }
}
