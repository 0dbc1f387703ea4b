using Client.Features.Chat;

namespace Client.Features.Alliance;

public sealed class GGUIMonoAllianceChatItem : _A_GGUI_BasicUIWndMono
{
    public List<SceneObject> normalShowList = [], emptyShowList = [];
    public Image imgIcon;
    public Label head;
    public GGUIMonoScrolTextInfo monoScrolTextInfo;
    public SceneObject btnClick;
}

/// <summary>A strip with the last thing that a member has said or, as long as nobody has, that has happened.</summary>
[Window]
public sealed partial class GGUIWndAllianceChat : _A_GGUI_SubWnd<GGUIMonoAllianceChatItem>
{
    [Part] GGUIWndScrolTextInfo monoScrolTextInfo;

    protected override void _onShowWnd()
    {
        var chat = PlayerChatComponent.instance;
        chat.onPublicSessionMsgUpdate += _onPublicSessionMsgUpdate;
        scope.Token.Register(() => chat.onPublicSessionMsgUpdate -= _onPublicSessionMsgUpdate);
        _onPublicSessionMsgUpdate(EChatSessionType.ALLIANCE);
    }

    [Click] static void btnClick() => new GQueueMainNodeChatMain(EChatSessionType.ALLIANCE).Open();

    void _onPublicSessionMsgUpdate(EChatSessionType type)
    {
        if (type != EChatSessionType.ALLIANCE)
            return;
        var lines = PlayerChatComponent.instance.getMsgList(type).Where(static line => line is { type: EMsgType.TEXT, IsShown: true });
        var line = lines.FirstOrDefault(static line => line.flag == EMsgFlag.NORMAL) ?? lines.FirstOrDefault();
        wnd.normalShowList.ShowIf(line != null);
        wnd.emptyShowList.ShowIf(line == null);
        if (line == null)
            return;
        wnd.imgIcon.Show(
            AllianceComponent.instance.GetAllianceInfo()?.GetMemberInfo(line.playerInfo.cid)?.AlliancePositionRefObj?.position_icon);
        wnd.head.Text = line.content!.getMiniViewHead();
        monoScrolTextInfo.setShowData(line.content.getMiniViewContent());
    }
}
