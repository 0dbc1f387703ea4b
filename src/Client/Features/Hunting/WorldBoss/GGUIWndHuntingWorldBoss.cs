/*
 * Runs the screen of the fight: the boss's health, the time left, the player's rank, the hero list
 * and the numbers that float up. Showing it subscribes to Siege for the length of the visit; if
 * the ranking could be asked for and a boss is known, _setInfo waits for the clearing, stages the
 * actors, starts the polling and settles pet and hero. Answers to the poll move the bar and go on
 * as window messages to HuntingWorldBossMgr, which plays the attacks and sends back messages that
 * become floating tips here. _lastSerial and _shownHp carry over from poll to poll, so both are
 * reset before the first.
 */
using System.Numerics;
using Client.Features.Rankings;
using static Client.Features.Hunting.Hunt;

namespace Client.Features.Hunting;

[Binding("gui/game_gui.qpk", "win_world_boss")]
public sealed class GGUIMonoHuntingWorldBoss : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnRank, btnPetHelp, goHuntingHeroList;
    public Image imgPetIcon;
    public Slider sldBlood;
    public Label texBlood, texWorldBossName, texCDTime, texMyRank, texMyDamage;
    public GGUIMonoHuntingHeroListGrid monoHuntingHeroListGrid;
    public GGUIMonoCommonNumTip monoSelfDamageTip, monoOtherDamageTip, monoPlayerName;
}

