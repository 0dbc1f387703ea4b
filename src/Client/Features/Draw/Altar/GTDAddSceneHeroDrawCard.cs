using System.Numerics;

namespace Client.Features.Draw;

/// <summary>The square of the Star Altar. Only the way from one station to another moves its camera.</summary>
[View(ETDSceneType.HERO_DRAW_CARD)]
public sealed partial class GTDAddSceneHeroDrawCard : _A_CmnLoadAdditionMainTDScene
{
    EHeroDrawCardMatch _match;

    /// <summary>Where the camera stands, or is gliding to.</summary>
    EHeroDrawCardMatch _aim;
    Vector3 _focus, _beyondFocus;
    int _moves;

    /// <summary>Null while the square isn't seen.</summary>
    public MoveAndClickInputDealer? heroDrawCardInputDealer { get; private set; }

    static HeroDrawCardMatchMgr Decorations => HeroDrawCardMatchMgr.instance;

    /// <summary>The station at which it is seen next.</summary>
    public void setShowParam(EHeroDrawCardMatch match) => _match = match;

    // Each ends when the camera has arrived, and also when it can't get there.
    public Task moveToMainMatch() => MoveTo(EHeroDrawCardMatch.MAIN);
    public Task moveToLowMatch() => MoveTo(EHeroDrawCardMatch.LOW);
    public Task moveToHighMatch() => MoveTo(EHeroDrawCardMatch.HIGH);

    /// <summary>Puts the camera at the present station at once.</summary>
    public void refreshMatchPos()
    {
        refreshMatchShow(_match);
        _ = moveMatch(_match, isImmediate: true);
    }

    protected override _IDefaultInputDealer getSceneInputerDealer(TDSceneRefObj row)
    {
        _focus = row.camera_setting?.cameraFocusPosition ?? Vector3.Zero;
        return heroDrawCardInputDealer = new(row, enableScale: false) { enable = false };
    }

    protected override void onSwitchEnterScene()
    {
        // The dealer moves the middle of the ground that is seen, which in perspective lies far behind what the camera looks at.
        _beyondFocus = heroDrawCardInputDealer!.cameraPos - _focus;
        refreshMatchPos();
    }

    /// <summary>A glide to this station, such as the way back to the middle, must not be cut short.</summary>
    protected override void onActivateScene()
    {
        if (_match != _aim)
            refreshMatchPos();
    }

    protected override void onSwitchQuitScene()
    {
        heroDrawCardInputDealer = null;
        Decorations.hideAllMatchDecorate();
    }

    protected override void onBeforeDiscardTDScene()
    {
        Decorations.hideAllMatchDecorate();
        Decorations.diacard();
    }

    static HeroDrawCardMatchInfoMono? InfoOf(EHeroDrawCardMatch match) => HeroDrawCardMatchInfoMgr.instance.getHeroDrawCardMatchInfo(match);

    static Vector3 PlaceOf(EHeroDrawCardMatch match) => HeroDrawCardPosMgr.instance.getBuildingTDPosByPosType(match switch
    {
        EHeroDrawCardMatch.LOW => EHeroDrawCardPos.LOW_MATCH_CENTER,
        EHeroDrawCardMatch.HIGH => EHeroDrawCardPos.HIGH_MATCH_CENTER,
        _ => EHeroDrawCardPos.MAIN_MATCH_CENTER
    });

    static void refreshMatchShow(EHeroDrawCardMatch match)
    {
        InfoOf(match)?.matchShow.ShowIf(true);
        InfoOf(match)?.matchHide.ShowIf(false);
    }

    async Task MoveTo(EHeroDrawCardMatch match)
    {
        if (match != EHeroDrawCardMatch.MAIN)
            refreshMatchShow(match);
        if (!await moveMatch(match, isImmediate: false))
            return;
        Decorations.hideOtherMatchDecorate(match);
        _match = match;
    }

    /// <returns>False if there is no such station, or a later move has taken over.</returns>
    async Task<bool> moveMatch(EHeroDrawCardMatch match, bool isImmediate)
    {
        if (heroDrawCardInputDealer is not { } dealer || InfoOf(match) is not { } info)
            return false;
        _aim = match;
        var move = ++_moves;
        var time = isImmediate ? 0 : info.durationTime;
        var arrival = new TaskCompletionSource();
        var decorated = info.matchDecorate.isValid() && info.matchDecoratePrefabParent is { } parent
            ? Decorations.showMatchDecorate(match, info.matchDecorate!, parent)
            : Task.CompletedTask;
        if (PTBCameraController.instance.controlCamera is { IsOrthographic: true })
            dealer.SmoothChgOrthographicSize(info.cameraScaleValue, time, 0);
        else
            dealer.SmoothChgFieldOfView(info.cameraScaleValue, time, 0);
        dealer.SmoothMoveFocusTo(PlaceOf(match) + _beyondFocus, time, 0, arrival.SetResult);
        await Task.WhenAll(decorated, arrival.Task);
        return move == _moves && dealer == heroDrawCardInputDealer;
    }
}
