namespace Client.Remote;

public enum EEvenTrackDataType { STEP_REPORT, ACTIVATE_REPORT, HEART_BEAT }

/// <summary>A report to the game's operators.</summary>
/// <param name="parameters">Posted in this order.</param>
public sealed class EvenTrackingTypeData(EEvenTrackDataType type, OrderedDictionary<string, string?> parameters)
{
    /// <summary>What may not have been known yet when a report was made, and how it shows.</summary>
    static readonly (string Key, string Unknown, bool IsOfStep)[] s_late =
    [
        ("platform_id", "0", false), ("area_id", "-1", true), ("server_id", "0", true), ("udid", "test", false), ("cpumaxf", "0", false),
        ("cpuminf", "0", false), ("sdkId", "0", false), ("nation", "", false),
    ];

    public EEvenTrackDataType type { get; } = type;
    public OrderedDictionary<string, string?> parameters { get; } = parameters;

    /// <summary>Makes it ready to be sent now.</summary>
    public void sign()
    {
        checkParam();
        parameters["timestamp"] = KVCommon.getNowTimeSec().ToString();
        parameters.Remove("sign");
        parameters["sign"] = EvenTrackingData.getSign(parameters);
    }

    public void checkParam()
    {
        if (type == EEvenTrackDataType.HEART_BEAT)
            return;
        foreach (var (key, unknown, isOfStep) in s_late)
            if ((!isOfStep || type == EEvenTrackDataType.STEP_REPORT)
                && (!parameters.TryGetValue(key, out var value) || string.IsNullOrEmpty(value) || value == unknown))
                parameters[key] = EvenTrackingData.Value(key, useSDK: true);
    }

    public override string ToString() => $"type = {type}\n{string.Concat(parameters.Select(static one => $"{one.Key} = {one.Value}\n"))}";
}
