/*
 * Shows two armies fighting, with their blood bars, talk, morale and progress, and starts the
 * attack. setAllShowData takes the getters and callbacks of the battle, draws the point and hands
 * the start to the cloud bridge; after that Poll reads the getters in each frame and redraws what
 * has changed. A pause stops the polling, freezes the countdown to the attack and holds back a
 * start that comes meanwhile, until C_CONTINUE_ARMY_BATTLE lets it go. The scope of the current
 * showing ties the start to it, so that one left over from an earlier showing is dropped.
 */
namespace Client.Features.Chapters;

[Binding("gui/game_gui.qpk", "win_army_battle")]
public sealed class GGUIMonoChapterArmyBattle : _A_GGUI_BasicUIWndMono
{
    public Label txtChapterName, txtMorale;
    public Image imgMoraleIcon;
    public GGUIMonoChapterBloodInfo monoPlayerBlood, monoEnemyBlood;
    public GGUIMonoChapterArmySay playerTalk, enemyTalk;
    public GGUIMonoChapterProgress monoProgress;
    public GGUISimpleUnlockData oneKeyPushLockData;
    public SceneObject btnBack, btnSkip, btnOneKeyPush;
    public UIRect header;

    /// <summary>Announces the attack, which follows after the delay.</summary>
    public ClipPlayer? attackAnim;
    public string attackAnimName = "";
    /// <summary>
    /// Counted down with Time.Delta, and used just when the clip really plays; without a clip the
    /// attack follows at once.
    /// </summary>
    public float attackDelayTime;

    /// <summary>Those that serve only outside a fight, and only within one.</summary>
    public List<Graphic> inFightGrayList = [], outFightGrayList = [];
    public List<SceneObject> armyShowList = [], bossComingShowList = [];
}

