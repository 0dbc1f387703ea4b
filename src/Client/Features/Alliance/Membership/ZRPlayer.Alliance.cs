/*
 * Passes on the player's alliance id, name and values from allianceComp, with 0 or an empty name
 * outside an alliance.
 */
namespace Client.Player;

partial class ZRPlayer
{
    public long allianceId => allianceComp.GetAllianceInfo()?.AllianceId ?? 0;
    public string allianceName => allianceComp.GetAllianceInfo()?.AllianceName ?? "";

    long IPlayerState.Alliance(EPlayerAllianceValueType type) => allianceComp.getAllianceInfoValue(type);
    long IPlayerState.Alliance(EAllianceValueType type) => allianceComp.getAllianceInfoValue(type);
}
