namespace Protocol;

[Record(250, 1)] partial class PTBCOMMM_R_250_001_ReqRpc(int classId, byte[]? reqBytes);
[Record(250, 1)] partial class PTBCOMMM_R_250_001_retRpc(byte[]? retBytes);
[Record(250, 2)] partial class PTBCOMMM_250_2_DelegateEvent(int delegateId, byte[]? eventParam);