/// <summary>Follows the fight of two armies, and gives the order to attack as soon as the clouds are gone.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndChapterArmyBattle : _A_GGUI_Wnd<GGUIMonoChapterArmyBattle>
{
    [Part] GGUIWndChapterBloodInfo monoPlayerBlood, monoEnemyBlood;
    [Part] GGUIWndChapterArmySay playerTalk, enemyTalk;
    [Part] GGUIWndChapterProgress monoProgress;
    [Part] GGUISimpleUnlockDealer oneKeyPushLockData;

    ChapterPointRefObj? _point;
    /// <summary>
    /// A missing getter leaves the last known number standing.
    /// </summary>
    Func<long>? _getPlayerArmyNum, _getEnemyArmyNum;
    Func<bool>? _getIsIdle;
    Action? _onSkip, _onAttack, _pauseAction;
    long _playerArmyNum, _maxPlayerArmyNum, _enemyArmyNum;
    /// <summary>
    /// _isIdle is the last answer of _getIsIdle, kept so that Poll can notice a change.
    /// </summary>
    bool _isIdle, _isPause;

    public void setAllShowData(
        ChapterPointRefObj pointRefObj, long maxPlayerArmyNum, Func<long>? getCurPlayerArmyNum,
        Func<long>? getCurEnemyArmyNum, Func<bool>? getIsIdle, Action? onSkipClick, Action? onAttackClick)
    {
        _getPlayerArmyNum = getCurPlayerArmyNum;
        _getEnemyArmyNum = getCurEnemyArmyNum;
        _getIsIdle = getIsIdle;
        _onSkip = onSkipClick;
        _onAttack = onAttackClick;
        // Both must be set before setShowData, which draws the player's bar from them; the army
        // starts at full strength.
        _playerArmyNum = _maxPlayerArmyNum = maxPlayerArmyNum;
        setShowData(pointRefObj);
        Poll();
        // Poll greys the buttons on a change of _isIdle alone, so the first state has to be drawn
        // here.
        _refreshGrayablePart();
        // Taken now, because the bridge calls back later, when the window's scope may be another
        // one.
        var seen = scope;
        GUIAddSceneCloudBridge.instance.setCanHideWnd(() => UnlessPaused(seen, () => seen.Run(() => _doBattleStart(seen))));
    }

    public void setShowData(ChapterPointRefObj pointRefObj)
    {
        _point = pointRefObj;
        // Stored before the check for loading, so that refreshEnemyArmyNum compares with the new
        // point's number in either case.
        _enemyArmyNum = pointRefObj.army_num;
        if (!isLoaded || pointRefObj.Chapter is not { } chapter)
            return;
        var player = ZRPlayer.instance;
        wnd.txtChapterName.Say(chapter.chapter_name);
        monoPlayerBlood.showCustomData(player.playerInfo.curIcon, _maxPlayerArmyNum, _playerArmyNum, player.name, $"{player.strSum}");
        // The "is var full" part matches in every case and merely names the number, which serves
        // as both maximum and value: the enemy begins with a full bar.
        if (pointRefObj.Appearance is { } look && new ChapterPointInfo(pointRefObj).Enemy.Full is var full)
            monoEnemyBlood.showCustomData(look.character_head_icon, full, full, Text(look.name), $"{pointRefObj.army_str}");
        wnd.armyShowList.ShowIf(!pointRefObj.IsBoss);
        wnd.bossComingShowList.ShowIf(pointRefObj.IsBoss);
        pointRefObj.Morale.ShowIn(wnd.txtMorale, wnd.imgMoraleIcon);
        monoProgress.setShowData(pointRefObj, chapter);
        oneKeyPushLockData.refresh();
    }

    public void refreshPlayerArmyNum(long curArmyNum)
    {
        if (curArmyNum != _playerArmyNum)
        {
            _playerArmyNum = curArmyNum;
            wnd.monoPlayerBlood.ShowBar(curArmyNum, _maxPlayerArmyNum);
        }
    }

    public void refreshEnemyArmyNum(long curEnemyNum)
    {
        // A boss has no army to count, so his bar is left alone here.
        if (curEnemyNum != _enemyArmyNum && _point is { IsBoss: false })
        {
            _enemyArmyNum = curEnemyNum;
            wnd.monoEnemyBlood.ShowBar(curEnemyNum, _point.army_num);
        }
    }

    public void bindPlayerTalk(Transform? followTarget) => playerTalk.Say(_point?.player_army_say, followTarget);
    public void bindEnemyTalk(Transform? followTarget) => enemyTalk.Say(_point?.enemy_army_say, followTarget);

    public void Hush()
    {
        _ = playerTalk.hideWnd();
        _ = enemyTalk.hideWnd();
    }

    /// <summary>What an earlier pause has held back is dropped.</summary>
    public void C_PAUSE_ARMY_BATTLE()
    {
        BattleLog.Trace("BattleUI", $"pauseBattleFreeze");
        _isPause = true;
        _pauseAction = null;
        // Jumps to the last frame before stopping, so that the announcement doesn't freeze
        // halfway.
        if (wnd.attackAnim is { IsPlaying: true } announcement)
            announcement.Sample(wnd.attackAnimName, 1);
        wnd.attackAnim?.Stop();
    }

    public void C_CONTINUE_ARMY_BATTLE()
    {
        BattleLog.Trace("BattleUI", $"resumeBattleFreeze");
        // Copied and cleared before the call, so that the held action runs once and finds the
        // pause already lifted.
        var held = _pauseAction;
        _isPause = false;
        _pauseAction = null;
        held?.Invoke();
    }

    protected override void _onWndInitDoneQX() => wnd.playerTalk.Header = wnd.enemyTalk.Header = wnd.header;

    protected override void _onShowWndQX()
    {
        // A pause belongs to the battle in which it was ordered.
        _isPause = false;
        _pauseAction = null;
        scope.EveryFrame(Poll);
        // Until the armies have met, there is nothing to skip.
        scope.GreyUnless(static () => BattleMgr.Current?.State == EBattleState.ArmyFight, wnd.btnSkip);
        WinMsg.SendMsg(WinMsgType.CONTROL_TUROTIAL_SETP, ETutorialTriggerType.TRIGGER_WIN_ARMY_BATTLE);
    }

    protected override void _onHideWndQX() => Hush();

    void Poll()
    {
        if (_isPause)
            return;
        refreshPlayerArmyNum(_getPlayerArmyNum?.Invoke() ?? _playerArmyNum);
        refreshEnemyArmyNum(_getEnemyArmyNum?.Invoke() ?? _enemyArmyNum);
        // Goes on just when the getter gives the opposite of _isIdle. With _isIdle false, true
        // passes, while false and a missing getter (null) both return.
        if (_getIsIdle?.Invoke() != !_isIdle)
            return;
        _isIdle = !_isIdle;
        _refreshGrayablePart();
    }

    void _refreshGrayablePart()
    {
        wnd.outFightGrayList.ForEach(graphic => graphic.Grey(_isIdle));
        wnd.inFightGrayList.ForEach(graphic => graphic.Grey(!_isIdle));
    }

    /// <summary>
    /// Runs the action now, or keeps it for C_CONTINUE_ARMY_BATTLE during a pause; once the scope
    /// has ended it is dropped. The pause is checked here and not again when the held action runs.
    /// </summary>
    void UnlessPaused(Scope seen, Action action)
    {
        if (_isPause && !seen.IsEnded)
            _pauseAction += action;
        else if (!seen.IsEnded)
            action();
    }

    async Task _doBattleStart(Scope seen)
    {
        if (wnd.attackAnim?.Play(wnd.attackAnimName) == true)
            for (double left = wnd.attackDelayTime; left > 0; left -= _isPause ? 0 : Time.Delta)
                await seen.NextFrame();
        // A fight that has begun during the delay isn't ordered a second time.
        if (_isIdle)
            _onAttack?.Invoke();
    }

    [Click]
    static void btnBack() => ZRGUIQueueMgr.instance.DoUIRollBackByEsc();

    [Click]
    void btnSkip()
    {
        // The reverse of the attack's condition: an idle battle has no fight to skip.
        if (!_isIdle)
            _onSkip?.Invoke();
    }

    [Click]
    static void btnOneKeyPush()
    {
        if (OneKeyPush.IsPossible())
            new GQueueAddNodeOneKeyPush().Open();
    }
}
