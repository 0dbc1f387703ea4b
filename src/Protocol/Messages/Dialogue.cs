namespace Protocol;

[Message(17, 1)] partial class GC2GS_017_001_ReqDialogueItem(long id);
[Message(17, 1)] partial class GS2GC_017_001_RetDialogueItem(
    int errCode, Common_DialogueMsg msg, List<Common_DialogueInfo> historyProcessed, Common_DialogueInfo processed,
    List<Common_DialogueItemInfo> nextHeadShow, int curHeadShowIdx, List<Common_DialogueItemInfo> nextRespond);
[Message(17, 2)] partial class GC2GS_017_002_ReqConfirmRespond(long id, long confirmRespond);
[Message(17, 2)] partial class GS2GC_017_002_RetConfirmRespond(int errCode, Common_DialogueMsg msg);
[Message(17, 3)] partial class GC2GS_017_003_ReqConfirmShow(long id, long confirmShow);
[Message(17, 4)] partial class GC2GS_017_004_ReqConfirmHeadShow(long id, long confirmHeadShow, int curHeadShowIdx);
[Message(17, 4)] partial class GS2GC_017_004_RetConfirmHeadShow(int errCode, Common_DialogueMsg msg);
[Message(17, 5)] partial class GC2GS_017_005_ReqDialogueComplete(long id);
[Message(17, 6)] partial class GC2GS_017_006_ReqHistoryDialogueItem(EDialogueNpcEnum objType, long objId);
[Message(17, 6)] partial class GS2GC_017_006_RetHistoryDialogueItem(
    int errCode, EDialogueNpcEnum objType, long objId, List<Common_DialogueInfo> historyProcessed);
[Message(17, 10)] partial class GC2GS_017_010_ReqDialogueEntryConsort(long consortId);
[Message(17, 10)] partial class GS2GC_017_010_RetDialogueEntryConsort(int errCode);
[Message(17, 11)] partial class GC2GS_017_011_ReqDialogueEntryConsortNoHave(long consortId);
[Message(17, 11)] partial class GS2GC_017_011_RetDialogueEntryConsortNoHave(int errCode);
[Message(17, 12)] partial class GC2GS_017_012_ReqDialogueEntryHero(long heroId);
[Message(17, 12)] partial class GS2GC_017_012_RetDialogueEntryHero(int errCode);
[Message(17, 13)] partial class GC2GS_017_013_ReqDialogueEntryHeroNoHave(long heroId);
[Message(17, 13)] partial class GS2GC_017_013_RetDialogueEntryHeroNoHave(int errCode);
[Message(17, 50)] partial class GS2GC_017_050_OnDialogueAppend(
    Common_DialogueMsg msg, List<Common_DialogueItemInfo> nextHeadShow, int curHeadShowIdx, List<Common_DialogueItemInfo> nextRespond,
    Common_ItemInfo rndCost);
[Message(17, 51)] partial class GS2GC_017_051_OnDialogueDel(Common_DialogueMsg msg);
[Message(17, 52)] partial class GS2GC_017_052_OnDialogueAdd(
    Common_DialogueMsg msg, List<Common_DialogueInfo> historyProcessed, Common_DialogueInfo processed,
    List<Common_DialogueItemInfo> nextHeadShow, int curHeadShowIdx, List<Common_DialogueItemInfo> nextRespond);
[Message(17, 53)] partial class GS2GC_017_053_OnDialogueProcessedRespondAppend(Common_DialogueMsg msg, Common_DialogueItemInfo respond);
[Message(17, 54)] partial class GS2GC_017_054_OnDialoguePhraseChg(Common_DialogueMsg msg, List<Common_DialoguePhrase> phrase);

[Record] partial class Common_DialogueMsg(long id, EDialogueNpcEnum objType, long objId, long thing, long createdAt, bool end);
[Record] partial class Common_DialogueInfo(
    List<Common_DialoguePhrase> phrase, List<Common_DialogueItemInfo> processed, Common_ItemInfo rndCost, long createdAt);
[Record] partial class Common_DialoguePhrase(int type, long id);
[Record] partial class Common_DialogueItemInfo(int type, long id, List<Common_DialoguePhrase> phrase, Common_ItemInfo cost);
[Record] partial class Common_DialoguePhraseList(List<Common_DialoguePhrase> phraseList);
[Record] partial class Common_DialogueItemList(List<Common_DialogueItemInfo> itemList);
