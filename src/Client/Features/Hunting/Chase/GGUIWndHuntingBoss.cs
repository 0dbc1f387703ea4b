/*
 * Runs the page of the chase, from choosing riders to the order to shoot. setInfo takes up the
 * present beast and opens the choice; _onClickAttack closes it, opens _volley, plays the arrows
 * and sends the order. The answer arrives through Chase.OnHuntingBossResult, and its handler ends
 * _volley and leads back to setInfo or out of the page. While a volley runs, _isChoosing is false
 * and holds back news of heroes, beasts and closing time, and MayLeave holds back the exit. _field
 * is null until the scene is seen, so its users check for that.
 */
using Client.Features.Chat;
using static Client.Features.Hunting.Hunt;

namespace Client.Features.Hunting;

[Page(EMainUIView.HUNTING_BOSS, typeof(GGUIWndHuntingBoss), View = ETDSceneType.HUNTING_BOSS)]
[Node("GQueueAddNodeHuntingBoss", isOnlyUINode = false, ClosesWith = EFunctionType.HUNTING_BOSS)]
public sealed partial class GUIAddSceneHuntingBoss : _A_AdditionMainUIScene;

partial class GQueueAddNodeHuntingBoss
{
    /// <summary>The first ride of a session begins behind the clouds.</summary>
    public override void EnterNode()
    {
        var clouds = GUIAddSceneCloudBridge.instance;
        var chase = Chase;
        // The flag falls only once the clouds may lift, so an entry before that goes through the
        // clouds again.
        if (!chase.isFirstEnterHuntingBoss)
        {
            base.EnterNode();
            return;
        }
        clouds.showCloudBridge(async () =>
        {
            // Another node may have come on top while the clouds closed in; then the screen isn't
            // entered. Closed is awaited as well, so that the clouds don't hang if the node closes
            // before its screen is ready.
            if (Queue.tryGetLastMainNode() == this)
                await Task.WhenAny(Screen.Enter(this), Closed);
            clouds.setCanHideWnd(() => chase.isFirstEnterHuntingBoss = false);
        });
    }
}

[Binding("gui/game_gui.qpk", "win_hunting")]
public sealed class GGUIMonoHuntingBoss : _A_GGUI_BasicUIWndMono
{
    /// <summary>From the order to the hit, in seconds.</summary>
    public float arrowSpeed = 2;

    public SceneObject btnReturn, btnTarget, goExclamation, goHuntingHeroList;
    public Label texRoundTitle, texBlood;
    public Image imgIcon;
    public Slider sldBlood;
    public GGUIMonoHuntingHeroListGrid monoHuntingHeroListGrid;
    public GGUIMonoCommonNumTip monoNumTip, monoKeyPointTip;
    public GGUIMonoCommonMiniChatView monoChat;
}

