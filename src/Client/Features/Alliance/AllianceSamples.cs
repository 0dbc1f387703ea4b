namespace Client.Features.Alliance;

/// <summary>An alliance for the gallery.</summary>
public static class AllianceSamples
{
    const long Hour = 3_600_000;

    static readonly string[] s_names = ["Lin", "Wei Yunxi", "Shen Haoran", "Gu Meilin", "Murong Feiyu", "Bai Ruoxue", "Qin Zixuan"];

    /// <summary>Makes the player its leader.</summary>
    public static void Join()
    {
        var info = new Common_AllianceInfo(
            1025001,
            "Azure Dragon",
            "At the east gate",
            s_names[0],
            "One flame, many hands.",
            "Make your oblation every day, even if it is only bells.",
            4,
            6200,
            1_284_000,
            0,
            0,
            1,
            false,
            s_names.Length,
            12,
            30,
            4,
            2400,
            1500,
            [.. Enum.GetValues<EAllianceBlessType>()[1..].Select(static type => new Common_AllianceTaskValueInfo(type, 7, (long)type))],
            420,
            3,
            Hour,
            0);
        var members = s_names.Select(
            static (name, at) =>
                new Common_AllianceMember(
                    at == 0 ? ZRPlayer.instance.cid : at,
                    name,
                    320_000 - 41_000 * at,
                    1,
                    Math.Min(at + 1, 4),
                    at % 2 == 0 ? -1 : at * Hour,
                    900 - 130 * at,
                    40 - 4 * at,
                    7 - at,
                    at,
                    at < 4,
                    [new(EAllianceBlessType.WATER, 30 - 4 * at)]));
        AllianceComponent.instance.onJoinAlliance(
            new(0, Hour, Hour, info, [new(9, "Tang Lanxin", 86_000, 1, -1, 18, 2, 1)], [.. members], [1], [], 2, Hour));
    }

    [Sample] internal static AllianceInfo Alliance() => AllianceComponent.instance.GetAllianceInfo() ?? new();
    [Sample("allianceId")] internal static long Number() => Alliance().AllianceId;
    [Sample] internal static AllianceMemberInfo Member() => Alliance().MemberList.ElementAtOrDefault(2) ?? new(new());
    [Sample] internal static AllianceFlagRefObj Flag() => GRefdataCoreMgr.instance.allianceFlagRefCore.getRef(2) ?? new();
    [Sample] internal static Common_AllianceRemindPositionMsg Promotion() => new(1, 2, EAlliancePositionUpdateType.UP);
}
