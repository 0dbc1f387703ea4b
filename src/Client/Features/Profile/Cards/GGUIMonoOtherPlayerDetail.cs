/*
 * Holds the widgets of another player's profile and covers what that player keeps private. The
 * window hands one number to setPrivateSetting, and each mark takes its own bit from it and swaps
 * its two lists of objects.
 */
namespace Client.Features.Profile;

[Binding("gui/game_gui.qpk", "win_player_other")]
public sealed class GGUIMonoOtherPlayerDetail : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnFriendRequest, btnPrivateChat, btnAdult, btnOther;
    public List<SceneObject> loadingShowList = [], loadedShowList = [];
    public GGUIMonoPlayerBaseInfo monoBaseInfo;
    public GGUIMonoCommonBodyTdShow monoTdShow;
    public GGUIMonoPlayerIcon monoIcon;
    public GGUIMonoPlayerTitleContainer monoTitleContainer;
    public List<Graphic> maskPrivateChat = [], maskFriendRequest = [];
    public List<GGUIPlayerDetailPirvateData> listPrivateSetting = [];
    public GGUIOtherPlayerDetailMoreInfoPart monoMoreInfoPart;

    /// <summary>
    /// The enum value of a mark is the position of its bit. With bits 5, binary 101, the marks with
    /// values 0 and 2 are private and the one with value 1 is not.
    /// </summary>
    public void setPrivateSetting(long bits) =>
        listPrivateSetting.ForEach(mark => mark.setPrivate((bits >> (int)mark.privateType & 1) != 0));
}

public sealed class GGUIOtherPlayerDetailMoreInfoPart : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnOpen, btnClose, goRoot;
}

/// <summary>The mark that stands in place of something that a player doesn't show.</summary>
public sealed class GGUIPlayerDetailPirvateData
{
    public EPlayerDetailPrivateType privateType;
    public List<SceneObject> listPrivateShow = [], listPrivateHide = [];

    public void setPrivate(bool isPrivate)
    {
        // The two lists get opposite states, so an object belongs in just one of them.
        KVCNVCommon.setGameObjEnable(listPrivateHide, !isPrivate);
        KVCNVCommon.setGameObjEnable(listPrivateShow, isPrivate);
    }
}
