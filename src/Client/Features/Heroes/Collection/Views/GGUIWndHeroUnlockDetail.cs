/*
 * Presents newly gained heroes one at a time. NoticeDealer_NewHeroUnlock supplies the queue node
 * and holds back the power tips; the window takes the hero in setInfo and plays the entrance in
 * Present. On quitting, a drawn hero leaves at once, while any other is followed by
 * GGUIWndHeroUnlockDialogue, whose end closes the node. Discarding the window discards that
 * dialogue too.
 */
using Client.Features.Chat;

namespace Client.Features.Heroes;

/// <summary>Presents a hero in his turn. The tips of risen power wait until he has gone.</summary>
public sealed class NoticeDealer_NewHeroUnlock : NodeNotice
{
    Action? _quit;

    public NoticeDealer_NewHeroUnlock(HeroInfo? hero, bool isDrawCardGain, Action? quitDelegate, bool isKnown = false)
        : base(() => hero == null ? null : new GQueueAddNodeNewHeroUnlock(hero, isDrawCardGain, isKnown))
    {
        _quit = quitDelegate;
        // Pauses the tips as soon as the notice exists, not only when its turn comes.
        ZRPlayer.instance.powerTipComp.openPauseShowTip();
    }

    public override Task showNotice()
    {
        // The hero before him has let them go.
        ZRPlayer.instance.powerTipComp.openPauseShowTip();
        return base.showNotice();
    }

    protected internal override void _onDealerDone()
    {
        // Runs the quit callback at most once, since the field is emptied before the call, and
        // lets the tips go only after it.
        var quit = _quit;
        _quit = null;
        quit?.Invoke();
        ZRPlayer.instance.powerTipComp.closePauseShowTip();
    }
}

[Binding("gui/game_gui.qpk", "win_hero_unlock_detail")]
public sealed class GGUIMonoHeroUnlockDetail : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnShare;
    public Label txtTitle, txtName;
    public GGUIMonoHeroClassIcon monoClassIcon;
    public Image iconHeroQualityMark;
    public GGUIMonoStar monoStar;
    public GGUIMonoCommonBodyTdShow monoTdShow;
    public GGUIMonoHeroTalentInfoItemGrid monoTalentItemGrid;
    public List<Graphic> listSharedGray = [];

    /// <summary>Takes the colour of his quality.</summary>
    public List<Graphic> qualityLights = [];

    /// <summary>Strikes in before the stars.</summary>
    public SceneObject goNameplate;
    public float strikeInterval = 0.3f;
}

/// <summary>
/// A new hero stands in the light of his quality while his name and stars strike in. Unless he was drawn, he speaks
/// afterwards.
/// </summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndHeroUnlockDetail : _A_GGUI_Wnd<GGUIMonoHeroUnlockDetail>
{
    [Part] GGUIWndCommonBodyTdShow monoTdShow;
    [Part] Container<TalentLine, GGUIWndHeroTalentInfoItem> monoTalentItemGrid;

    HeroInfo _hero = null!;
    bool _isDrawn, _isShared;

    /// <summary>While he speaks.</summary>
    GGUIWndHeroUnlockDialogue? _dialogue;

    /// <param name="isKnown">He was drawn, and is the player's already.</param>
    [Node("GQueueAddNodeNewHeroUnlock", Type = EZRUIQueueNodeType.MAIN, NeedEnterLastNode = true, isOnlyUINode = false)]
    public void setInfo(HeroInfo hero, bool isDrawCardGain, bool isKnown)
    {
        _hero = hero;
        _isDrawn = isDrawCardGain;
        wnd.txtTitle.Say(isKnown ? "#1_draw_transform" : "#1_hero_unlock_title");
        wnd.txtName.Text = hero.heroName;
        wnd.monoClassIcon.Show(hero.heroRef);
        wnd.iconHeroQualityMark.Show(hero.qualityRefObj?.icon_mark);
        monoTalentItemGrid.Show(TalentLine.Of(hero));
        SetShared(false);
        // If the window is already up, no show will follow to present the new hero, so it is done
        // here; otherwise _onShowWndQX does it.
        if (!scope.IsEnded)
            Present();
    }

    protected override void _onShowWndQX()
    {
        Present();
        WinMsg.SendMsg(WinMsgType.CONTROL_TUROTIAL_SETP, ETutorialTriggerType.TRIGGER_WIN_HERO_UNLOCK_DETAIL);
    }

    protected override void _doQuitNode()
    {
        if (_isDrawn)
            base._doQuitNode();
        else if (Node is { } node)
            Speak(node);
    }

    /// <summary>The dialogue takes this window's place until the node is quit, by its end or by the back key.</summary>
    async void Speak(ScreenNode node)
    {
        var dialogue = GGUIWndHeroUnlockDialogue.instance;
        // Stored before the await, so that _onDiscard can also reach a dialogue that is still
        // loading.
        _dialogue = dialogue;
        _ = hideWnd();
        await dialogue.load();
        dialogue.Ended = () => ZRGUIQueueMgr.instance.forceCloseNode(node);
        dialogue.setInfo(_hero);
        _ = dialogue.showWnd();
    }

    protected override void _onDiscard()
    {
        // The callback goes first, so that discarding the dialogue cannot ask the queue to close
        // the node again.
        _dialogue?.Ended = null;
        _dialogue?.discard();
        _dialogue = null;
    }

    /// <summary>
    /// Starts from a bare figure, then lets the nameplate and each star strike in, strikeInterval
    /// apart. With 0.3 s and three stars, the name comes 0.3 s after ShowcaseUtil.Filled completes
    /// and the stars at 0.6, 0.9 and 1.2 s.
    /// </summary>
    void Present() => scope.Run(async () =>
    {
        var row = _hero.heroRef;
        var quality = _hero.qualityRefObj;
        monoTdShow.showWnd(row.td_show, quality?.bg_prefab, onActorDone: static (actor, _) =>
            actor.Get<ShowcaseActorMono>()?.actorAnimator?.Play("greet"));
        KVCNVCommon.setUIObjColor(wnd.qualityLights, quality.Ink());
        wnd.goNameplate.Active = false;
        wnd.monoStar.showStar(0);
        await ShowcaseUtil.Filled(scope);
        await scope.Wait(wnd.strikeInterval);
        wnd.goNameplate.Active = true;
        scope.playUISfx(Sfx.LevelUp, wnd.goNameplate);
        // The count comes from the hero's row and is capped by the icons at hand, so starList[star
        // - 1] stays in range: five stars with four icons stop at index 3.
        for (var star = 1; star <= Math.Min(row.star, wnd.monoStar.starList.Count); star++)
        {
            await scope.Wait(wnd.strikeInterval);
            wnd.monoStar.showStar(star);
            scope.playUISfx(Sfx.Hit, wnd.monoStar.starList[star - 1]);
        }
    });

    void SetShared(bool isShared)
    {
        _isShared = isShared;
        wnd.listSharedGray.ForEach(graphic => graphic.Grey(isShared));
    }

    [Click(nameof(monoTalentItemGrid))] void Raise(TalentLine talent) => GGUIWndHeroTalentInfoItem.Raise(talent);

    [Click]
    void btnShare()
    {
        // Looks the hero up again by id, so only one the player has is shared. The result of
        // ShowToAll sets the mark: after false the button can be tried again.
        if (!_isShared && PlayerHeroComponent.instance.getHeroInfo(_hero.id) is { } hero)
            SetShared(new HeroShare(hero).ShowToAll());
    }
}
