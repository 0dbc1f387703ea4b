/*
 * Plays out the server's answer to a volley. _onHuntingBossResult lowers the blood bar, floats the
 * damage and any catch bonus, lets a beaten beast fall, and ends _volley before it hands over to
 * _dealHuntingWin or _dealHuntingFail. These show their windows one after another, each awaited
 * before the next. Both then either open the choice again through setInfo or leave the page.
 */
using static Client.Features.Hunting.Hunt;

namespace Client.Features.Hunting;

// What follows a volley. Each window of a chain leads on however it is closed.
partial class GGUIWndHuntingBoss
{
    const double PauseSeconds = 2;

    /// <summary>By key point.</summary>
    static readonly string[] s_aims =
    [
        "#1_hunting_boss_perfect_catch_chance",
        "#1_hunting_boss_great_catch_chance",
        "#1_hunting_boss_good_catch_chance",
    ];

    async Task _onHuntingBossResult(GS2GC_024_005_RetHuntBoss result)
    {
        if (result.errCode != 0 || _isChoosing || _beast is not { } beast)
        {
            _volley?.End();
            ChooseAgain();
            return;
        }
        // After a win Chase may already hold the next beast, so the blood of this one is set to 0
        // and not read from there.
        beast.setCurBlood(result.win ? 0 : Chase.CurHuntingBossInfo?.CurBlood ?? 0);
        _refreshSlider(beast);
        // The fall starts now and runs beside the tips; it is awaited only after their time, so
        // the longer of the two counts.
        var fall = result.win && _field is { } field ? field.Fell() : Task.CompletedTask;
        monoNumTip.Show()?.setTipData(Text("#1_value_minus", result.dmg.ToLargeString()));
        // The bonus comes in hundredths of a percent: 1500 is shown as 15. An index outside the
        // three texts shows no tip.
        if (result.catchPlusPer > 0 && s_aims.ElementAtOrDefault(result.regionIdx) is { } aim)
            monoKeyPointTip.Show()?.setTipData(Text(aim, result.catchPlusPer / 100));
        await scope.Wait(wnd.monoNumTip.disableTime);
        await fall;
        _volley?.End();
        await (result.win ? _dealHuntingWin(beast, result) : _dealHuntingFail(beast, result));
    }

    async Task _dealHuntingWin(HuntingBossInfo beast, GS2GC_024_005_RetHuntBoss result)
    {
        if (result.boxItemList.Count > 0)
        {
            var box = new GQueueAddNodeHuntingBossGainBox(result.boxId, result.boxItemList);
            ZRUINoticeMgr.instance.addDealer(new NodeNotice(() => box));
            await scope.Of(box.Closed);
        }
        await scope.Visit(new GQueueAddNodeHuntingBossWin(beast, result.huntingCoin, result.winItemList));
        if (result.petInfo.petId > 0)
            await scope.Visit(new GQueueAddNodeHuntingBossGainPet(result.petInfo));
        // A round above 0 means that another beast waits: it is taken up if the hunt is open,
        // otherwise the page closes with a tip. Below 1 there is none left, and the end rank is
        // shown if there is one.
        if (Chase.Round > 0 && Chase.Hours.IsOpen)
        {
            setInfo();
            return;
        }
        if (Chase.Round > 0)
            CenterTip.Show("#1_hunting_finish");
        else if (result.endHuntingRank < 1)
            CenterTip.Show("#1_hunting_boss_final_round");
        else
            await scope.Visit(new GQueueAddNodeHuntingBossEndRank(result.endHuntingRank));
        Leave();
        if (Chase.Round < 1)
            Chase.resetCurBoss();
    }

    async Task _dealHuntingFail(HuntingBossInfo beast, GS2GC_024_005_RetHuntBoss result)
    {
        var isSilenced = ZRGCommon.isDailyFlagOpen(
            EDailyFlag.HUNTING_FAIL_TIP,
            ((IPlayerState)ZRPlayer.instance).Param(EPlayerParam.DAILY_FLAGS));
        // Only heroes who can still attack count, and their power must exceed the blood: 100 power
        // against 100 blood isn't enough, so the advice is shown.
        var canKillBoss = beast.CurBlood < Chase.Party.Everybody.Where(static hero => hero.CanAttack).Sum(static hero => hero.Power);
        if (result.petInfo.petId > 0)
            await scope.Visit(new GQueueAddNodeHuntingBossGainPet(result.petInfo));
        else if (result.winItemList.Count > 0)
            await scope.Visit(new GQueueAddNodeHuntingBossLost(beast, result.dmg, result.winItemList));
        if (!isSilenced && !canKillBoss)
            await scope.Visit(new GQueueHuntingLoseTip());
        wnd.goExclamation.Active = true;
        await scope.Wait(PauseSeconds);
        ChooseAgain();
    }

    /// <summary>Unless the hunt has ended meanwhile.</summary>
    void ChooseAgain()
    {
        // setInfo must come first. It sets _isChoosing, without which _onNewTimes couldn't close
        // the page of a hunt that ended during the volley.
        setInfo();
        _onNewTimes();
    }
}
