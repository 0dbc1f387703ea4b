/*
 * Shows a player's face and frame as textures, with optional labels beside them. setSelfInfo
 * gathers the own player's data and passes through setPlayerInfo to setPlayerHead, which alone
 * sets the two textures; a reset discards them again.
 */
namespace Client.UI;

public sealed class ZRGGUIMonoPlayerIcon : _A_GGUI_BasicUIWndMono
{
    public RawImage imgIcon, imgIconBgk;
    public Label? txtName, txtId, txtLevel, txtPower;
    public ClipPlayer? anim;
}

/// <summary>A player's face with name, number and level.</summary>
[Window]
public sealed partial class ZRGGUIWndPlayerIcon : _A_GGUI_SubWnd<ZRGGUIMonoPlayerIcon>
{
    /// <summary>For whoever makes the face clickable.</summary>
    public Action? onClickPlayerIcon { get; set; }

    public void setSelfInfo()
    {
        var info = ZRPlayer.instance.playerInfo;
        setPlayerInfo(info.curIcon, info.PlayerName, $"ID:{info.CID}", info.curIconBgkRef);
        // Written here because setPlayerInfo doesn't touch the level label.
        wnd.txtLevel?.Text = $"{info[EPlayerParam.LEVEL]}";
    }

    public void setPlayerInfo(GSpriteIndex? icon, string playerName, string? idStr, PlayerIconBgkRefObj? iconBgk)
    {
        setPlayerHead(icon, iconBgk);
        wnd.txtName?.Text = playerName;
        // Without a number the label is emptied, so that the one of an earlier player doesn't
        // stay.
        wnd.txtId?.Text = idStr ?? "";
    }

    public void setPlayerHead(GSpriteIndex? icon, PlayerIconBgkRefObj? iconBgk)
    {
        wnd.imgIcon.Holder<GGuiWndTexture>()?.setTexture(icon);
        wnd.imgIconBgk.Holder<GGuiWndTexture>()?.setTexture(iconBgk?.spt_icon);
    }

    public void setSelfHead() => setPlayerHead(ZRPlayer.instance.playerInfo.curIcon, ZRPlayer.instance.playerInfo.curIconBgkRef);

    /// <summary>Experience has arrived.</summary>
    public void playExpIconShake()
    {
        // The clip is started only while this is shown; a call at another time is dropped, not
        // made up for later.
        if (isShow)
            wnd.anim?.Play("shake_exp_icon");
    }

    protected override void _onReset()
    {
        wnd.imgIcon.Holder<GGuiWndTexture>()?.discardTexture();
        wnd.imgIconBgk.Holder<GGuiWndTexture>()?.discardTexture();
    }

    /// <summary>
    /// Lets go of the handler, so that this no longer holds on to its owner.
    /// </summary>
    protected override void _onDiscard() => onClickPlayerIcon = null;
}
