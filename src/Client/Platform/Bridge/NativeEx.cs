using System.Text.Json;

namespace Client.Platform.Bridge;

/// <summary>A failure as the host writes it.</summary>
public sealed record NativeExData(int Code, string? Msg, int SdkCode = 0);

/// <summary>A failure that the host reports.</summary>
public sealed class NativeEx(NativeExData data) : Exception(data.Msg)
{
    public int Code => data.Code;
    public string? Msg => data.Msg;
    public int SdkCode => data.SdkCode;

    /// <summary>Makes one of any text.</summary>
    public static NativeEx CreateNativeEx(string? nativeData)
    {
        try
        {
            return new(BridgeJson.Read<NativeExData>(nativeData ?? "") ?? throw new JsonException("no error is told"));
        }
        catch (JsonException fault)
        {
            Log.Info(fault.Message);
            return new(new(0, "NativeEx 未知错误"));
        }
    }

    /// <summary>Where it was thrown tells nothing: it happened on the other side.</summary>
    public override string ToString() => $"{Msg} (code {Code}, sdkCode {SdkCode})";
}
