/*
 * Shows the player's icon, level name and national power, and keeps them current while the window
 * is open. Showing it fills in all three and then subscribes to parameter changes, each of which
 * redraws only the part it concerns. Hiding it unsubscribes, so the two must stay paired.
 */
namespace Client.Features.City;

[Binding("gui/game_gui.qpk", "win_main_player")]
public sealed class GGUIMonoMainPlayer : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoPlayerIcon monoPlayerIcon;
    public Label texLevelName, texNationalPower;
    public GGUIMonoMainSidebar mainSidebar;
}

/// <summary>The player's face, rank and power over the city.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndMainPlayer : _A_GGUI_Wnd<GGUIMonoMainPlayer>
{
    [Part("monoPlayerIcon")] GGUIWndPlayerIcon _icon;
    [Part("mainSidebar")] GGUIWndMainSidebar _sidebar;

    protected override void _onShowWndQX()
    {
        // Changes made while the window was hidden went unheard, so everything is read anew.
        _refreshIcon();
        _refreshLevelName();
        _refreshNationalPower();
        ZRPlayer.instance.playerInfo.onPlayerParamChanged += _onPlayerParamChg;
    }

    protected override void _onHideWndQX() => ZRPlayer.instance.playerInfo.onPlayerParamChanged -= _onPlayerParamChg;

    void _refreshIcon()
    {
        // Before the server has told who plays there is no face.
        if (ZRPlayer.instance.playerInfo.curIconRef != null)
            _icon.setSelfInfo();
        _icon.setVipEnable(true);
    }

    void _refreshLevelName()
    {
        // If the level has no row, the former name stays.
        if (ZRPlayer.instance.playerInfo.curLevelRef is { } level)
            wnd.texLevelName.Text = Text(level.name);
    }

    void _refreshNationalPower() => wnd.texNationalPower.Text = ZRPlayer.instance.nationPower.ToLargeString();

    // The VIP level follows its experience.
    [Listen(WinMsgType.ON_PLAYER_RES_CHANGE)]
    void _onResUpdate(ECurrency currency)
    {
        // Other currencies don't touch the icon.
        if (currency == ECurrency.VIP_EXP)
            _refreshIcon();
    }

    void _onPlayerParamChg(EPlayerParam param, long old, long now)
    {
        // The parameter only selects what to redraw; the refresh methods read the current values
        // from the player, not from old and now.
        switch (param)
        {
            case EPlayerParam.LEVEL:
                _refreshLevelName();
                break;
            case EPlayerParam.NATION_POWER:
                _refreshNationalPower();
                break;
            case EPlayerParam.ICON or EPlayerParam.ICON_BGK or EPlayerParam.FASHIONID:
                _refreshIcon();
                break;
        }
    }
}
