namespace Protocol;

[Message(11, 1)] partial class GC2GS_011_001_ReqQueryClientData(int index);
[Message(11, 1)] partial class GS2GC_011_001_RetQueryClientData(int errorCode, int index, byte[]? data);
[Message(11, 2)] partial class GC2GS_011_002_ReqSaveClientData(int index, byte[]? data);
[Message(11, 2)] partial class GS2GC_011_002_RetSaveClientData(int errorCode);
