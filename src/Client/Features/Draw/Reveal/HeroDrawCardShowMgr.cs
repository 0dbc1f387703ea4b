using Client.Features.Bag;
using Client.Features.Heroes;

namespace Client.Features.Draw;

/// <summary>
/// The course of a draw: the ceremony, the heroes one by one, the list of ten, and at last all that came beside them. Draws that
/// the player continues from the list share that last step. The tips of risen power wait until all is over.
/// </summary>
public sealed class HeroDrawCardShowMgr : PTBSingleton<HeroDrawCardShowMgr>
{
    /// <summary>Under this number it holds the back key.</summary>
    const int RollBackSystem = 34;

    sealed record Result(List<DrawCardHeroInfo> Heroes, EHeroRollType RollType);

    readonly List<Common_HeroInfo> _newcomers = [];

    /// <summary>New heroes of this draw who are in the roster.</summary>
    readonly List<HeroInfo> _joined = [];
    List<DrawCardShowWndInfo> _steps = [];
    TaskCompletionSource<Result?>? _answer;
    Scope? _draw;
    _AZRUIQueueBaseNode? _card;
    List<Common_ItemInfo> _gains = [];
    bool _isContinued;

    public event Action? onDrawCardShowReady;

    public bool isShow => _draw != null;

    /// <summary>No other draw is in the way.</summary>
    public bool CanBegin => !isShow || _isContinued;

    static ZRGUIQueueMgr Queue => ZRGUIQueueMgr.instance;
    static PlayerHeroComponent Roster => PlayerHeroComponent.instance;
    static GGUIWndHeroDrawCardSkip SkipButton => GGUIWndHeroDrawCardSkip.instance;

    /// <summary>The request is about to leave.</summary>
    public void readyForDrawCard(bool isTen)
    {
        _draw?.End();
        var draw = new Scope();
        _draw = draw;
        _answer = new();
        _isContinued = false;
        ZRPlayer.instance.powerTipComp.isCanShowTip = false;
        onDrawCardShowReady?.Invoke();
        draw.Run(async () =>
        {
            try
            {
                await Reveal(draw, isTen, _answer.Task);
            }
            finally
            {
                // Otherwise the next draw has taken over, or the player has left the game.
                if (!draw.IsEnded)
                    Finish();
            }
        });
    }

    public void onGetDrawCardShow(List<Common_RollHero> rollHeroes, EHeroRollType rollType, Common_ItemInfo? dropCoin)
    {
        if (isShow && dropCoin is { itemType: (int)EItemType.CURRENCY, subId: (long)ECurrency.HERO_ROLL_COIN })
            _gains.Add(dropCoin);
        // What a single hero became has a screen of its own.
        if (isShow && rollHeroes.Count > 1)
            _gains.AddRange(rollHeroes.SelectMany(static one => one.itemList));
        WinMsg.SendMsg(WinMsgType.ON_HERO_GET_ROLL_RESULT);
        _answer?.TrySetResult(
            new(rollHeroes.ConvertAll(static one => new DrawCardHeroInfo(one.heroId, one.itemList.FirstOrDefault())), rollType));
    }

    /// <summary>Nobody comes; the draw ends as any other does.</summary>
    public void onDrawCardErr() => _answer?.TrySetResult(null);

    /// <summary>He joins the roster when his turn comes, or before if the player goes elsewhere, and at the latest at the end.</summary>
    public void addRollHeroInfo(Common_HeroInfo hero)
    {
        _newcomers.Add(hero);
        ZRUINoticeMgr.instance.Remember(new(EItemType.HERO, hero.heroId));
    }

    /// <summary>The list closes for another draw, which follows at once.</summary>
    public void setContinueRoll() => _isContinued = true;

    /// <summary>Drops the cards; no hero loses his entrance.</summary>
    public void skipDrawCardShow()
    {
        _steps.ForEach(static step => step.isNeedShow = step.showType == EHeroDrawCardShowType.FULL);
        Queue.DoUIRollBackByEscByCheckLastObj(_card);
    }

    public void clear()
    {
        _draw?.End();
        _draw = null;
        _answer = null;
        _card = null;
        _steps = [];
        _gains = [];
        _isContinued = false;
        _newcomers.Clear();
        _joined.Clear();
        SkipButton.Offer(false);
        Queue.OpenRollBack(RollBackSystem);
    }

