/*
 * Declares the field lists of chat payload records and converts such records to and from bytes. A
 * sender passes a filled record to ChatBytes.Of and can store the result in a List<byte> field
 * such as gameUser or gameContent of Common_Msg. A receiver hands those bytes to ChatBytes.Read,
 * naming the record type itself, so it must settle on T before the call. Common_MsgUnMarriedChild
 * nests once more: its childInfo is again raw bytes, needing a second read.
 */
namespace Protocol;

// Travel as bytes inside chat messages; the message's type tells which.

[Record] partial class Common_Msg(
    long uid, long sessionId, long gameId, EMsgFlag msgFlag, EMsgType msgType, string content, int createdAt, List<byte> gameUser,
    List<byte> gameContent);
[Record] partial class Common_ChatUserInfo(
    long cid, string cname, long icon, long iconBgk, int vipLvl, int serverId, bool unread, long lvl, long gearId, int gearLvl);
[Record] partial class Common_MsgShareHero(
    long heroId, int level, long title, List<long> heroAttrs, List<Common_TalentInfo> talents, Common_HeroSkillInfo skillInfo,
    List<Common_HaloInfo> halos, int star, List<Common_HeroEquipInfo> equipList, long equipTotalAttr);
[Record] partial class Common_MsgShareConsort(long consortId, long curPosId, long intimacy, int sonCount, long charm);
[Record] partial class Common_MsgUnMarriedChild(EUnMarriedChildType childType, List<byte> childInfo);
[Record] partial class Common_MsgShareChild(
    long childId, string childName, long childLevel, long attrSum, long imageId, long talentId, long consortId, long consortIntimacy,
    int period);
[Record] partial class Common_MsgShareAdult(
    long adultId, string adultName, long attrSum, long imageId, long titleId, long consortId, long consortIntimacy,
    EAdultProposeMsgEnum proposeEnum, long assignCid, long assignAdultId, long proposeId);
[Record] partial class Common_MsgShareBox(long uniqueId, long boxId);
[Record] partial class Common_MsgShareKillBoss(string cname);
[Record] partial class Common_MsgDinnerApply(long dinnerId);
[Record] partial class Common_MsgDinnerJoin(long dinnerId, EDinnerOpenType openType, int joinerCount, bool isEnd);
[Record] partial class Common_MsgShareExplore(int exploreLevel);
[Record] partial class Common_MsgAlliance(EAllianceLogMsgType type, List<string> descParams, List<Common_AllianceItem> itemList);

/// <summary>Records as the bytes that a chat message carries.</summary>
public static class ChatBytes
{
    /// <summary>
    /// Spreads the package into a new list, so adding to or editing the result leaves the array or
    /// list from makePackage unchanged.
    /// </summary>
    public static List<byte> Of(_IKVProtocolStructure record) => [.. record.makePackage()];

    /// <exception cref="ProtocolException">They are damaged.</exception>
    public static T Read<T>(IEnumerable<byte>? bytes) where T : _IKVProtocolStructure, new()
    {
        // readPackage fills an existing instance, hence the new() constraint and the blank record
        // made first.
        var record = new T();
        // Null bytes are read as an empty package, exactly like a zero-length list; whether that
        // is accepted is up to the record's readPackage.
        record.readPackage([.. bytes ?? []]);
        return record;
    }
}
