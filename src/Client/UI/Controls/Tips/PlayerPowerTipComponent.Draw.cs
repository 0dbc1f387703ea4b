/*
 * Hands the tip and its callback to the scene that counts.
 */
namespace Client.Player;

partial class PlayerPowerTipComponent
{
    static partial void Draw(PlayerPowerTip tip, Action done) => GUIAddScenePlayerPowerTip.instance.showTextInfo(tip, done);
}
