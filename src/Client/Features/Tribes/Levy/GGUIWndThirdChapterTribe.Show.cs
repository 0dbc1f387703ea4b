/*
 * Runs the collecting of a levy up to the closing of its result. A press calls HoldBar, which
 * opens two scopes and notes the amounts in the bar, and the server's answer starts
 * _showLevyParticle; a script does both through PlayLevyShow. Landing coins raise the noted
 * amounts. The timer, Escape, a tap, an error and hiding the window all lead to _showLevyResult,
 * which acts once, as it clears _collecting. A _collecting that isn't null marks a show under way,
 * and _showLevyParticle relies on it.
 */
using Client.Features.City;

namespace Client.Features.Tribes;

// Collecting: the bar of resources stands still, and counts up as the coins from the tribes arrive.
partial class GGUIWndThirdChapterTribe
{
    const float BarTime = 1;

    /// <summary>Lives from the press to the result.</summary>
    Scope? _collecting;

    /// <summary>Ends when the result has been read.</summary>
    Scope? _moment;
    /// <summary>
    /// The amounts that the bar shows, fractions included. HoldBar must fill it before
    /// _sendShowCurrencyChg reads it, since a missing key throws.
    /// </summary>
    readonly Dictionary<ELevyType, double> _inBar = [];
    GQueueAddNodeTribeLevyResult? _result;
    long _sound = BaseAudioMgr.g_iInvalidAudioObjectID;

    /// <summary>The same show for amounts that a script names.</summary>
    public void PlayLevyShow(long levyPassingSec, long goldAddCount, long foodAddCount, long soldierAddCount)
    {
        if (scope.IsEnded)
            return;
        HoldBar();
        _showLevyParticle(levyPassingSec, new(goldAddCount, foodAddCount, soldierAddCount), default);
    }

    [Click]
    void btnGetLevy()
    {
        if (_collecting != null)
            return;
        if (!HasGrown)
        {
            CenterTip.Show("#1_tribe_no_resource_can_levy");
            return;
        }
        wnd.weakTipLevy.Active = _wantsHint = false;
        // Held before the request, because the real amounts can rise with the answer and the bar
        // would then run ahead of the coins.
        HoldBar();
        Tribes.reqGainLevy();
    }

    void HoldBar()
    {
        if (_collecting == null)
        {
            _collecting = scope.Inner();
            // The earlier moment may still be waiting for its result window to close.
            _moment?.End();
            _moment = scope.Inner();
            _moment.TakeEyes();
        }
        Queue.CloseRollBack();
        // Also done when a show is already under way: the scopes stay, but the amounts are read
        // anew.
        foreach (var type in Levy.Kinds)
            _inBar[type] = Held(type);
        WinMsg.SendMsg(WinMsgType.ON_RESBAR_CHANGE_CURRENCY_LISTEN, false);
    }

    void _onGainLevy(GS2GC_018_002_RetGainLevy result)
    {
        // An error takes the same way out as a finished show; with no _result set, the bar is
        // released and no window opens.
        if (ServerError.Show(result.errCode))
        {
            _showLevyResult();
            return;
        }
        // An answer with no press behind it still needs a scope and noted amounts.
        if (_collecting == null)
            HoldBar();
        _refreshLevyButton();
        // The miracle's list starts at gold, so gold reads entry 0 and the next kind entry 1. A
        // kind without an entry counts as 0.
        _showLevyParticle(
            result.levySecs,
            new(result.goldCount, result.foodCount, result.soldierCount),
            Levy.Of(type => result.eventMiracle.value.ElementAtOrDefault(type - ELevyType.GOLD)));
    }

