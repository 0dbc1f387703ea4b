namespace Protocol;

[Message(38, 1)] partial class GC2GS_038_001_ReqDialogueProcess(long id);
[Message(38, 1)] partial class GS2GC_038_001_RetDialogueProcess(
    int errCode, Common_DialoguePhraseList phraseList, Common_DialogueItemList processed, Common_ItemInfo rndCost, int curHeadShowIdx,
    Common_DialogueItemList nextHeadShow, Common_DialogueItemList nextRespond, bool canGainConsort);
[Message(38, 3)] partial class GC2GS_038_003_ReqConfirmShow(long id, long confirmShow);
[Message(38, 4)] partial class GC2GS_038_004_ReqConfirmHeadShow(long id, long confirmHeadShow, int curHeadShowIdx);
[Message(38, 4)] partial class GS2GC_038_004_RetConfirmHeadShow(int errCode);
[Message(38, 5)] partial class GC2GS_038_005_ReqConfirmRespond(long id, long confirmRespond);
[Message(38, 5)] partial class GS2GC_038_005_RetConfirmRespond(int errCode, List<Common_ItemInfo> itemList);
[Message(38, 6)] partial class GC2GS_038_006_ReqDialogueEnd(long id);
[Message(38, 6)] partial class GS2GC_038_006_RetDialogueEnd(int errCode, List<Common_ItemInfo> itemList);
[Message(38, 7)] partial class GC2GS_038_007_ReqGainConsort(long consortId);
[Message(38, 7)] partial class GS2GC_038_007_RetGainConsort(int errCode);
[Message(38, 8)] partial class GC2GS_038_008_ReqDialogueAkeyEnd(long id);
[Message(38, 8)] partial class GS2GC_038_008_RetDialogueAkeyEnd(int errCode, long id, List<Common_ItemInfo> itemList);
[Message(38, 50)] partial class GS2GC_038_050_OnDialogueAdd(Common_DialogueMsg msg);
[Message(38, 51)] partial class GS2GC_038_051_OnDialogueNext(
    long id, int curHeadShowIdx, Common_DialogueItemList nextHeadShow, Common_DialogueItemList nextRespond);
[Message(38, 52)] partial class GS2GC_038_052_OnDialoguePhraseChg(long id, Common_DialoguePhraseList phrase);
[Message(38, 53)] partial class GS2GC_038_053_OnDialogueChg(Common_DialogueMsg msg);
[Message(38, 54)] partial class GS2GC_038_054_OnDialogueReset;
[Message(38, 55)] partial class GS2GC_038_055_OnDialogueEnd(
    long id, Common_DialoguePhraseList phraseList, Common_DialogueItemList processed, Common_ItemInfo rndCost);