    static async Task Open(Scope draw, _AZRUIQueueBaseNode node)
    {
        using var moment = draw.Inner();
        moment.TakeEyes();
        node.Open();
        await moment.Of(node.Closed);
    }

    static async Task Celebrate(Scope draw, bool isTen)
    {
        using var moment = draw.Inner();
        moment.TakeEyes();
        await moment.Of(HeroDrawCardAnimationMgr.instance.playDrawCardAnim(isTen));
    }

    async Task Reveal(Scope draw, bool isTen, Task<Result?> answer)
    {
        Queue.CloseRollBack(RollBackSystem);
        await Celebrate(draw, isTen);
        Queue.OpenRollBack(RollBackSystem);
        if (await draw.Of(answer) is { } result)
            await Present(draw, result);
        if (_gains.Count > 0)
            await Open(draw, new GQueueAddNodeGetItemNode([.. Sums(_gains)]));
    }

    static IEnumerable<CommonItemData> Sums(IEnumerable<Common_ItemInfo> gains) =>
        from gain in gains
        group gain.count by (gain.itemType, gain.subId) into same
        select new CommonItemData((EItemType)same.Key.itemType, same.Key.subId, same.Sum());

    async Task Present(Scope draw, Result result)
    {
        var isTen = result.Heroes.Count > 1;
        _steps = DrawCardShowWndInfo.StepsOf(result.Heroes);
        foreach (var step in _steps.Where(static step => step.isNeedShow))
        {
            var hero = result.Heroes[step.index];
            SkipButton.Offer(isTen && step.showType != EHeroDrawCardShowType.FULL);
            if (step.showType == EHeroDrawCardShowType.FULL)
            {
                await Enter(draw, hero);
                continue;
            }
            _card = step.showType == EHeroDrawCardShowType.HALF
                ? new GQueueAddNodeHeroDrawCardGainHeroInfo(hero.id, hero.isNewHero)
                : new GQueueAddNodeHeroDrawCardGainFragmentcs(hero.id, hero.commonItemInfo!);
            await Open(draw, _card);
        }
        SkipButton.Offer(false);
        if (isTen)
            await Open(draw, new GQueueAddNodeHeroDrawCardList(result.Heroes, result.RollType));
    }

    /// <summary>The full presentation. A new hero of whom nothing was told has none.</summary>
    async Task Enter(Scope draw, DrawCardHeroInfo hero)
    {
        var gone = new TaskCompletionSource();
        if (hero.isNewHero)
        {
            Join(told => told.heroId == hero.id);
            if (_joined.Find(one => one.id == hero.id) is not { } newcomer)
                return;
            PlayerHeroComponent.Present(newcomer, isDrawCardGain: true, gone.SetResult);
        }
        else
            ZRUINoticeMgr.instance.addDealer(
                new NoticeDealer_NewHeroUnlock(Roster.getHeroInfo(hero.id), isDrawCardGain: true, gone.SetResult, isKnown: true));
        using var entrance = draw.Inner();
        entrance.Run(async () =>
        {
            await entrance.Until(static () => Queue.Nodes.Any(static node => node is GQueueAddNodeNewHeroUnlock && Queue.IsCovered(node)));
            // The player has gone on to another page, which may need them all. Their entrances follow on the way back.
            Join(static _ => true);
        });
        await draw.Of(gone.Task);
        await draw.Until(static () => GTDAddSceneHeroDrawCard.instance is not { isEntered: true, isInited: false });
    }

    void Join(Predicate<Common_HeroInfo> isDue)
    {
        var due = _newcomers.FindAll(isDue);
        _newcomers.RemoveAll(isDue);
        _joined.AddRange(due.Select(Roster.Join).OfType<HeroInfo>());
    }

    void Finish()
    {
        var others = _newcomers.ToList();
        clear();
        var tips = ZRPlayer.instance.powerTipComp;
        tips.isCanShowTip = true;
        WinMsg.SendMsg(WinMsgType.ON_HERO_GET_ROLL_END);
        tips.checkAndShowTip();
        others.ForEach(static hero => Roster.OnNewHero(new(hero)));
    }
}
