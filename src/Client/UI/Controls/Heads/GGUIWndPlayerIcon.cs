namespace Client.UI;

public sealed class GGUIMonoPlayerIcon : _A_GGUI_BasicUIWndMono
{
    public Image imgIcon, imgIconBgk;

    /// <summary>Over the face that a player was born with.</summary>
    public Image? imgIconCloth;
    public Image? imgIconVIPBgk;
    public SceneObject? goVip;
    public Label? texVipLevel;
}

/// <summary>The face of a player in its frame, and the VIP level.</summary>
[Window]
public sealed partial class GGUIWndPlayerIcon : _A_GGUI_SubWnd<GGUIMonoPlayerIcon>
{
    long _cid;

    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    /// <summary>From now on a tap on the face opens what is known of that player.</summary>
    /// <param name="around">What takes the tap in place of the face alone.</param>
    public void LeadTo(long cid, SceneObject? around = null)
    {
        _cid = cid;
        var area = around ?? wnd.Object;
        area.AddMissingComponent<Button>();
        OnClick(area, ShowPlayer);
    }

    /// <param name="actorId">The player's figure, whose face some icons stand for; 0 is one's own.</param>
    public void setPlayerInfo(long iconId, long iconBgkId, long vipLevel, long actorId = 0)
    {
        setIcon(iconId, actorId);
        setIconBgk(iconBgkId);
        setVipLevel(vipLevel);
    }

    public void setPlayerInfo(PlayerIconRefObj? icon, PlayerIconBgkRefObj? iconBgk, long vipLevel, long actorId = 0)
    {
        setIcon(icon, actorId);
        setIconBgk(iconBgk);
        setVipLevel(vipLevel);
    }

    public void setSelfInfo()
    {
        var player = ZRPlayer.instance;
        setPlayerInfo(player.playerInfo.curIconRef, player.playerInfo.curIconBgkRef, player.vipLevel);
    }

    /// <summary>An icon that this client doesn't know leaves the frame empty.</summary>
    public void setIcon(long iconId, long actorId = 0) => Show(Tables.playerIconCore.getRef(iconId), actorId);

    public void setIcon(PlayerIconRefObj? icon, long actorId = 0)
    {
        if (icon == null)
            Log.Error("setIcon 头像数据为空！");
        Show(icon, actorId);
    }

    public void setIconBgk(long iconBgkId) => Show(Tables.playerIconBgkCore.getRef(iconBgkId));

    public void setIconBgk(PlayerIconBgkRefObj? iconBgk)
    {
        if (!(iconBgk?.spt_icon).isValid())
            Log.Error("setIconBgk 头像框数据为空");
        Show(iconBgk);
    }

    public void setVipLevel(long level) => wnd.texVipLevel?.Text = Text("#1_vip", Math.Max(0, level));

    public void setVipEnable(bool isEnable) => wnd.goVip?.Active = isEnable;

    protected override void _onWndInitDone() => setVipEnable(true);

    protected override void _onReset()
    {
        Show(null, 0);
        Show(null);
    }

    void ShowPlayer() => Others.ShowPlayer(_cid);

    void Show(PlayerIconRefObj? icon, long actorId)
    {
        var isBorn = icon?.icon_type == EPlayerIconType.DEFAULT;
        wnd.imgIcon.Show(
            isBorn ? Tables.playerInitImageCore.getRef(actorId != 0 ? actorId : ZRPlayer.instance.actorId)?.icon : icon?.spt_icon);
        wnd.imgIconCloth?.Object.Active = isBorn;
    }

    void Show(PlayerIconBgkRefObj? iconBgk)
    {
        wnd.imgIconBgk.Show(iconBgk?.spt_icon);
        wnd.imgIconVIPBgk.Show(iconBgk?.vip_bg_icon);
    }
}
