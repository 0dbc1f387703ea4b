/*
 * Runs the seven-day page: a strip of days, the quests of the chosen day, and the prizes, which
 * are a hero, a consort and a tribe. Showing the page or a reload refreshes the component's quest
 * lists, then either moves on to a new day or redraws the rows in place. Choosing a day fills the
 * quest container. The icon and its click follow what the player owns, while the promise follows
 * the day first, and a new hero or consort redraws both.
 */
using Client.Features.Chat;
using Client.Features.Consorts;
using Client.Features.Heroes;
using Client.Features.Tribes;

namespace Client.Features.Welfare;

/// <summary>The quests of each of the first days, under the prizes of the week.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndSevenDayMain : _A_GGUI_Wnd<GGUIMonoSevenDayMain>
{
    [Part("monoTabItemContainer", Selects = Selects.One)] ChoiceStrip<GGUIMonoSevenDayTabContainerItem, GGUIWndSevenDayTabContainerItem>
        _days;
    [Part("monoQuestItemContainer")] Container<SevenDayQuestInfo, GGUIWndSevenDayContainerItem> _quests;
    [Part] GGUIWndCommonBodyTdShow monoTdShow;

    /// <summary>The latest day that the page has moved to.</summary>
    long _curLandingDay;

    static PlayerSevenDayComponent Week => PlayerSevenDayComponent.instance;
    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    /// <summary>
    /// The tribe's row leads to the hero and the consort. Without it both are looked up by id 0, so
    /// code that uses the three has to cope with null.
    /// </summary>
    TribeRefObj? Tribe => Tables.tribeRefCore.getRef(wnd.tribeId);
    HeroRefObj? Hero => Tables.heroRefCore.getRef(Tribe?.hero_id ?? 0);
    ConsortRefObj? Consort => Tables.consortRefCore.getRef(Tribe?.consort_id ?? 0);
    bool HasHero => PlayerHeroComponent.instance.isHeroUnlock(Tribe?.hero_id ?? 0);
    ConsortInfo? OwnConsort => PlayerConsortComponent.instance.getConsortInfo(Tribe?.consort_id ?? 0);

    /// <summary>
    /// Zero lies below the lowest possible day, 1, so the first refresh takes the branch that fills
    /// the strip and selects today.
    /// </summary>
    protected override void _onWndInitDoneQX() => _curLandingDay = 0;

    protected override void _onShowWndQX()
    {
        monoTdShow.showWnd([Hero?.td_show, Consort?.td_show], propAssetList: null);
        wnd.txtTimeLeft.Show(Week.End, TimeUtil.SecondsToTime_DayHourOrHMS);
        _refreshLandingDays();
    }

    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.DoUIRollBackByEscByType(typeof(GQueueMainNodeSevenDay));

    [Listen(WinMsgType.CUSTOM_RELOAD)]
    void _refreshLandingDays()
    {
        // Comes first, because both branches below draw from the lists that the component holds.
        Week.refreshAllDayQuestList();
        // With a maximum of 7, 0 login days give day 1 and 9 give day 7. The maximum must be at
        // least 1, since Clamp throws when its bounds are reversed.
        var today = Math.Clamp(PlayerSevenDayComponent.LoginDays, 1, Week.LandingDaysMax);
        if (today > _curLandingDay)
        {
            _curLandingDay = today;
            _days.setInfo(Tables.sevenDayMainRefCore.refList.Select(static day => day.id), today);
            _refreshQuestsGrid();
        }
        else
        {
            // On the same day the strip is redrawn without a new selection, so a reload doesn't
            // take the player away from the day being viewed.
            _days.forceRefreshAllItem();
            _quests.forceRefreshAllItem();
        }
        _refreshActivityDes();
    }

    /// <summary>
    /// Runs when a day is chosen, and by direct call after the page moves to a new day. It reads
    /// the selection from the strip, so the strip must be set first.
    /// </summary>
    [Chosen(nameof(_days))]
    void _refreshQuestsGrid()
    {
        wnd.texCurrentDay.Say("#1_time_day", _days.Selected);
        _quests.Show(Week.getDayQuestList(_days.Selected));
    }

    [Listen(WinMsgType.ON_HERO_GAIN_NEW), Listen(WinMsgType.ON_CONSORT_ADD)]
    void _refreshActivityDes()
    {
        if (Tribe is not { } tribe)
            return;
        _refreshIcon(tribe);
        // From day 2 on the text promises the tribe, even if the hero isn't owned. On day 1 it
        // promises the consort to a player with the hero, and the hero to others.
        if (_curLandingDay > 1)
            Promise("#1_sevenday_landing_get_tribe", tribe.tribe_name);
        else if (HasHero)
            Promise("#1_tomorrow_landing_get_consort", Consort?.consort_name);
        else
            Promise("#1_firstday_landing_get_hero", Hero?.hero_name);

        void Promise(string key, string? name)
        {
            // Without a name the earlier text stays.
            if (name != null)
                wnd.texAcitityDes.Say(key, Text(name));
        }
    }

    void _refreshIcon(TribeRefObj tribe)
    {
        // The first prize not yet owned wins: hero, then consort, then tribe. btnIcon tests in the
        // same order, and the two must agree, or a click would open another prize than the one
        // pictured.
        var (icon, scale) =
            !HasHero ? (Hero?.spt_icon_small, wnd.heroIconScale)
            : OwnConsort == null ? (Consort?.icon, wnd.consotIconScale)
            : (tribe.spt_icon, wnd.tribeIconScale);
        // Without an icon, the picture and its scale both stay as they were.
        if (icon == null)
            return;
        wnd.imgIcon.Show(icon);
        wnd.imgIcon.Transform.LocalScale = scale;
    }

    [Click]
    void btnIcon()
    {
        if (!HasHero)
            btnHero();
        else if (OwnConsort == null)
            btnConsort();
        else
            btnTribeIntroduce();
    }

    [Click]
    void btnHero()
    {
        if (Hero is { } hero)
            new GQueueAddNodeHeroPreview(hero, false).Open();
    }

    [Click] void btnConsort() => ConsortCard.Open(Consort);

    [Click]
    void btnTribeIntroduce()
    {
        if (Tribe is { } tribe)
            new GQueueAddNodeLockTribeInfo(tribe).Open();
    }
}
