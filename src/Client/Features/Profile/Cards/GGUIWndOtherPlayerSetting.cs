/*
 * Lets the player report somebody with a reason and a remark, block their messages, or put them on
 * the black list. setShowData stores the target, and showing the window clears the reason, reads
 * both switches from the current lists and counts the remark. Each switch goes through Flip, which
 * asks, sends and then reads the lists again. A report needs a chosen reason.
 */
using Client.Features.Social;
using static Client.Features.Profile.Self;

namespace Client.Features.Profile;

[Binding("gui/game_gui.qpk", "win_other_player_setting")]
public sealed class GGUIMonoOtherPlayerSetting : _A_GGUI_BasicUIWndMono
{
    public List<GGUIIllegalReportTab> listIllegalTab = [];
    public InputField ifRemark;
    public Label txtCount;
    public SceneObject btnConfirm, btnClose;
    public GGUIMonoCommonTab tabMessageMask, tabJoinBlackList;
    public List<Graphic> listNoSelect = [];
}

public sealed class GGUIIllegalReportTab
{
    public EPlayerChatReport reason;
    public GGUIMonoCommonTab monoTab = null!;
}

/// <summary>Reports a player, blocks their messages or puts them on the black list.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndOtherPlayerSetting : _A_GGUI_Wnd<GGUIMonoOtherPlayerSetting>
{
    [Part] GGUIWndCommonTab tabMessageMask;
    [Part] GGUIWndCommonTab tabJoinBlackList;

    Dictionary<EPlayerChatReport, GGUIWndCommonTab> _reasons = [];
    /// <summary>
    /// NONE stands for no choice yet. It greys the listNoSelect graphics and keeps btnConfirm from
    /// sending.
    /// </summary>
    EPlayerChatReport _reason;
    long _cid;
    string? _chatContent;

    [Node("GQueueAddNodeOtherPlayerSetting")]
    public void setShowData(PlayerSimpleInfo playerInfo, string? chatContent)
    {
        _cid = playerInfo.cid;
        _chatContent = chatContent;
    }

    [Sample] internal static PlayerSimpleInfo SamplePlayer() => new(ZRPlayer.instance.playerInfo);

    [Handles] internal static void OnReported(GS2GC_025_008_RetChatReport msg) => CenterTip.Show("#1_chat_other_info_report_success");
    [Handles] internal static void OnBlocked(GS2GC_037_002_RetShieldPlayer msg) => CenterTip.Show("#1_chat_other_info_block_success");

    protected override void _onWndInitDoneQX()
    {
        // Each reason may be set on one tab only, since a duplicate key makes ToDictionary throw.
        // Each handler captures the reason of its own tab.
        _reasons = wnd.listIllegalTab.ToDictionary(
            static one => one.reason,
            one => new GGUIWndCommonTab(one.monoTab) { onClickTab = _ => Choose(one.reason) });
        tabMessageMask.onClickTab = tab => Flip(tab, "#1_chat_other_info_block_des", "#1_chat_other_info_block_remove_des", Block);
        tabJoinBlackList.onClickTab = tab =>
        {
            // Looked up at the click, so that the question warns about a friend according to the
            // list as it is then.
            var isFriend = PlayerFriendComponent.instance.isFriend(_cid);
            Flip(tab, isFriend ? "#1_blacklist_add_friend_tips" : "#1_blacklist_add_tips", "#1_blacklist_remove_tips", Blacklist);
        };
        wnd.ifRemark.Changed += _onIptValueChange;
    }

    protected override void _onShowWndQX()
    {
        Choose(EPlayerChatReport.NONE);
        _refreshExtraTab();
        // Called by hand, so that the counter is right for the text already in the field before
        // anything is typed.
        _onIptValueChange(wnd.ifRemark.Text);
    }

    [Listen(WinMsgType.ON_ADD_SHIELD), Listen(WinMsgType.ON_REMOVE_SHIELD), Listen(WinMsgType.ON_UPDATA_BLACK_LIST)]
    void _refreshExtraTab()
    {
        tabMessageMask.setSelected(Looks.checkPlayerShield(_cid));
        tabJoinBlackList.setSelected(PlayerBlackListComponent.instance.isExistBlacklist(_cid));
    }

    void Choose(EPlayerChatReport reason)
    {
        _reason = reason;
        // Sets each tab again rather than just the clicked one, which makes the tabs exclude each
        // other.
        foreach (var (one, tab) in _reasons)
            tab.setSelected(one == reason);
        wnd.listNoSelect.ForEach(one => one.Grey(reason == EPlayerChatReport.NONE));
    }

    /// <summary>A switch that the server doesn't confirm goes back.</summary>
    void Flip(GGUIWndCommonTab tab, string toOn, string toOff, Func<bool, Task> send)
    {
        // The wanted state is the opposite of what the tab shows at the click, and it picks the
        // question as well as the request.
        var isOn = !tab.isOn;
        Alert.Ask(isOn ? toOn : toOff, () => scope.Run(async () =>
        {
            // The tab switches before the request is answered, but only after the player has
            // agreed. The refresh below then sets it from the lists.
            tab.setSelected(isOn);
            await scope.Of(send(isOn));
            _refreshExtraTab();
        }));
    }

    Task Block(bool isOn) => isOn ? Looks.reqShieldPlayer(_cid) : Looks.reqRemoveShield(_cid);

    Task Blacklist(bool isOn)
    {
        var list = PlayerBlackListComponent.instance;
        return isOn ? list.reqBlackPlayer(_cid) : list.reqRemoveBlack(_cid);
    }

    /// <summary>
    /// Cuts the remark to a total width, not to a number of letters. With limit 5 and three letters
    /// of width 2 the sums are 2, 4 and 6, so the third is dropped and the counter reads 4/5.
    /// </summary>
    void _onIptValueChange(string text)
    {
        var limit = Refdata.general?.other_player_setting_limit_chars ?? 0;
        var width = 0;
        var kept = "";
        // Goes by runes, so that a letter made of two chars is kept or dropped whole.
        foreach (var letter in text.EnumerateRunes())
        {
            width += CharacterDetermineMgr.instance.getStrLength($"{letter}");
            if (width > limit)
                break;
            kept += letter;
        }
        // Writes back only a text that was cut. If that raises Changed again, the shorter text
        // passes whole and the loop ends there.
        if (kept != text)
            wnd.ifRemark.Text = kept;
        wnd.txtCount.Text = $"{CharacterDetermineMgr.instance.getStrLength(kept)}/{limit}";
    }

    [Click]
    void btnConfirm()
    {
        if (_reason == EPlayerChatReport.NONE)
            return;
        // When the window was opened with a chat message, the report carries it together with the
        // remark. Otherwise the remark goes alone, even if it is empty.
        var remark = string.IsNullOrEmpty(_chatContent)
            ? wnd.ifRemark.Text
            : Text("#1_report_content", new PlainText(_chatContent), new PlainText(wnd.ifRemark.Text));
        CloseWhenGood(() => ZRPlayer.instance.chatComp.reqChatReport(_cid, _reason, remark));
    }
}
