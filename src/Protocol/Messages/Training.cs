namespace Protocol;

[Message(13, 1)] partial class GC2GS_013_001_ReqTainList;
[Message(13, 1)] partial class GS2GC_013_001_RetTainList(List<Common_TrainSlot> slots);
[Message(13, 2)] partial class GC2GS_013_002_ReqSingleTrain(int slotId, long heroId);
[Message(13, 2)] partial class GS2GC_013_002_RetSingleTrain(int errCode);
[Message(13, 3)] partial class GC2GS_013_003_ReqMultiTrain(List<long> heroList);
[Message(13, 3)] partial class GS2GC_013_003_RetMultiTrain(int errCode);
[Message(13, 4)] partial class GC2GS_013_004_ReqSingleFinish(int slotId);
[Message(13, 4)] partial class GS2GC_013_004_RetSingleFinish(int errCode, List<Common_TrainSuccResult> results);
[Message(13, 5)] partial class GC2GS_013_005_ReqMultiFinish;
[Message(13, 5)] partial class GS2GC_013_005_RetMultiFinish(int errCode, List<Common_TrainSuccResult> results);
[Message(13, 6)] partial class GC2GS_013_006_ReqBuySlot;
[Message(13, 6)] partial class GS2GC_013_006_RetBuySlot(int errCode);
[Message(13, 50)] partial class GS2GC_013_050_OnAddNewTrainSlot(Common_TrainSlot slot);
[Message(13, 51)] partial class GS2GC_013_051_OnTrainSlotChged(Common_TrainSlot slot);

[Record] partial class Common_TrainSlot(int slotId, long heroId, int remainSec);
[Record] partial class Common_TrainSuccResult(
    int slotId, long heroId, int fromSkillLvl, int toSkillLvl, long gainTalentExp, long gainSkillExp, Common_EventMiracle miracle);