/// <summary>The fight against the world boss. It asks each second what the others have done.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndHuntingWorldBoss : FullPageWnd<GGUIMonoHuntingWorldBoss>
{
    [Part("monoHuntingHeroListGrid")] GGUIWndHuntingHeroListGrid _heroes;
    [Part] FloatingTips<GGUIWndCommonNumTip> monoSelfDamageTip;
    [Part] FloatingTips<GGUIWndCommonNumTip> monoOtherDamageTip;
    [Part] FloatingTips<GGUIWndCommonNumTip> monoPlayerName;

    /// <summary>
    /// An inner scope of the visit that carries the timer of the poll; it is replaced whole when
    /// polling starts again.
    /// </summary>
    Scope? _poll;
    /// <summary>
    /// _lastSerial is the serial of the newest attack taken in, 0 before the first. _shownHp is the
    /// lowest health shown so far, long.MaxValue before the first, so that whatever comes first is
    /// accepted.
    /// </summary>
    long _lastSerial, _shownHp;
    /// <summary>
    /// Set once a ranking of the world boss has arrived; until then btnRank does nothing.
    /// </summary>
    bool _hasRanking;

    static GTDAddSceneHuntingWorldBoss Clearing => GTDAddSceneHuntingWorldBoss.instance;

    /// <summary>The only pet that the player has is the boss.</summary>
    static bool FacesOnlyPet => Kennel.getPetCount() == 1 && Siege.IsOwner;

    protected override void _onWndInitDoneQX()
    {
        _heroes.OnClickAttack = _onClickAttack;
        _heroes.OnClickRecover = static hero =>
            OfferRecovery(General.hunting_world_boss_hero_recover_cost, () => Siege.reqReliveHero(hero.HeroId));
    }

    protected override void _onShowWndQX()
    {
        Siege.OnHuntingWorldBossResultSuc.Hear(scope, () => wnd.goHuntingHeroList.Active = false);
        Siege.OnAttackRefused.Hear(scope, _onAttackRefused);
        Siege.OnHuntingWorldBossResult.Hear(scope, result => scope.Run(() => _onHuntingWorldBossResult(result)));
        Siege.OnHeroInfoListChg.Hear(scope, _refreshGrid);
        Siege.OnGetAttackList.Hear(scope, _onGetAttackList);
        Siege.OnWorldBossKilled.Hear(scope, _onWorldBossKilled);
        Siege.Hours.SecondsToClose.Hear(scope, seconds => wnd.texCDTime.Text = Clock(seconds));
        Siege.Hours.Watch(scope);
        // Sets the clock right away instead of leaving it blank until SecondsToClose next speaks.
        wnd.texCDTime.Text = Clock(Siege.Hours.Closing.LeftSeconds);
        wnd.goHuntingHeroList.Active = false;
        // AskForRanking stands first, so the ranking is asked for even when no boss is known.
        if (Siege.AskForRanking() && Siege.WorldBossInfo is { } boss)
            scope.Run(() => _setInfo(boss));
    }

    protected override void _onHideWndQX()
    {
        Clearing.ClearSceneData();
        _standingBoss?.discard();
        _standingBoss = null;
    }

    async Task _setInfo(Common_WorldBossInfo boss)
    {
        // Forgets the previous boss before _refreshSlider is called: a _shownHp of 0 left from a
        // beaten boss would hold the bar of the new one at 0.
        _lastSerial = 0;
        _shownHp = long.MaxValue;
        wnd.texWorldBossName.Text = Siege.OwnerName is { } owner
            ? Text("#1_hunting_world_boss_name", Siege.WorldBossName, owner)
            : Siege.WorldBossName;
        _refreshSlider(boss.hpCur);
        _refreshPetIcon();
        // The window can be shown before the clearing is entered, so the actors wait for IsSeen,
        // which onSwitchEnterScene sets.
        await scope.Until(static () => Clearing.IsSeen);
        Clearing.loadActor();
        // Health below 1 means dead: nothing is polled and neither pet nor hero is asked for, only
        // the killer's card is opened, and not a second time if one is queued.
        if (boss.hpCur < 1)
        {
            // It still stands there when the player comes back from somebody's card.
            if (!Queue.Nodes.Any(static node => node is GQueueAddNodeHuntingWorldBossKiller))
                new GQueueAddNodeHuntingWorldBossKiller(boss).Open();
            return;
        }
        // Starts before the pet is settled, so that the bar follows the others' hits while the
        // player is still choosing.
        _startUpdateTask();
        // Heroes in the queue mean that the attack is under way, so there is nothing to choose.
        if (Siege.attackingHeroQueue.Count > 0)
            return;
        // With a pet chosen it goes straight on to the heroes. With none chosen and none to
        // choose, because there is no pet or the only one is the boss, a tip is shown and the
        // fight goes on without. Otherwise the choice is opened.
        if (Siege.FightingPetId < 1 && (Kennel.getPetCount() == 0 || FacesOnlyPet))
            new GQueuePetNoneTip(
                Text(FacesOnlyPet ? "#1_hunting_world_boss_one_pet_tips" : "#1_hunting_world_boss_none_pet_tips", Zone)).Open();
        else if (Siege.FightingPetId < 1)
        {
            await scope.Visit(new GQueueAddNodeHuntingWorldBossPetHelp());
            // Whoever comes back from the choice without a pet has to leave, provided that Siege
            // still holds the boss this visit began with. _setFirstHero is called after that too
            // and relies on its own check of the scope.
            if (Siege.FightingPetId < 1 && boss == Siege.WorldBossInfo)
                GQueueAddNodeHuntingWorldBoss.Leave();
        }
        _setFirstHero();
    }

    /// <summary>Lets the player choose, beginning with the strongest who is fresh.</summary>
    void _setFirstHero()
    {
        // Either can have changed while _setInfo was waiting: the boss may have died, or the
        // window may have closed.
        if (Siege.WorldBossInfo is not { hpCur: > 0 } || scope.IsEnded)
            return;
        wnd.goHuntingHeroList.Active = true;
        // Takes the first in the party's order who can attack, and 0 if nobody can.
        _heroes.Suggest(Siege.Party.Everybody.Find(static hero => hero.CanAttack)?.HeroId ?? 0, EHuntingType.WORLD_BOSS);
    }

    void _refreshGrid() => _heroes.setHuntingHeroInfoList(EHuntingType.WORLD_BOSS);

    /// <summary>Hits are shown out of their order, but the boss never heals.</summary>
    void _refreshSlider(long hp)
    {
        // If 400 of 1000 is shown and a belated hit reports 450, Min keeps 400: the bar stays at
        // 0.4 and the label at 40.
        _shownHp = Math.Min(_shownHp, hp);
        // The divisor is at least 1, so a missing boss or an hpMax of 0 doesn't divide by zero.
        var part = (double)_shownHp / Math.Max(1, Siege.WorldBossInfo?.hpMax ?? 0);
        wnd.sldBlood.Value = (float)part;
        wnd.texBlood.Say("#1_hunting_world_boss_hp", Math.Round(100 * part, 2));
    }

    [Listen(WinMsgType.ON_HUNTING_PET_IN_BATTLE), Listen(WinMsgType.ON_HUNTING_PET_CHANG_INFO)]
    void _refreshPetIcon()
    {
        // Hidden when there is nothing to choose from: no pet at all, or only the one that is the
        // boss.
        wnd.btnPetHelp.Active = Kennel.getPetCount() > 0 && !FacesOnlyPet;
        wnd.imgPetIcon.Show(Siege.FightingPet?.Icon);
    }

    void _startUpdateTask()
    {
        // Ends the earlier timer first, or a second call would leave two of them asking. The
        // direct Ask below spares the first answer the wait for the timer.
        _poll?.End();
        _poll = scope.Inner();
        _poll.Every(1, Ask);
        Ask();

        // Reads _lastSerial afresh at each call, so a request starts from the newest attack
        // received by then.
        void Ask() => Siege.reqAttackList(_lastSerial);
    }

    void _onGetAttackList(List<Common_WorldBossAttack> attacks)
    {
        // Answers can overlap when one is slow: if serial 12 has been reached and a list from 11
        // to 14 arrives, only 13 and 14 count as news.
        var news = attacks.FindAll(attack => attack.attackSerail > _lastSerial);
        // Relies on the list rising by serial, since the last entry gives the new mark. Without
        // news the mark stays.
        _lastSerial = news.LastOrDefault()?.attackSerail ?? _lastSerial;
        _attacks = news;
        _damageRead = 0;
        _attackerRead = 0;
        // Only the others' hits move the bar here. The player's own moves it when the arrow lands,
        // in _onHuntingBossSingleDamageShow.
        if (news.FindLast(static attack => !ZRPlayer.instance.isPlayerSelf(attack.attackerCid)) is { } latest)
            _refreshSlider(latest.hpLeft);
        WinMsg.SendMsg(WinMsgType.ON_HUNTING_BOSS_OTHER_PET_SHOW, news);
    }

    [Listen(WinMsgType.ON_GET_PLAYER_RANK_LIST)]
    void _onGetRankList(PlayerRankInfo ranking)
    {
        if (ranking.RankId == (int)ERankID.PLAYER_WORLD_BOSS)
        {
            _hasRanking = true;
            wnd.texMyRank.Text = GGUIWndHuntingWorldBossRank.PlaceText(ranking);
            wnd.texMyDamage.Text = ranking.MyValue;
        }
    }

    [Click]
    void btnRank()
    {
        if (_hasRanking)
            new GQueueAddNodeHuntingWorldBossDurationRank().Open();
    }

    /// <summary>Offers the choice as long as no pet has been taken, also after a refusal.</summary>
    [Click]
    static void btnPetHelp() =>
        ZRGUIQueueMgr.instance.AddNode(
            Siege.FightingPet == null ? new GQueueAddNodeHuntingWorldBossPetHelp() : new GQueueAddNodeHuntingWorldBossPetHelpInfo());

    [Listen(WinMsgType.ON_HUNTING_BOSS_DAMAGE_SHOW)]
    void _onShowDamage(long damage, Vector3 place) => Float(monoOtherDamageTip, Text("#1_value_minus", damage.ToLargeString()), place);
    [Listen(WinMsgType.ON_HUNTING_BOSS_NAME_SHOW)]
    void _onShowPlayerName(string name, Vector3 place) => Float(monoPlayerName, TextMarks.Escape(name), place);

    /// <summary>
    /// HuntingWorldBossMgr sends this when the arrow strikes and not when the server reports the
    /// hit, so bar and number change with the blow.
    /// </summary>
    [Listen(WinMsgType.ON_HUNTING_BOSS_SINGLE_DAMAGE_SHOW)]
    void _onHuntingBossSingleDamageShow(GS2GC_026_054_OnOneHeroAttackBoss hit, Vector3 place)
    {
        _refreshSlider(hit.hpLeft);
        Float(
            monoSelfDamageTip,
            Text(
                hit.addPercent >= 1 ? "#1_hunting_world_boss_damage_add" : "#1_hunting_world_boss_damage_reduce",
                hit.addPercent / 100,
                hit.damage.ToLargeString()),
            place);
    }

    /// <summary>
    /// Turns a place in the clearing into a pixel of the screen. Without a camera, a pixel or a tip
    /// to use, nothing is shown.
    /// </summary>
    static void Float(FloatingTips<GGUIWndCommonNumTip> tips, string text, Vector3 place)
    {
        if (PTBCameraController.instance.controlCamera?.WorldToScreen(place) is { } pixel)
            tips.Show(new Vector2(pixel.X, pixel.Y))?.setTipData(text);
    }
}