/// <summary>The chase: choosing the riders, the volley, and what comes of it.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndHuntingBoss : FullPageWnd<GGUIMonoHuntingBoss>
{
    [Part("monoHuntingHeroListGrid")] GGUIWndHuntingHeroListGrid _heroes;
    [Part] FloatingTips<GGUIWndCommonNumTip> monoNumTip;
    [Part] FloatingTips<GGUIWndCommonNumTip> monoKeyPointTip;
    [Part] GGUIWndCommonMiniChatView monoChat;

    ChaseField? _field;

    /// <summary>The one on the field; the server may have told of the next.</summary>
    HuntingBossInfo? _beast;

    /// <summary>
    /// True from setInfo until an order is given. Whatever would change the beast or the party, or
    /// close the page at the end of the hunt, checks it first.
    /// </summary>
    bool _isChoosing;

    /// <summary>From the order until the beast has taken the hit. Nobody leaves before, since its news is told only here.</summary>
    Scope? _volley;

    /// <summary>
    /// True before the first volley, when _volley is null, and again after one has ended.
    /// </summary>
    bool MayLeave => _volley is not { IsEnded: false };

    /// <summary>Takes up the present beast, and lets the player choose.</summary>
    public void setInfo()
    {
        if (Chase.CurHuntingBossInfo is not { } beast)
        {
            Log.Error("当前狩猎boss 信息为空.");
            Leave();
            return;
        }
        if (beast.BossRef is not { } row)
            return;
        _beast = beast;
        _isChoosing = true;
        wnd.goExclamation.Active = false;
        wnd.goHuntingHeroList.Active = wnd.btnTarget.Active = true;
        wnd.texRoundTitle.Text = beast.Title("#1_hunting_boss_round_title");
        wnd.imgIcon.Show(beast.Icon);
        _refreshSlider(beast);
        // Meet comes first, since _popActor takes riders only for a beast with blood left. The old
        // riders then go before new heroes are suggested.
        _field?.Meet(beast, row, Chase.curBossAttackCount);
        _field?._pushBackAllActor();
        _heroes.Suggest(Chase.Party.getRecommendHeroInfoId(beast.CurBlood), EHuntingType.BOSS);
    }

    protected override void _onWndInitDoneQX()
    {
        _heroes.OnClickAttack = party => scope.Run(() => _onClickAttack(party));
        _heroes.OnClickRecover = static hero =>
            OfferRecovery(General.hunting_boss_hero_recover_cost, () => Chase.reqRecoverHeroHuntBoss(hero.HeroId));
    }

    protected override void _onShowWndQX()
    {
        // The field of an earlier showing was cleared with its scope and must not be used again.
        _field = null;
        scope.GreyUnless(() => MayLeave, wnd.btnReturn);
        Chase.OnHuntingBossResult.Hear(scope, result => scope.Run(() => _onHuntingBossResult(result)));
        Chase.OnGetCurBoss.Hear(scope, _ => Retake());
        Chase.OnHeroInfoListChg.Hear(scope, Retake);
        Chase.OnHeroInfoChg.Hear(scope, _onHuntBossHeroChg);
        Chase.Hours.Watch(scope);
        // Fills the window at once, while there is no field yet. The call is repeated below when
        // the field exists, so that the beast is put on it too.
        setInfo();
        scope.Run(async () =>
        {
            await scope.Until(static () => GTDAddSceneHuntingBoss.instance.IsSeen);
            _field = new(scope);
            scope.EveryFrame(FollowTarget);
            setInfo();
            // The hunt may have closed during the wait for the scene.
            _onNewTimes();
        });
    }

    protected override void _doQuitNode()
    {
        // During a volley a request to quit is dropped, not put off; the player has to ask again
        // afterwards.
        if (MayLeave)
            Leave();
    }

    void FollowTarget()
    {
        if (_field?.Target is { } target && PTBCameraController.instance.controlCamera is { } camera)
            wnd.btnTarget.Transform.StandOver(target.Position, camera);
    }

    /// <summary>The ring on the beast asks for a press as much as the button does.</summary>
    [Click] void btnTarget() => _heroes.Shoot();

    static void Leave() => Queue.DoUIRollBackByEscByType(typeof(GQueueAddNodeHuntingBoss));

    void Retake()
    {
        // News that comes during a volley isn't lost: setInfo reads Chase afresh when the choice
        // opens again. Once closing time is over, the beast is no longer taken up.
        if (_isChoosing && !Chase.Hours.Closing.IsOver)
            setInfo();
    }

    void _refreshSlider(HuntingBossInfo beast)
    {
        // The lower bound of 1 avoids a division by zero when the total is 0. Blood of 250 out of
        // 1000 gives 0.25.
        wnd.sldBlood.Value = (float)beast.CurBlood / Math.Max(1, beast.TotalBlood);
        wnd.texBlood.Say("#1_hunting_boss_hp", beast.CurBlood.ToLargeString(), beast.TotalBlood.ToLargeString());
    }

    [Listen(WinMsgType.ON_HUNTING_BOSS_SELECT_HERO)] void _onSelectHuntingBossHero(long heroId) => _field?._popActor(heroId);
    [Listen(WinMsgType.ON_HUNTING_BOSS_CANCEL_HERO)] void _onCancelHuntingBossHero(long heroId) => _field?._pushBackActor(heroId);

    /// <summary>The server's clock may have passed the end before ours.</summary>
    [Listen(WinMsgType.ON_HUNTING_GET_NEW_CD)]
    void _onNewTimes()
    {
        if (!Chase.Hours.IsOpen)
            _onCloseHuntingBossCDEnd();
    }

    [Listen(WinMsgType.ON_HUNTING_BOSS_CLOSE_CD_END)]
    void _onCloseHuntingBossCDEnd()
    {
        // What a volley has brought is told first.
        if (!_isChoosing)
            return;
        CenterTip.Show("#1_hunting_boss_escape", Text(_beast?.Name ?? ""));
        // Closes the page for choosing a beast as well, since it may lie beneath this one and
        // belongs to the same hunt.
        Queue.forceCloseWithAll(typeof(GQueueAddNodeHuntingBoss));
        Queue.forceCloseNodeByType(typeof(GQueueAddNodeHuntingChooseBoss));
    }

    void _onHuntBossHeroChg(HuntingHeroInfo hero)
    {
        if (!_isChoosing)
            return;
        // A hero whose state has changed joins the party if there is room; the list is then filled
        // anew in either case.
        if (!_heroes.IsFull)
            _heroes.addSelectHero(hero.HeroId);
        _heroes.setHuntingHeroInfoList(EHuntingType.BOSS);
    }

    async Task _onClickAttack(List<long> party)
    {
        if (_field is not { } field || _beast is not { } beast)
            return;
        if (party.Count == 0)
        {
            CenterTip.Show("#1_hunting_no_choose_hero");
            return;
        }
        // Opened only after the checks above, because it is _onHuntingBossResult that ends it, and
        // without a request no answer would come.
        _volley = scope.Inner();
        _volley.TakeEyes();
        _volley.TakeBackKey(static () => { });
        // Read before the first await, so that the moment of the press counts and not that of the
        // hit.
        var keyPoint = field._getCurShootPosition();
        // From here on, news and closing time are held back until setInfo opens the choice again.
        _isChoosing = wnd.goHuntingHeroList.Active = wnd.btnTarget.Active = false;
        _heroes.setCanClick(_isChoosing);
        try
        {
            await field._playShootArrow(wnd.arrowSpeed);
        }
        finally
        {
            // Also arrows that the player hasn't waited for do land.
            Chase.reqHuntBoss(beast.Round, beast.BossId, party, keyPoint);
        }
    }
}