    void _showLevyParticle(long seconds, Levy gains, Levy miracle)
    {
        // Kept in a local so that late coins ask about their own show, not about a newer one in
        // the field.
        var show = _collecting!;
        // No result window follows unless time has passed and all three gains are above 0; the
        // coins fly either way.
        _result = seconds > 0 && gains is { Gold: > 0, Food: > 0, Soldiers: > 0 } ? new(seconds, gains, miracle) : null;
        wnd.btnMask.Active = true;
        GGUIWndResBar.instance.setAddBtnEnable(false);
        GTDAddSceneThirdChapterTribe.instance.disableInput();
        PlayerAudioMgr.instance.stopClip(_sound);
        _sound = PlayerAudioMgr.instance.playClip(wnd.levySoundId);

        var sources = _bound.OfType<GGUIWndChapterTribeTipInfo>()
            .Where(static tip => Tribes.isTribeUnlock(tip.tribeId))
            .Select(static tip => tip.wnd.goFollowRoot!.Rect)
            .ToList();
        var each = _getItemNumPerTribe(seconds, sources.Count);
        // Each Burst returns a wait, so the kinds start one after another: with an interval of
        // 0.2, gold at 0, food at 0.2 and soldiers at 0.4.
        show.Run(async () =>
        {
            await Burst(ELevyType.GOLD, EParticleType.GOLD, wnd.transGoldTargetPosition);
            await Burst(ELevyType.FOOD, EParticleType.FOOD, wnd.transFoodTargetPosition);
            await Burst(ELevyType.SOLDIER, EParticleType.SOLDIER, wnd.transSoldierTargetPosition);
        });
        // Counted from the start of the show and not from the last coin; coins that land after the
        // end are ignored.
        show.Run(async () =>
        {
            await show.Wait(wnd.showLevyResultDelayTime);
            _showLevyResult();
        });
        // The back key is held back; it ends the show as a tap does.
        show.Run(async () =>
        {
            await show.Until(static () => World.Current.Input.WentDown(Key.Escape));
            // In the next frame nobody else hears it.
            await show.NextFrame();
            _showLevyResult();
        });

        Pause Burst(ELevyType type, EParticleType look, UIRect target)
        {
            // What one coin is worth: 600 gold from 3 tribes with 4 coins each gives 50, so
            // flyDone has to run once per coin for the sum to come out. Without tribes the
            // division is by zero, which in double doesn't throw, and no coin uses the value.
            var share = (double)(gains[type] + miracle[type]) / (sources.Count * each);
            sources.ForEach(source => GUIAddSceneBurstParticle.instance.showBurstParticle(look, each, source, target, flyDone: _ =>
            {
                if (show.IsEnded)
                    return;
                WinMsg.SendMsg(WinMsgType.ON_RESBAR_SCALE_CURRENCY_ICON, Levy.CurrencyOf(type));
                _sendShowCurrencyChg(type, _inBar[type] + share);
            }));
            return show.Wait(wnd.tribeDifferentItemIntervalTime);
        }
    }

    int _getItemNumPerTribe(long seconds, int tribes)
    {
        // Of the steps reached, one with a higher tribeLevyFloatNum than the count so far replaces
        // it. Take steps of 3 coins from 0 and 6 from 0.5, limited to 2 and 4 from 5 tribes on. At
        // a share of 0.7, 3 tribes send 6 each and 5 tribes send 4. With no step reached the count
        // is 0.
        var count = 0;
        foreach (var step in wnd.monoFloatNumList)
            if (ShareOf(seconds) >= step.progress && step.tribeLevyFloatNum > count)
                count = tribes >= step.limitMaxTribeCount ? step.limitMaxLevyParticleCount : step.tribeLevyFloatNum;
        return count;
    }

    /// <summary>However the show ends, the bar comes to the real amounts and follows them again.</summary>
    [Click("btnMask")]
    void _showLevyResult()
    {
        if (_collecting == null)
            return;
        _collecting.End();
        // Taken into a local and cleared before the messages and Open below, so that a call coming
        // back in here finds no show to end.
        var result = _result;
        _collecting = null;
        _result = null;
        wnd.btnMask.Active = false;
        Queue.OpenRollBack();
        GGUIWndResBar.instance.setAddBtnEnable(true);
        GTDAddSceneThirdChapterTribe.instance.enableInput();
        WinMsg.SendMsg(WinMsgType.ON_RESBAR_CHANGE_CURRENCY_LISTEN, true);
        foreach (var type in Levy.Kinds)
            _sendShowCurrencyChg(type, Held(type));
        var moment = _moment!;
        if (result == null)
        {
            moment.End();
            return;
        }
        result.Open();
        moment.Run(async () =>
        {
            await moment.Of(result.Closed);
            moment.End();
        });
    }

    void _sendShowCurrencyChg(ELevyType type, double amount)
    {
        // Whole numbers go to the bar, but the fraction is kept for the next coin. With 2.5 per
        // coin, 100 goes to 102 and then to 105; rounding each coin down would end at 104.
        var from = (long)_inBar[type];
        var to = (long)amount;
        _inBar[type] = amount;
        if (from != to)
            WinMsg.SendMsg(WinMsgType.ON_RESBAR_SHOW_CURRENCY_CHANGE, Levy.CurrencyOf(type), from, to, BarTime);
    }

    static long Held(ELevyType type) => PlayerResourceComponent.instance.getValue(Levy.CurrencyOf(type));
}
