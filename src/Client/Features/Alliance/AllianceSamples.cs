/*
 * Fills the gallery with an invented alliance. Join builds the alliance and its members and passes
 * them to AllianceComponent as a join, so the samples below it read the component's state as the
 * real views do. Without a call to Join before them, they fall back to blank objects or to
 * whatever alliance the component holds.
 */
namespace Client.Features.Alliance;

/// <summary>An alliance for the gallery.</summary>
public static class AllianceSamples
{
    /// <summary>
    /// In milliseconds.
    /// </summary>
    const long Hour = 3_600_000;

    /// <summary>
    /// The first is the leader, and the length of the array is also the member count.
    /// </summary>
    static readonly string[] s_names = ["Lin", "Wei Yunxi", "Shen Haoran", "Gu Meilin", "Murong Feiyu", "Bai Ruoxue", "Qin Zixuan"];

    /// <summary>Makes the player its leader.</summary>
    public static void Join()
    {
        // The blessings start at the second enum value, as [1..] drops the lowest one. Each gets 7
        // and its own enum number.
        var info = new Common_AllianceInfo
        {
            allianceId = 1025001,
            allianceName = "Azure Dragon",
            allianceFaceBook = "At the east gate",
            allianceLeaderName = s_names[0],
            allianceDeclarer = "One flame, many hands.",
            allianceAnnounce = "Make your oblation every day, even if it is only bells.",
            allianceLevel = 4,
            allianceExp = 6200,
            alliancePower = 1_284_000,
            allianceFlagId = 1,
            allianceMemberCount = s_names.Length,
            arrowCount = 12,
            silkCount = 30,
            grainCount = 4,
            allianceLastWeekFlameHotDegree = 2400,
            allianceCurrentWeekFlameHotDegree = 1500,
            completeList = Enum.GetValues<EAllianceBlessType>()[1..]
                .Select(static type => new Common_AllianceTaskValueInfo(type, 7, (long)type))
                .ToList(),
            allianceVitality = 420,
            modifyMsgRestCount = 3,
            modifyMsgLeftTimeMs = Hour,
        };
        // Everything falls with the index. The third name, at 2, gets power 238,000, position 3,
        // devotion 640 and level 32; from index 3 on the position stays 4. Seven names keep the
        // numbers positive, while an eighth would bring memberDevote to -10. The leader takes the
        // player's own id, which is what makes the player the leader.
        var members = s_names.Select(static (name, at) => new Common_AllianceMember
        {
            memberId = at == 0 ? ZRPlayer.instance.cid : at,
            memberName = name,
            memberNationPower = 320_000 - 41_000 * at,
            memberIconId = 1,
            memberPositionId = Math.Min(at + 1, 4),
            memberLeftTimeMS = at % 2 == 0 ? -1 : at * Hour,
            memberDevote = 900 - 130 * at,
            memberLevel = 40 - 4 * at,
            memberVip = 7 - at,
            memberJoinTimeMS = at,
            hasDevote = at < 4,
            completeList = [new(EAllianceBlessType.WATER, 30 - 4 * at)],
        });
        AllianceComponent.instance.onJoinAlliance(
            new(0, Hour, Hour, info, [new(9, "Tang Lanxin", 86_000, 1, -1, 18, 2, 1)], [.. members], [1], [], 2, Hour));
    }

    /// <summary>
    /// Never null, so that the samples built on it also work before Join.
    /// </summary>
    [Sample] internal static AllianceInfo Alliance() => AllianceComponent.instance.GetAllianceInfo() ?? new();
    [Sample("allianceId")] internal static long Number() => Alliance().AllianceId;
    /// <summary>
    /// The third member, or a blank one if the list is shorter.
    /// </summary>
    [Sample] internal static AllianceMemberInfo Member() => Alliance().MemberList.ElementAtOrDefault(2) ?? new(new());
    [Sample] internal static AllianceFlagRefObj Flag() => GRefdataCoreMgr.instance.allianceFlagRefCore.getRef(2) ?? new();
    [Sample] internal static Common_AllianceRemindPositionMsg Promotion() => new(1, 2, EAlliancePositionUpdateType.UP);
}
