/*
 * Lets shared UI code open an alliance's rank dialog; without this partial body, calls to
 * OpenAlliance would compile to nothing.
 */
using Client.Features.Alliance;

namespace Client.UI
{
    partial class Others
    {
        static partial void OpenAlliance(long allianceId, int serverId) => new GQueueAllianceRankInfoDialog(allianceId, serverId).Open();
    }
}
