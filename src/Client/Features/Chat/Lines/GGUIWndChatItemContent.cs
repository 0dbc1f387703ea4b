/*
 * Fills one side of a row with a line's sender, and remembers the line so that a click on the
 * sender can open that player together with the line's wording.
 */
namespace Client.Features.Chat;

public sealed class GGUIMonoChatItemContent : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoPlayerIcon monoPlayerIcon;
    public SceneObject btnPlayerInfo;
    public Label txtName, txtGearLevel;
    public Image imgGear;
    public List<SceneObject> noGearHide = [];
    public UIRect detailParent;
    /// <summary>
    /// GGUIMonoChatItem.HeightOf adds the first to the height of the detail and takes the second as
    /// the least height of the row.
    /// </summary>
    public float heightWithoutDetail, heightBase;
}

/// <summary>The sender of a line, on one side of its row.</summary>
[Window]
public sealed partial class GGUIWndChatItemContent : _A_GGUI_SubWnd<GGUIMonoChatItemContent>
{
    [Part] GGUIWndPlayerIcon monoPlayerIcon;

    ChatMsgInfo? _line;

    public void setShowData(ChatMsgInfo line)
    {
        _line = line;
        var sender = line.playerInfo;
        monoPlayerIcon.setPlayerInfo(sender.iconId, sender.iconBgId, sender.vipLevel);
        monoPlayerIcon.setVipEnable(sender.vipLevel > 0);
        wnd.txtName.ShowName(sender.name);
        var gear = GRefdataCoreMgr.instance.getPlayerGearRefObj(sender.gearId, sender.gearLevel);
        // Without a gear entry for this id and level the objects in noGearHide are hidden; the
        // level text is set all the same.
        KVCNVCommon.setGameObjEnable(wnd.noGearHide, gear != null);
        wnd.imgGear.Show(gear?.icon);
        wnd.txtGearLevel.Text = Text("#1_level", sender.gearLevel);
    }

    [Click]
    void btnPlayerInfo()
    {
        if (_line is { content: { } content, playerInfo: var sender })
            Others.ShowPlayer(sender.cid, sender.serverId, content.Wording);
    }
}
