namespace Client.UI;

/// <summary>Where a tap on somebody in a list leads. The features that own those windows fill the ways in.</summary>
public static partial class Others
{
    /// <param name="chatContent">What a report would quote.</param>
    public static void ShowPlayer(long cid, int serverId = 0, string chatContent = "") => OpenPlayer(cid, serverId, chatContent);

    public static void ShowAlliance(long allianceId, int serverId) => OpenAlliance(allianceId, serverId);

    static partial void OpenPlayer(long cid, int serverId, string chatContent);
    static partial void OpenAlliance(long allianceId, int serverId);
}
