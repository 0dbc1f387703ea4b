/*
 * Shows another player's profile, with ways to befriend, chat, propose a marriage or open further
 * settings. setShowData names the target, Fetch asks the server, and the answer travels as a local
 * message from the static retOtherPlayerInfo to _onOtherPlayerInfoRet, which keeps it in _player
 * and redraws. Until the first answer _player is null and the loading objects show. Later changes
 * to the friend list or black list only redraw the masks over the buttons.
 */
using Client.Features.Chat;
using Client.Features.Marriage;
using Client.Features.Social;
using static Client.Features.Profile.Self;

namespace Client.Features.Profile;

/// <summary>Somebody else's profile, and what can be done with them.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndOtherPlayerDetail : _A_GGUI_Wnd<GGUIMonoOtherPlayerDetail>
{
    [Part] GGUIWndPlayerBaseInfo monoBaseInfo;
    [Part] GGUIWndCommonBodyTdShow monoTdShow;
    [Part] GGUIWndPlayerIcon monoIcon;
    [Part] GGUIWndPlayerTitleContainer monoTitleContainer;

    long _cid;
    int _serverId;
    string? _chatContent;
    /// <summary>
    /// The last answer for _cid, or null before there is one. Asking again for the same player
    /// keeps the old data on show until the new arrives.
    /// </summary>
    PlayerSimpleInfo? _player;

    /// <summary>
    /// Without a player the left side is null and equals no server id, so this is false until the
    /// answer comes.
    /// </summary>
    bool isThisServer => _player?.usTypeId == ZRPlayer.instance.playerInfo.PhysicalServerID;
    bool isFriend => PlayerFriendComponent.instance.isFriend(_cid);
    /// <summary>
    /// Compares the other player's level, not the own one. A missing table row counts as level 0,
    /// which lets everyone be written to, but with no player the comparison with null is false.
    /// </summary>
    bool CanBeWrittenTo =>
        _player?.level >= (Refdata.simpleUnlockMap.getRef(Refdata.general?.chat_private_unlock_id ?? 0)?.unlock_level ?? 0);

    public void setShowData(long targetCid, int serverId, string? chatContent)
    {
        _cid = targetCid;
        _serverId = serverId;
        _chatContent = chatContent;
        // Data of another player is dropped, so that the window shows loading instead of the
        // previous profile under the new id.
        if (_player?.cid != targetCid)
            _player = null;
        // An open window asks at once for the new target. Otherwise _onShowWndQX sends the request
        // when the window appears.
        if (!scope.IsEnded)
            Fetch();
    }

    /// <summary>
    /// Static, so it knows no window. It passes the answer on as a message, and the listener
    /// decides by cid whether it is meant for it.
    /// </summary>
    [Handles]
    internal static void retOtherPlayerInfo(GS2GC_003_006_RetOtherPlayerInfo msg) =>
        WinMsg.SendMsg(WinMsgType.ON_OTHER_PLAYER_INFO_RET, new PlayerSimpleInfo(msg.targetPlayerInfo));

    protected override void _onWndInitDoneQX()
    {
        var more = wnd.monoMoreInfoPart;
        OnToggle(more.btnOpen, () => more.goRoot.Active = !more.goRoot.Active);
        OnClick(more.btnClose, () => more.goRoot.Active = false);
    }

    // Only now, so that it hears even the quickest answer.
    protected override void _onShowWndQX() => Fetch();

    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.forceCloseNodeByType(typeof(GQueueMainNodePlayerDetail));

    void Fetch()
    {
        Send(new GC2GS_003_006_ReqOtherPlayerInfo(_cid, _serverId));
        // Draws without waiting for the answer: the loading state, or the data already held for
        // this player.
        _refreshWnd();
    }

    void _refreshWnd()
    {
        KVCNVCommon.setGameObjEnable(wnd.loadingShowList, _player == null);
        KVCNVCommon.setGameObjEnable(wnd.loadedShowList, _player != null);
        if (_player is not { } player)
            return;
        monoBaseInfo.setShowData(player);
        monoTdShow.showWnd(player.FashionId, player.actorId);
        monoIcon.setPlayerInfo(player.iconId, player.iconBgkId, player.vipLevel, player.actorId);
        // Comes after setPlayerInfo, which is given the VIP level, so that the icon ends up
        // without it.
        monoIcon.setVipEnable(false);
        monoTitleContainer.setInfo(player.gearInfoList);
        wnd.setPrivateSetting(player.privateData);
        wnd.monoMoreInfoPart.goRoot.Active = false;
        _refreshBtn();
    }

    [Listen(WinMsgType.ON_OTHER_PLAYER_INFO_RET)]
    void _onOtherPlayerInfoRet(PlayerSimpleInfo player)
    {
        // An answer to an earlier request can arrive after the target has changed, and must not be
        // shown for the new one.
        if (player.cid != _cid)
            return;
        // Level 0 is taken to mean that there is no such player, so the window tells this and
        // closes.
        if (player.level == 0)
        {
            CenterTip.Show("#1_player_nobody");
            _doQuitNode();
            return;
        }
        _player = player;
        _refreshWnd();
    }

    [Listen(WinMsgType.ON_PLAYER_ASSIGN_MARRY_SUC)]
    void _onProposed() => CenterTip.Show("#1_adult_match_success");

    [Listen(WinMsgType.ON_UPDATA_BLACK_LIST), Listen(WinMsgType.ON_UPDATE_FRIEND_LIST), Listen(WinMsgType.ON_FRIEND_DEL)]
    void _refreshBtn()
    {
        // The list messages can arrive before the player's data, when there is nothing yet to
        // judge the masks by.
        if (_player == null)
            return;
        // The masks only grey the buttons. A click still reaches its handler, which checks the
        // same conditions again and tells the player which one failed.
        wnd.maskFriendRequest.ForEach(one => one.Grey(!isThisServer || isFriend || !ZRGCommon.isFuncUnlock(EFunctionType.FRIEND)));
        wnd.maskPrivateChat.ForEach(one => one.Grey(!isThisServer || !CanBeWrittenTo || !ZRGCommon.isFuncUnlock(EFunctionType.CHAT)));
    }

    [Click]
    void btnFriendRequest()
    {
        if (IsLocked(EFunctionType.FRIEND) || _player == null)
            return;
        if (!isThisServer)
            CenterTip.Show("#1_not_on_the_same_server_request");
        else if (isFriend)
            CenterTip.Show("#1_friend_already");
        else
            PlayerFriendComponent.instance.reqApplyForAdd(_cid);
    }

    [Click]
    void btnAdult()
    {
        // The pattern needs at least one single child. An empty list leads to the tip instead of
        // an empty choice.
        if (PlayerAdultComponent.instance.Of(EAdultAllianceStatus.SINGLE) is [_, ..] singles)
            new GQueueAddNodePlayerMarrySelectInfo(_cid, singles).Open();
        else
            CenterTip.Show("#1_adult_match_no_child");
    }

    [Click]
    void btnPrivateChat()
    {
        if (_player is not { } player || IsLocked(EFunctionType.CHAT))
            return;
        if (!isThisServer)
            CenterTip.Show("#1_not_on_the_same_server_chat");
        else if (!CanBeWrittenTo)
            CenterTip.Show("#1_target_player_isnt_unlock_private_chat");
        else if (!PlayerBlackListComponent.instance.isExistBlacklist(player.cid))
            new GQueueMainNodePrivateChat(new(player)).Open();
        else
            Alert.Ask("#1_friend_chat_blacklist_tips", () =>
            {
                // Runs only once the player agrees. The chat opens right after the request is
                // sent, without waiting for its answer.
                PlayerBlackListComponent.instance.reqRemoveBlack(player.cid);
                new GQueueMainNodePrivateChat(new(player)).Open();
            });
    }

    [Click]
    void btnOther()
    {
        if (_player != null)
            new GQueueAddNodeOtherPlayerSetting(_player, _chatContent).Open();
    }

    /// <summary>Whether the function is closed for the player, who is told why then.</summary>
    static bool IsLocked(EFunctionType function)
    {
        // An unlocked function can still be closed, and then TellClosed decides the result and
        // does the telling.
        if (ZRGCommon.isFuncUnlock(function))
            return Lack.TellClosed(function);
        // If either row is missing no tip appears, but the function still counts as locked.
        if (Refdata.functionUnlockRefMap.getRef((long)function) is { } row
            && Refdata.simpleUnlockMap.getRef(row.simple_unlock_id) is { } unlock)
            GUIAddSceneCenterTip.instance.showTextInfo(unlock.getUnlockTip());
        return true;
    }
}
