/*
 * Answers the player state's question about the seven-day event from sevenDayComp.
 */
namespace Client.Player;

partial class ZRPlayer
{
    bool IPlayerState.IsSevenDayFinished(long id) => sevenDayComp.isFinished(id);
}
