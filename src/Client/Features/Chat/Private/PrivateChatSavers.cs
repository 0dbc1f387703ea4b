namespace Client.Features.Chat;

/// <summary>A list on this device, stored as the bodies of its records in Base64, with a bar between them.</summary>
abstract class RecordListSaver<TRecord, T>(string name) : _AKVBasicSettingInfo($"{ZRAccountMgr.instance.UID}_{name}")
    where TRecord : _IKVProtocolStructure, new()
{
    const char Split = '|';

    public List<T> Items { get; } = [];

    protected abstract T FromRecord(TRecord record);
    protected abstract TRecord ToRecord(T item);
    protected abstract string Complaint(Exception fault);

    protected override string _makeSettingStr() =>
        string.Join(Split, Items.Select(item => Convert.ToBase64String(ToRecord(item).makePackage())));

    protected override void _initSettingStr(string text)
    {
        try
        {
            foreach (var piece in text.Split(Split, StringSplitOptions.RemoveEmptyEntries))
                Items.Add(FromRecord(ChatBytes.Read<TRecord>(Convert.FromBase64String(piece))));
        }
        catch (Exception fault) when (fault is FormatException or ProtocolException)
        {
            Log.Error(Complaint(fault));
            // The next line would overwrite what couldn't be read.
            if (Log.Guard(settingFilePath, () => SafeFile.KeepAside(settingFilePath)))
                saveSetting();
        }
    }
}

/// <summary>The partners, the latest first.</summary>
sealed class PrivateChatPlayerListSaver() : RecordListSaver<Common_ChatUserInfo, ChatMsgPlayerInfo>("private_chat")
{
    public ChatMsgPlayerInfo? Find(long cid) => Items.Find(partner => partner.cid == cid);

    /// <returns>Those for whom there is no more room.</returns>
    public List<ChatMsgPlayerInfo> addFirst(Common_ChatUserInfo user)
    {
        // Windows hold the one that is listed, and so learn of a new name.
        var partner = Find(user.cid) ?? new(user);
        partner.updateInfo(user);
        Items.Remove(partner);
        Items.Insert(0, partner);
        return Items.KeepFirst(GRefdataCoreMgr.instance.general!.chat_private_max_player_count);
    }

    protected override ChatMsgPlayerInfo FromRecord(Common_ChatUserInfo record) => new(record);
    protected override Common_ChatUserInfo ToRecord(ChatMsgPlayerInfo item) => item.toChatUserInfo();
    protected override string Complaint(Exception fault) => $"PrivateChat PlayerList init has Exception:\n{fault}";
}

/// <summary>The conversation with one partner, the newest line first.</summary>
sealed class PrivateChatMsgListSaver(long cid) : RecordListSaver<Common_PlayerChatMsgInfo, PrivateChatMsgInfo>($"{cid}_chat_msg_list")
{
    /// <returns>Whether it is newer than all the others.</returns>
    public bool add(PrivateChatMsgInfo line)
    {
        var isNew = Items.Count == 0 || line.msgTime > Items[0].msgTime;
        Items.Insert(line.PlaceIn(Items), line);
        var partner = Items[0].targetPlayerInfo;
        if (isNew)
            partner.setUnread(true);
        // All lines show the partner as they are now; a record without a face says too little for that.
        if (partner.iconId != 0)
            Items.ForEach(one => one.updateTargetPlayerInfo(partner));
        Items.KeepFirst(GRefdataCoreMgr.instance.general!.chat_private_max_msg_count_per_player);
        return isNew;
    }

    public void setNewPlayerData(ChatMsgPlayerInfo self) => Items.ForEach(line => line.UpdateSelf(self));

    protected override PrivateChatMsgInfo FromRecord(Common_PlayerChatMsgInfo record) => new(record);
    protected override Common_PlayerChatMsgInfo ToRecord(PrivateChatMsgInfo item) => item.Record;
    protected override string Complaint(Exception fault) => $"PrivateChat MsgList init has Exception:\n{fault} ChatTarget is : {cid}";
}
