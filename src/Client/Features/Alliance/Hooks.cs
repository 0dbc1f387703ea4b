using Client.Features.Alliance;

namespace Client.UI
{
    partial class Others
    {
        static partial void OpenAlliance(long allianceId, int serverId) => new GQueueAllianceRankInfoDialog(allianceId, serverId).Open();
    }
}

namespace Client.Features.Rankings
{
    partial class GGUIWndCrossRankingSubWinGuild
    {
        static partial void FindOwn(ref OwnAlliance? own)
        {
            if (AllianceComponent.instance.GetAllianceInfo() is { } alliance)
                own = new(alliance.AllianceName, alliance.AllianceLeader, alliance.getValue(EAllianceValueType.LVL), alliance.TotalPower, alliance.AllianceFlagRefObj?.icon);
        }
    }
}
