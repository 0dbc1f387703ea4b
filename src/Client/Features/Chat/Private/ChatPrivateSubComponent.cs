/*
 * Keeps the conversations and the list of partners in step, in memory and on this device. init
 * loads both and starts listening for changes of the player's own name, level and looks;
 * reciveNewMsg files each record under its partner and moves that partner to the front. Changed
 * saves the partner list and raises the event, while each conversation is saved by whoever alters
 * it.
 */
namespace Client.Features.Chat;

/// <summary>The private conversations, which no server remembers: each change is stored on this device at once.</summary>
public sealed class ChatPrivateSubComponent
{
    /// <summary>
    /// By the partner's cid. Each listed partner has an entry here, made by init or by a new line.
    /// </summary>
    readonly Dictionary<long, PrivateChatMsgListSaver> _talks = [];
    PrivateChatPlayerListSaver? _partners;
    /// <summary>
    /// Also tells whether init has run: it is set at the end of init and cleared by discard.
    /// </summary>
    Action? _unlisten;

    /// <summary>The partners, their order or their unread marks have changed.</summary>
    public event Action? onPlayerListChg;
    public event Action<PrivateChatMsgInfo>? onReceiveNewMsg;

    public IEnumerable<PrivateChatMsgInfo> Lines => _talks.Values.SelectMany(static talk => talk.Items);

    public void init()
    {
        if (_unlisten != null)
            return;
        // discard leaves the old conversations in place, so they go now. The savers are made anew
        // because their names contain the account's UID, which may differ by now.
        _talks.Clear();
        _partners = new();
        _partners.init();
        _partners.Items.ForEach(partner => Talk(partner.cid));
        var info = ZRPlayer.instance.playerInfoComp;
        info.onNameChg += _onPlayerNameChg;
        info.playerInfo.onPlayerParamChanged += _onPlayerParamChg;
        WinMsg.RegisterMsg(WinMsgType.ON_VIP_LEVEL_CHANGE, _onVipLevelChg);
        // Takes back exactly the three registrations above. One added there needs its removal
        // here, or it would be registered twice after the next init.
        _unlisten = () =>
        {
            info.onNameChg -= _onPlayerNameChg;
            info.playerInfo.onPlayerParamChanged -= _onPlayerParamChg;
            WinMsg.UnregisterMsg(WinMsgType.ON_VIP_LEVEL_CHANGE, _onVipLevelChg);
        };
    }

    /// <summary>
    /// Ends the listening but leaves the lists readable. The next init loads them again from the
    /// device.
    /// </summary>
    public void discard()
    {
        _unlisten?.Invoke();
        _unlisten = null;
    }

    public IReadOnlyList<ChatMsgPlayerInfo> getChatTargetList() => _partners?.Items ?? [];
    public PrivateChatMsgInfo? getNewestMsg(long cid) => _talks.GetValueOrDefault(cid)?.Items.FirstOrDefault();

    /// <summary>The player's own line marks the partner unread too, until the conversation is looked at.</summary>
    public void reciveNewMsg(Common_PlayerChatMsgInfo record)
    {
        // A record may come before the component has loaded, and storing it in an empty list would
        // lose what the device holds. Once loaded, this does nothing.
        init();
        var line = new PrivateChatMsgInfo(record);
        var talk = Talk(line.targetPlayerInfo.cid);
        // False for a line that isn't newer than the newest stored one. With the newest at 100, a
        // record of 90 is stored and announced, but the partner neither moves to the front nor
        // becomes unread.
        var isNew = talk.add(line);
        talk.saveSetting();
        if (isNew)
        {
            // add comes before this, so the unread mark it sets is already on the partner handed
            // over. Partners pushed out by the limit lose their conversation too, which would
            // otherwise stay on the device with nobody listed for it.
            _partners!.addFirst(line.targetPlayerInfo.toChatUserInfo()).ForEach(displaced => Forget(displaced.cid));
            Changed();
        }
        onReceiveNewMsg?.Invoke(line);
    }

    public IReadOnlyList<PrivateChatMsgInfo> openPrivateChat(long cid)
    {
        // An unknown partner gets an empty list, and no conversation is created for merely
        // looking.
        if (!_talks.TryGetValue(cid, out var talk))
            return [];
        // Saves and tells the windows just when the mark really changes.
        if (_partners?.Find(cid) is { unread: true } partner)
        {
            partner.setUnread(false);
            Changed();
        }
        return talk.Items;
    }

    public void setUnreadAll(bool value)
    {
        _partners?.Items.ForEach(partner => partner.setUnread(value));
        Changed();
    }

    public void deleteMsg(long cid)
    {
        Forget(cid);
        // RemoveAll gives null before the list is loaded, and null > 0 is false, so nothing is
        // announced.
        if (_partners?.Items.RemoveAll(partner => partner.cid == cid) > 0)
            Changed();
    }

    /// <summary>
    /// Loads a conversation at its first use and keeps it, so that all callers share one list per
    /// partner.
    /// </summary>
    PrivateChatMsgListSaver Talk(long cid)
    {
        if (!_talks.TryGetValue(cid, out var talk))
        {
            talk = _talks[cid] = new(cid);
            talk.init();
        }
        return talk;
    }

    void Forget(long cid)
    {
        if (_talks.Remove(cid, out var talk))
            talk.delete();
    }

    /// <summary>
    /// Saved before the event, so listeners run when the change is already stored.
    /// </summary>
    void Changed()
    {
        _partners?.saveSetting();
        onPlayerListChg?.Invoke();
    }

    void _onPlayerNameChg(string name) => SelfChanged();
    void _onVipLevelChg(object?[] args) => SelfChanged();

    /// <summary>
    /// Of all player parameters, just these three lead to stored lines being rewritten.
    /// </summary>
    void _onPlayerParamChg(EPlayerParam param, long old, long value)
    {
        if (param is EPlayerParam.ICON or EPlayerParam.ICON_BGK or EPlayerParam.FASHIONID)
            SelfChanged();
    }

    /// <summary>
    /// The player's own details are stored in every line, so each conversation is rewritten and
    /// saved. The partner list holds none of them and stays as it is.
    /// </summary>
    void SelfChanged()
    {
        foreach (var talk in _talks.Values)
        {
            talk.setNewPlayerData(ChatMsgPlayerInfo.Self);
            talk.saveSetting();
        }
    }
}
