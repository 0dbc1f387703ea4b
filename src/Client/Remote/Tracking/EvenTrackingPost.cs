/*
 * Posts a report's parameters and turns the service's answer into an outcome. EvenTrackingListener
 * acts on it: a waiting report that was posted itself is removed when it arrived or was refused,
 * and stays for another try when it failed.
 */
using System.Text.Json;

namespace Client.Remote;

/// <summary>What became of a report.</summary>
public enum TrackingOutcome
{
    Arrived,

    /// <summary>The service will never take it.</summary>
    Refused,

    /// <summary>Another try may succeed.</summary>
    Failed,
}

/// <summary>Posts a report and reads the answer.</summary>
public static class EvenTrackingPost
{
    /// <summary>Codes for what is wrong with the report itself.</summary>
    static readonly long[] s_refusals = [1001, 1002, 1003, 1004, 1005, 1008];

    /// <summary>
    /// Posts the parameters as they stand, so the record must be signed beforehand.
    /// </summary>
    public static async Task<TrackingOutcome> reqPostMsg(string url, EvenTrackingTypeData record)
    {
        var body = await PTBPHPAccessToolByHttpPost.instance.CreatePostHttpResponse(url, record.parameters);
        // The text "null" is valid JSON but holds no answer, so it counts as empty.
        if (string.IsNullOrWhiteSpace(body) || body == "null")
        {
            Log.Warning(
                $"[Even] EvenTrackingPost:_dealPostMsg方法 {(body == null ? "Http post请求失败 response = null" : "返回数据为空 receiveData = null")}");
            return TrackingOutcome.Failed;
        }
        try
        {
            var answer = JsonSerializer.Deserialize<EvenTrackingReceiveData>(body);
            if (answer is { code: 1 })
                return TrackingOutcome.Arrived;
            Log.Warning(
                $"[Even] EvenTrackingPost:_dealPostMsg方法 Http post数据失败\nurl:{url}\nparameters:{record.type}\n"
                    + $"code:{answer?.code}\nmsg:{answer?.msg}\ntime:{answer?.time}");
            // A missing answer counts as code 0, which isn't listed, so it is tried again; 1003
            // gives Refused, 1006 Failed.
            return s_refusals.Contains(answer?.code ?? 0) ? TrackingOutcome.Refused : TrackingOutcome.Failed;
        }
        catch (JsonException fault)
        {
            Log.Warning($"[Even] EvenTrackingPost:_dealPostMsg方法 Http post数据失败 e:{fault.Message}");
            // A body that isn't JSON says nothing about the report, so it isn't given up.
            return TrackingOutcome.Failed;
        }
    }

    sealed record EvenTrackingReceiveData(long code, string? msg, long time);
}
