/*
 * Shows the player's own profile and opens the windows for attire, name, settings and level.
 * Showing it asks the server for titles and outfits, subscribes to changes and draws everything
 * once. After that each message, event or parameter redraws only the part it concerns. The event
 * handlers added on show are taken off on hide, and the two methods must stay in step.
 */
using static Client.Features.Profile.Self;

namespace Client.Features.Profile;

[Binding("gui/game_gui.qpk", "win_player_main")]
public sealed class GGUIMonoPlayerDetail : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoPlayerBaseInfo monoBaseInfo;
    public GGUIMonoCommonBodyTdShow monoTdShow;
    public GGUIMonoPlayerIcon monoIcon;
    public GGUIMonoPlayerTitleContainer monoTitleContainer;
    public GGUIPlayerDetailOutfitPart outfitPart;
    public SceneObject btnBack, btnChangeName, btnSetting, btnLevelDetail;
    public Slider sldExp;
    public Label texExp;
}

/// <summary>The player's own profile.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndPlayerDetail : _A_GGUI_Wnd<GGUIMonoPlayerDetail>
{
    [Part] GGUIWndPlayerBaseInfo monoBaseInfo;
    [Part] GGUIWndCommonBodyTdShow monoTdShow;
    [Part] GGUIWndPlayerIcon monoIcon;
    [Part] GGUIWndPlayerTitleContainer monoTitleContainer;
    [Part] PlayerDetailOutFitPart outfitPart;

    protected override void _onWndInitDoneQX()
    {
        OnClick(wnd.monoIcon.Object, static () => Attire(EPlayerAttiredTabType.HEADICON));
        // Runs for each title cell that is made, so that cells created later get their click too.
        monoTitleContainer.Made += cell => OnClick(cell.wnd.btnTitle, () =>
        {
            // The data is read at the click, as a cell may have been filled anew since it was
            // made. Only a cell without a title opens the attire window from here.
            if (cell.Data?.Title == null)
                Attire(EPlayerAttiredTabType.TITLE);
        });
    }

    protected override void _onShowWndQX()
    {
        Looks.reqGearList();
        Looks.reqFashionList();
        // This one is tied to the scope and so has no counterpart in _onHideWndQX, unlike the two
        // events below.
        scope.FollowParams(_onPlayerParamChanged);
        Looks.onNameChg += _onNameChg;
        Looks.playerInfo.onPlayerAttrsChanged += _refreshFigures;
        _refreshFigures();
        monoTdShow.ShowOwn(scope);
        monoIcon.setSelfInfo();
        monoIcon.setVipEnable(false);
        _refreshTitles();
        outfitPart.setShowData(ClientData_PlayerInfoOutFitPart.instance.isShow, isFirst: true);
    }

    protected override void _onHideWndQX()
    {
        // Looks outlives the window. A handler left on it would run for a hidden window, and be
        // added once more at each show.
        Looks.onNameChg -= _onNameChg;
        Looks.playerInfo.onPlayerAttrsChanged -= _refreshFigures;
    }

    /// <summary>
    /// Reached in several ways: by this message, the attribute event, a change of level or name,
    /// and the first draw. It therefore reads everything afresh and takes no arguments.
    /// </summary>
    [Listen(WinMsgType.ON_PLAYER_RES_CHANGE)]
    void _refreshFigures()
    {
        monoBaseInfo.setShowData(ZRPlayer.instance);
        ShowExp(wnd.sldExp, wnd.texExp);
        // At the highest level there is no next row, and the button for levelling up goes away.
        wnd.btnLevelDetail.Active = Looks.playerInfo.nextLevelRef != null;
    }

    [Listen(WinMsgType.ON_PLAYER_GEAR_INFO_CHANGE)]
    void _refreshTitles() => monoTitleContainer.setInfo(Looks.getOwnGearListBySort());

    static void Attire(EPlayerAttiredTabType tab) => new GQueueAddNodePlayerAttired(tab).Open();

    /// <summary>
    /// Given to the level window as a callback, which may run after this window has ended, hence
    /// the check.
    /// </summary>
    void RedrawFigure()
    {
        if (!scope.IsEnded)
            monoTdShow.ShowOwn();
    }

    void _onNameChg(string name)
    {
        _refreshFigures();
        CenterTip.Show("#1_player_change_name_succeed");
    }

    /// <summary>
    /// Called for each changed parameter, and picks out those shown here. A new title in GEAR
    /// redraws the titles, while a new head or frame redraws only the icon.
    /// </summary>
    void _onPlayerParamChanged(EPlayerParam param)
    {
        if (param == EPlayerParam.LEVEL)
            _refreshFigures();
        if (param is EPlayerParam.ICON or EPlayerParam.ICON_BGK)
            monoIcon.setSelfInfo();
        if (param == EPlayerParam.GEAR)
            _refreshTitles();
    }

    [Click] void btnChangeName() => new GQueueAddNodePlayerRename().Open();
    [Click] void btnSetting() => new GQueueAddNodePlayerSetting().Open();
    [Click] void btnLevelDetail() => new GQueueAddNodePlayerLevelUp(RedrawFigure).Open();
    [Click] void btnBack() => ZRGUIQueueMgr.instance.forceCloseNodeByType(typeof(GQueueMainNodePlayerDetail));
}
